using System.Numerics;

namespace Engine;

/// <summary>Something that a canvas draws into its object's rectangle, and that touches can hit.</summary>
public abstract class Graphic : Component, IColored
{
    [field: Serialized]
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether touches hit it; else they go to what lies below.</summary>
    public bool IsTarget = true;

    /// <summary>Shared with others that were given the same one; none is the plain one.</summary>
    public Material? Material;

    /// <summary>The tint is the colour, as transparent as the groups above make it.</summary>
    protected internal abstract void Draw(Batch batch, Color tint);

    /// <summary>The rectangle in which touches hit it.</summary>
    protected internal virtual RectTransform TouchRect => Rect;

    /// <summary>Whether it lies at this point of its touch rectangle.</summary>
    protected internal virtual bool Covers(Vector2 place) => TouchRect.Area.Contains(place);

    /// <summary>The size that its content wants; zero when it takes any.</summary>
    protected internal virtual Vector2 ContentSize => Vector2.Zero;

    protected internal override void OnEnabled() => Canvas.ContentChanged();

    protected internal override void OnDisabled() => Canvas.ContentChanged();
}

/// <summary>Takes touches and shows nothing.</summary>
public class TouchArea : Graphic
{
    /// <summary>
    /// The factor by which its object is scaled down while pressed. The area keeps its full size, or a press near the edge would end
    /// outside of it.
    /// </summary>
    public float PressedScale { get; set; } = 1;

    /// <summary>Takes the touches of this rectangle around it, in place of its own.</summary>
    public RectTransform? Surroundings { get; set; }

    protected internal override RectTransform TouchRect => Surroundings ?? Rect;

    protected internal override bool Covers(Vector2 place) => base.Covers(Surroundings == null ? place * PressedScale : place);

    protected internal override void Draw(Batch batch, Color tint) { }
}

/// <summary>A component on a graphic's object, or above it, that lets touches through where it doesn't accept them.</summary>
public interface ITouchFilter
{
    bool Accepts(Vector2 screenPoint);
}

public static class RectOnScreen
{
    /// <summary>A point of the screen in the rectangle's own space, seen through its canvas's camera.</summary>
    public static Vector2? FromScreen(this RectTransform rect, Vector2 point)
    {
        if (rect.GameObject.GetInParents<Canvas>()?.DrawingCamera is not { } camera)
            return null;
        var from = camera.ScreenToWorld(new Vector3(point, 0));
        return rect.Meets(from, camera.ScreenToWorld(new Vector3(point, 1)) - from);
    }

    /// <summary>The middle of the rectangle on the screen.</summary>
    public static Vector2? ToScreen(this RectTransform rect)
    {
        if (rect.GameObject.GetInParents<Canvas>()?.DrawingCamera is not { } camera)
            return null;
        var point = camera.WorldToScreen(rect.LocalToWorld(new Vector3(rect.Area.Center, 0)));
        return new Vector2(point.X, point.Y);
    }

    /// <summary>Where a line through the world meets the rectangle's plane, in the rectangle's own space.</summary>
    internal static Vector2? Meets(this RectTransform rect, Vector3 from, Vector3 towards)
    {
        var world = rect.ToWorld;
        var right = new Vector3(world.M11, world.M12, world.M13);
        var up = new Vector3(world.M21, world.M22, world.M23);
        var normal = Vector3.Cross(right, up);
        float square = normal.LengthSquared(),
            slope = Vector3.Dot(towards, normal);
        if (square < 1e-20f || MathF.Abs(slope) < 1e-12f)
            return null;
        var point = from + towards * (Vector3.Dot(world.Translation - from, normal) / slope) - world.Translation;
        return new Vector2(Vector3.Dot(Vector3.Cross(point, up), normal), Vector3.Dot(Vector3.Cross(right, point), normal)) / square;
    }
}
