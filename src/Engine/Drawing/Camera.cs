using System.Numerics;

namespace Engine;

/// <summary>What a camera does to its part of the picture before it draws.</summary>
public enum ClearMode
{
    Color,
    Nothing,
}

/// <summary>
/// Draws the renderers of its layers into the common picture, over what cameras of lower depth left there, or into a target of its own.
/// It looks along +z; only its place and rotation count, never its scale.
/// </summary>
public sealed class Camera : Component
{
    internal static readonly List<Camera> Live = [];

    public float Depth;
    public Layer Layers = Layer.Everything;
    public ClearMode Clear = ClearMode.Color;
    public Color Background = Color.Black;
    public bool IsOrthographic = true;

    /// <summary>Half of the height that is seen, in units.</summary>
    public float OrthographicSize = 6.4f;

    /// <summary>Degrees from the lowest to the highest that a perspective camera sees.</summary>
    public float FieldOfView = 60;

    public float Near = 0,
        Far = 1000;

    /// <summary>The part of the picture that it draws in, each side from 0 to 1.</summary>
    public Rect Viewport = new(0, 0, 1, 1);

    [RuntimeOnly]
    public RenderTarget? Target;

    /// <summary>The live camera tagged "MainCamera".</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Live)
                if (camera is { IsDoomed: false, GameObject.Tag: "MainCamera" })
                    return camera;
            return null;
        }
    }

    protected internal override void OnEnabled() => Live.Add(this);

    protected internal override void OnDisabled() => Live.Remove(this);

    /// <summary>The size of the whole picture in the screen's pixels, or in those of the camera's target.</summary>
    Vector2 ScreenSize => Target is null ? new Vector2(Screen.Width, Screen.Height) : new Vector2(Target.Width, Target.Height);

    /// <summary>Width to height of what it sees.</summary>
    public float Aspect
    {
        get
        {
            var size = ScreenSize * Viewport.Size;
            return size.Y > 0 ? size.X / size.Y : 1;
        }
    }

    /// <summary>World to clip space. The depth of a point becomes its w in perspective, and is not used otherwise.</summary>
    public Matrix4x4 ViewProjection
    {
        get
        {
            var view =
                Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Transform.Rotation));
            float high = 1 / Math.Max(1e-4f, IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360));
            var projection = Matrix4x4.Identity;
            (projection.M11, projection.M22) = (high / Aspect, high);
            if (!IsOrthographic)
                (projection.M34, projection.M44) = (1, 0);
            return view * projection;
        }
    }

    /// <summary>Puts all that the camera sees into a batch, in order.</summary>
    public void DrawInto(Batch batch, PixelRect area, float pixelScale)
    {
        batch.Begin(ViewProjection, area, pixelScale);
        var forward = Vector3.Transform(Vector3.UnitZ, Transform.Rotation);
        float start = Vector3.Dot(Transform.Position, forward);
        bool isMasked = false;
        for (int i = 0; i < RenderOrder.Count; i++)
        {
            var part = RenderOrder.At(i);
            var renderer = part.Owner;
            if ((renderer.GameObject.Layer & Layers) == 0 || !renderer.IsStarted || renderer.IsDoomed || !renderer.IsSeenBy(this))
                continue;
            float distance = Vector3.Dot(renderer.Transform.Position, forward) - start;
            if (distance < Near - 1e-3f || distance > Far)
                continue;
            if (renderer.IsMasked != isMasked)
            {
                isMasked = !isMasked;
                if (isMasked)
                    BeginMask(batch);
                else
                    batch.EndMask();
            }
            try
            {
                part.Draw(batch);
            }
            catch (Exception error)
            {
                Log.Error(renderer, error);
            }
        }
        if (isMasked)
            batch.EndMask();
    }

    void BeginMask(Batch batch)
    {
        batch.BeginMask();
        SpriteMask.DrawAll(batch, Layers);
        batch.ShowMasked();
    }

    /// <summary>From the world to the screen's pixels; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        var point = WorldToViewport(world);
        var size = ScreenSize;
        return new Vector3((Viewport.X + point.X * Viewport.Width) * size.X, (Viewport.Y + point.Y * Viewport.Height) * size.Y, point.Z);
    }

    /// <summary>From the screen's pixels to the world, at the distance z from the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        var size = ScreenSize;
        return ViewportToWorld(
            new Vector3((pixel.X / size.X - Viewport.X) / Viewport.Width, (pixel.Y / size.Y - Viewport.Y) / Viewport.Height, pixel.Z)
        );
    }

    /// <summary>From the world to the camera's own part of the picture: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var clip = Vector4.Transform(new Vector4(world, 1), ViewProjection);
        float distance = Vector3.Dot(world - Transform.Position, Vector3.Transform(Vector3.UnitZ, Transform.Rotation));
        float w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3((clip.X / w + 1) / 2, (clip.Y / w + 1) / 2, distance);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        float high = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * point.Z;
        var local = new Vector3((point.X * 2 - 1) * high * Aspect, (point.Y * 2 - 1) * high, point.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }
}
