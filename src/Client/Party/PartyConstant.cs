namespace Orvane.Party;

/// <summary>The sizes of parties, and how long pictures of styles take to come up.</summary>
public static class PartyConstant
{
    public const int PARTY_MEMBER_COUNT = 5,
        MAX_PARTY_COUNT = 10;
    public const float FADE_SPAN = 0.16f;
}
