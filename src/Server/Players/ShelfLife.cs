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
    const int DAYS = 30;

    /// <summary>Shows of the bag's goods those whose run is on. Each new day it forgets what is long over.</summary>
    public static void Check(Call call, DateOnly today)
    {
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

        var days = call.Player.Logins.RecentDays;
        if (days.LastOrDefault() == today.DayNumber)
            return;
        days.Add(today.DayNumber);
        if (days.Count > DAYS)
            days.RemoveAt(0);
        bag.Hidden.RemoveAll(hidden => IsLongOver(call, GameDay.Of(hidden.End)));
        call.Player.Presents.Boxes.RemoveAll(box => box.OpenedAt == null && IsLongOver(call, GameDay.Of(box.ExpiredAt)));
    }

    /// <summary>Whether something that ended then was over on each of the last days of play, so that no clock can bring it back.</summary>
    public static bool IsLongOver(Call call, DateOnly end) =>
        call.Player.Logins.RecentDays is { Count: DAYS } days && days.TrueForAll(day => day > end.DayNumber);

    /// <summary>The rows speak of one run of an event.</summary>
    static bool IsOn(Call call, ItemRef item, int end) =>
        RowEnd(call, item) is var ofRow && (ofRow == 0 || Season.IsSameRun(ofRow, end) && !Expiry.IsPast(ofRow, call.Now));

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
