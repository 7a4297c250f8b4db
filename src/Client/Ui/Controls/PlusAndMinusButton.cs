using R3;

namespace Orvane.UI;

/// <summary>Minus and plus buttons for a count that the screen owns. Holding one repeats the step, faster and faster, until it is disabled.</summary>
public sealed class PlusAndMinusButton : Component
{
    public StandardButton minusButton = null!,
        plusButton = null!;

    ReactiveProperty<int> targetCount = new(0);
    bool isInitialize,
        isHeld;
    float currentInterval;
    IDisposable? timerDisposable;

    /// <summary>Whether the count has come to one of its bounds.</summary>
    public bool IsReachedLimit => !minusButton.Interactable || !plusButton.Interactable;

    public void SetTargetCount(ReactiveProperty<int> count) => targetCount = count;

    public void Initialize()
    {
        if (isInitialize)
            return;
        isInitialize = true;
        plusButton.OnDuringPress(() => PressDownAction(true), ClearLongPressDisposables);
        minusButton.OnDuringPress(() => PressDownAction(false), ClearLongPressDisposables);
    }

    public void SetButtonInteractable(bool minus, bool plus) => (minusButton.Interactable, plusButton.Interactable) = (minus, plus);

    public void CancelPress() => ClearLongPressDisposables();

    public void PressUpAction() => ClearLongPressDisposables();

    public void ClearLongPressDisposables()
    {
        isHeld = false;
        timerDisposable?.Dispose();
        timerDisposable = null;
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            CancelPress();
    }

    protected override void OnDisabled() => CancelPress();

    bool CanStep(bool isPlus) => (isPlus ? plusButton : minusButton).Interactable;

    void PressDownAction(bool isPlus)
    {
        CancelPress();
        isHeld = true;
        currentInterval = CommonConstant.BUTTON_START_COUNT_INTERVAL;
        DuringPress(isPlus);
    }

    /// <summary>The owner may switch the button off or cancel the press between two steps, and while it handles one.</summary>
    void DuringPress(bool isPlus)
    {
        if (CanStep(isPlus))
        {
            targetCount.Value += isPlus ? 1 : -1;
            StandardButton.PlaySE("se_select");
        }
        if (!isHeld || !CanStep(isPlus))
            CancelPress();
        else if (currentInterval > CommonConstant.BUTTON_MAX_COUNT_INTERVAL)
        {
            currentInterval -= CommonConstant.BUTTON_DECREASE_COUNT_INTERVAL;
            timerDisposable?.Dispose();
            timerDisposable = Observable.Interval(TimeSpan.FromSeconds(currentInterval)).Subscribe(_ => DuringPress(isPlus));
        }
    }
}
