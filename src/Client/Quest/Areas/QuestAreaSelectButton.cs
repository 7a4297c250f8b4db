/*
 * Builds one row of the area list and fills it from an Area record. The static Build method
 * assembles the template once under PATH; Factory.Create then clones it through the container and
 * hands the clone to SetArea. SetArea writes all texts first and only then calls SetLock, which
 * decides from those same texts which chips to show. So the text fields double as state: an empty
 * condition or key name means there is nothing to show for it.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>An area in the list: its banner or its weekdays, whether it is cleared, and what keeps it locked or when it closes.</summary>
public sealed class QuestAreaSelectButton : SlidingRow
{
    const string PATH = "Prefab/Quest/AreaBannerButton";
    const float DAYS_HEIGHT = 84,
        EDGE = QuestSkin.BANNER_EDGE;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Text areaName = null!,
        conditionText = null!,
        itemNameText = null!,
        OpenDaysOfWeekText = null!;
    public Image bannerImage = null!;
    public GameObject clearIcon = null!,
        newIcon = null!,
        disableFrame = null!,
        conditions = null!,
        appealItem = null!,
        lockIcon = null!,
        OpenDaysOfWeekObject = null!;
    public AreaCountdown limitTime = null!;

    [Template(PATH)]
    static GameObject Build()
    {
        // The row slides in from the left, one canvas width away; quest banners use the positive
        // width and come from the other side.
        var b = Build<QuestAreaSelectButton>(QuestSkin.AreaGround, slideFrom: -Canvas.Width);
        b.bannerImage = GameObject.Ui("Banner").Add<Image>().Sized(QuestSkin.ROW_WIDTH - 2 * EDGE, QuestSkin.BANNER_HEIGHT).At(Pin.Bottom);
        var window = Stack.Free("Window", b.bannerImage).Filling(EDGE, EDGE, EDGE, EDGE);
        window.GameObject.Add<RectMask>();
        b.OpenDaysOfWeekText = Label.Of(Theme.Name with { Color = Theme.Crimson }).Centered().Filling(12, 30, 12, 6);
        var days = Skin.Panel.Make(b.OpenDaysOfWeekText, Label.Small("曜日に開演").Centered().At(Pin.Bottom, 0, 10));
        b.conditionText = Label.OnDark().Fitted();
        b.itemNameText = Label.OnDark().Fitted();
        b.button.With(
            window,
            b.OpenDaysOfWeekObject = days.Sized(216, DAYS_HEIGHT).At(Pin.Right, 28).GameObject,
            QuestSkin.AreaFrame.Make(),
            b.disableFrame = QuestSkin.RowShade.Make().GameObject,
            b.areaName = Label.Of(Theme.Title with { Size = TextSize.Heading, Outline = Theme.PlumDark }).Wide(290).At(Pin.Left, 28, 14),
            b.conditions = Below(QuestParts.Chip(556, Icon(Skin.Lock), b.conditionText, Label.Of(Theme.Small, "クリアで解放").Fitted())),
            b.appealItem = Below(QuestParts.Chip(300, Icon(QuestSkin.Key), b.itemNameText, Label.Of(Theme.Small, "で解放").Fitted())),
            b.lockIcon = Skin.Lock.Make().Sized(52, 52).At(Pin.TopRight, 10, 6).GameObject,
            Below(b.limitTime = AreaCountdown.Build(displaySeconds: true)),
            b.clearIcon = QuestSkin.ClearSeal.Make().At(Pin.TopRight, -6, -6).GameObject
        );
        b.newIcon = Home.Badges.Mark(b.button, "NEW", 58);
        return b.GameObject;

        static Image Icon(SkinPiece icon) => icon.Make().Sized(30, 30);

        static GameObject Below(Component chip) => chip.High(42).At(Pin.BottomLeft, 22, 13).GameObject;
    }

    /// <summary>
    /// Fills the row in a fixed order: SetLock reads itemNameText and conditionText, so both must
    /// be written before it is called.
    /// </summary>
    public void SetArea(Area area)
    {
        Name = $"Area{area.id}";
        areaName.Value = area.name;
        bool hasDays = area.open_days_of_week.Count > 0;
        // Banner and weekdays exclude each other, and the weekdays win. An area with list_banner 5
        // and no open days loads banner 5; with one open day, or with list_banner 0, the image is
        // hidden and no sprite is requested.
        bannerImage.GameObject.SetActive(area.list_banner != 0 && !hasDays);
        if (bannerImage.GameObject.ActiveSelf)
            spriteLoader.Set(
                bannerImage,
                string.Format(AssetConstant.QUEST_LIST_BANNER_ASSET_BUNDLE, area.list_banner),
                string.Format(AssetConstant.QUEST_LIST_BANNER_IMAGE_FILE, area.list_banner)
            );
        OpenDaysOfWeekObject.SetActive(hasDays);
        OpenDaysOfWeekText.Value = string.Join(
            "･",
            area.open_days_of_week.Select(day => TimeUtil.GetDayOfWeekName((Model.Master.DayOfWeek)day))
        );

        // An area without a matching key gets an empty name, which SetLock takes to mean that no
        // key can open it.
        itemNameText.Value = QuestKeyContainer.Get(area.quest_key_id)?.name ?? "";
        // Only an area with a trigger quest gets a condition text, made of the quest's title and
        // its difficulty in brackets.
        if (UnlockHelper.GetTriggerQuest(UnlockHelper.GetMasterName(area.id)) is { } trigger)
            conditionText.Value = $"{trigger.Title()} ({trigger.Difficulty.ToDisplayName()})";
        SetLock(area.IsLock, !area.IsOpen);
        // The countdown gets an area only while that area can be entered; null is passed for a
        // locked or closed one.
        limitTime.Show(area.IsLock || !area.IsOpen ? null : area);
    }

    public void SetClearIcon(bool isClear) => clearIcon.SetActive(isClear);

    /// <summary>Names the quest that unlocks the area; once that is cleared, the key for other days than its own.</summary>
    public void SetLock(bool locked, bool closed)
    {
        // A key helps only with an area that is unlocked but closed today. Unlocked, closed and
        // with a key name gives true; locked and closed gives false, because the trigger quest has
        // to be cleared first.
        bool needsKey = !locked && closed && itemNameText.Value != "";
        disableFrame.SetActive(locked || closed);
        conditions.SetActive(locked && conditionText.Value != "");
        // The condition takes the row's whole width, below the weekdays.
        OpenDaysOfWeekObject.Rect.AnchoredPosition = OpenDaysOfWeekObject.Rect.AnchoredPosition with
        {
            Y = conditions.ActiveSelf ? 24 : 0,
        };
        lockIcon.SetActive(needsKey);
        appealItem.SetActive(needsKey);
    }

    public sealed class Factory(Context container)
    {
        public QuestAreaSelectButton Create(Area area)
        {
            // Cloning through the container supplies the injected spriteLoader, which SetArea may
            // need at once for the banner.
            var made = container.Instantiate(Templates.Get(PATH)!).Need<QuestAreaSelectButton>();
            made.SetArea(area);
            return made;
        }
    }
}
