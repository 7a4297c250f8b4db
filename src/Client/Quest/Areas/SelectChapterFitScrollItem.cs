namespace Orvane.UI;

/// <summary>A label of a horizontal list that grows and brightens towards the list's target.</summary>
public sealed class SelectChapterFitScrollItem : FitScrollViewItem
{
    public Text text = null!;
    public int selectFontSize = 20,
        nonSelectFontSize = 10;
    public Color selectFontColor = Color.White,
        nonSelectFontColor = new(0.5f, 0.5f, 0.5f, 1);

    public Text Text => text;

    protected override void ScrollUpdate()
    {
        float nearness = MathF.Max(0, 1 - MathF.Abs(targetRect!.Position.X - Transform.Position.X) / distance);
        text.Size = nonSelectFontSize + (int)(nearness * (selectFontSize - nonSelectFontSize));
        text.Color = Color.Lerp(nonSelectFontColor, selectFontColor, nearness);
    }
}
