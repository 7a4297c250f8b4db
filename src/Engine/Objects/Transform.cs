/*
 * Keeps an object's place, rotation and scale relative to its parent and works out the world
 * matrix only when it is asked for. A change goes down the tree through Moved, which marks
 * matrices stale; a read goes up through World, which refreshes the ancestors first. SetParent
 * changes both sides of the link between parent and child and can convert the local values so that
 * the object stays put in the world. Angles translates between rotations and degrees.
 */
using System.Numerics;

namespace Engine;

/// <summary>Where an object stands, and which objects stand below it.</summary>
public class Transform : Component
{
    [Serialized]
    Vector3 position;

    [Serialized]
    Quaternion rotation = Quaternion.Identity;

    [Serialized]
    Vector3 scale = Vector3.One;

    readonly List<Transform> children = [];
    Matrix4x4 toWorld;
    /// <summary>
    /// While this is set, it is set for all descendants too, because a child's matrix can't be
    /// computed without refreshing its parent's. Moved relies on that.
    /// </summary>
    bool isWorldStale = true;

    public Transform? Parent { get; private set; }

    /// <summary>Living children in order. Walk a snapshot ([.. Children]) when the walk adds or removes.</summary>
    public ListView<Transform> Children => new(children);
    public int ChildCount => children.Count;

    public GameObject Child(int index) => children[index].GameObject;

    /// <summary>How many active objects stand before this one in the hierarchy, as of the last numbering.</summary>
    internal int HierarchyIndex { get; set; }

    /// <summary>Grows with every change of place, so that what follows can tell whether it has to look again.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            // An equal value leaves Version and the cached matrix alone.
            if (position == value)
                return;
            position = value;
            Moved();
        }
    }

    /// <summary>Writes the place without telling anybody; for layouts that know what follows.</summary>
    protected void PutLocal(Vector3 value) => position = value;

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            // Compares the four numbers, so a quaternion and its negative count as a change
            // although they turn alike.
            if (rotation == value)
                return;
            rotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            Moved();
        }
    }

    /// <summary>Degrees around x, y and z, each read as 0 to 360. Applied in the order z, x, y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(rotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 WorldAngles
    {
        get => Angles.Of(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    public Matrix4x4 ToWorld => World;

    /// <summary><see cref="ToWorld"/> without a copy, for what looks at every object of a frame.</summary>
    internal ref readonly Matrix4x4 World
    {
        get
        {
            // Runs before the stale test, so that a move made in it is still seen below.
            LayoutQueue.Run();
            if (isWorldStale)
            {
                var local = Matrix4x4.CreateScale(scale);
                if (!rotation.IsIdentity)
                    local *= Matrix4x4.CreateFromQuaternion(rotation);
                // Reads the property, not the field, because a subclass may override it.
                local.Translation = LocalPosition;
                // Vectors are rows here, so the local matrix stands on the left and applies first.
                // A child at x 1 below a parent at x 10 with scale 2 lands at 12.
                toWorld = Parent == null ? local : local * Parent.World;
                isWorldStale = false;
            }
            // The caller gets the cache itself, so a reference kept for long shows later values.
            return ref toWorld;
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.WorldToLocal(value);
    }

    public Quaternion Rotation
    {
        // The right factor applies first: own rotation, then the parent's. Normalizing keeps
        // rounding errors from piling up along the chain.
        get => Parent == null ? rotation : Quaternion.Normalize(Parent.Rotation * rotation);
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    /// <summary>The scale as seen in the world, without shear.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var m = ToWorld;
            // The rows are the images of the three axes. A length has no sign, so a scale of -2
            // reads as 2.
            float x = new Vector3(m.M11, m.M12, m.M13).Length(),
                y = new Vector3(m.M21, m.M22, m.M23).Length(),
                z = new Vector3(m.M31, m.M32, m.M33).Length();
            return new Vector3(x, y, z);
        }
    }

    public Vector3 LocalToWorld(Vector3 point) => Vector3.Transform(point, ToWorld);

    /// <summary>
    /// A scale of 0 on an axis leaves no inverse, and then the result is zero.
    /// </summary>
    public Vector3 WorldToLocal(Vector3 point) => Matrix4x4.Invert(ToWorld, out var back) ? Vector3.Transform(point, back) : Vector3.Zero;

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? GameObject.Scene?.Roots.IndexOf(GameObject) ?? 0;
        set
        {
            if (Parent == null)
            {
                GameObject.Scene?.MoveRoot(GameObject, value);
                return;
            }
            // Removed first, so the value is the final index: in A, B, C, setting A to 1 gives B,
            // A, C. Values that are too large end up last.
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Hierarchy.Changed();
            Parent.ChildrenChanged();
        }
    }

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public bool IsBelow(Transform other)
    {
        // Starts at itself, so a transform counts as below itself; SetParent thereby also refuses
        // an object as its own parent.
        for (var at = this; at != null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    internal void SetParent(Transform? parent, bool keepWorld)
    {
        // An object with neither parent nor scene goes on even when the parent stays null, since
        // it still has to enter a scene.
        if (parent == Parent && (parent != null || GameObject.Scene != null))
            return;
        // Checked before anything changes, so the tree stays as it was when this throws.
        if (parent != null && parent.IsBelow(this))
            throw new InvalidOperationException($"\"{GameObject.Path}\" cannot stand below itself (\"{parent.GameObject.Path}\").");
        // Must be read while the old parent still applies.
        var (place, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Leave();
        Hierarchy.Changed();
        Parent = parent;
        if (parent != null)
        {
            parent.children.Add(this);
            parent.ChildrenChanged();
        }
        if (keepWorld)
        {
            ParentChanged();
            Position = place;
            Rotation = turn;
            var above = parent?.WorldScale ?? Vector3.One;
            // The world scale has lost its sign, so the sign comes from the old local scale.
            LocalScale = new Vector3(Share(size.X, above.X, scale.X), Share(size.Y, above.Y, scale.Y), Share(size.Z, above.Z, scale.Z));
        }
        // Without keepWorld the local values stay and no setter runs, so this call is what marks
        // the matrix stale.
        ParentChanged();
        if (parent == null)
            Scenes.Active.Add(GameObject);
        else
            Lifecycle.MovedBelow(GameObject, parent.GameObject);

        // A world size of 6 below 2 gives 3, or -3 if the local scale was negative. Below a scale
        // of 0 it falls back to 1 with that sign.
        static float Share(float world, float above, float sign) => (above == 0 ? 1 : world / above) * (sign < 0 ? -1 : 1);
    }

    /// <summary>Takes the object out of its parent's children or its scene's roots.</summary>
    internal void Leave()
    {
        // Parent keeps its old value here; the caller has to replace it.
        if (Parent != null)
        {
            Parent.children.Remove(this);
            Parent.ChildrenChanged();
        }
        else
            GameObject.Scene?.Roots.Remove(GameObject);
    }

    internal void AdoptAsleep(Transform child)
    {
        // Calls no hook and marks nothing stale, so the child must not have a computed matrix or
        // another parent yet.
        child.Parent = this;
        children.Add(child);
    }

    protected virtual void ParentChanged() => Moved();

    /// <summary>
    /// Called after the list has changed by joining, leaving or reordering.
    /// </summary>
    protected internal virtual void ChildrenChanged() { }

    protected void Moved()
    {
        // Counts even when the matrix is already stale, but the children's versions then stay as
        // they are.
        Version++;
        if (isWorldStale)
            return;
        isWorldStale = true;
        foreach (var child in children)
            child.Moved();
    }
}

/// <summary>Angles in degrees to rotations and back.</summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 degrees)
    {
        var radians = degrees * (MathF.PI / 180);
        // The parameters come as yaw, pitch and roll, hence y, x, z.
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    public static Vector3 Of(Quaternion q)
    {
        // Rounding can push the value just past 1, where Asin would give NaN.
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x = MathF.Asin(sinX),
            y,
            z;
        // From about 89.7 degrees up or down, y and z turn around nearly the same axis and can't
        // be told apart, so y takes the whole turn. Elsewhere x stays within 90 degrees of level:
        // angles set as 100, 0, 0 come back as 80, 180, 180.
        if (MathF.Abs(sinX) > 0.99999f)
        {
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Turn(x), Turn(y), Turn(z));
    }

    static float Turn(float radians)
    {
        float degrees = radians * (180 / MathF.PI);
        if (degrees < 0)
            degrees += 360;
        // -90 has become 270 by now. Values a hair from 0 or 360 snap to 0, so that rounding
        // doesn't show a still object at 359.99999.
        return degrees >= 359.9999f || degrees < 0.0001f ? 0 : degrees;
    }
}
