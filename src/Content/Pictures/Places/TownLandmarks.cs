/*
 * Paints the shop, the lantern hall, the school and the forge, and the boards that hang over their
 * doors. The coordinates are fixed, with the ground at y 0 and up being negative, and each call to
 * the paper covers what was laid before, so the order of the lines is the order of depth. Shop and
 * Smithy start from a House without a door and put their own fronts over it. TownPieces gives each
 * picture its area; what is drawn beyond that area is lost, so a building that grows needs a
 * larger one there.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The four buildings at the square that can be entered. Each stands centred on 0,0.</summary>
static class TownLandmarks
{
    static readonly SKColor dark = Hue.Of("#5A2438"),
        glass = Hue.Of("#FFE59A"),
        cream = Hue.Of("#FFF3DA");

    /// <summary>A wide shop with a striped awning and a full window.</summary>
    public static void Shop(Paper paper)
    {
        // Both houses draw from this one Chance, the tall one first, so a change to the tall house
        // also changes the windows and chimney of the wide one.
        var chance = new Chance(12);
        // The tall house spans -30 to 98 and the wide one, laid over it, -130 to 26. That leaves
        // 26 to 98 free for the entrance, which spans 30 to 82.
        using (paper.At(34, 0))
            new House(128, 254, Hue.Of("#F6D9B8"), Hue.Of("#2C7F86"), Gable.Peak, HasDoor: false).Draw(paper, chance);
        using (paper.At(-52, 0))
            new House(156, 186, Hue.Of("#FFE6C4"), Hue.Of("#246F78"), Gable.Broad, HasDoor: false, IsTimbered: true).Draw(paper, chance);
        // The frame and its glass cover the house windows that lie behind them.
        paper.Lay(Shape.Box(-118, -84, 132, 84), Hue.Of("#8C4A44"), 2);
        paper.Lay(Shape.Box(-110, -76, 116, 58), glass, 0, light: 0.35f);
        for (int i = 0; i < 6; i++)
        {
            // Six goods stand 18 apart, from -98 to -8, all with their feet at -20, just above the
            // lower edge of the glass. Even places get a shape of glass, odd ones a plain box.
            float x = -98 + i * 18;
            var color = chance.Pick([Hue.Of("#C8434A"), Hue.Of("#2C7F86"), Hue.Of("#7A4B96"), Hue.Of("#E08A1E")]);
            if (i % 2 == 0)
                paper.Lay(
                    Shape.Blob($"{x - 7},-20! {x - 9},-34 {x - 3},-40! {x - 3},-47! {x + 3},-47! {x + 3},-40! {x + 9},-34 {x + 7},-20!"),
                    Stock.Glass(color, 0.8f),
                    2
                );
            else
                paper.Lay(Shape.Box(x - 8, -38, 16, 18, 2), color, 2);
            paper.Flat(Shape.Box(x - 9, -74, 2, 54), Hue.Of("#8C4A44").Fade(0.5f));
        }
        paper.Glow(-52, -46, 90, Hue.Of("#FFC35A"), 0.5f);
        // Stripes are 17.5 wide at the top but set 18.6 apart at the bottom, so the awning fans
        // out: -122 to 18 above, -125 to about 24 below. Each is 19 wide at the bottom and
        // overlaps the next a little, which leaves no slits.
        for (int i = 0; i < 8; i++)
            paper.Lay(
                Shape.Blob(
                    $"{-122 + i * 17.5f},-112! {-104.5f + i * 17.5f},-112! {-106 + i * 18.6f},-76! {-115 + i * 18.6f},-68 {-125 + i * 18.6f},-76!"
                ),
                i % 2 == 0 ? Hue.Of("#D9434A") : cream,
                5
            );
        Entrance(paper, 56, 66, Hue.Of("#2C7F86"));
    }

    /// <summary>The hall of the calling lanterns: three curved roofs, the great lantern in its gate.</summary>
    public static void LanternHall(Paper paper)
    {
        SKColor wall = Hue.Of("#F2DCE8"),
            roof = Hue.Of("#7A4B96"),
            red = Hue.Of("#C8434A");
        // Storeys go from the ground up. The wall of each upper one hides the middle of the roof
        // below, together with its gold ridge, so only the top ridge stays in sight.
        foreach (var (foot, half, high) in new[] { (0f, 104f, 146f), (-146f, 78f, 84f), (-238f, 52f, 66f) })
        {
            paper.Lay(Shape.Box(-half, foot - high, half * 2, high + 3), wall, 7, light: 0.2f);
            // Five posts, the last flush with the wall: for a half width of 104 the step is 50 and
            // they start at -104, -54, -4, 46 and 96. The limit leaves 2 of slack for rounding.
            for (float x = -half; x <= half - 6; x += (half * 2 - 8) / 4)
                paper.Lay(Shape.Box(x, foot - high, 8, high + 3), red, 2);
            // The ground floor, with its foot at 0, gets no round lamps because the gate fills it.
            if (foot < 0)
                for (int i = -1; i <= 1; i++)
                {
                    paper.Lay(Shape.Circle(i * half * 0.5f, foot - high * 0.42f, 12), red.Shade(0.3f), 1);
                    paper.Lay(Shape.Circle(i * half * 0.5f, foot - high * 0.42f, 9.5f), glass, 0, light: 0.3f);
                    paper.Glow(i * half * 0.5f, foot - high * 0.42f, 34, Hue.Of("#FFB84E"), 0.5f);
                }
            float eave = foot - high,
                wide = half + 34;
            // The shadow must come before the roof, whose lower edge then covers most of it and
            // leaves only a dark seam on the wall.
            paper.Cast(Shape.Box(-half, eave, half * 2, 16), 8);
            paper.Lay(
                Shape.Blob(
                    $"{-wide},{eave - 6}! {-wide - 8},{eave - 20}! {-half * 0.7f},{eave - 18} {-half * 0.42f},{eave - 52}! {half * 0.42f},{eave - 52}! {half * 0.7f},{eave - 18} {wide + 8},{eave - 20}! {wide},{eave - 6}! {half * 0.6f},{eave + 12} 0,{eave + 14} {-half * 0.6f},{eave + 12}"
                ),
                Stock.Printed(roof, Pattern.Scales, roof.Shade(0.24f), 0.8f),
                9,
                light: 0.2f
            );
            paper.Lay(Shape.Box(-half * 0.46f, eave - 58, half * 0.92f, 9, 3), Stock.Gold, 3);
        }
        // The spire starts at -352, within reach of the top roof's ridge, and ends at -404. The
        // picture's area ends at -420, so there is little room to raise it.
        paper.Lay(Strip.Of("0,-352 0,-404", 5, 1), Stock.Gold, 3);
        // The rings narrow towards the top: 15.6, 13.2 and 11.
        foreach (float y in new[] { -362f, -374, -385 })
            paper.Lay(Shape.Oval(0, y, 11 + (y + 385) * 0.2f, 3), Stock.Gold, 1);
        // The gate stands open: light falls out.
        paper.Lay(Shape.Blob("-46,3! -46,-86 0,-112 46,-86 46,3!"), red.Shade(0.42f), 2);
        paper.Lay(Shape.Blob("-38,3! -38,-82 0,-102 38,-82 38,3!"), Hue.Of("#FFD27A"), 0, light: 0.5f);
        // Within it hangs the great lantern.
        for (int i = 0; i < 9; i++)
            paper.Lay(
                Strip.Of([new SKPoint(0, -48), new SKPoint(MathF.Cos(i * 0.7f) * 64, -48 + MathF.Sin(i * 0.7f) * 64)], [0, 7]),
                Hue.Of("#FFE7A8").Fade(0.6f),
                0,
                0
            );
        // The cord ends at -84, where the lantern's body begins; the dark cap, laid later from -90
        // to -82, hides the joint.
        paper.Line(Shape.Curve("0,-100 0,-84"), dark, 3);
        paper.Lay(
            Shape.Blob("-14,-84! 14,-84! 29,-68 33,-49 29,-30 14,-14! -14,-14! -29,-30 -33,-49 -29,-68"),
            Hue.Of("#F0613E"),
            6,
            light: 0.3f
        );
        for (int i = 0; i < 5; i++)
            paper.Line(Shape.Curve($"-31,{-74 + i * 12.5f} 0,{-71 + i * 12.5f} 31,{-74 + i * 12.5f}"), Hue.Of("#C23F3A").Fade(0.6f), 1.4f);
        paper.Lay(Shape.Star(0, -49, 19, 5, 0.5f), Stock.Gold, 2);
        paper.Lay(Shape.Box(-15, -90, 30, 8, 2), dark, 2);
        paper.Lay(Shape.Box(-15, -17, 30, 8, 2), dark, 2);
        // The glow is laid last, so that it brightens lantern, gate and wall together.
        paper.Glow(0, -50, 120, Hue.Of("#FFB84E"), 0.5f);
    }

    /// <summary>The school of arms behind its gate.</summary>
    public static void Dojo(Paper paper)
    {
        SKColor wall = Hue.Of("#FBEBD0"),
            roof = Hue.Of("#3C5E74"),
            post = Hue.Of("#6E3F3A");
        paper.Lay(Shape.Box(-134, -128, 268, 131), wall, 7);
        // Seven posts stand 43.3 apart, which leaves 35.3 between two of them for a door of 31.
        // The doors below use the same step; change both together.
        for (int i = 0; i <= 6; i++)
            paper.Lay(Shape.Box(-134 + i * 43.3f, -128, 8, 131), post, 2);
        for (int i = 0; i < 6; i++)
        {
            // Paper doors, with somebody's shadow behind one.
            float x = -122 + i * 43.3f;
            paper.Lay(Shape.Box(x, -104, 31, 104), Hue.Of("#FFE9B4"), 0, light: 0.25f);
            // The bars lie at 26, 52 and 78 and split the height of 104 into four equal fields.
            for (int bar = 1; bar < 4; bar++)
                paper.Flat(Shape.Box(x, -104 + bar * 26, 31, 1.8f), post.Fade(0.7f));
            // The upright is 1.8 wide, so 14.6 puts its middle at 15.5, half of the door.
            paper.Flat(Shape.Box(x + 14.6f, -104, 1.8f, 104), post.Fade(0.7f));
            if (i == 4)
                paper.Flat(
                    Shape.Blob(
                        $"{x + 2},0! {x + 6},-44 {x + 11},-52 {x + 9},-64 {x + 15},-72 {x + 21},-64 {x + 19},-52 {x + 28},-46! {x + 29},0!"
                    ),
                    Hue.Of("#B9784E").Fade(0.55f)
                );
        }
        paper.Glow(0, -52, 150, Hue.Of("#FFC35A"), 0.42f);
        paper.Cast(Shape.Box(-134, -134, 268, 18), 9);
        paper.Lay(
            Shape.Blob("-178,-116! -186,-132! -120,-136 -84,-196! 84,-196! 120,-136 186,-132! 178,-116! 90,-106 0,-104 -90,-106"),
            Stock.Printed(roof, Pattern.Scales, roof.Shade(0.26f), 0.9f),
            10,
            light: 0.2f
        );
        paper.Lay(Shape.Blob("-92,-194! 0,-208 92,-194! 92,-206! 0,-222 -92,-206!"), roof.Shade(0.3f), 4);
        // Multiplying each x by side mirrors the ornament, so one outline serves both ends of the
        // ridge.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Shape.Blob($"{side * 82},-200! {side * 104},-214 {side * 98},-238! {side * 90},-220 {side * 76},-214!"),
                Stock.Gold,
                3
            );
        // The gate in front.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side * 56 - 6, -78, 12, 84, 1), Hue.Of("#B5303C"), 5);
        // The beam follows the gate's posts to cover their tops at -78.
        paper.Lay(Shape.Blob("-86,-72! 0,-66 86,-72! 92,-88! 0,-80 -92,-88!"), Hue.Of("#B5303C"), 5);
        paper.Lay(Shape.Box(-64, -56, 128, 8, 1), Hue.Of("#B5303C"), 3);
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Shape.Box(side * 108 - 3, -62, 6, 66, 1), post, 4);
            paper.Lay(Strip.Of([new SKPoint(side * 108 - 22, -56), new SKPoint(side * 108 + 22, -56)], [4, 4]), Hue.Of("#D9B07A"), 3);
            paper.Lay(Shape.Oval(side * 108, -72, 11, 12), Hue.Of("#E3C08C"), 3);
        }
    }

    /// <summary>The forge: broad chimney, open front, fire.</summary>
    public static void Smithy(Paper paper)
    {
        var chance = new Chance(44);
        SKColor stone = Hue.Of("#D9A68E");
        paper.Lay(
            Shape.Blob("58,-150! 66,-318! 116,-318! 124,-150!"),
            Stock.Printed(Hue.Of("#B0645A"), Pattern.Checks, Hue.Of("#A2564E"), 0.6f),
            7
        );
        paper.Lay(Shape.Box(58, -328, 66, 14, 2), Hue.Of("#7E4450"), 4);
        // The house reaches to 13 and the stone front starts at -2, so the front, laid next, hides
        // the seam between them.
        using (paper.At(-60, 0))
            new House(146, 176, Hue.Of("#F0C9A0"), Hue.Of("#A8345C"), Gable.Peak, HasDoor: false, IsTimbered: true).Draw(paper, chance);
        paper.Lay(Shape.Box(-2, -134, 134, 137), Stock.Printed(stone, Pattern.Checks, stone.Shade(0.06f), 0.9f), 7);
        paper.Lay(Shape.Blob("8,3! 8,-70 64,-108 120,-70 120,3!"), Hue.Of("#4A2036"), 2);
        // The fire is two nested flames, orange from 30 to 98 and yellow from 44 to 84, and so
        // must follow the dark opening that they burn in.
        paper.Lay(Shape.Blob("34,-2! 30,-32 44,-44 48,-66 64,-46 78,-70 84,-42 98,-30 94,-2!"), Hue.Of("#F0762E"), 0, light: 0.2f);
        paper.Lay(Shape.Blob("46,-2! 44,-24 56,-30 62,-50 72,-30 84,-24 82,-2!"), Hue.Of("#FFD45E"), 0);
        paper.Glow(64, -30, 130, Hue.Of("#FF9A3C"), 0.8f);
        // The small roof lies between -120 and -92 and so covers the peak of the opening at -108.
        paper.Lay(
            Shape.Blob("-22,-120! 146,-120! 160,-92! -30,-92!"),
            Stock.Printed(Hue.Of("#8E2F46"), Pattern.Scales, Hue.Of("#7A2239"), 0.8f),
            8
        );
        // Anvil and hammer.
        using (paper.At(-46, 4))
        {
            paper.Lay(Shape.Box(-17, -26, 34, 26, 3), Hue.Of("#8A5240"), 4);
            paper.Lay(Shape.Blob("-40,-46! 26,-50! 30,-40! 12,-34 14,-26! -14,-26! -12,-36 -26,-38"), Hue.Of("#7C7394"), 4, light: 0.3f);
            paper.Lay(Strip.Of("-4,-50 22,-74", 3, 3), Hue.Of("#A8623E"), 3);
            // The head spans -14 to 6 and -60 to -48, so -4,-54 is its own middle: it tilts in
            // place. Move the pivot along with the box.
            paper.Lay(Shape.Box(-14, -60, 20, 12, 2).Turned(-40, -4, -54), Hue.Of("#5E5878"), 3);
        }
    }

    /// <summary>
    /// Here x is the door's middle and high the height at which its sides end; the arch rises 16
    /// more.
    /// </summary>
    static void Entrance(Paper paper, float x, float high, SKColor color)
    {
        paper.Lay(Shape.Blob($"{x - 26},3! {x - 26},{-high} {x},{-high - 16} {x + 26},{-high} {x + 26},3!"), dark, 2);
        paper.Lay(Shape.Blob($"{x - 21},3! {x - 21},{-high + 2} {x},{-high - 10} {x + 21},{-high + 2} {x + 21},3!"), glass, 0, light: 0.4f);
        // Three strips of 14 at a step of 15 leave narrow slits between them. They end at 26 above
        // high's foot line for a door of 66 less 40, that is at y -40, so light shows below.
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Box(x - 22 + i * 15, -high - 8, 14, 34, 1), Stock.Printed(color, Pattern.Waves, color.Lit(0.16f), 0.5f), 2);
        paper.Glow(x, -20, 60, Hue.Of("#FFC35A"), 0.5f);
    }

    /// <summary>The board over a door.</summary>
    public static void Sign(Paper paper, string name, SKColor color)
    {
        // The board grows with its text, measured at 22, the size that Write uses below. The
        // pictures in TownPieces are 180 wide and the gold rim adds 3 on each side, so a name may
        // measure 144 at most.
        float width = Lettering.Width(name, 22, true) + 30;
        paper.Lay(Shape.Plate(-width / 2 - 3, -21, width + 6, 42, 8), Stock.Gold, 6);
        paper.Lay(Shape.Plate(-width / 2, -18, width, 36, 7), color, 0);
        paper.Write(name, 0, 8, 22, cream, 0.5f, isSerif: true, border: color.Shade(0.5f), rim: 1.4f);
    }
}
