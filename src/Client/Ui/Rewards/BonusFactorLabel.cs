namespace Orvane.UI;

/// <summary>A small tag with the rate at which something is won, in percent. Without a bonus it hides itself.</summary>
public sealed class BonusFactorLabel : Component
{
    public const int NO_BONUS = 100;

    public RichTextFormat boostRate = null!;

    const float WIDTH = 68,
        HEIGHT = 28,
        SMALL_HEIGHT = 22;

    public static BonusFactorLabel Build()
    {
        var boostRate = Label.Of(Theme.Small, "", TextAlignment.MiddleCenter).Filling(4, 0, 4).Formatted("{0}%");
        var tag = Skin.Tag.Make(boostRate).Sized(WIDTH, HEIGHT).Named(nameof(BonusFactorLabel));
        tag.Color = Theme.Crimson;
        tag.IsTarget = false;
        var label = tag.GameObject.Add<BonusFactorLabel>();
        label.boostRate = boostRate;
        return label;
    }

    /// <summary>Stays readable on a thumbnail that is scaled. A small one gets a tag as wide as itself, which leaves most of its picture free.</summary>
    public void KeepSize(float scale, float thumbnailWidth)
    {
        Rect.LocalScale = new(1 / scale);
        Rect.AnchoredPosition /= scale;
        float width = thumbnailWidth * scale;
        if (width >= WIDTH)
            return;
        this.Sized(width, SMALL_HEIGHT);
        var text = boostRate.Need<Text>().Filling();
        (text.Size, text.LetterSpacing) = (TextSize.Tiny, -2.5f);
    }

    public void SetFactorRate(int factor)
    {
        boostRate.SetStrings(factor.ToString());
        GameObject.SetActive(factor > NO_BONUS);
    }
}
