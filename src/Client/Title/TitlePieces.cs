namespace Orvane.Title;

/// <summary>One sheet of the title's picture, in pixels of the 720 x 1280 screen.</summary>
/// <param name="Density">Dots of the picture for each pixel.</param>
/// <param name="Shows">What is drawn, for the maker of the picture.</param>
public sealed record TitlePiece(string Name, int Width, int Height, int Density, string Shows)
{
    public Image Make()
    {
        var image = GameObject.Ui(Name).Add<Image>();
        image.Sprite = Resources.Load<Sprite>($"{TitlePieces.FOLDER}/{Name}");
        image.IsTarget = false;
        image.Enabled = image.Sprite != null;
        image.Rect.SizeDelta = new(Width, Height);
        return image;
    }
}

/// <summary>The layers of cut paper that the title is built from. Whoever draws them draws exactly these.</summary>
public static class TitlePieces
{
    public const string FOLDER = "Title",
        NAME = "オルヴェイン",
        THEATRE = "紙の大劇場";

    public static readonly TitlePiece Sky =
            new("Sky", 720, 1560, 1, "evening sky behind the stage with a great paper moon, rays and hanging stars; it fills the screen"),
        Clouds = new("Clouds", 860, 420, 1, "clouds on strings, before the moon"),
        World = new("World", 760, 820, 1, "the round theatre on its hill, around it the places of its plays"),
        Players = new("Players", 720, 800, 1, "five of the troupe, their feet at the lower edge"),
        Boards = new("Boards", 760, 380, 1, "the stage's boards with footlights at the front edge"),
        Curtain = new("Curtain", 420, 1560, 1, "the left half of the crimson curtain, closed; its outer edge is at the left"),
        Pelmet = new("Pelmet", 760, 190, 1, "the theatre's pelmet with gold fringe"),
        Banner = new("Banner", 460, 100, 2, "ribbon with the theatre's name");

    /// <summary>A cut letter of the game's name each, which hangs from above by two strings.</summary>
    public static readonly TitlePiece[] Letters =
    [
        .. NAME.Select((letter, i) => new TitlePiece($"Letter{i}", 156, 176, 2, letter.ToString())),
    ];
}
