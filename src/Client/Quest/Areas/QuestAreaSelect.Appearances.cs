using System.Collections;
using Orvane.Model.Master;

namespace Orvane.Quest;

// Areas that come and go, presented on the map. The pane runs these while the screen is blocked.
partial class QuestAreaSelect
{
    /// <summary>Areas that are open and have not been named yet, for the window that is still to come.</summary>
    public List<Area> Untold { get; } = [];

    /// <summary>The presentation of new areas starts where the player was.</summary>
    void SetNewArea() => SetPositionCameraAndCharacters(store.GetPrevArea()!.MapPosition());

    public IEnumerator AppearNewArea()
    {
        mapManager.SetActiveAreaDetail(false);
        foreach (var area in store.NewAreas)
        {
            // The story may go on in the next chapter.
            if (area.quest_category == QuestCategory.Main)
                ShowListOf(area);
            yield return Wait.Seconds(0.3f);
            var button = ButtonOf(area);
            if (button != null)
                scroll.SetScrollIndex(store.GetAreaIndex(area.id));
            yield return mapManager.Visit(area);
            button?.SlideIn();
            yield return Wait.ForCallback(done => mapManager.NewSymbolAppear(area.SymbolId, done));
        }
        yield return mapManager.Visit(store.GetPrevArea()!);
        yield return Announce(store.NewAreas, isMoreToCome: store.UnlockContents.Count > 0);
        action.SetCurrentArea(0);
        scroll.SetScrollIndex(0);
        // The party walks to the landmark that has just appeared.
        yield return Wait.ForCallback(done => MoveMapAndCharacters(WALK_SECONDS, done, keepsSymbols: true));
    }

    public IEnumerator AppearNewDisplayArea()
    {
        var areas = store.NewDisplayAreas;
        mapManager.ChangeMapMode(true);
        foreach (var area in areas)
        {
            yield return mapManager.Visit(area);
            yield return Wait.ForCallback(done => mapManager.NewSymbolAppear(area.SymbolId, done));
        }
        action.SaveDisplayedNewAreas();
        mapManager.ChangeMapMode(false);
        yield return Wait.Seconds(1);
        yield return Announce(areas, isMoreToCome: store.NewAreas.Count > 0);
    }

    /// <summary>What opened together is told together, by the last window.</summary>
    IEnumerator Announce(List<Area> areas, bool isMoreToCome)
    {
        Untold.AddRange(areas);
        if (isMoreToCome)
            yield break;
        yield return Wait.ForCallback(done => DisplayNewAreaDialog(Untold, done));
        Untold.Clear();
        DisplayCurrentAreaDetail();
    }

    public IEnumerator VanishArea()
    {
        var area = store.VanishArea!;
        mapManager.SetActiveAreaDetail(false);
        yield return Wait.Seconds(1);
        yield return Wait.ForCallback(mapManager.VanishAreaSymbol);
        string message = $"{QuestContent.DIALOG_MESSAGE_BOSS_AREA_CLEAR}\n\n{area.name}";
        yield return Wait.ForCallback(done => dialogManager.Tell(QuestContent.DIALOG_TITLE_AREA_CLEAR, message, done));
        action.RemoveArea(area);
        action.SetCurrentArea(0);
        CreateList();
        yield return Wait.ForCallback(done => MoveMapAndCharacters(WALK_SECONDS, done));
        // New events are presented on the whole map too.
        if (store.NewDisplayAreas.Count == 0)
            mapManager.ChangeMapMode(false);
    }
}
