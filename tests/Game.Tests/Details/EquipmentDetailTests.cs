/*
 * Opens the detail dialogs of weapons, armour, accessories and rewards in a played game, taps
 * through them with scripts, and compares what they show with what is stored. The pieces that are
 * opened come from PlayerDataStore, while the locks are counted in game.Player, so a lock only
 * counts once it has reached that record. OpenSecond and Locked serve the lock tests; the tests of
 * the level card and of the icons call the controls directly and run no script. Each test gets its
 * own game, disposed when it ends.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests.Details;

public sealed class EquipmentDetailTests : IDisposable
{
    readonly PlayedGame game = new("rich");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both services are looked up at each use instead of being kept in a field, so code that runs
    /// after game.Restart doesn't hold on to one that it got before.
    /// </summary>
    DialogManager Dialogs => game.Get<DialogManager>();
    PlayerDataStore Store => game.Get<PlayerDataStore>();

    /// <summary>Copies, as party members hold them. The second page is the first that a turn fills.</summary>
    void OpenSecond(string kind)
    {
        // The kind picks the list and also names the dialog that the script expects, so it must be
        // spelt exactly: anything other than Weapon or Armor opens accessories. The list needs at
        // least two pieces, or there is no page to turn to.
        if (kind == "Weapon")
            Dialogs.OpenDetail(Store.WeaponList.Take(2).Select(piece => piece.Clone()), 0);
        else if (kind == "Armor")
            Dialogs.OpenDetail(Store.ArmorList.Take(2).Select(piece => piece.Clone()), 0);
        else
            Dialogs.OpenDetail(Store.AccessoryList.Take(2).Select(piece => piece.Clone()), 0);
        game.Drive($"dialog {kind}DetailDialog\ntap arrowR\nwait 0.6");
    }

    /// <summary>
    /// Ids come out as weapons, then armour, then accessories, each in stored order. One test
    /// compares the result unsorted, so this order matters.
    /// </summary>
    int[] Locked()
    {
        var gear = game.Player.Gear;
        return
        [
            .. gear.Weapons.Where(piece => piece.Lock).Select(piece => piece.Id),
            .. gear.Armors.Where(piece => piece.Lock).Select(piece => piece.Id),
            .. gear.Accessories.Where(piece => piece.Lock).Select(piece => piece.Id),
        ];
    }

    [Fact]
    public void Locks_are_set_on_the_shown_pieces_and_survive_a_kill()
    {
        int[] before = Locked();
        string[] kinds = ["Weapon", "Armor", "Accessory"];
        foreach (string kind in kinds)
        {
            OpenSecond(kind);
            game.Drive("tap LockButton\nsee UnlockButton\ntap closeButton\nwait 0.5");
        }
        // The second piece of each kind must start unlocked: Concat keeps duplicates, so an id
        // that is already in before would be expected twice. Both sides are sorted because the new
        // ids land inside their own kind's group, not at the end.
        Assert.Equal(before.Concat([Store.WeaponList[1].Id, Store.ArmorList[1].Id, Store.AccessoryList[1].Id]).Order(), Locked().Order());

        game.Restart(isKilled: true);
        foreach (string kind in kinds)
        {
            OpenSecond(kind);
            game.Drive("tap UnlockButton\nsee LockButton\ntap closeButton\nwait 0.5");
        }
        // Compared without sorting, so unlocking must also leave the stored order as it was.
        Assert.Equal(before, Locked());
    }

    [Fact]
    public void A_refused_lock_is_not_shown_and_a_lost_answer_locks_once()
    {
        OpenSecond("Weapon");
        int before = Locked().Length;
        // The refusal ends in an error dialog, and going back must lead to the same detail dialog
        // with the stored count unchanged.
        game.Drive(
            """
            server fail /player/weapon/lock 1
            tap LockButton
            dialog SystemErrorDialog
            back
            dialog WeaponDetailDialog
            """
        );
        Assert.Equal(before, Locked().Length);
        // Here the answer is dropped, and yesButton sends the request again. The count must rise
        // by exactly one, so a repeat that toggled the lock back would be caught.
        game.Drive(
            """
            server drop /player/weapon/lock 1
            tap LockButton
            dialog NetworkErrorDialog
            tap yesButton
            see UnlockButton
            """
        );
        Assert.Equal(before + 1, Locked().Length);
    }

    [Fact]
    public void An_evolution_preview_has_no_lock_and_a_material_no_values()
    {
        // A material would show no values, so the preview needs a weapon whose master row isn't
        // one.
        var owned = Store.WeaponList.First(piece => !WeaponContainer.Get(piece.WeaponId)!.is_material);
        Dialogs.OpenDialog<WeaponDetailDialog, WeaponDetailDialog.Argument>(new() { List = [owned], EvolveDestination = true });
        game.Drive("dialog WeaponDetailDialog\nsee lvMaxStateText\nsee \"能力影響\"\nunseen Lock\ntap closeButton\nwait 0.5");

        Dialogs.OpenDetail(WeaponContainer.Array.First(row => row.is_material));
        game.Drive("dialog WeaponDetailDialog\nsee \"強化素材\"\nunseen lvMaxStateText\nunseen \"能力影響\"");
    }

    [Fact]
    public void The_level_card_shows_the_way_to_the_next_level_and_the_evolutions()
    {
        var card = EquipmentLevel.Build();
        string Shown(int level, int exp, EquipmentModel master, int stage)
        {
            // The made-up table gives 100 for level 3, 300 for level 4 and 500 for level 5. Only
            // the S column is filled.
            card.Show(level, exp, master, stage, of => new WeaponExpTable { S = of * 200 - 500 });
            // Hidden icons are left out, so the length of the string is the number of stages that
            // can be reached. An active first child marks a stage already gained.
            var stars = card
                .evolutionIcons.Where(place => place.GameObject.ActiveSelf)
                .Select(place => place.Transform.Child(0).ActiveSelf ? '★' : '☆');
            return $"{card.expGauge.Value} {(card.expMaxObject.ActiveSelf ? "MAX" : card.expText.inputStrings[0])} {string.Concat(stars)}";
        }
        // Level 3 starts at 100 and level 4 at 300, so 150 experience is (150 - 100) / 200 = 0.25
        // of the gauge, with 300 - 150 = 150 to go.
        Assert.Equal("0.25 150 ★☆☆", Shown(3, 150, new Model.Master.Weapon { rarity = Rarity.S }, 1));
        Assert.Equal("1 MAX ★★★", Shown(5, 0, new Model.Master.Weapon { rarity = Rarity.Ss }, 3));
        // Armour of rarity Ss has four stars where a weapon of the same rarity has three.
        Assert.Equal("1 MAX ★★★★", Shown(5, 0, new Model.Master.Armor { rarity = Rarity.Ss }, 4));
        // No icon is active here, so the expected text ends in the space before the empty row of
        // stars.
        Assert.Equal("0 0 ", Shown(1, 0, new Model.Master.Weapon { rarity = Rarity.C }, 0));
    }

    [Fact]
    public void Each_kind_of_reward_opens_its_own_dialog_without_a_lock()
    {
        (RewardType Type, int Id, string Dialog)[] rewards =
        [
            (RewardType.Style, StyleContainer.Array[0].id, "StyleDetailDialog"),
            (RewardType.Weapon, WeaponContainer.Array[0].id, "WeaponDetailDialog"),
            (RewardType.MainArmor, ArmorContainer.Array[0].id, "ArmorDetailDialog"),
            (RewardType.Accessory, AccessoryContainer.Array[0].id, "AccessoryDetailDialog"),
            (RewardType.Formation, FormationContainer.Array[0].id, "FormationDetailDialog"),
            (RewardType.Food, FoodContainer.Array[0].id, "ItemDetailDialog"),
        ];
        foreach (var (type, id, dialog) in rewards)
        {
            // A list of exactly one reward leads to the single result dialog that the script waits
            // for.
            game.Get<ReceiveDialogSelector>().OpenReceiveResultDialog(new() { RewardList = [new Reward(type, id, 1)] });
            if (type == RewardType.Style)
                game.Drive("draw");
            // The thumbnail's name is derived from the dialog's: WeaponDetailDialog gives
            // WeaponThumbnail. The last steps close the result dialog, so the next reward starts
            // without it.
            game.Drive(
                $"""
                dialog ReceiveResultSingleDialog
                tap {(type == RewardType.Food ? "Item" : dialog.Replace("DetailDialog", ""))}Thumbnail
                dialog {dialog}
                unseen LockButton
                back
                dialog ReceiveResultSingleDialog
                tap okButton
                wait 0.5
                """
            );
        }
    }

    [Fact]
    public void Each_line_of_armour_and_each_accessory_has_a_picture_of_its_own()
    {
        var icons = EquipmentIcon.I.Armor;
        // Stage 0 stands for a whole line of armour, since later stages of a line are not asked to
        // differ.
        var lines = ArmorContainer.Array.Where(row => row is { is_material: false, evolution_stage: 0 });
        var pictures = lines.Select(icons.Get).Concat(AccessoryContainer.Array.Select(icons.Get)).Select(sprite => sprite!.Name).ToList();
        // Distinct keeps the order and drops repeats, so the lists are equal only if no name
        // occurs twice, be it within armour, within accessories or between the two.
        Assert.Equal(pictures, pictures.Distinct());
        Assert.All(pictures, name => Assert.StartsWith("tex_outfit_", name));
    }
}
