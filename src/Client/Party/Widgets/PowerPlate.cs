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

    public static PowerPlate Build()
    {
        var p = Skin.DarkPanel.Make().High(66).GameObject.Add<PowerPlate>();
        var row = Stack.Across(
            Theme.NarrowGap,
            Label.OnDark("戦闘力").Fitted(),
            p.combatPower = Label.Of(Theme.Number with { Color = Theme.Gold }, "", TextAlignment.MiddleRight).Growing(),
            p.statusDescriptionButton = Buttons.Icon(Skin.Help).Named("StatusDescriptionButton")
        );
        return p.With(row.Filling(left: 20, right: 10));
    }

    protected override void OnCreated() => statusDescriptionButton.OnClick(() => dialogManager.OpenDialog<StatusDescriptionDialog>());

    /// <param name="power">None shows a dash.</param>
    public void Show(int? power) => combatPower.Value = power?.Grouped() ?? "-";
}
