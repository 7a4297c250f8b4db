/*
 * Draws the props that tell the grade of a draw, from the confetti ball to the invitation card. A
 * Grade holds what differs between copper, silver and gold, namely foil, colours, pattern and
 * word, so each method has one layout for all three. Cone takes a bare colour instead, since the
 * plain spotlight uses it too, and Idea and ThunderDrums look the same for every draw. DrumHead is
 * shared with the small drum of the openings.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Draws;

/// <summary>What tells how good a draw is: the confetti ball and all that goes with it, in copper, silver and gold.</summary>
static class FoilProps
{
    /// <param name="Word">Written on the banner that drops from the ball.</param>
    public sealed record Grade(string Name, Stock Foil, SKColor Cloth, SKColor Light, Pattern Pattern, string Word);

    /// <summary>
    /// Kept out of Grades, so that the full set of props is not made for it. Its name and word are
    /// empty, as it serves for the ball alone.
    /// </summary>
    public static readonly Grade Plain = new("", Hue.Card, Hue.Peach, Hue.Cream, Pattern.None, "");
    public static readonly Grade[] Grades =
    [
        new("Copper", Stock.Copper, Hue.Of("#1B6F72"), Hue.Of("#FFC79A"), Pattern.Hemp, "開幕"),
        new("Silver", Stock.Silver, Hue.Of("#4448B0"), Hue.Of("#A9D4FF"), Pattern.Waves, "大入り"),
        new("Gold", Stock.Gold, Hue.Crimson, Hue.Of("#FFDC6A"), Pattern.Scales, "満員御礼"),
    ];

    /// <summary>The left half: the ball's centre lies on the right edge.</summary>
    public static void HalfBall(Paper paper, Grade grade)
    {
        const float X = 180,
            Y = 166,
            RADIUS = 156;
        using var ball = Circle(X, Y, RADIUS);
        paper.Lay(ball, grade.Foil, 6);
        foreach (var (radius, count, size) in new[] { (130, 16, 27), (90, 12, 27) })
            for (int i = 0; i < count; i++)
            {
                // The half step keeps flowers from being centred on the vertical line where the
                // halves meet. Sixteen of them stand at 101.25, 123.75 and so on, 22.5 degrees
                // apart.
                var place = Knot.Around(X, Y, radius, 90 + (i + 0.5f) * 360 / count);
                paper.Lay(Flower(place.X, place.Y, size, 5, i * 31), grade.Foil, 3.5f);
                paper.Lay(Circle(place.X, place.Y, 6), grade.Cloth, 1);
            }
        paper.Trim(Circle(X, Y, 58), Stock.Printed(grade.Cloth, grade.Pattern, scale: 0.7f), Hue.Cream, 4, 5);
        paper.Lay(Star(X, Y + 2, 42), grade.Foil, 3);
    }

    /// <summary>A round pleated fan.</summary>
    public static void Fan(Paper paper, Grade grade)
    {
        // Has to be even: the pleats alternate between two shades, and with an odd number two of
        // the same shade would meet where the circle closes. The star behind has half as many
        // points, one for each pair of pleats.
        const int FOLDS = 32;
        const float MIDDLE = 300;
        paper.Lay(Star(MIDDLE, MIDDLE, 284, FOLDS / 2, 0.87f), grade.Foil, 6);
        for (int i = 0; i < FOLDS; i++)
        {
            // Each pleat is a triangle from the centre over 11.25 degrees; its second corner is
            // the first corner of the next, so the circle closes without gaps.
            Knot one = Knot.Around(MIDDLE, MIDDLE, 238, i * 360f / FOLDS),
                other = Knot.Around(MIDDLE, MIDDLE, 238, (i + 1) * 360f / FOLDS);
            paper.Lay(Corners(MIDDLE, MIDDLE, one.X, one.Y, other.X, other.Y), grade.Cloth.Mix(grade.Light, i % 2 * 0.3f), 1.5f, 0.8f);
            if (i % 2 == 0)
            {
                var stud = Knot.Around(MIDDLE, MIDDLE, 214, (i + 0.5f) * 360 / FOLDS);
                paper.Lay(Star(stud.X, stud.Y, 11, 4, 0.4f), grade.Foil, 1, 0);
            }
        }
        paper.Glow(MIDDLE, MIDDLE, 210, grade.Light, 0.9f);
    }

    /// <summary>Its tip is the middle of the lower edge.</summary>
    public static void Bolt(Paper paper, Grade grade)
    {
        // Five lights from y 120 to 520 follow the bolt. With a radius of 118 they end just inside
        // the picture of 240 by 640.
        for (int i = 0; i < 5; i++)
            paper.Glow(120, 120 + i * 100, 118, grade.Light, 0.4f);
        using var bolt = Corners(96, 6, 186, 6, 132, 190, 196, 176, 122, 392, 172, 380, 118, 626, 112, 440, 62, 452, 104, 246, 44, 260);
        paper.Trim(bolt, Hue.Cream.Mix(grade.Light, 0.35f), grade.Foil, 7, 3);
    }

    /// <summary>A cone of light from the middle of the upper edge, as three sheets of tracing paper.</summary>
    public static void Cone(Paper paper, SKColor color, float strength)
    {
        // The sheets lie over one another, widest first, so the light is strongest in the middle.
        // At the top they are spread / 9 to either side of 210, at the bottom the full spread: the
        // widest goes from 6 to 414 of 420.
        foreach (float spread in new[] { 204f, 150, 84 })
        {
            // The colour fades to nothing at 1000, where the shapes end, so that the lower edge
            // does not show.
            using var light = SKShader.CreateLinearGradient(
                new SKPoint(0, 0),
                new SKPoint(0, 1000),
                [color.Lit(0.5f).Fade(strength * 0.7f), color.Fade(strength * 0.4f), color.Fade(strength * 0.3f), color.Fade(0)],
                [0, 0.5f, 0.85f, 1],
                SKShaderTileMode.Clamp
            );
            using var paint = new SKPaint { IsAntialias = true, Shader = light };
            using var cone = Corners(210 - spread / 9, 0, 210 + spread / 9, 0, 210 + spread, 1000, 210 - spread, 1000);
            paper.Canvas.DrawPath(cone, paint);
        }
    }

    public static void Banner(Paper paper, Grade grade)
    {
        paper.Trim(Corners(18, 8, 128, 8, 128, 440, 73, 412, 18, 440), Hue.Cream, grade.Foil, 7, 6);
        // Two characters keep the largest step of 130, three get 120 and four 90, so longer words
        // still fit the cloth. An empty word does no harm: the float division gives infinity, Min
        // takes 130, and the loop does not run.
        float step = Math.Min(130, 360f / grade.Word.Length);
        // The characters are written one by one to run downwards, centred on 246: two stand at 181
        // and 311. The slice takes one UTF-16 unit, so a word must not hold characters made of
        // two.
        for (int i = 0; i < grade.Word.Length; i++)
            paper.Write(grade.Word[i..(i + 1)], 73, 246 + (i - (grade.Word.Length - 1) / 2f) * step, 84, grade.Cloth, 0.5f, true, lift: 2);
    }

    /// <summary>The invitation that rises from the trapdoor.</summary>
    public static void Card(Paper paper, Grade grade)
    {
        // The cloth lies 14 inside the foil on every side, which leaves an even rim. Both are
        // centred on 138, 194, and so are the star and the disc.
        paper.Lay(Ticket(12, 10, 252, 368, 22), grade.Foil, 6);
        paper.Lay(Ticket(26, 24, 224, 340, 20), Stock.Printed(grade.Cloth, grade.Pattern), 2);
        paper.Lay(Star(138, 194, 96, 16, 0.84f), grade.Foil, 5);
        paper.Lay(Circle(138, 194, 68), Hue.Cream, 3);
        paper.Write("招", 138, 224, 84, grade.Cloth, 0.5f, true);
        foreach (int y in new[] { 62, 328 })
            paper.Lay(Flower(138, y, 20), grade.Foil, 3);
    }

    /// <summary>The lamp that announces a rank-up.</summary>
    public static void Idea(Paper paper)
    {
        paper.Glow(110, 112, 108, Hue.Gold, 0.9f);
        // Seven rays, 34 degrees apart from -102 to 102, leave the lower side free for the socket.
        for (int i = -3; i <= 3; i++)
            using (paper.At(110, 116, 1, i * 34))
                paper.Lay(Corners(-4, -76, -8, -104, 8, -104, 4, -76), Stock.Gold, 2);
        paper.Trim(Blob("110,52 156,72 168,120 140,166 134,192! 86,192! 80,166 52,120 64,72"), Hue.Of("#FFF0A8"), Hue.Cream, 3, 5);
        paper.Lay(Star(110, 118, 30), Hue.Amber, 2);
        // The rings of the socket are 52, 44 and 36 wide and stay centred on 110, as x grows by
        // half of what the width loses. Steps of 13 at a height of 14 let them overlap by 1.
        for (int i = 0; i < 3; i++)
            paper.Lay(Box(84 + i * 4, 192 + i * 13, 52 - i * 8, 14, 6), Stock.Silver, 3);
    }

    /// <summary>The thunder god's ring of drums.</summary>
    public static void ThunderDrums(Paper paper)
    {
        paper.Lay(Circle(340, 340, 288).Without(Circle(340, 340, 274)), Stock.Gold, 6);
        for (int i = 0; i < 10; i++)
        {
            // The radius of 281 is the middle of the gold ring, which goes from 274 to 288, so the
            // ring seems to run through the drums.
            var place = Knot.Around(340, 340, 281, i * 36);
            DrumHead(paper, place.X, place.Y, 44);
        }
    }

    public static void DrumHead(Paper paper, float x, float y, float radius)
    {
        // The drum is drawn around 0, 0 for a radius of 50 and scaled from there: 44 gives 0.88,
        // 54 gives 1.08. The placing holds until the method ends.
        using var placed = paper.At(x, y, radius / 50);
        paper.Trim(Circle(0, 0, 48), Hue.Crimson, Stock.Gold, 3, 5);
        paper.Lay(Circle(0, 0, 37), Hue.Cream, 2);
        for (int i = 0; i < 12; i++)
            paper.Flat(Circle(0, -43, 2.4f).Turned(i * 30), Hue.Gold);
        for (int i = 0; i < 3; i++)
            paper.Flat(Blob("-9,-14 0,-25 16,-24 28,-10 29,6! 20,-10 10,-14! 4,-4").Turned(i * 120), Hue.Wine);
    }
}
