namespace Engine;

/// <summary>One point of a curve, with the slopes of the line that reaches it and of the one that leaves it.</summary>
public record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>
/// A line through keys with tangents; it may overshoot. Before the first and after the last key it keeps their values.
/// A tangent that isn't finite makes a step.
/// </summary>
public sealed class Curve
{
    [Serialized]
    CurveKey[] keys = [];

    Curve() { }

    public Curve(params CurveKey[] keys) => this.keys = keys;

    public static Curve Linear => Line(0, 0, 1, 1);

    public static Curve Line(float fromTime, float fromValue, float toTime, float toValue)
    {
        float slope = (toValue - fromValue) / (toTime - fromTime);
        return new(new CurveKey(fromTime, fromValue, 0, slope), new CurveKey(toTime, toValue, slope, 0));
    }

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>Up from 0 and back to it, highest in the middle: the way of a jump.</summary>
    public static Curve Hop => new(new CurveKey(0, 0, 0, 4), new CurveKey(0.5f, 1), new CurveKey(1, 0, -4, 0));

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        int next = 1;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == keys.Length)
            return keys[^1].Value;

        ref readonly var a = ref keys[next - 1];
        ref readonly var b = ref keys[next];
        float width = b.Time - a.Time,
            t = (time - a.Time) / width;
        if (!float.IsFinite(a.OutTangent) || !float.IsFinite(b.InTangent))
            return a.Value;
        float t2 = t * t,
            t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value
            + (t3 - 2 * t2 + t) * width * a.OutTangent
            + (3 * t2 - 2 * t3) * b.Value
            + (t3 - t2) * width * b.InTangent;
    }
}
