/*
 * Checks the smithy's evolution screens, from the list of pieces on offer to the weapon that the
 * server makes. The first two tests look at the list: what it offers, and how its order and scroll
 * position are kept apart from those of the enhancement list, though both use the same contents
 * object. The last one prepares a player who can pay for just one of two targets, evolves a worn
 * weapon through the dialogs and compares the saved result with what was shown.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Smith;
using static Orvane.Tests.Smiths.SmithRoad;

namespace Orvane.Tests.Smiths;

public sealed class EvolveTests
{
    [Fact]
    public void Only_what_has_a_next_stage_is_offered_beside_the_count_of_the_whole_bag()
    {
        using var game = new PlayedGame("rich");
        game.Drive($"{TO_SMITH}\ntap evolutionButton\npane SmithEquipmentSelectPane");
        var offered = game.Find<SmithEquipmentSelectWeaponContents>().Records.Cast<IGrowingEquipment>().ToList();
        // Assert.All passes on an empty list, so this makes sure that something was offered.
        Assert.NotEmpty(offered);
        Assert.All(offered, piece => Assert.NotEmpty(piece.Targets));
        // The count covers the whole bag, including weapons that have no target and are not
        // listed.
        Assert.Equal(game.Player.Gear.Weapons.Count, game.Number("count"));
    }

    [Fact]
    public void Who_has_enhanced_before_finds_first_what_can_evolve_and_returns_to_the_list_as_he_left_it()
    {
        using var game = new PlayedGame("rich");
        int[] Ids() => [.. game.Find<SmithEquipmentSelectWeaponContents>().Records.Select(piece => piece.Id)];
        game.Drive($"{TO_SMITH}\ntap evolutionButton\npane SmithEquipmentSelectPane\nwait 1");
        // The order on a first visit, before the enhancement list has been opened, serves as the
        // measure for the later one.
        int[] evolving = Ids();
        // Passing through the home screen leaves the smithy, so the enhancement list is opened on
        // a new visit and then scrolled.
        game.Drive(
            $"change HomeView Freeze\npane HomeTopPane\n{TO_SMITH}\ntap strengThenButton\npane SmithEquipmentSelectPane\ndrag Scroll 0 600\nwait 5"
        );
        var list = game.Find<SmithEquipmentSelectWeaponContents>();
        var (enhancing, way) = (Ids(), list.gridScrollView.Way);

        game.Drive("back\npane SmithTopPane\ntap evolutionButton\npane SmithEquipmentSelectPane\nwait 1");
        // Neither the order nor the scroll position of the enhancement list may carry over to this
        // one.
        Assert.Equal(evolving, Ids());
        Assert.Equal(0, list.gridScrollView.Way);

        game.Drive("back\npane SmithTopPane\ntap strengThenButton\npane SmithEquipmentSelectPane\nwait 1");
        Assert.Equal(enhancing, Ids());
        Assert.Equal(way, list.gridScrollView.Way, 1f);
    }

    [Fact]
    public void The_second_target_is_made_of_what_was_shown_and_stays_worn()
    {
        // Filled in while the game is prepared and used afterwards to find the same weapon on the
        // screen and on the server.
        int id = 0;
        using var game = new PlayedGame("middle", call =>
        {
            var gear = call.Player.Gear;
            var member = call.Player.Parties.Parties[0].Members[0];
            var weapon = gear.Weapons.Find(one => one.Id == member.WeaponSlot1)!;
            int type = call.World.Row<Weapon>(weapon.WeaponId).weapon_type;
            // Takes a weapon of the same type whose targets need two different material sets, so
            // that holding one set does not pay for the other.
            var row = call
                .World.Array<Weapon>()
                .First(one =>
                    one.weapon_type == type
                    && one.evolution_weapon_ids.Select(target => call.World.Row<Weapon>(target).equipment_material_set_id)
                        .Distinct()
                        .Count() == 2
                );
            (id, weapon.WeaponId, weapon.Level) = (weapon.Id, row.id, 5);
            gear.Weapons.RemoveAll(one => !one.SoftLock);

            // Only the second target can be paid, and exactly.
            call.Player.Bag.Items.RemoveAll(item => item.ItemType == (int)RewardType.EquipmentMaterial);
            var set = call.World.Row<EquipmentMaterialSet>(call.World.Row<Weapon>(row.evolution_weapon_ids[1]).equipment_material_set_id);
            set.materials.ForEach(need => Give(call, RewardType.EquipmentMaterial, need.id, need.quantity));
            // The purse holds exactly the price, so it must show as the cost and be empty at the
            // end.
            call.Player.Profile.Aurum = Model.Enhancement.EvolutionCost(
                call.World.Row<EquipmentEvolution>((int)row.rarity),
                row.evolution_stage
            );
        });
        game.Drive($"{TO_SMITH}\ntap evolutionButton\npane SmithEquipmentSelectPane");
        var piece = game.TouchWeapon(one => one.Id == id);
        // Taken before evolving, so the later comparison is with the values the player was shown.
        var target = (WeaponDetail)piece.Targets.Last();
        // False even though the second target is fully paid for; the decision dialog opened next
        // is for a target that lacks materials.
        Assert.False(piece.IsPossible);

        game.Drive("pane SmithEvolveWeaponSelectPane\ntap evolveButton\ndialog SmithEvolveWeaponDecisionDialog\nsee \"素材が足りません\"");
        Assert.False(
            game.Find<SmithEvolveWeaponDecisionDialog>()
                .scrollRect.CurrentPage.Content.Need<SmithEvolveDecisionScrollContent>()
                .evolveButton.Interactable
        );
        game.Drive("back\nwait 0.5");
        Assert.Equal(game.Player.Profile.Aurum, game.Number("needAurumText"));
        game.Drive(
            $"""
            tap "{WeaponContainer.Get(target.WeaponId)!.name}"
            tap evolveButton
            dialog SmithEvolveWeaponDecisionDialog
            tap YesButton
            hear se_weapon_evolve_absorption
            hear se_weapon_evolve_rising
            hear se_weapon_evolve_Inhale
            tap CloseButton
            pane SmithEquipmentSelectPane
            """
        );

        var player = game.Player;
        var evolved = player.Gear.Weapons.Find(one => one.Id == id)!;
        // The weapon keeps its id but takes the target's row and values, starts again at level 1
        // and is still soft-locked.
        Assert.Equal(
            (target.WeaponId, 1, target.WeaponPower, target.JutsuPower, true),
            (evolved.WeaponId, evolved.Level, evolved.WeaponPower, evolved.JutsuPower, evolved.SoftLock)
        );
        // The party refers to weapons by id, so the slot still holds the evolved one.
        Assert.Equal(id, player.Parties.Parties[0].Members[0].WeaponSlot1);
        Assert.Equal(0, player.Profile.Aurum);
        // An entry may remain in the bag with a quantity of 0; only materials left over would be
        // wrong.
        Assert.DoesNotContain(player.Bag.Items, item => item.ItemType == (int)RewardType.EquipmentMaterial && item.Quantity > 0);
    }
}
