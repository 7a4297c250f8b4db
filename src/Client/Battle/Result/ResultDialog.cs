using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>What a result needs to know of its battle.</summary>
public abstract class ResultArgument
{
    public int questId;
    public bool isAgainPossible = true;

    /// <summary>Called at every click. The dialog stays until the battle leaves or starts again.</summary>
    public Action? onNext,
        onAgain;
}

/// <summary>A full-screen result: its groups come in one by one, the quest's title first and the two buttons last.</summary>
public abstract class ResultDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : ResultDialog<TDialog, TArgument>, new()
    where TArgument : ResultArgument
{
    protected const float WIDTH = 688;

    /// <summary>How long a gain is seen before it flows into its total.</summary>
    protected const float READING = 0.5f;

    /// <summary>A touch on the way is not meant for the buttons that appear under it.</summary>
    const float BUTTONS_REST = 0.15f;

    /// <summary>How much faster the groups come in after a touch.</summary>
    const float HURRY = 5;

    [Inject]
    protected DialogManager dialogManager = null!;

    [Inject]
    protected PlayerDataAction playerDataAction = null!;

    public Animator titleParts = null!,
        rewardParts = null!,
        buttonParts = null!;
    public Text questTitle = null!;
    public NextAction nextAction = null!;

    bool isHurried;

    /// <param name="underTitle">Stands in the title's card.</param>
    /// <param name="pause">How long the title's card stands before the next step.</param>
    /// <param name="middle">The group between title and rewards.</param>
    protected static GameObject Build(
        string heading,
        Func<TDialog, UiPart> underTitle,
        Func<TDialog, Animator> middle,
        Func<TDialog, ResultRewardList> rewards,
        float pause = 0
    )
    {
        var root = Screens.Sheet(typeof(TDialog).Name);
        root.Layer = Layer.Dialog;
        var d = root.Add<TDialog>();

        d.questTitle = BattleLook.Centered(Theme.Name with { Size = TextSize.Heading });
        d.titleParts = Group(Frame.Window(heading, [Stack.Column(Theme.Gap, d.questTitle, underTitle(d))], WIDTH), top: 70, pause);
        d.rewardParts = Group(Card("獲得報酬", 414, rewards(d)), top: 722);
        d.buttonParts = Group(d.nextAction = NextAction.Build(WIDTH), top: 1150, BUTTONS_REST);
        return d.With(Stack.Free("Sheet", d.titleParts, middle(d), d.rewardParts, d.buttonParts).Sized(720, 1280)).GameObject;
    }

    /// <summary>A part of the result that rises into its place when it is shown, and stands for a moment to be read.</summary>
    protected static Animator Group(Component content, float top, float pause = 0)
    {
        const float SECONDS = 0.22f;
        var body = Stack.Free("Body", content.At(Pin.Top)).Sized(WIDTH, 0).Fading();
        var enter = new Clip("Enter", SECONDS + pause)
            .MoveY("Body", (0, -50), (SECONDS, 0, Ease.OutBack))
            .Alpha("Body", (0, 0), (SECONDS / 2, 1));
        return Stack.Free("Group", body).Sized(WIDTH, 0).At(Pin.Top, 0, top).Animated(enter);
    }

    protected static Image Card(string heading, float height, params ReadOnlySpan<UiPart> content) =>
        Skin
            .Panel.Make(content)
            .Sized(WIDTH, height)
            .With(Skin.HeadRibbon.Make(BattleLook.Centered(Theme.OnDark, heading).Filling()).Wide(280).At(Pin.Top, 0, -18));

    public override bool ClosableOnBackgroundTouch => false;

    public override Action? OnBack() => null;

    protected override void DialogPrepare(TArgument argument)
    {
        var quest = QuestUtil.GetQuest(argument.questId);
        questTitle.Value = quest?.Title() ?? "";
        // Whoever taps the notices above it away may leave at once. Another battle has a guard of its own.
        EarlyTouch.Lost = FollowingTaps.DoubleClick;
        // Taps that go on must not pay what the first has shown.
        nextAction.Initialize(quest, argument.onNext, argument.onAgain, onNewPrice: () =>
            (EarlyTouch.Lost, EarlyTouch.Origin) = (FollowingTaps.Near, Pointer.LastPress)
        );
        nextAction.ForbidRetry(
            QuestUtil.IsOnceOnlyQuest(argument.questId) ? WhenOpenAgain(quest!)
            : argument.isAgainPossible ? null
            : "再開したバトルは再戦できません"
        );
        foreach (var group in titleParts.Transform.Parent!.Children)
            group.Show(false);
        isHurried = false;
    }

    static string WhenOpenAgain(IQuest quest) =>
        quest.QuestCategory == QuestCategory.Trial ? "次の挑戦は来月です" : "今回の開催では、一度だけです";

    protected override void DialogStart() => StartTask(Play());

    protected abstract IEnumerator Play();

    /// <summary>A touch hurries this group and those that follow: they stay to be read.</summary>
    protected IEnumerator Enter(Animator group)
    {
        group.Show(true);
        while (group.GetCurrentState().NormalizedTime < 1)
        {
            isHurried |= Hurry.IsTouched(this);
            group.Speed = isHurried ? HURRY : 1;
            yield return null;
        }
    }

    protected IEnumerator ShowTitle()
    {
        MediaManager.I.PlaySE("se_result_show");
        return Enter(titleParts);
    }

    protected IEnumerator ShowRewards(ResultRewardList rewards)
    {
        yield return Enter(rewardParts);
        yield return rewards.PlayAnimation();
    }

    /// <summary>Shows the notices about a full inventory, then the buttons.</summary>
    protected IEnumerator Finish(bool isSendToPresentBox, bool isQuantityOverflow)
    {
        if (isSendToPresentBox)
            yield return Notice("Quest_Remuneration_Transfer");
        if (isQuantityOverflow)
            yield return Notice("Quest_Remuneration_Extinction");
        buttonParts.Show(true);
        var touches = nextAction.GetInParents<CanvasGroup>()!;
        touches.TakesTouches = false;
        var before = Pointer.LastPress;
        yield return buttonParts.Ended();
        touches.TakesTouches = true;
        nextAction.GuardRetry(before);
    }

    IEnumerator Notice(string name) =>
        Wait.ForCallback(answered =>
        {
            // It comes by itself, also when the player has just closed another one.
            BackActionManager.I.ForgetCalls();
            dialogManager.OpenDialogByMasterAsObservable(name).Subscribe(static _ => { }, _ => answered()).AddTo(this);
        });

    /// <summary>Loops a sound for as long as the steps take, however they end.</summary>
    protected static IEnumerator WithSound(string cue, IEnumerator steps)
    {
        MediaManager.I.PlaySE(cue, isLoop: true);
        try
        {
            yield return steps;
        }
        finally
        {
            if (MediaManager.Exists)
                MediaManager.I.StopSE(cue);
        }
    }
}

static class ResultGauge
{
    /// <summary>Reports rates from 0 to 1 over the gauges' time. Where the gauge is named, a touch jumps to the end.</summary>
    public static IEnumerator Run(Action<float> show, Component? gauge = null)
    {
        for (float elapsed = 0; elapsed < RESULT_GAUGE_TIME && !(gauge != null && Hurry.IsTouched(gauge)); elapsed += Time.Delta)
        {
            show(elapsed / RESULT_GAUGE_TIME);
            yield return null;
        }
        show(1);
    }
}
