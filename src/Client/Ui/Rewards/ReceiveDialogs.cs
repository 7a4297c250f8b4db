using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Home;

using Orvane.UI;

/// <summary>One thing that has been received.</summary>
[DialogManifest("Home/ReceiveResultSingleDialog")]
public sealed class ReceiveResultSingleDialog : RewardDialog<ReceiveResultSingleDialog, ReceiveResultSingleDialog.Argument>
{
    public sealed class Argument
    {
        public Action? onSubmit;
        public Reward reward = new();
        public StyleReward? style;
        public bool isLoginBonus;
    }

    public Text message = null!;

    [Template("Prefab/Dialog/Home/ReceiveResultSingleDialog")]
    static GameObject Build() => Frame.Dialog<ReceiveResultSingleDialog>("受取完了", d => [d.message = Label.Body(), .. Parts(d)]);

    protected override void DialogPrepare(Argument argument)
    {
        message.Value = ReceiveText.Of(0, argument.isLoginBonus);
        bool isJewel = argument.reward is { Type: (int)RewardType.GeneralResource, Id: RewardConstant.FREE_JEWEL_ID };
        Prepare(isJewel ? argument.reward.Quantity : null, isJewel ? [] : Lines([argument.reward], argument.style == null ? null : [argument.style]), argument.onSubmit);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { reward = new Reward { Type = (int)RewardType.GeneralResource, Id = RewardConstant.FREE_JEWEL_ID, Quantity = 300 } });
}

/// <summary>Several things that have been received.</summary>
[DialogManifest("Home/ReceiveResultMultiDialog")]
public sealed class ReceiveResultMultiDialog : RewardDialog<ReceiveResultMultiDialog, ReceiveResultMultiDialog.Argument>
{
    public class Argument
    {
        public List<Reward> receiveList = [];
        public List<StyleReward>? styleList;
        public int failedCount;
        public Action? onSubmit;
        public bool isLoginBonus;
    }

    public Text message = null!;

    [Template("Prefab/Dialog/Home/ReceiveResultMultiDialog")]
    static GameObject Build() => Frame.Dialog<ReceiveResultMultiDialog>("受取完了", d => [d.message = Label.Body(), .. Parts(d)]);

    protected override void DialogPrepare(Argument argument)
    {
        message.Value = ReceiveText.Of(argument.failedCount, argument.isLoginBonus);
        Prepare(null, Lines(argument.receiveList, argument.styleList), argument.onSubmit);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { receiveList = ReceiveText.Sample, failedCount = 2 });
}

/// <summary>Several things with jewels among them.</summary>
[DialogManifest("Home/ReceiveResultMultiJewelDialog")]
public sealed class ReceiveResultMultiJewelDialog : RewardDialog<ReceiveResultMultiJewelDialog, ReceiveResultMultiJewelDialog.Argument>
{
    public sealed class Argument : ReceiveResultMultiDialog.Argument
    {
        public int totalJewel;
    }

    public Text message = null!;

    [Template("Prefab/Dialog/Home/ReceiveResultMultiJewelDialog")]
    static GameObject Build() => Frame.Dialog<ReceiveResultMultiJewelDialog>("受取完了", d => [d.message = Label.Body(), .. Parts(d)]);

    protected override void DialogPrepare(Argument argument)
    {
        message.Value = ReceiveText.Of(argument.failedCount, argument.isLoginBonus);
        Prepare(argument.totalJewel, Lines(argument.receiveList, argument.styleList), argument.onSubmit);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { totalJewel = 1500, receiveList = ReceiveText.Sample, isLoginBonus = true });
}

static class ReceiveText
{
    public static string Of(int failedCount, bool isLoginBonus) =>
        isLoginBonus ? "ログインボーナスを受け取りました。"
        : failedCount > 0 ? $"報酬を受け取りました。\n持ちきれない{failedCount}件は受け取れませんでした。"
        : "報酬を受け取りました。";

    /// <summary>One of each kind, for the eye.</summary>
    public static List<Reward> Sample =>
    [
        new() { Type = (int)RewardType.Food, Id = FoodContainer.Array[0].id, Quantity = 5 },
        new() { Type = (int)RewardType.Weapon, Id = WeaponContainer.Array[^1].id, Quantity = 1 },
        new() { Type = (int)RewardType.MainArmor, Id = ArmorContainer.Array[0].id, Quantity = 3 },
        new() { Type = (int)RewardType.Accessory, Id = AccessoryContainer.Array[0].id, Quantity = 1 },
        new() { Type = (int)RewardType.Formation, Id = FormationContainer.Array[0].id, Quantity = 1 },
    ];
}
