/*
 * Marks one style in a sorted and filtered grid and sends it to the server as the favourite.
 * DialogPrepare marks the current favourite and fills the grid, a tap on a thumbnail moves the
 * mark, and the set button sends the choice; true is answered once the player's details have been
 * loaded again. The mark is a flag on the player's own style records, so it must be taken off when
 * the dialog closes.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Lets the player choose the favourite style. Answers true when it has been changed.</summary>
[DialogManifest("Home/PlayerStyleListDialog")]
public sealed class PlayerStyleListDialog : DialogBase<PlayerStyleListDialog, Unit, bool>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortAndFilterButton = null!;
    public StandardButton setButton = null!,
        cancelButton = null!;

    int selectedStyleId;

    /// <summary>
    /// Created on first use, when Build has already assigned the grid and the button, and then
    /// kept, so showing and clearing work on the same list.
    /// </summary>
    SortedGrid<SortableFilterableStyle> Styles => field ??= new(gridScrollView, sortAndFilterButton, CreateLabeledThumbnail);

    /// <summary>
    /// Gives 0 while no player detail is loaded.
    /// </summary>
    int FavoriteStyleId => playerDataStore.PlayerDetailResult.Detail?.FavoriteStyleId ?? 0;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PlayerStyleListDialog>(
            "お気に入り",
            d =>
                [
                    Stack.Row(
                        Theme.Gap,
                        Label.Remark("プロフィールに飾るスタイル").Growing(),
                        d.sortAndFilterButton = SortAndFilterButton.Make().High(72)
                    ),
                    d.gridScrollView = ListSheet.Grid(Cells.Labeled).High(760),
                    Buttons.YesNo(out d.setButton, out d.cancelButton, "設定する", "やめる"),
                ],
            width: 690
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        SelectStyle(FavoriteStyleId);
        Styles.Show(
            playerDataStore.StyleEntries(),
            SortAndFilterConfig.Load("player_style_list", SortAndFilterConfig.Target.StyleCombatPower)
        );
    }

    protected override void DialogStart()
    {
        setButton.OnClick(SetStyle);
        cancelButton.OnClick(() => Close(false));
    }

    UiPart CreateLabeledThumbnail(SortableFilterableStyle entry)
    {
        var cell = cells.Style(entry.PlayerStyle);
        Helper.AddSelectionCursor(cell.Thumbnail, entry.PlayerStyle);
        cell.Thumbnail.OnClick(() => SelectStyle(entry.PlayerStyle.StyleId));
        cell.Thumbnail.DetailOnLongPress(Styles.Shown.Select(one => one.PlayerStyle));
        return cell;
    }

    /// <summary>
    /// Goes through the whole list, so moving the choice from style 12 to style 30 unmarks the one
    /// and marks the other in a single pass. An id that no record has clears all marks.
    /// </summary>
    void SelectStyle(int styleId)
    {
        selectedStyleId = styleId;
        foreach (var style in playerDataStore.StyleList)
            style.IsMarked = style.StyleId == styleId;
    }

    void SetStyle()
    {
        // An unchanged choice needs no request and counts as not changed.
        if (selectedStyleId == FavoriteStyleId)
        {
            Close(false);
            return;
        }
        // Subscribed before the request is sent, so that a quick answer cannot be missed.
        playerDataStore.PlayerDetailResultLoaded.Take(1).Subscribe(_ => Close(true)).AddTo(UntilClosed);
        playerDataAction.UpdatePlayerStyle(selectedStyleId).IfRefusedShowError();
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        Styles.Clear();
        // Other lists show the same records.
        SelectStyle(0);
    }
}
