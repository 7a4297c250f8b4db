using Orvane.Model.Api;

namespace Orvane.Server.Shops;

/// <summary>What the player has bought, and the daily shop drawn for it.</summary>
sealed class ShopLog
{
    public Dictionary<int, Purchases> ByProduct = [];
    public List<DailyShopLineup> Daily = [];

    /// <summary>The change of the daily shop that the line-up belongs to.</summary>
    public string DailyChange = "";
    public int Refreshes,
        RefreshDay;

    /// <summary>Purchase sessions that were opened, the last ones only.</summary>
    public List<string> Sessions = [];

    /// <summary>Master prices of verified purchases by calendar month, such as "2026-04".</summary>
    public Dictionary<string, int> Billing = [];

    /// <summary>Purchases of one product since its last reset.</summary>
    public sealed class Purchases
    {
        public int Count,
            LastAt;

        /// <summary>The start of the event's run in which this counts. Other shops have none.</summary>
        public int Run;
    }
}
