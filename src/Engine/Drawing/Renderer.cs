namespace Engine;

/// <summary>The coarsest order of what a camera draws.</summary>
public enum SortingLayer
{
    Default,
    Dialog,
}

/// <summary>
/// Something that cameras draw: a sprite, a whole canvas, particles. Cameras pick by the object's layer and draw in the order
/// sorting layer, order, z (the nearest last), hierarchy.
/// </summary>
public abstract class Renderer : Component
{
    [Serialized]
    Material? material;

    public SortingLayer SortingLayer = SortingLayer.Default;
    public int SortingOrder;

    /// <summary>A copy of this renderer's own, made at the first reading; it keeps the name.</summary>
    public Material Material
    {
        get
        {
            var current = SharedMaterial ?? Material.Default;
            return current.Owner == this ? current : material = new Material(current) { Owner = this };
        }
        set => SharedMaterial = value;
    }

    /// <summary>What it is drawn with, without making a copy; none is the plain one.</summary>
    public Material? SharedMaterial
    {
        get
        {
            // A copied object brings its original's private material along: it gets one of its own.
            if (material is { Owner: { } owner } && owner != this)
                material = new Material(material) { Owner = this };
            return material;
        }
        set
        {
            if (value is { Owner: { } owner } && owner != this)
                value.Owner = null;
            material = value;
        }
    }

    /// <summary>Puts its shapes into the batch. Called once for each camera that sees it, in order.</summary>
    protected internal abstract void Draw(Batch batch);

    /// <summary>Whether this camera draws it, when it sees its layer.</summary>
    protected internal virtual bool IsSeenBy(Camera camera) => true;

    /// <summary>Whether sprite masks clip it.</summary>
    protected internal virtual bool IsMasked => false;

    /// <summary>Added to its z for the drawing order only.</summary>
    internal virtual float SortingDepth => 0;

    /// <summary>The renderer whose object, state and order count; another one for an entry that draws a part of that one.</summary>
    internal virtual Renderer Owner => this;

    protected internal override void OnEnabled() => RenderOrder.Add(this);

    protected internal override void OnDisabled() => RenderOrder.Remove(this);
}
