/*
 * Plays the party screens through scripted touches, then compares the party stored on the server,
 * and in places the client's own store, with what was touched. TapCell returns the record behind
 * the tapped cell, so its id can serve as the expected value. An edit stays in the client until
 * decideButton, a rename or leaving the view sends it, so the saved party is read only after such
 * a step. The later tests make the server delay, refuse or lose /party/update and follow the
 * change until it is stored, kept for a later start or given up.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Party;
using Orvane.UI;
using Master = Orvane.Model.Master;

namespace Orvane.Tests.Parties;

/// <summary>What the player edits by touch is exactly what the server has afterwards.</summary>
public sealed class PartyEditingTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, theory rows included, so a case can alter
    /// the player or set up server faults without touching the next one.
    /// </summary>
    readonly PlayedGame game = new("rich");

    /// <summary>
    /// Puts each test on PartyOrganizationPane before its first step. A test that restarts the game
    /// loses that place and has to call OpenParties again before it touches a card.
    /// </summary>
    public PartyEditingTests() => game.OpenParties();

    public void Dispose() => game.Dispose();

    static bool IsFree(Model.IEquippable record) => !record.IsEquippedByOwn && !record.IsEquippedByOther;

    [Fact]
    public void Style_slots_skill_formation_and_place_survive_a_restart()
    {
        // This list is edited in step with the touches and so turns into the expected party.
        // Reading SavedParty afresh at the end would leave nothing independent to compare with.
        var expected = game.SavedParty.Members;
        var first = expected[0];

        game.TapCard(card => card.style.changeButton);
        game.Drive("pane PartyStylePane");
        // The cell must be neither organized, selected nor disabled, so that the tap is a real
        // change to a style from outside the party.
        first.StyleId = game.TapCell<Master.Style, StyleDetail>(style =>
            !style.IsOrganized && !style.IsSelected && !style.IsDisabled
        ).StyleId;
        // The style change takes the weapon off and says so in a dialog, which has to be closed
        // before the pane returns. The weapon slot is therefore filled again below.
        game.Drive("tap decideButton\nsee \"武器を外しました\"\ntap okButton\npane PartyOrganizationPane\nframes 30");

        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane");
        // The list can hold entries whose id is not above zero, and these are no weapons to wear.
        // A free weapon also avoids the question about taking a piece from another member.
        first.WeaponSlot1 = game.TapCell<Master.Weapon, WeaponDetail>(weapon => weapon.Id > 0 && IsFree(weapon)).Id;
        game.Drive("tap MainArmorTab");
        first.ArmorSlot1 = game.TapCell<Master.Armor, ArmorDetail>(IsFree).Id;
        // Detaching covers the empty case: the sub armor must come back as null, while the slots
        // around it come back filled. One Decide then sends the choices of all the tabs together.
        game.Drive("tap SubArmorTab\ntap DetachButton\ntap AccessoryTab");
        first.SubArmorSlot1 = null;
        first.AccessorySlot1 = game.TapCell<Master.Accessory, AccessoryRef>(IsFree).Id;
        game.Decide();

        game.TapCard(card => card.skill.changeButton);
        game.Drive("pane PartySkillPane\nframes 3");
        var row = game.Find<GridScrollView>().GetInChildren<SkillThumbnailWithCost>()!;
        // The id is read from the thumbnail before the tap, because this list is not driven
        // through TapCell and nothing returns the chosen record.
        first.InheritedSkillId = ((SkillThumbnail)row.Thumbnail!).MasterData!.id;
        game.Touch("tap", row);
        game.Decide();

        game.Drive("tap PositionChangeButton\ntap \"陣形変更\"\npane PartyFormationPane");
        int formation = game.TapCell<Master.Formation, FormationRef>(one => !one.IsEquippedByOwn).FormationId;
        // Places count from 1 and the list from 0, so exchanging Place1 with Place5 is the swap of
        // indexes 0 and 4. It comes last because `first` must still be the member on the first
        // card during the edits above.
        game.Drive("tap decideButton\npane PartyPositionPane\ntap Place1/ActivateButton\ntap Place5/ChangeButton\nwait 1.2");
        (expected[0], expected[4]) = (expected[4], expected[0]);
        game.Decide();

        game.Restart(isKilled: true);

        // Values turns each member into a tuple, so the comparison is by content and in order. A
        // member with the right gear in the wrong place fails too.
        Assert.Equal(expected.Select(PartyRoad.Values), game.SavedParty.Members.Select(PartyRoad.Values));
        Assert.Equal(formation, game.SavedParty.FormationId);
        game.OpenParties();
        Assert.Equal(expected.Select(member => member.StyleId), game.Store.CurrentParty!.Members.Select(member => member.StyleId));
    }

    /// <summary>
    /// Member 0 holds the only weapon of its type. Member 1 changes to a style of that type and
    /// gets nothing, then member 0 changes to a style of another type, and the freed weapon must
    /// end up with member 1.
    /// </summary>
    [Fact]
    public void A_weapon_that_a_leaving_member_frees_goes_to_whoever_came_too_early_for_it()
    {
        static int TypeOf(int styleId) => Master.StyleContainer.Get(styleId)!.weapon_type;
        var (holder, weapon) = (game.SavedParty.Members[0].StyleId, game.SavedParty.Members[0].WeaponSlot1);
        // Removes the other weapons of the holder's type, so that none is left over for member 1.
        // Id names the owned piece, as the slot does, while WeaponId leads to the master data with
        // the type.
        game.ChangePlayer(call =>
            call.Player.Gear.Weapons.RemoveAll(one =>
                one.Id != weapon && Master.WeaponContainer.Get(one.WeaponId)!.weapon_type == TypeOf(holder)
            )
        );
        game.Restart();
        game.OpenParties();
        // TapCard hands over the first member's card only, so the lambda ignores it and looks up
        // the second card on the current page itself.
        game.TapCard(_ =>
            game.Find<PartyOrganization.ScrollRect>().PartyScrollRect.CurrentPage.Content.AllInChildren<Member>()[1].style.changeButton
        );
        game.Drive("pane PartyStylePane");
        game.TapCell<Master.Style, StyleDetail>(style =>
            TypeOf(style.StyleId) == TypeOf(holder) && !style.IsOrganized && !style.IsSelected && !style.IsDisabled
        );
        game.Drive("tap decideButton\ntap okButton\npane PartyOrganizationPane\nframes 30");
        Assert.Null(game.SavedParty.Members[1].WeaponSlot1);

        game.TapCard(card => card.style.changeButton);
        game.Drive("pane PartyStylePane");
        game.TapCell<Master.Style, StyleDetail>(style =>
            TypeOf(style.StyleId) != TypeOf(holder) && !style.IsOrganized && !style.IsSelected && !style.IsDisabled
        );
        // Going back to PartyTopPane belongs to the scenario: the slot is checked only after the
        // organization pane has been left.
        game.Drive("tap decideButton\ntap okButton\npane PartyOrganizationPane\nframes 30\ntap BackButton\npane PartyTopPane");
        Assert.Equal(weapon, game.SavedParty.Members[1].WeaponSlot1);
    }

    [Fact]
    public void A_piece_of_another_member_is_exchanged_only_after_the_question()
    {
        var before = game.SavedParty.Members;
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("tap MainArmorTab");
        int taken = game.TapCell<Master.Armor, ArmorDetail>(armor => armor.IsEquippedByOther).Id;
        // Finds the wearer by main armor slot within this party. If nobody here wore the piece,
        // the index would be -1 and the exchange below would throw.
        int owner = before.FindIndex(member => member.ArmorSlot1 == taken);

        // Cancelling closes only the question. The equipment pane stays open with the piece still
        // chosen, so the same decideButton can ask again.
        game.Drive("tap decideButton\ndialog PartyEquipmentConfirmDialog\ntap cancelButton\nunseen PartyEquipmentConfirmDialog");
        Assert.False(game.Store.CurrentParty!.IsDirty);
        // Accepting is an exchange, not a removal: member 0 gets the taken piece and the owner
        // gets member 0's old one. The tuple below reads both values before it writes either.
        game.Drive("tap decideButton\ndialog PartyEquipmentConfirmDialog\ntap okButton\npane PartyOrganizationPane\nframes 30");

        (before[0].ArmorSlot1, before[owner].ArmorSlot1) = (taken, before[0].ArmorSlot1);
        game.Restart(isKilled: true);
        Assert.Equal(before.Select(PartyRoad.Values), game.SavedParty.Members.Select(PartyRoad.Values));
    }

    [Fact]
    public void Backing_out_changes_nothing_and_leaves_no_marks_or_tabs_behind()
    {
        var owned = game.Get<PlayerDataStore>();
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane\ntap DetachButton");
        var values = game.Find<PartyEquipment.Parameters>();
        // The preview compares with the weapon that the member still wears, so a weapon power of
        // 120 shows as "-120". CurrentMember must not lose its weapon before the decision, or
        // there would be no power to read here.
        Assert.Equal($"-{game.Store.CurrentMember!.Weapon.WeaponPower}", values.power["武器威力"].change!.Need<Text>().Value);
        game.Drive("tap MainArmorTab");
        // Switching to armor moves the panel from the status tab to the resistance tab. This is
        // the state that must not be left over when the pane is opened again.
        Assert.Equal((false, true), (values.statusTab.isToggleOn, values.attributeResistanceTab.isToggleOn));
        game.Drive("tap BackButton\npane PartyOrganizationPane");
        game.TapCard(card => card.style.changeButton);
        game.Drive("pane PartyStylePane\nframes 3\ntap BackButton\npane PartyOrganizationPane");

        Assert.False(game.Store.CurrentParty!.IsDirty);
        // The marks sit on the player's shared records, not on the panes, so a mark that is not
        // cleared would show up in the next list that uses them.
        Assert.DoesNotContain(owned.WeaponList, weapon => weapon.IsMarked || !IsFree(weapon));
        Assert.DoesNotContain(owned.ArmorList, armor => armor.IsMarked || !IsFree(armor));
        Assert.DoesNotContain(owned.StyleList, style => style.IsMarked || style.IsSelected || style.IsOrganized || style.IsDisabled);
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane\nsee WeaponList");
        Assert.Equal((true, false), (values.statusTab.isToggleOn, values.attributeResistanceTab.isToggleOn));
        Assert.False(values.attributeResistanceTab.Need<Toggle>().Interactable);
    }

    /// <summary>The filter was saved for another member, days ago: this one's weapons are there all the same.</summary>
    [Fact]
    public void A_filter_that_hides_everything_is_not_taken_for_an_empty_armoury()
    {
        // The filter is stored under the key of the weapon change list before the pane opens, so
        // the pane starts with it. The message must then speak of the filter, and a reset must
        // bring the weapons back.
        var config = SortAndFilterConfig.Load("weapon_change", SortAndFilterConfig.Target.Weapon);
        config.FilterConfig.AddElement(FilterConfig.Reinforcement.Yes);
        config.Save();
        game.TapCard(card => card.equipment.changeButton);
        game.Drive(
            """
            pane PartyEquipmentPane
            see "フィルタに合うものがありません"
            tap SortAndFilterButton
            dialog SortFilterDialog
            tap resetButton
            tap okButton
            unseen "フィルタに合うものがありません"
            """
        );
    }

    [Fact]
    public void A_copy_keeps_number_and_name()
    {
        var source = game.Player.Parties.Parties[1];
        // Guards the test itself: if both parties were already equal, the copy would prove
        // nothing.
        Assert.NotEqual(source.Members.Select(PartyRoad.Values), game.SavedParty.Members.Select(PartyRoad.Values));
        game.Drive("tap partyCopyButton\ndialog PartyCopyDialog\ntap \"パーティ2\"\ndialog PartyCopyConfirmDialog");
        // The preview must combine the members of party 2 with the number and name of party 1.
        var after = game.Find<PartyCopyConfirmDialog>().after;
        Assert.Equal(("PARTY 01", "パーティ1"), (after.partyNumber.Value, after.partyName.Value));

        game.Drive("tap okButton\nsee \"パーティ1を上書きしました。\"\ndialog OKDialog\ntap okButton\nunseen PartyCopyDialog\nframes 30");
        game.Restart(isKilled: true);

        Assert.Equal(source.Members.Select(PartyRoad.Values), game.SavedParty.Members.Select(PartyRoad.Values));
        Assert.Equal("パーティ1", game.SavedParty.Name);
    }

    [Fact]
    public void Pieces_that_a_copy_takes_off_are_no_longer_marked_as_worn()
    {
        // Counts on the server's side, over weapons and main or sub armor alike, the pieces that
        // carry the worn mark.
        int Worn() => game.Player.Gear.Weapons.Count(weapon => weapon.SoftLock) + game.Player.Gear.Armors.Count(armor => armor.SoftLock);
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane");
        // Puts on a weapon that has no worn mark yet, so no other party holds it. The copy then
        // surely frees at least one piece, and with 40 marks before it at most 39 may remain.
        game.TapCell<Master.Weapon, WeaponDetail>(weapon => weapon.Id > 0 && !weapon.SoftLock);
        game.Decide();
        int before = Worn();

        game.Drive("tap partyCopyButton\ndialog PartyCopyDialog\ntap \"パーティ2\"\ndialog PartyCopyConfirmDialog");
        game.Drive("tap okButton\ndialog OKDialog\ntap okButton\nunseen PartyCopyDialog\nwait 2");

        Assert.InRange(Worn(), 0, before - 1);
        Month.AccountCheck.AssertAll(game);
    }

    /// <summary>Who sees his old company under the next number believes that it is kept there.</summary>
    [Fact]
    public void Parties_that_the_player_has_not_made_yet_show_what_the_server_will_give_them()
    {
        game.ChangePlayer(call => call.Player.Parties.Made = [1]);
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane\ntap DetachButton");
        game.Decide();
        // Compares over the whole list, so the parties missing from Made must also show the first
        // weapon slot that the server holds after the save.
        Assert.Equal(
            game.Player.Parties.Parties.Select(party => party.Members[0].WeaponSlot1),
            game.Store.PartyList!.Select(party => party.Members[0].Weapon.WeaponId)
        );
    }

    /// <summary>The answer replaces the party object; an edit begun before it would be made on the old one.</summary>
    [Fact]
    public void No_edit_can_begin_while_the_party_is_being_saved()
    {
        game.Drive("tap PositionChangeButton\ntap Place1/ActivateButton\ntap Place3/ChangeButton");
        // Keeps the reference, not the content. If EquipmentButton could be tapped during the
        // three seconds of delay, the store would still hold this object and NotSame would fail.
        var edited = game.Store.CurrentParty;
        game.Drive("server delay 3000 /party/update\ntap decideButton\ntap EquipmentButton");
        Assert.NotSame(edited, game.Store.CurrentParty);
    }

    /// <summary>
    /// Two ways to send again after the refusal: leaving the party view, or renaming the party,
    /// which saves it anew.
    /// </summary>
    [Theory]
    [InlineData("tap BackButton\npane PartyTopPane\ntap BackButton")]
    [InlineData("tap partyNameEditButton\ndialog PartyNameEditDialog\ntap input\ntype \"改\"\ntap okButton")]
    public void A_refused_party_that_is_sent_again_brings_its_worn_marks(string sending)
    {
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane");
        int id = game.TapCell<Master.Weapon, WeaponDetail>(weapon => weapon.Id > 0 && !weapon.SoftLock).Id;
        game.Drive("server fail /party/update 1 4000\ntap decideButton\ndialog SystemErrorDialog\nback\nunseen SystemErrorDialog");

        game.Drive($"pane PartyOrganizationPane\n{sending}\nstate parties.parties[0].members[0].weapon_slot1 = {id}\nwait 2");

        // An entry left here would be sent once more at a later start, although the server already
        // has the change.
        Assert.Empty(PlayerSetting.I.UnsentParties.Parties);
        Month.AccountCheck.AssertAll(game);
    }

    /// <summary>The edited party is the one that the town and the quests show, not the one that was refused before.</summary>
    [Fact]
    public void A_party_that_was_refused_before_doesnt_become_the_one_in_use()
    {
        const string RENAME = "tap partyNameEditButton\ndialog PartyNameEditDialog\ntap input\ntype \"改\"\ntap okButton";
        // Party 2 is renamed first and refused, then party 1 is renamed and saved. Both names must
        // arrive, yet sending party 2 again must not move the latest number from 1 to 2.
        game.Drive($"drag scrollRect -400 0\nsee \"PARTY 02\"\nserver fail /party/update 1 4000\n{RENAME}\ndialog SystemErrorDialog\nback");
        game.Drive($"pane PartyOrganizationPane\ndrag scrollRect 400 0\nsee \"PARTY 01\"\n{RENAME}\nwait 2");
        Assert.All(game.Player.Parties.Parties.Take(2), party => Assert.EndsWith("改", party.Name));
        Assert.Equal((1, 1), (game.Player.Parties.Latest, game.Get<PlayerDataStore>().LatestPartyNumber));
    }

    /// <summary>The way to the title leaves the view, which sends what was changed: that would meet the same error again.</summary>
    [Fact]
    public void A_change_that_newer_data_cuts_off_is_told_once_and_saved_at_the_next_start()
    {
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane\ntap DetachButton\nserver publish\ntap decideButton\ndialog SystemErrorDialog\ntap okButton");
        game.Drive("view TitleTopView\nwait 1");
        // A second dialog would mean that leaving the view had tried to send the change again.
        Assert.Null(game.Get<DialogManager>().CurrentDialog);
        game.Restart();
        game.Drive("state parties.parties[0].members[0].weapon_slot1 = none");
        Month.AccountCheck.AssertAll(game);
    }

    [Fact]
    public void A_change_that_a_start_can_not_send_either_waits_for_the_one_after_it_but_not_for_ever()
    {
        game.TapCard(card => card.equipment.changeButton);
        game.Drive("pane PartyEquipmentPane\ntap DetachButton\nserver publish\ntap decideButton\ndialog SystemErrorDialog\ntap okButton");
        game.Drive("view TitleTopView");
        // Each of the three starts loses its one update, and the entry survives them. The next
        // start drops it even though nothing is lost there, so the server keeps the weapon.
        for (int start = 0; start < 3; start++)
            game.Drive(
                "kill\nserver lose /party/update 1\ntap gameStartButton\ndialog NetworkErrorDialog\ntap noButton\nview TitleTopView"
            );
        Assert.Single(PlayerSetting.I.UnsentParties.Parties);
        game.Restart();
        Assert.Empty(PlayerSetting.I.UnsentParties.Parties);
        game.Drive("state parties.parties[0].members[0].weapon_slot1 != none");
    }

    [Fact]
    public void Only_the_refusal_of_the_party_that_is_edited_is_told()
    {
        const string RENAME = "tap partyNameEditButton\ndialog PartyNameEditDialog\ntap input\ntype \"改\"\ntap okButton";
        // Three refusals are prepared for two renames, which leaves one for party 1 when it is
        // sent again. Only party 2 may then open a dialog.
        game.Drive($"server fail /party/update 3 4000\n{RENAME}\ndialog SystemErrorDialog\nback\ndrag scrollRect -400 0\nsee \"PARTY 02\"");
        game.Drive($"{RENAME}\ndialog SystemErrorDialog\nback\nunseen SystemErrorDialog\nwait 2");
        Assert.Null(game.Get<DialogManager>().CurrentDialog);
    }

    [Fact]
    public void The_formations_show_members_in_the_places_that_they_have_exchanged()
    {
        game.Drive("tap PositionChangeButton\npane PartyPositionPane\ntap Place1/ActivateButton\ntap Place2/ChangeButton\nwait 1.6");
        var exchanged = Shown();
        game.Drive("tap \"陣形変更\"\npane PartyFormationPane\nwait 0.5");
        Assert.Equal(exchanged, Shown());

        // Looks the stage up at each call, since the pane changes between the two. The order of
        // the names is the order of the places.
        string[] Shown() => [.. game.Find<FormationStage>().Characters.Select(one => one.Name)];
    }

    /// <summary>
    /// With one refusal, leaving the view stores the change. With two, that attempt is refused as
    /// well, and only the next visit to the parties sends it through.
    /// </summary>
    [Theory, InlineData(1), InlineData(2)]
    public void A_refused_party_is_reported_and_sent_again_when_the_view_is_left_and_at_the_next_visit(int refusals)
    {
        game.TapCard(card => card.equipment.changeButton);
        game.Drive(
            $"""
            tap DetachButton
            server fail /party/update {refusals} 4000
            tap decideButton
            dialog SystemErrorDialog
            state parties.parties[0].members[0].weapon_slot1 != none
            back
            unseen SystemErrorDialog
            pane PartyOrganizationPane
            drag scrollRect -400 0
            see "PARTY 02"
            tap BackButton
            pane PartyTopPane
            tap BackButton
            pane HomeTopPane
            """
        );
        if (refusals > 1)
            game.OpenParties();
        game.Drive("state parties.parties[0].members[0].weapon_slot1 = none");
    }
}
