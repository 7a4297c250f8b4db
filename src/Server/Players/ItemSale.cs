/*
 * Sells stacks from the player's bag, one with a chosen quantity or several as a whole. Sell and
 * Convert find the unit price and the kind of gain, and Exchange does the trade for both. The
 * calls for several stacks run the same two methods through SellAll, so the checks on type and
 * quantity hold there too.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Materials turned into aurum, and pieces of styles into white crystals.</summary>
static class ItemSale
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.ITEM_SELL, (call, request) => Sell(call, Stack(call, request.Id), request.Quantity));
        endpoints.Change(ApiPath.ITEM_SELL_ALL, (call, request) =>
            SellAll(call, request.Ids, (stack, quantity) => Sell(call, stack, quantity))
        );
        endpoints.Change(ApiPath.ITEM_PIECE_SELL, (call, request) => Convert(call, Stack(call, request.Id), request.Quantity));
        endpoints.Change(ApiPath.ITEM_PIECE_SELL_ALL, (call, request) =>
            SellAll(call, request.Ids, (stack, quantity) => Convert(call, stack, quantity))
        );
    }

    /// <summary>
    /// The type of the stack decides which master table holds the price; a type other than these
    /// two is refused before anything is taken.
    /// </summary>
    static ItemSellResult Sell(Call call, ItemRef stack, int quantity)
    {
        int price = (RewardType)stack.ItemType switch
        {
            RewardType.SkillMaterial => call.World.Row<SkillMaterial>(stack.ItemId).selling_price,
            RewardType.EquipmentMaterial => call.World.Row<EquipmentMaterial>(stack.ItemId).selling_price,
            _ => throw new Refusal(Code.Refused, "Nobody buys this."),
        };
        Exchange(call, stack, quantity, price, RewardType.GeneralResource, RewardConstant.AURUM_ID);
        return new ItemSellResult { Items = call.Player.Bag.Items, PlayerStatus = PlayerView.Status(call) };
    }

    static ItemRefs Convert(Call call, ItemRef stack, int quantity)
    {
        Refusal.Unless(stack.ItemType == (int)RewardType.StylePiece, "Only pieces of styles can be converted.");
        Exchange(
            call,
            stack,
            quantity,
            call.World.Row<Model.Master.StylePiece>(stack.ItemId).selling_price,
            RewardType.EventPoint,
            RewardConstant.WHITE_CRYSTAL_ID
        );
        return new ItemRefs { Items = call.Player.Bag.Items };
    }

    /// <summary>
    /// The quantity is checked first, so a refusal leaves stack and wallet untouched. The gain is
    /// one reward for the whole trade: 3 pieces at a price of 50 give 150.
    /// </summary>
    static void Exchange(Call call, ItemRef stack, int quantity, int price, RewardType gainType, int gainId)
    {
        Refusal.Unless(quantity >= 1 && quantity <= stack.Quantity, "There are not so many.");
        Wallet.Take(call, stack, quantity);
        Rewards.Give(call, new Reward(gainType, gainId, price * quantity));
    }

    static T SellAll<T>(Call call, List<int> ids, Func<ItemRef, int, T> sell)
    {
        // At least one id is required, so the default result below is never returned.
        Refusal.Unless(ids.Count > 0 && ids.Distinct().Count() == ids.Count, "Each stack is sold once.");
        T result = default!;
        // ConvertAll looks up all the stacks before the first sale, so an unknown id is refused
        // while nothing is sold yet. The last result is enough as the answer, since it carries the
        // whole bag after all the sales.
        foreach (var stack in ids.ConvertAll(id => Stack(call, id)))
            result = sell(stack, stack.Quantity);
        return result;
    }

    /// <summary>
    /// Looks for the id of the stack itself, not for the ItemId that points to the master row.
    /// </summary>
    static ItemRef Stack(Call call, int id) =>
        call.Player.Bag.Items.Find(item => item.Id == id) ?? throw new Refusal(Code.Refused, $"There is no stack {id}.");
}
