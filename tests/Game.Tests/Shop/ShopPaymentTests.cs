using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>Every purchase takes and gives exactly what its dialog promised, once, whatever the connection does.</summary>
public sealed class ShopPaymentTests
{
    static readonly Dictionary<string, Payment> payments = new()
    {
        ["stamina for jewels"] = new()
        {
            Path = "/shop/stamina/purchase",
            Prepare = call => call.Player.Profile.Stamina = 100,
            Reach = "open ShopStaminaTopDialog\ntap jewelRecoveryButton\ndialog ShopStaminaJewelDialog",
            Confirm = "yesButton",
            Succeeded = "dialog ShopStaminaResultDialog",
            Refused = "see \"これ以上は回復できません\"",
            Measure = p => [Jewels(p), p.Profile.Stamina],
            Change = game => [Promised(game, "JewelText"), Promised(game, "StaminaText")],
        },
        ["stamina for potions"] = new()
        {
            Path = "/shop/stamina/item",
            Prepare = call => call.Player.Profile.Stamina = 100,
            Reach = "open ShopStaminaTopDialog\ntap Small/button\ndialog ShopStaminaItemDialog\ntap plusButton",
            Confirm = "confirmButton",
            Succeeded = "dialog ShopStaminaResultDialog",
            Refused = "see \"スタミナ回復失敗\"",
            Measure = p => [Held(p, 840001), p.Profile.Stamina],
            Change = game => [-2, Promised(game, "Stamina")],
        },
        ["bag"] = new()
        {
            Path = "/shop/bag/purchase",
            Prepare = call => call.Player.Gear.SubArmorBagSize = 900,
            Reach = "open ShopEquipmentExtensionDialog\ntap SubArmor/extensionButton\ndialog ShopEquipmentExtensionConfirmDialog",
            Confirm = "confirmButton",
            Succeeded = "dialog ShopEquipmentExtensionResultDialog",
            Refused = "see \"所持枠拡張失敗\"",
            Measure = p => [Jewels(p), p.Gear.SubArmorBagSize, p.Gear.ArmorBagSize],
            Change = game => [Promised(game, "Currency"), Promised(game, "MaxInventory"), 0],
        },
    };

    public static TheoryData<string> Names => [.. payments.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Happens_once_or_not_at_all(string name) => payments[name].Check();

    static long Jewels(PlayerState player) => player.Profile.FreeJewels + player.Profile.PaidJewels;

    static long Held(PlayerState player, int itemId) => player.Bag.Items.Find(item => item.ItemId == itemId)?.Quantity ?? 0;

    /// <summary>The difference between a dialog's two labels "before…" and "after…".</summary>
    static long Promised(PlayedGame game, string label) => Number(game, "after" + label) - Number(game, "before" + label);

    static long Number(PlayedGame game, string label) => long.Parse(game.Text(label).Replace(",", ""));
}
