using System.Numerics;
using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Formation = Model.Master.Formation;
using Party = Model.Party;

/// <summary>The field on which the members stand. Two of them jump when they exchange their places.</summary>
public sealed class PositionChanger : Component
{
    const float JUMP_DURATION = 0.7f,
        STEP = 12;
    static readonly Vector3 CHARACTER_POSITION_OFFSET = new(0, 40, 0);

    [Inject]
    FormationStore formationStore = null!;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    [Inject]
    PositionButton.Factory buttonFactory = null!;

    public RectTransform places = null!,
        figures = null!,
        bonuses = null!;
    public GameObject blocker = null!;
    public float jumpPower = 150,
        positionChangeDelay = 0.3f;

    readonly CompositeDisposable disposables = new();
    UICharacter[] characters = [];
    TaskHandle? swap;
    Party party = null!;

    public void Initialize(Party party)
    {
        Clear();
        this.party = party;
        disposables.Add(formationStore.ChangePositionSubject.Subscribe(pair => OnMemberIndexReplaced(pair.Item1, pair.Item2)));
        disposables.Add(formationStore.ActivatePositionChangeModeSubject.Subscribe(place => Play(place, ActorAction.StatusUp)));
        disposables.Add(formationStore.DisablePositionChangeModeSubject.Subscribe(place => Play(place, ActorAction.ReadyFinish)));

        var formation = party.Formation!.MasterFormation;
        var positions = GetPositions(formation);
        characters = new UICharacter[positions.Length];
        for (int i = 0; i < positions.Length; i++)
        {
            var button = buttonFactory.Create(places);
            button.Initialize(i);
            button.Transform.LocalPosition = positions[i];
            characters[i] = characterFactory.Show(
                party.Members[i].StyledCharacter.DotId,
                UICharacter.Size.Small,
                ActorAction.ReadyFinish,
                figures
            );
            characters[i].Transform.LocalPosition = positions[i] + CHARACTER_POSITION_OFFSET;
            ShowBonus(formation.positions[i].formation_bonus_id, positions[i]);
        }
        blocker.SetActive(false);
    }

    void ShowBonus(int id, Vector3 position)
    {
        if (FormationBonusContainer.Get(id).OrWarn(id) is not { } bonus)
            return;
        var ticker = PositionUI.Build();
        bonuses.With(ticker);
        ticker.Initialize(bonus);
        ticker.Transform.LocalPosition = position - new Vector3(0, 36, 0);
    }

    public static Vector3[] GetPositions(Formation formation) =>
        [.. formation.positions.Select(position => new Vector3(position.Place(STEP), 0))];

    void Play(int place, ActorAction action)
    {
        if (place >= 0 && place < characters.Length)
            characters[place].PlayAnimation(action, false);
    }

    public void OnMemberIndexReplaced(int from, int to)
    {
        party.ChangeMemberPosition(from, to);
        swap?.Dispose();
        swap = RunTied(Swap(from, to));
    }

    /// <summary>The two jump past each other, while the others make room.</summary>
    System.Collections.IEnumerator Swap(int from, int to)
    {
        var (one, other) = (characters[from], characters[to]);
        (characters[from], characters[to]) = (other, one);
        blocker.SetActive(true);
        foreach (var character in characters)
            character.GameObject.SetActive(character == one || character == other);
        one.PlayAnimation(ActorAction.FormationJump, true);
        other.PlayAnimation(ActorAction.FormationJump, true);
        yield return Wait.Seconds(positionChangeDelay);
        var (start, end) = (one.Transform.LocalPosition, other.Transform.LocalPosition);
        one.Transform.JumpTo(end, jumpPower, 1, JUMP_DURATION);
        other.Transform.JumpTo(start, jumpPower, 1, JUMP_DURATION);
        yield return Wait.Seconds(JUMP_DURATION);
        foreach (var character in characters)
        {
            character.GameObject.SetActive(true);
            character.PlayAnimation(ActorAction.ReadyFinish, true);
        }
        blocker.SetActive(false);
    }

    public void Clear()
    {
        swap?.Dispose();
        swap = null;
        disposables.Clear();
        places.Clear();
        figures.Clear();
        bonuses.Clear();
        characters = [];
    }

    protected override void OnDestroyed() => disposables.Dispose();

    public static PositionChanger Build()
    {
        var field = Skin.Band.Make().Sized(708, 800).GameObject.Add<PositionChanger>();
        var blocker = GameObject.Ui("Blocker").Add<ScreenTouch>().Filling();
        (field.places, field.figures, field.bonuses, field.blocker) = (
            Layer("Places"),
            Layer("Figures"),
            Layer("Bonuses"),
            blocker.GameObject
        );
        return field.With(field.places, field.figures, field.bonuses, blocker);

        static RectTransform Layer(string name) => Stack.Free(name).Sized(600, 600).At(0.5f, 0.5f);
    }
}
