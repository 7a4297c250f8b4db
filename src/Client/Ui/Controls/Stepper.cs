/*
 * Builds the row only: presses change nothing until the caller runs Initialize on the result, and
 * they reach the screen's count only after SetTargetCount has handed it over.
 */
namespace Orvane.UI;

/// <summary>Minus and plus buttons with the count between them.</summary>
public static class Stepper
{
    public static PlusAndMinusButton Make(UiPart between)
    {
        var (minus, plus) = (Buttons.Small(Skin.Minus).Named("minusButton"), Buttons.Small(Skin.Plus).Named("plusButton"));
        var stepper = Stack.Row(Theme.WideGap, minus, between, plus).GameObject.Add<PlusAndMinusButton>().Named("Stepper");
        (stepper.minusButton, stepper.plusButton) = (minus, plus);
        return stepper;
    }
}
