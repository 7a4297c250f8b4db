/*
 * Checks the present box from both sides: what the client's screens show, and what the server's
 * boxes hold. Fill prepares the server's player before the pane is opened, with a full weapon bag
 * and presents named after the entries of things. Scripts then tap through the pane, and OpenedAt
 * on the server tells which presents were really taken.
 */
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Tests;

public sealed class PresentTests
{
    const string OPEN = "tap \"プレゼント\"\npane HomePresentPane";

    /// <summary>
    /// The potion is the one that can be received here. The weapon meets the full bag, and the
    /// amounts of stamina and aurum are large enough to be refused.
    /// </summary>
    static readonly Dictionary<string, Reward> things = new()
    {
        ["weapon"] = new(RewardType.Weapon, 501_300_100, 1),
        ["stamina"] = new(RewardType.GeneralResource, RewardConstant.STAMINA_ID, 9999),
        ["aurum"] = new(RewardType.GeneralResource, RewardConstant.AURUM_ID, 99_999_999),
        ["potion"] = new(RewardType.StaminaPotion, 840001, 1),
    };

    /// <summary>The weapon bag is full. The later a present is in the list, the sooner it expires.</summary>
    static void Fill(Call call, IEnumerable<string> names)
    {
        call.Player.Gear.WeaponBagSize = call.Player.Gear.Weapons.Count;
        call.Player.Presents.Boxes.Clear();
        foreach (var (i, name) in names.Index())
        {
            // The name goes along as the message too, by which a test tells potions from weapons
            // later. The next line needs this box at index i, which is why the boxes are cleared
            // before the loop.
            Presents.Send(call, things[name], name);
            call.Player.Presents.Boxes[i].ExpiredAt -= i;
        }
    }

    [Fact]
    public void Receive_all_takes_the_hundred_that_expire_first_among_those_that_pass_the_filter()
    {
        // Of 250 presents, 50 are weapons and 200 potions. The last hundred, indexes 150 to 249,
        // hold 20 weapons and 80 potions: 20 are refused, 80 are opened, and 250 - 80 = 170
        // remain.
        using var game = new PlayedGame("new", call => Fill(call, Enumerable.Range(0, 250).Select(i => i % 5 == 0 ? "weapon" : "potion")));
        int Opened() => game.Player.Presents.Boxes.Count(box => box.OpenedAt != null);
        var soonest = game.Player.Presents.Boxes.TakeLast(100).Where(box => box.Message == "potion").Select(box => box.Id).ToList();

        game.Drive(
            $"{OPEN}\nsee \"200 / 200\"\ntap allGet\ndialog ReceiveResultMultiDialog\nsee \"持ちきれない20件\"\ntap okButton\nsee \"170 / 200\""
        );
        // The expected ids stand in list order and the opened ones are sorted, so this needs ids
        // that rise along the list.
        Assert.Equal(soonest, game.Player.Presents.Boxes.Where(box => box.OpenedAt != null).Select(box => box.Id).Order());

        game.Drive("tap sortFilterButton\ndialog SortFilterDialog");
        // With the filter on equipment just the weapons are left to receive. None fits into the
        // bag, so the count of opened presents stays at 80.
        game.Drive("tap \"フィルタ\"\ntap \"装備\"\ntap okButton\nsee \"使用中\"\ntap allGet\ndialog PresentEquipmentErrorDialog");
        Assert.Equal(80, Opened());
        Assert.False(game.Find<PresentEquipmentErrorDialog>().goSmithButton.Interactable);
        game.Drive("tap openExtendButton\ndialog ShopEquipmentExtensionDialog");
    }

    [Fact]
    public void A_dismissed_filter_stays_without_effect_when_the_list_comes_anew()
    {
        using var game = new PlayedGame("new", call => Fill(call, ["potion", "potion"]));
        game.Drive($"{OPEN}\ntap sortFilterButton\ndialog SortFilterDialog\ntap \"フィルタ\"\ntap \"装備\"\nback\nunseen SortFilterDialog");
        // Receiving one potion makes the list come anew. Had the abandoned filter taken effect,
        // the other potion would be hidden, since it is no equipment.
        game.Drive("tap receiveBtn\ndialog ReceiveResultSingleDialog\ntap okButton\nsee \"1 / 200\"\nsee receiveBtn 1");
    }

    [Fact]
    public void A_style_joins_the_first_time_and_comes_as_pieces_the_second()
    {
        const int STYLE = 120101;
        using var game = new PlayedGame("new", call => Fill(call, []));
        var store = game.Get<PlayerDataStore>();
        // A player without an entry for these pieces has zero of them.
        int Pieces() => store.ItemList.Find(item => item is { ItemType: (int)RewardType.StylePiece, ItemId: STYLE })?.Quantity ?? 0;
        game.Drive($"server present {(int)RewardType.Style} {STYLE} 1 2\n{OPEN}");
        foreach (bool isNew in new[] { true, false })
        {
            game.Drive("tap receiveBtn\ndialog StyleGetAnimationDialog");
            while (game.Get<DialogManager>().CurrentDialog != null)
                game.Drive("back\nskip 0.5");
            Assert.Single(store.StyleList, style => style.StyleId == STYLE);
            // The first round must bring no pieces and the second some, while the style itself is
            // listed once after both.
            Assert.Equal(isNew, Pieces() == 0);
        }
    }

    [Fact]
    public void What_stays_is_explained()
    {
        using var game = new PlayedGame();
        foreach (
            var (names, shown) in new (string[], string)[]
            {
                (["weapon"], "dialog PresentEquipmentErrorDialog"),
                (["stamina"], "dialog PresentStaminaErrorDialog"),
                (["aurum"], "see \"所持枠の上限\""),
                (["weapon", "aurum"], "see \"2件のプレゼント\""),
                ([.. Enumerable.Repeat("aurum", 120)], "see \"100件以上\""),
            }
        )
        {
            // Fill replaces the boxes, so the cases don't add up although they share one game.
            game.ChangePlayer(call => Fill(call, names));
            game.Drive($"{OPEN}\nsee \"{names.Length} / 200\"\ntap allGet\n{shown}\nwait 1\nback\nwait 0.5\nback\npane HomeTopPane");
            Assert.All(game.Player.Presents.Boxes, box => Assert.Null(box.OpenedAt));
        }
    }
}
