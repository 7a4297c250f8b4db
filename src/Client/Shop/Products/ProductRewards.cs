using Orvane.Flux;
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

    /// <summary>How many of the product's reward the player owns, and how many more fit. A set of several rewards counts as none owned.</summary>
    public static (int Owned, int Room) SearchStock(this PlayerDataStore player, Product product)
    {
        if (product.rewards is not [{ id: var id } reward])
            return (0, RewardConstant.MAX_STACK);
        return (RewardType)reward.type switch
        {
            RewardType.Style => Below(RewardConstant.MAX_STACK, player.StyleList.Count(style => style.StyleId == id)),
            RewardType.Weapon => InBag(ShopEquipmentType.Weapon, player.WeaponList.Count(weapon => weapon.WeaponId == id)),
            RewardType.MainArmor => InBag(ShopEquipmentType.MainArmor, player.ArmorList.Count(armor => armor.ArmorId == id)),
            RewardType.SubArmor => InBag(ShopEquipmentType.SubArmor, player.ArmorList.Count(armor => armor.ArmorId == id)),
            RewardType.Accessory => InBag(
                ShopEquipmentType.Accessory,
                player.AccessoryList.Count(accessory => accessory.AccessoryId == id)
            ),
            RewardType.GeneralResource => id switch
            {
                RewardConstant.PAID_JEWEL_ID => Below(RewardConstant.MAX_PAID_JEWELS, player.PlayerPaidCoin.Value),
                RewardConstant.FREE_JEWEL_ID => (player.PlayerFreeCoin.Value, RewardConstant.MAX_AMOUNT - player.PlayerTotalCoin.Value),
                RewardConstant.AURUM_ID => Below(RewardConstant.MAX_AMOUNT, player.PlayerAurum.Value),
                RewardConstant.STAMINA_ID => Below(Model.Stamina.Cap(player.PlayerMaxStamina.Value), player.PlayerStamina.Value),
                _ => (0, RewardConstant.MAX_STACK),
            },
            var type => player.ItemList.Find(item => item.ItemId == id) is { } held
                ? Below(type == RewardType.EventPoint ? RewardConstant.MAX_AMOUNT : RewardConstant.MAX_STACK, held.Quantity)
                : (0, RewardConstant.MAX_STACK),
        };

        static (int, int) Below(int cap, int owned) => (owned, cap - owned);

        (int, int) InBag(ShopEquipmentType type, int owned)
        {
            var (count, size) = type.In(player.EquipmentBag!);
            return (owned, size - count);
        }
    }

    /// <summary>Loads the lists that the product's rewards have changed, each once. The player's status is not among them.</summary>
    public static void ReloadRewardsOf(this PlayerDataAction action, Product product, params RewardType[] also) =>
        action.UpdateListsOf(
            also.Concat(product.rewards.Select(reward => (RewardType)reward.type).Where(type => type != RewardType.GeneralResource))
        );
}
