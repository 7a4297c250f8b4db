using SkiaSharp;

namespace Orvane.Content.Pictures.Things;

/// <summary>How fine a thing is: 0 for everyday ones, up to 3.</summary>
readonly record struct Grade(int Rank)
{
    /// <summary>What its fittings are made of.</summary>
    public Stock Trim =>
        Rank switch
        {
            0 => Hue.Of("#A9825F"),
            1 => Stock.Copper,
            2 => Stock.Silver,
            _ => Stock.Gold,
        };

    /// <summary>The colour of this grade, from four in rising order.</summary>
    public SKColor Of(string colors) => Hue.Of(colors.Split(' ')[Rank]);

    /// <summary>The finest things twinkle at their upper right and lower left.</summary>
    public void Twinkle(Paper paper, float reach = 44)
    {
        if (Rank < 2)
            return;
        var light = Rank == 2 ? Hue.Of("#EAF2FF") : Hue.Of("#FFF0A8");
        paper.Lay(Shape.Star(reach, -reach, 14, 4, 0.26f), light, 1.4f, 0.6f);
        if (Rank == 3)
            paper.Lay(Shape.Star(-reach, reach * 0.8f, 10, 4, 0.26f), light, 1.4f, 0.6f);
    }
}
