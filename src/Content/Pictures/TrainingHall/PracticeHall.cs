/*
 * Paints the hall in layers that hide each other's edges: the view outside, the floor, both wings,
 * the roof, then banners and drum, and light over everything. Draw sets the order, and the other
 * methods each paint one layer. They share the heights LINTEL and FLOOR, so the opening between
 * screens and floor moves with these two numbers.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>The dojo's hall: sliding screens open on a morning sky, banners at both sides, and a floor of mats.</summary>
static class PracticeHall
{
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT,
        MIDDLE = WIDTH / 2,
        LINTEL = 380,
        FLOOR = 760;

    public static void Draw(Paper paper)
    {
        // The view starts 40 above the lintel so that the roof, which covers everything down to
        // LINTEL, overlaps it without a gap.
        Outlook.Draw(paper, LINTEL - 40, FLOOR);
        Floor(paper);
        // Wing knows only the left side. For the right one the paper is moved to the far edge and
        // mirrored, so that x still counts inwards. The banners are not drawn this way, since
        // their writing would come out reversed.
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, 1, 0, isRight))
                Wing(paper);
        Roof(paper);
        Banner(paper, 82, "心", Hue.Teal);
        Banner(paper, WIDTH - 82, "技", Hue.Crimson);
        using (paper.At(WIDTH - 104, FLOOR - 40))
            DrumOnStand(paper);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), MIDDLE, 640, 860, 0.3f, 0.6f);
    }

    static void Floor(Paper paper)
    {
        paper.Lay(Box(0, FLOOR, WIDTH, HEIGHT - FLOOR), Hue.Teal.Shade(0.3f), 0, 0);
        // Gives the floor its perspective: a column is 110 wide at FLOOR and grows by 0.3 for each
        // unit downwards, so 44 lower it is 123.2 wide.
        static float XAt(float column, float y) => MIDDLE + column * (110 + (y - FLOOR) * 0.3f);
        float top = FLOOR;
        // Rows grow deeper towards the viewer: 44, 68, 92 and so on. The loop ends once a row
        // starts at or below HEIGHT, so the last one may run off the picture.
        for (int row = 0; top < HEIGHT; row++)
        {
            float bottom = top + 44 + row * 24;
            // A mat is two columns wide, and odd rows start one column later, so the joints are
            // staggered like bricks. The columns reach beyond the picture's sides.
            for (int column = -5 + row % 2; column < 5; column += 2)
            {
                var (left, right) = (column + 0.03f, column + 1.97f);
                using var mat = Corners(
                    XAt(left, top),
                    top + 3,
                    XAt(right, top),
                    top + 3,
                    XAt(right, bottom),
                    bottom - 3,
                    XAt(left, bottom),
                    bottom - 3
                );
                var rush = Hue.Of((row + column / 2) % 2 == 0 ? "#D2C27A" : "#BDB86E");
                paper.Lay(mat, Stock.Printed(rush, Pattern.Stripes, rush.Shade(0.08f), 0.4f), 2);
            }
            top = bottom;
        }
        // The sill is laid after the mats, to cover their upper ends and whatever of the view
        // hangs below the horizon there.
        paper.Lay(Box(-4, FLOOR - 14, WIDTH + 8, 18), Props.Timber, 6);
    }

    static void Wing(Paper paper)
    {
        const float SCREEN = 190;
        paper.Lay(Box(-4, LINTEL, SCREEN, FLOOR - LINTEL - 12), Stock.Printed(Hue.Card, Pattern.Hemp, Hue.Peach.Lit(0.4f), 0.8f), 9);
        for (float y = LINTEL + 52; y < FLOOR - 20; y += 62)
            paper.Lay(Box(-4, y, SCREEN, 5), Props.Timber.Lit(0.2f), 1.5f, 0.8f);
        for (float x = 40; x < SCREEN; x += 48)
            paper.Lay(Box(x, LINTEL, 5, FLOOR - LINTEL - 12), Props.Timber.Lit(0.2f), 1.5f, 0.8f);
        // The post covers the screen's inner edge at x 186 and the last upright bar at 184; the
        // gold foot then covers the post's lower end.
        paper.Lay(Box(SCREEN - 16, LINTEL, 28, FLOOR - LINTEL + 6, 3), Hue.Crimson, 8);
        paper.Lay(Box(SCREEN - 19, FLOOR - 34, 34, 42, 3), Stock.Gold, 3);
    }

    static void Roof(Paper paper)
    {
        paper.Lay(Box(-4, 0, WIDTH + 8, LINTEL), Stock.Printed(Hue.Wine, Pattern.Lattice, Hue.Wine.Bright(0.1f), 1.2f), 8);
        // Beams at 90, 190 and 290; the bound keeps a further one from colliding with the lintel.
        for (float y = 90; y < LINTEL - 40; y += 100)
            paper.Lay(Box(-4, y, WIDTH + 8, 20), Props.Timber.Shade(0.2f), 6);
        paper.Trim(Box(-8, LINTEL - 26, WIDTH + 16, 32), Hue.Crimson, Stock.Gold, 3, 9);
        paper.Trim(Ticket(MIDDLE - 130, LINTEL - 58, 260, 88, 14), Stock.Printed(Hue.Night, Pattern.Clouds, scale: 0.7f), Stock.Gold, 5, 9);
        paper.Write("一芸入魂", MIDDLE, LINTEL + 4, 50, Stock.Gold, align: 0.5f, isSerif: true, lift: 2);
    }

    static void Banner(Paper paper, float x, string word, SKColor color)
    {
        using (paper.At(x, LINTEL + 8))
        {
            paper.Trim(
                Corners(-46, 0, 46, 0, 46, 200, 0, 172, -46, 200),
                Stock.Printed(color, Pattern.Waves, scale: 0.7f),
                Stock.Gold,
                3,
                8
            );
            paper.Lay(Circle(0, 80, 38), Hue.Cream, 3);
            // The word's y is 19 below the disc's middle at 80, because text stands on its
            // baseline and would otherwise sit too high.
            paper.Write(word, 0, 99, 52, color.Shade(0.3f), align: 0.5f, isSerif: true);
        }
    }

    static void DrumOnStand(Paper paper)
    {
        // side flips the sign of x, which makes the second leg the mirror image of the first. The
        // drum comes last and hides the tops of the legs.
        foreach (float side in new[] { -1f, 1 })
            paper.Lay(Corners(side * 30, 30, side * 48, 30, side * 72, 106, side * 52, 106), Props.Timber.Shade(0.2f), 5);
        paper.Lay(Box(-58, 80, 116, 12), Props.Timber, 3);
        using (paper.At(0, 0, 0.78f))
            Props.Drum(paper);
    }
}
