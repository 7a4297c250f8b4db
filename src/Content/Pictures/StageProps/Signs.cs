/*
 * Makes pieces for signs of feeling, each a name, a size in pixels and a callback that cuts the
 * shape around 0,0. The fixed signs are built once, while Letters makes a new piece on every call.
 */
using Orvane.Content.Effects;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Signs of feeling that appear above a head.</summary>
static class Signs
{
    const int PIXELS = 128;

    public static readonly Piece Dots = new(nameof(Dots), PIXELS, c =>
        c.Main(Blob("-92,-10 -60,-58 60,-58 92,-10 60,40 14,42! -10,80! -16,42! -60,40"))
            .Dark(Circle(-44, -8, 13))
            .Dark(Circle(0, -8, 13))
            .Dark(Circle(44, -8, 13))
    );

    public static readonly Piece Anger = new(nameof(Anger), PIXELS, c =>
        c.Around(4, one => one.Main(Curve("20,-74 30,-30 74,-20").Band(22)))
    );

    public static Piece Letters(string name, string letters)
    {
        // Longer texts get a smaller size to fit. Length counts UTF-16 units, so a character
        // outside the basic plane counts as two and gets 140. Half the measured width is then
        // taken off to centre the text.
        float size = letters.Length == 1 ? 200 : 140;
        return new(name, PIXELS, c =>
            c.Main(Lettering.Outline(letters, -Lettering.Width(letters, size) / 2, size * 0.37f, size, isSerif: false).Grown(5))
        );
    }
}
