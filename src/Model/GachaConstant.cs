namespace Orvane.Model;

/// <summary>What all draws share, and how they are paid.</summary>
public static class GachaConstant
{
    public const int TUTORIAL_GACHA_ID = 990001;

    /// <summary>The battle background behind the preview of a skill.</summary>
    public const int GACHA_SKILL_VIEW_BACKGROUND_ID = 700000010;

    public enum RequiredCurrency
    {
        NONE = 0,
        TICKET = 1,
        FREE = 2,
        PAID = 3,
    }

    /// <summary>The means of payment that a draw button names; a currency counts before a ticket.</summary>
    public static RequiredCurrency ParseRequiredCurrency(int? currency, int? ticketId) =>
        currency switch
        {
            (int)Master.Currency.Jewel => RequiredCurrency.FREE,
            (int)Master.Currency.PaidJewel => RequiredCurrency.PAID,
            not null => RequiredCurrency.NONE,
            null when ticketId != null => RequiredCurrency.TICKET,
            null => throw new InvalidOperationException("Unknown currency type."),
        };
}
