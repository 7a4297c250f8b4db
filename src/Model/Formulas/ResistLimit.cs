namespace Orvane.Model;

/// <summary>What a resistance, in percent, means to the server's damage and to the marks that the player sees.</summary>
public static class ResistLimit
{
    /// <summary>Up to here it is a weakness.</summary>
    public const int WEAK = -35;

    /// <summary>From here on it is marked as a resistance.</summary>
    public const int RESIST = 35;

    /// <summary>From here on nothing harms any more.</summary>
    public const int IMMUNE = 100;
}
