namespace Orvane.Content.Pictures.People;

/// <summary>Left and right as the viewer sees them.</summary>
public enum Side
{
    Left = -1,
    Right = 1,
}

/// <summary>An arm or a leg: both angles count from hanging straight down, outwards; 90 is level, 180 points up.</summary>
/// <param name="UpperLength">Shorter than 1 when it points towards the viewer.</param>
public readonly record struct Limb(float Upper, float Lower, float UpperLength = 1, float LowerLength = 1);

/// <summary>What a hand does.</summary>
public enum Gesture
{
    Rest,
    Grip,
    Open,
    Point,
    Offer,
    Fist,
    Pinch,
}

/// <summary>How somebody stands, sits or flies, whatever the build.</summary>
public sealed record Pose
{
    public required Limb LeftArm,
        RightArm,
        LeftLeg,
        RightLeg;
    public Gesture LeftHand = Gesture.Rest,
        RightHand = Gesture.Rest;

    /// <summary>Degrees clockwise: the trunk, the line of the shoulders, the head.</summary>
    public float Lean,
        Shrug,
        Tilt;

    /// <summary>Where the face looks: -1 left to 1 right.</summary>
    public float Turn;

    /// <summary>Degrees clockwise from upright of what the left and the right hand hold.</summary>
    public float LeftHeld,
        RightHeld;

    /// <summary>The hips' distance above standing height.</summary>
    public float Lift;

    /// <summary>What the wind does to cloth and hair, from -1 to 1 sideways; upwards below 0.</summary>
    public float Wind,
        Draft;

    /// <summary>Whether we see the back, the face looking over the shoulder.</summary>
    public bool IsAway;

    public bool IsSeated;

    /// <summary>Whether a bow in the hands is drawn.</summary>
    public bool IsDrawing = true;

    /// <summary>The arm held before the face, and the one behind the back.</summary>
    public Side? NearArm,
        FarArm;

    /// <summary>Feet that stand are flat on the boards, others hang along the shin.</summary>
    public bool IsLeftFootFree,
        IsRightFootFree;

    /// <summary>Toes point outwards; these point across the body, as those of a stride's rear foot do.</summary>
    public bool IsLeftFootTurned,
        IsRightFootTurned;
}
