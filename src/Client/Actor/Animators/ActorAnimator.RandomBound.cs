/*
 * Sends the actor through a chain of straight tweens between random points on the screen's edges
 * and then back to local zero. RandomBound sets up the shared XY tween and watches it each frame;
 * whenever the tween is disabled, the next leg starts, with its end picked by Other and PointOn.
 */
using System.Numerics;
using R3;

namespace Orvane.Animation;

/// <summary>The actor dashes from edge to edge of the screen.</summary>
partial class ActorAnimator
{
    const int TOP = 0,
        RIGHT = 1,
        BOTTOM = 2,
        LEFT = 3;
    const float BOUND_DEPTH = 0.1f;

    /// <param name="count">Edges it touches before it comes back.</param>
    public void RandomBound(int count, float duration)
    {
        if (tweenAxisPosXY is not { } tween || Camera.Main is not { } camera)
            return;
        // A disabled tween is the sign to start a leg, so this lets the first one begin.
        tween.Enabled = false;
        (tween.Seconds, tween.Curve) = (duration / (count + 1), Curve.Linear);
        // The screen's corners are measured once, in local space before the dash, and serve all
        // legs.
        var (min, max) = (
            Transform.WorldToLocal(camera.ViewportToWorld(Vector3.Zero)),
            Transform.WorldToLocal(camera.ViewportToWorld(new Vector3(1, 1, 0)))
        );
        float depth = Transform.LocalPosition.Z;
        Transform.LocalPosition = Transform.LocalPosition with { Z = BOUND_DEPTH };
        // Counts the legs begun. A count of 3 makes four legs, each a quarter of the duration, and
        // the watch ends once played is 4. As the edge starts at TOP, the first leg goes
        // elsewhere.
        int played = 0,
            edge = TOP;
        Observable
            .EveryUpdate()
            .TakeWhile(_ => played <= count)
            .Where(_ => !tween.Enabled)
            .Subscribe(_ =>
            {
                var end = Vector3.Zero;
                if (played < count)
                    end = PointOn(edge = Other(edge), min, max);
                else
                    tween.Finished = () =>
                    {
                        // The last leg puts the old depth back and removes its own handler, so
                        // later uses of the tween don't run it.
                        Transform.LocalPosition = Transform.LocalPosition with { Z = depth };
                        tween.Finished = null;
                    };
                (tween.IsFromRelative, tween.__from, tween.IsToRelative, tween.__to, tween.IsJump) = (
                    true,
                    Vector3.Zero,
                    false,
                    end,
                    false
                );
                tween.Restart();
                played++;
            })
            .AddTo(this);
    }

    static int Other(int edge)
    {
        int[] edges = [TOP, RIGHT, BOTTOM, LEFT];
        Randomness.Shuffle(edges.AsSpan());
        // Two different edges lead the shuffled array, so at least one of them isn't the present
        // edge.
        return edges[0] == edge ? edges[1] : edges[0];
    }

    static Vector3 PointOn(int edge, Vector3 min, Vector3 max)
    {
        float x = Randomness.Range(min.X, max.X),
            y = Randomness.Range(min.Y, max.Y);
        return edge switch
        {
            TOP => new(x, max.Y, 0),
            RIGHT => new(max.X, y, 0),
            BOTTOM => new(x, min.Y, 0),
            _ => new(min.X, y, 0),
        };
    }
}
