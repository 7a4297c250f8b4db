/*
 * Builds the full-screen announcements of a battle and plays them. Start, Warning, Win and Lose
 * each write a clip, then pass it with the matching parts to Show, which returns a template; Play
 * copies such a template, sounds its cue and removes the copy once the animation has ended.
 * Curtain differs: it returns an animator with three states that callers switch by trigger. Clips
 * address parts by path, so a part's name and the path in its clip must change together.
 */
using Orvane.Manager;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>What fills the screen between the phases of a battle: its start, the warning, the curtain, the win and the loss.</summary>
static class Announcements
{
    /// <summary>The curtain's triggers.</summary>
    public const string IN = "In",
        CLOSED = "Closed",
        OUT = "Out";

    /// <summary>
    /// WIDTH is also the distance the bands travel: moved by one full width, a band lies beside its
    /// resting place with no overlap.
    /// </summary>
    const float WIDTH = 760,
        HEIGHT = 150;

    /// <summary>Enough to cover the tallest screen.</summary>
    const float TALL = 2000;

    /// <summary>Shows a copy until its animation has ended.</summary>
    public static IEnumerator Play(GameObject template, Transform parent, string sound)
    {
        // The template stays untouched, so it can be played any number of times.
        var shown = GameObject.Instantiate(template, parent.GameObject);
        // The finally block removes the copy also when sound or animation throws, or when the
        // running enumerator is disposed early.
        try
        {
            MediaManager.I.PlaySE(sound);
            yield return shown.Need<Animator>().Ended();
        }
        finally
        {
            // The copy may be gone by now, for example together with its parent; Alive guards
            // against destroying it twice.
            shown.Alive()?.Destroy();
        }
    }

    /// <summary>
    /// The fixed name is what the clips' "Body/Word" path refers to.
    /// </summary>
    static Text Word(string text, TextStyle? style = null) =>
        BattleLook.Centered(style ?? BattleLook.Announcement, text).Sized(640, HEIGHT).Named("Word");

    /// <summary>
    /// The parts go under a node named Body, hence the prefix in the clips' paths. Body is made to
    /// fade as a whole, which Warning and Win use through its alpha.
    /// </summary>
    static GameObject Show(string name, Clip clip, params ReadOnlySpan<UiPart> parts) =>
        Stack.Free(name, Stack.Free("Body", parts).Fading().At(Pin.Center, 0, 110)).Animated(clip).GameObject;

    /// <summary>Two bands cross, and the word lands under two swords.</summary>
    public static GameObject Start()
    {
        // Moments on the clip's time line, in seconds: the bands are in at 0.18, the word has
        // landed at 0.4, things hold until 0.8 and are gone at 1.
        const float BANDS = 0.18f,
            LANDED = 0.4f,
            LEAVE = 0.8f,
            GONE = 1;
        // The bands run against each other: Under enters from the right and leaves to the left,
        // Band the other way round. The word appears only once they have met.
        var clip = new Clip("Start", GONE)
            .MoveX("Body/Under", (0, WIDTH), (BANDS, 0, Ease.OutCubic), (LEAVE, 0), (GONE, -WIDTH, Ease.InCubic))
            .Turn("Body/Under", (0, -5))
            .MoveX("Body/Band", (0, -WIDTH), (BANDS, 0, Ease.OutCubic), (LEAVE, 0), (GONE, WIDTH, Ease.InCubic))
            .Turn("Body/Band", (0, 3))
            .Scale("Body/Word", (BANDS, 2.4f), (LANDED, 1, Ease.OutBack), (LEAVE, 1.05f))
            .Alpha("Body/Word", (BANDS, 0), (BANDS + 0.1f, 1), (LEAVE, 1), (GONE - 0.1f, 0))
            .Scale("Body/Arena", (BANDS, 0), (LANDED, 1, Ease.OutBack), (LEAVE, 1), (GONE - 0.1f, 0, Ease.InBack));
        return Show(
            "BattleStart",
            clip,
            BattleLook.Cloth("Under", Theme.Teal).Hemmed().Sized(WIDTH, HEIGHT),
            BattleLook.Cloth("Band", Theme.Crimson).Hemmed().Sized(WIDTH, HEIGHT),
            Skin.Arena.Make().Sized(96, 96).At(Pin.Center, 0, 112),
            Word("戦闘開始")
        );
    }

    /// <summary>The stage pulses red between two running lines of warning signs.</summary>
    public static GameObject Warning()
    {
        const float OPEN = 0.2f,
            LEAVE = 1.2f,
            GONE = 1.4f;
        // The red pulses twice: its alpha peaks at 0.4 after 0.3 and 0.9 seconds and sinks to 0.1
        // in between, before Body fades out with it.
        var clip = new Clip("Warning", GONE)
            .Alpha("Body", (0, 0), (OPEN, 1), (LEAVE, 1), (GONE, 0))
            .Alpha("Body/Alarm", (0, 0), (0.3f, 0.4f), (0.6f, 0.1f), (0.9f, 0.4f), (LEAVE, 0.1f), (GONE, 0))
            .Stretch("Body/Band", (0, 1, 0), (OPEN, 1, 1, Ease.OutCubic))
            .MoveX("Body/Upper", (0, 120), (GONE, -120))
            .MoveX("Body/Lower", (0, -120), (GONE, 120))
            .Scale("Body/Word", (OPEN, 1.6f), (0.45f, 1, Ease.OutBack), (GONE, 1.08f));
        var warning = Show(
            "BossWarning",
            clip,
            Images.Plain("Alarm", Theme.Crimson).Sized(WIDTH, TALL),
            BattleLook.Cloth("Band", Theme.PlumDark).Hemmed().Sized(WIDTH, 190),
            Signs("Upper", 126),
            Signs("Lower", -126),
            Word("強敵出現", BattleLook.Announcement with { Color = Theme.Gold })
        );
        warning.Add<ReadingPace>();
        return warning;

        // A line is 1000 wide and shifts by up to 120 to either side. Its nearer end is then 500 -
        // 120 = 380 from the centre, just half of WIDTH, so no gap shows at the edges. A longer
        // run needs a wider line.
        static Image Signs(string name, float y) =>
            Images
                .Plain(name, Theme.CrimsonDark)
                .Sized(1000, 56)
                .At(Pin.Center, 0, y)
                .With(Stack.Row(44, [.. Enumerable.Range(0, 11).Select(_ => Skin.Warning.Make())]).Wide(1000));
    }

    /// <summary>Rays open behind a ribbon, and stars fly off.</summary>
    public static GameObject Win()
    {
        const int STARS = 14;
        const float UNROLLED = 0.3f,
            LANDED = 0.55f,
            LEAVE = 1.1f,
            GONE = 1.35f;
        // Rays and ribbon open first, the word follows from 0.2 seconds, and from LEAVE on Body
        // fades with everything in it.
        var clip = new Clip("Win", GONE)
            .Alpha("Body", (LEAVE, 1), (GONE, 0))
            .Scale("Body/Rays", (0, 0), (LANDED, 1, Ease.OutCubic))
            .Turn("Body/Rays", (0, 0), (GONE, -40))
            .Stretch("Body/Ribbon", (0, 0, 1.7f), (UNROLLED, 1.2f, 1.7f, Ease.OutBack))
            .Scale("Body/Word", (UNROLLED - 0.1f, 0), (LANDED, 1, Ease.OutBack));
        var stars = Stack.Free("Stars");
        for (int i = 0; i < STARS; i++)
        {
            // Spreads the stars evenly round a full circle, one every 360 / 14, or about 25.7
            // degrees.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / STARS);
            // Reach cycles through 230, 290 and 350, so the stars don't form a plain ring. Star 4
            // has 4 % 3 = 1 and flies 290.
            float reach = 230 + i % 3 * 60;
            // Named by its index, which is the last part of the path the clip uses for this star.
            stars.With(Skin.Star.Make().Named($"{i}"));
            clip.Move($"Body/Stars/{i}", (UNROLLED, 0, 0), (LEAVE, cos * reach, sin * reach, Ease.OutQuint))
                .Scale($"Body/Stars/{i}", (UNROLLED, 0), (LANDED, 0.7f + i % 2 * 0.5f))
                .Turn($"Body/Stars/{i}", (0, 0), (GONE, i % 2 == 0 ? 200 : -200));
        }
        return Show(
            "BattleWin",
            clip,
            Skin.Rays.Make().Tinted(Theme.Gold).Sized(900, 900),
            stars,
            Skin.TitleRibbon.Make().Named("Ribbon").At(Pin.Center, 0, -14),
            Word("勝利！")
        );
    }

    /// <summary>The light goes down and the word sinks.</summary>
    public static GameObject Lose()
    {
        const float DARK = 0.9f,
            SUNK = 1.4f,
            END = 2;
        // The word fades in from 0.3 seconds while it falls from 160 above, and tilts once the
        // dusk is full at 0.9. All movement ends at 1.4; the rest of the two seconds holds the
        // picture.
        var clip = new Clip("Lose", END)
            .Alpha("Body/Dusk", (0, 0), (DARK, 0.65f))
            .Alpha("Body/Word", (0.3f, 0), (DARK, 1))
            .MoveY("Body/Word", (0.3f, 160), (SUNK, 0, Ease.OutBounce))
            .Turn("Body/Word", (DARK, 0), (SUNK, -5, Ease.OutBack));
        return Show(
            "BattleLose",
            clip,
            Images.Plain("Dusk", Theme.Shade).Sized(WIDTH, TALL),
            Word("全滅…", BattleLook.Announcement with { Color = Theme.CreamFaded, Outline = Theme.Night })
        );
    }

    /// <summary>The curtain that closes between two rounds.</summary>
    public static Animator Curtain()
    {
        // A half that is open stands 30 further out than its own width, which takes the hem on its
        // inner edge out of view as well.
        const float HALF = 364,
            AWAY = HALF + 30,
            SECONDS = 0.45f;
        // The two numbers are the distance from the closed position at the start and at the end:
        // IN goes from 394 to 0, OUT from 0 to 394, and CLOSED stays at 0.
        var model = new AnimatorModel().State(CLOSED, Draw(CLOSED, 0, 0)).State(IN, Draw(IN, AWAY, 0)).State(OUT, Draw(OUT, 0, AWAY));
        return Stack.Free("Curtain", Half("Left", 0), Half("Right", 1)).Filling().Hidden().Animated(model);

        // Both halves get the same distance with opposite signs, so they move as mirror images.
        static Clip Draw(string name, float from, float to) =>
            new Clip(name, SECONDS)
                .MoveX("Left", (0, -from), (SECONDS, -to, Ease.InOutCubic))
                .MoveX("Right", (0, from), (SECONDS, to, Ease.InOutCubic));

        // Side is 0 for the left edge and 1 for the right; the hem takes 1 - side and so lands on
        // the edge where the halves meet.
        static Image Half(string name, float side)
        {
            const int FOLDS = 4;
            var half = BattleLook.Cloth(name, Theme.Crimson).Sized(HALF, TALL).At(side, 0.5f);
            // Centres the folds on the half: with four of them, 91 apart, the offsets are -136.5,
            // -45.5, 45.5 and 136.5.
            for (int i = 0; i < FOLDS; i++)
                half.With(
                    Skin.Glow.Make().Tinted(Theme.CrimsonDark).Sized(86, TALL * 2).At(Pin.Center, (i - (FOLDS - 1) / 2f) * HALF / FOLDS)
                );
            return half.With(Images.Plain("Hem", Theme.Gold).Sized(10, TALL).At(1 - side, 0.5f));
        }
    }
}

/// <summary>Announces a round with a boss.</summary>
public sealed class BattleWarning : Component
{
    /// <summary>
    /// A template built once in Build; each PlayAnimation shows and destroys a copy of it, so the
    /// warning can be repeated.
    /// </summary>
    public GameObject prefab = null!;

    internal static BattleWarning Build()
    {
        var warning = Stack.Free("").As<BattleWarning>();
        warning.prefab = Announcements.Warning();
        return warning;
    }

    public IEnumerator PlayAnimation() => Announcements.Play(prefab, Transform, "se_battle_boss_appearance");
}
