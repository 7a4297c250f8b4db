namespace Engine;

/// <summary>Where its sprite is opaque, the sprites that ask for a mask are seen. Several masks add up.</summary>
public sealed class SpriteMask : Component
{
    static readonly List<SpriteMask> live = [];

    public Sprite? Sprite;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);

    internal static void DrawAll(Batch batch, Layer layers)
    {
        foreach (var mask in live)
            if (mask is { Sprite: { } sprite, IsDoomed: false } && (mask.GameObject.Layer & layers) != 0)
                batch.Sprite(sprite, mask.Transform.ToWorld, sprite.Bounds, Color.White);
    }
}
