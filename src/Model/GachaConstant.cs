namespace Orvane.Model;

/// <summary>How a draw is paid.</summary>
public static class GachaConstant
{
    public enum RequiredCurrency { NONE = 0, TICKET = 1, FREE = 2, PAID = 3 }

    /// <summary>The means of payment that a draw button names; a currency counts before a ticket.</summary>
    public static RequiredCurrency ParseRequiredCurrency(int? currency, int? ticketId) => currency switch
    {
        (int)Master.Currency.Jewel => RequiredCurrency.FREE,
        (int)Master.Currency.PaidJewel => RequiredCurrency.PAID,
        not null => RequiredCurrency.NONE,
        null when ticketId != null => RequiredCurrency.TICKET,
        null => throw new InvalidOperationException("Unknown currency type."),
    };
}
