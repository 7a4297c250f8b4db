/*
 * Builds the numbered frames of a dot figure for one weapon type, each a view and a pose, some
 * with a mood. The poses form a chain of copies: side starts from Standing, sitting and ready
 * start from side, and Of derives the single frames from these with the help of Walk, Ready and
 * Attack. A frame's number is nothing but its place in the array, so Seated, Upright, Unarmed and
 * DotSheets, which names its cuts by that number, rest on the order inside Of. The only shared
 * state is the static base poses and the list of moods.
 */
using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// The 24 frames of a dot figure. Code asks for some by number: 0 to 2 walk towards us, 3 to 5 to the left, 6 to 8 away,
/// each with the standing pose in the middle; 9 ready, 10 to 13 attack, 14 and 15 jump, 16 and 17 cast, 18 hit, 19 weak,
/// 20 lying, 21 win, 22 playing. Stories also use those from 23 on: in every mood, seated, standing towards us, and to the left.
/// </summary>
static class DotPoses
{
    /// <summary>
    /// Has to equal the place of the first mood frame in Of: 9 walking, 1 ready, 4 attack, 2 jump,
    /// 2 cast and 5 single frames make 23. Seated and Upright count from here and Unarmed picks
    /// this frame, so a frame added or removed before the moods changes this number too.
    /// </summary>
    public const int SEATED = 23;

    /// <summary>
    /// The order is a contract: Seated and Upright add the mood cast to a number, so the mood with
    /// value 2 must find its picture at the third place here. The length is also the step between
    /// the three runs, which puts the seated ones at 23 to 27, those from the front at 28 to 32 and
    /// those from the left at 33 to 37. Closed and Hurt are absent because just single frames with
    /// fixed numbers use them.
    /// </summary>
    static readonly DotMood[] moods = [DotMood.Calm, DotMood.Happy, DotMood.Sad, DotMood.Angry, DotMood.Startled];

    /// <summary>
    /// Root of the other poses, used directly for the views from the front and from behind. A copy
    /// made by "with" keeps what it doesn't name, so a new value for a hand here reaches the poses
    /// that don't set that hand themselves. Static fields are set in the order of the text, hence
    /// this one has to stay above side, and side above sitting and ready; otherwise a copy would
    /// start from a field that isn't set yet.
    /// </summary>
    public static readonly Pose Standing = new()
    {
        LeftArm = new(42, 62),
        RightArm = new(22, 8),
        LeftLeg = new(2, 2),
        RightLeg = new(2, 2),
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Fist,
        LeftHeld = -4,
        RightHeld = 10,
        IsDrawing = false,
    };

    /// <summary>Standing, seen from the left.</summary>
    static readonly Pose side = Standing with
    {
        LeftArm = new(34, 62),
        RightArm = new(20, -10),
        LeftLeg = new(2, 2),
        RightLeg = new(2, 2),
        LeftHeld = -14,
        RightHeld = 20,
    };

    /// <summary>
    /// Replaces the four limbs of side, so a change to the limbs there doesn't show here, while the
    /// hands and the held values still come through. Of repeats this pose once for each mood, in
    /// frames 23 to 27.
    /// </summary>
    static readonly Pose sitting = side with
    {
        LeftArm = new(24, 50, 1, 0.9f),
        RightArm = new(4, 16),
        LeftLeg = new(88, 20, 0.9f, 0.6f),
        RightLeg = new(80, 10, 0.8f, 0.6f),
        IsSeated = true,
    };

    /// <summary>
    /// Shared start for frames 9 to 15. The two jumps copy it directly and not through Ready, so
    /// they look the same for each weapon type apart from the weapon itself. Its Lean of -5 stays
    /// in force in each copy that sets none, as in the first shot of Juu, where the third one sets
    /// 7.
    /// </summary>
    static readonly Pose ready = side with
    {
        LeftArm = new(52, 74),
        RightArm = new(40, 20),
        LeftLeg = new(26, 4),
        RightLeg = new(24, 34),
        LeftHeld = -48,
        RightHeld = 130,
        Lean = -5,
    };

    /// <summary>
    /// Returns a new array of 38 frames: 23 single ones and three runs of five moods. Only 9 to 13
    /// depend on the weapon type, which is why Unarmed may ask for Ken and keep 0 to 8, 19, 20 and
    /// 23. Walk swings the arms around the standing values: for foot -1 the left arm becomes 38 and
    /// 52, for foot 1 it becomes 46 and 72. Insert nothing in the middle without moving SEATED, the
    /// numbers in Unarmed and the mood split in DotSheets.
    /// </summary>
    public static DotFrame[] Of(BattleType weapon) =>
        [
            Walk(View.Down, Standing, -1),
            new(View.Down, Standing),
            Walk(View.Down, Standing, 1),
            new(
                View.Left,
                side with
                {
                    LeftLeg = new(34, 24),
                    RightLeg = new(30, 56, 1, 0.9f),
                    LeftArm = new(20, 54),
                    RightArm = new(44, 20),
                }
            ),
            new(View.Left, side),
            new(
                View.Left,
                side with
                {
                    LeftLeg = new(12, -26, 1, 0.92f),
                    RightLeg = new(10, 4),
                    LeftArm = new(44, 70),
                    RightArm = new(-6, -30),
                }
            ),
            Walk(View.Up, Standing, -1),
            new(View.Up, Standing),
            Walk(View.Up, Standing, 1),
            new(View.Left, Ready(weapon)),
            .. Attack(weapon).Select(pose => new DotFrame(View.Left, pose)),
            new(
                View.Left,
                ready with
                {
                    Lift = 70,
                    LeftLeg = new(50, -40, 0.9f, 0.9f),
                    RightLeg = new(30, 70, 0.9f, 0.9f),
                    LeftHeld = -20,
                }
            ),
            new(View.Left, ready with { Lift = 24, LeftLeg = new(44, 10), RightLeg = new(10, 50), LeftHeld = -70 }),
            new(
                View.Left,
                side with
                {
                    LeftArm = new(78, 100, 1.1f, 1.2f),
                    RightArm = new(-50, -70),
                    LeftHeld = -2,
                    NearArm = Side.Left,
                },
                DotMood.Closed
            ),
            new(
                View.Left,
                side with
                {
                    LeftArm = new(92, 116, 1.2f, 1.3f),
                    RightArm = new(-70, -100),
                    LeftHeld = -6,
                    NearArm = Side.Left,
                },
                DotMood.Closed
            )
            {
                // Set on the frame and not on the pose, for the second of the two casting frames
                // alone. The first, number 16, has the arms a little lower, so the sparks come
                // with the full reach.
                HasSparks = true,
            },
            new(
                View.Left,
                side with
                {
                    Lean = 12,
                    LeftArm = new(60, 100),
                    RightArm = new(50, 80),
                    LeftLeg = new(22, 2),
                    RightLeg = new(8, 30),
                    LeftHeld = 24,
                },
                DotMood.Hurt
            ),
            new(
                View.Left,
                side with
                {
                    Lean = -16,
                    LeftArm = new(20, 40, 1, 0.8f),
                    RightArm = new(0, -20),
                    LeftLeg = new(60, -30, 0.7f, 0.7f),
                    RightLeg = new(20, 66, 0.7f, 0.8f),
                    LeftHeld = -30,
                },
                DotMood.Closed
            ),
            new(
                View.Left,
                side with
                {
                    LeftArm = new(20, 10),
                    RightArm = new(10, 10),
                    LeftLeg = new(8, 8),
                    RightLeg = new(6, 6),
                },
                DotMood.Closed
            )
            {
                // The flag is what tells that the figure lies: the pose above has small limb
                // values, none over 20, and sets no Lean. Unarmed picks this frame by its number,
                // 20, when it gathers what a figure needs for room.
                IsLying = true,
                IsUnarmed = true,
            },
            new(
                View.Down,
                Standing with
                {
                    LeftArm = new(104, 132, 1.3f, 1.4f),
                    RightArm = new(96, 128, 1.2f, 1.2f),
                    LeftHeld = -10,
                    RightHeld = 12,
                    NearArm = Side.Left,
                    LeftLeg = new(8, 4),
                    RightLeg = new(10, -20, 1, 0.8f),
                },
                DotMood.Happy
            ),
            new(View.Down, Standing with { LeftArm = new(30, 20), RightArm = new(96, 150), RightHand = Gesture.Open }, DotMood.Happy)
            {
                // Hides the weapon whatever type was asked for, as in the lying frame and the
                // seated run below. The two standing runs don't set it, nor does the winning frame
                // before this one.
                IsUnarmed = true,
            },
            .. moods.Select(mood => new DotFrame(View.Left, sitting, mood) { IsUnarmed = true }),
            .. moods.Select(mood => new DotFrame(View.Down, Standing, mood)),
            .. moods.Select(mood => new DotFrame(View.Left, side, mood)),
        ];

    /// <summary>The frames that tell how much room a figure needs without its weapon.</summary>
    public static IEnumerable<DotFrame> Unarmed =>
        Of(BattleType.Ken)
            .Index()
            .Where(frame => frame.Index is < 9 or 19 or 20 or SEATED)
            .Select(frame => frame.Item with { IsUnarmed = true });

    /// <summary>The frame of somebody who sits in this mood.</summary>
    public static int Seated(Mood mood) => SEATED + (int)mood;

    /// <summary>The frame of somebody who stands in this mood, seen from the front or from the left.</summary>
    public static int Upright(Mood mood, bool isFront) => SEATED + moods.Length * (isFront ? 1 : 2) + (int)mood;

    /// <summary>One foot lifted: -1 the left one.</summary>
    static DotFrame Walk(View view, Pose pose, int foot) =>
        new(
            view,
            pose with
            {
                LeftLeg = foot < 0 ? new(4, 0, 0.74f, 0.62f) : new(0, 2),
                RightLeg = foot > 0 ? new(4, 0, 0.74f, 0.62f) : new(0, 2),
                LeftArm = new(42 + foot * 4, 62 + foot * 10),
                RightArm = new(18 - foot * 6, 8 - foot * 8),
            }
        );

    /// <summary>
    /// Gives frame 9 alone. Types without a case of their own, Ken among them, get the plain ready
    /// pose. What is set here doesn't carry over into Attack, which starts from ready again; this
    /// is why the fist of Taijutsu, in place of the inherited grip, is repeated in each of its
    /// attack poses.
    /// </summary>
    static Pose Ready(BattleType weapon) =>
        weapon switch
        {
            BattleType.Yari or BattleType.Shouken => ready with { LeftHeld = -74, LeftArm = new(30, 60) },
            BattleType.Tue or BattleType.Yumi => ready with { LeftHeld = -8, LeftArm = new(54, 80) },
            BattleType.Juu => ready with { LeftHeld = -70, LeftArm = new(40, 88) },
            BattleType.Taijutsu => ready with { LeftArm = new(50, 120), RightArm = new(20, -90), LeftHand = Gesture.Fist },
            _ => ready,
        };

    /// <summary>
    /// Each case must give exactly four poses, since Of spreads them into frames 10 to 13 and a
    /// fifth would push all later numbers up by one. A pose doesn't build on the one before it:
    /// what it leaves out falls back to ready. With Yari the legs step out to 44 and 40 in the
    /// third pose and are back at 26 and 24 in the fourth. For the same reason IsDrawing holds in
    /// the second Yumi pose alone, and the open hand in the third.
    /// </summary>
    static Pose[] Attack(BattleType weapon) =>
        weapon switch
        {
            BattleType.Yari or BattleType.Shouken =>
            [
                ready with
                {
                    LeftArm = new(-20, 10),
                    LeftHeld = -84,
                    Lean = 6,
                },
                ready with
                {
                    LeftArm = new(10, 70),
                    LeftHeld = -88,
                    Lean = 2,
                },
                ready with
                {
                    LeftArm = new(86, 90),
                    LeftHeld = -92,
                    Lean = -14,
                    LeftLeg = new(44, 14),
                    RightLeg = new(40, 56),
                },
                ready with
                {
                    LeftArm = new(60, 80),
                    LeftHeld = -84,
                    Lean = -8,
                },
            ],
            BattleType.Juu =>
            [
                ready with
                {
                    LeftArm = new(60, 90),
                    LeftHeld = -84,
                },
                ready with
                {
                    LeftArm = new(84, 90),
                    LeftHeld = -90,
                    RightHeld = -90,
                },
                ready with
                {
                    LeftArm = new(80, 112),
                    LeftHeld = -58,
                    Lean = 7,
                },
                ready with
                {
                    LeftArm = new(82, 92),
                    LeftHeld = -88,
                },
            ],
            BattleType.Yumi =>
            [
                ready with
                {
                    LeftArm = new(84, 90),
                    RightArm = new(-40, -80),
                    LeftHeld = 0,
                },
                ready with
                {
                    LeftArm = new(86, 92),
                    RightArm = new(30, -60),
                    LeftHeld = 0,
                    IsDrawing = true,
                },
                ready with
                {
                    LeftArm = new(88, 92),
                    RightArm = new(70, 90),
                    LeftHeld = 0,
                    RightHand = Gesture.Open,
                },
                ready with
                {
                    LeftArm = new(70, 84),
                    RightArm = new(40, 20),
                    LeftHeld = -8,
                },
            ],
            BattleType.Taijutsu =>
            [
                ready with
                {
                    LeftArm = new(-10, 20),
                    RightArm = new(30, -60),
                    LeftHand = Gesture.Fist,
                    Lean = 6,
                },
                ready with
                {
                    LeftArm = new(88, 92),
                    RightArm = new(40, 30),
                    LeftHand = Gesture.Fist,
                    Lean = -12,
                },
                ready with
                {
                    LeftArm = new(60, 110),
                    RightArm = new(70, 50),
                    LeftHand = Gesture.Fist,
                    LeftLeg = new(96, 92),
                    RightLeg = new(2, -6),
                    Lean = 14,
                },
                ready with
                {
                    LeftArm = new(50, 110),
                    LeftHand = Gesture.Fist,
                },
            ],
            BattleType.Tue =>
            [
                ready with
                {
                    LeftArm = new(104, 120, 1.2f, 1.3f),
                    LeftHeld = 8,
                    NearArm = Side.Left,
                },
                ready with
                {
                    LeftArm = new(104, 124, 1.2f, 1.3f),
                    LeftHeld = -8,
                    NearArm = Side.Left,
                },
                ready with
                {
                    LeftArm = new(80, 80),
                    LeftHeld = -62,
                    Lean = -8,
                },
                ready with
                {
                    LeftArm = new(62, 70),
                    LeftHeld = -42,
                },
            ],
            _ =>
            [
                ready with
                {
                    LeftArm = new(112, 128, 1.3f, 1.3f),
                    LeftHeld = 16,
                    Lean = 6,
                    NearArm = Side.Left,
                },
                ready with
                {
                    LeftArm = new(100, 120, 1.2f, 1.3f),
                    LeftHeld = -16,
                    RightHeld = 60,
                    Lean = 2,
                    NearArm = Side.Left,
                },
                ready with
                {
                    LeftArm = new(78, 72),
                    LeftHeld = -98,
                    RightHeld = -80,
                    Lean = -12,
                    LeftLeg = new(40, 12),
                    RightLeg = new(38, 54),
                },
                ready with
                {
                    LeftArm = new(40, 34),
                    LeftHeld = -138,
                    RightHeld = -110,
                    Lean = -6,
                },
            ],
        };
}
