namespace Orvane;

/// <summary>The prices, limits and hours of the shops, on which client and server agree.</summary>
public static class ShopConstant
{
    public const float DIALOG_SCROLL_TOP = 1;

    /// <summary>Below each age, purchases for money are limited to so many yen in a calendar month.</summary>
    public const int FIRST_PAID_AGE_LIMIT = 16,
        FIRST_MONTHLY_PAID_REAL_MONEY_LIMIT = 5000,
        SECOND_PAID_AGE_LIMIT = 20,
        SECOND_MONTHLY_PAID_REAL_MONEY_LIMIT = 30000;

    /// <summary>Null from the age at which there is no limit.</summary>
    public static int? MonthlyLimitAt(int age) =>
        age switch
        {
            < FIRST_PAID_AGE_LIMIT => FIRST_MONTHLY_PAID_REAL_MONEY_LIMIT,
            < SECOND_PAID_AGE_LIMIT => SECOND_MONTHLY_PAID_REAL_MONEY_LIMIT,
            _ => null,
        };

    public const int BIRTH_YEAR_LIMIT = 1900;

    /// <summary>From the id of a product to that of the same one at a lower price.</summary>
    public const int REDUCED = 20_000;

    /// <summary>The id of a product whatever its price.</summary>
    public static int ProductOf(int id) => id % REDUCED;

    public const int MAX_INVENTORY_COUNT = 950,
        INVENTORY_EXTENSION_PRICE = 5,
        INVENTORY_INCREASEMENT_VALUE = 50;

    public const int RECOVERY_JEWEL_COST = 50;

    /// <summary>How often a day, and for how many jewels, the daily shop draws a new line-up on request.</summary>
    public const int REFRESH_MAX_COUNT = 5,
        REFRESH_PRICE = 200;

    /// <summary>The hours at which the daily shop draws a new line-up by itself.</summary>
    public static IReadOnlyList<int> DAILY_REFRESH_TIME { get; } = [4, 12, 18, 21];

    /// <summary>The hour at which the days, weeks and months of the game begin.</summary>
    public const int REFRESH_TIME = 4;

    public const int MAX_EXCHANGE_CURRENCY = 3;

    /// <summary>An end that is this many days away, or more, is not shown.</summary>
    public const int EXCHANGE_SHOP_LIMIT_REMAIN_DAYS = 365;
}
