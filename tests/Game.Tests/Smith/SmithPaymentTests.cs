/*
 * Describes the smithy's paid actions as Payment objects and runs each through Check. Reach leads
 * to the question before paying, Confirm names the button that pays and Succeeded the dialog that
 * follows. Measure takes totals from the server's player, while Change reads the expected
 * differences from the client's screen and data. The two arrays must list the same quantities in
 * the same order, with a minus sign for what is spent.
 */
using Orvane.Model.Api;
using Orvane.Server.Players;
using Orvane.Smith;
using static Orvane.Tests.Smiths.SmithRoad;

namespace Orvane.Tests.Smiths;

public sealed class SmithPaymentTests
{
    /// <summary>
    /// Sums as long, because a sum of int throws when it overflows.
    /// </summary>
    static long Items(PlayerState player) => player.Bag.Items.Sum(item => (long)item.Quantity);

    /// <summary>
    /// Counts weapons and armors together, so one measure serves both kinds.
    /// </summary>
    static long Pieces(PlayerState player) => player.Gear.Weapons.Count + player.Gear.Armors.Count;

    /// <summary>
    /// The kind goes into the path in lower case and into the pane's name as it stands. The pieces
    /// marked by AutoSelectButton are used up, so their number is the expected loss.
    /// </summary>
    [Theory, InlineData("Weapon"), InlineData("Armor")]
    public void Enhancing(string kind) =>
        new Payment
        {
            Path = $"/blacksmith/{kind.ToLowerInvariant()}/enhance",
            Reach = $"open SmithEnhance{kind}SelectPane\ntap AutoSelectButton\ntap EnhanceButton\ndialog SmithEnhanceNoticeDialog",
            Confirm = "yesButton",
            Succeeded = "dialog SmithEnhanceAnimationDialog",
            Measure = player => [player.Profile.Aurum, Pieces(player)],
            Change = game =>
                [
                    -Digits(game.Find<SelectScrollTap>().costText.Value),
                    -game.Data.WeaponList.Count(one => one.IsMarked) - game.Data.ArmorList.Count(one => one.IsMarked),
                ],
        }.Check();

    [Theory, InlineData("Weapon"), InlineData("Armor")]
    public void Evolving(string kind) =>
        new Payment
        {
            Player = "rich",
            Path = $"/blacksmith/{kind.ToLowerInvariant()}/evolve",
            Reach = $"open SmithEvolve{kind}SelectPane\ntap evolveButton\ndialog SmithEvolve{kind}DecisionDialog",
            Confirm = "YesButton",
            Succeeded = "dialog SmithEvolveAnimationDialog",
            Measure = player => [player.Profile.Aurum, Items(player)],
            Change = game =>
            {
                // Each material slot shows its own need, and the items must fall by the sum of
                // these.
                var page = game.Find<SmithEvolveDecisionScrollContent>();
                return
                [
                    -Digits(page.needAurumText.Value),
                    -page.AllInChildren<EvolveEquipmentMaterialStock>().Sum(slot => Digits(slot.needText.Value)),
                ];
            },
        }.Check();

    /// <summary>
    /// The only payment here that brings aurum in, so its first change is positive while the marked
    /// weapons go.
    /// </summary>
    [Fact]
    public void Selling() =>
        new Payment
        {
            Path = ApiPath.BLACKSMITH_SELL,
            Reach = $"{TO_SALE}\ntap BulkSellButton\ntap A\ntap yesButton\nwait 0.5\ntap sellButton\ndialog SmithSellBulkNoticeDialog",
            Confirm = "yesButton",
            Succeeded = "dialog SmithSellResultDialog",
            Measure = player => [player.Profile.Aurum, Pieces(player)],
            Change = game => [game.Number("aurumText"), -game.Data.WeaponList.Count(one => one.IsMarked)],
        }.Check();

    /// <summary>
    /// One tap on plus raises the count from 1 to 2. The aurum shown is already the total, but the
    /// quantity is for one piece: if 3 are needed, the items change by 2 - 2 * 3 = -4.
    /// </summary>
    [Fact]
    public void Composing() =>
        new Payment
        {
            Path = ApiPath.BLACKSMITH_SYNTHESIZE,
            Reach = $"{TO_COMPOSITION}\ntap Material811101\ndialog SmithCompositionExecuteDialog\ntap plusButton",
            Confirm = "yesButton",
            Succeeded = "dialog SmithCompositionResultDialog",
            Measure = player => [player.Profile.Aurum, Items(player)],
            Change = game => [-game.Number("requiredAurum"), 2 - 2 * game.Number("requiredQuantity")],
        }.Check();
}
