/*
 * Shows a combat power beside its caption, with a button that opens the description of the stats.
 * Build lays out the row, OnCreated wires the button, and Show writes only the number, so it can
 * be called again for each style.
 */
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>A combat power, with the button that explains the stats.</summary>
public sealed class PowerPlate : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    public Text combatPower = null!;
    public StandardButton statusDescriptionButton = null!;

    /// <param name="remark">What the power leaves out.</param>
    public static PowerPlate Build(string remark = "")
    {
        var p = Skin.DarkPanel.Make().High(66).GameObject.Add<PowerPlate>();
        var row = Stack.Across(
            Theme.NarrowGap,
            Caption(remark),
            p.combatPower = Label.Of(Theme.Number with { Color = Theme.Gold }, "", TextAlignment.MiddleRight).Growing(),
            p.statusDescriptionButton = Buttons.Icon(Skin.Help).Named("StatusDescriptionButton")
        );
        return p.With(row.Filling(left: 20, right: 10));
    }

    /// <summary>
    /// An empty remark gives the caption alone at its fitted width. Otherwise the remark stands
    /// below it in tiny letters, in a column 100 wide, and the number takes the rest of the row.
    /// </summary>
    static UiPart Caption(string remark) =>
        remark == ""
            ? Label.OnDark("戦闘力").Fitted()
            : Stack.Column(0, Label.OnDark("戦闘力"), Label.Of(Theme.OnDark with { Size = TextSize.Tiny }, remark)).Wide(100);

    protected override void OnCreated() => statusDescriptionButton.OnClick(() => dialogManager.OpenDialog<StatusDescriptionDialog>());

    /// <param name="power">None shows a dash.</param>
    public void Show(int? power) => combatPower.Value = power?.Grouped() ?? "-";
}
