/*
 * Builds a fragment of HTML for one gacha: its name, a list of notes and tickets, then tables of
 * rates. Write picks the decks, the first Add splits a deck into its plain and its confirmed
 * cards, and the second Add writes one table, with the chances summed by rarity.
 */
using System.Net;
using System.Text;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Gachas;

namespace Orvane.Server.Pages;

/// <summary>A gacha's notes, where its tickets come from, and the rates of its rarities and pickups from the numbers that the draw uses.</summary>
static class GachaDetail
{
    /// <summary>
    /// These go into the page unencoded, so a markup character in a note would have to be written
    /// as an entity.
    /// </summary>
    static readonly string[] notes =
    [
        "ジュエルは無償のものから先に使われます。「有償」とあるガチャには、有償ジュエルだけが使えます。",
        "すでに持っているスタイルは、そのスタイルのピースに変わります。",
        "抽選は一回ごとに行われ、同じスタイルが重なることがあります。",
        "１日１回のガチャは、毎日4時に引けるようになります。",
        "すべてのスタイルの割合は「提供割合」でご覧いただけます。",
    ];

    public static string? Write(World world, int gachaId)
    {
        var plan = world.Data.Gachas.Find(gacha => gacha.Gacha.GachaId == gachaId);
        if (plan == null)
            return null;
        var page = new StringBuilder($"<p>{WebUtility.HtmlEncode(plan.Gacha.Name)}</p><ul>");
        foreach (string note in notes)
            page.Append($"<li>{note}</li>");
        // Buttons without a ticket drop out here, and a ticket that several buttons take is listed
        // once.
        foreach (int id in plan.Buttons.Select(button => button.RequiredGachaTicketId).OfType<int>().Distinct())
        {
            var ticket = world.Row<GachaTicket>(id);
            page.Append($"<li>{WebUtility.HtmlEncode($"{ticket.name}：{ticket.flavor_text.Replace("\n", "")}")}</li>");
        }
        page.Append("</ul>");
        if (plan.Steps.Count == 0)
            Add(page, world, "", Model.GachaGuarantee.PlacesOf(plan.Buttons), plan.Deck);
        foreach (var step in plan.Steps)
            Add(page, world, $"ステップ{step.Button.StepNumber}　", "最後の1人", step.Deck);
        return page.ToString();
    }

    static void Add(StringBuilder page, World world, string step, string guaranteed, GachaCards deck)
    {
        Add(page, world, step + "提供割合", deck.Plain);
        if (deck.Confirmed.Count > 0)
            Add(page, world, $"{step}{guaranteed}の提供割合", deck.Confirmed);
    }

    static void Add(StringBuilder page, World world, string title, List<GachaCard> cards)
    {
        page.Append($"<h2 style=\"color:#a3263a\">{title}</h2><table>");
        // A rarity's row sums all its cards, pickups included, and the pickup rows beneath repeat
        // their part of it: chances of 30, 20 and a pickup's 50 give 100, then 50.
        foreach (var group in cards.GroupBy(card => world.Row<Style>(card.StyleId).rarity).OrderByDescending(group => group.Key))
        {
            Row($"<b>{group.Key.ToString().ToUpperInvariant()}スタイル</b>", group.Sum(card => card.Chance));
            foreach (var pickup in group.Where(card => card.IsPickup))
            {
                var style = world.Row<Style>(pickup.StyleId);
                Row(WebUtility.HtmlEncode($"うち {style.name}〈{style.another_name}〉"), pickup.Chance);
            }
        }
        page.Append("</table>");

        // The name is inserted as HTML, since the rarity brings its own tags; callers must encode
        // text from the data.
        void Row(string name, int chance) =>
            page.Append($"<tr><td>{name}</td><td style=\"text-align:right\">{GachaBoard.Percent(chance)}</td></tr>");
    }
}
