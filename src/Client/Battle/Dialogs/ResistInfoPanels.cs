/*
 * Shows a fighter's resistances to attributes and ailments on one page. ResistInfoPanel stacks the
 * two sections and passes the same Resistances to both. Each section builds its numbers together
 * with their icons and captions, keeps them in an array, and on Initialize looks up the value for
 * each index, so the mapping from index to enum must be the same when building and when filling.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The page of resistances, of an ally or an enemy.</summary>
public sealed class ResistInfoPanel : Component
{
    public AttributeResistInfoPanel attributes = null!;
    public StateResistInfoPanel states = null!;

    internal static ResistInfoPanel Build()
    {
        var panel = Stack.Column(Theme.NarrowGap).As<ResistInfoPanel>();
        return panel.With(
            Label.Heading("属性耐性"),
            panel.attributes = AttributeResistInfoPanel.Build(),
            Frame.Divider(),
            Label.Heading("状態異常耐性"),
            panel.states = StateResistInfoPanel.Build()
        );
    }

    public void Initialize(Resistances fighter)
    {
        attributes.Initialize(fighter);
        states.Initialize(fighter);
    }
}

/// <summary>The resistances to the eight attributes.</summary>
public sealed class AttributeResistInfoPanel : Component
{
    public RichTextColoredNumber[] numbers = [];

    /// <summary>
    /// Attribute values start at 1, so index 0 stands for attribute 1; icons and values both go
    /// through here.
    /// </summary>
    static AttackAttribute AttributeOf(int index) => (AttackAttribute)(index + 1);

    internal static AttributeResistInfoPanel Build()
    {
        // Stored as an array because the cells and the panel must share the same number objects; a
        // lazy query would make new ones each time it is read.
        RichTextColoredNumber[] numbers = [.. TypeEnum.ElementText.Select(_ => InfoParts.Number(TextSize.Body, showSign: true))];
        var cells = numbers.Select(
            (number, i) => InfoParts.Cell(AttackAttributeIcon.I.Get(AttributeOf(i)), TypeEnum.ElementText[i], number)
        );
        var panel = InfoParts.Grid(4, 54, cells).As<AttributeResistInfoPanel>();
        panel.numbers = numbers;
        return panel;
    }

    public void Initialize(Resistances fighter)
    {
        foreach (var (i, number) in numbers.Index())
            number.Show(fighter.GetResist(AttributeOf(i)), border: 0);
    }
}

/// <summary>The resistances to the ten ailments: the base value, in the colour of what buffs do to it.</summary>
public sealed class StateResistInfoPanel : Component
{
    /// <summary>
    /// The ten lowest values of State, used for captions; their order must match the run of details
    /// from Doku onwards.
    /// </summary>
    static readonly Model.State[] ailments = Enum.GetValues<Model.State>()[..10];

    public RichTextColoredNumber[] numbers = [];

    static StateDetail DetailOf(int index) => StateDetail.Doku + index;

    internal static StateResistInfoPanel Build()
    {
        RichTextColoredNumber[] numbers = [.. ailments.Select(_ => InfoParts.Number(TextSize.Body, showSign: true))];
        var cells = numbers.Select(
            (number, i) => InfoParts.Cell(AbnormalStateIcon.I.Common.Get(DetailOf(i)), ailments[i].ToDisplayName(), number)
        );
        var panel = InfoParts.Grid(3, 54, cells).As<StateResistInfoPanel>();
        panel.numbers = numbers;
        return panel;
    }

    public void Initialize(Resistances fighter)
    {
        foreach (var (i, number) in numbers.Index())
        {
            int resist = fighter.GetResist(DetailOf(i));
            // Immunity is tested before the buff, so an immune fighter gets the word and no buff
            // colour. Below the limit, a resistance of 30 with a buff of -20 is shown as 30
            // against a border of 50, hence as lowered.
            if (resist >= Model.Master.Enemy.IMMUNE)
                number.SetInvalidValue(StateResistanceNumber.IMMUNE_TEXT);
            else
                number.ShowBuffed(resist, fighter.ResistBuff.GetAbnormalState(DetailOf(i)));
        }
    }
}
