using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Home;

/// <summary>Shows one login bonus: a stamp is struck, then OK presents today's rewards. The server has given them already.</summary>
public abstract class LoginBonusDialogBase : DialogBase<LoginBonusDialogBase, LoginBonusDialogBase.Argument>
{
    /// <param name="count">Today's day of the bonus.</param>
    /// <param name="totalCount">The days on which the player has come at all.</param>
    /// <param name="endAt">When the player's time for the bonus is over, if ever.</param>
    public sealed record Argument(int id, int count, int totalCount, int? endAt = null, Action? onClose = null)
    {
        /// <summary>On the day that count names.</summary>
        public DateTime GivenAt { get; init; } = TimeManager.Now;

        /// <summary>What became of the styles among today's rewards.</summary>
        public List<StyleReward> Styles { get; init; } = [];

        /// <summary>Some of today's rewards had no room.</summary>
        public bool IsSentToPresentBox { get; init; }
    }

    const string RECEIVED = "se_acquisition_start";

    [Inject]
    ReceiveDialogSelector dialogSelector = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    /// <summary>Holds the OK button; hidden until the stamp has landed.</summary>
    public GameObject buttonUI = null!;
    public StandardButton okButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>Null when the master data has no row for today.</summary>
    protected LoginBonusDay? TodayData => LoginBonusDayContainer.GetReward(Arg.id, Arg.count);

    List<Reward> Rewards => TodayData?.rewards.ConvertAll(one => new Reward(one.type, one.id, one.quantity)) ?? [];

    /// <summary>The key does what OK does, once that is shown.</summary>
    public override Action? OnBack() =>
        buttonUI.ActiveSelf
            ? () =>
            {
                MediaManager.I.PlaySE(RECEIVED);
                CreateReceiveDialog();
            }
            : static () => { };

    protected RectTransform BuildButton()
    {
        okButton = Buttons.Main("OK").Filling();
        buttonUI = okButton.GameObject;
        return Stack.Free("ButtonPlace", okButton).Sized(360, Buttons.HEIGHT);
    }

    protected override void DialogPrepare()
    {
        buttonUI.SetActive(false);
        StartTask(PlayThenShowButton());
    }

    protected abstract IEnumerator Play();

    protected override void DialogStart() => okButton.OnClick(CreateReceiveDialog, RECEIVED);

    /// <summary>Begins while the dialog still comes in.</summary>
    IEnumerator PlayThenShowButton()
    {
        yield return Wait.Until(() => DialogRect.GameObject.IsActive);
        yield return Play();
        buttonUI.SetActive(true);
    }

    void CreateReceiveDialog()
    {
        if (Rewards is not { Count: > 0 } rewards)
        {
            Close();
            return;
        }
        dialogSelector.OpenReceiveResultDialog(
            new()
            {
                RewardList = rewards,
                StyleRewardList =
                [
                    .. rewards.Where(reward => reward.Type == (int)RewardType.Style).Select(reward => JudgeStyleItem(reward.Id)),
                ],
                FailedCount = Arg.IsSentToPresentBox ? 1 : 0,
                isLoginBonus = true,
                onSubmit = Close,
            }
        );
    }

    /// <summary>Only the server knows whether the style was new: the game may have been closed since.</summary>
    StyleReward JudgeStyleItem(int id) =>
        Arg.Styles.Find(style => style.StyleId == id) ?? new StyleReward { StyleId = id, NewStyle = true };

    protected override void OnClosed()
    {
        base.OnClosed();
        StopTasks();
        // On the way to the title no request may follow; the title loads the whole player anyway.
        if (!IsPendingToDelete)
            playerDataAction.UpdateAfterAllReceive(Rewards);
        Arg.onClose?.Invoke();
    }

    protected static Argument Sample(LoginBonusType type, int count) =>
        new(LoginBonusContainer.Array.First(row => row.login_bonus_type == type).id, count, 45);
}

/// <summary>A bonus of several days: its own backdrop, and a sheet with a cell for each day.</summary>
[DialogManifest("LoginBonus/LoginBonusDialog")]
public sealed class LoginBonusDialog : LoginBonusDialogBase
{
    public RectTransform bgParent = null!;
    public LoginBonusItemWindow itemWindow = null!;

    bool isPrepared;

    [Template]
    static GameObject Build() =>
        Frame.FullDialog<LoginBonusDialog>(
            d =>
            {
                // Screens that are taller than the backdrop show this ground above and below it.
                var ground = GameObject.Ui("Ground").Add<Image>().Filling();
                ground.Color = Theme.PlumDark;
                return
                [
                    ground,
                    d.bgParent = Stack.Free("Backdrop").Filling(),
                    d.itemWindow = LoginBonusItemWindow.Build().At(Pin.Center, 0, -216),
                    d.BuildButton().At(Pin.Center, 0, -568),
                ];
            },
            DialogMotions.Fading
        );

    protected override void DialogPrepare(Argument argument)
    {
        isPrepared = false;
        itemWindow.CreateList(LoginBonusDayContainer.GetRewadList(argument.id), argument.count);
        LoadBackGround(argument);
    }

    void LoadBackGround(Argument argument) =>
        AssetBundleManager.I.Take<GameObject>(
            this,
            string.Format(AssetConstant.LOGINBONUS_BG_ASSET_BUNDLE, argument.id),
            $"{argument.id}",
            template =>
            {
                if (IsClosing || !ReferenceEquals(argument, Arg))
                    return;
                if (template != null)
                    SetText(GameObject.Instantiate(template, bgParent.GameObject).Get<LoginBonusTexts>());
                isPrepared = true;
            }
        );

    void SetText(LoginBonusTexts? texts)
    {
        if (texts == null || TodayData == null)
            return;
        texts.SetText(0, TodayData.message);
        texts.SetText(1, Arg.endAt is { } end ? Term(TimeUtil.FromUnixTime(end)) : "お休みしても、続きから");
        texts.SetTotalCountText(Arg.totalCount);
    }

    /// <summary>Also says how far the player can still come, when that isn't to the last day.</summary>
    string Term(DateTime end)
    {
        int reach = Arg.count + TimeUtil.GetDayNumber(end) - TimeUtil.GetDayNumber(Arg.GivenAt) - 1;
        string limit =
            reach >= LoginBonusDayContainer.GetRewadList(Arg.id).Count ? ""
            : reach > Arg.count ? $"毎日来ても、{reach}日目で閉幕\n"
            : "今日で閉幕\n";
        return $"{limit}{end:M月d日の朝H時まで}";
    }

    protected override bool DialogStartDelegate() => isPrepared;

    protected override IEnumerator Play() => itemWindow.Play();

    protected override void OnClosed()
    {
        base.OnClosed();
        itemWindow.Clear();
        bgParent.DestroyChildren();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(Sample(LoginBonusType.Regular, 9));
}

/// <summary>The reward for a round number of visits.</summary>
[DialogManifest("LoginBonus/LoginBonusTotalDialog")]
public sealed class LoginBonusTotalDialog : LoginBonusDialogBase
{
    public RichTextFormat days = null!;
    public LoginBonusItem loginBonusItem = null!;
    public RectTransform stampParent = null!;

    LoginBonusStamp animObj = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<LoginBonusTotalDialog>(
            "通算ログイン",
            d =>
            {
                var rays = Skin.Rays.Make().Sized(400, 400).At(Pin.Center);
                (rays.Color, rays.IsTarget) = (Theme.Gold, false);
                d.loginBonusItem = LoginBonusItem.Build(isBigSize: true, hasDay: false).At(Pin.Center);
                var stage = Stack.Free("Stage", rays, d.loginBonusItem, d.stampParent = Stack.Free("Stamp")).High(190);
                stage.LocalScale = new(1.25f, 1.25f, 1);
                return
                [
                    d.days = Label.Of(Theme.Proud with { Size = TextSize.Huge }).Centered().Formatted("{0}日目"),
                    stage,
                    Label.Body("いつもご来場ありがとうございます！"),
                    d.BuildButton(),
                ];
            },
            animation: DialogMotions.Fading
        );

    protected override void DialogPrepare(Argument argument)
    {
        days.SetStrings($"{argument.count}");
        loginBonusItem.Initialize(argument.count, TodayData?.rewards.FirstOrDefault());
        animObj = loginBonusItem.MarkAsToday(stampParent);
    }

    protected override IEnumerator Play() => animObj.Strike();

    protected override void OnClosed()
    {
        base.OnClosed();
        stampParent.DestroyChildren();
        loginBonusItem.DeleteItem();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(Sample(LoginBonusType.Total, 30));
}
