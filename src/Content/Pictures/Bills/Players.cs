using Orvane.Content.Cast;
using Orvane.Content.Pictures.People;
using Orvane.Content.Pictures.Places;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>Puts members of the troupe into other pictures.</summary>
static class Players
{
    /// <summary>Between a figure and the edge of its picture: room for the card that it is glued on.</summary>
    const float MARGIN = 10;

    /// <summary>On a card of its own, the feet at x and y; a size of 1 is that of the style pictures.</summary>
    /// <param name="isBodyOnly">Leaves out what floats around the figure.</param>
    /// <param name="width">That of the whole picture, for who must not be cut by its edges: the figure steps aside.</param>
    public static void Player(
        this Paper paper,
        int style,
        float x,
        float y,
        float size,
        bool isBodyOnly = true,
        bool isArmed = true,
        float? width = null
    )
    {
        var look = Wardrobe.Of(GuiseOf(style));
        var figure = new Figure(isArmed ? look : look with { Weapon = [] });
        if (width is { } edge)
        {
            var body = figure.Body;
            float left = x + (body.Left - Puppet.MIDDLE) * size - MARGIN,
                right = x + (body.Right - Puppet.MIDDLE) * size + MARGIN;
            x += Math.Max(0, -left) - Math.Max(0, right - edge);
        }
        Backing.Draw(paper.Canvas, Math.Max(2, 6.5f * size), Hue.Of("#FFEFC4"), layer =>
        {
            using (new Paper(layer).At(x, y, size))
            {
                layer.Translate(-Puppet.MIDDLE, -Puppet.FLOOR);
                figure.Draw(layer, isBodyOnly);
            }
        });
    }

    public static Guise GuiseOf(int style) =>
        Array.Find(Troupe.Guises, guise => guise.Id == style) ?? throw new ArgumentException($"There is no style {style}.");

    public static Person PersonOf(int style) => Array.Find(Troupe.People, person => person.Guises.Any(guise => guise.Id == style))!;
}
