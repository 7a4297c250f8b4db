using System.Collections;
using System.Numerics;
using Orvane.Animation;
using Orvane.Battle;
using Orvane.Effect.Skill;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane;

/// <summary>
/// A figure that acts. Whatever it does is a timeline, whose tracks work on the actor and on its animators. It stands
/// below a root: mirroring the actor means giving that root a negative width.
/// </summary>
public abstract partial class ActorAbstract : Component
{
    public PatternType PatternType;
    public Group Group = Group.NONE;
    public ActorAnimator actorAnimator = null!;
    public WeaponAnimator? WeaponAnimator;
    public TimelineDirector director = null!;
    public HitBox? boxCollider2D;
    public Material? spriteIndexMaterial,
        imageIndexMaterial;

    /// <summary>The end of the timeline is not reported meanwhile.</summary>
    [RuntimeOnly]
    public bool IsWait;
    public BattleType SkillType = BattleType.KaJutsu;
    public AttackAttribute SkillAttribute = AttackAttribute.Da;
    public SkillMotion SkillMotion = SkillMotion.Attack;

    /// <summary>How the present attack reaches this actor.</summary>
    [RuntimeOnly]
    public BattleConstant.HitType hitType;

    /// <summary>One timeline for each action.</summary>
    public Timeline?[] basicAction = [];

    /// <summary>Whom the next attack is aimed at.</summary>
    [RuntimeOnly]
    public List<ActorAbstract> PlayTargets = [];

    readonly SerialDisposable disposable = new();

    /// <summary>Sprites and animators are set up.</summary>
    public bool IsLoaded { get; set; }
    public ActorAnimator ActorAnimator => actorAnimator;
    public TimelineDirector Director => director;
    public HitBox? BoxCollider2D => boxCollider2D;

    /// <summary>What belongs to the actor on the canvas; it follows the actor.</summary>
    [RuntimeOnly]
    public GameObject? UIRoot;

    /// <summary>The object that places and mirrors the actor.</summary>
    protected Transform Parent => Transform.Parent!;

    public GameObject InitializeUI(Transform parent)
    {
        UIRoot = GameObject.Ui(Name).SetParent(parent.GameObject, false);
        var canvas = UIRoot.GetInParents<Canvas>();
        Observable.EveryUpdate(FrameStreams.Late).Subscribe(_ => FollowOnCanvas(canvas)).AddTo(this);
        return UIRoot;
    }

    void FollowOnCanvas(Canvas? canvas)
    {
        if (!UIRoot.IsAlive() || !canvas.IsAlive() || Camera.Main is not { } camera)
            return;
        var point = camera.WorldToScreen(Transform.Position);
        if (canvas.Rect.FromScreen(new Vector2(point.X, point.Y)) is { } place)
            UIRoot.Transform.LocalPosition = new Vector3(place, 0);
    }

    public void AnimatorInitialize()
    {
        actorAnimator.Init();
        WeaponAnimator?.Init();
        WeaponAnimator?.SetParentActorAnimator(actorAnimator);
    }

    public void Stop()
    {
        actorAnimator.StopTweens();
        WeaponAnimator?.StopTweens();
        ShowWeapon(false);
        director.Stop();
    }

    void ShowWeapon(bool isShown) => WeaponAnimator?.GameObject.SetActive(isShown);

    /// <param name="altActionName">A timeline of its own bundle to play instead; empty for none.</param>
    public virtual void Play(ActorAction action, string altActionName, Action? onEnd) { }

    /// <summary>The death animation; only enemies have one.</summary>
    public virtual IEnumerator PlayDead()
    {
        yield return null;
    }

    public virtual void SetActiveWithShadow(bool isActive) => actorAnimator.SetActiveShadow(isActive);

    public virtual List<Material> GetMaterialList() => [];

    /// <summary>Plays a timeline and calls back when it has ended by itself. To stand idle never interrupts anything.</summary>
    /// <param name="skillDirector">An effect that has to end too, and is then cleared away.</param>
    public void AnimatorPlay(Timeline? timeline, Action? callback, SkillPlayableDirector? skillDirector = null)
    {
        if (director.IsPlaying && timeline?.Name == nameof(ActorAction.Idle))
            return;
        actorAnimator.StopTweens();
        director.Stop();
        director.Timeline = timeline;
        if (!director.Keeps(timeline))
            TrackBindComponent();
        ShowWeapon(HasWeaponTrack(timeline));
        director.Play();
        // Walkers change their timeline all the time, and nothing waits for its end.
        if (callback == null && skillDirector == null && WeaponAnimator?.GameObject.ActiveSelf != true)
            disposable.Disposable = null;
        else
            WatchEnd(callback, skillDirector);
    }

    /// <summary>For an actor that does nothing but walk about: its turns and stops then allocate nothing.</summary>
    public void KeepWalkingActions()
    {
        var playing = director.Timeline;
        foreach (var down in (ReadOnlySpan<ActorAction>)[ActorAction.WalkDown, ActorAction.StopDown])
        foreach (var direction in Enum.GetValues<ActorMove.MoveDirection>())
            if ((director.Timeline = basicAction[(int)down + (int)direction]) is { } timeline)
            {
                TrackBindComponent();
                director.Keep(timeline);
            }
        director.Timeline = playing;
        TrackBindComponent();
    }

    void WatchEnd(Action? callback, SkillPlayableDirector? skillDirector)
    {
        disposable.Disposable = Observable
            .EveryUpdate()
            .Subscribe(_ =>
            {
                if (IsWait || director.IsPlaying || skillDirector.IsAlive() && !skillDirector.IsEnd)
                    return;
                disposable.Disposable = null;
                skillDirector.Alive()?.GameObject.Destroy();
                ShowWeapon(false);
                callback?.Invoke();
            });
    }

    /// <summary>Plays a timeline that has a bundle of its own.</summary>
    protected void PlayFromBundle(string name, Action? callback) =>
        AssetBundleManager.I.Take<Timeline>(this, BattleConstant.BATTLE_ACTOR_ANIMATION_ASSET_BUNDLE_PATH + name, name, timeline =>
            AnimatorPlay(timeline, callback)
        );

    protected override void OnDestroyed()
    {
        disposable.Dispose();
        UIRoot.Alive()?.Destroy();
        UIRoot = null;
    }
}
