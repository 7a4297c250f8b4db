using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Smith;

/// <summary>An owned piece of equipment, as far as the blacksmith treats all kinds alike.</summary>
abstract class Piece
{
    public abstract int Id { get; }

    /// <summary>Neither locked by the player nor worn in any party.</summary>
    public abstract bool IsFree { get; }
    public abstract int Price { get; }
    public abstract void Remove();

    protected static Refusal NotOwned(int id) => new(Code.Refused, $"Piece {id} is not owned.");
}

/// <summary>A piece that has levels and can evolve.</summary>
abstract class GrowingPiece : Piece
{
    public abstract Rarity Rarity { get; }
    public abstract bool IsMaterial { get; }
    public abstract int Stage { get; }
    public abstract int Level { get; }
    public abstract int Exp { get; }
    public abstract IReadOnlyList<int> Targets { get; }
    public abstract IReadOnlyList<ExpTableModel> ExpTable { get; }

    /// <summary>Weapons and the two kinds of armour feed only their own; a shared type counts more.</summary>
    public abstract bool CanFeed(GrowingPiece other);
    public abstract bool IsSameType(GrowingPiece other);

    public abstract void Grow(int exp, int level);

    /// <summary>Turns into another master row at its first level; the piece keeps its id, so that parties keep it.</summary>
    public abstract void Become(int masterId);

    public abstract int MaterialSetOf(int masterId);
}

sealed class WeaponPiece(Call call, int id) : GrowingPiece
{
    public WeaponDetail Record { get; } = call.Player.Gear.Weapons.Find(w => w.Id == id) ?? throw NotOwned(id);

    Weapon Master => call.World.Row<Weapon>(Record.WeaponId);

    public override int Id => id;
    public override bool IsFree => !Record.Lock && !Record.SoftLock;
    public override int Price => Master.selling_price;
    public override Rarity Rarity => Master.rarity;
    public override bool IsMaterial => Master.is_material;
    public override int Stage => Master.evolution_stage;
    public override int Level => Record.Level;
    public override int Exp => Record.LevelExp;
    public override IReadOnlyList<int> Targets => Master.evolution_weapon_ids;
    public override IReadOnlyList<ExpTableModel> ExpTable => call.World.Array<WeaponExpTable>();

    public override void Remove() => call.Player.Gear.Weapons.Remove(Record);

    public override bool CanFeed(GrowingPiece other) => other is WeaponPiece;

    public override bool IsSameType(GrowingPiece other) => ((WeaponPiece)other).Master.weapon_type == Master.weapon_type;

    public override int MaterialSetOf(int masterId) => call.World.Row<Weapon>(masterId).equipment_material_set_id;

    public override void Grow(int exp, int level)
    {
        EquipmentGrowth.Raise(
            Record,
            level,
            call.World.Get<LevelUpWeaponPowerBonus>(Master.level_up_weapon_power_bonus_id),
            call.World.Get<LevelUpJutsuPowerBonus>(Master.level_up_jutsu_power_bonus_id)
        );
        Record.LevelExp = exp;
    }

    public override void Become(int masterId)
    {
        var next = call.World.Row<Weapon>(masterId);
        (Record.WeaponId, Record.Level, Record.LevelExp) = (next.id, 1, 0);
        (Record.WeaponPower, Record.JutsuPower) = (next.weapon_power, next.jutsu_power == 0 ? null : next.jutsu_power);
    }
}

sealed class ArmorPiece(Call call, int id) : GrowingPiece
{
    public ArmorDetail Record { get; } = call.Player.Gear.Armors.Find(a => a.Id == id) ?? throw NotOwned(id);

    Armor Master => call.World.Row<Armor>(Record.ArmorId);

    public override int Id => id;
    public override bool IsFree => !Record.Lock && !Record.SoftLock;
    public override int Price => Master.selling_price;
    public override Rarity Rarity => Master.rarity;
    public override bool IsMaterial => Master.is_material;
    public override int Stage => Master.evolution_stage;
    public override int Level => Record.Level;
    public override int Exp => Record.LevelExp;
    public override IReadOnlyList<int> Targets => Master.evolution_armor_ids;
    public override IReadOnlyList<ExpTableModel> ExpTable => call.World.Array<ArmorExpTable>();

    public override void Remove() => call.Player.Gear.Armors.Remove(Record);

    public override bool CanFeed(GrowingPiece other) =>
        other is ArmorPiece armor && PlayerView.IsMain(call, armor.Record) == PlayerView.IsMain(call, Record);

    public override bool IsSameType(GrowingPiece other) => ((ArmorPiece)other).Master.armor_type == Master.armor_type;

    public override int MaterialSetOf(int masterId) => call.World.Row<Armor>(masterId).equipment_material_set_id;

    public override void Grow(int exp, int level)
    {
        EquipmentGrowth.Raise(Record, level, Master, call.World.Get<LevelUpResistBonus>(Master.level_up_resist_bonus_id));
        Record.LevelExp = exp;
    }

    public override void Become(int masterId)
    {
        var next = call.World.Row<Armor>(masterId);
        (Record.ArmorId, Record.Level, Record.LevelExp) = (next.id, 1, 0);
        EquipmentGrowth.SetFirstResists(Record, next);
    }
}

sealed class AccessoryPiece(Call call, int id) : Piece
{
    readonly AccessoryRef record = call.Player.Gear.Accessories.Find(a => a.Id == id) ?? throw NotOwned(id);

    public override int Id => id;
    public override bool IsFree => !record.Lock && !record.SoftLock;
    public override int Price => call.World.Row<Accessory>(record.AccessoryId).selling_price;

    public override void Remove() => call.Player.Gear.Accessories.Remove(record);
}
