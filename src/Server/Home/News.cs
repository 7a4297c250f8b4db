using System.Net;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Home;

/// <summary>What the notices tell beside their fixed text.</summary>
static class News
{
    /// <summary>Whether a player who was last there on this game day has something new to read. To a new one everything is.</summary>
    public static bool HasBegunSince(Call call, int lastDay) =>
        lastDay != 0 && Running(call.World, call.Now).Any(item => GameDay.Of(item.StartAt).DayNumber > lastDay);

    /// <summary>As HTML, the latest first.</summary>
    public static string Write(World world, int now) =>
        string.Concat(
            Running(world, now)
                .OrderByDescending(item => item.StartAt)
                .Select(item =>
                    $"<h2 style=\"color:#a3263a\">{WebUtility.HtmlEncode(item.Title)}</h2><p>{WebUtility.HtmlEncode(item.Text)}</p>"
                )
        );

    static IEnumerable<NewsItem> Running(World world, int now) => world.Data.News.Where(item => item.StartAt <= now && now < item.EndAt);
}
