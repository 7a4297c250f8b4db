using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>One row of a mission list.</summary>
public sealed class MissionItem : Component
{
    internal const string TEMPLATE = "Prefab/Mission/MissionItem";

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public RectTransform thumbnailParent = null!;
    public Text nameText = null!,
        taskText = null!;
    public MissionGauge missionGauge = null!;
    public StandardButton detailButton = null!,
        receiveButton = null!;
    public GameObject received = null!,
        cleardGrayOut = null!;

    [Template(TEMPLATE)]
    static GameObject Build()
    {
        var item = Skin.Row.Make().Named(nameof(MissionItem)).GameObject.Add<MissionItem>();
        var shade = Skin.Row.Make().Filling();
        (shade.Color, shade.IsTarget) = (Theme.Plum.WithAlpha(0.35f), false);
        item.cleardGrayOut = shade.GameObject;
        item.received = LoginBonusStamp.Picture().Sized(116, 116).At(Pin.Right, 24).Named("Received").GameObject;
        return item.With(
            HomeParts.RowContent(
                item.thumbnailParent = HomeParts.ThumbnailPlace(),
                Stack
                    .Column(
                        Theme.NarrowGap,
                        item.nameText = Label.Of(Theme.Name with { Size = TextSize.Large }),
                        item.taskText = Label.Remark(),
                        item.missionGauge = MissionGauge.Build()
                    )
                    .Wide(0)
                    .Growing(),
                Stack
                    .Column(
                        4,
                        item.receiveButton = Buttons.Main("受取").Compact("receiveButton"),
                        item.detailButton = Buttons.Plain("詳細").Compact("detailButton")
                    )
                    .Wide(136)
            ),
            item.cleardGrayOut,
            item.received
        ).GameObject;
    }

    public MissionItem Initialize(Mission mission, MissionModel row, Action receive)
    {
        nameText.Value = row.summary;
        taskText.Value = row.description;
        thumbnails.Create(row.reward_type, row.reward_id, row.reward_quantity, thumbnailParent);
        missionGauge.Initialize(mission.Count, mission.MaxCount, mission.IsCleared);
        received.SetActive(mission.GaveRewards);
        cleardGrayOut.SetActive(mission.GaveRewards);
        detailButton.GameObject.SetActive(!mission.GaveRewards);
        receiveButton.GameObject.SetActive(MissionPage.IsReceivable(mission));
        receiveButton.OnClick(receive);
        detailButton.OnClick(() =>
            dialogManager.OpenDialog<MissionDetailDialog, MissionDetailDialog.Argument>(
                new(row, Math.Min(mission.Count, mission.MaxCount), mission.MaxCount)
            )
        );
        return this;
    }
}

public sealed class MissionItemFactory(Context container)
{
    public MissionItem Create() => container.Instantiate(Templates.Get(MissionItem.TEMPLATE)!).Need<MissionItem>();
}

/// <summary>How far a mission has come.</summary>
public sealed class MissionGauge : Component
{
    public Gauge progressBar = null!;
    public RichTextFormat progressText = null!;
    public GameObject completeObject = null!;

    internal static MissionGauge Build()
    {
        var bar = Gauge.Make(Theme.Life, height: 32);
        var gauge = bar.GameObject.Add<MissionGauge>();
        gauge.progressBar = bar;
        gauge.progressText = Label.OnPicture().Filling().Formatted("{0} / {1}");
        gauge.completeObject = Label.OnPicture("達成！").Filling().GameObject;
        return gauge.With(gauge.progressText, gauge.completeObject);
    }

    public void Initialize(int currentCount, int maxCount, bool isCleard)
    {
        progressText.GameObject.SetActive(!isCleard);
        progressText.SetStrings(currentCount.Grouped(), maxCount.Grouped());
        completeObject.SetActive(isCleard);
        progressBar.Value = isCleard ? 1 : (float)currentCount / Math.Max(1, maxCount);
        progressBar.strip.Color = isCleard ? Theme.Gold : Theme.Life;
    }
}
