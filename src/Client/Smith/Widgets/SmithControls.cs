using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Small parts that several of the blacksmith's screens have.</summary>
static class SmithControls
{
    /// <summary>A caption, the coin and an amount.</summary>
    public static RowLayout AurumLine(string caption, out Text amount) =>
        Stack
            .Across(
                Theme.NarrowGap,
                Label.Remark(caption).Wide(130).Growing(),
                Skin.Aurum.Make().Sized(36, 36),
                amount = Label.Number().Wide(150)
            )
            .High(44);

    /// <summary>The same on a card, with room for a notice on its upper edge.</summary>
    public static Image AurumPlate(string caption, out Text amount) =>
        Skin.GoldPanel.Make(AurumLine(caption, out amount).Filling(24, 0, 24)).High(70);

    public static void ShowAurum(this Text label, int aurum, bool isAffordable = true)
    {
        label.Value = aurum.Grouped();
        label.MarkShortage(!isAffordable);
    }
}
