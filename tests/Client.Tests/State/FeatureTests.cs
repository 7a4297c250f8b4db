/*
 * Runs the actions of single features and checks the state and the signals of their stores. The
 * constructor enters a new ServedGame for each test, and Make supplies the store together with its
 * action. Some tests wait for server calls with game.Await; others pass a result straight to a
 * store's handler or use actions that need no server, which lets them choose exact numbers.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using R3;

namespace Orvane.Tests;

/// <summary>Actions and stores of single features, with the real server.</summary>
public sealed class FeatureTests : IDisposable
{
    readonly ServedGame game = new();

    public FeatureTests() => game.Enter();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Tuple elements are evaluated from left to right, so the store exists and listens before the
    /// action can trigger anything.
    /// </summary>
    static (TStore, TAction) Make<TStore, TAction>()
        where TStore : class
        where TAction : class => (Context.Project.Make<TStore>(), Context.Project.Make<TAction>());

    [Fact]
    public void A_story_that_was_seen_is_cleared_and_opens_the_next()
    {
        var (store, action) = Make<QuestStore, QuestAction>();
        game.Await(action.GetQuestInfo());
        // Fetching the info does not fill AllQuests by itself here; the list is built by this
        // call, so it must follow each fetch.
        action.SetAllQuests();
        int known = store.AllQuests.Count;
        var first = store.AllQuests[0];
        game.Await(action.GetStyoryQuestClearResult(first.Id));
        Assert.True(store.QuestResult!.FirstClear);
        game.Await(action.GetQuestInfo());
        action.SetAllQuests();
        // The object was taken before the second fetch, so its flag shows that quests are updated
        // in place and not replaced.
        Assert.True(first.IsClear);
        Assert.Equal(known + 1, store.AllQuests.Count);
    }

    [Fact]
    public void Missions_are_marked_only_when_their_rewards_were_given()
    {
        var (store, action) = Make<MissionStore, MissionAction>();
        // The search below needs a daily mission that is already cleared, so the login comes
        // before the list is fetched.
        game.Await(ServedGame.Get<PlayerAction>().Login()!);
        game.Await(action.GetAllMissionList());
        var visit = store.MissionList!.DailyMissions.Find(mission => mission.IsCleared)!;
        game.Await(action.SoftReceiveMissionReward(MissionConstant.MissionType.DAILY, [visit.Id!.Value], 0));
        Assert.True(visit.GaveRewards);

        visit.GaveRewards = false;
        // Plays an answer in which the mission's reward overflowed. The flag was set back by hand
        // just before, and the handler must leave it false.
        store.OnReceiveMissionReward(MissionConstant.MissionType.DAILY, new MissionReceiveResult { OverflowedIds = [visit.Id.Value] }, 0);
        Assert.False(visit.GaveRewards);
    }

    [Fact]
    public void A_shop_answers_to_every_purchase()
    {
        var (store, action) = Make<ShopStore, ShopAction>();
        var heard = new List<string>();
        store.ShopListLoaded.Subscribe(loaded => heard.Add($"list {loaded}"));
        store.PurchaseProductResult.Subscribe(bought => heard.Add($"bought {bought}"));
        store.InventoryOverflowResult.Subscribe(_ => heard.Add("full"));
        game.Await(action.ListDailyShopProduct(2));
        int product = store.DailyShopListResult!.Products.First(product => !product.SoldOut).ProductId;
        game.Await(action.PurchaseDailyShopProduct(product));
        // The first purchase has sold the product out, so the same one again is reported as
        // "bought False".
        game.Await(action.PurchaseDailyShopProduct(product));
        // Makes the server fail this purchase with 4041, which the store reports through
        // InventoryOverflowResult and not as one more "bought False".
        game.Tell("fail /shop/daily/product/purchase 1 4041");
        game.Await(action.PurchaseDailyShopProduct(product));
        Assert.Equal(["list True", "bought True", "bought False", "full"], heard);
        Assert.True(store.DailyShopListResult.Products.Find(sold => sold.ProductId == product)!.SoldOut);
    }

    [Fact]
    public void A_style_that_has_grown_to_the_end_leaves_the_list()
    {
        var (store, action) = Make<DojoStore, DojoAction>();
        StyleDetail At(int id, int level) => new(id) { Level = level, MaxLevel = 50 };
        action.SetTargetStyles([At(1, 10), At(2, 49), At(3, 30)]);
        // Style 2 reaches its maximum of 50 and drops out, style 3 takes its new level 31, and
        // style 4 is ignored because it was not a target. The remaining ones keep the order of the
        // old list, not that of the new values.
        action.RefreshTargetStyles(Dojo.DojoConstant.SelectType.Enhance, [At(3, 31), At(2, 50), At(1, 10), At(4, 1)]);
        Assert.Equal([(1, 10), (3, 31)], store.TargetStyles!.Select(style => (style.StyleId, style.Level)));
    }

    [Fact]
    public void A_gacha_counts_its_seconds_from_the_list_that_brought_them()
    {
        var (store, action) = Make<GachaStore, GachaAction>();
        AugmentedGacha Listed(int id, int priority, int? seconds = null) =>
            new()
            {
                Gacha = new() { GachaId = id, Priority = priority },
                GachaButtons = [new() { PlayerGachaStartDash = new() { LeftSeconds = seconds } }],
            };
        store.OnGetGachaList(new() { Gachas = [Listed(1, 3, 500), Listed(2, 10), Listed(3, 3)] });
        // Higher priority comes first: 10 before 3. Gachas 1 and 3 are equal and stay as they were
        // listed.
        Assert.Equal([2, 1, 3], store.GachaList!.Gachas.Select(gacha => gacha.Gacha.GachaId));

        // Reads through the store at each call, so it also sees a list that was loaded later.
        int? Left() => store.GachaList.Gachas.Find(gacha => gacha.Gacha.GachaId == 1)!.GachaButtons[0].PlayerGachaStartDash!.LeftSeconds;
        var now = TimeManager.Now;
        TimeManager.Sync(now);
        action.WriteStartDashLeftSeconds(Listed(1, 0));
        // 500 less 90.7 leaves 409.3, and 410 is expected, so a second that has begun still counts
        // in full.
        TimeManager.Sync(now.AddSeconds(90.7));
        action.WriteStartDashLeftSeconds(Listed(1, 0));
        Assert.Equal(410, Left());
        // The new list starts a new count. The clock has not moved since, so 400 must stay 400 and
        // not lose the earlier 90 seconds.
        store.OnGetGachaList(new() { Gachas = [Listed(1, 3, 400)] });
        action.WriteStartDashLeftSeconds(Listed(1, 0));
        Assert.Equal(400, Left());
    }

    [Fact]
    public void Training_is_reminded_of_only_while_somebody_trains()
    {
        var (store, _) = Make<TrainingStore, TrainingAction>();
        var reminders = ServedGame.Get<Title.NotificationManager>();
        store.OnGetTrainingResult(
            new()
            {
                Trainings = [new(), new(), new(), new()],
                TrainingState = new() { CurrentEnergy = 120, LastTrainingAt = 1000 },
                AcquiredStylePieces = [],
            }
        );
        Assert.Equal(1080, reminders.TrainingEnergyEmptyTime);
        // The same energy and time as before, but nobody trains. The reminder falls from 1080,
        // which is 80 after LastTrainingAt, to 0.
        store.OnGetTrainingResult(
            new()
            {
                Trainings = [],
                TrainingState = new() { CurrentEnergy = 120, LastTrainingAt = 1000 },
                AcquiredStylePieces = [],
            }
        );
        Assert.Equal(0, reminders.TrainingEnergyEmptyTime);
    }

    [Fact]
    public void An_expedition_counts_down_and_tells_its_end_once()
    {
        var (store, _) = Make<ExpeditionStore, ExpeditionAction>();
        int now = TimeManager.ClientTimeStamp32;
        // One expedition of each kind: not started, under way for three more seconds, and ending
        // exactly now. The last one already counts as completed.
        Expedition idle = new() { CharacterIds = [1, 2, 3, 4, 5] },
            away = new() { StartAt = now - 60, EndAt = now + 3 },
            back = new() { StartAt = now - 60, EndAt = now };
        store.OnUpdateExpeditionList(new() { Expeditions = [idle, away, back] });
        Assert.Equal((3, 1, true), (store.NumOfReleased, store.NumOfPossible, idle.IsReady));
        Assert.Equal((true, false, true), (away.IsDuringExpedition, away.IsCompleted, back.IsCompleted));

        var heard = new List<string>();
        Dojo.TimerStreams.OnTickAsObservable(away).Subscribe(left => heard.Add(left.ToString()));
        Dojo.TimerStreams.OnFinishAsObservable(away).Subscribe(_ => heard.Add("end"), _ => heard.Add("over"));
        // Runs about two seconds past the end, so a second "end" would be noticed.
        game.Stage.Advance(5.1f);
        // Ticks are numbers, so the words that remain are the finish signal and the completion of
        // its stream. The last entry of all is the tick "0", which comes after both.
        Assert.Equal(["end", "over"], heard.Where(word => !char.IsDigit(word[0])));
        Assert.Equal("0", heard[^1]);
        Assert.True(away.IsCompleted);
    }
}
