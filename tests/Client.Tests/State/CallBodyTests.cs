/*
 * Pins the path and JSON text of the calls that the client's actions send, as literal strings. The
 * constructor first signs in and loads the parties with a served game that answers, then points
 * the game server URL at a second server that only records. The test holds a table of expected
 * lines and the delegates that should produce them. Sent runs one delegate, waits until the
 * recording server has queued a line, aborts the open request and hands the line back for
 * comparison. Since recorded calls get no answer, the table checks what is sent and nothing about
 * how replies are handled.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Engine.Tests;
using Microsoft.AspNetCore.Http;
using Morrowen;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Network;
using Orvane.Title;

namespace Orvane.Tests;

/// <summary>What each call with a body really sends. Deployed servers read these bytes, so neither names nor order may change.</summary>
public sealed class CallBodyTests : IDisposable
{
    /// <summary>
    /// Gives the tests a signed-in client and a stage to run it on. It needs its own server address
    /// while it enters, so the address is replaced only afterwards.
    /// </summary>
    readonly ServedGame game = new();
    readonly FileServer silent = new();
    /// <summary>
    /// The request handler of the silent server adds lines while the test waits for them and takes
    /// them out, so the queue has to bear use from both sides at once.
    /// </summary>
    readonly ConcurrentQueue<string> sent = new();
    /// <summary>
    /// Field initializers run from top to bottom, so this store is made after the served game. It
    /// has to exist before the constructor fetches the party list, since it is the listener that
    /// keeps the result.
    /// </summary>
    readonly PartyStore parties = Make<PartyStore>();

    public CallBodyTests()
    {
        game.Enter();
        // The party row of the table needs a real party to send, and only the served game can
        // supply one. This call must therefore be finished before the URL changes below.
        game.Await(Make<PartyAction>().GetPartyList());
        // Takes out the members at index 1 to 4 and leaves the first, which keeps the expected
        // /party/update body down to one member with order 0. A party of fewer than five members
        // would make RemoveRange throw.
        parties.PartyList![0].Members.RemoveRange(1, 4);
        // Takes every call, keeps it open and never answers.
        silent.Fault = async context =>
        {
            // This request is answered and not queued. If it were recorded, it could be taken for
            // the call under test and Sent would return the wrong line.
            if (context.Request.Path == "/quest/status") // there is no battle to go on with
            {
                context.Response.StatusCode = 400;
                await context.Response.WriteAsync("""{"code":4000}""");
                return true;
            }
            // The body is read to its end before the line is queued, so a waiting test sees either
            // nothing or the whole text. Path and body are joined by one space, the form that the
            // rows of the table have.
            using var reader = new StreamReader(context.Request.Body);
            sent.Enqueue($"{context.Request.Path} {await reader.ReadToEndAsync()}");
            // The delay ends when the client drops the connection, which cancels RequestAborted.
            // The empty continuation swallows that cancellation, so the handler ends normally
            // instead of throwing for each aborted call.
            await Task.Delay(Timeout.Infinite, context.RequestAborted).ContinueWith(_ => { });
            return true;
        };
        // From here on game calls reach the silent server. Anything that needs a true answer has
        // to stand above this line.
        GameDefine.OverrideGameServerUrl = silent.Url;
    }

    public void Dispose()
    {
        game.Dispose();
        silent.Dispose();
    }

    /// <summary>
    /// Runs one send and returns what the server received as "path body". The delegate only starts
    /// the request, so the stage must run until a line has arrived. Aborting afterwards keeps the
    /// unanswered request from staying open when the next row is sent. Should there be no line to
    /// take, the empty string fails the comparison, as no row expects it.
    /// </summary>
    string Sent(Action send)
    {
        // A restore of an account that gets no answer forgets it.
        Authentication.SetToken("token");
        send();
        game.Stage.Await(() => !sent.IsEmpty);
        ServedGame.Get<NetworkManager>().Abort();
        return sent.TryDequeue(out string? call) ? call : "";
    }

    static T Make<T>()
        where T : class => Context.Project.Make<T>();

    /// <summary>The battle's scene provides what its action needs.</summary>
    static BattleAction MakeBattleAction()
    {
        var scene = new GameObject("Battle");
        scene.Add<Battle.BattleInstaller>();
        // The installer must already be on the scene when it is injected, and the injection must
        // be done before the scene's own context is asked for the action.
        Context.Project.Inject(scene);
        return Context.For(scene).Resolve<BattleAction>();
    }

    /// <summary>
    /// Calls a non-public instance method of a social service by its name. The names are plain
    /// strings, so renaming RequestLink or RequestRestore compiles but makes GetMethod return null
    /// here. The arguments must fit the method's parameters in number and type: one bool for a
    /// link, none for a restore.
    /// </summary>
    static void Social<T>(string operation, params object[] arguments)
        where T : SocialService, new()
    {
        // The service is created with new and not by the container, so its dependencies have to be
        // injected before the method is invoked.
        var service = new T();
        Context.Project.Inject(service);
        typeof(T).GetMethod(operation, BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(service, arguments);
    }

    [Fact]
    public void Each_body_has_its_entries_in_order()
    {
        // The actions are made once and shared by the rows. The lambdas below only capture them;
        // nothing is sent until the assertion walks the table.
        var (player, data, party) = (Make<PlayerAction>(), Make<PlayerDataAction>(), Make<PartyAction>());
        var (home, mission, quest, battle) = (Make<HomeAction>(), Make<MissionAction>(), Make<QuestAction>(), MakeBattleAction());
        var (gacha, shop, iap) = (Make<GachaAction>(), Make<ShopAction>(), Make<IAPAction>());
        var (smith, dojo, training, away) = (Make<SmithAction>(), Make<DojoAction>(), Make<TrainingAction>(), Make<ExpeditionAction>());
        (string Call, Action Send)[] calls =
        [
            ("""/auth/facebook/link {"access_token":null,"overwrite":false}""", () => Social<Facebook>("RequestLink", false)),
            ("""/auth/facebook/signin {"access_token":null}""", () => Social<Facebook>("RequestRestore")),
            ("""/auth/game_center/link {"verify_info":"","overwrite":true}""", () => Social<GameCenter>("RequestLink", true)),
            ("""/auth/game_center/signin {"verify_info":""}""", () => Social<GameCenter>("RequestRestore")),
            ("""/auth/google_play/link {"id_token":null,"overwrite":true}""", () => Social<PlayGames>("RequestLink", true)),
            ("""/auth/google_play/signin {"id_token":null}""", () => Social<PlayGames>("RequestRestore")),
            ("""/player/create {"nick_name":"ななしの旅人","device_type":2}""", () => player.GetPlayer()),
            (
                $$"""/player/login {"device_uuid":"{{DeviceInfo.GetUUID()}}","is_tracking_enabled":false,"advertising_id":"00000000-0000-0000-0000-000000000000"}""",
                () => player.Login()
            ),
            ("""/player/nickname/update {"nick_name":"ハル \"<&'>\\ \uD83D\uDE00"}""", () => data.UpdatePlayerName("ハル \"<&'>\\ 😀")),
            ("""/player/comment/update {"comment":""}""", () => data.UpdatePlayerComment("")),
            ("""/player/favorite/update {"style_id":110101}""", () => data.UpdatePlayerStyle(110101)),
            ("""/player/skill/inheritable/list {"style_id":110101}""", () => data.GetInheritableSkills(110101)),
            ("""/player/weapon/lock {"ids":[1,2],"lock":true}""", () => data.UpdateWeaponLockStatus([1, 2], true)),
            ("""/player/armor/lock {"ids":[],"lock":false}""", () => data.UpdateArmorLockStatus([], false)),
            ("""/player/accessory/lock {"ids":[3],"lock":true}""", () => data.UpdateAccessoryLockStatus([3], true)),
            ("""/player/style/episode/clear {"style_episode_id":7}""", () => home.ClearStyleEpisode(7)),
            (
                """/party/update {"party_number":1,"party_name":"パーティ1","formation_id":1001,"members":[{"order":0,"style_id":110101,"weapon_slot1":1,"armor_slot1":2,"sub_armor_slot1":null,"accessory_slot1":null,"inherited_skill_id":null}]}""",
                () => party.UpdateParty(parties.PartyList![0])
            ),
            ("""/party/name/validate {"party_name":"第一隊"}""", () => party.ValidatePartyName("第一隊")),
            ("""/quest/trial/info {"area_id":101}""", () => quest.GetTrialQuestInfo(101)),
            ("""/quest/daily/unlock {"area_id":102}""", () => quest.UnlockDailyArea(102)),
            ("""/quest/daily/clear_limit/overflow {"area_id":103}""", () => quest.OverflowClearCount(103)),
            ("""/quest/story/clear {"quest_id":100101011}""", () => quest.GetStyoryQuestClearResult(100101011)),
            ("""/quest/create {"quest_id":100101031,"party_number":2}""", () => battle.CreateBattle(100101031, 2)),
            ("""/debug/quest/create {"quest_id":100101031,"party_number":2}""", () => battle.DebugBattle(100101031, 2)),
            (
                """/quest/attack {"commands":[{"actor_id":1,"skill_id":2,"target_id":3,"over_drive":true},{"actor_id":0,"skill_id":0,"target_id":0,"over_drive":false}]}""",
                () =>
                    battle.StartActionCommand([
                        new()
                        {
                            // Three different ids make a mix-up of actor, skill and target
                            // visible. The blank command after this one shows that zeros and false
                            // are written out and not left away.
                            ActorId = 1,
                            SkillId = 2,
                            TargetId = 3,
                            OverDrive = true,
                        },
                        new(),
                    ])
            ),
            ("""/tutorial/quest/attack {"turn":1,"commands":[{"actor_id":1,"skill_id":0,"target_id":0,"over_drive":false}]}""", () =>
                InTutorial(TutorialConstant.Sequence.BATTLE_INTRO_TURN_1, () => battle.StartActionCommand([new() { ActorId = 1 }]))
            ),
            ("""/tutorial/quest/attack {"turn":2,"commands":[]}""", () =>
                InTutorial(TutorialConstant.Sequence.BATTLE_INTRO_TURN_2, () => battle.StartActionCommand([]))
            ),
            ("""/present_box/list {"filter":"unopened"}""", () => home.GetUnOpenedPresentBox()),
            ("""/present_box/list {"filter":"opened"}""", () => home.GetOpenedPresentBox()),
            ("""/present_box/open {"present_box_ids":[5,6]}""", () => home.ReceivePresent([5, 6])),
            ("""/item/sell {"id":11,"quantity":12}""", () => home.ExcuteSellItem(11, 12)),
            ("""/item/sell_all {"ids":[13,14]}""", () => home.ExcuteBulkSellItem([13, 14])),
            ("""/item/piece/sell {"id":15,"quantity":16}""", () => home.ExcuteConvertPiece(15, 16)),
            ("""/item/piece/sell_all {"ids":[17]}""", () => home.ExcuteBulkConvertPiece([17])),
            ("""/mission/receive {"ids":[18,19],"force":false}""", () => mission.SoftReceiveMissionReward(default, [18, 19], 0)),
            ("""/mission/receive {"ids":[20],"force":true}""", () => mission.ForceReceiveMissionReward(default, [20], 0)),
            ("""/gacha/deck/list {"gacha_id":21,"gacha_version":1}""", () => gacha.GetGachaDeckList(21, 1)),
            ("""/gacha/button/draw {"gacha_button_id":22,"gacha_version":1}""", () => gacha.GetGachaDraw(22, 1)),
            ("""/gacha/step_up_button/draw {"gacha_step_up_button_id":23,"gacha_version":1}""", () => gacha.GetStepUpGachaDraw(23, 1)),
            ("""/shop/daily/product/list {"shop_id":24}""", () => shop.ListDailyShopProduct(24)),
            ("""/shop/weekly/product/list {"shop_id":25}""", () => shop.ListWeeklyShopProduct(25)),
            ("""/shop/event/product/list {"shop_id":26}""", () => shop.ListExchangeShopProduct(26)),
            ("""/shop/special/product/list {"shop_id":27}""", () => shop.ListSpecialShopProduct(27)),
            ("""/shop/daily/product/purchase {"product_id":28}""", () => shop.PurchaseDailyShopProduct(28)),
            ("""/shop/weekly/product/purchase {"product_id":29}""", () => shop.PurchaseWeeklyShopProduct(29)),
            ("""/shop/special/product/purchase {"product_id":30}""", () => shop.PurchaseSpecialShopProduct(30)),
            ("""/shop/event/product/purchase {"product_id":31,"purchase_count":32}""", () => shop.PurchaseExchangeShopProduct(31, 32)),
            ("""/shop/bag/purchase {"type":"sub_armor"}""", () => shop.ExtendInventory("sub_armor")),
            ("""/shop/stamina/item {"item_id":33,"quantity":34}""", () => shop.RecoveryStaminaUseItem(33, 34)),
            ("""/shop/jewel/product/list {"shop_id":35}""", () => iap.ListJewelShopProduct(35)),
            ("""/shop/jewel/product/check {"product_id":36}""", () => iap.CheckJewelShopProduct(36)),
            (
                """/shop/jewel/product/verify {"receipt":"{\"a\":1}","signature":null,"transaction_id":"t","client_currency":"JPY","client_price":120,"purchase_session_id":"session"}""",
                () => iap.VerifyJewelShopProduct(Purchase, () => { })
            ),
            (
                """/shop/jewel/purchase/session/publish {"event_type":"BILLING_FAILED","product_id":"","client_currency":"","client_price":0,"failure_reason":"UserCancelled","purchase_session_id":"session"}""",
                () => iap.SendPurchaseFailedResultLog(null, Purchasing.PurchaseFailureReason.UserCancelled, "session")
            ),
            (
                """/shop/jewel/purchase/session/publish {"event_type":"BILLING_FAILED","product_id":"jewel","client_currency":"JPY","client_price":120,"failure_reason":"Unknown","purchase_session_id":"session","transaction_id":"t"}""",
                () => iap.SendPurchaseFailedResultLog(Bought, Purchasing.PurchaseFailureReason.Unknown, "session")
            ),
            (
                """/shop/jewel/purchase/session/publish {"event_type":"BILLING_SUCCESS","product_id":"jewel","client_currency":"JPY","client_price":120,"failure_reason":"","purchase_session_id":"session","data_signature":"s","transaction_id":"t","receipt":"{\"Store\":\"GooglePlay\",\"TransactionID\":\"t\",\"Payload\":\"{\\\"json\\\":\\\"{}\\\",\\\"signature\\\":\\\"s\\\"}\"}"}""",
                () => iap.SendPurchaseSucceededResultLog(Bought with { Receipt = RECEIPT }, "session")
            ),
            ("""/blacksmith/weapon/enhance {"base_id":37,"material_ids":[38,39]}""", () => smith.EnhanceWeapon(37, [38, 39], [])),
            ("""/blacksmith/armor/enhance {"base_id":40,"material_ids":[41]}""", () => smith.EnhanceArmor(40, [41], [])),
            ("""/blacksmith/weapon/evolve {"base_id":42,"target_id":43}""", () => smith.EvolveWeapon(42, 43)),
            ("""/blacksmith/armor/evolve {"base_id":44,"target_id":45}""", () => smith.EvolveArmor(44, 45)),
            ("""/blacksmith/sell {"type":2,"ids":[46]}""", () => smith.SellEquipment(2, [46])),
            ("""/blacksmith/synthesize {"item_id":47,"count":48}""", () => smith.SynthesizeEvolutionMaterials(47, 48)),
            ("""/dojo/enhance {"style_id":49,"additional_level":50}""", () => dojo.EnhanceStyle(49, 50)),
            ("""/dojo/limit_break {"style_id":51,"additional_count":52}""", () => dojo.LimitBreakStyle(51, 52)),
            ("""/dojo/kakusei {"style_id":53,"skill_id":54}""", () => dojo.AwakenSkill(53, 54)),
            ("""/dojo/training/assign {"trainings":[{"style_id":55,"position":1}]}""", () =>
                training.AssignTrainingStyle([new() { StyleId = 55, Position = 1 }])
            ),
            ("""/dojo/training/supply {"supply_items":[{"item_id":56,"quantity":57}]}""", () =>
                training.ConsumeFood([new() { ItemId = 56, Quantity = 57 }])
            ),
            ("""/dojo/training/food/purchase {"item_id":58,"quantity":59}""", () => training.PurchaseFood(58, 59)),
            ("""/dojo/expedition/start {"expedition_id":60,"character_ids":[61,62]}""", () =>
                away.StartExpedition(new() { ExpeditionId = 60, CharacterIds = [61, 62] })
            ),
            ("""/dojo/expedition/complete {"expedition_id":63}""", () => away.CompleteExpedition(new() { ExpeditionId = 63 })),
            ("""/dojo/expedition/return {"expedition_id":64,"item_type":1}""", () =>
                away.ReturnExpeditionByJewel(new() { ExpeditionId = 64 })
            ),
            ("""/dojo/expedition/return {"expedition_id":65,"item_type":11}""", () =>
                away.ReturnExpeditionByTicket(new() { ExpeditionId = 65 })
            ),
        ];
        // The right side is lazy, so a row is sent when the comparison enumerates it, one call at
        // a time in table order. Whole lines are compared: a renamed, moved, added or missing
        // entry fails, even if the JSON would mean the same.
        Assert.Equal(calls.Select(call => call.Call), calls.Select(call => Sent(call.Send)));
    }

    /// <summary>
    /// JSON within JSON: Payload is a string that holds another object. The success row expects
    /// data_signature "s", which stands only in that inner object. Sending the receipt as a string
    /// adds one more level of escaping, so \" here becomes \\\" in the expected body.
    /// </summary>
    const string RECEIPT = """{"Store":"GooglePlay","TransactionID":"t","Payload":"{\"json\":\"{}\",\"signature\":\"s\"}"}""";

    /// <summary>
    /// Signature is left unset and must appear as null in the verify body. ProductId is set
    /// although the expected body has no entry for it, which shows that it stays on the client.
    /// </summary>
    static JewelShopPurchaseRequest Purchase =>
        new()
        {
            Receipt = "{\"a\":1}",
            TransactionId = "t",
            ClientCurrency = "JPY",
            ClientPrice = 120,
            PurchaseSessionId = "session",
            ProductId = "jewel",
        };

    /// <summary>
    /// Builds a new product at each access, so the receipt that the success row adds with a "with"
    /// expression does not reach the failure row. Price 120, currency JPY and transaction "t"
    /// return in both bodies.
    /// </summary>
    static Purchasing.StoreProduct Bought => new("jewel", new("", "", 120, "JPY"), "t");

    /// <summary>
    /// Runs an action while the tutorial stands at the given step, then puts the former step back,
    /// because the progress is static and later rows would see it. The step is already restored
    /// when Sent begins to wait, so path and turn must be chosen while act runs.
    /// BATTLE_INTRO_TURN_1, for example, turns /quest/attack into /tutorial/quest/attack with
    /// "turn":1.
    /// </summary>
    static void InTutorial(TutorialConstant.Sequence step, Action act)
    {
        var before = TutorialProgress.Current;
        TutorialProgress.Current = step;
        act();
        TutorialProgress.Current = before;
    }
}
