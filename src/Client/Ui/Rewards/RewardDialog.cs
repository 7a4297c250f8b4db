using System.Collections;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

/// <summary>Base of the reward dialogs: jewels as one sum, and a grid of the other rewards.</summary>
public abstract class RewardDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : RewardDialog<TDialog, TArgument>
{
    const float AFTER_JEWELS = 0.1f;

    public RewardJewel jewels = null!;
    public AcquireItems acquireItems = null!;
    public StandardButton okButton = null!;

    Action? onSubmit;
    TaskHandle? reveal;
    bool hasJewels,
        hasItems;

    /// <summary>Once all has been seen: it is told only once.</summary>
    public override bool ClosableOnBackgroundTouch => reveal is not { IsRunning: true };

    /// <summary>Whoever closed the dialog early would never be introduced to a new companion.</summary>
    public override Action? OnBack() => acquireItems.StylesLeft > 0 && reveal is { IsRunning: true } ? static () => { } : Close;

    /// <param name="totalJewel">Null hides the jewel counter.</param>
    protected void Prepare(int? totalJewel, IReadOnlyCollection<IAcquireReward> rewards, Action? onSubmit)
    {
        this.onSubmit = onSubmit;
        (hasJewels, hasItems) = (totalJewel != null, rewards.Count > 0);
        jewels.SetJewelCount(totalJewel ?? 0);
        jewels.GameObject.SetActive(hasJewels);
        jewels.Hide();
        acquireItems.Initialize(rewards);
        acquireItems.GameObject.SetActive(hasItems);
        acquireItems.FitTo(rewards.Count);
        // It must not open a style's presentation during the close animation.
        reveal = StartTask(PlayAnimation());
        reveal.AddTo(UntilClosed);
    }

    protected override void DialogStart() => okButton.OnClick(() => OnBack()!());

    /// <summary>Begins while the dialog still comes in, which would otherwise be empty until it takes touches.</summary>
    IEnumerator PlayAnimation()
    {
        yield return Wait.Until(() => okButton.IsLive);
        if (hasJewels)
        {
            jewels.Appear();
            MediaManager.I.PlaySE("se_purchase");
            yield return Wait.Seconds(AFTER_JEWELS);
        }
        if (hasItems)
            yield return acquireItems.PlayAnimation();
        // Whoever still taps on may not have read it.
        if (Time.UnscaledNow - Pointer.LastPress.At < TapPause.REACTION)
            yield return Wait.UnscaledSeconds(TapPause.REACTION);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        acquireItems.StopTasks();
        var submit = onSubmit;
        onSubmit = null;
        submit?.Invoke();
    }

    /// <summary>Pairs each style reward with the next unused record of that style.</summary>
    protected static List<IAcquireReward> Lines(List<Reward> rewards, List<StyleReward>? styles)
    {
        var left = styles?.ToList() ?? [];
        return
        [
            .. rewards.Select(reward =>
            {
                var style = reward.Type == (int)RewardType.Style ? left.Find(one => one.StyleId == reward.Id) : null;
                left.Remove(style!);
                return new AcquireReward(reward, style);
            }),
        ];
    }

    /// <summary>The lower part of each of these dialogs.</summary>
    protected static UiPart[] Parts(RewardDialog<TDialog, TArgument> d) =>
        [d.jewels = RewardJewel.Build(), d.acquireItems = AcquireItems.Build(568), d.okButton = Buttons.Main("OK")];
}

/// <summary>A sum of jewels.</summary>
public sealed class RewardJewel : Component
{
    public Text jewelCount = null!;
    public Animator animator = null!;

    public void SetJewelCount(int quantity) => jewelCount.Value = quantity.Grouped();

    /// <summary>Keeps its place until it appears.</summary>
    public void Hide() => animator.Play("Hidden");

    public void Appear() => animator.SetTrigger("Appear");

    public static RewardJewel Build()
    {
        var count = Label.Of(Theme.Proud with { Size = TextSize.Huge }).Fitted();
        var badge = Stack.Row(14, Skin.Jewel.Make().Sized(74, 74), count).Filling().Named("Badge");
        badge.Need<SizeFitter>().Enabled = false;
        var jewel = Skin.GoldPanel.Make(badge).Sized(568, 110).GameObject.Add<RewardJewel>();
        jewel.jewelCount = count;
        jewel.animator = jewel.GameObject.Add<Animator>();
        jewel.animator.Model = new AnimatorModel()
            .State("Hidden", new Clip("hidden").Scale("Badge", (0, 0)))
            .State("Appear", new Clip("appear", 0.35f).Scale("Badge", (0, 0.4f), (0.35f, 1, Ease.OutBack)));
        return jewel;
    }
}
