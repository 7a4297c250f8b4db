/*
 * Draws houses of card: House paints a single one, and Street.Row fills a stretch of ground with
 * them. House.Draw works from back to front, chimney, wall, timbers, openings and roof, so that
 * each later layer hides the loose ends of those before it. The ground is y 0 and heights run to
 * negative y, so the wall's top is at -Height. One Chance runs through a whole row and through the
 * parts of each house: a draw that is added, dropped or moved changes whatever is drawn after it.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>
/// Street.Row casts a number from Below(4) to this type, so the members must stay numbered from 0
/// without gaps. A new one appears in the rows only when that 4 grows too, and House.Cover gives it
/// the stepped outline until it has an arm of its own.
/// </summary>
enum Gable
{
    Peak,
    Broad,
    Bell,
    Steps,
}

/// <summary>A house of card with lit windows. It stands centred on 0,0.</summary>
/// <param name="Haze">How much of the evening lies between: 0 near, 1 gone.</param>
sealed record House(
    float Width,
    float Height,
    SKColor Wall,
    SKColor Roof,
    Gable Gable = Gable.Peak,
    float Haze = 0,
    bool HasDoor = true,
    bool IsTimbered = false
)
{
    static readonly SKColor evening = Hue.Of("#F3A98A"),
        lamp = Hue.Of("#FFE59A"),
        beam = Hue.Of("#8A5346");

    float Left => -Width / 2;

    SKColor Far(SKColor color) => color.Mix(evening, Haze);

    public void Draw(Paper paper, Chance chance)
    {
        float rise = Width * chance.Between(0.46f, 0.62f);
        // The chimney goes first because its foot must vanish behind wall and roof. With a rise of
        // 50 it starts 21 above the wall's top and, being 50 long, ends 29 below it.
        if (chance.Is(0.6f))
            Chimney(paper, Left + Width * chance.Between(0.6f, 0.74f), -Height - rise * 0.42f);
        paper.Lay(Shape.Box(Left, -Height, Width, Height + 3, 1.5f), Far(Wall), 7, light: 0.17f);
        // Timbers, base band and shadow are drawn wider than the wall and are cut to its outline
        // here; without the clip they would stick out at the sides.
        using (paper.Within(Shape.Box(Left, -Height, Width, Height + 3)))
        {
            if (IsTimbered)
                Beams(paper);
            paper.Lay(Shape.Box(Left - 4, -9, Width + 8, 16), Far(Wall.Shade(0.22f)), 1.5f);
            // The eaves keep the light off the wall.
            paper.Cast(Shape.Box(Left - 20, -Height - 30, Width + 40, 38), 9, 0.5f);
        }
        Openings(paper, chance);
        Cover(paper, rise);
    }

    void Chimney(Paper paper, float x, float y)
    {
        paper.Lay(Shape.Box(x, y, Width * 0.085f + 5, 50), Far(Hue.Of("#B0645A")), 4);
        paper.Lay(Shape.Box(x - 3, y - 5, Width * 0.085f + 11, 8, 1), Far(Hue.Of("#7E4450")), 2);
    }

    void Beams(Paper paper)
    {
        // The spacing is rounded so that posts fall on both edges: a width of 156 gives 3 fields
        // of 52 and posts at -78, -26, 26 and 78. The 1 added to the loop's end keeps the last
        // post when the sum of floats comes out slightly too large.
        float step = Width / MathF.Max(2, MathF.Round(Width / 46));
        for (float x = Left; x <= Left + Width + 1; x += step)
            paper.Lay(Shape.Box(x - 2.5f, -Height, 5, Height), Far(beam), 1.2f, 0.8f);
        for (float y = -Height + 58; y < -30; y += 58)
            paper.Lay(Shape.Box(Left, y, Width, 5), Far(beam), 1.2f, 0.8f);
    }

    void Openings(Paper paper, Chance chance)
    {
        // One opening for about 43 across and 58 up, but at least one each way. A house of 156 x
        // 186 gets 3 columns and 3 rows, with middles at -52, 0 and 52. Without a door the column
        // is -1, which matches none.
        int columns = Math.Max(1, (int)(Width / 43)),
            rows = Math.Max(1, (int)(Height / 58)),
            door = HasDoor ? chance.Below(columns) : -1;
        float gap = Width / columns;
        for (int row = 0; row < rows; row++)
        for (int column = 0; column < columns; column++)
        {
            float x = Left + gap * (column + 0.5f),
                y = -Height + 24 + row * (Height - 22) / rows;
            // The door takes the place of a window in the lowest row. Below a height of 88 it
            // shrinks to half of the wall, so that it stays under the roof.
            if (row == rows - 1 && column == door)
                Door(paper, x, Math.Min(44, Height * 0.5f));
            else
                Window(paper, x, y, chance);
        }
    }

    void Door(Paper paper, float x, float high)
    {
        paper.Lay(
            Shape.Blob($"{x - 16},2! {x - 16},{-high + 8} {x},{-high - 7} {x + 16},{-high + 8} {x + 16},2!"),
            Far(Wall.Shade(0.35f)),
            1
        );
        paper.Lay(
            Shape.Blob($"{x - 12.5f},2! {x - 12.5f},{-high + 10} {x},{-high - 2} {x + 12.5f},{-high + 10} {x + 12.5f},2!"),
            Stock.Printed(Far(Roof.Shade(0.42f)), Pattern.Stripes, Far(Roof.Shade(0.52f)), 0.5f),
            0
        );
        paper.Flat(Shape.Circle(x + 7, -high * 0.42f, 1.8f), Hue.Gold);
    }

    void Window(Paper paper, float x, float y, Chance chance)
    {
        bool isLit = chance.Is(0.82f);
        // Lit glass skips Far and keeps its full colour at any distance; only its glow fades with
        // Haze.
        var glass = isLit ? lamp : Far(Hue.Of("#6F5490"));
        paper.Lay(
            Shape.Blob($"{x - 12.5f},{y + 31}! {x - 12.5f},{y + 6} {x},{y - 5.5f} {x + 12.5f},{y + 6} {x + 12.5f},{y + 31}!"),
            Far(Wall.Shade(0.3f)),
            0.8f
        );
        paper.Lay(
            Shape.Blob($"{x - 10},{y + 30}! {x - 10},{y + 7} {x},{y - 2.5f} {x + 10},{y + 7} {x + 10},{y + 30}!"),
            glass,
            0,
            0.8f,
            0.34f
        );
        paper.Flat(Shape.Box(x - 1, y - 2, 2, 32), Far(Wall.Shade(0.42f)));
        paper.Flat(Shape.Box(x - 10, y + 13, 20, 2), Far(Wall.Shade(0.42f)));
        // The chance is asked before Haze, so a far house uses up the same draw here as a near
        // one.
        if (chance.Is(0.4f) && Haze < 0.3f)
        {
            for (int i = -2; i <= 2; i++)
                paper.Lay(
                    Shape.Flower(x + i * 5.4f, y + 27 - (i & 1) * 3, 4.6f, 5, i * 20),
                    Far(i % 2 == 0 ? Hue.Rose : Hue.Of("#FFB9C4")),
                    0.8f,
                    0.6f
                );
        }
        paper.Lay(Shape.Box(x - 15, y + 30, 30, 5, 1), Far(Roof.Lit(0.2f)), 1.6f);
        if (isLit)
            paper.Glow(x, y + 15, 34, Hue.Of("#FFB84E"), 0.36f * (1 - Haze));
    }

    void Cover(Paper paper, float rise)
    {
        float over = 10 + Width * 0.03f,
            left = Left - over,
            right = -left,
            eave = -Height + 9,
            top = -Height - rise;
        // Each outline runs from the left eave over the top to the right eave and is mirrored
        // about x 0. The eave lies 9 below the wall's top, which hides the wall's upper edge.
        string outline = Gable switch
        {
            Gable.Peak => $"{left},{eave}! 0,{top}! {right},{eave}!",
            Gable.Broad =>
                $"{left},{eave}! {Left + Width * 0.2f},{top + rise * 0.28f}! {-Left - Width * 0.2f},{top + rise * 0.28f}! {right},{eave}!",
            Gable.Bell =>
                $"{left - 4},{eave + 2}! {Left * 0.42f},{-Height - rise * 0.44f} 0,{top - rise * 0.24f}! {-Left * 0.42f},{-Height - rise * 0.44f} {right + 4},{eave + 2}!",
            _ =>
                $"{left},{eave}! {Left + 4},{top + rise * 0.55f}! {Left * 0.56f},{top + rise * 0.5f}! {Left * 0.5f},{top + rise * 0.12f}! 0,{top - 4}! {-Left * 0.5f},{top + rise * 0.12f}! {-Left * 0.56f},{top + rise * 0.5f}! {-Left - 4},{top + rise * 0.55f}! {right},{eave}!",
        };
        paper.Lay(Shape.Blob(outline), Stock.Printed(Far(Roof), Pattern.Scales, Far(Roof.Shade(0.24f)), 0.78f), 8, 1.8f, 0.2f);
        paper.Lay(Shape.Box(left, eave - 3, right - left, 6, 2), Far(Roof.Lit(0.25f)), 3);
        // The pattern "Bell or Peak" is one test, so the Haze limit holds for both. The ball sits
        // on the tip, which for the bell is 0.24 of the rise above top.
        if (Gable is Gable.Bell or Gable.Peak && Haze < 0.5f)
            paper.Lay(Shape.Circle(0, Gable == Gable.Bell ? top - rise * 0.24f : top, 3.4f), Stock.Gold, 1.5f);
    }
}

/// <summary>Rows of houses, each a little different from its neighbour.</summary>
static class Street
{
    static readonly SKColor[] walls = [.. "#FFE6C4 #F9CFA4 #F3DCE0 #FFD9B0 #E9E0C8 #F7C9B4".Split(' ').Select(Hue.Of)];
    static readonly SKColor[] roofs = [.. "#C8434A #2C7F86 #7A4B96 #E0803C #A8345C #3E6C9E".Split(' ').Select(Hue.Of)];

    /// <param name="gapFrom">Nothing is built between these two.</param>
    public static void Row(
        Paper paper,
        float from,
        float to,
        float ground,
        float least,
        float most,
        float haze,
        Chance chance,
        float gapFrom = 0,
        float gapTo = 0
    )
    {
        int color = chance.Below(roofs.Length);
        for (float x = from; x < to; )
        {
            float width = chance.Between(least, most);
            // A house that would touch the gap is dropped and the row goes on at its far end.
            // There x is no longer less than gapTo, so the test can't hold again and the loop
            // moves on.
            if (x + width > gapFrom && x < gapTo)
            {
                x = gapTo;
                continue;
            }
            // Adds 1 to 5 to an index into 6 roofs, so neighbours never share a roof colour: after
            // 4, a draw of 3 gives 8 % 6 = 2.
            color = (color + 1 + chance.Below(roofs.Length - 1)) % roofs.Length;
            var house = new House(
                width,
                width * chance.Between(0.72f, 1.28f),
                chance.Pick(walls),
                roofs[color],
                (Gable)chance.Below(4),
                haze,
                IsTimbered: chance.Is(0.35f)
            );
            using (paper.At(x + width / 2, ground + chance.Between(-5, 5)))
                house.Draw(paper, chance);
            // Neighbours overlap by up to 4 or stand up to 12 apart. The loop tests only the left
            // edge, so the last house may reach beyond "to".
            x += width + chance.Between(-4, 12);
        }
    }
}
