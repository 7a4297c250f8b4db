/*
 * The concrete pages for weapons, armour and accessories. Their Show methods follow one path: find
 * the master row, make the thumbnail, fill the head, join master row and record into a model for
 * the value texts, and end with the lock. The first exit is for an unknown master row, the second
 * for a piece that can't be locked; both leave the switch hidden, as Initialize set it.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

// A page may be given a copy of a record, as party members hold them. Answers go to the store's own, so the lock is read there.

public sealed class WeaponPage : EquipmentPage<WeaponDetail>
{
    [Inject]
    WeaponThumbnailFactory thumbnailFactory = null!;

    public EquipmentLevel level = null!;
    public PowerRichText power = null!;
    public Image jutsuType = null!;
    public StatusEffectRichText statusEffect = null!;

    protected override void Show(WeaponDetail record, bool canLock)
    {
        if (WeaponContainer.Get(record.WeaponId).OrWarn(record.WeaponId) is not { } master)
            return;
        thumbnailFactory.Initialize(Thumbnails.I.WeaponThumbnail128x128);
        var thumbnail = thumbnailFactory.Create(master, record, thumbnailRect);
        ShowHead(thumbnail, master.name, master.weapon_type_name, record.SoftLock, master.is_material);
        // Joins the fixed data with the player's progress; both value texts read from this one
        // object.
        var weapon = new Model.Weapon(master, record);
        power.Initialize(weapon);
        statusEffect.Initialize(weapon);
        // Only a jutsu type of 1 or more has a mark, so for 0 it is hidden.
        jutsuType.Show(master.jutsu_type >= 1, BattleTypeIcon.I.Large.Get((BattleType)master.jutsu_type));
        // Passing the lookup itself picks the weapon table; the armour page passes its own.
        level.Show(record.Level, record.LevelExp, master, master.evolution_stage, WeaponExpTableContainer.Get);
        // A preview, or a record made from a master row that the player does not have, has nothing
        // on the server to lock.
        if (!canLock || !record.IsHaving)
            return;
        // Looks up the store's record by id. If the store has none, the given record is used, so
        // the switch still has a state to show.
        var owned = playerDataStore.WeaponList.Find(one => one.Id == record.Id) ?? record;
        // The switch calls the first function again and again, so it must read the flag from the
        // store's object. The request goes by id and takes a list, here of one.
        lockSwitch.Show(() => owned.Lock, toLock => playerDataAction.UpdateWeaponLockStatus([record.Id], toLock));
    }

    public static WeaponPage Build() => Build<WeaponPage>(668, p =>
        {
            const float INNER = WIDTH - 56;
            p.power = PowerRichText.Build(INNER, line: 52);
            // Must follow the build of the texts, since the mark is hung into the row of a line
            // that exists only then. Show later sets or hides it.
            p.power["術威力"].name.GameObject.Parent!.Rect.With(p.jutsuType = ThumbnailLook.Mark("Jutsu", 40).At(0, 0.5f, 84));
            return
            [
                p.level = EquipmentLevel.Build(),
                Section.Of("威力", p.power),
                Section.Of("能力影響", p.statusEffect = StatusEffectRichText.Build(INNER, line: 42)),
            ];
        });
}

/// <summary>
/// Has the level card of weapons, but one shared block for resistances and effects in place of the
/// two sections.
/// </summary>
public sealed class ArmorPage : EquipmentPage<ArmorDetail>
{
    [Inject]
    ArmorThumbnailFactory thumbnailFactory = null!;

    public EquipmentLevel level = null!;
    public ResistanceAndStatusEffect resistanceAndStatusEffect = null!;

    protected override void Show(ArmorDetail record, bool canLock)
    {
        if (ArmorContainer.Get(record.ArmorId).OrWarn(record.ArmorId) is not { } master)
            return;
        thumbnailFactory.Initialize(Thumbnails.I.ArmorThumbnail128x128);
        var thumbnail = thumbnailFactory.Create(master, record, thumbnailRect);
        ShowHead(thumbnail, master.name, master.armor_type.ToDisplayName(), record.SoftLock, master.is_material);
        resistanceAndStatusEffect.Initialize(new Model.Armor(master, record));
        level.Show(record.Level, record.LevelExp, master, master.evolution_stage, ArmorExpTableContainer.Get);
        if (!canLock || !record.IsHaving)
            return;
        // Like the weapon page, prefers the store's object, so that the switch sees the flag
        // change when the answer arrives.
        var owned = playerDataStore.ArmorList.Find(one => one.Id == record.Id) ?? record;
        lockSwitch.Show(() => owned.Lock, toLock => playerDataAction.UpdateArmorLockStatus([record.Id], toLock));
    }

    public static ArmorPage Build() =>
        Build<ArmorPage>(778, p =>
            [p.level = EquipmentLevel.Build(), p.resistanceAndStatusEffect = ResistanceAndStatusEffect.Build(WIDTH - 8)]
        );
}

/// <summary>
/// Accessories show no level and are not marked as material here, so ShowHead keeps its default and
/// the values stay visible.
/// </summary>
public sealed class AccessoryPage : EquipmentPage<AccessoryRef>
{
    [Inject]
    AccessoryThumbnailFactory thumbnailFactory = null!;

    public ResistanceAndStatusEffect resistanceAndStatusEffect = null!;

    protected override void Show(AccessoryRef record, bool canLock)
    {
        if (AccessoryContainer.Get(record.AccessoryId).OrWarn(record.AccessoryId) is not { } master)
            return;
        thumbnailFactory.Initialize(Thumbnails.I.AccessoryThumbnail128x128);
        // The thumbnail is made first, as the argument, because ShowHead puts the worn mark on it.
        ShowHead(thumbnailFactory.Create(master, record, thumbnailRect), master.name, master.armor_type.ToDisplayName(), record.SoftLock);
        resistanceAndStatusEffect.Initialize(new Model.Accessory(master, record));
        if (!canLock || !record.IsHaving)
            return;
        var owned = playerDataStore.AccessoryList.Find(one => one.Id == record.Id) ?? record;
        lockSwitch.Show(() => owned.Lock, toLock => playerDataAction.UpdateAccessoryLockStatus([record.Id], toLock));
    }

    /// <summary>
    /// With no level card the page is lower than the armour page: 656 against 778.
    /// </summary>
    public static AccessoryPage Build() =>
        Build<AccessoryPage>(656, p => [p.resistanceAndStatusEffect = ResistanceAndStatusEffect.Build(WIDTH - 8)]);
}
