namespace Orvane.Content.Pictures.People;

/// <summary>The stances of the troupe. Any build can take any of them; single joints are changed with "with".</summary>
static class Poses
{
    /// <summary>At ease, a long thing upright in the left hand, the right one on the hip.</summary>
    public static readonly Pose Stand = new()
    {
        LeftArm = new(38, 118, 0.95f),
        RightArm = new(46, -62, 1, 0.9f),
        LeftLeg = new(7, 2),
        RightLeg = new(14, 10),
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Fist,
        LeftHeld = -5,
        Tilt = -5,
        Turn = -0.35f,
        Wind = 0.12f,
    };

    /// <summary>Talks to us with empty hands, one of them offered.</summary>
    public static readonly Pose Speak = new()
    {
        LeftArm = new(16, 6),
        RightArm = new(30, 82, 1, 0.9f),
        LeftLeg = new(6, 3),
        RightLeg = new(8, 5),
        LeftHand = Gesture.Rest,
        RightHand = Gesture.Offer,
        Turn = 0.25f,
    };

    /// <summary>One hand leads the spell, the other holds the staff.</summary>
    public static readonly Pose Conjure = new()
    {
        LeftArm = new(58, 128),
        RightArm = new(44, 126),
        LeftLeg = new(6, 4),
        RightLeg = new(10, 6),
        LeftHand = Gesture.Offer,
        RightHand = Gesture.Grip,
        RightHeld = 8,
        Tilt = 4,
        Turn = -0.3f,
        Wind = -0.15f,
    };

    /// <summary>In the air, knees drawn up, the weapon swung back over the head.</summary>
    public static readonly Pose Leap = new()
    {
        LeftArm = new(128, 172),
        RightArm = new(74, 104),
        LeftLeg = new(58, -48, 0.92f),
        RightLeg = new(30, 42),
        Lean = -8,
        Lift = 96,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Open,
        LeftHeld = 38,
        Tilt = -8,
        Turn = 0.4f,
        Wind = -0.55f,
        Draft = -0.35f,
        IsLeftFootFree = true,
        IsRightFootFree = true,
    };

    /// <summary>The blade held level before the body, ready to strike.</summary>
    public static readonly Pose Guard = new()
    {
        LeftArm = new(22, -58, 0.95f, 0.85f),
        RightArm = new(48, 120),
        LeftLeg = new(24, 8),
        RightLeg = new(22, 26),
        Lean = -3,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Open,
        LeftHeld = -72,
        Tilt = -4,
        Turn = -0.4f,
        Wind = 0.35f,
    };

    /// <summary>The weapon lies over the shoulder, the other hand is free to greet.</summary>
    public static readonly Pose Shoulder = new()
    {
        LeftArm = new(34, 158, 0.85f, 0.9f),
        RightArm = new(52, 138),
        LeftLeg = new(10, 2),
        RightLeg = new(16, 12),
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Open,
        LeftHeld = -52,
        Tilt = 6,
        Turn = 0.25f,
        Wind = 0.1f,
    };

    /// <summary>Aims with an outstretched arm.</summary>
    public static readonly Pose Aim = new()
    {
        LeftArm = new(84, 88),
        RightArm = new(42, -58, 1, 0.9f),
        LeftLeg = new(16, 6),
        RightLeg = new(18, 20),
        Lean = 2,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Fist,
        LeftHeld = -90,
        Tilt = -6,
        Turn = -0.45f,
        Wind = 0.3f,
    };

    /// <summary>Draws a bow: the left hand holds it out, the right hand pulls the string to the cheek.</summary>
    public static readonly Pose Draw = new()
    {
        LeftArm = new(86, 94),
        RightArm = new(74, -128, 0.92f, 0.62f),
        NearArm = Side.Right,
        LeftLeg = new(20, 8),
        RightLeg = new(22, 16),
        Lean = 2,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Fist,
        LeftHeld = 0,
        Tilt = -3,
        Turn = -0.5f,
        Wind = 0.25f,
    };

    /// <summary>Draws a bow at the sky.</summary>
    public static readonly Pose DrawHigh = Draw with
    {
        LeftArm = new(118, 124),
        RightArm = new(60, -142, 0.92f, 0.56f),
        LeftHeld = 32,
        Lean = 6,
        Tilt = 4,
        LeftLeg = new(24, 10),
        RightLeg = new(16, 10),
    };

    /// <summary>One foot high in the air.</summary>
    public static readonly Pose Kick = new()
    {
        LeftArm = new(62, 140),
        RightArm = new(70, 60),
        LeftLeg = new(104, 98),
        RightLeg = new(4, -4),
        Lean = 16,
        LeftHand = Gesture.Fist,
        RightHand = Gesture.Open,
        Tilt = -6,
        Turn = -0.4f,
        Wind = 0.5f,
        IsLeftFootFree = true,
    };

    /// <summary>Fists up, one before the face.</summary>
    public static readonly Pose Box = new()
    {
        LeftArm = new(44, 150, 0.85f, 0.85f),
        RightArm = new(40, 142, 0.8f, 0.7f),
        LeftLeg = new(26, 4),
        RightLeg = new(24, 18),
        Lean = -3,
        LeftHand = Gesture.Fist,
        RightHand = Gesture.Fist,
        Tilt = -4,
        Turn = -0.35f,
        Wind = 0.25f,
    };

    /// <summary>Sits, knees towards us, one hand on the knee.</summary>
    public static readonly Pose Sit = new()
    {
        LeftArm = new(24, 20, 0.95f, 0.9f),
        RightArm = new(40, 126),
        LeftLeg = new(34, 2, 0.5f),
        RightLeg = new(36, -6, 0.46f),
        LeftHand = Gesture.Rest,
        RightHand = Gesture.Offer,
        Tilt = 5,
        Turn = 0.2f,
        IsSeated = true,
    };

    /// <summary>Bows deeply, one hand on the chest, the other offering the way.</summary>
    public static readonly Pose Bow = new()
    {
        LeftArm = new(64, 88),
        RightArm = new(30, -96, 0.85f, 0.72f),
        LeftLeg = new(6, 2),
        RightLeg = new(18, 14),
        Lean = -9,
        Shrug = -4,
        LeftHand = Gesture.Offer,
        RightHand = Gesture.Rest,
        Tilt = -9,
        Turn = -0.3f,
        Wind = 0.1f,
    };

    /// <summary>Something heavy raised above the head, about to fall.</summary>
    public static readonly Pose Smash = new()
    {
        LeftArm = new(128, 160),
        RightArm = new(64, 118),
        LeftLeg = new(30, 2),
        RightLeg = new(26, 16),
        Lean = 5,
        Shrug = 4,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Open,
        LeftHeld = 24,
        Tilt = -4,
        Turn = -0.35f,
        Wind = -0.25f,
    };

    /// <summary>Low on bent knees, a blade held back, one hand forward.</summary>
    public static readonly Pose Crouch = new()
    {
        LeftArm = new(72, 66),
        RightArm = new(64, 132),
        LeftLeg = new(66, -30, 0.9f),
        RightLeg = new(60, 6, 0.85f, 0.95f),
        Lean = -12,
        LeftHand = Gesture.Open,
        RightHand = Gesture.Grip,
        RightHeld = 58,
        Tilt = -8,
        Turn = -0.45f,
        Wind = 0.4f,
    };

    /// <summary>On the toes, one arm over the head, one leg crossed.</summary>
    public static readonly Pose Dance = new()
    {
        LeftArm = new(74, 62),
        RightArm = new(138, 206),
        LeftLeg = new(4, -8),
        RightLeg = new(24, -34, 1, 0.95f),
        Lean = 5,
        Shrug = -6,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Pinch,
        LeftHeld = -118,
        Tilt = -8,
        Turn = -0.3f,
        Wind = 0.35f,
        IsRightFootFree = true,
    };

    /// <summary>Running towards the left.</summary>
    public static readonly Pose Run = new()
    {
        LeftArm = new(58, 112),
        RightArm = new(56, 28),
        LeftLeg = new(56, -14),
        RightLeg = new(26, 74, 1, 0.9f),
        Lean = -14,
        Lift = 16,
        LeftHand = Gesture.Grip,
        RightHand = Gesture.Grip,
        LeftHeld = -36,
        RightHeld = 118,
        Tilt = -2,
        Turn = -0.5f,
        Wind = 0.75f,
        IsRightFootFree = true,
        IsLeftFootFree = true,
    };

    /// <summary>Kneels on one knee and offers something with both hands.</summary>
    public static readonly Pose Offer = new()
    {
        LeftArm = new(34, 70, 0.9f),
        RightArm = new(30, 66, 0.9f),
        LeftLeg = new(10, 4),
        RightLeg = new(12, 8),
        LeftHand = Gesture.Offer,
        RightHand = Gesture.Offer,
        Tilt = 4,
        Turn = 0.1f,
    };

    /// <summary>Floats, one knee drawn up, arms spread.</summary>
    public static readonly Pose Float = new()
    {
        LeftArm = new(78, 118),
        RightArm = new(74, 108),
        LeftLeg = new(26, -34, 0.9f),
        RightLeg = new(8, 4),
        Lean = 4,
        Lift = 70,
        LeftHand = Gesture.Open,
        RightHand = Gesture.Open,
        Tilt = -5,
        Turn = -0.2f,
        Wind = 0.2f,
        Draft = -0.22f,
        IsLeftFootFree = true,
        IsRightFootFree = true,
    };
}
