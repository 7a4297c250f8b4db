namespace Engine;

/// <summary>Fades all below it together, and opens or closes it to touches.</summary>
public sealed class CanvasGroup : Component, IFaded
{
    [field: Serialized]
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the controls below can be operated.</summary>
    public bool Interactable = true;

    /// <summary>Off lets touches through to what lies behind.</summary>
    public bool TakesTouches = true;

    /// <summary>Whether groups above don't count for what is below this one.</summary>
    public bool IgnoresOuter;

    protected internal override void OnEnabled() => Canvas.ContentChanged();

    protected internal override void OnDisabled() => Canvas.ContentChanged();

    internal static bool AllowsControls(GameObject thing)
    {
        for (var at = thing; at != null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { IsLive: true } group)
            {
                if (!group.Interactable)
                    return false;
                if (group.IgnoresOuter)
                    return true;
            }
        return true;
    }
}

/// <summary>Shows what is below its object only inside its rectangle.</summary>
public sealed class RectMask : Component
{
    protected internal override void OnEnabled() => Canvas.ContentChanged();

    protected internal override void OnDisabled() => Canvas.ContentChanged();
}

/// <summary>Shows what is below its object only where the object's own image is opaque.</summary>
public sealed class SpriteCutout : Component
{
    /// <summary>Whether the image itself is seen, too.</summary>
    public bool IsShown = true;

    protected internal override void OnEnabled() => Canvas.ContentChanged();

    protected internal override void OnDisabled() => Canvas.ContentChanged();
}
