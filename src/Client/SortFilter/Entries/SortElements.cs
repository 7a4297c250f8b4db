/*
 * Translates a sort element into a stat, attribute or ailment by its distance from the first
 * element of its range. The members within a range must therefore stay contiguous and in the order
 * of the target enum or, for ailments, of the Ailments table. An element outside the range gives
 * null, which lets callers try one translation after another in a switch.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>Which stat or resistance a sort element stands for; none when it stands for something else.</summary>
static class SortElements
{
    /// <summary>The ailments in the order of the rows' resistances.</summary>
    public static readonly State[] Ailments =
    [
        State.Doku,
        State.Kurayami,
        State.Sutan,
        State.Mahi,
        State.Nemuri,
        State.Konran,
        State.Miryou,
        State.Kyousenshi,
        State.Sekika,
        State.Kizetsu,
    ];

    extension(SortConfig.Element element)
    {
        public Status? ToStatus() =>
            element is >= SortConfig.Element.Wanryoku and <= SortConfig.Element.Miryoku
                ? (Status)(element - SortConfig.Element.Wanryoku)
                : null;

        public Status? ToAdded() =>
            element is >= SortConfig.Element.AddWanryoku and <= SortConfig.Element.AddMiryoku
                ? (Status)(element - SortConfig.Element.AddWanryoku)
                : null;

        // Attributes count from 1: ResistZan has distance 0 and gives 0 + 1 = 1.
        public ResistAttribute? ToAttribute() =>
            element is >= SortConfig.Element.ResistZan and <= SortConfig.Element.ResistInn
                ? (ResistAttribute)(element - SortConfig.Element.ResistZan + 1)
                : null;

        // Goes through the table, so the numeric values of State do not matter here.
        public State? ToState() =>
            element is >= SortConfig.Element.ResistDoku and <= SortConfig.Element.ResistKizetsu
                ? Ailments[element - SortConfig.Element.ResistDoku]
                : null;
    }
}
