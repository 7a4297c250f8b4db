/*
 * Draws the ball and what happens to it, and writes the matching tracks into the DrawScore it is
 * given. Charged and Thunder serve the beginning, where the ball hangs in its foil; Opened serves
 * the introduction, where it bursts. The foil drives the rest: its name picks the props and its
 * number sets counts, sizes and sounds. The methods return parts that the caller must put on the
 * stage, while their tracks are already written by then.
 */
using System.Numerics;
using Orvane.UI;
using static Orvane.Gacha.DrawScore;
using static Orvane.Gacha.GachaPictures;

namespace Orvane.Gacha;

/// <summary>The confetti ball behind the curtain. Thunder covers it with foil, and the foil tells how good the draw is.</summary>
static class DrawBall
{
    /// <summary>Also the suffix of the props' names.</summary>
    public enum Foil
    {
        /// <summary>
        /// The order matters, because the numbers 0, 1 and 2 are used in sums and as indexes: they
        /// give the bolts, beams, sizes and particle rates, and pick the sound from the strengths.
        /// </summary>
        Copper,
        Silver,
        Gold,
    }

    /// <summary>The height of the ball's centre.</summary>
    public const float Y = 190;
    const float RADIUS = 166,
        BOLT_INTERVAL = 0.25f;

    static readonly string[] strengths = ["small", "middle", "big"];

    /// <summary>Two halves that are hinged at the top, on a cord.</summary>
    public static RectTransform Ball(Foil? foil)
    {
        // The cord is 600 long and centred 290 above the ball's top edge, so its lower end reaches
        // 10 into the ball.
        var cord = Images.Empty(5, 600).Placed(0, RADIUS + 290);
        cord.Color = Theme.Gold;
        return Stack.Free("Ball", cord, Half("Left", false), Half("Right", true));

        RectTransform Half(string name, bool isMirrored)
        {
            // Without a foil the name is just "Ball", which is the plain ball before the thunder.
            var half = Prop("Ball" + foil).Placed(0, 0, isMirrored: isMirrored);
            // The upper right corner becomes the pivot and lies on the hinge. Mirroring flips the
            // right half around the same point, so the two halves meet there. Opened turns them by
            // the names "Left" and "Right", which must stay in step with its paths.
            half.Rect.Pivot = Vector2.One;
            return Stack.Free(name, half).Placed(0, RADIUS);
        }
    }

    /// <summary>One, two or three bolts, a quarter of a second apart.</summary>
    public static RectTransform Thunder(DrawScore score, Foil foil, float at)
    {
        score.Sound("se_gacha_thunder_" + strengths[(int)foil], at);
        var all = Stack.Free("Thunder");
        // Gold strikes at 0, 0.25 and 0.5 seconds after the start, at -38, 42 and 0 degrees;
        // copper has just the first of these. Each bolt brings its own flash, but the sound is
        // played once.
        for (int i = 0; i <= (int)foil; i++)
            all.With(Bolt(score, foil, at + i * BOLT_INTERVAL, 0, Y, new[] { -38, 42, 0 }[i]), score.Flash(at + i * BOLT_INTERVAL, 0.45f));
        return all;
    }

    public static Image Bolt(DrawScore score, Foil foil, float at, float x, float y, float angle)
    {
        var bolt = Prop("Bolt" + foil).Placed(x, y, 1.1f);
        // With the pivot at the lower edge, x and y name the point that is struck, and turning the
        // bolt doesn't move it.
        bolt.Rect.Pivot = new Vector2(0.5f, 0);
        score.Play(bolt, clip => clip.Turn("", (0, angle)).Alpha("", (at + 0.25f, 1), (at + 0.45f, 0)));
        return score.During(bolt, at, at + 0.45f);
    }

    /// <summary>The ball in its foil: it springs up with its halo, and shivers more and more.</summary>
    public static RectTransform Charged(DrawScore score, Foil foil, float from, float? to = null)
    {
        // Shivers by 1, 2 or 3 degrees to either side, five times a second. The turning and the
        // scaling below are separate tracks on the same ball.
        var ball = score.Repeat(Ball(foil), clip => clip.Turn("", ToAndFro(-1 - (int)foil, 1 + (int)foil, 0.2f)));
        var halo = score.Play(Halo(score, foil), clip => clip.Scale("", (from, 0.3f), (from + 0.45f, 1, Ease.OutBack)));
        score.Play(ball, clip => clip.Scale("", (from, 1.25f), (from + 0.3f, 1, Ease.OutBack)));
        var sparks = new ParticleRecipe
        {
            Sprites = [Skin.Twinkle.Sprite],
            Colors = ColorsOf(foil),
            Rate = 8 + 22 * (int)foil,
            Area = new Vector2(2 * RADIUS),
            IsRing = true,
            Life = (0.5f, 0.9f),
            Speed = (120, 320),
            Size = (24, 56),
        };
        return score.During(Stack.Free("Charged" + foil, halo, ball, Particles(sparks, 0)).Placed(0, Y), from, to);
    }

    static RectTransform Halo(DrawScore score, Foil foil)
    {
        // The rays measure 700, 1150 or 1600 across.
        var rays = Skin.Rays.Make().Sized(700 + 450 * (int)foil, 700 + 450 * (int)foil);
        rays.Color = ColorsOf(foil)[0].WithAlpha(0.6f);
        return Stack.Free(
            "Halo",
            Spin(rays, 20),
            foil == Foil.Gold ? Spin(Prop("ThunderDrums"), 24) : null,
            Spin(Prop("Fan" + foil).Placed(0, 0, foil == Foil.Copper ? 0.72f : 0.92f), -14)
        );

        // The second key lies ten seconds ahead, later than either timeline ends, so the part is
        // still turning when the show is over. A negative speed turns the fan against the rays.
        Image Spin(Image part, float degreesASecond) => score.Play(part, clip => clip.Turn("", (0, 0), (10, 10 * degreesASecond)));
    }

    /// <summary>The ball bursts: confetti, a banner and one, three or five beams; then an invitation flies from the trapdoor to the viewer.</summary>
    public static RectTransform Opened(DrawScore score, Foil foil, float cardRises, float end)
    {
        score.Sound("se_gacha_beam_" + strengths[(int)foil], 0);
        var ball = score.Play(Ball(foil).Placed(0, Y), clip =>
            clip.Turn("Left", (0, 0), (0.45f, -62, Ease.OutBack)).Turn("Right", (0, 0), (0.45f, 62, Ease.OutBack))
        );
        var banner = score.Play(Prop("Banner" + foil).Hanging().Placed(0, Y + RADIUS - 30), clip =>
            clip.Stretch("", (0.1f, 1, 0), (0.7f, 1.1f, 1.1f, Ease.OutBounce))
        );
        var beams = Stack.Free("Beams");
        // Runs from minus the foil to plus the foil, which gives 1, 3 or 5 beams. For gold they
        // fan out to -48, -24, 0, 24 and 48 degrees and drift on to 1.3 times that, 62.4 at the
        // outer ones.
        for (int i = -(int)foil; i <= (int)foil; i++)
        {
            float angle = i * 24;
            beams.With(
                score.Play(Prop("Beam" + foil).Hanging().Placed(0, Y + RADIUS), clip =>
                    clip.Stretch("", (0, 0, 1), (0.3f, 1, 1, Ease.OutQuad))
                        .Turn("", (0.1f, 0), (0.7f, angle, Ease.OutBack), (end, angle * 1.3f))
                )
            );
        }
        // With a rise at 1.4 and an end at 2.5, the card reaches the middle at 1.9, grows slowly
        // until 2.25 and rushes to five times its size in the last quarter second.
        var card = score.Play(Prop("Card" + foil), clip =>
            clip.MoveY("", (cardRises, -330), (cardRises + 0.5f, 0, Ease.OutCubic))
                .Scale("", (cardRises, 0), (cardRises + 0.5f, 1.3f, Ease.OutCubic), (end - 0.25f, 1.45f), (end, 5, Ease.InQuad))
                .Turn("", (cardRises, 380), (cardRises + 0.55f, 0, Ease.OutCubic))
        );
        var all = Stack.Free("Opened" + foil, Halo(score, foil).Placed(0, Y), beams, banner, ball, card, Particles(Confetti(foil), Y));
        return score.During(all, 0);
    }

    /// <summary>
    /// A single burst of 50, 120 or 190 scraps with no steady rate and no loop.
    /// </summary>
    static ParticleRecipe Confetti(Foil foil) =>
        new()
        {
            Sprites = [PaperScraps.Snippet, PaperScraps.Snippet, PaperScraps.Star],
            Colors = ColorsOf(foil),
            IsLoop = false,
            Rate = 0,
            Bursts = [new(0.05f, 50 + 70 * (int)foil)],
            Area = new Vector2(120),
            IsRound = true,
            Spread = 360,
            Life = (1.4f, 2),
            Speed = (200, 900),
            Drag = 0.9f,
            Gravity = new Vector2(0, -520),
            Size = (18, 34),
            Spin = (-200, 200),
            Tumble = (200, 500),
        };

    /// <summary>
    /// The first colour also tints the halo's rays. A colour listed twice is there to weigh more in
    /// the mix.
    /// </summary>
    static Color[] ColorsOf(Foil foil) =>
        foil switch
        {
            Foil.Copper => [Theme.Apricot, Theme.Teal, Theme.Cream],
            Foil.Silver => [Color.White, Theme.Chosen, Color.White],
            _ => [Theme.Gold, Theme.Gold, Theme.Cream, Theme.Crimson],
        };
}
