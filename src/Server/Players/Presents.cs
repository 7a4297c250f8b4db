using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Things that wait until the player takes them.</summary>
static class Presents
{
    const int SECONDS = 30 * 24 * 60 * 60;

    /// <summary>Unopened presents that are still there, the next to run out first.</summary>
    public static List<PresentBox> Waiting(Call call) =>
        [.. call.Player.Presents.Boxes.Where(box => box.OpenedAt == null && box.ExpiredAt > call.Now).OrderBy(box => box.ExpiredAt)];

    /// <summary>The last opened first.</summary>
    public static IEnumerable<PresentBox> Opened(Call call) =>
        call
            .Player.Presents.Boxes.Where(box => box.OpenedAt != null)
            .OrderByDescending(box => box.OpenedAt)
            .ThenByDescending(box => box.Id);

    /// <summary>Forgets all that were opened but the last ones.</summary>
    public static void Tidy(Call call, int openedKept) =>
        call.Player.Presents.Boxes = [.. call.Player.Presents.Boxes.Where(box => box.OpenedAt == null), .. Opened(call).Take(openedKept)];

    public static void Send(Call call, Reward reward, string message)
    {
        var shelf = call.Player.Presents;
        shelf.Boxes.Add(
            new PresentBox
            {
                Id = ++shelf.LastId,
                RewardType = reward.Type,
                RewardId = reward.Id,
                Quantity = reward.Quantity,
                Message = message,
                ReceivedAt = call.Now,
                ExpiredAt = call.Now + SECONDS,
            }
        );
    }
}
