using System.Numerics;

namespace Orvane.Battle;

/// <summary>Moves something that hangs on an actor inwards when the actor stands near an edge of the screen.</summary>
public sealed class KeptOnScreen : Component
{
    /// <summary>Between a text and the edge: room for its outline and for the overshoot of its entrance.</summary>
    public const float AIR = 20;

    /// <summary>How far its middle stays from the sides, and from the top.</summary>
    public Vector2 margin;

    Vector3 home;
    RectTransform? screen;

    public static void AddTo(GameObject part, float sides, float top) => part.Add<KeptOnScreen>().margin = new Vector2(sides, top);

    protected override void OnStarted()
    {
        home = Transform.LocalPosition;
        screen = GetInParents<Canvas>()?.Rect;
        OnLateUpdate();
    }

    protected override void OnLateUpdate()
    {
        if (screen == null)
            return;
        var reach = screen.Size / 2 - margin;
        var actor = screen.WorldToLocal(Transform.Parent!.Position);
        var place = actor + home;

        // During a close-up the others are off the screen, and what hangs on them goes with them.
        if (MathF.Abs(actor.X) < screen.Size.X / 2)
            place = new Vector3(Math.Clamp(place.X, -reach.X, reach.X), MathF.Min(place.Y, reach.Y), 0);
        Transform.LocalPosition = place - actor;
    }
}
