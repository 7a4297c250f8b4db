using System.Collections;
using Orvane.Model.Master;
using Orvane.Title;

namespace Orvane.Manager;

using Tips = Orvane.UI.Tips;

/// <summary>Shows tips, one after each touch, while something long is prepared.</summary>
public abstract class TipsLoadingView : AnimatedLoadingView
{
    const float PAUSE = 0.3f;

    /// <summary>So many draws find another tip than the last one shown, unless there is no other.</summary>
    const int DRAWS = 20;

    /// <summary>Each loading has a view of its own.</summary>
    static string lastTip = "";

    public Tips tips = null!;

    protected abstract string PickTip();

    protected override void InitLoadingView() => GameObject.SetActive(true);

    protected override void ShowLoadingView(Action shownCallback)
    {
        StartTask(WaitForFade(shownCallback));
        StartTask(ShowTips());
    }

    string PickOther()
    {
        string tip = PickTip();
        for (int draw = 1; tip == lastTip && draw < DRAWS; draw++)
            tip = PickTip();
        return tip;
    }

    IEnumerator WaitForFade(Action callback)
    {
        yield return null;
        yield return WaitForAnim(anim);
        callback();
    }

    IEnumerator ShowTips()
    {
        while (true)
        {
            bool isClose = false;
            tips.SetMessage(lastTip = PickOther(), () => isClose = true);
            yield return Wait.Until(() => isClose);
            yield return Wait.UnscaledSeconds(PAUSE);
        }
    }

    protected virtual void EndTips() => StartTask(tips.CloseTips(null));

    protected override void HideLoadingView(Action hiddenCallback)
    {
        StopTasks();
        anim.SetTrigger("Out");
        EndTips();
        StartTask(
            WaitForFade(() =>
            {
                hiddenCallback();
                StopTasks();
            })
        );
    }
}

/// <summary>
/// Before a battle: tips for the player's rank, or for rank 0 in the tutorial, where much can't be done yet. The last one can be read on
/// while the party enters.
/// </summary>
public sealed class BattleStartLoadingView : TipsLoadingView
{
    const string BATTLE = "Battle";

    int playerRank = 1;

    public void SetPlayerRank(int rank) => playerRank = rank;

    protected override string PickTip() => TipsContainer.GetRandomBattleStart(TutorialProgress.IsTutorial() ? 0 : playerRank);

    protected override void EndTips()
    {
        // A failed request leads back to the title.
        if (Scenes.Active.Name == BATTLE)
            LoadingViewManager.I.KeepTip(tips);
        else
            base.EndTips();
    }
}

/// <summary>While the game's data is fetched.</summary>
public sealed class GameStartLoadingView : TipsLoadingView
{
    protected override string PickTip() => TipsContainer.GetRandomAssetDownload();
}
