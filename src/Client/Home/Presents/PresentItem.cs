/*
 * Builds and fills one row of the present box, used for waiting and opened presents alike.
 * Factory.Create instantiates the template, then Initialize writes the reward's picture, name,
 * message and times and shows the side part that fits the present type. The factory leaves the
 * receive button without a handler, so the caller connects it.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>One row of the present box.</summary>
public sealed class PresentItem : Component
{
    /// <summary>
    /// Names the template both where it is registered and where the factory looks it up, so the two
    /// can't drift apart.
    /// </summary>
    const string TEMPLATE = "Prefab/Home/PresentItem";

    public sealed class Factory(Context container)
    {
        public PresentItem Create(PresentBox present, HomeConstant.PresentType type)
        {
            // Instantiated through the container so that the injected helpers are there before
            // Initialize uses them.
            var item = container.Instantiate(Templates.Get(TEMPLATE)!).Need<PresentItem>();
            item.Initialize(present, type);
            return item;
        }
    }

    [Inject]
    RewardThumbnails thumbnails = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public RectTransform iconTransform = null!;
    public Text itemName = null!,
        description = null!,
        receiveTime = null!;
    public RichTextFormat countLabel = null!;
    public RemainTimeConverter remainTime = null!;
    public StandardButton receiveBtn = null!;

    /// <summary>What only waiting presents show, and what only opened ones do.</summary>
    public GameObject[] switchObject = [];

    [Template(TEMPLATE)]
    static GameObject Build()
    {
        var item = Skin.Row.Make().Named(nameof(PresentItem)).GameObject.Add<PresentItem>();
        item.countLabel = Label.OnPicture().Wide(120).At(Pin.Bottom, 0, 2).Formatted("×{0}");
        // Indexed by HomeConstant.PresentType: the time left and the receive button come first,
        // the time of receipt second. Initialize relies on this order.
        item.switchObject =
        [
            Stack
                .Column(
                    Theme.Gap,
                    item.remainTime = RemainTimeConverter.Build(),
                    item.receiveBtn = Buttons.Main("受取").Compact("receiveBtn", 76)
                )
                .Wide(140)
                .GameObject,
            Stack
                .Column(
                    0,
                    Label.Small("受取日時").Centered(),
                    item.receiveTime = Label.Of(Theme.Body with { Size = TextSize.Small }).Centered().High(64)
                )
                .Wide(140)
                .GameObject,
        ];
        return item.With(
            HomeParts.RowContent(
                Stack.Free("Icon", item.iconTransform = HomeParts.ThumbnailPlace(), item.countLabel).Sized(128, 128),
                Stack
                    .Column(
                        4,
                        item.itemName = Label.Of(Theme.Name with { Size = TextSize.Large }),
                        Frame.Divider(),
                        item.description = Label.Remark().Wrapping().High(68)
                    )
                    .Wide(0)
                    .Growing(),
                item.switchObject[0],
                item.switchObject[1]
            )
        ).GameObject;
    }

    /// <summary>
    /// Runs once for each new row, which is why it adds the thumbnail without removing an older
    /// one.
    /// </summary>
    void Initialize(PresentBox present, HomeConstant.PresentType type)
    {
        var rewardType = (RewardType)present.RewardType;
        thumbnails.Create(rewardType, present.RewardId, present.Quantity, iconTransform);
        itemName.Value = commonItemHelper.ConvertFromRewardType(rewardType, present.RewardId, present.Quantity).ItemName;
        // Messages mark line breaks with "<br>", which is turned into a real line break for the
        // text.
        description.Value = present.Message.Replace("<br>", "\n");
        // An item's thumbnail shows its quantity itself.
        countLabel.GameObject.SetActive(present.Quantity > 1 && (rewardType == RewardType.Style || rewardType.TakesBagRoom()));
        // Set even while the label is hidden. A quantity of 1 never shows the label, and 5 of a
        // Style reward gives "×5".
        countLabel.SetStrings($"{present.Quantity}");
        remainTime.SetFromUnixTime(present.ExpiredAt);
        // A present that was not opened has no OpenedAt, and its time of receipt stays unset in
        // the part that is hidden for it. Date and time go on two lines, with the month unpadded
        // and the day in two digits, as in "3/05" for the fifth of March.
        if (present.OpenedAt is { } openedAt)
            receiveTime.Value = TimeUtil.FromUnixTime(openedAt).ToString("yyyy/M/dd\nHH:mm");
        // Exactly one part stays active if the type is a valid index: type 1 hides part 0 and
        // shows part 1.
        for (int i = 0; i < switchObject.Length; i++)
            switchObject[i].SetActive(i == (int)type);
    }
}
