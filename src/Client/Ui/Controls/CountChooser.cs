using R3;

namespace Orvane.UI;

/// <summary>A count between minus and plus, with the buttons that set it to its smallest and to its largest value.</summary>
public sealed class CountChooser : Component
{
    public PlusAndMinusButton plusAndMinusButton = null!;
    public Text countText = null!;
    public StandardButton resetButton = null!,
        maxButton = null!;

    readonly ReactiveProperty<int> stepped = new();
    Action<int>? choose;
    int least,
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

    protected override void OnCreated()
    {
        plusAndMinusButton.Initialize();
        plusAndMinusButton.SetTargetCount(stepped);
        stepped.Skip(1).Subscribe(count => choose?.Invoke(count)).AddTo(this);
        resetButton.OnClick(() => stepped.Value = least);
        maxButton.OnClick(() => stepped.Value = most);
    }

    /// <param name="choose">Receives the count that the player asks for, and shows it in turn.</param>
    public void Show(int count, int least, int most, Action<int> choose)
    {
        // The owner is not told of its own count.
        this.choose = null;
        stepped.Value = count;
        this.choose = choose;
        this.least = least;
        SetMost(most);
    }

    /// <summary>Sets the owner's count to 1 and lets the player change it, until the result is disposed.</summary>
    public IDisposable Initialize(ReactiveProperty<int> count, int most)
    {
        count.Value = 1;
        this.most = most;
        return Disposable.Combine(
            count.Subscribe(now => Show(now, 1, this.most, asked => count.Value = asked)),
            Disposable.Create(plusAndMinusButton.ClearLongPressDisposables)
        );
    }

    /// <summary>A count that is already above the new bound stays; it can only be lowered.</summary>
    public void SetMost(int value)
    {
        most = value;
        countText.Value = $"{stepped.Value}";
        resetButton.Interactable = stepped.Value > least;
        maxButton.Interactable = stepped.Value < most;
        plusAndMinusButton.SetButtonInteractable(minus: resetButton.Interactable, plus: maxButton.Interactable);
    }
}
