using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The formations that the player owns. The chosen one is described, and shown on a stage by a party.</summary>
public sealed class FormationChooser : Component
{
    const float ZOOM = 0.85f;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    Cells cells = null!;

    public FormationInfo info = null!;
    public FormationStage stage = null!;
    public GridScrollView gridScrollView = null!;

    List<EquippedStyle> members = [];

    public FormationRef? Chosen { get; private set; }

    public static FormationChooser Build()
    {
        var c = Stack.Column(Theme.Gap).GameObject.Add<FormationChooser>();
        return c.With(
            c.info = FormationInfo.Build(),
            c.stage = FormationStage.Build(ZOOM).Growing(),
            c.gridScrollView = ListSheet.Grid(Cells.Labeled, "陣形がありません")
        );
    }

    /// <param name="inUse">Is chosen at first, and marked as in use. Without it the first one is chosen.</param>
    public void Show(List<EquippedStyle> members, FormationRef? inUse = null)
    {
        this.members = members;
        var formations = playerDataStore.FormationList;
        // One line and a bit, or as much of the next line as tells that there is more.
        gridScrollView.High(Cells.Labeled.Y + (formations.Count * Cells.Labeled.X > Page.WIDTH ? 130 : 44));
        gridScrollView.Show(formations, MakeCell);
        inUse = formations.Find(formation => formation.FormationId == inUse?.FormationId);
        inUse?.IsEquippedByOwn = true;
        if ((inUse ?? formations.FirstOrDefault()) is { } first)
            SelectFormation(first);
    }

    UiPart MakeCell(FormationRef formation)
    {
        var (cell, thumbnail) = cells.Formation(formation);
        Helper.AddSelectionCursor(thumbnail, formation);
        Helper.AddEquippedIcon(thumbnail, formation);
        thumbnail.OnClick(() => SelectFormation(formation));
        thumbnail.DetailOnLongPress();
        return cell;
    }

    void SelectFormation(FormationRef chosen)
    {
        Chosen = chosen;
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation == chosen;
        var master = FormationContainer.Get(chosen.FormationId)!;
        info.SetFormation(master);
        stage.Show(master, members);
    }

    /// <summary>The marks are flags of the player's records, which other lists show too.</summary>
    public void Clear()
    {
        gridScrollView.RemoveAll();
        stage.Clear();
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation.IsEquippedByOwn = false;
    }
}
