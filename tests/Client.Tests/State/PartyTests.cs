/*
 * Checks how parties are edited on the client and what comes back from the server. The constructor
 * makes the store and the action, enters the served game and loads the party list, so each test
 * begins with the server's ten parties. Edits are made either on a clone, which reaches the store
 * only through UpdateParty, or directly on the store's own party.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Party;
using Orvane.Server.Tests;

namespace Orvane.Tests;

/// <summary>Editing parties, and what the server keeps of it.</summary>
public sealed class PartyTests : IDisposable
{
    readonly ServedGame game = new();
    readonly PartyStore store;
    readonly PartyAction action;

    public PartyTests()
    {
        // Made before the list is fetched, because the store has to be listening when the result
        // arrives.
        store = Context.Project.Make<PartyStore>();
        action = Context.Project.Make<PartyAction>();
        game.Enter();
        game.Await(action.GetPartyList());
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_edited_party_is_saved_and_comes_back_clean()
    {
        Assert.Equal(10, store.PartyList!.Count);
        action.SetCurrentPartyIndex(1);
        // Index 1 is the party with number 2, as the last assertion shows. The clone keeps the
        // edit away from the store until it is saved.
        var edited = store.CurrentParty!.Clone();
        // Copied before the move, since the move changes the members themselves. Afterwards the
        // styles at 0 and 4 have changed places, while the order numbers stay with the places.
        int[] styles = [.. edited.Members.Select(member => member.StyleId)],
            orders = [.. edited.Members.Select(member => member.Order)];
        edited.ChangeMemberPosition(0, 4);
        Assert.Equal([styles[4], styles[1], styles[2], styles[3], styles[0]], edited.Members.Select(member => member.StyleId));
        Assert.Equal(orders, edited.Members.Select(member => member.Order));
        Assert.True(edited.IsDirty && !store.CurrentParty.IsDirty);

        game.Await(action.UpdateParty(edited));
        Assert.Equal(styles[4], store.CurrentParty.Members[0].StyleId);
        Assert.False(store.CurrentParty.IsDirty);
        Assert.Equal(2, ServedGame.Get<PlayerDataStore>().LatestPartyNumber);
    }

    [Fact]
    public void A_piece_that_another_member_wears_is_exchanged()
    {
        var party = store.PartyList![0].Clone();
        var (first, second) = (party.Members[0], party.Members[1]);
        var (own, wanted) = (first.Weapon.WeaponId, second.Weapon.WeaponId);
        // The wish is put on a copy of the member. ChangeEquipment then finds the wearer of the
        // wanted weapon and gives it the other one, so no weapon is worn twice.
        var changed = first.Clone();
        changed.ChangeWeapon(second.Weapon);
        party.ChangeEquipment(changed);
        Assert.Equal((wanted, own), (first.Weapon.WeaponId, second.Weapon.WeaponId));
        Assert.Same(first, party.GetEquippedStyle(first.Weapon.PlayerWeapon));
    }

    /// <summary>The others of the party wear the strongest swords. A weapon is named by its power.</summary>
    [Theory]
    [InlineData(new int[0], new[] { 50 }, null)]
    [InlineData(new[] { 20, 30, 10 }, new[] { 50 }, 30)]
    public void A_new_member_finds_the_strongest_free_weapon_of_the_right_kind(int[] swords, int[] axes, int? expected)
    {
        var owned = ServedGame.Get<PlayerDataStore>();
        var party = store.PartyList![0];
        var member = party.Members[0];
        var worn = party.Members.Skip(1).Select(other => other.Weapon.PlayerWeapon).ToList();
        // At 99 the worn weapons beat all free ones. A search that forgot to leave them out would
        // return 99 and fail both cases.
        worn.ForEach(weapon => weapon.WeaponPower = 99);
        // Puts an empty weapon of the style's own kind in the slot, so that the member's present
        // weapon plays no part.
        member.ChangeWeapon(new(member.StyledCharacter.Style.MasterStyle.weapon_type));
        int id = 1000;
        WeaponDetail Own(int weaponId, int power) =>
            new()
            {
                Id = id++,
                WeaponId = weaponId,
                WeaponPower = power,
            };
        owned.OnGetWeapons(
            new()
            {
                Weapons =
                [
                    .. worn,
                    .. swords.Select(power => Own(SmallWorld.Sword, power)),
                    .. axes.Select(power => Own(SmallWorld.Axe, power)),
                ],
            }
        );

        // With swords 20, 30 and 10 the answer is 30, though an axe has 50. With only the axe
        // there is nothing fitting, and the result is null.
        Assert.Equal(expected, PartyEquipment.Weapon.FindFree(owned, party, member)?.WeaponPower);
    }

    [Fact]
    public void An_id_below_one_takes_a_piece_off()
    {
        var member = store.PartyList![2].Members[0];
        int power = member.CombatPower;
        action.ChangeMainArmor(3, member.StyleId, 0);
        Assert.Null(member.MainArmor.ArmorId);
        Assert.True(member.CombatPower < power);
        // There is no party 99, so the change is dropped without an exception and the armor taken
        // off above stays off.
        action.ChangeMainArmor(99, member.StyleId, 1);
        Assert.Null(member.MainArmor.ArmorId);
    }

    [Fact]
    public void A_name_is_judged_by_the_server()
    {
        var answers = new List<bool>();
        R3.ObservableSubscribeExtensions.Subscribe(store.ValidatePartyNameSubject, answers.Add);
        game.Await(action.ValidatePartyName("朝の隊"));
        // A refused name is an ordinary answer: it arrives as false through the same subject as
        // the accepted one.
        game.Await(action.ValidatePartyName(new string('長', 100)));
        Assert.Equal([true, false], answers);
    }
}
