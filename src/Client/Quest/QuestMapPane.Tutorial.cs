using System.Collections;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Title;
using Orvane.Tutorial;

namespace Orvane.Quest;

// Hands the tutorial's script the rows to point at, and what a press on each does.
partial class QuestMapPane
{
    [Inject]
    TutorialManager tutorialManager = null!;

    TutorialQuestSequence? tutorial;

    void SetUpTutorial()
    {
        tutorial = tutorialManager.SetupSequence<TutorialQuestSequence>(GameObject);
        tutorial.Initialize(Footer!);
        tutorial.QuestStartAction = StartTutorialBattle;
        if (Shown == ShowSelect.QUEST)
        {
            StartTask(OfferFirstQuest(tutorial));
            return;
        }
        tutorial.AreaButton = areaSelect.Scroll.objectList[0];
        tutorial.AreaButtonAction = () => areaSelect.SetActiveMapUI(false);
        tutorial.TransitionQuestAction = () => SwitchQuest(() => StartTask(OfferFirstQuest(tutorial)));
    }

    IEnumerator OfferFirstQuest(TutorialQuestSequence script)
    {
        yield return Wait.Until(() => IsAppearEnd && questSelect.Scroll.objectList.Count > 0);
        script.QuestButton = questSelect.Scroll.objectList[0];
        script.QuestButtonAction = () => questSelect.StartQuest(0);
        script.TransitionWait = false;
    }

    void StartTutorialBattle()
    {
        MediaManager.I.PlaySE("se_quest_start");
        using var loading = LoadingViewManager.I.Show(LoadingType.BattleStart);
        viewManager.ChangeView<BattleTopView, BattleSceneArgument>(new() { questId = TutorialConstant.BATTLE_QUEST_ID });
    }
}
