/*
 * Merges received rewards and chooses one of three dialogs for them. OpenReceiveResultDialog first
 * has SortingReceiveList add up equal things, since the choice depends on the number of merged
 * lines and not on that of the raw rewards. One line with nothing refused opens the single dialog;
 * otherwise the presence of jewels decides between the two dialogs for several things.
 */
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>Opens the dialog that fits what the player has received outside of battles.</summary>
public sealed class ReceiveDialogSelector(DialogManager dialogManager)
{
    public sealed class Argument
    {
        public List<Reward> RewardList { get; set; } = [];

        /// <summary>What became of the styles among them.</summary>
        public List<StyleReward> StyleRewardList { get; set; } = [];

        /// <summary>How many things there was no room for. Those of a login bonus wait among the presents.</summary>
        public int FailedCount { get; set; }
        public bool isLoginBonus;

        /// <summary>They came with an earlier draw.</summary>
        public bool isDraw;
        public Action? onSubmit;
    }

    public void OpenReceiveResultDialog(Argument argument)
    {
        var merged = SortingReceiveList(argument.RewardList);
        // Two rewards of the same food merge into one line and open the single dialog, while the
        // same style twice stays two lines and doesn't. The single dialog takes no failed count,
        // so even one line goes on to the others when something was refused. An empty list goes on
        // as well.
        if (merged is [var only] && argument.FailedCount == 0)
        {
            dialogManager.OpenDialog<ReceiveResultSingleDialog, ReceiveResultSingleDialog.Argument>(
                new()
                {
                    reward = only,
                    style = argument.StyleRewardList.FirstOrDefault(),
                    onSubmit = argument.onSubmit,
                    isLoginBonus = argument.isLoginBonus,
                    isDraw = argument.isDraw,
                }
            );
            return;
        }
        // Jewels are collected before they are removed, as the total is taken from them. The
        // removal touches only the merged list, so the caller's RewardList stays as it was.
        var jewels = merged.FindAll(IsJewel);
        merged.RemoveAll(IsJewel);
        if (jewels.Count > 0)
            dialogManager.OpenDialog<ReceiveResultMultiJewelDialog, ReceiveResultMultiJewelDialog.Argument>(
                new()
                {
                    totalJewel = jewels.Sum(reward => reward.Quantity),
                    receiveList = merged,
                    styleList = argument.StyleRewardList,
                    failedCount = argument.FailedCount,
                    onSubmit = argument.onSubmit,
                    isLoginBonus = argument.isLoginBonus,
                    isDraw = argument.isDraw,
                }
            );
        else
            dialogManager.OpenDialog<ReceiveResultMultiDialog, ReceiveResultMultiDialog.Argument>(
                new()
                {
                    receiveList = merged,
                    styleList = argument.StyleRewardList,
                    failedCount = argument.FailedCount,
                    onSubmit = argument.onSubmit,
                    isLoginBonus = argument.isLoginBonus,
                    isDraw = argument.isDraw,
                }
            );
    }

    /// <summary>
    /// Paid and free jewels both count, so the dialog for several things shows them as one total.
    /// </summary>
    public static bool IsJewel(Reward reward) => reward.Id is RewardConstant.PAID_JEWEL_ID or RewardConstant.FREE_JEWEL_ID;

    /// <summary>One line for each thing, in the order in which they first appear. Styles stay single: each is introduced.</summary>
    public static List<Reward> SortingReceiveList(List<Reward> targetList) =>
        [
            .. targetList
                .GroupBy(reward => (reward.Type, reward.Id))
                .SelectMany(same =>
                    same.First() is var first && first.Type == (int)RewardType.Style
                        ? same.AsEnumerable()
                        :
                        [
                            new Reward
                            {
                                // Only type, id and quantity are carried over to the merged
                                // reward. Food 3 in amounts of 5 and 2, with a weapon between
                                // them, gives food 3 with 7 and then the weapon. A sum beyond the
                                // range of int throws.
                                Type = first.Type,
                                Id = first.Id,
                                Quantity = same.Sum(reward => reward.Quantity),
                            },
                        ]
                ),
        ];
}
