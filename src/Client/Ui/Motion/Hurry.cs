namespace Orvane.UI;

/// <summary>
/// How a player hurries a show: by a touch anywhere on the screen. One on a dialog above the show, or beside that dialog, is not meant
/// for the show.
/// </summary>
public static class Hurry
{
    /// <summary>A touch begins.</summary>
    public static bool IsTouched(Component show) => Pointer.Pressed && IsMeant(show);

    /// <summary>A touch ends. For a show after which the same touch could still press something.</summary>
    public static bool IsTapped(Component show) => Pointer.Released && IsMeant(show);

    static bool IsMeant(Component show) => Pointer.Hit(Pointer.Position)?.GetInParents<DialogBase>() == show.GetInParents<DialogBase>();
}
