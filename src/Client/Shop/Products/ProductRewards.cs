using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

using Product = Orvane.Model.Master.ShopProduct;

/// <summary>What a product's price and rewards mean for the player's holdings.</summary>
static class ProductRewards
{
    /// <summary>Null for a currency that is not part of the player's status.</summary>
    public static int? Balance(this PlayerDataStore player, Currency currency) =>
        currency switch
        {
            Currency.Aurum => player.PlayerAurum.Value,
            Currency.Jewel => player.PlayerTotalCoin.Value,
            Currency.PaidJewel => player.PlayerPaidCoin.Value,
            _ => null,
        };

    /// <summary>The player's event points for this product; null when the exchange shop's list lacks them.</summary>
    public static ItemRef? ExchangeCurrency(this ShopStore store, Product product) =>
        store.EventShopListResult?.CurrencyItems.Find(item => item.ItemId == product.currency_item_id);

    /// <summary>How many of the product's reward the player owns, and how many more purchases fit. Of a set none counts as owned.</summary>
    public static (int Owned, int Room) SearchStock(this PlayerDataStore player, Product product)
    {
        var stocks = product.rewards.ConvertAll(reward => (player.Stock((RewardType)reward.type, reward.id), reward.quantity));
        int room = stocks.Min(static one => one.Item1.Room / Math.Max(1, one.quantity));
        return (stocks is [var (only, _)] ? only.Owned : 0, room);
    }

    static (int Owned, int Room) Stock(this PlayerDataStore player, RewardType type, int id)
    {
        return type switch
        {
            RewardType.Style => Below(player.StyleList.Count(style => style.StyleId == id)),
            RewardType.Weapon => InBag(ShopEquipmentType.Weapon, player.WeaponList.Count(weapon => weapon.WeaponId == id)),
            RewardType.MainArmor => InBag(ShopEquipmentType.MainArmor, player.ArmorList.Count(armor => armor.ArmorId == id)),
            RewardType.SubArmor => InBag(ShopEquipmentType.SubArmor, player.ArmorList.Count(armor => armor.ArmorId == id)),
            RewardType.Accessory => InBag(
                ShopEquipmentType.Accessory,
                player.AccessoryList.Count(accessory => accessory.AccessoryId == id)
            ),
            RewardType.GeneralResource => id switch
            {
                RewardConstant.PAID_JEWEL_ID => Below(player.PlayerPaidCoin.Value),
                RewardConstant.FREE_JEWEL_ID => (player.PlayerFreeCoin.Value, Below(player.PlayerTotalCoin.Value).Room),
                RewardConstant.AURUM_ID => Below(player.PlayerAurum.Value),
                RewardConstant.STAMINA_ID => Below(player.PlayerStamina.Value),
                _ => Below(0),
            },
            _ => Below(player.ItemList.Find(item => item.ItemId == id)?.Quantity ?? 0),
        };

        (int Owned, int Room) Below(int owned) =>
            (owned, HoldingLimit.Of(type, id, OwnLimit(type, id), player.PlayerMaxStamina.Value) - owned);

        (int, int) InBag(ShopEquipmentType type, int owned)
        {
            var (count, size) = type.In(player.EquipmentBag!);
            return (owned, size - count);
        }
    }

    static int OwnLimit(RewardType type, int id) =>
        type switch
        {
            RewardType.StaminaPotion => StaminaPotionContainer.Get(id)?.max_quantity,
            RewardType.Food => FoodContainer.Get(id)?.max_quantity,
            RewardType.GachaTicket => GachaTicketContainer.Get(id)?.max_quantity,
            RewardType.QuestKey => QuestKeyContainer.Get(id)?.max_quantity,
            RewardType.QuestTicket => QuestTicketContainer.Get(id)?.max_quantity,
            RewardType.ReturnTicket => ReturnTicketContainer.Get(id)?.max_quantity,
            _ => null,
        } ?? 0;

    /// <summary>Loads the lists that the product's rewards have changed, each once. The player's status is not among them.</summary>
    public static void ReloadRewardsOf(this PlayerDataAction action, Product product, params RewardType[] also) =>
        action.UpdateListsOf(
            also.Concat(product.rewards.Select(reward => (RewardType)reward.type).Where(type => type != RewardType.GeneralResource))
        );
}
