/*
 * Scripts the town's part in the tutorial as a coroutine that ends with a bool in Result. Sequence
 * compares the current step with HOME_1 to HOME_4 and runs the matching branch; at any other step
 * it ends at once. The first visit asks whether to go on, and a refusal sets Result to true. The
 * middle visits end with the press of a button that leads to the next screen. Skipping and the
 * farewell both pass through RecommendNotification.
 */
using System.Collections;
using Orvane.Title;
using R3;
using static Orvane.Tutorial.TutorialSpeaker;
using static Orvane.Tutorial.TutorialStyle;
using Step = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Tutorial;

/// <summary>The four visits to the town. Ends with true when the player skips the rest of the tutorial.</summary>
public sealed class TutorialHomeSequence : TutorialSequenceBase<bool>
{
    /// <summary>
    /// Positions in StyleIds, so both must change together: 0 is the Guide, 1 the Examiner.
    /// </summary>
    const int GUIDE = 0,
        EXAMINER = 1;

    [Inject]
    NotificationManager notificationManager = null!;

    public GameObject QuestButton { get; set; } = null!;

    protected override int[] StyleIds => [Guide.StyleId, Examiner.StyleId];

    /// <summary>
    /// Both figures wait outside the screen, each on its own side, until a branch moves them in.
    /// </summary>
    protected override IEnumerator SetUp()
    {
        yield return base.SetUp();
        view.SetupStyle(GUIDE, PositionType.OutLeft);
        view.SetupStyle(EXAMINER, PositionType.OutRight);
    }

    protected override IEnumerator Sequence()
    {
        if (TutorialProgress.IsTutorial(Step.HOME_1))
            yield return Welcome();
        else if (TutorialProgress.IsTutorial(Step.HOME_2))
            yield return PressTab(Footer.ButtonType.Party);
        else if (TutorialProgress.IsTutorial(Step.HOME_3))
            yield return SetOut();
        else if (TutorialProgress.IsTutorial(Step.HOME_4))
            yield return Farewell();
    }

    IEnumerator Welcome()
    {
        view.MoveStyle(EXAMINER, PositionType.Center);
        yield return Wait();
        yield return Say(
            Examiner,
            "（札）「…裏方のクロコです。\nヒヨリさんは、幕を縫う糸を\n取りに行きました。」",
            "（札）「…今日は、老師の役です。\n<wait>おほん。おーい、案内役のマタザや。\nお客人の支度を手伝うのじゃ。」"
        );
        // The Examiner clears the centre while the Guide comes in; the moves don't hold up the
        // script, so one Wait covers both.
        view.MoveStyle(EXAMINER, PositionType.Right);
        view.MoveStyle(GUIDE, PositionType.Left);
        view.TargetStyle(GUIDE);
        yield return Wait();
        yield return Say(Guide, "へい、ここからは\nあっしがご案内しやす。");
        view.SetActiveMessage(false);
        // The script rests until the player answers. The subscription is tied to this component
        // and ends with it.
        yield return Engine.Wait.ForCallback(done =>
            dialogManager
                .OpenDialogByMasterAsObservable("Tutorial_Skip_Confirm", needsButton: true)
                .Subscribe(goesOn =>
                {
                    // The dialog answers true for going on, while Result means skipping, hence the
                    // negation.
                    Result = !goesOn;
                    done();
                })
                .AddTo(this)
        );
        // The farewell won't come after a skip, so its question about notifications is asked here.
        if (Result)
        {
            yield return RecommendNotification();
            yield break;
        }
        yield return Say(
            Guide,
            "ここは紙の大劇場の門前町。\n切られた結末を取り戻す\n旅の一座の、ねぐらでやす。",
            "幕をくぐった役者は、みんな\n仲間といっしょに\nこの町で暮らしてやす。",
            "まずは力を貸してくれる\n仲間を集めやしょう。\nガチャはこちらでやす。"
        );
        view.SetActiveMessage(false);
        yield return Wait(0.5f);
        yield return PressTab(Footer.ButtonType.Gacha);
    }

    /// <summary>
    /// The button is made only after the fade, and the index that CreateButton returns tells Press
    /// which one to await.
    /// </summary>
    IEnumerator SetOut()
    {
        view.MoveStyle(GUIDE, PositionType.Left);
        yield return Wait();
        yield return Say(
            Guide,
            "門前町には、仲間を鍛える道場と\n武具を打つ鍛冶屋もありやす。\nのちほど、寄ってくだせえ。",
            "それじゃあ試練の場へ\n出発しやしょう。"
        );
        view.SetActiveMessage(false);
        yield return FadeInAndOut();
        yield return Press(view.CreateButton(QuestButton));
    }

    IEnumerator Farewell()
    {
        view.MoveStyle(EXAMINER, PositionType.Right);
        yield return Wait();
        yield return Say(Examiner, "（札）「わしが教えるのはここまでじゃ。\nこの先は己の力で\n道を切りひらくがよい。」");
        view.SetActiveMessage(false);
        view.MoveStyle(GUIDE, PositionType.Left);
        view.TargetStyle(GUIDE);
        yield return Wait();
        yield return Say(Guide, "これからの道のりは\n楽じゃねえかもしれやせん。\nいつでも応援してやすよ。");
        yield return RecommendNotification();
    }

    /// <summary>
    /// Not an iterator itself: the button is made at the call, before the returned coroutine takes
    /// its first step.
    /// </summary>
    IEnumerator PressTab(Footer.ButtonType tab) => Press(view.CreateButton(footer.GetButtonObject(tab)));

    /// <summary>Explains the notifications before the device asks for the permission, unless the title has set them up.</summary>
    IEnumerator RecommendNotification()
    {
        // Any status but Uninitialized means the matter is settled, and the script goes on without
        // a dialog.
        if (notificationManager.Status != NotificationPermittedStatus.Uninitialized)
            yield break;
        // Here the script resumes when the dialog's stream completes, not on a value, since the
        // dialog has no answer to give.
        yield return Engine.Wait.ForCallback(done =>
            dialogManager
                .OpenDialogAsObservable<PushInformationNotificationDialog, Unit, Unit>(Unit.Default)
                .Subscribe(static _ => { }, _ => done())
                .AddTo(this)
        );
        notificationManager.Initialize();
    }
}
