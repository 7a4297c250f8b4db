namespace Orvane;

/// <summary>An invisible graphic that blocks every touch on its rectangle.</summary>
public sealed class ScreenTouch : TouchArea
{
    /// <summary>Covers all of this object and what it holds now.</summary>
    public static T Over<T>(GameObject screen)
        where T : TouchGuard, new()
    {
        var cover = GameObject.Ui("TouchGuard").SetParent(screen, false);
        cover.Rect.Stretch();
        cover.Add<ScreenTouch>();
        return cover.Add<T>();
    }
}
