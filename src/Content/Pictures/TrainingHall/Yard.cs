using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>The training yard: raked sand behind a tiled wall.</summary>
static class Yard
{
    const float WIDTH = Hall.SCENERY_WIDTH,
        HEIGHT = Hall.SCENERY_HEIGHT,
        WALL = 430,
        GROUND = 520;

    public static void Draw(Paper paper)
    {
        using (paper.At(0, 40))
            Outlook.Draw(paper, 170, WALL);
        paper.Lay(Box(0, GROUND, WIDTH, HEIGHT - GROUND), Stock.Printed(Hue.Of("#EBC48E"), Pattern.Waves, Hue.Of("#DFB27C"), 2), 0, 0);
        Wall(paper);
        var chance = new Chance(5);
        for (int i = 0; i < 40; i++)
            paper.Lay(
                Flower(chance.Between(0, WIDTH), chance.Between(GROUND + 30, HEIGHT), chance.Between(5, 9), 5, i * 17),
                Hue.Of("#F7A6BC"),
                1.5f,
                0.6f
            );
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, 1, 0, isRight))
            {
                Shrubs(paper, 830);
                StoneLantern(paper, 74, 812);
                Shrubs(paper, 1400);
            }
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), WIDTH / 2, 700, 800, 0.25f, 0.55f);
    }

    static void Wall(Paper paper)
    {
        paper.Lay(Box(-4, WALL, WIDTH + 8, GROUND - WALL), Hue.Card, 7);
        paper.Lay(Box(-4, GROUND - 32, WIDTH + 8, 34), Stock.Printed(Hue.Plum, Pattern.Lattice, Hue.Lilac, 0.7f), 3);
        for (float x = -8; x < WIDTH; x += 120)
            paper.Lay(Box(x, WALL, 16, GROUND - WALL + 4), Hue.Crimson, 4);
        paper.Lay(Box(-4, WALL - 22, WIDTH + 8, 32), Stock.Printed(Hue.Teal, Pattern.Scales, scale: 0.7f), 7);
        paper.Lay(Box(-4, WALL - 27, WIDTH + 8, 7), Stock.Gold, 2);
    }

    static void Shrubs(Paper paper, float y)
    {
        paper.Lay(Oval(-4, y - 30, 66, 56), Stock.Printed(Hue.Jade.Shade(0.2f), Pattern.Scales, scale: 0.6f), 6);
        paper.Lay(Oval(24, y, 62, 32), Stock.Printed(Hue.Jade, Pattern.Flowers, Hue.Of("#F7A6BC"), 0.6f), 6);
    }

    static void StoneLantern(Paper paper, float x, float y)
    {
        var stone = Hue.Lilac.Shade(0.2f);
        using (paper.At(x, y))
        {
            paper.Lay(Corners(-10, -50, 10, -50, 18, 14, -18, 14), stone, 4);
            paper.Lay(Box(-22, -84, 44, 38, 4), stone.Lit(0.2f), 4);
            paper.Lay(Box(-11, -76, 22, 22, 3), Hue.Of("#FFE08A"), 0);
            paper.Lay(Blob("-40,-82! -16,-98 0,-116! 16,-98 40,-82!"), stone.Shade(0.2f), 4);
            paper.Glow(0, -64, 56, Hue.Gold, 0.5f);
        }
    }
}
