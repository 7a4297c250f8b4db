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
    LabeledThumbnailFactory labeledThumbnailFactory = null!;

    [Inject]
    FormationThumbnailFactory thumbnailFactory = null!;

    public RectTransform content = null!;

    /// <param name="chosen">The first one, unless given.</param>
    public void Show(FormationRef? chosen, Action<FormationRef> onChosen)
    {
        content.Clear();
        labeledThumbnailFactory.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        thumbnailFactory.Initialize(Thumbnails.I.FormationThumbnail128x128);
        foreach (var formation in playerDataStore.FormationList)
        {
            var cell = labeledThumbnailFactory.Create(place => thumbnailFactory.CreateWithPlayerData(formation, place), content);
            if (cell?.Thumbnail is not { } thumbnail)
                continue;
            Helper.AddSelectionCursor(thumbnail, formation);
            Helper.AddEquippedIcon(thumbnail, formation);
            thumbnail.OnClick(() => Choose(formation, onChosen));
            thumbnail.OnLongPress(() => dialogManager.ShowFormation(FormationContainer.Get(formation.FormationId)!));
        }
        if ((chosen ?? playerDataStore.FormationList.FirstOrDefault()) is { } first)
            Choose(first, onChosen);
    }

    void Choose(FormationRef chosen, Action<FormationRef> onChosen)
    {
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation == chosen;
        onChosen(chosen);
    }

    /// <summary>The marks stand on the player's records, which other lists show too.</summary>
    public void Clear()
    {
        content.Clear();
        foreach (var formation in playerDataStore.FormationList)
            formation.IsMarked = formation.IsEquippedByOwn = false;
    }

    public static FormationGrid Build(float height)
    {
        var cells = Stack.Free("Formations").GameObject.Add<GridLayout>();
        (cells.CellSize, cells.Spacing, cells.Padding) = (new(130, 158), new(24, 12), new(26, 12, 12, 12));
        cells.GameObject.Add<SizeFitter>().Height = true;
        var sheet = ListSheet.Build(Scroll.Down(height - 26, cells).Sized(676, height - 26), height);
        var grid = sheet.GameObject.Add<FormationGrid>();
        grid.content = cells.Rect;
        return grid;
    }
}
