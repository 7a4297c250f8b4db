using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Home;

/// <summary>Looking at presents and opening them.</summary>
static class PresentCalls
{
    const int LISTED_WAITING = 200,
        LISTED_KEPT_OUT = 50,
        LISTED_OPENED = 100;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Read(ApiPath.PRESENT_BOX_LIST, List);
        endpoints.Change(ApiPath.PRESENT_BOX_OPEN, Open);
    }

    static PresentBoxList List(Call call, PresentFilterRequest request)
    {
        List<PresentBox> boxes = request.Filter switch
        {
            PresentFilterRequest.UNOPENED => Presents.Waiting(call),
            PresentFilterRequest.OPENED => [.. Presents.Opened(call).Take(LISTED_OPENED)],
            _ => throw new Refusal(Code.Refused, "Presents are opened or unopened."),
        };
        // Equipment that isn't listed counts, too: the number only falls as presents are taken out.
        int count = Math.Min(boxes.Count, LISTED_WAITING);
        if (request.Filter == PresentFilterRequest.UNOPENED)
            boxes = [.. Listed(call, boxes)];
        return new PresentBoxList { PresentBoxes = boxes, Count = count };
    }

    /// <summary>
    /// The next to run out. A bag that is never cleared soon keeps out more equipment than the list holds, and than the player receives at
    /// once. That would hide all else or bar the way to it, so most of this equipment is listed when nothing else waits.
    /// </summary>
    static IEnumerable<PresentBox> Listed(Call call, List<PresentBox> waiting)
    {
        int[] full =
        [
            .. waiting
                .Select(box => box.RewardType)
                .Distinct()
                .Where(type => Rewards.IsEquipment((RewardType)type) && !Rewards.HasRoom(call, [new Reward(type, 0, 1)])),
        ];
        var keptOut = waiting.FindAll(box => full.Contains(box.RewardType));
        if (keptOut.Count < waiting.Count)
            waiting = [.. waiting.Except(keptOut.Skip(LISTED_KEPT_OUT))];
        return waiting.Take(LISTED_WAITING);
    }

    // What has no room stays; the client reads every refusal as a present that has run out.
    static PresentBoxOpenResult Open(Call call, PresentOpenRequest request)
    {
        var wanted = request.PresentBoxIds.ToHashSet();
        var boxes = Presents.Waiting(call).FindAll(box => wanted.Contains(box.Id));
        Refusal.Unless(wanted.Count > 0 && boxes.Count == wanted.Count, "A present has run out.");

        var result = new PresentBoxOpenResult
        {
            OpenedIds = [],
            FailedIds = [],
            Rewards = [],
            StyleRewards = [],
        };
        foreach (var box in boxes)
        {
            var reward = new Reward(box.RewardType, box.RewardId, box.Quantity);
            if (!Rewards.HasRoom(call, [reward]))
            {
                result.FailedIds.Add(box.Id);
                continue;
            }
            result.StyleRewards.AddRange(Rewards.Give(call, reward).Styles);
            if (reward.GetType() == RewardType.Weapon && IsMeantForSomebody(call, box))
                call.Player.Gear.Weapons[^1].Lock = true;
            result.Rewards.Add(reward);
            result.OpenedIds.Add(box.Id);
            box.OpenedAt = call.Now;
        }
        Presents.Tidy(call, LISTED_OPENED);
        return result;
    }

    /// <summary>A new player's equipment comes with a letter that says whom to give it to. Nobody is to melt it down by mistake.</summary>
    static bool IsMeantForSomebody(Call call, PresentBox box) =>
        call.World.Data.Starter.Presents.Exists(present => present.Message == box.Message);
}
