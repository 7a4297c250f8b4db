/*
 * Holds the paper stages that Scene draws behind and in front of a figure, kept as data: colours,
 * a rim, a trinket, a landmark and a ground pattern for each play. Of is the way in: it looks
 * first for a stage made for the exact guise, then for that of the play. The stages of single
 * guises are built from those of the plays, and those from the trinkets at the top; static fields
 * are initialised in textual order, so the three groups must stay in this order.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The stages of the repertoire, one for each play; the first two digits of a person's id name it.</summary>
static class Worlds
{
    /// <summary>
    /// Trinkets are drawn around 0,0 because Scene moves, turns and scales the paper before it
    /// calls one; drawn off centre, it would hang beside its string. On the strings they get gold,
    /// in the air a shade or the figure's foil, so each must work with either. The bubble and the
    /// shard turn a stock without foil into glass of the same colour and leave foil as it is.
    /// </summary>
    static readonly Action<Paper, Stock> petal = (paper, stock) => paper.Lay(Shape.Blob("0,-22! 12,-4 0,22! -12,-4"), stock, 4, 1),
        flower = (paper, stock) => paper.Lay(Shape.Flower(0, 0, 22), stock, 4, 1),
        star = (paper, stock) => paper.Lay(Shape.Star(0, 0, 22), stock, 4, 1),
        flake = (paper, stock) => paper.Lay(Shape.Star(0, 0, 22, 6, 0.38f), stock, 4, 1),
        gear = (paper, stock) => paper.Lay(Shape.Gear(0, 0, 22, 8), stock, 4, 1),
        bubble = (paper, stock) =>
            paper.Lay(Shape.Circle(0, 0, 19), stock.Foil == Foil.None ? Stock.Glass(stock.Color, 0.6f) : stock, 4, 1),
        lamp = (paper, stock) =>
        {
            // The body keeps its own orange whatever stock is passed; only the two caps take the
            // stock.
            paper.Lay(Shape.Blob("-10,-20! 10,-20! 19,0 10,20! -10,20! -19,0"), Hue.Of("#FF9A4A"), 4, 1);
            // The caps are laid after the body to cover its flat ends: this one spans -25 to -18
            // and the body begins at -20, so they overlap by 2 and no gap shows.
            paper.Lay(Shape.Box(-12, -25, 24, 7, 2), stock, 2, 1);
            paper.Lay(Shape.Box(-12, 18, 24, 7, 2), stock, 2, 1);
        },
        shard = (paper, stock) =>
            paper.Lay(
                Shape.Corners(0, -24, 13, -4, 5, 22, -12, 6),
                stock.Foil == Foil.None ? Stock.Glass(stock.Color, 0.75f) : stock,
                4,
                1
            ),
        moon = (paper, stock) =>
        {
            // The smaller circle reaches past the right side of the larger one, so the cut leaves
            // a crescent open to the right, about 14 wide at its thickest on the left.
            using var shape = Shape.Circle(0, 0, 21).Op(Shape.Circle(10, -3, 17), SKPathOp.Difference);
            paper.Lay(shape, stock, 4, 1);
        },
        butterfly = (paper, stock) =>
        {
            // Side flips the sign of each x, so one outline gives both wings; they meet at 0,0.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(
                    Shape.Blob($"0,0! {side * 8},-18 {side * 24},-20 {side * 22},-4 {side * 16},4 {side * 18},16 {side * 6},16"),
                    stock,
                    3,
                    1
                );
        },
        leaf = (paper, stock) => paper.Lay(Shape.Blob("0,-24! 13,-6 9,12 0,24! -9,12 -13,-6"), stock, 4, 1);

    /// <summary>
    /// The key is the play's number and is repeated as the seed, from which Scene takes its chance;
    /// another seed recuts the frames and hills. Shades need six colours, since Scene reads indices
    /// 0 to 5: 0 and 1 tint the light, 2 to 5 the four frames, 3 to 5 also the hills. A play
    /// without a Landmark, such as 23, has nothing in the distance, and one without a Ground gets
    /// waves on the nearest hill.
    /// </summary>
    static readonly Dictionary<int, Scene> plays = new()
    {
        [11] = new(11)
        {
            Shades = Scene.Shade("#FFF8D8 #FFDF9E #F2B265 #A9BE72 #5E9A7C #2C6268"),
            Rim = Rim.Feathers,
            Trinket = (paper, stock) =>
            {
                // One lopsided blade turned by 0, 90, 180 and 270 degrees makes a pinwheel.
                for (int i = 0; i < 4; i++)
                    paper.Lay(Shape.Blob("0,0! -2,-22! 12,-16!").Turned(i * 90), stock, 3, 1);
            },
            Landmark = Landmarks.Windmills,
            Ground = Pattern.Stripes,
        },
        [12] = new(12)
        {
            Shades = Scene.Shade("#FFF0B8 #FFC566 #F08A4B #B84A5E #5C2F70 #2B2356"),
            Rim = Rim.Curtain,
            Trinket = lamp,
            Landmark = Landmarks.Lanterns,
        },
        [13] = new(13)
        {
            Shades = Scene.Shade("#F4FDFF #BFEAF0 #6CC5CE #4A86B8 #5A4494 #2E2358"),
            Rim = Rim.Glass,
            Trinket = shard,
            Landmark = Landmarks.Dunes,
            Ground = Pattern.Scales,
        },
        [14] = new(14)
        {
            Shades = Scene.Shade("#FFFBE0 #C9F0E4 #7ED3CE #3FA3B8 #256F9E #1C3F6E"),
            Rim = Rim.Waves,
            Trinket = bubble,
            Landmark = Landmarks.HangingSea,
        },
        [15] = new(15)
        {
            Shades = Scene.Shade("#FFFFFF #DCEBFA #AFCBEC #7F9BD2 #5B64A8 #363A78"),
            Rim = Rim.Icicles,
            Trinket = flake,
            Landmark = Landmarks.GreatBell,
            Ground = Pattern.Hemp,
        },
        [21] = new(21)
        {
            Shades = Scene.Shade("#FFF0B8 #FFD071 #F79A4B #DD5A44 #A82E46 #701F48"),
            Rim = Rim.Leaves,
            Trinket = flower,
            Landmark = Landmarks.SewnSky,
        },
        [22] = new(22)
        {
            Shades = Scene.Shade("#F3F3FF #C3D3F6 #8AA4E0 #5F6FC2 #41479A #2A2A6B"),
            Rim = Rim.Clouds,
            Trinket = star,
            Landmark = Landmarks.Opera,
        },
        [23] = new(23)
        {
            Shades = Scene.Shade("#FFF7C9 #DDE9A0 #A3CB84 #5FA77A #34806F #1D5660"),
            Rim = Rim.Feathers,
            Trinket = leaf,
            Ground = Pattern.Flowers,
        },
        [31] = new(31)
        {
            Shades = Scene.Shade("#FFF6DC #F8D79A #E0A066 #B8603F #7C3A4A #46284C"),
            Rim = Rim.Curtain,
            Trinket = petal,
            Landmark = Landmarks.Throne,
            Ground = Pattern.Checks,
        },
        [32] = new(32)
        {
            Shades = Scene.Shade("#FFF3E0 #F6D3C0 #D99AA6 #9C6A9A #5F4A86 #352F62"),
            Rim = Rim.Clouds,
            Trinket = butterfly,
            Landmark = Landmarks.StageLamp,
        },
        [41] = new(41)
        {
            Shades = Scene.Shade("#FFF6CC #FFDC7E #7FC6C4 #3C86A6 #2B4C8A #1C2860"),
            Rim = Rim.Clouds,
            Trinket = star,
            Landmark = Landmarks.Train,
            Ground = Pattern.Lattice,
        },
        [51] = new(51)
        {
            Shades = Scene.Shade("#FFF1E6 #FBC8C0 #E8808C #A83A5A #4F6A48 #2C4438"),
            Rim = Rim.Thorns,
            Trinket = flower,
            Landmark = Landmarks.Beds,
            Ground = Pattern.Flowers,
        },
        [52] = new(52)
        {
            Shades = Scene.Shade("#FFF4D0 #FFD080 #EE8A4A #C2452F #702C3C #33222E"),
            Rim = Rim.Cogs,
            Trinket = gear,
            Landmark = Landmarks.Clockwork,
            Ground = Pattern.Gears,
        },
        [61] = new(61)
        {
            Shades = Scene.Shade("#FFFFFF #D8F3EC #9CDCD0 #5FB5B4 #3E7F9E #2C4E7C"),
            Rim = Rim.Waves,
            Trinket = bubble,
            Landmark = Landmarks.Dragon,
        },
        [71] = new(71)
        {
            Shades = Scene.Shade("#FFF8E8 #FFD9E2 #F29ABB #B84A76 #6A2C58 #2C1E38"),
            Rim = Rim.Curtain,
            Trinket = petal,
            Landmark = Landmarks.Curtains,
            Ground = Pattern.Checks,
        },
    };

    /// <summary>
    /// Guises whose stage can't be found from their play or differs from it. A with expression
    /// copies the play's scene and replaces only what is named: 320403 keeps the butterflies and
    /// stage lamp of 32 but has its own colours, rim and seed. An unnamed Seed is copied too, so
    /// 999995 has the frames and hills of 71 in other colours. The 99999x ids need an entry even
    /// when they change nothing, as 999993 does, because their leading digits give 99, which is no
    /// play.
    /// </summary>
    static readonly Dictionary<int, Scene> guises = new()
    {
        [210503] = plays[21] with
        {
            Shades = Scene.Shade("#FFF4C4 #FFD071 #D9774B #7A4A8A #4B3A78 #2A2352"),
            Trinket = shard,
            Landmark = Landmarks.CutNight,
            Seed = 215,
        },
        [220103] = plays[22] with { Trinket = moon, Landmark = Landmarks.Opera, Seed = 221 },
        [220303] = plays[22] with
        {
            Shades = Scene.Shade("#FFFBE0 #CFE0FA #8AA4E0 #5560B8 #3A378C #221F5C"),
            Landmark = Landmarks.Stars,
            Seed = 223,
        },
        [221711] = plays[22] with
        {
            Shades = Scene.Shade("#FFE9B8 #F2A04A #C2273C #7E1F40 #45183C #1E1226"),
            Rim = Rim.Leaves,
            Trinket = petal,
            Landmark = Landmarks.Eclipse,
            Seed = 2217,
        },
        [310603] = plays[31] with
        {
            Shades = Scene.Shade("#FFFBE6 #FFE19A #F0A552 #4E7FC0 #2A5298 #1E2F66"),
            Trinket = petal,
            Landmark = Landmarks.OpenGate,
            Seed = 316,
        },
        [999996] = plays[52],
        [999995] = plays[71] with { Shades = Scene.Shade("#FFF8E0 #FFDD9A #E8804A #B5303C #7A2040 #3A1838"), Trinket = star },
        [999994] = plays[71] with { Shades = Scene.Shade("#FFFFFF #F6F2F6 #E2DBE6 #C3B9CC #9A8FA8 #6A6080"), Trinket = petal },
        [999993] = plays[11],
        [999992] = plays[15] with { Trinket = petal },
        [320403] = plays[32] with
        {
            Shades = Scene.Shade("#FFF4C4 #FFC65A #F0823C #B8403F #6A2A4C #341C3E"),
            Rim = Rim.Leaves,
            Seed = 3204,
        },
    };

    /// <summary>
    /// Dividing by 10000 drops the last four digits: 210503 has a stage of its own, while 210101
    /// has none and falls back to play 21. An unknown play throws instead of giving a blank stage.
    /// Callers share the returned scene, so its Shades must not be changed in place.
    /// </summary>
    public static Scene Of(int guise) =>
        guises.TryGetValue(guise, out var own) ? own
        : plays.TryGetValue(guise / 10000, out var play) ? play
        : throw new InvalidOperationException($"Guise {guise} belongs to no play that has a stage. Add one to {nameof(Worlds)}.");
}
