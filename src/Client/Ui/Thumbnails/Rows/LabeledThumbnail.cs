using System.Collections;
using System.Numerics;

namespace Orvane.UI;

/// <summary>A thumbnail with its name below.</summary>
public class LabeledThumbnail : ListItemBase
{
    /// <summary>Between picture and name there is room for a caption.</summary>
    public const float WIDTH = 134,
        HEIGHT = 128 + CAPTION_HEIGHT + LABEL_HEIGHT;

    /// <summary>The width of one that stands alone in a dialog.</summary>
    public const float ALONE = 520;

    public Text label = null!;

    bool isWhole;

    protected override void OnStarted() => RunTied(WaitForThumbnail());

    IEnumerator WaitForThumbnail()
    {
        while (Thumbnail is not { IsInitialized: true })
            yield return null;
        Setup();
    }

    public override void Initialize(Func<RectTransform, ThumbnailBase?> create)
    {
        base.Initialize(create);
        Thumbnail?.Get<TouchArea>()?.Surroundings = Rect;
    }

    protected virtual void Setup() => Write(Thumbnail);

    protected void Write(ThumbnailBase? named) => label.Value = (isWhole ? named?.FullName : named?.GetLabel()) ?? "";

    /// <summary>Writes the whole name: for one or two things that have a dialog for themselves.</summary>
    /// <param name="width">The room for each.</param>
    public void WriteWholeName(float width = ALONE)
    {
        isWhole = true;
        this.Sized(width, HEIGHT);
        label.GameObject.Parent!.Rect.Sized(width, LABEL_HEIGHT);
    }

    /// <summary>Writes the whole name in two lines, the upper one in the room for a caption.</summary>
    public void WriteWholeNameBelow(float width = WIDTH + 14)
    {
        isWhole = label.Wraps = true;
        label.GameObject.Parent!.Rect.Sized(width, LABEL_HEIGHT + 18).At(0.5f, 0, 0, -5);
        label.LineSpacing = 0.9f;
    }

    /// <summary>Moves the name up to the picture, where there is no caption.</summary>
    public void CloseUp() => label.GameObject.Parent!.Rect.AnchoredPosition += new Vector2(0, CAPTION_HEIGHT);

    protected const float LABEL_HEIGHT = 28;
    const float CAPTION_HEIGHT = 20;

    public static LabeledThumbnail Build() => Build<LabeledThumbnail>();

    protected static T Build<T>()
        where T : LabeledThumbnail, new()
    {
        var place = Stack.Free("Thumbnail").Sized(128, 128).At(0.5f, 1);
        var label = Label.Of(Theme.Body with { Size = TextSize.Small }, "", TextAlignment.MiddleCenter).Filling().Untouchable();
        var item = Stack
            .Free(typeof(T).Name, place, Stack.Free("Label", label).Sized(132, LABEL_HEIGHT).At(0.5f, 0))
            .Sized(WIDTH, HEIGHT)
            .GameObject.Add<T>();
        (item.thumbnailRect, item.label) = (place, label);
        return item;
    }
}

public sealed class LabeledThumbnailFactory(Context container) : ListItemFactoryBase<LabeledThumbnail>(container);
