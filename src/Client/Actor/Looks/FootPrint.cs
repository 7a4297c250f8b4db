/*
 * Drops a fading print at the actor's shadow at fixed intervals while ActorMove reports movement.
 * Enabling starts the timer and disabling stops it; a tick on the move makes a FootPrintObject
 * from the prefab and hands it place, direction, life and colour. The prints hang under the
 * scene's box and not under the actor, so FootPrint keeps a list of them and destroys the rest
 * when it goes itself.
 */
using System.Numerics;
using Orvane.Manager;
using R3;

namespace Orvane;

/// <summary>While it is on, the walking actor leaves footprints.</summary>
public sealed class FootPrint : Component
{
    const float LifeTime = 3,
        CreateSpan = 0.17f;

    /// <summary>The tag of the object that holds a scene's footprints.</summary>
    public const string BOX = "FootPrint";

    public GameObject prefab = null!;
    public Transform shadowTransform = null!;
    public GameObject root = null!;

    readonly List<GameObject> list = [];
    readonly SerialDisposable dispose = new();
    Color color = Color.White;
    GameObject? footprintBox;

    public void SetColor(Color color) => this.color = color;

    protected override void OnEnabled()
    {
        footprintBox ??= Scenes.FindTag(BOX);
        var actorMove = root.Need<ActorMove>();
        dispose.Disposable = Observable
            .Interval(TimeSpan.FromSeconds(CreateSpan), FrameTimers.Scaled)
            .Where(_ => actorMove.IsMoving)
            .Subscribe(_ =>
            {
                if (GameObjectManager.I.InstantiateWithParent(prefab, footprintBox) is not { } made)
                    return;
                made.Need<FootPrintObject>().Setup(shadowTransform, actorMove.GetMoveDirection(), LifeTime, color);
                // Prints destroy themselves once faded, so dead entries are dropped here; at one
                // per 0.17 s and 3 s of life about 18 remain.
                list.RemoveAll(static print => !print.IsAlive());
                list.Add(made);
            });
    }

    protected override void OnDisabled() => dispose.Disposable = null;

    protected override void OnDestroyed()
    {
        dispose.Dispose();
        foreach (var print in list)
            print.Alive()?.Destroy();
    }
}

/// <summary>One footprint; it fades and is gone.</summary>
public sealed class FootPrintObject : Component
{
    public Sprite vSprite = null!,
        hSprite = null!;

    public void Setup(Transform shadowTransform, ActorMove.MoveDirection dir, float life, Color color)
    {
        var renderer = Need<SpriteRenderer>();
        Transform.Position = shadowTransform.Position;
        renderer.Sprite = dir is ActorMove.MoveDirection.Up or ActorMove.MoveDirection.Down ? vSprite : hSprite;
        // Multiplying keeps the prefab's own scale. The side sprite is mirrored for Right and the
        // upright one for Down, so two sprites serve four directions.
        Transform.LocalScale *= new Vector3(dir == ActorMove.MoveDirection.Right ? -1 : 1, dir == ActorMove.MoveDirection.Down ? -1 : 1, 1);
        renderer.Color = color;
        // A life of zero or less skips the fade, and the print then stays until FootPrint is
        // destroyed.
        if (life > 0)
            renderer.FadeTo(0.1f, life).Eased(Ease.InQuint).OnCompleted(GameObject.Destroy);
    }
}
