/*
 * Draws the set pieces of the stage as stacks of cut paper, laid from back to front. Pieces that
 * stand have their foot near y 0 and rise into negative y; others, such as the clock, the sun or
 * the crack, are built around the origin. The methods are independent of one another, except that
 * Throne puts a crest behind Seat, and Drape borrows the curtain of TitleStage. They share two
 * colours and leave placing and scaling to the caller.
 */
using Orvane.Content.Pictures.Places;
using SkiaSharp;
using static Orvane.Content.Pictures.Hue;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Scenery, furniture and light.</summary>
static class Furniture
{
    /// <summary>
    /// Shared by many pieces: lamplight tints the beam, the crack and the lit windows alike, so a
    /// change here reaches all of them.
    /// </summary>
    static readonly SKColor timber = Of("#B57A48"),
        lamplight = Of("#FFE9A0");

    /// <summary>The left half of the stage's curtain.</summary>
    public static void Drape(Paper paper)
    {
        // Halved, the area of 420 x 1000 becomes 210 x 500, from -105 to 105 and from -260 to 240.
        // The clip inside it cuts off whatever the curtain draws beyond that area.
        using (paper.At(-105, -260, 0.5f))
        using (paper.Within(Box(0, 0, 420, 1000)))
        {
            TitleStage.Curtain(paper);
            // 21 tassels, 18 wide and 20 apart, end at y 1000, exactly on the clip's lower edge.
            for (int x = 10; x < 420; x += 20)
                paper.Lay(Box(x - 9, 956, 18, 44, 4), Stock.Gold, 3);
        }
    }

    /// <summary>Morning shines through a straight cut.</summary>
    public static void Rip(Paper paper)
    {
        // Three wedges lie inside one another and share the lower edge at 250. Their tips at -250,
        // -236 and -150 leave a dark rim around the light and a white core that starts lower down.
        paper.Lay(Corners(0, -250, 34, 250, -30, 250), Wine, 0);
        paper.Lay(Corners(0, -236, 27, 250, -23, 250), Stock.Printed(lamplight, Pattern.Clouds, Peach, 0.6f), 0, 0);
        paper.Flat(Corners(0, -150, 10, 250, -8, 250), SKColors.White.Fade(0.75f));
    }

    /// <summary>A beam from above, and its pool on the floor.</summary>
    public static void Spot(Paper paper)
    {
        // The light gathers downwards, from 0.05 at the top to almost 0.4 at the beam's foot. It
        // needs a shader, so the beam goes straight to the canvas with a paint of its own.
        using var fade = SKShader.CreateLinearGradient(
            new(0, -300),
            new(0, 280),
            [lamplight.Fade(0.05f), lamplight.Fade(0.4f)],
            SKShaderTileMode.Clamp
        );
        using var beam = new SKPaint { Shader = fade, IsAntialias = true };
        paper.Canvas.DrawPath(Corners(-12, -300, 12, -300, 78, 274, -78, 274), beam);
        // 78 is also half the width of the beam's foot, so beam and pool have to be changed
        // together.
        paper.Flat(Oval(0, 274, 78, 26), lamplight.Fade(0.75f));
    }

    public static void Crack(Paper paper)
    {
        // Pairs of x and y: along the upper edge from left to right, then back along the lower
        // one. A single number added or lost would turn every later x into a y.
        using var gap = Corners(
            -150,
            6,
            -84,
            -14,
            -60,
            -50,
            -48,
            -16,
            -6,
            -30,
            30,
            -12,
            80,
            -44,
            70,
            -8,
            150,
            -4,
            74,
            8,
            96,
            44,
            36,
            12,
            -8,
            24,
            -44,
            10,
            -86,
            42,
            -78,
            6
        );
        paper.Trim(gap, Stock.Printed(Gold, Pattern.Dots, lamplight, 0.4f), Cream, 3, 2);
    }

    /// <summary>
    /// One width for each point; the 0 at both ends makes the streak taper to nothing.
    /// </summary>
    public static void Streak(Paper paper, SKColor color) => paper.Cut(Strip.Of("-200,50 -60,30 80,-10 200,-50", 0, 7, 11, 0), color);

    /// <summary>
    /// Gold back and crimson panel both end at y -20, behind the cushion that spans -36 to -12.
    /// Throne draws this seat too, so changes show there as well.
    /// </summary>
    public static void Seat(Paper paper) =>
        paper
            .Cut(Box(-38, -14, 10, 14), Wood)
            .Cut(Box(28, -14, 10, 14), Wood)
            .Cut("-40,-20! -40,-80 0,-100 40,-80 40,-20!", Stock.Gold)
            .Cut("-34,-20! -34,-77 0,-94 34,-77 34,-20!", Stock.Printed(Crimson, Pattern.Hemp, scale: 0.4f))
            .Cut(Box(-42, -36, 84, 24, 9), Scarlet)
            .Cut(Box(-50, -52, 12, 38, 5), Wine)
            .Cut(Box(38, -52, 12, 38, 5), Wine);

    public static void Throne(Paper paper)
    {
        // The crest comes before the seat, whose back hides its lower edge at -70 and leaves the
        // points standing above.
        paper.Cut(Corners(-36, -70, -40, -142, -20, -124, 0, -152, 20, -124, 40, -142, 36, -70), Stock.Gold);
        paper.Cut(Circle(0, -120, 7), Teal);
        Seat(paper);
    }

    /// <summary>
    /// The inner panel is 7 narrower at each side but also starts at y 0, so the frame shows at the
    /// sides and the top, not at the threshold.
    /// </summary>
    public static void Door(Paper paper) =>
        paper
            .Cut("-38,0! -38,-100 0,-128 38,-100 38,0!", Wine)
            .Cut("-31,0! -31,-97 0,-120 31,-97 31,0!", timber)
            .Cut(Box(-22, -48, 44, 38, 3), timber.Shade(0.2f))
            .Cut(Circle(0, -88, 15), lamplight)
            .Cut(Circle(22, -56, 4.5f), Stock.Gold);

    public static void Mirror(Paper paper)
    {
        // The glass is inset by 8 all round: 124 - 16 is 108, and 88 - 16 is 72.
        paper.Cut(Box(-62, -112, 124, 88, 14), Stock.Gold).Cut(Box(-54, -104, 108, 72, 10), Of("#C4DCF0"));
        paper.Flat(Corners(-30, -104, -8, -104, -42, -32, -54, -42, -54, -56), SKColors.White.Fade(0.6f));
        for (int x = -48; x <= 48; x += 24)
            paper.Cut(Circle(x, -112, 6), lamplight);
        paper.Cut(Box(-62, -20, 9, 20), Wood).Cut(Box(53, -20, 9, 20), Wood).Cut(Box(-70, -28, 140, 11, 3), Wine);
    }

    public static void Stump(Paper paper)
    {
        // The cut face is 46 to either side, just like the trunk's upper corners, and the two
        // rings share its middle.
        paper.Cut("-66,0! -50,-16 -46,-54! 46,-54! 50,-16 68,0! 20,-3! 0,4! -22,-3!", Wood).Cut(Oval(0, -54, 46, 13), Peach);
        paper.Line(Oval(0, -54, 28, 7), timber, 2);
        paper.Line(Oval(0, -54, 12, 3), timber, 2);
    }

    public static void Stone(Paper paper) =>
        paper.Cut("-62,0! -58,-36 -36,-58! 38,-58! 60,-30 64,0!", Lilac.Shade(0.3f)).Cut(Oval(0, -56, 40, 9), Lilac);

    /// <summary>A few minutes before the hour.</summary>
    public static void Clock(Paper paper)
    {
        // The origin is the middle of the dial, not the foot. The post starts at y 40, within the
        // dial's radius of 50, and is therefore drawn first.
        paper.Cut(Box(-5, 40, 10, 70), Plum).Cut(Circle(0, 0, 50), Stock.Gold).Cut(Circle(0, 0, 42), Cream);
        // One mark at the top, from y -39 to -32, is turned around the origin in steps of 30
        // degrees.
        for (int hour = 0; hour < 12; hour++)
            paper.Flat(Box(-1.5f, -39, 3, 7).Turned(hour * 30), Plum);
        // The long hand points about 23 degrees left of upright, near 56 minutes, and the short
        // one at about 119 degrees, just before four. Both are one cord bent at the middle.
        paper.Cord("-13,-30! 0,0! 18,10!", 4, Crimson);
    }

    public static void Bench(Paper paper) =>
        paper
            .Cut(Box(-70, -70, 8, 70), Plum)
            .Cut(Box(62, -70, 8, 70), Plum)
            .Cut(Box(-80, -68, 160, 12, 3), timber)
            .Cut(Box(-80, -52, 160, 12, 3), timber)
            .Cut(Box(-84, -32, 168, 13, 3), timber.Lit(0.2f));

    /// <summary>
    /// The roof starts at y -34, below the wall's top at -40, and juts out 30 beyond the wall at
    /// each side.
    /// </summary>
    public static void Roof(Paper paper) =>
        paper
            .Cut(Box(-150, -40, 300, 40), Card)
            .Cut(Box(-110, -30, 34, 30), lamplight)
            .Cut(Box(76, -30, 34, 30), lamplight)
            .Cut(Corners(-180, -34, -140, -100, 140, -100, 180, -34), Stock.Printed(Teal, Pattern.Scales, scale: 0.7f))
            .Cut(Box(-148, -108, 296, 12, 5), Plum);

    /// <summary>
    /// The chimney comes first and reaches down to y -68, lower than the roof's slope anywhere
    /// along its width, so its foot stays hidden.
    /// </summary>
    public static void House(Paper paper) =>
        paper
            .Cut(Box(18, -104, 14, 36), Wine)
            .Cut(Box(-42, -56, 84, 56), Peach)
            .Cut(Corners(-56, -52, 0, -100, 56, -52), Stock.Printed(Crimson, Pattern.Scales, scale: 0.4f))
            .Cut(Box(-30, -42, 26, 24, 2), Of("#FFF07A"))
            .Cut(Box(8, -38, 22, 38, 2), Wood);

    public static void Gate(Paper paper)
    {
        var stone = Stock.Printed(Of("#8A5A5E"), Pattern.Checks, scale: 0.5f);
        // The opening reaches 4 below the gate's foot, so that no sliver of stone is left across
        // the ground.
        paper.Cut(Blob("-80,0! -80,-120 0,-178 80,-120 80,0!").Without(Blob("-54,4! -54,-108 0,-150 54,-108 54,4!")), stone);
        paper
            .Cut(Box(-88, -16, 40, 16, 2), Wine)
            .Cut(Box(48, -16, 40, 16, 2), Wine)
            .Cut(Corners(-14, -184, 14, -184, 9, -148, -9, -148), Stock.Gold);
    }

    public static void Laundry(Paper paper)
    {
        paper.Cut(Box(-112, -100, 6, 100), Wood).Cut(Box(106, -100, 6, 100), Wood).Cord("-108,-94 0,-84 108,-94", 2, Plum);
        // The line sags from -94 at the posts to -84 in the middle, so the two inner pieces hang
        // at -86 and the outer ones at -91. Adding i to the pattern takes Waves and the three that
        // follow it, which makes the order of Pattern matter.
        foreach (var (i, color) in new[] { Rose, Cream, Sky, Gold }.Index())
            paper.Cut(
                Box(-94 + i * 48, i is 0 or 3 ? -91 : -86, 40, 46 + i % 2 * 12, 2),
                Stock.Printed(color, Pattern.Waves + i, scale: 0.4f)
            );
    }

    /// <summary>
    /// The hull hides the foot of the mast. The scarlet piece is turned by -7 degrees around (26,
    /// -20), its own middle.
    /// </summary>
    public static void Boat(Paper paper) =>
        paper
            .Cut(Box(-3, -140, 6, 100), Wood)
            .Cut("6,-134! 52,-100 66,-62! 6,-62!", Cream)
            .Cut("-6,-120! -46,-62! -6,-62!", Card)
            .Cut("-104,-56! 104,-56! 80,-14 56,0! -56,0! -80,-14", Stock.Printed(timber, Pattern.Stripes, scale: 0.4f))
            .Cut(Box(-106, -60, 212, 9, 3), Wood)
            .Cut(Box(4, -34, 44, 28, 2).Turned(-7, 26, -20), Scarlet)
            .Cord("10,-18 42,-22", 2, Cream);

    /// <summary>The last pages of many plays, piled up.</summary>
    public static void PageTower(Paper paper)
    {
        SKColor[] colors = [Card, Sky, Rose, Peach, Leaf, Lilac, Gold];
        // Sheets are 14 thick but 12 apart, so they overlap by 2 and the pile is about 230 high.
        // Half the width shrinks from 62 to 35, and the sines shift and tilt each sheet unevenly
        // but alike on every drawing.
        for (int i = 0; i < 19; i++)
        {
            float half = 62 - i * 1.5f;
            using (paper.At(MathF.Sin(i * 2.1f) * 7, -i * 12, 1, MathF.Sin(i * 3.3f) * 4))
                paper.Cut(
                    Box(-half, -14, 2 * half, 14, 1),
                    Stock.Printed(colors[i % colors.Length], Pattern.Script, Plum.Fade(0.5f), 0.4f)
                );
        }
    }

    /// <summary>The left pan hangs lower.</summary>
    public static void Scales(Paper paper)
    {
        paper.Cut("-26,0! -4,-14! -3,-100! 3,-100! 4,-14! 26,0!", Stock.Gold).Cord("-50,-82 50,-100", 5, Stock.Gold);
        // The pans hang from the two ends of the beam drawn above, so these points must match
        // those of its cord.
        foreach (var (x, y) in new[] { (-50, -82), (50, -100) })
            using (paper.At(x, y))
                paper.Cord("-20,44! 0,0! 20,44!", 1.6f, Wood).Cut("-24,44! 24,44! 0,56", Amber);
    }

    /// <summary>
    /// The pipe runs down to y -84, behind the stove's top at -96. The two circles leave a gold
    /// ring of 6 around the fire.
    /// </summary>
    public static void Stove(Paper paper) =>
        paper
            .Cut(Box(-12, -124, 24, 40), Night)
            .Cut("-50,0! -50,-70 0,-96 50,-70 50,0!", Stock.Printed(Plum, Pattern.Gears, scale: 0.4f))
            .Cut(Circle(0, -42, 32), Stock.Gold)
            .Cut(Circle(0, -42, 26), Wine)
            .Cut("-18,-26! -16,-48! -6,-40! 2,-64! 10,-42! 18,-48! 16,-26! 0,-18", Amber);

    /// <summary>
    /// The funnel ends at y -60, inside the housing that starts at -64, so the housing covers its
    /// neck.
    /// </summary>
    public static void Machine(Paper paper) =>
        paper
            .Cut("-8,-60! -10,-86 -34,-112! 34,-112! 10,-86 8,-60!", Stock.Gold)
            .Cut(Box(-46, -64, 92, 64, 8), Stock.Printed(Teal, Pattern.Gears, scale: 0.4f))
            .Cut(Gear(-18, -32, 20), Stock.Copper)
            .Cut(Flower(20, -34, 14), Rose)
            .Cord("46,-26! 62,-26! 62,-48!", 5, Stock.Silver)
            .Cut(Circle(62, -52, 7), Scarlet);

    public static void Onions(Paper paper)
    {
        // The top row comes first, and the lower ones overlap it: 2, 3 and 4 onions. Shifting a
        // row by 18, half the spacing, keeps the pile centred, as row 1 stands at -36, 0 and 36.
        for (int row = 2; row >= 0; row--)
        for (int i = 0; i < 4 - row; i++)
            using (paper.At(i * 36 + row * 18 - 54, -row * 27, 1, (i + row) % 3 * 12 - 12))
                paper
                    .Cut("0,-44! 8,-32 20,-16 12,0 -12,0 -20,-16 -8,-32", (i + row) % 2 == 0 ? Amber : Gold)
                    .Cord("0,-36 7,-16 3,-3", 1.4f, Wood);
    }

    public static void Tulips(Paper paper)
    {
        // Stems start at y -8, inside the wooden box from -12 to 2, which is drawn last to hide
        // their ends.
        foreach (var (i, color) in new[] { Scarlet, Gold, Rose, Scarlet, Lilac }.Index())
            using (paper.At(i * 36 - 72, -8))
                paper
                    .Cord("0,0 0,-44", 4, Jade)
                    .Cut("0,0! 14,-30! 4,-18", Leaf)
                    .Cut("0,-38 -12,-48 -12,-68! -5,-59! 0,-70! 5,-59! 12,-68! 12,-48", color);
        paper.Cut(Box(-94, -12, 188, 14, 7), Wood);
    }

    /// <summary>
    /// The sides narrow from 62 to 52, and the bands of 62 and 56 follow them, jutting out about 1
    /// at either side.
    /// </summary>
    public static void Tub(Paper paper) =>
        paper.Cut(Corners(-62, -60, 62, -60, 52, 0, -52, 0), timber).Cut(Box(-62, -52, 124, 8), Teal).Cut(Box(-56, -18, 112, 8), Teal);

    /// <summary>Bath water that hangs from the ceiling.</summary>
    public static void Bath(Paper paper)
    {
        paper.Cut("-130,-80! 130,-80! 116,-34 60,-4 0,4 -60,-4 -116,-34", Stock.Printed(Of("#58B8D8"), Pattern.Waves, scale: 0.6f));
        // A remainder keeps the sign of x, so at -105 the foam rises by 3, at 105 it sinks by 3,
        // and at even x it stays at -80.
        for (int x = -126; x <= 126; x += 21)
            paper.Cut(Circle(x, -80 + x % 2 * 3, 14), SKColors.White);
    }

    /// <summary>
    /// The discs hide the middle of the star and leave its rays; 72 against 65 leaves a bright ring
    /// of 7 around the dark face.
    /// </summary>
    public static void BlackSun(Paper paper) =>
        paper
            .Cut(Star(0, 0, 100, 16, 0.72f), Stock.Gold)
            .Cut(Circle(0, 0, 72), Apricot)
            .Cut(Circle(0, 0, 65), Stock.Printed(Ink, Pattern.Stars, Plum, 0.6f));
}
