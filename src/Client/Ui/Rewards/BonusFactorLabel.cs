namespace Orvane.UI;

/// <summary>A small tag with the rate at which something is won, in percent. Without a bonus it hides itself.</summary>
public sealed class BonusFactorLabel : Component
{
    public const int NO_BONUS = 100;

    public RichTextFormat boostRate = null!;

    public static BonusFactorLabel Build()
    {
        var boostRate = Label.Of(Theme.Small, "", TextAlignment.MiddleCenter).Filling(4, 0, 4).Formatted("{0}%");
        var tag = Skin.Tag.Make(boostRate).Sized(68, 28).Named(nameof(BonusFactorLabel));
        tag.Color = Theme.Crimson;
        tag.IsTarget = false;
        var label = tag.GameObject.Add<BonusFactorLabel>();
        label.boostRate = boostRate;
        return label;
    }

    public void SetFactorRate(int factor)
    {
        boostRate.SetStrings(factor.ToString());
        GameObject.SetActive(factor > NO_BONUS);
    }
}
