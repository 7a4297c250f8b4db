namespace Orvane.Content.Pictures.People;

/// <summary>Which sheet lies on which, from the farthest to the nearest.</summary>
public enum Depth
{
    Backdrop,
    Cape,
    BackHair,
    BehindBody,
    Legs,
    Shoes,
    UnderSkirt,
    Torso,
    Skirt,
    Front,
    Belt,
    Neck,
    Arm,
    Sleeve,
    Palm,
    Held,
    Fingers,
    Cuff,
    Collar,
    Head,
    Fringe,
    Hat,
    Near,
    Air,
}
