/*
 * Presents new content step by step from one coroutine, NewAppearAndUnlock. It goes through a
 * vanishing area, new event areas, new difficulties and areas, and the unlock window, and ends
 * with either the new quest rows or the unlock that the player chose to follow. The steps check
 * the store's lists themselves and end at once when theirs is empty, so any mix of news works.
 * Show switches between the area and quest lists and waits for the switch. The store's news is
 * reset only after the steps that read it.
 */
using System.Collections;
using Orvane.Model.Master;
using Orvane.Title;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Quest;

// What the last clear or the calendar has opened is presented in a fixed order, while the screen is blocked.
partial class QuestMapPane
{
    const float PAUSE = 0.3f;

    /// <summary>Something is presented after the difficulties, so the quest list doesn't stay.</summary>
    bool IsMoreToCome => store.NewAreas.Count > 0 || store.UnlockContents.Count > 0;

    IEnumerator NewAppearAndUnlock()
    {
        // Nothing is presented behind the overlay of the view change.
        yield return Wait.Until(() => PaneManager!.StartedPane == this);
        yield return Wait.Seconds(0.1f);
        // Brings in all symbols but the withheld ones, which wait for their own step.
        mapManager.AppearAreaSymbol(true);
        // The tutorial leaves out vanishing and event areas, but new difficulties, areas and
        // unlocks still follow.
        if (!TutorialProgress.IsTutorial())
        {
            yield return VanishArea();
            yield return NewEventAppear();
        }
        yield return NewAppear();
        // The list must not look ready for the next quest before the last window, so its new row comes after that.
        Unlock? chosen = null;
        // Stays null when nothing was unlocked or the player didn't choose yes, and the rest of
        // the sequence depends on that.
        yield return AnnounceUnlocks(unlock => chosen = unlock);
        PlayerSetting.I.UnlockSetting.SetUntoldQuest(0);
        shade.GameObject.SetActive(false);
        if (chosen == null)
            yield return NewQuestsAppear();
        // NewQuestsAppear still reads the new areas and quests, so a reset any earlier would lose
        // their rows.
        action.ResetAllNewAreaAndQuest();
        if (chosen != null)
            yield return Follow(chosen);
        yield return null;
        mapManager.DisplayAreaDetail(store.GetAreaSymbolId());
        action.SetPreviousQuestId(0, false);
        IsAppearEnd = true;
        ReleaseScreen();
        // Who taps a row that still slides in means that row.
        earlyTouch.PassOn(Shown == ShowSelect.QUEST ? questSelect.Scroll.GameObject : areaSelect.Scroll.GameObject);
    }

    IEnumerator Show(ShowSelect face)
    {
        // Without this check a switch to the list already shown would be played again.
        if (Shown != face)
            yield return Wait.ForCallback(face == ShowSelect.AREA ? SwitchArea : SwitchQuest);
    }

    IEnumerator VanishArea()
    {
        if (store.VanishArea == null)
            yield break;
        yield return areaSelect.VanishArea();
    }

    IEnumerator NewEventAppear()
    {
        if (store.NewDisplayAreas.Count == 0)
            yield break;
        // The balloon is opened again at the end of NewAppearAndUnlock.
        mapManager.SetActiveAreaDetail(false);
        yield return areaSelect.AppearNewDisplayArea();
    }

    IEnumerator NewAppear()
    {
        // Matches only a list with at least one entry; null or empty skips the step.
        if (store.NewCurrentAreaDifficulties is [var first, ..] difficulties)
        {
            yield return Show(ShowSelect.QUEST);
            yield return questSelect.AppearNewDifficulty([.. difficulties]);
            // A difficulty is chosen only if the quest list is to stay. With a new area waiting,
            // the view goes on to the area list instead.
            if (!IsMoreToCome)
                questSelect.ChooseDifficulty(first);
        }
        if (store.NewOtherAreaDifficulties.Count > 0)
            yield return AppearNewOtherAreaDifficulties();
        if (store.NewAreas.Count > 0)
        {
            yield return Show(ShowSelect.AREA);
            yield return areaSelect.AppearNewArea();
        }
    }

    /// <summary>Leads back to the list of quests, unless a new area is where the story goes on.</summary>
    IEnumerator NewQuestsAppear()
    {
        // A new area keeps the area list in view, and without quests to show there is nothing to
        // return to.
        if (store.NewAreas.Count > 0 || !store.IsShowQuest())
            yield break;
        yield return Show(ShowSelect.QUEST);
        if (store.NewQuests.Count > 0)
            yield return questSelect.SlideInNewQuest();
    }

    IEnumerator AppearNewOtherAreaDifficulties()
    {
        // The caller makes sure of at least one entry, so the loop replaces this value. With
        // several areas, the first difficulty of the last one remains.
        var opened = Difficulty.Normal;
        foreach (var (areaId, difficulties) in store.NewOtherAreaDifficulties)
        {
            yield return Show(ShowSelect.AREA);
            var area = AreaContainer.Get(areaId)!;
            areaSelect.ShowListOf(area);
            yield return Wait.Seconds(PAUSE);
            int index = store.GetAreaIndex(areaId);
            areaSelect.Scroll.SetScrollIndex(index);
            yield return mapManager.Visit(area);
            // The area becomes the current one only after the camera has arrived, and before the
            // quest list is shown.
            action.SetCurrentArea(index);
            areaSelect.SetActiveMapUI(false);
            yield return Show(ShowSelect.QUEST);
            // A time of 0 puts the party there at once, without a walk.
            characterManager.Move(area.MapPosition(), 0);
            yield return questSelect.AppearNewDifficulty([.. difficulties]);
            opened = difficulties[0];
        }
        if (IsMoreToCome)
            yield return Show(ShowSelect.AREA);
        else
            questSelect.ChooseDifficulty(opened);
    }

    /// <summary>One window names all that has opened; it leads to the first of the unlocks.</summary>
    IEnumerator AnnounceUnlocks(Action<Unlock> onYes)
    {
        // An empty list opens no window. Otherwise only the first unlock can be followed, though
        // the window is given all of them.
        if (store.UnlockContents is not [var unlock, ..])
            yield break;
        bool isNext = false;
        // Yes only sets the flag; the coroutine goes on when the dialog calls CloseAction.
        yield return Wait.ForCallback(done =>
            dialogManager.OpenDialog<ContentsUnlockDialog, ContentsUnlockDialog.Argument>(
                new()
                {
                    // Where the story goes on comes first.
                    Areas = [.. areaSelect.Untold.Union(store.GetAreasOpenedWithUnlocks()).OrderBy(area => area.quest_category)],
                    Unlocks = [.. store.UnlockContents],
                    YesAction = () => isNext = true,
                    CloseAction = done,
                }
            )
        );
        areaSelect.Untold.Clear();
        // The next step may change the view or slide in rows, so it waits until no dialog is
        // current.
        yield return Wait.Until(() => dialogManager.CurrentDialog == null);
        // After a yes the unlock info must stay, because UnlockArea still reads it; Follow saves
        // and resets it later. Otherwise it is done here.
        if (isNext)
            onYes(unlock);
        else
            action.SaveAndResetUnlockInfo();
    }

    IEnumerator Follow(Unlock unlock)
    {
        // Daily and challenge quests are areas of this screen; any other feature leads to another
        // view.
        bool isDaily = unlock.feature_to_unlock.StartsWith(UnlockHelper.DAILY_QUEST_PREFIX, StringComparison.Ordinal);
        bool isArea = isDaily || unlock.feature_to_unlock.StartsWith(UnlockHelper.CHALLENGE_QUEST_PREFIX, StringComparison.Ordinal);
        if (isArea)
            yield return UnlockArea(isDaily);
        // After UnlockArea, which needs UnlockEffectAreaIds, and before a change of view.
        action.SaveAndResetUnlockInfo();
        if (!isArea)
            ChangeViewForUnlock(unlock);
    }

    IEnumerator UnlockArea(bool isDaily)
    {
        var tab = isDaily ? Tab.DAILY : Tab.CHALLENGE;
        // Leaving here, before Movable is switched off, keeps the list from staying blocked.
        if (store.GetCategoryAreas(tab).Count == 0)
            yield break;
        yield return Show(ShowSelect.AREA);
        areaSelect.Movable = false;
        areaSelect.ChangeCategoryAndButton(tab);
        mapManager.SetActiveAreaDetail(false);
        // Ids may repeat or have no master row, and both are filtered out. Only areas in
        // store.CurrentAreas remain, as each needs a button below.
        var areas = store
            .UnlockEffectAreaIds.Distinct()
            .Select(AreaContainer.Get)
            .OfType<Area>()
            .Where(store.CurrentAreas.Contains)
            .ToList();
        // All are locked before the first effect, so areas further down don't look open before
        // their turn.
        foreach (var area in areas)
            areaSelect.ButtonOf(area)!.SetLock(locked: true, closed: !area.IsOpen);
        yield return Wait.Seconds(PAUSE);
        int index = 0;
        foreach (var area in areas)
        {
            var button = areaSelect.ButtonOf(area)!;
            // The index is kept while scrolling: after the loop the last unlocked area becomes the
            // current one, or the first of the list if none was left.
            areaSelect.Scroll.SetScrollIndex(index = store.GetAreaIndex(area.id));
            // An area that is closed today still wants its key.
            var effect = unlockEffectFactory.Create(button.GameObject, () => button.SetLock(locked: false, closed: !area.IsOpen));
            yield return mapManager.Visit(area);
            yield return Wait.ForCallback(effect.StartEffect);
            yield return Wait.Seconds(1);
        }
        action.SetCurrentArea(index);
        // The party walks only once, to the last area, while the camera has visited each.
        yield return Wait.ForCallback(done =>
            characterManager.Move(store.CurrentArea!.MapPosition(), QuestContent.NEW_AREA_MOVE_DURATION, done)
        );
        areaSelect.Movable = true;
    }

    /// <summary>
    /// A feature that isn't listed leads to the home view.
    /// </summary>
    public void ChangeViewForUnlock(Unlock unlock)
    {
        var view = unlock.feature_to_unlock switch
        {
            UnlockHelper.DOJO_EXPEDITION_FEATURE_NAME
            or UnlockHelper.DOJO_LESSON_FEATURE_NAME
            or UnlockHelper.DOJO_SKILL_AWAKENING_FEATURE_NAME => typeof(Dojo.DojoView),
            UnlockHelper.DAILY_SHOP_FEATURE_NAME or UnlockHelper.WEEKLY_SHOP_FEATURE_NAME => typeof(Shop.ShopView),
            UnlockHelper.BLACKSMITH_FEATURE_NAME => typeof(Smith.SmithView),
            _ => typeof(Home.HomeView),
        };
        // Has to be done before the change of view, since the smithy needs its tab open on
        // arrival.
        if (view == typeof(Smith.SmithView))
            OpenSmithTab();
        viewManager.ChangeView(new ViewInfo(view));
    }

    /// <summary>The town opens the footer's tab with an effect, and until then it is locked. Who is in the smithy already needs it open.</summary>
    static void OpenSmithTab()
    {
        PlayerSetting.I.UnlockSetting.MarkUnlockEffect(UnlockHelper.BLACKSMITH_FEATURE_NAME);
        PlayerSetting.I.UnlockSetting.Save();
    }
}
