/*
 * Builds the decoration that hangs before the closed curtain, one method for each look, chosen by
 * Build. The parts are placed around the stage's centre and animated through the given DrawScore,
 * mostly with Repeat or Sway. Their periods fit into ROUND, two seconds, so the picture is the
 * same when the waiting loop jumps back. Offsets between the copies keep them from moving in step.
 * Showing, hiding and flying in or out are left to the caller.
 */
using System.Numerics;
using Orvane.UI;
using static Orvane.Gacha.DrawScore;
using static Orvane.Gacha.GachaPictures;

namespace Orvane.Gacha;

/// <summary>The five decorations of the closed curtain. Each moves in rounds, so that it can wait for the swipe without a seam.</summary>
static class DrawOpenings
{
    public static RectTransform Build(BeginningFirst opening, DrawScore score) =>
        opening switch
        {
            BeginningFirst.PART1 => Lanterns(score),
            BeginningFirst.PART2 => Blossoms(score),
            BeginningFirst.PART3 => Sea(score),
            BeginningFirst.PART4 => Moonlight(score),
            _ => Fireworks(score),
        };

    static RectTransform Lanterns(DrawScore score)
    {
        var all = Stack.Free("Lanterns");
        // The index shifts each lantern by another 0.3 seconds, from 0 to 1.5, which stays within
        // one round.
        foreach (var (i, (x, y)) in new[] { (-270, 520), (-185, 690), (-100, 790), (100, 790), (185, 690), (270, 520) }.Index())
            all.With(score.Sway(Prop("Lantern").Hanging().Placed(x, y, 1.2f), -3, 3, i * 0.3f));
        return all;
    }

    static RectTransform Blossoms(DrawScore score)
    {
        var petals = new ParticleRecipe
        {
            Sprites = [PaperScraps.Petal],
            Colors = [Theme.Cream, Theme.Cream with { G = 0.78f }],
            Rate = 16,
            Area = new Vector2(640, 240),
            Life = (3, 4),
            Speed = (120, 190),
            Size = (18, 30),
            Direction = -100,
            Sway = (10, 30),
            Spin = (-90, 90),
            Tumble = (90, 240),
        };
        var all = Stack.Free("Blossoms", Particles(petals, 300));
        foreach (var (i, (side, y)) in new[] { (-1, 350), (1, 280), (-1, 30), (1, -50) }.Index())
        {
            // The first two branches are full size and the lower two smaller. Those on the right
            // are mirrored, so that the pivot at the branch's left edge lies on the outer side
            // there as well.
            var branch = Prop("Branch").Placed(side * 370, y, i < 2 ? 1 : 0.75f, isMirrored: side > 0);
            branch.Rect.Pivot = new Vector2(0, 0.7f);
            all.With(score.Sway(branch, -3, 3, i * 0.5f));
        }
        return all;
    }

    static RectTransform Sea(DrawScore score)
    {
        // The first wave is added before the fish and the other two after them, so the fish leap
        // from between the waves.
        var all = Stack.Free("Sea", Wave(-70, 0));
        for (int i = 0; i < 2; i++)
        {
            float x = i == 0 ? -190 : 190;
            all.With(
                score.Repeat(
                    Prop("Fish"),
                    clip =>
                        clip.MoveX("", (0, x + 90), (ROUND, x - 90))
                            .MoveY("", (0, -190), (ROUND / 2, 320, Ease.OutQuad), (ROUND, -190, Ease.InQuad))
                            .Turn("", (0, -80), (ROUND, 80))
                            .Scale("", (0, 0), (0.1f, 1), (ROUND - 0.1f, 1), (ROUND, 0)),
                    i
                )
            );
        }
        return all.With(Wave(-150, 1), Wave(-230, 0.4f));

        Image Wave(float y, float offset) => score.Repeat(Prop("Wave").Placed(0, y), clip => clip.MoveX("", ToAndFro(-60, 60)), offset);
    }

    static RectTransform Moonlight(DrawScore score)
    {
        var all = Stack.Free("Moonlight", Prop("Moon").Placed(-130, 270));
        foreach (var (i, (x, y)) in new[] { (-200, 140), (190, 340), (210, -60) }.Index())
            all.With(score.Repeat(Prop("Cloud").Placed(x, y), clip => clip.MoveX("", ToAndFro(x - 14, x + 14)), i * 0.7f));
        foreach (var (i, (x, y)) in new[] { (-120, 280), (130, 190), (250, 70), (-220, -30) }.Index())
            all.With(
                score.Repeat(
                    Prop("Crane").Placed(x, y, 0.9f),
                    clip => clip.MoveY("", ToAndFro(y - 22, y + 22)).Turn("", ToAndFro(5, -9)),
                    i * 0.5f
                )
            );
        return all;
    }

    static RectTransform Fireworks(DrawScore score)
    {
        var all = Stack.Free("Fireworks");
        foreach (var (i, (x, y)) in new[] { (-170, 300), (190, 10), (160, 330), (-190, -30), (0, 150) }.Index())
            all.With(
                score.Repeat(
                    Prop("Firework").Placed(x, y),
                    clip => clip.Scale("", (0, 0), (1.2f, 1.25f, Ease.OutQuart)).Alpha("", (1.1f, 1), (1.7f, 0), (ROUND, 0)),
                    i * 0.4f
                )
            );
        return all;
    }
}
