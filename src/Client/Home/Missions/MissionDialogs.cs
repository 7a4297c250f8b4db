using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using static Orvane.MissionConstant;

namespace Orvane.Home;

/// <summary>One mission's task, what is left of it, and its reward.</summary>
[DialogManifest("Mission/MissionDetailDialog")]
public sealed class MissionDetailDialog : DialogBase<MissionDetailDialog, MissionDetailDialog.Argument>
{
    public sealed record Argument(
        string description,
        int currentCount,
        int maxCount,
        RewardType RewardType,
        int RewardId,
        int RewardQuantity
    )
    {
        public Argument(MissionModel row, int currentCount, int maxCount)
            : this(row.description, currentCount, maxCount, row.reward_type, row.reward_id, row.reward_quantity) { }
    }

    [Inject]
    Cells cells = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public Text descriptionText = null!,
        remainCompleteCount = null!;
    public Gauge missionGauge = null!;
    public RectTransform thumbnailParent = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<MissionDetailDialog>("ミッション詳細", d =>
            [
                d.descriptionText = Label.Body(),
                Frame.Inset(Row.Pair("達成まで あと", out d.remainCompleteCount), d.missionGauge = Gauge.Make(Theme.Life)),
                Section.Of("報酬", d.thumbnailParent = Stack.Free("Reward").High(Cells.Labeled.Y)),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        var (description, currentCount, maxCount, type, id, quantity) = argument;
        descriptionText.Value = description;
        remainCompleteCount.Value = (maxCount - currentCount).Grouped();
        missionGauge.Value = (float)currentCount / Math.Max(1, maxCount);
        missionGauge.strip.Color = currentCount < maxCount ? Theme.Life : Theme.Gold;
        thumbnailParent.DestroyChildren();
        var reward = cells.WithLabel(place =>
            type == RewardType.Style ? thumbnails.CreateItem(type, id, quantity, place) : thumbnails.Create(type, id, quantity, place)
        );
        reward.Root.Need<LabeledThumbnail>().WriteWholeName();
        thumbnailParent.With(reward);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(WeeklyMissionContainer.Array[1], 3, 10));
}

/// <summary>Lists the rewards that have no room, and asks whether to receive them all the same.</summary>
[DialogManifest("Mission/MissionRewardOverflowDialog")]
public sealed class MissionRewardOverflowDialog : DialogBase<MissionRewardOverflowDialog, MissionRewardOverflowDialog.Argument>
{
    /// <param name="overflowMissionIds">Ids of master rows.</param>
    public sealed record Argument(MissionType missionType, bool isEventDaily, List<int> overflowMissionIds, Action forceReceiveAction);

    [Inject]
    Cells cells = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public GridScrollView itemsParent = null!;
    public StandardButton confirmButton = null!,
        cancelButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<MissionRewardOverflowDialog>(
            "所持上限",
            d =>
                [
                    Label.Body("次の報酬は所持上限を超えます。\n装備品はプレゼントボックスに送られ、\nそのほかの超えた分は失われます。"),
                    d.itemsParent = HomeParts.ItemGrid(),
                    Buttons.YesNo(out d.confirmButton, out d.cancelButton, "受け取る", "やめる"),
                ],
            width: 680
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        List<Reward> rewards =
        [
            .. argument
                .overflowMissionIds.Select(id => MissionPage.Row(argument.missionType, argument.isEventDaily, id).OrWarn(id))
                .OfType<MissionModel>()
                .Select(row => new Reward(row.reward_type, row.reward_id, row.reward_quantity)),
        ];
        itemsParent.FitTo(rewards.Count);
        itemsParent.ShowAsItems(rewards, cells, thumbnails);
    }

    protected override void DialogStart()
    {
        cancelButton.OnClick(Close);
        confirmButton.OnClick(() =>
        {
            Arg.forceReceiveAction();
            Close();
        });
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(MissionType.DAILY, false, [.. DailyMissionContainer.Array.Take(3).Select(row => row.id)], static () => { }));
}
