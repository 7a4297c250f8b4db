namespace Engine;

/// <summary>What a clip's track drives.</summary>
public enum ClipChannel
{
    X,
    Y,
    Z,
    AngleX,
    AngleY,
    AngleZ,
    ScaleX,
    ScaleY,
    ScaleZ,
    Red,
    Green,
    Blue,
    Alpha,
    Fill,
    Active,
    Sprite,
    Member,
}

/// <summary>A value at a moment, and how it is reached from the one before. Written (0.5f, 1) or (0.5f, 1, Ease.OutBack).</summary>
public record struct ClipKey(float Time, float Value, Ease Ease = Ease.Linear)
{
    public static implicit operator ClipKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator ClipKey((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

/// <summary>A point at a moment. Written (0.5f, 120, 40) or (0.5f, 120, 40, Ease.OutBack).</summary>
public readonly record struct ClipPoint(float Time, float X, float Y, Ease Ease = Ease.Linear)
{
    public static implicit operator ClipPoint((float Time, float X, float Y) key) => new(key.Time, key.X, key.Y);

    public static implicit operator ClipPoint((float Time, float X, float Y, Ease Ease) key) => new(key.Time, key.X, key.Y, key.Ease);
}

/// <summary>One property of one object below the animated one, over time.</summary>
public sealed class ClipTrack
{
    public string Path = "";
    public ClipChannel Channel;

    /// <summary>"DiamondLoadingProperty.Opacity": a field or property of a component.</summary>
    public string Member = "";
    public ClipKey[] Keys = [];
    public Sprite?[] Sprites = [];

    internal float At(float time)
    {
        int next = 0;
        while (next < Keys.Length && Keys[next].Time <= time)
            next++;
        if (next == 0)
            return Keys[0].Value;
        ref readonly var from = ref Keys[next - 1];
        if (next == Keys.Length || Channel is ClipChannel.Active or ClipChannel.Sprite)
            return from.Value;
        ref readonly var to = ref Keys[next];
        return from.Value + (to.Value - from.Value) * to.Ease.At((time - from.Time) / (to.Time - from.Time));
    }
}

/// <summary>At its moment calls an operation that a component offers with [EventOperation].</summary>
public sealed class ClipEvent
{
    public float Time;
    public string Operation = "",
        Argument = "";
}

/// <summary>
/// A short piece of animation, written as a score of named moments. Paths start below the animated object; "" is itself.
/// <code>
/// new Clip("Unlock", FALL + FLASH)
///     .Move("orb", (0, 0, 600), (FALL, 0, 0, Ease.InQuad))
///     .Alpha("flash", (FALL, 1), (FALL + FLASH, 0))
///     .Call(FALL, "OnUnLockAction")
/// </code>
/// </summary>
public sealed class Clip : Asset
{
    [Serialized]
    float length;

    [Serialized]
    List<ClipTrack> tracks = [];

    [Serialized]
    List<ClipEvent> events = [];

    Clip() { }

    public Clip(string name, float length = 0) => (Name, this.length) = (name, length);

    /// <summary>In seconds: as given, or up to the last key.</summary>
    public float Length => length;
    public IReadOnlyList<ClipTrack> Tracks => tracks;

    /// <summary>May be added to while the clip is in use.</summary>
    public List<ClipEvent> Events => events;

    public Clip Move(string path, params ReadOnlySpan<ClipPoint> points) => Put(path, ClipChannel.X, ClipChannel.Y, points);

    public Clip MoveX(string path, params ReadOnlySpan<ClipKey> keys) => Put(path, ClipChannel.X, keys);

    public Clip MoveY(string path, params ReadOnlySpan<ClipKey> keys) => Put(path, ClipChannel.Y, keys);

    /// <summary>Degrees, anticlockwise.</summary>
    public Clip Turn(string path, params ReadOnlySpan<ClipKey> keys) => Put(path, ClipChannel.AngleZ, keys);

    /// <summary>Degrees around the upright axis: turns a card over.</summary>
    public Clip Flip(string path, params ReadOnlySpan<ClipKey> keys) => Put(path, ClipChannel.AngleY, keys);

    public Clip Scale(string path, params ReadOnlySpan<ClipKey> keys) =>
        Put(path, ClipChannel.ScaleX, keys).Put(path, ClipChannel.ScaleY, keys);

    public Clip Stretch(string path, params ReadOnlySpan<ClipPoint> points) => Put(path, ClipChannel.ScaleX, ClipChannel.ScaleY, points);

    public Clip Alpha(string path, params ReadOnlySpan<ClipKey> keys) => Put(path, ClipChannel.Alpha, keys);

    public Clip Tint(string path, params ReadOnlySpan<(float Time, Color Color)> keys)
    {
        Span<ClipKey> part = stackalloc ClipKey[keys.Length];
        for (var channel = ClipChannel.Red; channel <= ClipChannel.Blue; channel++)
        {
            for (int i = 0; i < keys.Length; i++)
            {
                var color = keys[i].Color;
                part[i] = (
                    keys[i].Time,
                    channel == ClipChannel.Red ? color.R
                    : channel == ClipChannel.Green ? color.G
                    : color.B
                );
            }
            Put(path, channel, part);
        }
        return this;
    }

    /// <summary>Switches the object on or off.</summary>
    public Clip Show(string path, params ReadOnlySpan<(float Time, bool IsShown)> keys)
    {
        Span<ClipKey> switches = stackalloc ClipKey[keys.Length];
        for (int i = 0; i < keys.Length; i++)
            switches[i] = (keys[i].Time, keys[i].IsShown ? 1 : 0);
        return Put(path, ClipChannel.Active, switches);
    }

    /// <summary>Shows sprites in turn, each for the same time.</summary>
    public Clip Sprites(string path, float each, params ReadOnlySpan<Sprite?> sprites)
    {
        var keys = new ClipKey[sprites.Length];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = (i * each, i);
        Put(path, ClipChannel.Sprite, keys);
        tracks[^1].Sprites = sprites.ToArray();
        length = MathF.Max(length, sprites.Length * each);
        return this;
    }

    /// <summary>Drives a number, switch or choice of a component: a serialized field, or a property that can be set.</summary>
    public Clip Field<T>(string path, string member, params ReadOnlySpan<ClipKey> keys)
        where T : Component
    {
        Put(path, ClipChannel.Member, keys);
        tracks[^1].Member = $"{typeof(T).Name}.{member}";
        return this;
    }

    /// <summary>Calls an operation of the animated object's components that is marked [EventOperation].</summary>
    public Clip Call(float time, string operation, string argument = "")
    {
        events.Add(
            new ClipEvent
            {
                Time = time,
                Operation = operation,
                Argument = argument,
            }
        );
        length = MathF.Max(length, time);
        return this;
    }

    Clip Put(string path, ClipChannel x, ClipChannel y, ReadOnlySpan<ClipPoint> points)
    {
        Span<ClipKey> first = stackalloc ClipKey[points.Length],
            second = stackalloc ClipKey[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            first[i] = (points[i].Time, points[i].X, points[i].Ease);
            second[i] = (points[i].Time, points[i].Y, points[i].Ease);
        }
        return Put(path, x, first).Put(path, y, second);
    }

    Clip Put(string path, ClipChannel channel, ReadOnlySpan<ClipKey> keys)
    {
        if (keys.IsEmpty)
            throw new ArgumentException($"Clip \"{Name}\": a track of \"{path}\" has no keys.");
        for (int i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time)
                throw new ArgumentException($"Clip \"{Name}\": the keys of \"{path}\" ({channel}) must follow each other in time.");
        tracks.Add(
            new ClipTrack
            {
                Path = path,
                Channel = channel,
                Keys = keys.ToArray(),
            }
        );
        length = MathF.Max(length, keys[^1].Time);
        return this;
    }
}
