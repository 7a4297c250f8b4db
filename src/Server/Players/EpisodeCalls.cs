/*
 * Lists the episodes of owned styles and records when each was last cleared. Player.Episodes maps
 * an episode's id to the time of its last clear, and a missing key means that it is unread.
 * HasUnread and the list read this map, and the clear call writes it and pays the first rewards.
 */
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Short stories of the styles that the player owns; the first time brings rewards.</summary>
static class EpisodeCalls
{
    /// <summary>
    /// True as soon as one episode belongs to an owned style and has no entry in Player.Episodes.
    /// Episodes of styles that are not owned do not count.
    /// </summary>
    public static bool HasUnread(Call call) =>
        call
            .World.Array<Model.Master.StyleEpisode>()
            .Any(row => call.Player.Style(row.style_id) != null && !call.Player.Episodes.ContainsKey(row.id));

    public static void Add(Endpoints endpoints)
    {
        // The client finds a style's record by the style's own id.
        endpoints.Read(ApiPath.PLAYER_STYLE_EPISODE_LIST, call => new StyleEpisodeList
        {
            StyleEpisodes =
            [
                .. call
                    .World.Array<Model.Master.StyleEpisode>()
                    .Where(row => call.Player.Style(row.style_id) != null)
                    .Select(row => new StyleEpisode
                    {
                        Id = row.style_id,
                        StyleEpisodeId = row.id,
                        LastClearedAt = call.Player.Episodes.TryGetValue(row.id, out int at) ? at : null,
                    }),
            ],
        });
        endpoints.Change(ApiPath.PLAYER_STYLE_EPISODE_CLEAR, (call, request) =>
        {
            var row = call.World.Get<Model.Master.StyleEpisode>(request.StyleEpisodeId);
            Refusal.Unless(row != null && call.Player.Style(row.style_id) != null, "The style is not owned.");
            // TryAdd succeeds only while the id is missing, so it must come before the assignment
            // below, which moves the time forward on a repeat. In the other order no clear would
            // count as the first.
            bool isFirst = call.Player.Episodes.TryAdd(row!.id, call.Now);
            call.Player.Episodes[row.id] = call.Now;
            // A repeat reports the deed with 0 times and goes on with an empty reward list, so it
            // still gets a complete result.
            call.Did(Deed.Episode, times: isFirst ? 1 : 0);
            List<Reward> rewards = isFirst ? row.first_rewards.ConvertAll(r => new Reward(r.type, r.id, r.quantity)) : [];
            var gift = Rewards.Give(call, rewards);
            return new StyleEpisodeResult
            {
                Rewards = rewards,
                StyleRewards = gift.QuestStyles,
                SendToPresentBox = gift.SendToPresentBox,
                QuantityOverflow = gift.QuantityOverflow,
            };
        });
    }
}
