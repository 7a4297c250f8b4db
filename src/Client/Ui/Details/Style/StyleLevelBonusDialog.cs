/*
 * Lists the level bonuses of a style below its current and highest level. The template makes two
 * row objects, one for unlocked and one for locked bonuses, and DialogPrepare clones the fitting
 * one for each bonus. The look of a row is settled in its template, so a clone only needs its
 * texts and divider set. OnClosed removes the clones, and DialogPrepare relies on that, as it
 * doesn't empty the list itself.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

/// <summary>What a style gains at each level, and how much of it it has.</summary>
[DialogManifest("Party/StyleLevelBonusDialog")]
public sealed class StyleLevelBonusDialog : DialogBase<StyleLevelBonusDialog, Model.Style, Unit>
{
    public RichTextFormat level = null!;
    public ScrollRect scrollRect = null!;
    public StyleBonusListItem bonusListItem = null!,
        lockedBonusListItem = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() => Frame.Dialog<StyleLevelBonusDialog>("レベルボーナス", d =>
        {
            d.bonusListItem = StyleBonusListItem.Build(isLocked: false);
            d.lockedBonusListItem = StyleBonusListItem.Build(isLocked: true);
            return
            [
                d.level = Label
                    .Of(Theme.Name with { Size = TextSize.Heading }, "", TextAlignment.MiddleCenter)
                    .Formatted("スタイルLv.{0} / {1}"),
                Frame.Inset(d.scrollRect = Scroll.Down(520, 610, Stack.Column(0).Rect)),
                d.closeButton = Buttons.Plain("閉じる"),
            ];
        });

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Model.Style style)
    {
        level.SetStrings($"{style.PlayerStyle.Level}", $"{style.PlayerStyle.MaxLevel}");
        // The last element is looked up inside the loop, so a style without bonuses gives an empty
        // list and no exception.
        foreach (var bonus in style.BonusList)
            GameObject
                .Instantiate(bonus.IsUnlocked ? bonusListItem : lockedBonusListItem, scrollRect.Content!.GameObject)
                .Initialize(bonus, isLast: bonus == style.BonusList[^1]);
        // Leftover momentum would otherwise carry the content away from the top that the next line
        // sets.
        scrollRect.StopMovement();
        scrollRect.Content!.AnchoredPosition = default;
    }

    protected override void DialogStart() => closeButton.OnClick(() => Close(Unit.Default));

    protected override void OnClosed()
    {
        scrollRect.Content!.DestroyChildren();
        base.OnClosed();
    }

    public override void PrepareArgumentForDebug(Action<Model.Style> callback)
    {
        // Needs at least one style in the master data; the last one is shown with a new record
        // raised to level 12.
        var style = StyleContainer.Array[^1];
        var record = StyleDetail.NewMinLevelStyle(style.id);
        record.Level = 12;
        callback(new Model.Style(style, record));
    }
}

/// <summary>One level with its bonus.</summary>
public sealed class StyleBonusListItem : Component
{
    public RichTextFormat level = null!;
    public Text text = null!;
    public Image horizonalLine = null!;

    public void Initialize(Model.StyleBonus bonus, bool isLast)
    {
        level.SetStrings($"{bonus.MasterBonus.reached_level}");
        text.Value = bonus.MasterBonus.description;
        // The divider separates a row from the next, so the last has none.
        horizonalLine.GameObject.SetActive(!isLast);
    }

    /// <summary>
    /// Colours, icon and object name follow isLocked here and are not touched by Initialize, so a
    /// clone must come from the template that matches its bonus.
    /// </summary>
    public static StyleBonusListItem Build(bool isLocked)
    {
        var row = Stack.Free(isLocked ? "LockedBonus" : "Bonus").Sized(500, 58).GameObject.Add<StyleBonusListItem>();
        var tag = Tags.Make("", isLocked ? Theme.InkFaded : Theme.Crimson, 84, 36).At(0, 0.5f, 4);
        // The tag is made with an empty text, which becomes the format: a reached level of 5 reads
        // "Lv.5".
        row.level = tag.GetInChildren<Text>(true)!.Formatted("Lv.{0}");
        row.level.Label.Size = TextSize.Small;
        // In a row 58 high this leaves a strip of 3 at the bottom.
        row.horizonalLine = Frame.Divider().Filling(top: 55);
        row.horizonalLine.Color = Theme.CreamFaded;
        return row.With(
            tag,
            row.text = Label.Of(Theme.Heading with { Color = isLocked ? Theme.InkFaded : Theme.Ink }).Filling(108, 0, 48),
            (isLocked ? Skin.Lock : Skin.Check).Make().Sized(32, 32).At(1, 0.5f, -8),
            row.horizonalLine
        );
    }
}
