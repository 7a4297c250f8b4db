using System.Numerics;
using R3;

namespace Orvane.UI;

/// <summary>The host's figure and portrait, and their entrance.</summary>
public sealed class NavigatorMove : Component
{
    const float PORTRAIT = 148,
        PORTRAIT_FROM = -PORTRAIT - 30,
        PORTRAIT_TO = 14,
        SLIDE_SECONDS = 0.5f;

    [Inject]
    UICharacter.Factory uiCharacterFactory = null!;

    public RectTransform navigatorActorParent = null!;
    public RectTransform navigatorStyleMove = null!;
    public StylePicture portrait = null!;
    public int navigatorActorDotId = 320401,
        styleId;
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
        var walk = navigatorActorStartPosition.X == navigatorActorEndPosition.X ? ActorAction.WalkDown : ActorAction.WalkLeft;
        if (actor == null)
        {
            actor = uiCharacterFactory.Create(UICharacter.Size.Large);
            actor.GameObject.SetParent(navigatorActorParent.GameObject, keepWorld: false);
            actor.Setup(navigatorActorDotId, isFirstTopView ? walk : ActorAction.StopDown);
        }
        NavigatorFinalize();
        navigatorActorParent.AnchoredPosition = isFirstTopView ? navigatorActorStartPosition : navigatorActorEndPosition;
        actor.PlayAnimation(isFirstTopView ? walk : ActorAction.StopDown, false);
        portrait.Show(styleId);
        navigatorStyleMove.AnchoredPosition = navigatorStyleMove.AnchoredPosition with { X = isFirstTopView ? PORTRAIT_FROM : PORTRAIT_TO };
        if (!isFirstTopView)
            return;
        navigatorStyleMove.SlideXTo(PORTRAIT_TO, SLIDE_SECONDS).Eased(Ease.OutBack);
        move = navigatorActorParent.SlideTo(navigatorActorEndPosition, navigatorActorMoveTime).OnCompleted(Arrive);
    }

    public void NavigatorFinalize()
    {
        navigatorStyleMove.KillTweens(isCompleted: true);
        move?.Kill();
        move = null;
    }

    void Arrive()
    {
        move = null;
        actor!.PlayAnimation(ActorAction.StopDown, false);
        actorMoveFinishedSubject.OnNext(Unit.Default);
    }

    /// <param name="mouth">Opens over the portrait's own, which all hosts have in the same place.</param>
    public static NavigatorMove Build(int dotId, int styleId, out Animator mouth)
    {
        var move = Stack.Free("Host").Filling().GameObject.Add<NavigatorMove>();
        (move.navigatorActorDotId, move.styleId) = (dotId, styleId);
        var shadow = GameObject.Ui("Shadow").Add<Image>().Sized(72, 22).At(0.5f, 0, 0, -2);
        shadow.Sprite = ShadowPictures.Middle;
        move.navigatorActorParent = Stack.Free("Figure", shadow).Sized(144, 144);

        var opening = Skin.Badge.Make().Sized(19, 17).At(0.5f, 1).Named("Opening");
        opening.Color = Theme.InkFaded;
        mouth = Stack.Free("Mouth", opening).Sized(19, 17).At(0.5f, 0, -2, 11).GameObject.Add<Animator>();
        var talk = new Clip("talk", 0.26f).Stretch("Opening", (0, 0.8f, 0), (0.1f, 1, 1), (0.26f, 0.8f, 0));
        mouth.Model = new AnimatorModel()
            .State(NavigatorMessage.SHUT, new Clip("shut").Scale("Opening", (0, 0)))
            .State(NavigatorMessage.TALK, talk, isLoop: true);
        move.portrait = StylePicture.Build(AssetConstant.STYLE_BALLOON_ASSET_FILE, PORTRAIT - 10, PORTRAIT - 10);
        move.navigatorStyleMove = Stack
            .Free("Portrait", Skin.GroundA.Make().Filling(5, 5, 5, 5), move.portrait, mouth, Skin.ThumbnailSS.Make().Filling())
            .Sized(PORTRAIT, PORTRAIT)
            .At(0, 0, PORTRAIT_TO, 24);
        var place = Stack.Free("Place", move.navigatorActorParent).Sized(144, 144).At(1, 0, -20, 0);
        return move.With(move.navigatorStyleMove, place).Untouchable();
    }
}

/// <summary>The host's speech balloon.</summary>
public sealed class NavigatorMessage : Component
{
    public const string TALK = "Talk",
        SHUT = "Shut";
    const float POP_SECONDS = 0.25f;

    public Text messageText = null!;
    public Animator? mouthAnimation;

    IDisposable? speaking;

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

    /// <summary>The balloon pops up with the words, and the mouth moves for as long as the voice lasts.</summary>
    /// <param name="duration">In milliseconds.</param>
    public void StartMessage(string message, int duration)
    {
        SetMessage(message);
        Transform.LocalScale = new Vector3(0.3f);
        Transform.ScaleTo(1, POP_SECONDS).Eased(Ease.OutBack);
        speaking?.Dispose();
        mouthAnimation?.Play(TALK);
        speaking = Observable.Timer(TimeSpan.FromMilliseconds(duration)).Subscribe(_ => mouthAnimation?.Play(SHUT));
    }

    public void NavigatorFinalize()
    {
        this.KillTweens(isCompleted: true);
        speaking?.Dispose();
        mouthAnimation?.Play(SHUT);
    }

    protected override void OnDestroyed() => speaking?.Dispose();

    public static NavigatorMessage Build()
    {
        var text = Label.Of(Theme.Body with { Size = TextSize.Small }, "", TextAlignment.MiddleLeft).Filling(24, 16, 24, 12);
        (text.Wraps, text.MinSize) = (true, 16);
        var tail = Skin.BubbleTail.Make().At(1, 0, -34, -20);
        var bubble = Skin.Bubble.Make(text);
        var message = bubble.Untouchable().GameObject.Add<NavigatorMessage>();
        message.messageText = text;
        return message.With(tail.Untouchable());
    }
}
