/*
 * Shows the player's formations in a grid and reports the chosen one through a callback. Show
 * fills the grid and chooses one at once; later clicks take the same path through Choose, which
 * moves the mark and then calls back. Clear has to follow when the grid is left, because the marks
 * live on shared records.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The formations that the player knows. One of them is chosen.</summary>
public sealed class FormationGrid : Component
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;

    public static FormationGrid Build()
    {
        // The component sits on the list's own object, so there is no extra layer around the grid.
        var list = ListSheet.Grid(Cells.Labeled, "陣形がありません");
        var grid = list.GameObject.Add<FormationGrid>();
        grid.gridScrollView = list;
        return grid;
    }

    /// <param name="chosen">The first one, unless given.</param>
    public void Show(FormationRef? chosen, Action<FormationRef> onChosen)
    {
        // The cells keep this callback for their clicks, so it must stay valid until Clear.
        gridScrollView.Show(playerDataStore.FormationList, formation => MakeCell(formation, onChosen));
        // The callback already runs during Show. If nothing is given and the player has no
        // formation, it doesn't run at all.
        if ((chosen ?? playerDataStore.FormationList.FirstOrDefault()) is { } first)
            Choose(first, onChosen);
    }

    UiPart MakeCell(FormationRef formation, Action<FormationRef> onChosen)
    {
        var cell = cells.Formation(formation);
        Helper.AddSelectionCursor(cell.Thumbnail, formation);
        Helper.AddEquippedIcon(cell.Thumbnail, formation);
        cell.Thumbnail.OnClick(() => Choose(formation, onChosen));
        // The master data is looked up at the press, not when the cell is made.
        cell.Thumbnail.OnLongPress(() => dialogManager.ShowFormation(FormationContainer.Get(formation.FormationId)!));
        return cell;
    }

    void Choose(FormationRef chosen, Action<FormationRef> onChosen)
    {
        // Goes over all records, so the earlier choice loses its mark in the same pass. The
        // callback comes last and finds the marks up to date.
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation == chosen;
        onChosen(chosen);
    }

    /// <summary>The marks are flags of the player's records, which other lists show too.</summary>
    public void Clear()
    {
        gridScrollView.RemoveAll();
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation.IsEquippedByOwn = false;
    }
}
