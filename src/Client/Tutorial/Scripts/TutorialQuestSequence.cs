using System.Collections;
using Orvane.Quest;
using Orvane.Title;
using Step = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Tutorial;

/// <summary>Leads into the first area and starts its newest quest: a story at the first visit, the battle at the second.</summary>
public sealed class TutorialQuestSequence : TutorialSequenceBase
{
    const int ABOVE_DIALOGS = 500;

    /// <summary>The first area's row; null when the screen opened on the quest list.</summary>
    public GameObject? AreaButton { get; set; }
    public Action? AreaButtonAction { get; set; }
    public Action? TransitionQuestAction { get; set; }

    /// <summary>The first quest's row, once the list is shown.</summary>
    public GameObject? QuestButton { get; set; }
    public Action? QuestButtonAction { get; set; }
    public Action? QuestStartAction { get; set; }

    /// <summary>Until the quest list is shown.</summary>
    public bool TransitionWait { get; set; } = true;

    protected override IEnumerator SetUp()
    {
        view.ChangeCanvasSortingLayer(SortingLayer.Dialog);
        view.ChangeCanvasSortingOrder(ABOVE_DIALOGS);
        return base.SetUp();
    }

    protected override IEnumerator Sequence()
    {
        bool isFirstVisit = TutorialProgress.IsTutorial(Step.QUEST_1);
        if (!isFirstVisit && !TutorialProgress.IsTutorial(Step.QUEST_2))
            yield break;
        if (AreaButton != null)
            yield return PressRow(AreaButton, AreaButtonAction + TransitionQuestAction, isAlone: true);
        yield return Engine.Wait.While(() => TransitionWait);
        if (isFirstVisit)
            yield return FadeInAndOut();
        yield return Engine.Wait.Until(() => QuestButton != null);

        // The list, not the step, tells what follows: the game may have been closed before a story's answer came.
        bool isBattle = QuestButton!.Get<QuestBannerBattleButton>() != null;
        if (isBattle && isFirstVisit)
            TutorialProgress.NextSequence();
        yield return PressRow(QuestButton, QuestButtonAction);
        if (!isBattle)
            yield break;

        yield return Engine.Wait.Until(() => dialogManager.CurrentDialog is QuestDetailAndPartySelectDialog);
        var dialog = (QuestDetailAndPartySelectDialog)dialogManager.CurrentDialog!;
        yield return FadeInAndOut();
        yield return Engine.Wait.Until(() => dialog.TakesTouches);
        yield return Press(view.CreateButton(dialog.QuestStartButton.GameObject), QuestStartAction);
    }

    IEnumerator PressRow(GameObject row, Action? action, bool isAlone = false) =>
        Press(view.CreateDummy(row, isAlone).Need<SlidingRow>().Button, action + DestroyDummy);
}
