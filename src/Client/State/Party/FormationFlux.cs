namespace Orvane.Flux;

/// <summary>Two taps on the formation let two members exchange their places.</summary>
public sealed class FormationAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public void ActivatePositionChangeMode(int index) => Trigger(nameof(FormationStore.OnActivatePositionChangeMode), index);

    public void ChangePosition(int index) => Trigger(nameof(FormationStore.OnChangePosition), index);

    public void DisablePositionChangeMode() => Trigger(nameof(FormationStore.OnDisablePositionChangeMode));
}

/// <summary>The place that was tapped first.</summary>
public sealed class FormationStore : StoreBase
{
    const int NONE = -1;

    int currentIndex = NONE;

    public FormationStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<FormationAction>();

    /// <summary>The selected place and the one to exchange it with.</summary>
    public OrderedSubject<(int, int)> ChangePositionSubject { get; } = new();

    public OrderedSubject<int> ActivatePositionChangeModeSubject { get; } = new();
    public OrderedSubject<int> DisablePositionChangeModeSubject { get; } = new();

    public void OnActivatePositionChangeMode(int index)
    {
        currentIndex = index;
        ActivatePositionChangeModeSubject.OnNext(index);
    }

    public void OnChangePosition(int index)
    {
        if (currentIndex != NONE)
            ChangePositionSubject.OnNext((currentIndex, index));
    }

    public void OnDisablePositionChangeMode()
    {
        DisablePositionChangeModeSubject.OnNext(currentIndex);
        currentIndex = NONE;
    }
}
