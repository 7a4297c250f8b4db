using System.Numerics;

namespace Engine;

/// <summary>A piece of a living figure; clips move and tint it.</summary>
public sealed class PuppetPart : Component, IColored, IPictured
{
    [field: Serialized]
    public Sprite? Sprite { get; set; }

    [field: Serialized]
    public Color Color { get; set; } = Color.White;

    /// <summary>Its place in the figure's material table.</summary>
    public int Material;
}

/// <summary>A built figure: draws its pieces in order, each with a material of its table.</summary>
public sealed class PuppetRoot : Renderer
{
    public const int MIX = 0,
        ADD = 1;

    [Serialized]
    List<PuppetPart> parts = [];

    [Serialized]
    PuppetProject? project;

    /// <summary>What the pieces are drawn with. Entries may be replaced, so that one figure can flash or fade alone.</summary>
    public Material[] Materials = [];

    public IReadOnlyList<CellMap> CellMaps => project?.CellMaps ?? [];

    internal static Material[] NewMaterials() =>
        [
            new Material("Orvane/SpriteAnimation") { Name = "SpriteAnimationMIX" },
            new Material("Orvane/SpriteAnimation") { Name = "SpriteAnimationADD", Blend = BlendMode.Additive },
        ];

    internal void Assemble(PuppetProject project, Material[] materials)
    {
        this.project = project;
        Materials = [.. materials];
        var pins = new Dictionary<string, GameObject> { [""] = GameObject };
        foreach (var piece in project.Pieces)
        {
            if (!pins.TryGetValue(piece.Parent, out var parent))
                throw new InvalidDataException(
                    $"Puppet \"{project.Name}\": \"{piece.Name}\" hangs on \"{piece.Parent}\", which does not stand before it."
                );
            var pin = pins[piece.Name] = new GameObject(piece.Name).SetParent(parent, false);
            pin.Transform.LocalPosition = new Vector3(piece.Place, 0);
            pin.Transform.LocalAngles = new Vector3(0, 0, piece.Angle);
            var part = pin.Add<PuppetPart>();
            (part.Sprite, part.Material) = (piece.Cell, piece.IsLight ? ADD : MIX);
            parts.Add(part);
        }
        if (project.Clips.Count == 0)
            return;
        var player = GameObject.Add<ClipPlayer>();
        (player.Clip, player.IsLoop, player.PlaysOnStart) = (project.Clips[0], true, true);
    }

    /// <summary>Plays another of the figure's movements, round and round.</summary>
    public void Play(string clip)
    {
        if (project?.Clips.Find(one => one.Name == clip) is { } found)
            Need<ClipPlayer>().Play(found);
        else
            Log.Warning($"Puppet \"{Name}\" has no movement \"{clip}\".");
    }

    internal void Pause(bool isPaused)
    {
        if (Get<ClipPlayer>() is { } player)
            player.IsPaused = isPaused;
    }

    protected internal override void Draw(Batch batch)
    {
        foreach (var part in parts)
            if (part is { Sprite: { } sprite, IsDoomed: false, GameObject.IsActive: true })
                batch.Sprite(sprite, part.Transform.ToWorld, sprite.Bounds, part.Color, Materials[part.Material]);
    }
}
