/*
 * Tables of resistances made from StatTable, and a panel that stacks two of them with the stats an
 * item adds. Each table takes one enum array as its order: Build makes the names from it, and
 * Initialize reads the value of cell i from entry i. A table is built first and can then be
 * initialized repeatedly, as each call writes over its cells.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>A fighter's resistances are green and his weaknesses red; what equipment gives is dark.</summary>
public abstract class ResistanceNumber : StatTable
{
    /// <summary>
    /// Colour is for a fighter's plain table: with compares set the values go without it, whatever
    /// isFighter says. The named isSigned also picks the overload of StatTable, since this one has
    /// no such parameter.
    /// </summary>
    protected static T Build<T>(
        IEnumerable<string> names,
        float width,
        float line,
        bool compares,
        int columns,
        bool isFighter,
        Sprite?[]? icons = null
    )
        where T : ResistanceNumber, new() =>
        Build<T>(names, width, line, compares, isSigned: true, isColored: isFighter && !compares, columns, icons);
}

/// <summary>The resistances to the eight attributes of attacks.</summary>
public sealed class AttributeResistanceNumber : ResistanceNumber
{
    static readonly ResistAttribute[] attributes = Enum.GetValues<ResistAttribute>();

    /// <param name="resistance">None shows "-" everywhere.</param>
    public void Initialize(IAttributeResistance? resistance, IAttributeResistance? before = null) =>
        Show(resistance, before, static (one, i) => one.GetResist(attributes[i]));

    public static AttributeResistanceNumber Build(
        float width,
        float line = LINE,
        bool compares = false,
        int columns = 2,
        bool isFighter = true
    )
    {
        // The cast goes by number, so both enums must give an attribute the same value, or a cell
        // gets the icon of another.
        Sprite?[] icons = [.. attributes.Select(static attribute => AttackAttributeIcon.I.Get((AttackAttribute)attribute))];
        var names = attributes.Select(static attribute => attribute.ToDisplayName());
        return Build<AttributeResistanceNumber>(names, width, line, compares, columns, isFighter, icons);
    }
}

/// <summary>The resistances to the ten ailments.</summary>
public sealed class StateResistanceNumber : ResistanceNumber
{
    public const string IMMUNE_TEXT = "無効";

    static readonly State[] states = Enum.GetValues<State>();

    /// <param name="resistance">None shows "-" everywhere.</param>
    public void Initialize(IStateResistance? resistance, IStateResistance? before = null)
    {
        // The numbers go first, as the loop then replaces those from Enemy.IMMUNE up with the
        // text. Without a resistance the comparison with null is false, and the "-" stays.
        Show(resistance, before, static (one, i) => one.GetResist(states[i]));
        foreach (var (state, cell) in states.Zip(cells))
            if (resistance?.GetResist(state) >= Enemy.IMMUNE)
                cell.value.Get<RichTextColoredNumber>()?.SetInvalidValue(IMMUNE_TEXT);
    }

    public static StateResistanceNumber Build(
        float width,
        float line = LINE,
        bool compares = false,
        int columns = 2,
        bool isFighter = true
    ) => Build<StateResistanceNumber>(states.Select(static state => state.ToDisplayName()), width, line, compares, columns, isFighter);
}

/// <summary>All values of an armour or accessory: three tables under their headings.</summary>
public sealed class ResistanceAndStatusEffect : Component
{
    public AttributeResistanceNumber AttributeResistance = null!;
    public StateResistanceNumber StateResistance = null!;
    public StatusEffectRichText StatusEffect = null!;

    public void Initialize<T>(T piece)
        where T : IAttributeResistance, IStateResistance, IStatusEffect
    {
        AttributeResistance.Initialize(piece);
        StateResistance.Initialize(piece);
        StatusEffect.Initialize(piece);
    }

    public static ResistanceAndStatusEffect Build(float width, float line = 38)
    {
        float inner = width - 2 * Theme.WideGap;
        var column = Stack.Column(Theme.Gap).Sized(width, 0).GameObject.Add<ResistanceAndStatusEffect>();
        // The assignments inside the arguments set the three fields before With runs, so the panel
        // can be initialized as soon as it is returned. Ten ailments in 4 columns need (10 + 3) /
        // 4 = 3 lines, 114 high at a line of 38.
        return column.With(
            Section.Of("属性耐性", column.AttributeResistance = AttributeResistanceNumber.Build(inner, line, columns: 4, isFighter: false)),
            Section.Of("状態異常耐性", column.StateResistance = StateResistanceNumber.Build(inner, line, columns: 4, isFighter: false)),
            Section.Of("能力影響", column.StatusEffect = StatusEffectRichText.Build(inner, line, columns: 4))
        );
    }
}
