using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>A strip on the thumbnail's lower edge, clear of the picture: the level, or what the list is sorted by.</summary>
public sealed class CaptionLabel : Overlay<ICaptionable>
{
    public Text text = null!;

    protected override IDisposable Follow(ICaptionable model) =>
        model.Watch(static one => one.Caption).Subscribe(caption => text.Value = caption);

    public static CaptionLabel Build(float size)
    {
        float height = size * 0.2f;
        var text = Label.Of(Theme.Small with { Size = Math.Max(TextSize.Tiny, size * 0.155f) }, "", TextAlignment.MiddleCenter).Filling();
        // A combat power of five digits just fits.
        text.LetterSpacing = -0.8f;
        var strip = Skin.ThumbnailFoot.Make(text).Untouchable().Sized(size, height).At(Pin.Bottom, 0, -height * 0.66f);
        var label = strip.GameObject.Add<CaptionLabel>();
        label.text = text;
        return label;
    }
}

/// <summary>Why the thing can't be chosen, across its picture.</summary>
public sealed class WarningLabel : Overlay<IWarnable>
{
    public Text text = null!;

    protected override IDisposable Follow(IWarnable model) =>
        model.Watch(static one => one.WarningMessage).Subscribe(message => text.Value = message ?? "");

    public static WarningLabel Build(float size)
    {
        var text = ThumbnailLook.Words(size).Filling();
        // On a wide thumbnail the picture is narrow, and the name stands beside it.
        text.MinSize = size * 0.6f;
        var label = ThumbnailLook.Across(size * 1.6f).With(text).GameObject.Add<WarningLabel>();
        label.text = text;
        return label;
    }
}

/// <summary>How many of a stack are chosen.</summary>
public sealed class SelectionCount : Overlay<SelectionCount.Chosen>
{
    /// <summary>Whether any are chosen, and how many.</summary>
    public sealed record Chosen(IMarkable Markable, INumberMarkable NumberMarkable);

    public Text text = null!;

    public void Initialize(IMarkable markable, INumberMarkable numberMarkable) => Initialize(new Chosen(markable, numberMarkable));

    protected override IDisposable Follow(Chosen model) =>
        Disposable.Combine(
            model.Markable.Watch(static one => one.IsMarked).Subscribe(GameObject.SetActive),
            model.NumberMarkable.Watch(static one => one.NumberMarked).Subscribe(number => text.Value = number.ToString())
        );

    public static SelectionCount Build()
    {
        var text = ThumbnailLook.Words(44).Filling();
        var count = ThumbnailLook.Across(60).With(text).GameObject.Add<SelectionCount>();
        count.text = text;
        return count;
    }
}

/// <summary>A number in the upper left corner. The screen sets it.</summary>
public sealed class NumberBadge : Component
{
    public Text text = null!;

    public void SetNumber(int number) => text.Value = number.ToString();

    public static NumberBadge Build()
    {
        var text = Label.Of(Theme.Name with { Size = TextSize.Heading, Color = Theme.Cream }, "", TextAlignment.MiddleCenter).Filling();
        var badge = Skin.RankSeal.Make(text).Untouchable().Sized(64, 64).At(0, 1, -4, 4).GameObject.Add<NumberBadge>();
        badge.text = text;
        return badge;
    }
}
