namespace Orvane.Model;

/// <summary>How a price in jewels is split between the free and the paid ones.</summary>
public static class JewelFormula
{
    /// <summary>What is left of both kinds; the free ones are spent first.</summary>
    public static (int Free, int Paid) Spend(int free, int paid, int price) =>
        price <= free ? (free - price, paid) : (0, free + paid - price);
}
