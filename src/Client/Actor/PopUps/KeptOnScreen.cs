using System.Numerics;

namespace Orvane.Battle;

/// <summary>Moves something that hangs on an actor inwards when the actor stands near an edge of the screen.</summary>
public sealed class KeptOnScreen : Component
{
    /// <summary>Between a text and the edge: room for its outline and for the overshoot of its entrance.</summary>
    public const float AIR = 20;

    /// <summary>How far its middle stays from the sides, and from the top.</summary>
    public Vector2 margin;

    Vector3? home;
    RectTransform? screen;

    /// <summary>From the actor, before the screen's edges count.</summary>
    Vector3 Home => home ??= Transform.LocalPosition;

    public static void AddTo(GameObject part, float sides, float top) => part.Add<KeptOnScreen>().margin = new Vector2(sides, top);

    protected override void OnStarted() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Place(out var actor) is { } place)
            Transform.LocalPosition = place - actor;
    }

    /// <summary>Where it belongs on the canvas; none outside one.</summary>
    public Vector3? Place(out Vector3 actor)
    {
        actor = default;
        screen ??= GetInParents<Canvas>()?.Rect;
        if (screen == null)
            return null;
        var reach = screen.Size / 2 - margin;
        actor = screen.WorldToLocal(Transform.Parent!.Position);
        var place = actor + Home;

        // During a close-up the others are off the screen, and what hangs on them goes with them.
        return MathF.Abs(actor.X) < screen.Size.X / 2
            ? new Vector3(Math.Clamp(place.X, -reach.X, reach.X), MathF.Min(place.Y, reach.Y), 0)
            : place;
    }

    public void Raise(float by) => home = Home + new Vector3(0, by, 0);
}
