namespace Orvane.Model;

/// <summary>Outside accounts that a player can be linked to.</summary>
public enum SocialServiceType
{
    None = 0,
    GameCenter = 1,
    GooglePlay = 2,
    Line = 3,
    Facebook = 4,
}
