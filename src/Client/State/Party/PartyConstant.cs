namespace Orvane.Party;

/// <summary>The sizes of parties.</summary>
public static class PartyConstant
{
    public const int PARTY_MEMBER_COUNT = 5,
        MAX_PARTY_COUNT = 10;
}
