namespace Orvane.Model;

/// <summary>How many displayed characters a player may write.</summary>
public static class TextLimits
{
    public const int NAME = 10,
        PARTY_NAME = 10,
        COMMENT = 30;
}
