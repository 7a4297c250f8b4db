using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>
/// What runs out: points, tickets and keys with the run of their event, presents after a month. Any clock may be wrong, by hours after a
/// flight or by years after a flat battery. So what is over leaves the player's sight, and comes back when the clock does; the save
/// forgets it only when it was over on each of the last days of play.
/// </summary>
static class ShelfLife
{
    const int DAYS = 30,
        SAME_RUN = Season.EditionDays * 24 * 60 * 60;

    /// <summary>Remembers today, and shows of the bag's goods those whose run is on.</summary>
    public static void Check(Call call, DateOnly today)
    {
        var days = call.Player.Logins.RecentDays;
        if (days.LastOrDefault() != today.DayNumber)
            days.Add(today.DayNumber);
        if (days.Count > DAYS)
            days.RemoveAt(0);

        var bag = call.Player.Bag;
        foreach (var item in bag.Items.FindAll(item => RowEnd(call, item) != 0))
        {
            bag.Ends.TryAdd(item.ItemId, RowEnd(call, item));
            if (IsOn(call, item, bag.Ends[item.ItemId]))
                continue;
            bag.Items.Remove(item);
            bag.Hidden.Add(new HiddenItem { Item = item, End = bag.Ends[item.ItemId] });
        }
        foreach (var hidden in bag.Hidden.FindAll(hidden => IsOn(call, hidden.Item, hidden.End)))
        {
            bag.Hidden.Remove(hidden);
            PutBack(bag, hidden);
        }
        bag.Hidden.RemoveAll(hidden => IsLongOver(call, hidden.End));
    }

    /// <summary>Whether something that ended then was over on each of the last days of play, so that no clock can bring it back.</summary>
    public static bool IsLongOver(Call call, int end) => IsLongOver(call, GameDay.Of(end));

    public static bool IsLongOver(Call call, DateOnly end) =>
        call.Player.Logins.RecentDays is { Count: DAYS } days && days.TrueForAll(day => day > end.DayNumber);

    /// <summary>
    /// The rows speak of one run of an event. Its end moves by hours with the time zone, that of another run is a season away.
    /// </summary>
    static bool IsOn(Call call, ItemRef item, int end) =>
        RowEnd(call, item) is var ofRow && (ofRow == 0 || Math.Abs((long)ofRow - end) < SAME_RUN && !Expiry.IsPast(ofRow, call.Now));

    static int RowEnd(Call call, ItemRef item) => Expiry.Of(call.World, (RewardType)item.ItemType, item.ItemId);

    static void PutBack(Bag bag, HiddenItem hidden)
    {
        bag.Ends[hidden.Item.ItemId] = hidden.End;
        if (bag.Items.Find(item => item.ItemType == hidden.Item.ItemType && item.ItemId == hidden.Item.ItemId) is { } stack)
            stack.Quantity += hidden.Item.Quantity;
        else
            bag.Items.Add(hidden.Item);
    }
}
