/*
 * Builds the rows of a season edition by edition and reports, as sentences, periods that
 * contradict one another. Faults makes the editions first, because Openings adds up open days over
 * all of them, while the other checks look at one edition at a time. Times are in seconds and
 * compared directly, so an end of 0, which stands for no end, has to be left out or turned into
 * Calendar.AlwaysTo before it is compared; End does so for rewards.
 */
using Orvane.Content.Rows;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Checks;

/// <summary>Compares the periods of different tables, over all days of a season.</summary>
static class SeasonCheck
{
    /// <summary>
    /// The least opening is 3 * 86400 = 259200 seconds, added up over the season and not
    /// necessarily in one stretch.
    /// </summary>
    const int DAY = 86400,
        FEWEST_DAYS = 3;

    /// <summary>The rows that players have during one part of a season.</summary>
    sealed record Edition(Tables Tables, ServerTables Server, int From, int To);

    public static IEnumerable<string> Faults(DateOnly day)
    {
        var first = Season.StartOf(day);
        var editions = new List<Edition>();
        for (int from = 0; from < Season.Days; from += Season.EditionDays)
        {
            var calendar = new Calendar(first.AddDays(from));
            var (tables, server) = WorldRows.Make(calendar);
            editions.Add(new(tables, server, calendar.Morning(from), calendar.Morning(from + Season.EditionDays)));
        }
        // The list is filled before it is returned, so all checks have run by then. A row that is
        // the same in several editions yields the same sentence in each, which Distinct reduces to
        // one; Openings has already grouped by name.
        return
        [
            .. Openings(editions),
            .. editions.SelectMany(Goods).Distinct(),
            .. editions.SelectMany(Sales).Distinct(),
            .. editions.SelectMany(Points).Distinct(),
            .. Sources(editions[0]),
        ];
    }

    /// <summary>Everything that has a period opens for some days of each season.</summary>
    static IEnumerable<string> Openings(List<Edition> editions) =>
        editions
            .SelectMany(edition =>
                Periods(edition).Select(row => (row.Name, Open: Math.Min(row.To, edition.To) - Math.Max(row.From, edition.From)))
            )
            .GroupBy(row => row.Name, row => Math.Max(0, row.Open))
            .Where(row => row.Sum() < FEWEST_DAYS * DAY)
            .Select(row => $"{row.Key} is open for {(double)row.Sum() / DAY:0.#} days of a season.");

    /// <summary>
    /// The name is the key by which Openings adds up a row's days, so it has to stay the same
    /// across editions and differ between tables. In an edition from day 0 to day 7, a row from day
    /// 5 to day 9 adds 2 days, and one that lies outside adds 0. Areas without an end are left out,
    /// as their 0 would count as never open.
    /// </summary>
    static IEnumerable<(string Name, int From, int To)> Periods(Edition edition) =>
        [
            .. edition.Tables.Array<Area>().Where(row => row.end_at > 0).Select(row => ($"Area {row.id}", row.start_at, row.end_at)),
            .. edition.Tables.Array<Model.Master.Shop>().Select(row => ($"Shop {row.id}", row.start_at, row.end_at)),
            .. edition.Tables.Array<ShopProduct>().Select(row => ($"ShopProduct {row.id}", row.start_at, row.end_at)),
            .. edition.Tables.Array<EventMissionTab>().Select(row => ($"EventMissionTab {row.id}", row.start_at, row.end_at)),
            .. edition.Tables.Array<Campaign>().Select(row => ($"Campaign {row.id}", row.start_at, row.end_at)),
            .. edition.Tables.Array<StyleEventAbility>().Select(row => ($"StyleEventAbility {row.id}", row.start_at, row.end_at)),
            .. edition.Server.Gachas.Select(row => ($"Gacha {row.Gacha.GachaId}", row.Gacha.StartAt, row.Gacha.EndAt)),
            .. edition.Server.LoginBonuses.Select(row => ($"LoginBonus {row.LoginBonusId}", row.StartAt, row.EndAt)),
        ];

    /// <summary>What is sold can be used for at least a day, and paid for as long as it is sold.</summary>
    static IEnumerable<string> Goods(Edition edition)
    {
        foreach (var product in edition.Tables.Array<ShopProduct>())
        {
            var shop = edition.Tables.Get<Model.Master.Shop>(product.shop_id)!;
            int end = Math.Min(product.end_at, shop.end_at);
            // If the sale ends on the morning of day 10, a reward that expires at noon that day is
            // reported, and one that expires on the morning of day 11 is not. What never expires
            // is exempt, because a sale that runs to AlwaysTo itself would otherwise ask for a day
            // more than that.
            foreach (var reward in product.rewards)
                if (
                    End(edition.Tables, (RewardType)reward.type, reward.id) is var expires
                    && expires < end + DAY
                    && expires != Calendar.AlwaysTo
                )
                    yield return $"ShopProduct {product.id} sells {(RewardType)reward.type} {reward.id} until less than a day before it expires.";
            if (product.currency == Currency.EventPoint && End(edition.Tables, RewardType.EventPoint, product.currency_item_id) < end)
                yield return $"ShopProduct {product.id} is sold for points that have expired.";
        }
    }

    /// <summary>A product is reduced on the days of its shop's ribbon alone, and costs the struck price on all others.</summary>
    static IEnumerable<string> Sales(Edition edition)
    {
        var products = edition.Tables.Array<ShopProduct>();
        foreach (var reduced in products.Where(row => row.original_price > 0))
        {
            var shop = edition.Tables.Get<Model.Master.Shop>(reduced.shop_id)!;
            // Prices are sampled once a day, in the morning. The morning at To is left out, as it
            // follows the edition's last day.
            for (int morning = edition.From; morning < edition.To; morning += DAY)
            {
                int price = shop.ribbon_start_at <= morning && morning <= shop.ribbon_end_at ? reduced.price : reduced.original_price;
                var asked = products
                    .Where(row => ShopConstant.ProductOf(row.id) == ShopConstant.ProductOf(reduced.id))
                    .Where(row => row.start_at <= morning && morning <= row.end_at)
                    .Select(row => row.price);
                // Exactly one row of the product may be on sale, at the expected price. With a
                // price of 80 and an original price of 100, a day outside the ribbon passes with
                // 100 alone; 80, both together or no row at all are reported.
                if (!asked.SequenceEqual([price]))
                    yield return $"ShopProduct {reduced.id} costs {string.Join(" and ", asked)} on a day on which it is to cost {price}.";
            }
        }
    }

    /// <summary>The points of an event can be spent until its exchange closes, which is not before the event does.</summary>
    static IEnumerable<string> Points(Edition edition)
    {
        foreach (var area in edition.Tables.Array<Area>().Where(area => area.event_point_id > 0))
        {
            int closes = edition.Tables.Get<Model.Master.Shop>(area.shop_id)!.end_at;
            // An area without an end needs an exchange that stays open up to AlwaysTo.
            if (closes < (area.end_at > 0 ? area.end_at : Calendar.AlwaysTo))
                yield return $"Area {area.id}: its exchange closes before it.";
            if (End(edition.Tables, RewardType.EventPoint, area.event_point_id) < closes)
                yield return $"Area {area.id}: its points expire before their exchange closes.";
        }
    }

    /// <summary>Whatever expires does so soon and can be had, and a ticket can be used up to its last day.</summary>
    static IEnumerable<string> Sources(Edition edition)
    {
        var given = RowCheck.Gifts(edition.Tables).ToHashSet();
        foreach (var row in edition.Tables.All.SelectMany(table => table.Rows).OfType<ExpiringItemModel>().Where(row => row.expired_at > 0))
        {
            if (row.expired_at == Calendar.AlwaysTo)
                yield return $"{row.GetType().Name} {row.id} counts the days to the end of time. What never expires has the end 0.";
            // The ids are compared without regard to the type of the row.
            if (!given.Contains(row.id))
                yield return $"{row.GetType().Name} {row.id} is given by nothing.";
        }
        // One and the same gacha must have a button for the ticket and last until the ticket
        // expires, so a ticket that no button takes is reported here too.
        foreach (var ticket in edition.Tables.Array<GachaTicket>())
            if (
                !edition.Server.Gachas.Exists(plan =>
                    plan.Buttons.Exists(button => button.RequiredGachaTicketId == ticket.id)
                    && plan.Gacha.EndAt >= End(edition.Tables, RewardType.GachaTicket, ticket.id)
                )
            )
                yield return $"GachaTicket {ticket.id} outlives the gacha that takes it.";
    }

    /// <summary>
    /// Expiry.Of gives 0 for what has no end. Left as it is, 0 would be less than any closing time
    /// and be reported as expired.
    /// </summary>
    static int End(Tables tables, RewardType type, int id) => Expiry.Of(tables, type, id) is not 0 and var end ? end : Calendar.AlwaysTo;
}
