using R3;

namespace Orvane.UI;

/// <summary>A count between minus and plus, with the buttons that set it to its smallest and to its largest value.</summary>
public sealed class CountChooser : Component
{
    public PlusAndMinusButton plusAndMinusButton = null!;
    public Text countText = null!;
    public StandardButton resetButton = null!,
        maxButton = null!;

    int count,
        least,
        most;

    /// <param name="isNarrow">Leaves room for a thumbnail beside it.</param>
    public static CountChooser Build(bool isNarrow = false)
    {
        StandardButton Bound(string text) => Buttons.OnCard(false, Buttons.OnCardText(false, text)).Wide(isNarrow ? 128 : 140);
        var chooser = Stack.Row(isNarrow ? Theme.NarrowGap : Theme.Gap).GameObject.Add<CountChooser>();
        chooser.countText = Label.Name().Centered().Wide(isNarrow ? 56 : 96).Named(nameof(countText));
        return chooser.With(
            chooser.resetButton = Bound("リセット").Named(nameof(resetButton)),
            chooser.plusAndMinusButton = Stepper.Make(chooser.countText).Wide(isNarrow ? 216 : 256),
            chooser.maxButton = Bound("最大").Named(nameof(maxButton))
        );
    }

    /// <summary>
    /// Sets the owner's count to its smallest value and lets the player change it, until the result is disposed. Minus and plus repeat while
    /// held.
    /// </summary>
    public IDisposable Initialize(ReactiveProperty<int> chosen, int most, int least = 1)
    {
        chosen.Value = this.least = least;
        this.most = most;
        plusAndMinusButton.Initialize();
        plusAndMinusButton.SetTargetCount(chosen);
        resetButton.OnClick(() => chosen.Value = least);
        maxButton.OnClick(() => chosen.Value = this.most);
        var following = chosen.Subscribe(now =>
        {
            count = now;
            SetMost(this.most);
        });
        return Disposable.Combine(following, Disposable.Create(plusAndMinusButton.ClearLongPressDisposables));
    }

    /// <summary>A count that is already above the new bound stays; it can only be lowered.</summary>
    public void SetMost(int value)
    {
        most = value;
        countText.Value = count.Grouped();
        resetButton.Interactable = count > least;
        maxButton.Interactable = count < most;
        plusAndMinusButton.SetButtonInteractable(minus: resetButton.Interactable, plus: maxButton.Interactable);
    }
}
