/*
 * Moves one figure of the town and reacts to taps on it. Setup must come first: it finds the
 * actor, places it and wires the tap. StartMove then runs Wander, which repeats picking a free
 * target, searching on a worker and walking the Result. The worker shares aStarSearch and searched
 * with this class, so Wander touches them only while the search isn't running.
 */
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
    readonly List<(float, float)> routePosition = new(32);
    CancellationTokenSource threadCancellationTokenSource = new();
    TaskHandle? moveDispose;
    WorkerJob search = null!;
    (int Start, int End, CancellationToken Token) searched;

    public int CharaIndex { get; private set; }
    public string NickName { get; private set; } = "";
    public int StyleId { get; private set; }

    public void SetupAsCharactor(int index, int styleId, WalkArea walkArea, Action<HomeChara> onTouch)
    {
        (CharaIndex, StyleId) = (index, styleId);
        Setup(walkArea, onTouch);
    }

    /// <summary>Another player's figure, with a name plate.</summary>
    public void SetupAsVisitor(int index, int styleId, WalkArea walkArea, Action<HomeChara> onTouch, GameObject namePf, GameObject uiRoot)
    {
        // Comes first because it sets actorObj, which the plate is attached to.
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
        // Depth is taken from the foot, not the middle: at a height of 2 with a bottom offset of
        // -0.8, the Z is that for 1.2.
        float foot = actor.GetAnchorOffset(Anchor.Type.Bottom, false).Y + Transform.LocalPosition.Y;
        Transform.LocalPosition = Transform.LocalPosition with { Z = BackgroundObjectUtil.ConvertObjectPositionZ(foot) };
        if (type == CharaType.WALKING)
            moveController.SetAutoConvertPositionZ();
        actor.KeepWalkingActions();
        aStarSearch = GameObject.Add<AStarSearch>();
        // One job serves all walks. It reads searched when it runs, so SetMoveTarget fills that
        // before calling Start.
        search = new(() => aStarSearch.Search(searched.Start, searched.End, searched.Token));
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
        threadCancellationTokenSource.Cancel();
        // A cancelled source stays cancelled, so the next search needs a new one; the search under
        // way keeps the old token and gives up.
        threadCancellationTokenSource = new();
        // Wander ends before the movement does, or it would take the stop for an arrival and pick
        // the next target.
        moveDispose?.Dispose();
        moveController.StopMove();
        moveController.ChangeDirection(StopDirection.Down, null);
    }

    public void SetName(string? nickName)
    {
        // Party members come with null and have no plate; NickName becomes an empty string for
        // them.
        NickName = nickName ?? "";
        if (nameObj?.Get<Name>() is { } plate)
            plate.CharaName.Value = NickName;
    }

    public void StartMove()
    {
        moveController.StopMove();
        // Ends a Wander that is still running, so that two never steer the same figure.
        moveDispose?.Dispose();
        moveDispose = RunTied(Wander());
    }

    /// <summary>Allocates nothing per walk: the game idles longest in the town.</summary>
    IEnumerator Wander()
    {
        var pause = new Wait.Countdown();
        // A search that was given up may still be clearing its lists.
        while (!HomeGrid.I.IsInitialized || search.IsRunning)
            yield return null;
        while (true)
        {
            Vector2 target;
            // Draws again while the cell is blocked. The wait between draws lets frames pass even
            // if the area has no free cell.
            while (HomeGrid.I.IsCollition(HomeGrid.I.GetPositionIdx(target = walkArea.TargetPosition)))
                yield return pause.From(SEARCH_WAIT);
            SetMoveTarget(target);
            // Yields at least once, even for a search that ends immediately. When no way is found
            // nothing moves, and this is then the only sure pause in the outer loop.
            do yield return null;
            while (search.IsRunning);
            StartAction();
            while (moveController.IsMove)
                yield return null;
        }
    }

    void SetMoveTarget(Vector2 target)
    {
        int start = HomeGrid.I.GetPositionIdx(Transform.LocalPosition.AsVector2());
        searched = (start, HomeGrid.I.GetPositionIdx(target), threadCancellationTokenSource.Token);
        search.Start();
    }

    /// <summary>Walks the way that was found, if there is one.</summary>
    void StartAction()
    {
        routePosition.Clear();
        foreach (int cell in aStarSearch.Result)
        {
            var place = HomeGrid.I.GetPosition(cell);
            routePosition.Add((place.X, place.Y));
        }
        // The list is empty after a failed search; the figure then stands until Wander has picked
        // another target.
        if (type == CharaType.WALKING && routePosition.Count > 0)
            moveController.StartSequentialAutoMove(routePosition, WALK_SPEED, null, WALK_WAIT);
    }

    /// <summary>
    /// Destroying the component doesn't end the worker's search by itself; the token does.
    /// </summary>
    protected override void OnDestroyed() => threadCancellationTokenSource.Cancel();
}

/// <summary>The name below a visitor's feet, however near the camera is.</summary>
public sealed class Name : Component
{
    /// <summary>From the middle of the figure, in units of the world.</summary>
    const float BELOW = 0.84f;

    public Text CharaName = null!;

    protected override void OnLateUpdate()
    {
        // OrthographicSize is half the visible height in world units, so this turns BELOW into
        // canvas units. A canvas height of 1280 and a size of 4 give 160 per unit and an offset of
        // -134.4; zooming in to 2 doubles it.
        if (Camera.Main is { } camera)
            Transform.LocalPosition = new(0, -BELOW * ResolutionUtil.CanvasHeight / 2 / camera.OrthographicSize, 0);
    }
}
