/*
 * Stands for one touchable place and switches between three overlapping buttons, of which one is
 * active at a time. A touch only calls FormationAction; the look changes when FormationStore's
 * subjects report back, so all places follow the same event. Initialize subscribes and sets the
 * handlers, and disabling the component ends the subscriptions. PositionChanger creates one button
 * for each place through Factory.
 */
using Orvane.Flux;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>One place of the formation: it is chosen, given up again, or exchanged with the one chosen before.</summary>
public sealed class PositionButton : Component
{
    const string PATH = "Prefab/Party/PositionButton";
    const float SIZE = 104;

    [Inject]
    FormationAction formationAction = null!;

    [Inject]
    FormationStore formationStore = null!;

    public StandardButton activateButton = null!,
        changeButton = null!,
        cancelButton = null!;

    readonly CompositeDisposable disposables = new();

    StandardButton[] Buttons => [activateButton, changeButton, cancelButton];

    public void Initialize(int index, Action onLongPress)
    {
        // Drops earlier subscriptions, so that a second call doesn't make the button react twice.
        disposables.Clear();
        disposables.Add(formationStore.ChangePositionSubject.Subscribe(_ => Show(activateButton)));
        disposables.Add(formationStore.DisablePositionChangeModeSubject.Subscribe(_ => Show(activateButton)));
        // If place 2 is chosen, the button with index 2 offers to cancel and the others offer to
        // exchange with it.
        disposables.Add(
            formationStore.ActivatePositionChangeModeSubject.Subscribe(chosen => Show(chosen == index ? cancelButton : changeButton))
        );
        activateButton.OnClick(() => formationAction.ActivatePositionChangeMode(index));
        cancelButton.OnClick(formationAction.DisablePositionChangeMode, "se_cancel");
        // Only this place's index is passed on; the place chosen before isn't known here. The
        // finished pair arrives through ChangePositionSubject, which also brings the buttons back
        // to their first state.
        changeButton.OnClick(() => formationAction.ChangePosition(index));
        // The three buttons share the long press, so it works in whichever state the place is.
        foreach (var button in Buttons)
            button.OnLongPress(onLongPress);
        Show(activateButton);
    }

    void Show(StandardButton shown)
    {
        foreach (var button in Buttons)
            button.GameObject.SetActive(button == shown);
    }

    /// <summary>
    /// After this the button no longer follows the store; enabling it again doesn't subscribe, so
    /// Initialize has to be called once more.
    /// </summary>
    protected override void OnDisabled() => disposables.Clear();

    [Template(PATH)]
    static GameObject Build()
    {
        var place = Stack.Free("Place").Sized(SIZE, SIZE).GameObject.Add<PositionButton>();
        return place
            .With(
                place.activateButton = Area("ActivateButton"),
                place.changeButton = Area("ChangeButton", Stand(Skin.StandA), Tag("交代", Theme.Gain)),
                place.cancelButton = Area("CancelButton", Stand(Skin.StandSS), Tag("選択中", Theme.Crimson))
            )
            .GameObject;
    }

    /// <summary>Covers the stand and the figure on it.</summary>
    static StandardButton Area(string name, params ReadOnlySpan<UiPart> marks) =>
        GameObject.Ui(name).Add<TouchArea>().Sized(SIZE, 124).At(Pin.Center, 0, 42).With(marks).GameObject.Add<StandardButton>();

    static Image Stand(SkinPiece piece) => piece.Make().Sized(SIZE, 38).At(Pin.Bottom);

    static Image Tag(string word, Color color) => Tags.Make(word, color, 64, 26).At(Pin.BottomRight, -30, 2);

    public sealed class Factory(Context container)
    {
        /// <summary>
        /// Instantiates through the container, as the component has injected fields.
        /// </summary>
        public PositionButton Create(UiPart parent) => container.Instantiate(Templates.Get(PATH)!, parent.Object).Need<PositionButton>();
    }
}
