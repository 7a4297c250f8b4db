/*
 * Adds master data lookups to `ItemRef`, so that lists, dialogs and panes agree on what can be
 * sold, at what price and in which order. Each lookup casts the stack's `ItemType` to `RewardType`
 * and then searches that type's table by `ItemId`. The remaining helpers give the wording of a
 * sale, read the balance of the currency it brings, and convert or make up stacks for dialogs.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.Home;

/// <summary>What the master data says about a held stack, and what it sells for.</summary>
static class HeldItems
{
    extension(ItemRef item)
    {
        /// <summary>Pieces of styles are converted into white crystals; the other sellable things bring aurum.</summary>
        public bool IsStylePiece => item.ItemType == (int)RewardType.StylePiece;

        // These three types are the ones with an arm in `UnitPrice`, and they match the first
        // three item tabs. A new sellable type needs all three places changed.
        public bool IsSellable =>
            (RewardType)item.ItemType is RewardType.StylePiece or RewardType.SkillMaterial or RewardType.EquipmentMaterial;

        // Price of one piece, not of the stack. A type without a price and an id missing from its
        // table both end as null and so as 0: a gacha ticket gives 0, and so does a skill material
        // whose row is absent.
        public int UnitPrice =>
            (RewardType)item.ItemType switch
            {
                RewardType.StylePiece => StylePieceContainer.Get(item.ItemId)?.selling_price,
                RewardType.SkillMaterial => SkillMaterialContainer.Get(item.ItemId)?.selling_price,
                RewardType.EquipmentMaterial => EquipmentMaterialContainer.Get(item.ItemId)?.selling_price,
                _ => null,
            } ?? 0;

        // Larger values are listed first by `ItemListTab`. A style piece takes its order from the
        // style's own row, found with the same id, while its price comes from the piece table.
        // Unlisted types and missing rows get 0.
        public int SortingOrder =>
            (RewardType)item.ItemType switch
            {
                RewardType.GeneralPiece => GeneralPieceContainer.Get(item.ItemId)?.sort_order,
                RewardType.StylePiece => StyleContainer.Get(item.ItemId)?.sort_order,
                RewardType.SkillMaterial => SkillMaterialContainer.Get(item.ItemId)?.sort_order,
                RewardType.EquipmentMaterial => EquipmentMaterialContainer.Get(item.ItemId)?.sort_order,
                RewardType.EventPoint => EventPointContainer.Get(item.ItemId)?.sort_order,
                RewardType.GachaTicket => GachaTicketContainer.Get(item.ItemId)?.sort_order,
                RewardType.QuestKey => QuestKeyContainer.Get(item.ItemId)?.sort_order,
                RewardType.QuestTicket => QuestTicketContainer.Get(item.ItemId)?.sort_order,
                RewardType.ReturnTicket => ReturnTicketContainer.Get(item.ItemId)?.sort_order,
                RewardType.StaminaPotion => StaminaPotionContainer.Get(item.ItemId)?.sort_order,
                RewardType.Food => FoodContainer.Get(item.ItemId)?.sort_order,
                _ => null,
            } ?? 0;
    }

    /// <summary>
    /// Expects the answer of `IsStylePiece`; true gives the word for converting, false the word for
    /// selling.
    /// </summary>
    public static string SaleWord(bool isStylePiece) => isStylePiece ? HomeConstant.CONVERT_TEXT : HomeConstant.SELL_TEXT;

    /// <summary>How much the player has of the currency that the sale brings.</summary>
    public static int Holding(this PlayerDataStore store, bool isStylePiece) =>
        isStylePiece ? store.ItemList.Find(item => item.ItemId == HomeConstant.WHITE_CRYSTAL_ID)?.Quantity ?? 0 : store.PlayerAurum.Value;

    /// <summary>
    /// Keeps the order and makes one reward per stack, so two stacks of the same item stay two
    /// rewards.
    /// </summary>
    public static List<Reward> AsRewards(this List<ItemRef> items) =>
        items.ConvertAll(item => new Reward(item.ItemType, item.ItemId, item.Quantity));

    /// <summary>Stacks for dialogs that a play script opens directly.</summary>
    public static List<ItemRef> Samples(int count) =>
        [
            .. SkillMaterialContainer
                .Array.Take(count)
                .Select(row => new ItemRef
                {
                    ItemType = (int)RewardType.SkillMaterial,
                    ItemId = row.id,
                    Quantity = 24,
                }),
        ];
}
