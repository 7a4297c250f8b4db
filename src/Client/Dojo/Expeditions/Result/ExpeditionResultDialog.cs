using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Expedition = Orvane.Model.Api.Expedition;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>What a party has brought home, in five sections that come one after the other. Skip shortens the one that is playing.</summary>
[DialogManifest("Dojo/Expedition/ExpeditionResultDialog")]
public sealed class ExpeditionResultDialog : DialogBase<ExpeditionResultDialog, ExpeditionResultDialog.Argument, Unit>
{
    public sealed record Argument(Expedition Expedition, Model.Api.ExpeditionResult Result);

    const string EXP_SOUND = "se_exp_up";

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public ExpeditionResultSection title = null!,
        stage = null!,
        characters = null!,
        items = null!,
        buttons = null!;
    public Text stageName = null!;
    public Timer time = null!;
    public ExpeditionResultCharacter[] characterList = [];
    public AcquireItems acquireItems = null!;
    public Text noRewardText = null!;
    public StandardButton skipButton = null!,
        closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    ExpeditionResultSection[] Sections => [title, stage, characters, items, buttons];

    public override Action? OnBack() => CloseProcess;

    [Template]
    static GameObject Build() => Frame.FullDialog<ExpeditionResultDialog>(d => d.BuildSections());

    UiPart[] BuildSections()
    {
        characterList = [.. Enumerable.Range(0, DojoConstant.EXPEDITION_CHARACTER_COUNT).Select(_ => ExpeditionResultCharacter.Build())];
        var duration = Amounts.Balance(Skin.Clock, out var clock).Wide(180);
        time = Timer.On(clock);
        title = ExpeditionResultSection.Build(
            new Clip("title", 0.7f).Stamp("Headline", 0.3f).Pop("Light", 0.25f),
            Stack.Free("Light", Stagecraft.Rays(Theme.Gold.WithAlpha(0.7f), 760).Spinning(24)),
            Stagecraft.Headline("遠征完了！")
        );
        stage = ExpeditionResultSection.Sliding(
            Skin.DarkPanel.Make(
                    Stack
                        .Across(Theme.Gap, stageName = Label.Of(Theme.Title with { Size = TextSize.Heading }).Growing(), duration)
                        .Filling(28, 0, 20)
                )
                .Sized(690, 80)
        );
        characters = ExpeditionResultSection.Sliding(
            Frame.Panel(Frame.Heading("スタイル強化EXP"), Stack.Row(0, [.. characterList])).Wide(690)
        );
        items = ExpeditionResultSection.Sliding(
            Frame
                .Panel(
                    Frame.Heading("持ち帰ったもの"),
                    acquireItems = AcquireItems.Build(600),
                    noRewardText = Label.Notice("今回は、思い出だけでした。").High(120)
                )
                .Wide(690)
                .At(Pin.Top)
        );
        buttons = ExpeditionResultSection.Build(new Clip("buttons").Pop("", 0), closeButton = Buttons.Main("OK"));
        skipButton = Buttons.Round(Skin.Skip).At(Pin.TopRight, Theme.Gap, Theme.Gap);
        return
        [
            title.Moved(0, 520),
            stage.Moved(0, 400),
            characters.Moved(0, 146),
            items.Moved(0, -118),
            buttons.Moved(0, -564),
            skipButton,
        ];
    }

    protected override void DialogPrepare(Argument argument)
    {
        var master = ExpeditionContainer.Get(argument.Expedition.ExpeditionId)!;
        var result = argument.Result;
        stageName.Value = master.name;
        time.SetTime(ExpeditionFormula.Seconds(master));
        foreach (var (i, entry) in characterList.Index())
            entry.Initialize(result.CharacterGrowths.ElementAtOrDefault(i));
        acquireItems.Initialize(result.Rewards.Select(reward => new AcquireReward(reward, StyleRewardOf(reward, result))));
        acquireItems.FitTo(result.Rewards.Count, mostLines: 2);
        acquireItems.GameObject.SetActive(result.Rewards.Count > 0);
        noRewardText.GameObject.SetActive(result.Rewards.Count == 0);
        foreach (var section in Sections)
            section.Initialize();
        skipButton.GameObject.SetActive(true);
    }

    static StyleReward? StyleRewardOf(Reward reward, Model.Api.ExpeditionResult result) =>
        reward.Type == (int)RewardType.Style && result.StyleRewards?.Find(one => one.StyleId == reward.Id) is { } style
            ? new()
            {
                StyleId = style.StyleId,
                NewStyle = style.NewStyle,
                AdditionalStylePieceQuantity = style.AdditionalStylePieceQuantity,
            }
            : null;

    protected override void DialogStart()
    {
        MediaManager.I.PlaySE("se_enseikanryou");
        skipButton.OnClick(Skip);
        closeButton.OnClick(CloseProcess);
        StartTask(PlayAnimation()).AddTo(UntilClosed);
    }

    void Skip()
    {
        foreach (var section in Sections)
            section.Skip();
        foreach (var entry in characterList)
            entry.Skip();
    }

    IEnumerator PlayAnimation()
    {
        yield return title.PlayAnimation();
        yield return stage.PlayAnimation();
        yield return characters.PlayAnimation();
        foreach (var entry in characterList)
            yield return entry.PlayStatusUpAnimation();
        yield return CountExperience();
        yield return items.PlayAnimation();
        yield return acquireItems.PlayAnimation();
        yield return null;
        // Whoever still taps must not press the button that comes under his finger.
        if (Time.UnscaledNow - Pointer.LastPress.At < TapPause.REACTION)
            yield return Wait.UnscaledSeconds(TapPause.REACTION);
        yield return buttons.PlayAnimation();
        skipButton.GameObject.SetActive(false);
    }

    IEnumerator CountExperience()
    {
        MediaManager.I.PlaySE(EXP_SOUND, isLoop: true);
        foreach (var entry in characterList)
            entry.StartTask(entry.PlayGetStyleExpAnimation());
        for (float elapsed = 0; elapsed < DojoConstant.RESULT_GAUGE_TIME && !characterList[0].IsHurried; elapsed += Time.Delta)
            yield return null;
        MediaManager.I.StopSE(EXP_SOUND);
    }

    void CloseProcess()
    {
        Close(Unit.Default);
        // The return may have cost jewels or tickets, and the characters have grown, whatever they have brought.
        RewardType[] always = [RewardType.GeneralResource, RewardType.ReturnTicket, RewardType.Style];
        playerDataAction.UpdateListsOf(always.Concat(Arg.Result.Rewards.Select(reward => (RewardType)reward.Type)));
    }

    protected override void OnClosed()
    {
        MediaManager.I.StopSE(EXP_SOUND);
        base.OnClosed();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        var growths = CharacterContainer
            .Array.Take(DojoConstant.EXPEDITION_CHARACTER_COUNT)
            .Select(
                (row, i) =>
                    new ExpeditionCharacterGrowth
                    {
                        CharacterId = row.id,
                        Hp = 4 * i,
                        Tairyoku = 2,
                        Kiyousa = 1,
                        Subayasa = 1,
                        Seishin = 12,
                        Miryoku = 1,
                        Wanryoku = i % 2,
                        AfterStyleExp = 1200,
                    }
            );
        var rewards = FoodContainer.Array.Select(food => new Reward(RewardType.Food, food.id, 2));
        callback(
            new(new() { ExpeditionId = ExpeditionContainer.Array[0].id }, new() { CharacterGrowths = [.. growths], Rewards = [.. rewards] })
        );
    }
}

/// <summary>One section of the result: hidden until its turn, then revealed by its animation.</summary>
public sealed class ExpeditionResultSection : Component
{
    public Animator animator = null!;

    public static ExpeditionResultSection Build(Clip reveal, params ReadOnlySpan<UiPart> content)
    {
        var section = Stagecraft.Group("Section", content).GameObject.Add<ExpeditionResultSection>();
        section.animator = section.Animated(reveal);
        return section;
    }

    public static ExpeditionResultSection Sliding(UiPart content) =>
        Build(new Clip("slide").FadeIn("", 0).MoveX("", (0, 260), (0.4f, 0, Ease.OutCubic)), content);

    public void Initialize() => GameObject.SetActive(false);

    public IEnumerator PlayAnimation()
    {
        GameObject.SetActive(true);
        yield return animator.Ended();
    }

    /// <summary>A section that has not started is not affected.</summary>
    public void Skip()
    {
        if (GameObject.ActiveSelf)
            animator.Play(animator.GetCurrentState().Name, 0, 1);
    }
}
