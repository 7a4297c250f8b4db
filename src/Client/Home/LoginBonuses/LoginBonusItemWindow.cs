using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Home;

/// <summary>The sheet of a login bonus: up to twenty large cells in rows of four or five, or thirty small ones.</summary>
public sealed class LoginBonusItemWindow : Component
{
    const int LineItemMax = 5,
        SMALL_LINES = 4,
        BIG_DAYS = 30,
        BIG_LINE_ITEMS = 6;
    const float WIDTH = 660,
        LINE = 130,
        BIG_LINE = 106,
        MARGIN = 14;

    /// <summary>Holds the sheet and the animator that brings it in.</summary>
    public Animator content = null!;
    public RectTransform contenerRect = null!,
        stampParent = null!;
    public GameObject smallParent = null!,
        bigParent = null!;
    public List<LoginBonusItem> itemListSmall = [],
        itemListBig = [];

    List<LoginBonusItem> itemList = [];
    LoginBonusStamp? getAnimObject;

    internal static LoginBonusItemWindow Build()
    {
        var window = Stack.Free("Sheet").GameObject.Add<LoginBonusItemWindow>();
        window.itemListSmall = [.. Enumerable.Range(0, LineItemMax * SMALL_LINES).Select(_ => LoginBonusItem.Build(isBigSize: true))];
        window.itemListBig = [.. Enumerable.Range(0, BIG_DAYS).Select(_ => LoginBonusItem.Build(isBigSize: false))];
        window.itemListSmall.ForEach(item => item.Transform.LocalScale = new(0.9f, 0.9f, 1));
        window.smallParent = Stack.Free("Small", [.. window.itemListSmall]).GameObject;
        window.bigParent = Stack.Free("Big", [.. window.itemListBig]).GameObject;
        window.contenerRect = Skin
            .GoldPanel.Make(window.smallParent, window.bigParent, window.stampParent = Stack.Free("Stamp"))
            .Named("Paper")
            .Rect;
        window.content = Stack.Free("Content", window.contenerRect).GameObject.Add<Animator>();
        window.content.Model = new AnimatorModel().State(
            "Enter",
            new Clip("Enter").MoveY("Paper", (0, -760), (0.5f, 0, Ease.OutBack)).Turn("Paper", (0, -9), (0.5f, 0, Ease.OutCubic))
        );
        return window.With(window.content);
    }

    /// <summary>Rows hold four days where that takes no more rows than five would. Over twenty days take the layout of thirty.</summary>
    public static (int PerLine, int Lines) Arrangement(int days)
    {
        int LinesOf(int perLine) => (days + perLine - 1) / perLine;
        int perLine =
            days > LineItemMax * SMALL_LINES ? BIG_LINE_ITEMS
            : LinesOf(LineItemMax - 1) == LinesOf(LineItemMax) ? LineItemMax - 1
            : LineItemMax;
        return (perLine, LinesOf(perLine));
    }

    /// <param name="now">Today's day; those before it have their stamps.</param>
    public void CreateList(List<LoginBonusDay> data, int now)
    {
        content.GameObject.SetActive(false);
        int days = Math.Min(data.Count, BIG_DAYS);
        var (perLine, lines) = Arrangement(days);
        bool isBig = perLine == BIG_LINE_ITEMS;
        bigParent.SetActive(isBig);
        smallParent.SetActive(!isBig);
        itemList = isBig ? itemListBig : itemListSmall;
        // A sheet of few rows has room to space them out.
        float line =
            isBig ? BIG_LINE
            : lines < SMALL_LINES ? LINE + 2 * MARGIN
            : LINE;
        float column = (WIDTH - 2 * MARGIN) / perLine;
        contenerRect.Sized(WIDTH, lines * line + 2 * MARGIN);
        foreach (var (i, item) in itemList.Index())
        {
            item.GameObject.SetActive(i < days);
            if (i >= days)
                continue;
            item.At(Pin.Center, (i % perLine - (perLine - 1) / 2f) * column, ((lines - 1) / 2f - i / perLine) * line);
            item.Initialize(i + 1, data[i].rewards.FirstOrDefault());
            if (i + 1 < now)
                item.MarkAsReceived();
            else if (i + 1 == now)
                getAnimObject = item.MarkAsToday(stampParent);
        }
    }

    public IEnumerator Play()
    {
        content.GameObject.SetActive(true);
        yield return null;
        yield return content.Ended();
        if (getAnimObject != null)
            yield return getAnimObject.Strike();
        itemList.ForEach(item => item.SetThumbnailButtonEnable());
        yield return null;
    }

    public void Clear()
    {
        getAnimObject = null;
        stampParent.DestroyChildren();
        itemList.ForEach(item => item.DeleteItem());
    }
}

/// <summary>One day of a login bonus: its first reward, its number, and a frame when it is today.</summary>
public sealed class LoginBonusItem : Component
{
    [Inject]
    RewardThumbnails thumbnails = null!;

    public RectTransform itemTransform = null!;
    public RichTextFormat? dayText;
    public GameObject selector = null!;
    public bool IsBigSize = true;

    ThumbnailBase? thumbnail;

    internal static LoginBonusItem Build(bool isBigSize, bool hasDay = true)
    {
        float size = isBigSize ? 128 : 96;
        var item = Stack.Free("Day").Sized(size, size).GameObject.Add<LoginBonusItem>();
        item.IsBigSize = isBigSize;
        item.itemTransform = Stack.Free("Item").Sized(size, size);
        var frame = Skin.Cursor.Make().Filling(-7, -7, -7, -7).Untouchable().Named("Selector");
        frame.Color = Theme.Chosen;
        item.selector = frame.GameObject;
        item.selector.SetActive(false);
        item.With(item.itemTransform, item.selector);
        if (!hasDay)
            return item;
        item.dayText = Label.Of(Theme.Small).Centered().Filling(2, 0, 2).Formatted(isBigSize ? "{0}日目" : "{0}");
        var tag = Skin.Tag.Make(item.dayText).Sized(isBigSize ? 72 : 34, 26).At(Pin.TopRight, -4, -6).Untouchable();
        tag.Color = Theme.Teal;
        return item.With(tag);
    }

    public void Initialize(int day, LoginBonusDayBase.Reward? reward)
    {
        dayText?.SetStrings($"{day}");
        if (reward == null)
            return;
        thumbnail = thumbnails.Create((RewardType)reward.type, reward.id, reward.quantity, itemTransform, isSmall: !IsBigSize);
        thumbnail?.EnableButton(false);
        if (thumbnail is FormationThumbnail)
            thumbnail.Transform.LocalScale *= itemTransform.SizeDelta.X / thumbnail.Rect.SizeDelta.X;
    }

    public void MarkAsReceived()
    {
        var size = itemTransform.SizeDelta * LoginBonusStamp.SHARE;
        itemTransform.With(LoginBonusStamp.Picture().Sized(size.X, size.Y).At(Pin.TopLeft).Named("Struck"));
    }

    /// <summary>Frames the cell and readies its stamp, which is drawn in a layer above all cells.</summary>
    public LoginBonusStamp MarkAsToday(RectTransform stampParent)
    {
        selector.SetActive(true);
        return LoginBonusStamp.Create(stampParent, over: this);
    }

    public void SetThumbnailButtonEnable() => thumbnail?.EnableButton(true);

    public void DeleteItem()
    {
        thumbnail = null;
        selector.SetActive(false);
        itemTransform.DestroyChildren();
    }
}
