/*
 * Plays a rich player's visits to the blacksmith against the test server and checks both the
 * answers and what is left in the save. Requests go through the device that RichPlayer returns,
 * while game.Server.Act reaches into the stored player to set up or inspect what no request
 * offers. Refusals are compared by their code, 4000 throughout. The tests share one GameFixture,
 * so each starts with RichPlayer and reads its lists anew.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Tests;

using Orvane.Model.Master;

public class SmithTests(GameFixture game) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task A_weapon_of_an_older_save_gets_the_jutsu_power_of_those_forged_now()
    {
        await game.RichPlayer();
        // Power only breaks ties between weapons of the highest level, so lowering it to 6 does
        // not move the pick to a lower level.
        WeaponDetail Strongest(Call call) => call.Player.Gear.Weapons.MaxBy(weapon => (weapon.Level, weapon.JutsuPower))!;
        int? expected = null;
        // The right side of the tuple is read before anything is written, so expected keeps the
        // old power while the weapon gets 6.
        await game.Server.Act(call =>
        {
            (expected, Strongest(call).JutsuPower) = (Strongest(call).JutsuPower, 6);
            // Version 0 marks the save as old. The repair shows in the next Act, not in this one.
            call.Player.Profile.SaveVersion = 0;
        });
        // Rules out that the later comparison succeeds with the planted 6.
        Assert.True(expected > 100);
        await game.Server.Act(call => Assert.Equal(expected, Strongest(call).JutsuPower));
    }

    [Fact]
    public async Task Fed_equipment_rises_and_then_evolves_in_its_place()
    {
        var device = await game.RichPlayer();
        var world = game.Server.World;
        var weapons = (await device.Post(ApiPath.PLAYER_WEAPON_LIST)).Weapons;
        Weapon Row(WeaponDetail weapon) => world.Row<Weapon>(weapon.WeaponId);
        // The sword must be fit for both halves of the test: unlocked and no material, so that it
        // can be fed, and with a row to evolve into.
        var sword = weapons.First(w =>
            !w.Lock && !Row(w).is_material && Row(w).evolution_weapon_ids.Count > 0 && Row(w).rarity == Rarity.A
        );
        // Everything that may be eaten. The sword is left out because a weapon is refused as its
        // own material, as the next check shows.
        var free = weapons.FindAll(w => w.Id != sword.Id && !w.Lock && !w.SoftLock && !Row(w).is_material);

        Assert.Equal(
            4000,
            await device.Refused(ApiPath.BLACKSMITH_WEAPON_ENHANCE, new { base_id = sword.Id, material_ids = new[] { sword.Id } })
        );
        // The same id twice would otherwise count one weapon as two.
        Assert.Equal(
            4000,
            await device.Refused(
                ApiPath.BLACKSMITH_WEAPON_ENHANCE,
                new { base_id = sword.Id, material_ids = new[] { free[0].Id, free[0].Id } }
            )
        );
        Assert.Equal(
            4000,
            await device.Refused(
                ApiPath.BLACKSMITH_WEAPON_ENHANCE,
                new { base_id = sword.Id, material_ids = new[] { weapons.First(w => w.Lock).Id } }
            )
        );
        // Still below its highest level, the sword may not evolve; the same request succeeds
        // further down, once it has been fed.
        Assert.Equal(
            4000,
            await device.Refused(
                ApiPath.BLACKSMITH_WEAPON_EVOLVE,
                new { base_id = sword.Id, target_id = Row(sword).evolution_weapon_ids[0] }
            )
        );

        var first = await device.Post(ApiPath.BLACKSMITH_WEAPON_ENHANCE, new { base_id = sword.Id, material_ids = new[] { free[0].Id } });
        Assert.True(first.After.LevelExp > first.Before.LevelExp);
        // The first of the free weapons is already used up, hence Skip(1).
        var all = await device.Post(
            ApiPath.BLACKSMITH_WEAPON_ENHANCE,
            new { base_id = sword.Id, material_ids = free.Skip(1).Select(w => w.Id) }
        );
        // Index 4 of the table is level 5. The experience equals that entry exactly, so whatever
        // the food gave beyond it is not kept.
        Assert.Equal((5, world.Array<WeaponExpTable>()[4].A), (all.After.Level, all.After.LevelExp));
        Assert.True(all.After.WeaponPower > sword.WeaponPower);

        var evolved = (
            await device.Post(ApiPath.BLACKSMITH_WEAPON_EVOLVE, new { base_id = sword.Id, target_id = Row(sword).evolution_weapon_ids[0] })
        ).After;
        // Evolving keeps the id and swaps the master row, and the level starts again at 1.
        Assert.Equal((sword.Id, 1, Row(sword).evolution_weapon_ids[0]), (evolved.Id, evolved.Level, evolved.WeaponId));
        // Only the food is gone: with 30 weapons and 20 of them free, 10 remain, the evolved sword
        // among them.
        Assert.Equal(weapons.Count - free.Count, (await device.Post(ApiPath.PLAYER_EQUIPMENT_COUNT)).WeaponCount);
    }

    [Fact]
    public async Task Armours_feed_their_own_kind_and_materials_become_finer()
    {
        var device = await game.RichPlayer();
        var world = game.Server.World;
        var armors = (await device.Post(ApiPath.PLAYER_ARMOR_LIST)).Armors.FindAll(a => !a.Lock && !a.SoftLock);
        Armor Row(ArmorDetail armor) => world.Row<Armor>(armor.ArmorId);
        var mail = armors.First(a => Row(a).armor_type.IsMainArmor() && !Row(a).is_material);
        Assert.Equal(
            4000,
            await device.Refused(
                ApiPath.BLACKSMITH_ARMOR_ENHANCE,
                new { base_id = mail.Id, material_ids = new[] { armors.First(a => Row(a).armor_type.IsSubArmor()).Id } }
            )
        );
        // Unlike the choice of the mail, this does not leave out materials, so they are fed along
        // with ordinary main armours.
        var food = armors.FindAll(a => a.Id != mail.Id && Row(a).armor_type.IsMainArmor());
        var after = (
            await device.Post(ApiPath.BLACKSMITH_ARMOR_ENHANCE, new { base_id = mail.Id, material_ids = food.Select(a => a.Id) })
        ).After;
        // Compares totals, so the test does not depend on which resistance grows.
        Assert.True(
            Stats.Resists(after).Sum() + Stats.StateResists(after).Sum() > Stats.Resists(mail).Sum() + Stats.StateResists(mail).Sum()
        );

        int aurum = (await device.Post(ApiPath.PLAYER_INFO)).Aurum;
        await device.Post(ApiPath.BLACKSMITH_SELL, new { type = 2, ids = new[] { after.Id } });
        // The price is that of the master row, so the feeding adds nothing to it.
        Assert.Equal(aurum + Row(mail).selling_price, (await device.Post(ApiPath.PLAYER_INFO)).Aurum);

        var material = world.Array<EquipmentMaterial>().First(m => m.rarity == Rarity.B);
        // An item that is not in the list counts as zero, which the finer material may be before
        // the synthesis.
        int Held(ItemRefs items, int id) => items.Items.Find(i => i.ItemId == id)?.Quantity ?? 0;
        var before = await device.Post(ApiPath.PLAYER_ITEM_LIST);
        await device.Post(ApiPath.BLACKSMITH_SYNTHESIZE, new { item_id = material.id, count = 2 });
        var items = await device.Post(ApiPath.PLAYER_ITEM_LIST);
        // The finer material has the id of the coarser one plus 1000, and a count of 2 yields two
        // of it.
        Assert.Equal(2, Held(items, material.id + 1000) - Held(before, material.id + 1000));
        Assert.True(Held(items, material.id) < Held(before, material.id));
        Assert.Equal(4000, await device.Refused(ApiPath.BLACKSMITH_SYNTHESIZE, new { item_id = material.id, count = 1000 }));
    }

    [Fact]
    public async Task A_refused_call_keeps_nothing_of_what_it_had_paid_already()
    {
        var device = await game.RichPlayer();
        var material = game.Server.World.Array<EquipmentMaterial>().First(m => m.rarity == Rarity.B);
        // Takes away the money but leaves the materials, so that the synthesis can fail only after
        // it has found enough of them.
        await game.Server.Act(call => call.Player.Profile.Aurum = 0);
        async Task<int> Held() => (await device.Post(ApiPath.PLAYER_ITEM_LIST)).Items.Find(i => i.ItemId == material.id)!.Quantity;
        int before = await Held();
        Assert.Equal(4000, await device.Refused("/blacksmith/synthesize", new { item_id = material.id, count = 1 }));
        // Has to be asked anew, since only a fresh list shows whether the refusal undid the
        // payment in materials.
        Assert.Equal(before, await Held());
    }
}
