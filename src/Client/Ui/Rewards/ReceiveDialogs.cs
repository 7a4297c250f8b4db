/*
 * Holds the dialogs that confirm received rewards: for one thing, for several, and for several
 * with jewels. They share ReceiveDialog, which builds the common frame through Make and words the
 * message through Tell. Each DialogPrepare calls Tell first and then passes a jewel amount or
 * null, the reward lines and the submit callback to the inherited Prepare. The sample rewards at
 * the end feed the debug arguments.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Home;

using Orvane.UI;

/// <summary>Says whether everything could be received, and shows it.</summary>
public abstract class ReceiveDialog<TDialog, TArgument> : RewardDialog<TDialog, TArgument>
    where TDialog : ReceiveDialog<TDialog, TArgument>, new()
{
    public Text message = null!;

    /// <summary>The player has asked for these very things. In a shop OK lies where he has bought them, and he may tap there at once.</summary>
    protected override void DialogInitialize(DialogInfo info)
    {
        // Set before the base class initializes, so that its work already finds this choice.
        EarlyTouch.Lost = FollowingTaps.One;
        base.DialogInitialize(info);
    }

    /// <summary>
    /// TDialog is the concrete dialog itself, which lets one method build the frame for each of
    /// them. Every subclass still needs its own Build with the Template attribute that calls this.
    /// </summary>
    protected static GameObject Make() => Frame.Dialog<TDialog>("受取完了", d => [d.message = Label.Body(), .. Parts(d)]);

    /// <summary>
    /// The first match wins, so the order matters. An unfinished draw hides all else, and a login
    /// bonus with a failed count must be tested before a plain login bonus, or the hint about the
    /// present box would not appear.
    /// </summary>
    protected void Tell(int failedCount, bool isLoginBonus, bool isDraw) =>
        message.Value =
            isDraw ? "途中だったガチャの結果です。"
            : isLoginBonus && failedCount > 0 ? "ログインボーナスを受け取りました。\n持ちきれない分はプレゼントボックスへ送りました。"
            : isLoginBonus ? "ログインボーナスを受け取りました。"
            : failedCount > 0 ? $"次のものを受け取りました。\n{NotReceived(failedCount)}"
            : "次のものを受け取りました。";

    protected static string NotReceived(int failedCount) => $"持ちきれない{failedCount}件は受け取れませんでした。";
}

/// <summary>One thing that has been received.</summary>
[DialogManifest("Home/ReceiveResultSingleDialog")]
public sealed class ReceiveResultSingleDialog : ReceiveDialog<ReceiveResultSingleDialog, ReceiveResultSingleDialog.Argument>
{
    public sealed class Argument
    {
        public Action? onSubmit;
        public Reward reward = new();
        /// <summary>
        /// Null when the reward came with no style result.
        /// </summary>
        public StyleReward? style;
        public bool isLoginBonus,
            isDraw;
    }

    [Template]
    static GameObject Build() => Make();

    protected override void DialogPrepare(Argument argument)
    {
        // The failed count is 0 because the selector opens this dialog only when nothing was
        // refused.
        Tell(0, argument.isLoginBonus, argument.isDraw);
        // Free jewels are shown as an amount and get no line, so that they don't appear twice.
        // Anything else becomes one line and passes null as its amount.
        bool isJewel = argument.reward is { Type: (int)RewardType.GeneralResource, Id: RewardConstant.FREE_JEWEL_ID };
        Prepare(
            isJewel ? argument.reward.Quantity : null,
            isJewel ? [] : Lines([argument.reward], argument.style == null ? null : [argument.style]),
            argument.onSubmit
        );
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                reward = new Reward
                {
                    Type = (int)RewardType.GeneralResource,
                    Id = RewardConstant.FREE_JEWEL_ID,
                    Quantity = 300,
                },
            }
        );
}

/// <summary>Several things that have been received.</summary>
[DialogManifest("Home/ReceiveResultMultiDialog")]
public sealed class ReceiveResultMultiDialog : ReceiveDialog<ReceiveResultMultiDialog, ReceiveResultMultiDialog.Argument>
{
    public class Argument
    {
        public List<Reward> receiveList = [];
        public List<StyleReward>? styleList;
        public int failedCount;
        public Action? onSubmit;
        public bool isLoginBonus,
            isDraw;
    }

    [Template]
    static GameObject Build() => Make();

    protected override void DialogPrepare(Argument argument)
    {
        Tell(argument.failedCount, argument.isLoginBonus, argument.isDraw);
        // When nothing was received, the text set by Tell would announce a list that is empty.
        // This replaces it with the count of refused things alone, so it has to run after Tell.
        if (argument is { receiveList.Count: 0, failedCount: > 0 })
            message.Value = NotReceived(argument.failedCount);
        Prepare(null, Lines(argument.receiveList, argument.styleList), argument.onSubmit);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { receiveList = RewardSample.All, failedCount = 2 });
}

/// <summary>Several things with jewels among them.</summary>
[DialogManifest("Home/ReceiveResultMultiJewelDialog")]
public sealed class ReceiveResultMultiJewelDialog : ReceiveDialog<ReceiveResultMultiJewelDialog, ReceiveResultMultiJewelDialog.Argument>
{
    /// <summary>
    /// Adds the total to the fields of the other dialog's argument. The selector has taken the
    /// jewels out of receiveList by then, so the total is the only place where they are shown.
    /// </summary>
    public sealed class Argument : ReceiveResultMultiDialog.Argument
    {
        public int totalJewel;
    }

    [Template]
    static GameObject Build() => Make();

    protected override void DialogPrepare(Argument argument)
    {
        Tell(argument.failedCount, argument.isLoginBonus, argument.isDraw);
        // No text for an empty list is needed here, as the selector opens this dialog only when
        // there are jewels to show.
        Prepare(argument.totalJewel, Lines(argument.receiveList, argument.styleList), argument.onSubmit);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                totalJewel = 1500,
                receiveList = RewardSample.All,
                isLoginBonus = true,
            }
        );
}

/// <summary>
/// Rewards built from rows of the loaded master tables, so the ids exist there. The list and its
/// rewards are made anew on each access, and a dialog may change them without touching the next
/// one. An empty table makes the access throw.
/// </summary>
static class RewardSample
{
    /// <summary>One reward of each kind, for dialogs opened by a play script.</summary>
    public static List<Reward> All =>
        [
            new()
            {
                Type = (int)RewardType.Food,
                Id = FoodContainer.Array[0].id,
                Quantity = 5,
            },
            new()
            {
                Type = (int)RewardType.Weapon,
                Id = WeaponContainer.Array[^1].id,
                Quantity = 1,
            },
            new()
            {
                Type = (int)RewardType.MainArmor,
                Id = ArmorContainer.Array[0].id,
                Quantity = 3,
            },
            new()
            {
                Type = (int)RewardType.Accessory,
                Id = AccessoryContainer.Array[0].id,
                Quantity = 1,
            },
            new()
            {
                Type = (int)RewardType.Formation,
                Id = FormationContainer.Array[0].id,
                Quantity = 1,
            },
        ];
}
