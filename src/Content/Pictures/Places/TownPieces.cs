/*
 * Lists the pictures of the town, each with its name, its area and the code that draws it. Nothing
 * is painted while the list is built: TownPiece.Sheet hands the drawing code a canvas that is
 * scaled by Density and shifted so that the area's corner comes to 0,0. Single things use Of, with
 * 0,0 where they stand or hang; the wide layers use Across and keep plan coordinates. The
 * constants for the terraces set both the areas of those layers and the numbers passed to their
 * drawing code, so the two stay in step.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Places.TownPiece;

namespace Orvane.Content.Pictures.Places;

/// <summary>Everything that the town is put together from.</summary>
static class TownPieces
{
    /// <summary>Edges between the terraces, in plan coordinates; each layer reaches below the next one's upper edge.</summary>
    public const float SQUARE = 800,
        QUAY = 1740,
        CANAL = 1856,
        BANK = 2270,
        BOTTOM = 2980;

    /// <summary>
    /// These must stay above All. Static fields are filled in the order of the text, and the array
    /// of pennant colours in All reads flame, amber, teal and rose at once; placed below it, they
    /// would still be empty colours there. The lambdas that use them read them only when they draw.
    /// </summary>
    static readonly SKColor flame = Hue.Of("#F0613E"),
        amber = Hue.Of("#F7A93B"),
        rose = Hue.Of("#E8607A"),
        teal = Hue.Of("#2E9C93");

    /// <summary>
    /// The areas of the terraces overlap so that no gap opens between them: the square ends at 1780
    /// and the canal starts at 1856, while the quay covers 1670 to 1900 and hides both edges. The
    /// bank starts at 2210, above the canal's end at 2330. A picture's size in pixels is its area
    /// times Density, cut to whole numbers: the sky, 40 x 2620 at 0.2, takes only 8 x 524. Numbered
    /// names count from 0, and for jets, pennants and cranes the number comes from the sequence, so
    /// a longer sequence adds names at the end.
    /// </summary>
    public static readonly TownPiece[] All =
    [
        Of("sky", 0, -1760, 40, 860, TownSky.Evening) with
        {
            Density = 0.2f,
            IsBare = true,
        },
        Of("moon", -136, -136, 136, 136, TownSky.Moon),
        Of("halo", -128, -128, 128, 128, paper => TownSky.Halo(paper, 128)) with
        {
            Density = 0.5f,
        },
        Of("haze", 0, 0, 1024, 170, paper => TownSky.Haze(paper, 1024)) with
        {
            Density = 0.5f,
            IsRepeated = true,
        },
        Of("cloud0", -180, -90, 180, 60, paper => TownSky.Cloud(paper, Hue.Of("#EE9AA6"), 0)) with
        {
            Density = 1,
        },
        Of("cloud1", -160, -80, 160, 60, paper => TownSky.Cloud(paper, Hue.Of("#F7B48F"), 1)) with
        {
            Density = 1,
        },
        Of("cloud2", -230, -100, 230, 60, paper => TownSky.Cloud(paper, Hue.Of("#C77BA6"), 2)) with
        {
            Density = 1,
        },
        Across("peaks", 320, 660, 0.75f, TownSky.Peaks),
        Across("foothills", 380, 700, 0.9f, TownSky.Foothills),
        Across("castle", 190, 770, 1.2f, TownSky.Castle),
        Across("upper", 500, 800, 1.2f, TownStreets.UpperTown),
        Across("slope", 540, 950, 1.35f, TownStreets.Slope),
        Across("square", SQUARE - 20, QUAY + 40, 1, paper => TownStreets.Square(paper, SQUARE, QUAY + 40)),
        Across("canal", CANAL, BANK + 60, 0.8f, paper => TownWater.Canal(paper, CANAL, BANK + 60)),
        Across("quay", QUAY - 70, QUAY + 160, 1, paper => TownWater.Quay(paper, QUAY, 130)),
        Across("bank", BANK - 60, BOTTOM, 1, paper => TownWater.LowerTown(paper, BANK, BOTTOM)),
        Of("shop", -160, -370, 140, 24, TownLandmarks.Shop),
        Of("hall", -190, -420, 190, 24, TownLandmarks.LanternHall),
        Of("dojo", -210, -260, 210, 24, TownLandmarks.Dojo),
        Of("smithy", -170, -350, 180, 24, TownLandmarks.Smithy),
        Of("sign_shop", -90, -34, 90, 38, paper => TownLandmarks.Sign(paper, "ショップ", Hue.Of("#17707A"))),
        Of("sign_gacha", -90, -34, 90, 38, paper => TownLandmarks.Sign(paper, "ガチャ", Hue.Of("#B5303C"))),
        Of("sign_dojo", -90, -34, 90, 38, paper => TownLandmarks.Sign(paper, "道場", Hue.Of("#8E2F46"))),
        Of("sign_smith", -90, -34, 90, 38, paper => TownLandmarks.Sign(paper, "鍛冶屋", Hue.Of("#7A3A22"))),
        Of("basin", -128, -64, 128, 50, TownThings.Basin),
        Of("column", -60, -144, 60, 12, TownThings.Column),
        .. Enumerable.Range(0, 4).Select(picture => Of($"jets{picture}", -90, -112, 90, 4, paper => TownThings.Jets(paper, picture))),
        Of("stall0", -110, -210, 110, 16, paper =>
            TownThings.Stall(paper, Hue.Of("#D9434A"), [Hue.Of("#E5484D"), Hue.Of("#F6B73C"), Hue.Of("#8CBF5A")])
        ),
        Of("stall1", -110, -210, 110, 16, paper =>
            TownThings.Stall(paper, teal, [Hue.Of("#F6A0B0"), Hue.Of("#FFE0A0"), Hue.Of("#9A6BC0")])
        ),
        Of("lamppost", -50, -170, 50, 14, TownThings.LampPost),
        Of("tub0", -60, -96, 60, 14, paper => TownThings.Tub(paper, rose)),
        Of("tub1", -60, -96, 60, 14, paper => TownThings.Tub(paper, Hue.Of("#F6B73C"))),
        Of("tree0", -110, -210, 110, 20, paper => TownStreets.Tree(paper, 0, 0, 1, Hue.Of("#E8909C"), new Chance(6))),
        Of("tree1", -110, -210, 110, 20, paper => TownStreets.Tree(paper, 0, 0, 1, Hue.Of("#E0973C"), new Chance(8))),
        Of("parasol0", -90, -170, 90, 20, paper => TownThings.Parasol(paper, Hue.Of("#C8434A"))),
        Of("parasol1", -90, -170, 90, 20, paper => TownThings.Parasol(paper, Hue.Of("#2C7F86"))),
        Of("bench", -70, -60, 70, 16, TownThings.Bench),
        Of("mast", -20, -690, 20, 14, TownThings.Mast),
        Of("banner0", -2, -4, 64, 240, paper => TownThings.Banner(paper, Hue.Of("#B5303C"))) with
        {
            IsHanging = true,
        },
        Of("banner1", -2, -4, 64, 240, paper => TownThings.Banner(paper, Hue.Of("#17707A"))) with
        {
            IsHanging = true,
        },
        Of("rope", -4, -4, 760, 90, paper => TownThings.Rope(paper, 752, -12, 42)) with
        {
            Density = 1,
        },
        Of("lantern0", -32, -2, 32, 76, paper => TownThings.Lantern(paper, flame, false)) with
        {
            IsHanging = true,
        },
        Of("lantern1", -32, -2, 32, 76, paper => TownThings.Lantern(paper, amber, true)) with
        {
            IsHanging = true,
        },
        Of("lantern2", -32, -2, 32, 76, paper => TownThings.Lantern(paper, rose, true)) with
        {
            IsHanging = true,
        },
        .. new[] { flame, amber, teal, Hue.Of("#FFF3DA"), rose }.Select(
            (color, i) => Of($"pennant{i}", -18, -2, 18, 38, paper => TownThings.Pennant(paper, color)) with { IsHanging = true }
        ),
        .. Enumerable.Range(0, 3).Select(beat => Of($"crane{beat}", -46, -44, 56, 30, paper => TownThings.Crane(paper, beat))),
        Of("boat0", -150, -116, 150, 40, paper => TownWater.Boat(paper, Hue.Of("#B5303C"))),
        Of("boat1", -150, -116, 150, 40, paper => TownWater.Boat(paper, Hue.Of("#4B4A8A"))),
        Of("lily", -90, -44, 90, 40, TownWater.Lily),
        Of("bridge", -150, -90, 150, 440, paper => TownWater.Bridge(paper, 404)),
        Of("glitter", 0, 0, 1024, 400, TownWater.Glitter) with
        {
            Density = 0.5f,
            IsRepeated = true,
        },
        Of("puff", -32, -32, 32, 32, paper =>
            paper.Lay(Shape.Blob("-22,8 -24,-8 -8,-22 6,-16 22,-12 22,8 8,20 -10,20"), Hue.Of("#FFF0E0"), 3)
        ) with
        {
            Density = 1,
        },
        Of("petal", -10, -10, 10, 10, paper => paper.Lay(Shape.Blob("0,-7! 6,0 0,7! -6,0"), SKColors.White, 1, 0.6f)),
        Of("spark", -8, -8, 8, 8, paper => paper.Flat(Shape.Star(0, 0, 7, 4, 0.3f), SKColors.White)),
        Of("skylantern", -16, -20, 16, 20, TownThings.SkyLantern),
    ];

    /// <summary>
    /// Takes left and right from TownSky, so each layer is 1800 wide and x means the same in all of
    /// them. Density has no default here because width makes these pictures costly: at 1.35 a layer
    /// is already 2430 pixels across.
    /// </summary>
    static TownPiece Across(string name, float top, float bottom, float density, Action<Paper> draw) =>
        Of(name, TownSky.LEFT, top, TownSky.RIGHT, bottom, draw) with
        {
            Density = density,
        };

    /// <summary>
    /// Passes the picture's lower edge on to the drawing code, so that a ridge is filled down to
    /// just where its picture ends: "peaks" is cut at 660 and gets 660 as bottom. The compiler
    /// picks this overload for methods that take a paper and a number, such as TownSky.Peaks, and
    /// the other one for lambdas with only a paper.
    /// </summary>
    static TownPiece Across(string name, float top, float bottom, float density, Action<Paper, float> draw) =>
        Across(name, top, bottom, density, paper => draw(paper, bottom));
}
