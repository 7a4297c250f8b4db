/*
 * Builds the sheets of props for stories, one for each name in the table, and adds a spotlight.
 * The props are drawn around the origin and go through Showcase, which measures them and puts them
 * on a backing. The spotlight skips that and paints straight onto the canvas in picture
 * coordinates, from 0 to 320. Letter, CutBook and Lines are shared between several props through
 * their parameters.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>What people hold up in stories.</summary>
static class StoryProps
{
    const string Spotlight = "spotlight";
    const int Size = 320;

    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        ink = Hue.Of("#5B2E33"),
        page = Hue.Of("#FFF8E6");

    /// <summary>
    /// The key becomes both the file name and the end of the bundle's path, so renaming one renames
    /// the asset. CutBook needs a lambda even without words, because a method with an optional
    /// parameter can't stand in for an Action&lt;Paper&gt;.
    /// </summary>
    static readonly Dictionary<string, Action<Paper>> props = new()
    {
        ["lastpage"] = LastPage,
        ["nextpage"] = paper => CutBook(paper, "つづく"),
        ["cutbook"] = paper => CutBook(paper),
        ["letter"] = paper => Letter(paper, Hue.Of("#F4F8EE")),
        ["blanklantern"] = BlankLantern,
        ["icedletter"] = IcedLetter,
        ["blankticket"] = BlankTicket,
        ["scissors"] = GoldenScissors,
    };

    public static IEnumerable<Sheet> Sheets() =>
        props
            .Select(prop => Picture(prop.Key, canvas => Showcase.Show(canvas, prop.Value, Size)))
            .Append(Picture(Spotlight, canvas => Light(new Paper(canvas))));

    static Sheet Picture(string name, Action<SKCanvas> draw) => Sheet.Single("texture/storyloom/" + name, name, Size, Size, draw);

    /// <summary>A pool of light, which also serves as a hole to look through.</summary>
    static void Light(Paper paper)
    {
        const float Middle = Size / 2f;
        // The light is nearly solid up to 0.8 of the radius, 128 of 160 dots, and then fades to
        // nothing at the edge of the picture.
        using var pool = SKShader.CreateRadialGradient(
            new SKPoint(Middle, Middle),
            Middle,
            [Hue.Of("#FFFBEA"), Hue.Of("#FFF2C4"), Hue.Of("#FFE9A0").Fade(0)],
            [0, 0.8f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = pool };
        paper.Canvas.DrawCircle(Middle, Middle, Middle, paint);
    }

    static void Lines(Paper paper, float x, float y, float width, int count, SKColor color)
    {
        // Lines are 8 apart and the last one is only 0.55 as wide, like the end of a paragraph.
        // With a width of 52 that is 28.6; a count of 1 gives just the short line.
        for (int i = 0; i < count; i++)
            paper.Flat(Box(x, y + i * 8, i == count - 1 ? width * 0.55f : width, 2.4f, 1), color);
    }

    /// <summary>Torn out along its left edge, a window cut into its middle.</summary>
    static void LastPage(Paper paper)
    {
        using (paper.At(0, 0, 1, 6))
        {
            using var torn = Blob("-36,-50! -31,-38! -38,-26! -32,-12! -39,0! -33,14! -38,28! -32,40! -37,52! 40,52! 40,-50!");
            using var window = Blob("-6,-6! 6,-22 20,-6! 16,12 8,16 -2,12");
            // The window is cut out before the sheet is laid, so it is a real hole. It reaches
            // from y = -22 to 16, and the groups of lines start at -38 and 26 to keep clear of it.
            paper.Lay(torn.Without(window), page, 4, 1.6f);
            Lines(paper, -22, -38, 52, 2, ink.Fade(0.6f));
            Lines(paper, -22, 26, 52, 3, ink.Fade(0.6f));
            paper.Write("終", 30, -24, 11, Hue.Crimson, align: 0.5f, isSerif: true);
        }
    }

    /// <summary>A book's empty end behind the stub of the page that was cut out.</summary>
    static void CutBook(Paper paper, string words = "")
    {
        using (paper.At(0, 0, 1, -4))
        {
            paper.Lay(Box(-46, -56, 94, 114, 4), Hue.Of("#4A6A8A"), 4, 1.8f);
            paper.Lay(Box(-38, -50, 80, 102, 1), page, 2, 1.4f);
            // The stub is a strip 8 wide along the left edge of the page and has to be laid after
            // it.
            paper.Lay(Box(-38, -50, 8, 102, 1), cream, 1.4f, 1);
            paper.Write(words, 6, 8, 20, ink, align: 0.5f, isSerif: true);
        }
    }

    static void Letter(Paper paper, SKColor color)
    {
        using (paper.At(0, 2, 1, -8))
        {
            // The sheet goes down before the envelope, which hides everything below y = -8. The
            // fourth line of writing ends just above that, at -9.6.
            paper.Lay(Box(-34, -46, 72, 60, 1).Turned(4), page, 3, 1.4f);
            Lines(paper, -22, -36, 46, 4, ink.Fade(0.55f));
            paper.Lay(Corners(-50, -8, 50, -8, 50, 46, -50, 46), color, 4, 1.8f);
            paper.Lay(Corners(-50, 46, -6, 14, 6, 14, 50, 46), color.Fall(0.12f), 1.6f, 1.4f);
            foreach (string gust in new[] { "-14,30 4,28 16,24 14,16 6,18", "-20,38 0,37 20,34 28,28" })
                paper.Line(Curve(gust), Hue.Of("#5FA8A0"), 3);
        }
        // The leaf is drawn after the tilt has ended, so its points are in the caller's frame.
        paper.Lay(Strip.Of("32,-44 46,-38 54,-50", 0, 5, 0), Hue.Of("#7FBF7A"), 2, 1);
    }

    static void BlankLantern(Paper paper)
    {
        paper.Lay(Curve("-12,-44 0,-64 12,-44").Band(3.4f), ink, 2, 1);
        using var body = Blob("-22,-40! 22,-40! 44,0 22,40! -22,40! -44,0");
        paper.Lay(body, Hue.Of("#FDFBF6"), 4, 2);
        // The ribs follow the round body: half is 44 in the middle and 26.3 at i = 3 or -3. The
        // divisor 14 must stay above the largest i * i, since i = 4 would take the root of a
        // negative number. Here half has decimals, and a decimal comma would break the list of
        // points, hence the invariant formatting.
        for (int i = -3; i <= 3; i++)
        {
            float half = MathF.Sqrt(1 - i * i / 14f) * 44;
            paper.Line(Curve(FormattableString.Invariant($"{-half},{i * 11} 0,{i * 11 + 5} {half},{i * 11}")), Hue.Of("#C9BCCF"), 1.4f);
        }
        foreach (float y in new[] { -50f, 38f })
            paper.Lay(Box(-23, y, 46, 12, 3), Hue.Of("#5A4A6A"), 3, 1.6f);
        paper.Lay(Strip.Of("0,50 -3,60 2,72", 1.6f, 2.4f, 1), Hue.Of("#B9A4C0"), 1.4f);
    }

    static void IcedLetter(Paper paper)
    {
        // The whole letter is reused at 0.78 so that it fits inside the ice, which is laid over it
        // as glass.
        using (paper.At(0, 4, 0.78f))
            Letter(paper, Hue.Of("#DCE8F8"));
        paper.Lay(
            Corners(-52, -34, -18, -54, 30, -50, 54, -20, 50, 34, 20, 54, -34, 50, -56, 16),
            Stock.Glass(Hue.Of("#9FD0F2"), 0.5f),
            4,
            2.4f
        );
        // The cracks meet at (-8, -20) and end in corners of the ice, so they have to move with
        // its outline. The value called color is the strength given to Fade.
        foreach (var (line, color) in new[] { ("-18,-54 -8,-20 -56,16", 0.5f), ("-8,-20 54,-20", 0.4f), ("-8,-20 20,54", 0.4f) })
            paper.Line(Curve(line), SKColors.White.Fade(color), 1.6f);
        paper.Lay(Star(36, -38, 12, 4, 0.26f), SKColors.White, 1.4f, 0.5f);
        paper.Lay(Star(-40, 34, 8, 4, 0.26f), SKColors.White, 1.4f, 0.5f);
    }

    /// <summary>
    /// The origin for these marks is 12 left of the ticket's middle, so the blank field from -26 to
    /// 26 ends at 14 on the ticket, well before the stub.
    /// </summary>
    static void BlankTicket(Paper paper) =>
        Papers.Ticket(
            paper,
            Hue.Of("#F2DFB8"),
            inner =>
            {
                inner.Write("切符", 0, -5, 15, ink, align: 0.5f, isSerif: true);
                inner.Flat(Box(-26, 3, 52, 15, 2), Hue.Of("#FFF8EA"));
                inner.Line(Corners(-22, 15, 22, 15), ink.Fade(0.5f), 1);
            },
            -9
        );

    static void GoldenScissors(Paper paper)
    {
        // The halves turn by 17 degrees in opposite directions around (0, 4), where the pin is
        // laid last. Each handle is set to the side opposite its blade, so the two cross. The
        // right half comes second and lies on top.
        foreach (bool isRight in new[] { false, true })
            using (paper.At(0, 4, 1, isRight ? 17 : -17))
            {
                paper.Lay(Blob(isRight ? "-6,2! -7,-30 0,-68! 6,-30 7,4!" : "6,2! 7,-30 0,-68! -6,-30 -7,4!"), Stock.Gold, 3.4f, 1.8f);
                float x = isRight ? -7 : 7;
                paper.Lay(Oval(x, 36, 17, 21).Without(Oval(x, 37, 9, 13)), isRight ? Stock.Gold : Hue.Crimson, 3.4f, 2);
                paper.Lay(Box(-4.5f, -2, 9, 22, 3), Stock.Gold, 1.6f, 1.4f);
            }
        paper.Lay(Circle(0, 4, 6.5f), cream, 2, 1.6f);
    }
}
