/*
 * Builds the theatre and writes its two timelines in code. Build makes the dark and white covers
 * first, because the timelines animate them, then writes the beginning and the introduction
 * through DrawScore and stacks the layers. The beginning leads in for 1.5 seconds, loops until
 * 3.5, and then opens the curtain and strikes the ball until 6.6; the introduction bursts the ball
 * within 2.5. Variants sit in named track groups, and the parts they switch on gather in
 * branchEffects. Rewind relies on the covers, directors and drummers that Build made.
 */
using System.Numerics;
using Orvane.Animation;
using Orvane.UI;
using static Orvane.Gacha.DrawBall;
using static Orvane.Gacha.DrawScore;
using static Orvane.Gacha.GachaPictures;

namespace Orvane.Gacha;

// The theatre and its two timelines: a closed curtain waits for a pull at the rope; behind it thunder strikes a ball, which bursts.
public sealed partial class GachaAnimation
{
    // The beginning. The loop's ends are exact in binary, so that its jump back never lands before its start.
    const float WAITS = 1.5f,
        PULLED = WAITS + ROUND,
        OPEN = PULLED + 0.9f,
        STRUCK = OPEN + 0.25f,
        IDEA = STRUCK + 0.75f,
        RANKED_UP = IDEA + 0.4f,
        BEGINNING_END = RANKED_UP + 0.8f;

    // The introduction.
    const float CARD_RISES = 1.4f,
        INTRODUCTION_END = 2.5f;

    /// <summary>The dot sheets of the two drummers. The tutorial has them, too.</summary>
    static readonly int[] drummerIds = [230700, 710400];

    /// <summary>The theatre's frame and all before it; hidden while the styles are shown.</summary>
    public GameObject foreground = null!;
    /// <summary>
    /// Full-screen covers at the front of the foreground. The beginning fades the darkness out, and
    /// the introduction ends in the whiteout.
    /// </summary>
    public Image darkness = null!,
        whiteout = null!;
    /// <summary>
    /// Filled by Drummer, the left one first; Rewind pairs them with drummerIds by that order.
    /// </summary>
    public List<UICharacter> drummers = [];

    /// <summary>Resets to the dark screen that is shown while the request runs.</summary>
    public void Rewind()
    {
        beginningDirector.GameObject.SetActive(false);
        introductionDirector.GameObject.SetActive(false);
        foreground.SetActive(true);
        // The covers are set by hand, since a finished show leaves them the other way round: the
        // darkness clear and the whiteout opaque.
        darkness.Color = Theme.Night;
        whiteout.Color = Color.White.WithAlpha(0);
        styleGetAnimation?.Initialize(isGacha: true);
        // The left drummer gets the first id and the right one the second.
        foreach (var (drummer, id) in drummers.Zip(drummerIds))
            drummer.Setup(id, ActorAction.None);
    }

    internal static GachaAnimation Build(OperateArea operateArea)
    {
        var show = Stack.Free(nameof(GachaAnimation)).Filling().GameObject.Add<GachaAnimation>();
        show.SetWeights();
        // The covers must exist before the timelines are written, as BuildBeginning animates the
        // darkness and BuildIntroduction the whiteout.
        show.darkness = Cover(Theme.Night);
        show.whiteout = Cover(Color.White);
        show.resultParent = Stack.Free("Result").Filling();
        // Stays empty until BuildBeginning puts the drummers on it; it belongs to the foreground,
        // so they stand before the curtain.
        var apron = Stack.Free("Apron");
        show.BuildBeginning(operateArea, apron);
        show.BuildIntroduction();
        show.foreground = Stack.Free("Foreground", apron, Scenery("Proscenium"), show.darkness, show.whiteout).GameObject;
        // Later children are drawn over earlier ones: the stage at the back, then the two
        // timelines, the foreground, and the result on top.
        return show.With(Scenery("Stage"), show.beginningDirector, show.introductionDirector, show.foreground, show.resultParent);
    }

    /// <summary>The foil is never better than the result: silver for an S, gold for an SS, more thunder for several.</summary>
    void SetWeights()
    {
        // Each row of weights adds up to 101, such as 41 + 32 + 22 + 6, so a change to one number
        // needs a change to another. The position is the choice: 0 and 101 leave the first without
        // weight and give it all to the second. The spreads below copy this row, so that no two
        // settings share an array.
        int[] always = [0, 101];
        S0Probability = new() { BeginningFirstProbability = [41, 32, 22, 6] };
        S1Probability = new()
        {
            BeginningFirstProbability = [27, 27, 27, 18, 2],
            ThunderStateProbability = [30, 71],
            SmallHiramekiProbability = [.. always],
        };
        SS1Probability = new()
        {
            BeginningFirstProbability = [12, 14, 18, 30, 27],
            ThunderStateProbability = [0, 45, 56],
            MiddleHiramekiProbability = [.. always],
        };
        SS2Probability = new()
        {
            BeginningFirstProbability = [4, 6, 10, 26, 55],
            ThunderStateProbability = [0, 20, 81],
            MiddleHiramekiProbability = [.. always],
            AddThunderProbability = [.. always],
        };
    }

    DrawScore NewTimeline(string name, float length, out TimelineDirector director)
    {
        director = Stack.Free(name).GameObject.Add<TimelineDirector>();
        // The timeline is set before the score is used, because parts shown to the end read their
        // length from the director. Both timelines add to the same branchEffects.
        director.Timeline = new Timeline(name, length);
        return new DrawScore(director, director.Timeline.Group(name), branchEffects);
    }

    void BuildBeginning(OperateArea operateArea, RectTransform apron)
    {
        var score = NewTimeline("Beginning", BEGINNING_END, out beginningDirector);
        waitTimeline = beginningDirector.GameObject.Add<WaitTimeline>();
        // The second number of a clip is its length, not its end: this one runs from 1.5 to 3.5
        // seconds.
        score.Track<LoopTrack>(null, (WAITS, ROUND, new LoopClip()));
        // The two clips leave just the loop's span free for the swipe: it is blocked before 1.5
        // seconds and again from 3.5 to the end.
        score.Track<OperateAreaDisableTrack>(
            operateArea,
            (0, WAITS, new OperateAreaDisableClip()),
            (PULLED, BEGINNING_END - PULLED, new OperateAreaDisableClip())
        );
        score.Track<AudioTrack>(null, (WAITS, ROUND, new AudioClip("se_gacha_roll", isLoop: true) { CueSheet = GachaView.CUE_SHEET }));
        score.Sound("se_gacha_clappers", 0.05f);
        // Lies a little past the loop's end, so it isn't heard while the loop goes round.
        score.Sound("se_gacha_curtain", PULLED + 0.03f);
        score.Play(darkness, clip => clip.Alpha("", (0, 1), (0.5f, 0)));

        // The plain ball drops in from 3.8 to 4.55 seconds, behind the opening curtain, and is
        // switched off at 4.65, when the foil ball takes its place.
        var plainBall = score.Play(Ball(null), clip => clip.MoveY("", (PULLED + 0.3f, 800), (STRUCK - 0.1f, Y, Ease.OutBack)));
        // The order is the depth: the balls come first and so lie behind the curtains, while the
        // openings, spots, rope and hint lie before them.
        beginningDirector.With(
            score.During(plainBall, PULLED, STRUCK),
            Thunders(score.Group(NORMAL_TRACK_GROUP_NAME)),
            RankUps(score.Group(RANKUP_TRACK_GROUP_NAME)),
            Curtain(score, -1),
            Curtain(score, 1),
            Openings(score),
            Spot(score, -1),
            Spot(score, 1),
            Rope(score),
            SwipeHint(score)
        );
        apron.With(Drummer(score, -1), Drummer(score, 1));
    }

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    static Image Curtain(DrawScore score, int side) =>
        score.Play(Prop("Curtain").Placed(0, 130, isMirrored: side > 0), clip =>
            clip.MoveX("", (PULLED + 0.15f, side * 186), (PULLED + 0.3f, side * 176), (OPEN, side * 570, Ease.InOutCubic))
        );

    static RectTransform Openings(DrawScore score)
    {
        var all = Stack.Free("Openings");
        foreach (var opening in Enum.GetValues<BeginningFirst>())
        {
            // Each opening has its own group for its sound, movement and visibility, so one can
            // play without the rest.
            var part = score.Group(GroupOf(opening));
            part.Sound($"se_gacha_opening{(int)opening + 1}", 0.2f);
            all.With(part.During(DrawOpenings.Build(opening, part), 0, OPEN));
        }
        // The common parent flies them in and out, apart from their own movements. The key at
        // PULLED holds the height; without it the rise would begin during the wait.
        return score.Play(all, clip =>
            clip.MoveY("", (0.2f, 900), (1.2f, 0, Ease.OutBack), (PULLED, 0), (OPEN - 0.2f, 1200, Ease.InCubic))
        );
    }

    static Image Spot(DrawScore score, int side)
    {
        // The side turns the angles around: the left light sways between 8 and 34 degrees, the
        // right one between -8 and -34, half a second ahead.
        var spot = score.Sway(Prop("Spot").Hanging().Placed(side * 330, 620, 1.1f), side * -8, side * -34, side > 0 ? 0.5f : 0);
        return score.Play(spot, clip => clip.Alpha("", (0.4f, 0), (0.45f, 0.8f), (OPEN, 0.8f), (STRUCK, 0)));
    }

    static Image Rope(DrawScore score) =>
        score.Play(score.Sway(Prop("Rope").Hanging(), -1.2f, 1.2f), clip =>
            clip.MoveY(
                "",
                (0.7f, 1400),
                (WAITS, 760, Ease.OutBack),
                (PULLED, 760),
                (PULLED + 0.15f, 560, Ease.OutQuad),
                (PULLED + 0.6f, 1500, Ease.InQuad)
            )
        );

    static RectTransform SwipeHint(DrawScore score)
    {
        // One stroke takes a second, half a round. The hand is invisible at both ends, which hides
        // its jump back up.
        var hand = score.Repeat(
            Prop("Hand").Placed(40, 0),
            clip => clip.MoveY("", (0.15f, 50), (0.75f, -190, Ease.InOutCubic)).Alpha("", (0, 0), (0.15f, 1), (0.8f, 1), (1, 0)),
            offset: 0.5f
        );
        var hint = Stack.Free("SwipeHint");
        // The offsets 1, 0.8 and 0.6 let each arrow light up 0.2 seconds after the one above it,
        // so the glow runs downwards.
        for (int i = 0; i < 3; i++)
            hint.With(
                score.Repeat(
                    Skin.ArrowDown.Make().Placed(0, -95 - i * 46, 1.5f),
                    clip => clip.Alpha("", ToAndFro(1, 0.25f, 1)),
                    1 - i * 0.2f
                )
            );
        var words = Label.Of(Theme.Title with { Size = TextSize.Heading }, "下へスワイプ！", TextAlignment.MiddleCenter).Filling(20, 0, 20);
        return score.During(hint.With(hand, Skin.DarkPanel.Make(words).Sized(310, 72).Placed(0, -345)), WAITS, PULLED);
    }

    /// <summary>Runs in from the wings, beats the drum until the swipe, and cheers.</summary>
    RectTransform Drummer(DrawScore score, int side)
    {
        var figure = ActorTemplates.Large().Need<UICharacter>();
        drummers.Add(figure);
        // The start lies 190 to the figure's outer side. The left drummer's parent is mirrored, so
        // the same number and the same walk to the left bring him in from the other wing.
        var run = new MoveBehaviour { From = new Vector3(190, 0, 0), AnimationCurve = Curve.Linear };
        score.Track<MoveTrack>(figure.Transform, (0, 1.2f, new MoveClip { info = run }));
        score.Track<CharacterActionTrack>(
            figure,
            (0, 1.15f, Acting(ActorAction.WalkLeft)),
            (1.2f, OPEN - 1.25f, Acting(ActorAction.Playing)),
            (STRUCK, 1, Acting(ActorAction.Win))
        );
        // Four beats a second, eight in a round, so the drum keeps time across the loop's jump.
        var drum = score.Repeat(Prop("Drum").Placed(-70, -14, 0.72f), clip => clip.Scale("", (0, 0.77f), (0.25f, 0.72f, Ease.OutQuad)));
        return Stack.Free("Drummer", drum, figure).Placed(side * 275, -325, isMirrored: side < 0);

        static CharacterActionClip Acting(ActorAction action) => new() { info = { ActorAction = action } };
    }

    static RectTransform Thunders(DrawScore score)
    {
        var all = Stack.Free("Thunders");
        // Indexed by the foil's number, so the names must stay in the order copper, silver, gold.
        string[] groups = [THUNDER_SMALL_TRACK_GROUP_NAME, THUNDER_MIDDLE_TRACK_GROUP_NAME, THUNDER_BIG_TRACK_GROUP_NAME];
        foreach (var foil in Enum.GetValues<Foil>())
        {
            var part = score.Group(groups[(int)foil]);
            all.With(Charged(part, foil, STRUCK), Thunder(part, foil, STRUCK));
        }
        score.Sound("se_gacha_rise", RANKED_UP);
        return all;
    }

    /// <summary>The weaker foil comes first. Then the lights go out, a lamp lights up, and more thunder brings the better one.</summary>
    static RectTransform RankUps(DrawScore score)
    {
        var all = Stack.Free("RankUps");
        // The groups are paired with the weaker foil: copper turns to silver, silver to gold. Gold
        // isn't listed, as foil + 1 has nothing beyond it.
        foreach (var (group, foil) in new[] { (STEP_UP_MIDDLE_TRACK_GROUP_NAME, Foil.Copper), (STEP_UP_BIG_TRACK_GROUP_NAME, Foil.Silver) })
        {
            var part = score.Group(group);
            // The weaker ball goes at 5.8 seconds, the moment the better one appears.
            all.With(Charged(part, foil, STRUCK, RANKED_UP), Thunder(part, foil, STRUCK));
            all.With(Charged(part, foil + 1, RANKED_UP), Thunder(part, foil + 1, RANKED_UP));
        }
        score.Sound("se_gacha_idea", IDEA);
        // The dark sets in from 5.25 to 5.4 seconds and lies over the balls, since it is added
        // after them. The lamp comes last and shines on top; both go out with the new thunder,
        // which covers the exchange.
        var dark = score.Play(Cover(Theme.Night), clip => clip.Alpha("", (IDEA - 0.15f, 0), (IDEA, 0.88f)));
        var lamp = score.Play(Prop("Idea").Placed(0, Y), clip => clip.Scale("", (IDEA, 0), (IDEA + 0.2f, 1.7f, Ease.OutBack)));
        return all.With(score.During(dark, IDEA - 0.15f, RANKED_UP), score.During(lamp, IDEA, RANKED_UP));
    }

    void BuildIntroduction()
    {
        var score = NewTimeline("Introduction", INTRODUCTION_END, out introductionDirector);
        // In the order of the foils, like the thunder's groups.
        string[] groups = [BEAM_SMALL_TRACK_GROUP_NAME, BEAM_MIDDLE_TRACK_GROUP_NAME, BEAM_BIG_TRACK_GROUP_NAME];
        foreach (var foil in Enum.GetValues<Foil>())
            introductionDirector.With(Opened(score.Group(groups[(int)foil]), foil, CARD_RISES, INTRODUCTION_END));

        var thunder = score.Group(ADD_THUNDER_TRACK_GROUP_NAME);
        thunder.Sound("se_gacha_thunder_big", 0.6f);
        for (int i = 0; i < 3; i++)
        {
            // Three pairs close in on the middle: 270 from it at 0.6 seconds, 200 at 0.85 and 130
            // at 1.1, leaning in mirrored angles.
            float at = 0.6f + i * 0.25f,
                x = 270 - i * 70;
            introductionDirector.With(
                Bolt(thunder, Foil.Gold, at, -x, -300, 8),
                Bolt(thunder, Foil.Gold, at, x, -300, -8),
                thunder.Flash(at, 0.3f)
            );
        }
        score.Sound("se_gacha_rise", INTRODUCTION_END - 0.8f);
        // The flash at the start covers the change from the other timeline. The white returns in
        // the last quarter second, while the card rushes at the viewer, and stays until Rewind
        // clears it or something else does.
        score.Play(whiteout, clip => clip.Alpha("", (0, 0.8f), (0.2f, 0), (INTRODUCTION_END - 0.25f, 0), (INTRODUCTION_END, 1)));
    }
}
