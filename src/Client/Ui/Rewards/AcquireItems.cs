/*
 * Builds one hidden cell per reward in a scrolling grid and later reveals the cells in turn. Build
 * creates the component and sets parent and scroll, so it has to come before the other calls.
 * Initialize then fills acquireItemList, which PlayAnimation walks twice: first to show each cell,
 * stopping while a style's dialog is open, then to start the change into pieces. Thumbnail buttons
 * are disabled when they are made and enabled once both walks are done.
 */
using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>
/// Reveals received rewards in a grid, one by one. A style opens its presentation; one that was already owned turns into
/// pieces at the end. The cells take touches only after the reveal.
/// </summary>
public sealed class AcquireItems : Component
{
    const int COLUMNS = 4,
        LINES = 3;
    const float CELL = LabeledThumbnail.HEIGHT,
        GAP = 8;
    /// <summary>
    /// PAUSE, BEFORE_STYLE and AFTER_LAST are waits in seconds, and TO_TOP is handed to the final
    /// slide. STYLE_FROM and PIECE_FROM are compared with an animator's normalized time, so 0.5
    /// means half of the animation, not half a second.
    /// </summary>
    const float PAUSE = 0.1f,
        BEFORE_STYLE = 0.7f,
        AFTER_LAST = 0.2f,
        TO_TOP = 0.25f,
        STYLE_FROM = 0.1f,
        PIECE_FROM = 0.5f;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    LabeledThumbnailWithAnimationFactory cells = null!;

    [Inject]
    RewardThumbnails rewardThumbnails = null!;

    public RectTransform parent = null!;
    public ScrollRect scroll = null!;

    /// <summary>
    /// Pairs each cell with its reward in display order. The cells belong to this list: Clear
    /// destroys their objects before it empties it.
    /// </summary>
    readonly List<(LabeledThumbnailWithAnimation Cell, IAcquireReward Reward)> acquireItemList = [];

    /// <summary>How many new styles are still to be introduced.</summary>
    public int StylesLeft { get; private set; }

    /// <returns>The cells in the order of the rewards; hidden until PlayAnimation shows them.</returns>
    public List<LabeledThumbnailWithAnimation> Initialize(IEnumerable<IAcquireReward> targetItemList)
    {
        // Changes the list, so a running PlayAnimation must be ended first: its loop would throw
        // on its next step.
        Clear();
        cells.Initialize(Thumbnails.I.ListItem.LabeledThumbnailWithAnimation);
        // A reward without a thumbnail gets no entry, so the result can be shorter than the input
        // and its indexes need not match.
        foreach (var reward in targetItemList)
            if (CreateCell(reward) is { } cell)
                acquireItemList.Add((cell, reward));
        if (acquireItemList is [var alone])
            alone.Cell.WriteWholeName();
        // Counted over the cells made, not over the input, because PlayAnimation counts down once
        // per cell and would otherwise not reach zero.
        StylesLeft = acquireItemList.Count(static one => IsNewStyle(one.Reward));
        return [.. acquireItemList.Select(one => one.Cell)];
    }

    static bool IsNewStyle(IAcquireReward reward) => reward is { RewardType: RewardType.Style, PieceQuantity: 0 };

    public void Clear()
    {
        foreach (var (cell, _) in acquireItemList)
            cell.GameObject.Destroy();
        acquireItemList.Clear();
    }

    LabeledThumbnailWithAnimation? CreateCell(IAcquireReward reward)
    {
        var cell = cells.Create(place => CreateThumbnail(reward, reward.RewardType, reward.Quantity, place), parent);
        // A cell without a picture is destroyed here, since it would not get into the list and
        // Clear could not reach it.
        if (cell?.Thumbnail == null)
        {
            cell?.GameObject.Destroy();
            return null;
        }
        // The second thumbnail is made now but shown only when ConvertPieceAnimation calls
        // ChangeLabel.
        if (reward.PieceQuantity > 0 && CreateThumbnail(reward, RewardType.StylePiece, reward.PieceQuantity, cell) is { } pieces)
            cell.SetChangedThumbnail(pieces);
        cell.GameObject.SetActive(false);
        return cell;
    }

    ThumbnailBase? CreateThumbnail(IAcquireReward reward, RewardType type, int quantity, UiPart place)
    {
        var thumbnail = rewardThumbnails.Create(type, reward.RewardId, quantity, place);
        if (
            thumbnail != null
            && quantity > 1
            && type is RewardType.Weapon or RewardType.MainArmor or RewardType.SubArmor or RewardType.Accessory
        )
            ThumbnailLook.AddCount(thumbnail, quantity);
        thumbnail?.EnableButton(false);
        return thumbnail;
    }

    /// <summary>Shows the cells. The owner runs it, and ends it when it closes.</summary>
    public IEnumerator PlayAnimation()
    {
        foreach (var (cell, reward) in acquireItemList)
        {
            cell.GameObject.SetActive(true);
            scroll.VerticalPosition = 0;
            MediaManager.I.PlaySE(reward.IsRare ? "se_obtain_rare" : "se_purchase");
            if (reward.IsRare)
                cell.PlayRareDropAnimation();
            else
                cell.PlayNormalDropAnimation();
            // An owned style is presented too, with NewStyle false; only its later change into
            // pieces sets it apart.
            if (reward.RewardType == RewardType.Style)
                yield return PresentStyle(cell, reward);
            // Counted down after the presentation has ended, so the style on screen is still
            // included in StylesLeft.
            if (IsNewStyle(reward))
                StylesLeft--;
            yield return Wait.Seconds(PAUSE);
        }
        yield return Wait.Seconds(AFTER_LAST);
        parent.SlideYTo(0, TO_TOP);
        // The conversions are started without being waited for, so they run side by side and may
        // outlast this method.
        foreach (var (cell, reward) in acquireItemList)
            if (reward.PieceQuantity > 0)
                StartTask(ConvertPieceAnimation(cell));
        SetThumbnailButtonEnable();
    }

    IEnumerator PresentStyle(LabeledThumbnailWithAnimation cell, IAcquireReward reward)
    {
        yield return Wait.Until(() => cell.animator.GetCurrentState().NormalizedTime >= STYLE_FROM);
        cell.PlayStyleGetAnimation();
        yield return Wait.Seconds(BEFORE_STYLE);
        bool isOver = false;
        var introduction = new StyleGetAnimationDialog.Argument
        {
            Styles = [new StyleReward { StyleId = reward.RewardId, NewStyle = IsNewStyle(reward) }],
            OnEnd = () => isOver = true,
        };
        // The wait ends only through OnEnd, so it is skipped when no dialog was opened; otherwise
        // the reveal would stand still.
        if (
            dialogManager.OpenDialog(new DialogInfo<StyleGetAnimationDialog.Argument>(typeof(StyleGetAnimationDialog), introduction))
            != null
        )
            yield return Wait.Until(() => isOver);
    }

    static IEnumerator ConvertPieceAnimation(LabeledThumbnailWithAnimation cell)
    {
        cell.PlayChangePieceAnimation();
        yield return Wait.Until(() => cell.animator.GetCurrentState().NormalizedTime >= PIECE_FROM);
        cell.ChangeLabel();
        cell.PlayStyleGetAnimation();
    }

    void SetThumbnailButtonEnable()
    {
        foreach (var (cell, _) in acquireItemList)
        {
            // A conversion may still be running, so both thumbnails are enabled, whichever is
            // showing at the moment.
            cell.Thumbnail?.EnableButton(true);
            cell.ChangedThumbnail?.EnableButton(true);
        }
    }

    /// <summary>Sets the height for this many cells, up to so many lines; more are scrolled.</summary>
    public void FitTo(int count, int mostLines = LINES)
    {
        // Rounds up to whole lines: 5 cells give (5 + 3) / 4 = 2. With 13 cells there are 4 lines,
        // of which 3 are shown by default and the rest scrolled. No cells still take the height of
        // one line. mostLines must be at least 1, or Clamp throws.
        int lines = (count + COLUMNS - 1) / COLUMNS,
            shown = Math.Clamp(lines, 1, mostLines);
        // Gaps lie only between lines, so 3 lines add 2 gaps, or 16.
        Rect.SizeDelta = new Vector2(Rect.SizeDelta.X, ThumbnailLook.Headroom + shown * CELL + (shown - 1) * GAP);
        bool isScrolled = lines > mostLines;
        scroll.VerticalBar!.GameObject.SetActive(isScrolled);
        // A reward comes in larger than its cell.
        scroll.Viewport!.Need<RectMask>().Enabled = isScrolled;
        // A single short line is centered.
        parent.Need<GridLayout>().ConstraintCount = Math.Clamp(count, 1, COLUMNS);
    }

    public static AcquireItems Build(float width)
    {
        var grid = GameObject.Ui("Things").Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.Alignment) = (new Vector2(132, CELL), new Vector2(GAP - 4, GAP), TextAlignment.UpperCenter);
        (grid.Constraint, grid.ConstraintCount) = (GridConstraint.FixedColumns, COLUMNS);
        grid.Padding = new Border(0, 0, 0, ThumbnailLook.Headroom);
        grid.GameObject.Add<SizeFitter>().Height = true;
        var scroll = Scroll.Down(width, CELL, grid.Rect);
        var items = scroll.GameObject.Add<AcquireItems>();
        (items.parent, items.scroll) = (grid.Rect, scroll);
        return items;
    }
}
