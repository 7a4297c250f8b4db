/*
 * Opens the party, style and equipment screens by touch and compares the labels, marks and rows
 * they show with values computed from the model or read from the server's player. Tests choose
 * their own way in, as the class opens no screen for them. Several leave a tab or dialog and come
 * back, to see which choices last and which are reset.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Party;
using Orvane.UI;

namespace Orvane.Tests.Parties;

/// <summary>The numbers and marks that the party screens show.</summary>
public sealed class PartyViewingTests : IDisposable
{
    readonly PlayedGame game = new("rich");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_list_is_there_in_the_first_frame_of_its_screen()
    {
        game.Drive("tap \"編成\"\npane PartyTopPane\ntap \"スタイル一覧\"\nsee FreezeLoadingView");
        // The pattern also matches when there is no current view, so the wait ends whether the
        // loading view is gone or merely inactive. The checks follow with no further frame: the
        // cells must already exist and be fully opaque.
        game.Until(() => LoadingViewManager.I.CurrentView is not { GameObject.IsActive: true });
        var content = game.Find<StyleListPane>().gridScrollView.content;
        Assert.True(content.Transform.ChildCount > 0);
        Assert.Equal(1, content.Need<CanvasGroup>().Alpha);
    }

    [Fact]
    public void Every_state_of_the_members_toggles_shows_its_own_sums()
    {
        game.OpenParties();
        game.TapCard(card => card.style.detailButton);
        game.Drive("dialog PartyMemberDialog");
        var panel = game.Find<PartyMember.Parameters>();
        var member = game.Store.CurrentParty!.Members[0];
        var styled = member.StyledCharacter;
        // Takes a status that the equipment really changes. With a sum of zero, switching the
        // equipment off would look the same as leaving it on.
        var stat = Enum.GetValues<Status>().First(one => member.GetEquipmentAdd(one) != 0);
        // Splits the status into three parts that the toggles add up. With own 100, style 40 and
        // worn 25, the rows below expect 140 without equipment, 100 for the character alone, 125
        // with equipment added, and 165 with all three on.
        int own = styled.Character.GetStatus(stat),
            style = styled.GetStatus(stat) - own,
            worn = member.GetEquipmentAdd(stat),
            styleResist = styled.GetResist(ResistAttribute.Zan),
            wornResist = member.MainArmor.GetResist(ResistAttribute.Zan) + member.SubArmor.GetResist(ResistAttribute.Zan);

        // Each row is reached from the one before by one tap.
        (string Tap, int? Power, int? Stat, int? Resist, bool HasStates)[] states =
        [
            ("装備品", styled.CombatPower, own + style, styleResist, false),
            ("スタイル", null, own, null, false),
            ("キャラクター", null, own, null, false), // the last source stays on
            ("装備品", null, own + worn, wornResist, true),
            ("キャラクター", null, worn, wornResist, true),
            ("スタイル", null, style + worn, styleResist + wornResist, true),
            ("装備品", null, null, styleResist, false),
            ("キャラクター", styled.CombatPower, own + style, styleResist, false),
            ("装備品", member.CombatPower, own + style + worn, styleResist + wornResist, true),
        ];
        foreach (var state in states)
        {
            var toggle = panel.GameObject.AllInChildren<Toggle>().First(one => one.Name == state.Tap);
            // The last source that is on can't be switched off. Its row skips the tap and expects
            // the same numbers as the row before.
            if (toggle.Interactable)
                game.Drive($"tap {state.Tap}");
            // A hidden single value counts as null. That happens when the style alone is on, and
            // the style bonus must then be shown in its place, as the last check of the loop
            // demands.
            int? shownStat = panel.singleValue.GameObject.ActiveSelf ? Number(panel.singleValue[stat.ToDisplayName()].value) : null;
            var shown = (
                state.Tap,
                Number(panel.combatPower.combatPower),
                shownStat,
                Number(panel.attributeResistance["斬"].value),
                Number(panel.stateResistance.cells[0].value) != null
            );
            Assert.Equal(state, shown);
            Assert.Equal(state.Stat == null, panel.styleBonus.GameObject.ActiveSelf);
        }

        // The toggles stay as they are when the arrow moves to the next member, so the second
        // member shows the power without equipment.
        game.Drive("tap 装備品\ntap Carousel/arrowR\nwait 1");
        Assert.Equal(game.Store.CurrentParty!.Members[1].StyledCharacter.CombatPower, Number(panel.combatPower.combatPower));
        // Closing the dialog resets it: after another tab was chosen and the equipment switched
        // off, it must open again on the first tab and with the full combat power.
        game.Drive("tap \"状態異常耐性\"\ntap closeButton\nunseen PartyMemberDialog");
        game.TapCard(card => card.style.detailButton);
        game.Drive("dialog PartyMemberDialog");
        Assert.Equal(member.CombatPower, Number(panel.combatPower.combatPower));
        Assert.True(panel.firstTab.isToggleOn);

        // A dash stands for no value and becomes null. Thousands separators are removed first, so
        // "1,234" reads as 1234.
        static int? Number(Text label) => label.Value == "-" ? null : int.Parse(label.Value.Replace(",", ""));
    }

    [Fact]
    public void Rows_show_the_value_they_are_sorted_by_until_the_tab_changes()
    {
        game.Drive(
            """
            open EquipmentListPane
            tap "主防具"
            tap sortFilterButton
            dialog SortFilterDialog
            tap "斬"
            tap okButton
            unseen SortFilterDialog
            frames 3
            """
        );
        var rows = game.Find<GridScrollView>().AllInChildren<ArmorThumbnail>();
        // Computes the resistance anew from master and player data, so the order of the rows and
        // their labels are checked against the model and not against each other.
        int[] resists = [.. rows.Select(row => new Model.Armor(row.MasterData!, row.PlayerData!).GetResist(ResistAttribute.Zan))];
        Assert.Equal(resists.OrderDescending(), resists);
        Assert.Equal(resists.Select(value => $"{value}"), rows.Select(row => row.sortValue!.Value));
        Assert.All(rows, row => Assert.True(row.sortObject!.IsActive));

        // Leaving the tab and returning must hide the sort value again.
        game.Drive("tap \"副防具\"\ntap \"主防具\"\nframes 3");
        Assert.False(game.Find<GridScrollView>().GetInChildren<ArmorThumbnail>()!.sortObject!.IsActive);
    }

    [Fact]
    public void A_lock_shows_in_the_list_at_once_and_survives_a_restart()
    {
        var locked = game.Player.Gear.Weapons.Where(weapon => weapon.Lock).Select(weapon => weapon.Id).ToHashSet();
        game.Drive("open EquipmentListPane\npane EquipmentListPane");
        var chosen = game.TapCell<Model.Master.Weapon, Model.Api.WeaponDetail>(weapon => !weapon.Lock);
        game.Drive("dialog WeaponDetailDialog\ntap LockButton\nframes 30\nback\nunseen WeaponDetailDialog");

        // Searches by the record that was tapped, since the cell itself may have been filled anew
        // after the dialog.
        var cell = game.Find<GridScrollView>().AllInChildren<WeaponThumbnail>().Single(one => one.PlayerData == chosen);
        Assert.NotNull(cell.GetInChildren<FavoriteIcon>());
        game.Restart();
        // Compares sets, so the order of the weapons doesn't matter: the earlier locks must remain
        // and exactly one id may join them.
        Assert.Equal([.. locked, chosen.Id], game.Player.Gear.Weapons.Where(weapon => weapon.Lock).Select(weapon => weapon.Id).ToHashSet());
    }

    [Fact]
    public void A_cancelled_filter_does_not_jam_the_list()
    {
        game.Drive(
            """
            open StyleListPane
            tap sortFilterButton
            dialog SortFilterDialog
            tap "フィルタ"
            tap "大剣"
            back
            unseen SortFilterDialog
            """
        );
        var list = game.Find<GridScrollView>();
        HashSet<int> seen = [];
        for (int step = 0; step <= 10; step++)
        {
            // Goes from the top, 1, to the bottom, 0, in tenths; step 3 gives 0.7. The frames
            // after it let the list fill its cells before they are read.
            list.scrollRect!.VerticalPosition = 1 - step / 10f;
            game.Drive("frames 2");
            // Neighbouring steps show some cells twice, and the set counts them once. A filter
            // still at work would leave the set smaller than the number of owned styles.
            seen.UnionWith(list.AllInChildren<StyleThumbnail>().Select(cell => cell.MasterData!.id));
        }
        Assert.Equal(game.Player.Figures.Styles.Count, seen.Count);
    }

    [Fact]
    public void A_cancelled_filter_stays_without_effect_when_a_tab_is_shown_again()
    {
        game.Drive("open EquipmentListPane\npane EquipmentListPane");
        var all = Shown();
        game.Drive("tap sortFilterButton\ndialog SortFilterDialog\ntap \"フィルタ\"\ntap A\nback\nunseen SortFilterDialog");
        // Going to another tab and back builds the weapon list again, which is when a cancelled
        // but remembered filter would take effect.
        game.Drive("tap \"主防具\"\nframes 3\ntap \"武器\"\nframes 3");
        Assert.Equal(all, Shown());

        int[] Shown() => [.. game.Find<GridScrollView>().AllInChildren<WeaponThumbnail>().Select(cell => cell.PlayerData!.Id)];
    }

    [Fact]
    public void A_dialog_covers_header_and_footer()
    {
        game.OpenParties();
        game.Drive("tap partyNameEditButton\ndialog PartyNameEditDialog");
        // The failing tap is the expected result: while the dialog covers the button, the step
        // can't reach it and the script fails.
        Assert.Throws<Xunit.Sdk.FailException>(() => game.Drive("tap HelpButton 0.2"));
    }
}
