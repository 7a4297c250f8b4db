/*
 * Brings a host figure onto the screen and lets it speak through a balloon. NavigatorMove creates
 * its actor on the first Initialize, then either walks it in and announces the arrival or puts it
 * straight at its end position. NavigatorMessage is independent of it: Build makes the balloon,
 * Initialize hides it, and either message method shows it again.
 */
using System.Numerics;
using R3;

namespace Orvane.UI;

/// <summary>The host's figure and its entrance.</summary>
public sealed class NavigatorMove : Component
{
    [Inject]
    UICharacter.Factory uiCharacterFactory = null!;

    public RectTransform navigatorActorParent = null!;
    /// <summary>
    /// Read only when the actor is created, so a later change does not alter an existing figure.
    /// </summary>
    public int navigatorActorDotId = 320401;
    public Vector2 navigatorActorStartPosition = new(220, 0),
        navigatorActorEndPosition;
    public float navigatorActorMoveTime = 2;

    readonly OrderedSubject<Unit> actorMoveFinishedSubject = new();
    UICharacter? actor;
    Tween? move;

    public bool IsActorCreated => actor != null;

    public Observable<Unit> GetActorMoveFinishedObservable() => actorMoveFinishedSubject;

    public void Initialize(bool isFirstTopView)
    {
        // With the defaults, X goes from 220 to 0, so the figure walks left; equal X values mean a
        // purely vertical entrance.
        var walk = navigatorActorStartPosition.X == navigatorActorEndPosition.X ? ActorAction.WalkDown : ActorAction.WalkLeft;
        if (actor == null)
        {
            actor = uiCharacterFactory.Create(UICharacter.Size.Large);
            actor.GameObject.SetParent(navigatorActorParent.GameObject, keepWorld: false);
            actor.Setup(navigatorActorDotId, isFirstTopView ? walk : ActorAction.StopDown);
        }
        // A slide still running from an earlier call would go on moving the parent away from the
        // position set next.
        NavigatorFinalize();
        navigatorActorParent.AnchoredPosition = isFirstTopView ? navigatorActorStartPosition : navigatorActorEndPosition;
        actor.PlayAnimation(isFirstTopView ? walk : ActorAction.StopDown, false);
        if (isFirstTopView)
            move = navigatorActorParent.SlideTo(navigatorActorEndPosition, navigatorActorMoveTime).OnCompleted(Arrive);
    }

    public void NavigatorFinalize()
    {
        move?.Kill();
        move = null;
    }

    void Arrive()
    {
        // Cleared first, so that a subscriber may call Initialize again without its new tween
        // being lost afterwards.
        move = null;
        actor!.PlayAnimation(ActorAction.StopDown, false);
        actorMoveFinishedSubject.OnNext(Unit.Default);
    }
}

/// <summary>The host's speech balloon.</summary>
public sealed class NavigatorMessage : Component
{
    const float POP_SECONDS = 0.25f;

    public Text messageText = null!;

    /// <summary>Hides the balloon.</summary>
    public void Initialize() => GameObject.SetActive(false);

    /// <summary>Shows the text without animation.</summary>
    public void SetMessage(string message)
    {
        this.KillTweens(isCompleted: true);
        Transform.LocalScale = Vector3.One;
        messageText.Value = message;
        GameObject.SetActive(true);
    }

    /// <summary>The balloon pops up with the words.</summary>
    public void StartMessage(string message)
    {
        SetMessage(message);
        // Must follow SetMessage, which ends running tweens and resets the scale to one.
        Transform.LocalScale = new Vector3(0.3f);
        Transform.ScaleTo(1, POP_SECONDS).Eased(Ease.OutBack);
    }

    public void NavigatorFinalize() => this.KillTweens(isCompleted: true);

    public static NavigatorMessage Build()
    {
        var text = Label.Of(Theme.Body with { Size = TextSize.Small }, "", TextAlignment.MiddleLeft).Filling(24, 16, 24, 12);
        (text.Wraps, text.MinSize) = (true, 16);
        var tail = Skin.BubbleTail.Make().At(1, 0, -34, -20);
        var bubble = Skin.Bubble.Make(text).Sized(500, 104);
        var message = ThumbnailLook.Untouchable(bubble).GameObject.Add<NavigatorMessage>();
        message.messageText = text;
        return message.With(ThumbnailLook.Untouchable(tail));
    }
}
