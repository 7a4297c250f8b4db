using Orvane.Flux;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>One place of the formation: it is chosen, given up again, or exchanged with the one chosen before.</summary>
public sealed class PositionButton : Component
{
    const float SIZE = 104;

    [Inject]
    FormationAction formationAction = null!;

    [Inject]
    FormationStore formationStore = null!;

    public StandardButton activateButton = null!,
        changeButton = null!,
        cancelButton = null!;

    readonly CompositeDisposable disposables = new();

    public void Initialize(int index)
    {
        disposables.Clear();
        disposables.Add(formationStore.ChangePositionSubject.Subscribe(_ => Show(activateButton)));
        disposables.Add(formationStore.DisablePositionChangeModeSubject.Subscribe(_ => Show(activateButton)));
        disposables.Add(
            formationStore.ActivatePositionChangeModeSubject.Subscribe(chosen => Show(chosen == index ? cancelButton : changeButton))
        );
        activateButton.OnClick(() => formationAction.ActivatePositionChangeMode(index));
        cancelButton.OnClick(formationAction.DisablePositionChangeMode, "se_cancel");
        changeButton.OnClick(() => formationAction.ChangePosition(index));
        Show(activateButton);
    }

    void Show(StandardButton shown)
    {
        foreach (var button in new[] { activateButton, changeButton, cancelButton })
            button.GameObject.SetActive(button == shown);
    }

    protected override void OnDisabled() => disposables.Clear();

    static PositionButton Build()
    {
        var place = Stack.Free("Place").Sized(SIZE, SIZE).GameObject.Add<PositionButton>();
        return place.With(
            place.activateButton = Stand(Skin.StandPlain, "ActivateButton", null),
            place.changeButton = Stand(Skin.StandA, "ChangeButton", "交代"),
            place.cancelButton = Stand(Skin.StandSS, "CancelButton", "選択中")
        );
    }

    /// <summary>The stand is small; its figure can be touched, too.</summary>
    static StandardButton Stand(SkinPiece piece, string name, string? caption)
    {
        var stand = piece.Make().Sized(SIZE, 38).At(0.5f, 0.5f);
        stand.IsTarget = false;
        var area = GameObject.Ui(name).Add<TouchArea>().Sized(SIZE, 124).At(0.5f, 0.5f, 0, 34).With(stand.At(0.5f, 0.5f, 0, -34));
        if (caption != null)
            area.With(Label.Of(Theme.OnPicture with { Size = 20 }, caption, TextAlignment.MiddleCenter).Sized(SIZE, 28).At(0.5f, 1, 0, 14));
        return area.GameObject.Add<StandardButton>();
    }

    public sealed class Factory(Context container)
    {
        readonly PositionButton template = Build();

        public PositionButton Create(UiPart parent) => container.Instantiate(template.GameObject, parent.Object).Need<PositionButton>();
    }
}
