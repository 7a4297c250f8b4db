/*
 * Ties a clip to the components that its tracks drive and writes the clip's values into them. The
 * constructor resolves each track once into a line; Show then samples the lines at a given second,
 * and Tell calls the events that fall between two moments. Tracks are read only at construction,
 * so one added to the clip later is not driven, while events are read from the clip at each call.
 * Tracks that name a component's member write through a setter that MemberSetter emits as IL and
 * shares between bindings by type and name.
 */
using System.Numerics;
using System.Reflection;
using System.Reflection.Emit;

namespace Engine;

/// <summary>A clip tied to the objects below one animated object: looked up once, then only written.</summary>
sealed class ClipBinding
{
    /// <summary>
    /// Thing is kept beside Part so that Show can ask whether the object is doomed. Member is set
    /// only for a track of the Member channel.
    /// </summary>
    readonly record struct Line(ClipTrack Track, EngineObject Thing, object? Part, Action<object, float>? Member);

    readonly GameObject root;
    readonly List<Line> lines = [];

    public Clip Clip { get; }

    public ClipBinding(Clip clip, GameObject root)
    {
        (Clip, this.root) = (clip, root);
        foreach (var track in clip.Tracks)
            if (Bind(track) is { } line)
                lines.Add(line);
    }

    /// <summary>
    /// Null leaves the track out after a warning, so the clip's other tracks still play.
    /// </summary>
    Line? Bind(ClipTrack track)
    {
        var thing = track.Path == "" ? root : root.Find(track.Path);
        if (thing == null)
        {
            Log.Warning(
                $"Clip \"{Clip.Name}\" drives \"{track.Path}\", which \"{root.Path}\" does not have. Correct the path in the clip."
            );
            return null;
        }
        Action<object, float>? member = null;
        // Alpha prefers an IFaded over the alpha of a colour. Active also lands in the default:
        // its Transform only serves as a part that is not null, since Show switches the object
        // itself.
        object? part = track.Channel switch
        {
            ClipChannel.Red or ClipChannel.Green or ClipChannel.Blue => thing.Get<IColored>(),
            ClipChannel.Alpha => (object?)thing.Get<IFaded>() ?? thing.Get<IColored>(),
            ClipChannel.Fill => thing.Get<IFilled>(),
            ClipChannel.Sprite => thing.Get<IPictured>(),
            ClipChannel.Member => FindMember(thing, track.Member, out member),
            _ => thing.Transform,
        };
        if (part != null)
            return new Line(track, thing, part, member);
        Log.Warning($"Clip \"{Clip.Name}\" drives {track.Channel} {track.Member} of \"{thing.Path}\", which has no such thing.");
        return null;
    }

    /// <summary>
    /// Splits "Type.member" at the first dot, which Clip.Field puts there. The type may be a base
    /// class of the component, below Component itself, but the setter is made for the component's
    /// own type.
    /// </summary>
    static Component? FindMember(GameObject thing, string path, out Action<object, float>? set)
    {
        int dot = path.IndexOf('.');
        foreach (var component in thing.Components)
            for (var type = component.GetType(); type != typeof(Component) && type != null; type = type.BaseType)
                if (
                    path.AsSpan(0, dot).SequenceEqual(type.Name)
                    && (set = MemberSetter.For(component.GetType(), path[(dot + 1)..])) != null
                )
                    return component;
        set = null;
        return null;
    }

    /// <summary>Puts everything to where it stands at this second of the clip.</summary>
    public void Show(float time)
    {
        foreach (var (track, thing, part, member) in lines)
        {
            if (thing.IsDoomed)
                continue;
            // For Active and Sprite, At holds the last key's value without blending, so a sprite's
            // value is a whole index: with 0.1 s each, 0.25 s gives Sprites[2]. A member is
            // written before the part's type is tested, because its component may be an IFaded as
            // well.
            float value = track.At(time);
            if (track.Channel == ClipChannel.Active)
                ((GameObject)thing).SetActive(value >= 0.5f);
            else if (track.Channel == ClipChannel.Sprite)
                ((IPictured)part!).Sprite = track.Sprites[(int)value];
            else if (member != null)
                member(part!, value);
            else if (part is Transform transform)
                Place(transform, track.Channel, value);
            else if (part is IFaded group)
                group.Alpha = value;
            else if (part is IFilled gauge && track.Channel == ClipChannel.Fill)
                gauge.FillAmount = value;
            else
                Tint((IColored)part!, track.Channel, value);
        }
    }

    /// <summary>
    /// Replaces one component of the current colour, so the separate red, green and blue tracks add
    /// up to one tint.
    /// </summary>
    static void Tint(IColored thing, ClipChannel channel, float value)
    {
        var color = thing.Color;
        thing.Color = channel switch
        {
            ClipChannel.Red => color with { R = value },
            ClipChannel.Green => color with { G = value },
            ClipChannel.Blue => color with { B = value },
            _ => color with { A = value },
        };
    }

    /// <summary>
    /// Relies on the order of ClipChannel: X to Z, then the angles, then the scales, each in axis
    /// order. The distance from a group's first channel is the axis, so AngleZ - AngleX gives 2.
    /// Reordering the enum would move the wrong axis.
    /// </summary>
    static void Place(Transform transform, ClipChannel channel, float value)
    {
        switch (channel)
        {
            // A UI object's place counts from its anchors.
            case ClipChannel.X when transform is RectTransform rect:
                rect.AnchoredPosition = rect.AnchoredPosition with { X = value };
                break;
            case ClipChannel.Y when transform is RectTransform rect:
                rect.AnchoredPosition = rect.AnchoredPosition with { Y = value };
                break;
            case <= ClipChannel.Z:
                transform.LocalPosition = With(transform.LocalPosition, channel - ClipChannel.X, value);
                break;
            case <= ClipChannel.AngleZ:
                transform.LocalAngles = With(transform.LocalAngles, channel - ClipChannel.AngleX, value);
                break;
            default:
                transform.LocalScale = With(transform.LocalScale, channel - ClipChannel.ScaleX, value);
                break;
        }
    }

    /// <summary>
    /// The vector is a copy, so the caller has to assign the result back.
    /// </summary>
    static Vector3 With(Vector3 old, int axis, float value)
    {
        old[axis] = value;
        return old;
    }

    /// <summary>Calls what lies between two moments, the later one included.</summary>
    public void Tell(double after, double until, Func<bool> goesOn)
    {
        // An event exactly at the earlier moment is left out, so adjoining spans call it once: one
        // at 0.5 belongs to 0.4–0.5, not to 0.5–0.6. Asking goesOn before each event stops the
        // rest once a call has led to another state. Events run in list order, not by time.
        for (int i = 0; i < Clip.Events.Count && goesOn(); i++)
            if (Clip.Events[i] is var call && call.Time > after && call.Time <= until)
                EventOperations.Call(root, call.Operation, call.Argument);
    }
}

/// <summary>Writes a number into a component's property or serialized field without boxing.</summary>
static class MemberSetter
{
    /// <summary>
    /// Keeps null for a member that cannot be driven too, so that reflection looks for it only
    /// once.
    /// </summary>
    static readonly Dictionary<(Type, string), Action<object, float>?> known = [];

    public static Action<object, float>? For(Type type, string name)
    {
        if (!known.TryGetValue((type, name), out var set))
            known[(type, name)] = set = Make(type, name);
        return set;
    }

    /// <summary>
    /// A writable public property wins over a field of the same name. Null comes back when neither
    /// is found or the type is no primitive or enum, such as a string.
    /// </summary>
    static Action<object, float>? Make(Type type, string name)
    {
        var property = type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public);
        var member = property is { CanWrite: true }
            ? (MemberInfo)property
            : FieldTable.Of(type).Fields.LastOrDefault(field => field.Name == name);
        var valueType = member is FieldInfo field ? field.FieldType : property?.PropertyType;
        if (member == null || valueType is not { IsPrimitive: true } && valueType is not { IsEnum: true })
            return null;

        // Skipping the visibility checks lets the setter reach serialized fields that are private.
        var method = new DynamicMethod("Set" + name, null, [typeof(object), typeof(float)], type, true);
        var il = method.GetILGenerator();
        il.Emit(OpCodes.Ldarg_0);
        il.Emit(OpCodes.Castclass, member.DeclaringType!);
        il.Emit(OpCodes.Ldarg_1);
        // A switch or choice takes the number cut towards zero: on the way from 0 to 1, 0.9 still
        // writes 0.
        if (valueType == typeof(double))
            il.Emit(OpCodes.Conv_R8);
        else if (valueType != typeof(float))
            il.Emit(OpCodes.Conv_I4);
        if (member is FieldInfo target)
            il.Emit(OpCodes.Stfld, target);
        else
            il.Emit(OpCodes.Callvirt, property!.SetMethod!);
        il.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, float>>();
    }
}
