/*
 * Lets the player exchange two members on a FormationStage and plays the exchange as a jump.
 * Initialize shows the party, listens to FormationStore and lays a PositionButton over each place.
 * When the store reports a pair, the party is changed at once and the Swap routine then catches up
 * on screen. Clear ends the routine, the subscriptions and the stage's content, and runs at the
 * start of each Initialize.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>Makes the places of a stage touchable. Two members jump when they exchange their places.</summary>
public sealed class PositionChanger : Component
{
    const float JUMP_DURATION = 0.7f,
        ZOOM = 1.1f;

    [Inject]
    FormationStore formationStore = null!;

    [Inject]
    PositionButton.Factory buttonFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    public FormationStage stage = null!;
    public GameObject blocker = null!;
    public float jumpPower = 150,
        positionChangeDelay = 0.3f;

    readonly CompositeDisposable disposables = new();
    TaskHandle? swap;
    Party party = null!;

    public static PositionChanger Build()
    {
        var stage = FormationStage.Build(ZOOM);
        var changer = stage.GameObject.Add<PositionChanger>();
        changer.stage = stage;
        // Added after the stage's own children, the blocker lies over them and catches touches
        // while it is active.
        return changer.With(changer.blocker = GameObject.Ui("Blocker").Add<ScreenTouch>().Filling().GameObject);
    }

    public void Initialize(Party party)
    {
        Clear();
        this.party = party;
        disposables.Add(formationStore.ChangePositionSubject.Subscribe(pair => OnMemberIndexReplaced(pair.Item1, pair.Item2)));
        disposables.Add(formationStore.ActivatePositionChangeModeSubject.Subscribe(place => Play(place, ActorAction.StatusUp)));
        disposables.Add(formationStore.DisablePositionChangeModeSubject.Subscribe(place => Play(place, ActorAction.ReadyFinish)));

        var formation = party.Formation!.MasterFormation;
        stage.Show(formation, party.Members);
        foreach (var (place, position) in FormationStage.GetPositions(formation).Index())
        {
            var button = buttonFactory.Create(stage.buttons).Named($"Place{place + 1}");
            // The member list is read when the press comes, not now, so the dialog gets the list
            // as it stands then.
            button.Initialize(place, () => PartyMemberDialog.Open(dialogManager, party.Members, place));
            button.Transform.LocalPosition = position;
        }
        // A routine that was stopped halfway never reaches its own last line, so the blocker is
        // lifted here.
        blocker.SetActive(false);
    }

    /// <summary>
    /// A place may have no figure when the party has fewer members than the formation has places;
    /// such a place is passed over.
    /// </summary>
    void Play(int place, ActorAction action) => stage.Characters.ElementAtOrDefault(place)?.PlayAnimation(action, false);

    public void OnMemberIndexReplaced(int from, int to)
    {
        // The data doesn't wait for the animation, so stopping the jump loses no exchange.
        party.ChangeMemberPosition(from, to);
        KillAllTweens();
        swap = RunTied(Swap(from, to));
    }

    /// <summary>The two jump past each other while the others are hidden.</summary>
    IEnumerator Swap(int from, int to)
    {
        var characters = stage.Characters;
        // This writes into the stage's own array, so Characters is by place again before anything
        // moves, and Play reaches the right figure.
        var (one, other) = (characters[from], characters[to]);
        (characters[from], characters[to]) = (other, one);
        blocker.SetActive(true);
        stage.shadows.GameObject.SetActive(false);
        foreach (var character in characters)
            character.GameObject.SetActive(character == one || character == other);
        one.PlayAnimation(ActorAction.FormationJump, true);
        other.PlayAnimation(ActorAction.FormationJump, true);
        yield return Wait.Seconds(positionChangeDelay);
        // Both positions are read before either jump starts, since each figure needs the other's
        // starting point.
        var (start, end) = (one.Transform.LocalPosition, other.Transform.LocalPosition);
        one.Transform.JumpTo(end, jumpPower, 1, JUMP_DURATION);
        other.Transform.JumpTo(start, jumpPower, 1, JUMP_DURATION);
        // Lasts as long as the jumps. With the default delay the whole exchange takes about 0.3 +
        // 0.7 = 1 second.
        yield return Wait.Seconds(JUMP_DURATION);
        foreach (var character in characters)
        {
            character.GameObject.SetActive(true);
            character.PlayAnimation(ActorAction.ReadyFinish, true);
        }
        // Sorting goes by the present height, so it has to follow the landing.
        stage.SortFigures();
        stage.shadows.GameObject.SetActive(true);
        blocker.SetActive(false);
    }

    /// <summary>
    /// Stops a running exchange and shows the shadows again, which Swap hides and would otherwise
    /// restore only at its end.
    /// </summary>
    void KillAllTweens()
    {
        swap?.Dispose();
        swap = null;
        stage.shadows.GameObject.SetActive(true);
    }

    public void Clear()
    {
        KillAllTweens();
        disposables.Clear();
        stage.Clear();
    }

    protected override void OnDestroyed() => disposables.Dispose();
}
