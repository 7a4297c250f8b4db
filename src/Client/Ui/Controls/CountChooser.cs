using R3;

namespace Orvane.UI;

/// <summary>A count between minus and plus, with the buttons that set it to 1 and to its largest value.</summary>
public sealed class CountChooser : Component
{
    public PlusAndMinusButton plusAndMinusButton = null!;
    public Text countText = null!;
    public StandardButton resetButton = null!,
        maxButton = null!;

    ReactiveProperty<int> count = null!;
    int most;

    public static CountChooser Build()
    {
        static StandardButton Bound(string text) => Buttons.OnCard(false, Buttons.OnCardText(false, text)).Wide(140);
        var chooser = Stack.Row(Theme.Gap).GameObject.Add<CountChooser>();
        chooser.countText = Label.Of(Theme.Name, "", TextAlignment.MiddleCenter).Wide(96).Named(nameof(countText));
        return chooser.With(
            chooser.resetButton = Bound("リセット").Named(nameof(resetButton)),
            chooser.plusAndMinusButton = Stepper.Make(chooser.countText).Wide(256),
            chooser.maxButton = Bound("最大").Named(nameof(maxButton))
        );
    }

    /// <summary>Sets the owner's count to 1 and lets the player change it, until the result is disposed.</summary>
    public IDisposable Initialize(ReactiveProperty<int> count, int most)
    {
        this.count = count;
        count.Value = 1;
        plusAndMinusButton.Initialize();
        plusAndMinusButton.SetTargetCount(count);
        resetButton.OnClick(() => count.Value = 1);
        maxButton.OnClick(() => count.Value = this.most);
        SetMost(most);
        return Disposable.Combine(count.Subscribe(_ => Refresh()), Disposable.Create(plusAndMinusButton.ClearLongPressDisposables));
    }

    /// <summary>A count that is already above the new bound stays; it can only be lowered.</summary>
    public void SetMost(int value)
    {
        most = value;
        Refresh();
    }

    void Refresh()
    {
        countText.Value = $"{count.Value}";
        resetButton.Interactable = count.Value > 1;
        maxButton.Interactable = count.Value < most;
        plusAndMinusButton.SetButtonInteractable(minus: resetButton.Interactable, plus: maxButton.Interactable);
    }
}
