namespace Orvane.Effect.Skill;

/// <summary>Angles around the z axis that are aimed at actors.</summary>
static class Turning
{
    /// <summary>From 0 up to 360. With no offset, a picture that points to the left then points at the target.</summary>
    public static float TargetLookRotation(Transform self, Transform target, float offset)
    {
        var way = target.Position - self.Position;
        float angle = (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 180 + offset) % 360;
        return angle < 0 ? angle + 360 : angle;
    }

    /// <summary>The angle towards the actor, or the given one where nobody is aimed at.</summary>
    public static float Aimed(Transform self, ActorAbstract? actor, float offset, float otherwise) =>
        actor == null ? otherwise : TargetLookRotation(self, actor.Transform, offset);

    /// <summary>The same two directions, the other way round the circle.</summary>
    public static (float From, float To) Reversed(float from, float to) =>
        to > from ? (from + 360, to)
        : to < from ? (from, to + 360)
        : (from, to);
}
