using Orvane.UI;

namespace Orvane.Party;

/// <summary>What the player does with a whole screen, between the way back and the footer's handle.</summary>
static class PaneFoot
{
    public static RowLayout Build(params ReadOnlySpan<UiPart> buttons) => Stack.Row(Theme.Gap, buttons).Sized(560, 86).At(0.5f, 0, 0, 12);
}
