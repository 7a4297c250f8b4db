/*
 * Shows the values of a weapon or an armour against those of a reference piece. A SmithFigures
 * creates its tables in Fill, and Show then casts the two records to their concrete kind and hands
 * them on, so Fill has to run before Show. The comparing tables pass their values to Compare as
 * functions from a cell's index to a number. The names given to WithArrows and the numbers given
 * to Compare must therefore have the same order.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>A table whose numbers are coloured against a reference, each with an arrow for a rise and one for a fall.</summary>
public abstract class SmithComparison : StatTable
{
    /// <summary>
    /// WithArrows fills both lists in the order of the cells, and Compare reads them by the index
    /// of the cell, so each cell needs one entry in both.
    /// </summary>
    public List<Image> riseArrows = [],
        fallArrows = [];

    /// <summary>
    /// Both functions are called twice for each cell, so they should be cheap and give the same
    /// answer each time.
    /// </summary>
    protected void Compare(Func<int, int> before, Func<int, int> after)
    {
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].value.Need<RichTextColoredNumber>().SetBorder(before(i));
            cells[i].Show(after(i));
            ActiveArrow(before(i), after(i), riseArrows[i], fallArrows[i]);
        }
    }

    /// <summary>
    /// 10 before and 12 after turn on the rise arrow, 12 and 10 the fall arrow. Equal numbers turn
    /// off both, which is why the same record twice shows no arrows.
    /// </summary>
    static void ActiveArrow(int before, int after, Image rise, Image fall)
    {
        rise.GameObject.SetActive(after > before);
        fall.GameObject.SetActive(after < before);
    }

    protected static T WithArrows<T>(IEnumerable<string> names, float width, float line, int columns, Sprite?[]? icons = null)
        where T : SmithComparison, new()
    {
        var table = Build<T>(names, width, line, isSigned: true, isColored: true, columns: columns, icons: icons);
        // A line of 28 gives arrows of 16.8. The number keeps the same width free on its right, so
        // that it does not run under them.
        float size = line * 0.6f;
        foreach (var cell in table.cells)
        {
            table.riseArrows.Add(SmithScenery.Light(Skin.ArrowUp, Theme.Gain, size).At(Pin.Right));
            // Both arrows have the same place, which works because Compare turns on at most one of
            // them.
            table.fallArrows.Add(SmithScenery.Light(Skin.ArrowDown, Theme.Loss, size).At(Pin.Right));
            cell.value.Filling(right: size).GameObject.Parent!.Rect.With(table.riseArrows[^1], table.fallArrows[^1]);
        }
        return table;
    }
}

/// <summary>An armour's resistances to the eight attributes.</summary>
public sealed class SmithAttributeResistance : SmithComparison
{
    /// <summary>
    /// The index counts through the list from Stats.Resists, while the names come from the values
    /// of ResistAttribute, so the two orders must agree.
    /// </summary>
    public void Initialize(ArmorDetail resistance, ArmorDetail armorDetail) =>
        Compare(i => Stats.Resists(resistance)[i], i => Stats.Resists(armorDetail)[i]);

    public static SmithAttributeResistance Build(float width, float line)
    {
        var attributes = Enum.GetValues<ResistAttribute>();
        // The cast goes by number, so an attribute needs the same number in both enums to get its
        // own icon.
        Sprite?[] icons = [.. attributes.Select(attribute => AttackAttributeIcon.I.Get((AttackAttribute)attribute))];
        return WithArrows<SmithAttributeResistance>(attributes.Select(attribute => attribute.ToDisplayName()), width, line, 4, icons);
    }
}

/// <summary>An armour's resistances to the ten ailments.</summary>
public sealed class SmithStateResistance : SmithComparison
{
    public void Initialize(ArmorDetail resistance, ArmorDetail armorDetail) =>
        Compare(i => Stats.StateResists(resistance)[i], i => Stats.StateResists(armorDetail)[i]);

    /// <summary>
    /// A width above 620 puts the ten ailments in two rows of five; 620 or less gives four columns
    /// and so three rows.
    /// </summary>
    public static SmithStateResistance Build(float width, float line) =>
        WithArrows<SmithStateResistance>(Enum.GetValues<State>().Select(state => state.ToDisplayName()), width, line, width > 620 ? 5 : 4);
}

/// <summary>What an armour adds to the eight stats.</summary>
public sealed class SmithStatusEffect : SmithComparison
{
    /// <summary>
    /// Statuses supplies the stat for each index and StatusNames the caption in Build, so the two
    /// must be parallel.
    /// </summary>
    public void Initialize(IStatusEffect before, IStatusEffect after) =>
        Compare(i => before.GetAdd(Statuses[i]), i => after.GetAdd(Statuses[i]));

    public static SmithStatusEffect Build(float width, float line) => WithArrows<SmithStatusEffect>(StatusNames, width, line, 4);
}

/// <summary>A weapon's power and its jutsu power.</summary>
public sealed class SmithWeaponPower : SmithComparison
{
    /// <summary>
    /// Set only in Build, so Initialize needs a table that was made there.
    /// </summary>
    public Image jutsuType = null!;

    public void Initialize(Model.Weapon before, Model.Weapon after)
    {
        // The formats are set before Compare shows the numbers. 120 before and 135 after give "120
        // → {0}", which puts the new power behind the arrow; equal powers get the plain format
        // with showSign on.
        foreach (var (i, cell) in cells.Index())
        {
            int now = i == 0 ? before.WeaponPower : before.JutsuPower;
            bool isChanged = now != (i == 0 ? after.WeaponPower : after.JutsuPower);
            var number = cell.value.Need<RichTextColoredNumber>();
            (number.showSign, number.format) = isChanged ? (false, $"{now} → {{0}}") : (true, "{0}");
        }
        Compare(i => i == 0 ? before.WeaponPower : before.JutsuPower, i => i == 0 ? after.WeaponPower : after.JutsuPower);
        int type = after.MasterWeapon.jutsu_type;
        // A type below 1 hides the mark, yet its icon is still looked up, as arguments are
        // evaluated before the call.
        jutsuType.Show(type >= 1, BattleTypeIcon.I.Large.Get((BattleType)type));
    }

    public static SmithWeaponPower Build(float width)
    {
        var table = WithArrows<SmithWeaponPower>(["武器威力", "術威力"], width, 46, 2);
        table.cells[1].name.GameObject.Parent!.Rect.With(table.jutsuType = ThumbnailLook.Mark("Jutsu", 36).At(Pin.Left, 84));
        return table;
    }
}

/// <summary>All values of a weapon or an armour.</summary>
public abstract class SmithFigures : Component
{
    protected const float LINE = 28;

    /// <summary>Shows the values of <paramref name="after"/>. The same record twice shows them without colours and arrows.</summary>
    public abstract void Show(IGrowingEquipment before, IGrowingEquipment after);

    /// <summary>Adds the tables to this column.</summary>
    internal abstract void Fill(float width);
}

public sealed class SmithWeaponStatusEffect : SmithFigures
{
    public SmithWeaponPower power = null!;
    public WeaponStatusEffect statusEffect = null!;

    /// <summary>
    /// Both pieces must be weapons. Only the power is compared; the added stats are shown for the
    /// later record alone.
    /// </summary>
    public override void Show(IGrowingEquipment before, IGrowingEquipment after)
    {
        power.Initialize(ModelOf(before), ModelOf(after));
        statusEffect.Initialize(ModelOf(after));

        static Model.Weapon ModelOf(IGrowingEquipment piece) => new((Model.Master.Weapon)piece.Row, (WeaponDetail)piece);
    }

    internal override void Fill(float width) =>
        this.With(power = SmithWeaponPower.Build(width), statusEffect = WeaponStatusEffect.Build(width, LINE + 4));
}

public sealed class SmithResistanceAndStatusEffect : SmithFigures
{
    public SmithAttributeResistance attributeResistance = null!;
    public SmithStateResistance stateResistance = null!;
    public SmithStatusEffect statusEffect = null!;

    /// <summary>
    /// Both pieces must be armours. The resistances are read straight from the records, but the
    /// added stats need a model made from the record and its master row.
    /// </summary>
    public override void Show(IGrowingEquipment before, IGrowingEquipment after)
    {
        attributeResistance.Initialize((ArmorDetail)before, (ArmorDetail)after);
        stateResistance.Initialize((ArmorDetail)before, (ArmorDetail)after);
        statusEffect.Initialize(ModelOf(before), ModelOf(after));

        static Model.Armor ModelOf(IGrowingEquipment piece) => new((Model.Master.Armor)piece.Row, (ArmorDetail)piece);
    }

    internal override void Fill(float width) =>
        this.With(
            attributeResistance = SmithAttributeResistance.Build(width, LINE),
            stateResistance = SmithStateResistance.Build(width, LINE),
            statusEffect = SmithStatusEffect.Build(width, LINE)
        );
}
