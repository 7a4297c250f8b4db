using System.Collections;
using Orvane.Flux;
using Orvane.Title;
using Orvane.Tutorial;
using Orvane.UI;
using R3;

namespace Orvane.Home;

// During the tutorial the town is only the scenery of its script: no login, no news, no bonuses.
partial class HomeTopPane
{
    [Inject]
    TutorialManager tutorialManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    TutorialHomeSequence? tutorial;

    void PrepareTutorial()
    {
        LoadBackGround();
        SetCameraPosition(isFirst: false);
        tutorial = tutorialManager.SetupSequence<TutorialHomeSequence>(GameObject);
        tutorial.Initialize(Footer!);
        tutorial.QuestButton = homeTransitions.Single(way => way.type == HomeTransition.TransitionType.QUEST).GameObject;
        // A restart after the draw comes here in place of the gacha.
        if (TutorialProgress.IsTutorial(TutorialConstant.Sequence.GACHA_2))
            TutorialProgress.NextSequence();
        homeInfo.Disposable = playerDataStore.PlayerDetailResultLoaded.Subscribe(result =>
        {
            playerName.Value = result.Detail.NickName;
            combatPower.Value = result.TotalCombatPower.Grouped();
        });
        playerDataAction.GetPlayerDetailResult();
    }

    IEnumerator StartTutorial()
    {
        yield return null;
        tutorial!.StartSequence(isSkip =>
        {
            if (isSkip)
                tutorialManager.Skip();
            else
                tutorialManager.NextView();
        });
    }
}
