/*
 * Takes payment out of the player's own state: aurum, jewels and stamina from the profile, items
 * from the stacks in the bag. Each paying method checks what is held before it subtracts, so a
 * refusal here leaves that balance untouched. The overload for currencies hands event points to
 * the overload for items, which in turn removes them through Take.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>The one way in which players pay. Who has too little is refused.</summary>
static class Wallet
{
    /// <summary>Jewels are taken from the free ones first, unless only paid ones count.</summary>
    public static void Pay(Call call, Currency currency, int amount, int itemId = 0)
    {
        var profile = call.Player.Profile;
        switch (currency)
        {
            case Currency.Aurum:
                // A negative amount would pass the comparison with the balance, and subtracting it
                // would add aurum; the jewel cases check the sign for the same reason.
                Refusal.Unless(amount >= 0 && profile.Aurum >= amount, "There is not enough aurum.");
                profile.Aurum -= amount;
                break;
            case Currency.Jewel:
                Refusal.Unless(amount >= 0 && profile.FreeJewels + profile.PaidJewels >= amount, "There are not enough jewels.");
                (profile.FreeJewels, profile.PaidJewels) = Model.JewelFormula.Spend(profile.FreeJewels, profile.PaidJewels, amount);
                break;
            case Currency.PaidJewel:
                Refusal.Unless(amount >= 0 && profile.PaidJewels >= amount, "There are not enough paid jewels.");
                profile.PaidJewels -= amount;
                break;
            case Currency.EventPoint:
                // Event points lie in the bag as items, so this is the one currency for which
                // itemId counts: it picks the stack.
                Pay(call, RewardType.EventPoint, itemId, amount);
                break;
            default:
                throw new Refusal(Code.Refused, "Nothing is paid this way.");
        }
    }

    /// <summary>Takes items from their stack; an empty stack goes.</summary>
    public static void Pay(Call call, RewardType type, int itemId, int quantity)
    {
        // Paying nothing succeeds even without a stack, which the check below would refuse.
        if (quantity == 0)
            return;
        var stack = call.Player.Bag.Items.Find(i => i.ItemType == (int)type && i.ItemId == itemId);
        Refusal.Unless(quantity > 0 && stack != null && stack.Quantity >= quantity, "There are not enough items.");
        Take(call, stack!, quantity);
    }

    public static int Held(Call call, RewardType type, int itemId) =>
        call.Player.Bag.Items.Find(i => i.ItemType == (int)type && i.ItemId == itemId)?.Quantity ?? 0;

    /// <summary>
    /// Checks nothing itself: the caller must know that the stack holds enough. Taking 3 of 5
    /// leaves 2; taking 5 of 5 removes the entry, after which Held finds no stack and gives 0.
    /// </summary>
    public static void Take(Call call, ItemRef stack, int quantity)
    {
        stack.Quantity -= quantity;
        if (stack.Quantity == 0)
            call.Player.Bag.Items.Remove(stack);
    }

    public static void PayStamina(Call call, int amount)
    {
        var profile = call.Player.Profile;
        Refusal.Unless(profile.Stamina >= amount, "There is not enough stamina.");
        profile.Stamina -= amount;
    }
}
