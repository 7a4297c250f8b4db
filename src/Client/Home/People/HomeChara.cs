using System.Collections;
using System.Numerics;
using Orvane.Calc;
using Orvane.Manager;

namespace Orvane.Home;

/// <summary>One of the people who wander about the town: picks a place, finds a way, walks it, and again.</summary>
public sealed class HomeChara : Component
{
    public enum CharaType
    {
        NONE = 0,
        WALKING = 1,
        ANIMATION = 2,
    }

    const float WALK_SPEED = 1.5f,
        SEARCH_WAIT = 0.4f,
        WALK_WAIT = 0.4f;

    readonly CharaType type = CharaType.WALKING;
    WalkArea walkArea = null!;
    ActorMoveController moveController = null!;
    GameObject actorObj = null!;
    GameObject? nameObj;
    AStarSearch aStarSearch = null!;
    (float, float)[]? routePosition;
    CancellationTokenSource? threadCancellationTokenSource;
    TaskHandle? moveDispose;
    Task? search;

    public int CharaIndex { get; private set; }
    public string NickName { get; private set; } = "";
    public int StyleId { get; private set; }

    public void SetupAsCharactor(int index, int styleId, WalkArea walkArea, Action<HomeChara> onTouch)
    {
        (CharaIndex, StyleId) = (index, styleId);
        Setup(walkArea, onTouch);
    }

    /// <summary>Someone else's: with a name.</summary>
    public void SetupAsVisitor(int index, int styleId, WalkArea walkArea, Action<HomeChara> onTouch, GameObject namePf, GameObject uiRoot)
    {
        SetupAsCharactor(index, styleId, walkArea, onTouch);
        var plate = actorObj.Need<ActorAbstract>().InitializeUI(uiRoot.Transform);
        nameObj = GameObjectManager.I.InstantiateWithParent(namePf, plate);
        plate.Transform.SetAsFirstSibling();
    }

    public void Setup(WalkArea walkArea, Action<HomeChara> onTouch)
    {
        this.walkArea = walkArea;
        Transform.LocalScale = ActorConstant.DEFAULT_SCALE;
        Transform.LocalPosition = walkArea.StartPosition;
        moveController = GetInChildren<ActorMoveController>(true)!;
        var actor = GetInChildren<ActorAbstract>(true)!;
        actor.AnimatorInitialize();
        actorObj = actor.GameObject;
        float foot = actor.GetAnchorOffset(Anchor.Type.Bottom, false).Y + Transform.LocalPosition.Y;
        Transform.LocalPosition = Transform.LocalPosition with { Z = BackgroundObjectUtil.ConvertObjectPositionZ(foot) };
        if (type == CharaType.WALKING)
            moveController.SetAutoConvertPositionZ();
        aStarSearch = GameObject.Add<AStarSearch>();
        actorObj
            .GetOrAdd<AddAction>()
            .OnTapAction(() =>
            {
                onTouch(this);
                StopToSpeak();
            });
    }

    /// <summary>Stands still, facing the player, until StartMove; also when another figure is speaking.</summary>
    void StopToSpeak()
    {
        threadCancellationTokenSource?.Cancel();
        EndTargetPicking();
        moveController.StopMove();
        moveController.ChangeDirection(StopDirection.Down, null);
    }

    public void SetName(string? nickName)
    {
        NickName = nickName ?? "";
        if (nameObj?.Get<Name>() is { } plate)
            plate.CharaName.Value = NickName;
    }

    public void StartMove()
    {
        moveController.StopMove();
        EndTargetPicking();
        moveDispose = RunTied(PickTarget());
    }

    void EndTargetPicking()
    {
        moveDispose?.Dispose();
        moveDispose = null;
    }

    IEnumerator PickTarget()
    {
        while (!HomeGrid.I.IsInitialized)
            yield return null;
        Vector2 target;
        while (HomeGrid.I.IsCollition(HomeGrid.I.GetPositionIdx(target = walkArea.TargetPosition)))
            yield return Wait.Seconds(SEARCH_WAIT);
        SetMoveTarget(target);
    }

    public async void SetMoveTarget(Vector2 target)
    {
        int start = HomeGrid.I.GetPositionIdx(new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y)),
            end = HomeGrid.I.GetPositionIdx(target);
        using var source = threadCancellationTokenSource = new CancellationTokenSource();
        // A search that was given up may still be clearing its lists.
        var before = search;
        await (
            search = Workers.Run(() =>
            {
                before?.Wait();
                aStarSearch.Search(start, end, source.Token);
            })
        );
        if (threadCancellationTokenSource == source)
            threadCancellationTokenSource = null;
        // Tapped or gone meanwhile: whoever did that knows what comes next.
        if (source.IsCancellationRequested || !this.IsAlive())
            return;
        routePosition =
            aStarSearch.Result.Count == 0
                ? null
                : [.. aStarSearch.Result.Select(HomeGrid.I.GetPosition).Select(static place => (place.X, place.Y))];
        if (routePosition == null)
            StartMove();
        else
            StartAction();
    }

    public void StartAction()
    {
        if (moveDispose != null)
        {
            EndTargetPicking();
            moveController.StopMove();
        }
        if (type == CharaType.WALKING && routePosition != null)
            moveController.StartSequentialAutoMove(routePosition, WALK_SPEED, _ => StartMove(), WALK_WAIT);
    }

    protected override void OnDestroyed() => threadCancellationTokenSource?.Cancel();
}

/// <summary>The name below a visitor's feet, however near the camera is.</summary>
public sealed class Name : Component
{
    /// <summary>From the middle of the figure, in units of the world.</summary>
    const float BELOW = 0.84f;

    public Text CharaName = null!;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is { } camera)
            Transform.LocalPosition = new(0, -BELOW * ResolutionUtil.CanvasHeight / 2 / camera.OrthographicSize, 0);
    }
}
