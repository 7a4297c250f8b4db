namespace Orvane.UI;

/// <summary>An inset card with a small ribbon on its upper edge that names what it holds.</summary>
public static class Section
{
    const float ABOVE = 20,
        SIDE = 24;

    public static ColumnLayout Of(string heading, params ReadOnlySpan<UiPart> content)
    {
        var ribbon = Skin.HeadRibbon.Make(Label.Of(Theme.OnDark, heading, TextAlignment.MiddleCenter).Filling(SIDE, 2, SIDE));
        var card = Frame.Inset(content);
        card.Need<ColumnLayout>().Padding = new Border(Theme.WideGap, 12, Theme.WideGap, 26);
        var section = Stack.Column(
            0,
            card,
            ribbon.Loose().Sized(Math.Max(170, 2 * SIDE + heading.Length * TextSize.Small), 40).At(0, 1, 10)
        );
        section.Padding = new Border(0, 0, 0, ABOVE);
        return section;
    }
}
