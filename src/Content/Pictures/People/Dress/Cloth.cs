/*
 * Builds skirts, robes and tabards as parts that follow the legs. Panels asks Lines for two
 * curves, the waist and the hem, cuts each panel's four corners out of them and lets Outline shape
 * the lower edge. Tabard needs no such curves and places a single strip between neck and legs
 * itself. Both compute their corners from the puppet's pose first and then add a painting callback
 * that uses them.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>
/// Capes and Cloth both switch on this. A new value falls back to the round hem in a cape, but
/// Outline has no default case and would give the panel no knots along its lower edge.
/// </summary>
public enum Hem
{
    Round,
    Pointed,
    Straight,
    Ragged,
}

/// <summary>Skirts, robes and coat tails: panels that fan out from the waist and follow legs and wind.</summary>
static class Cloth
{
    /// <param name="length">Down the legs: 1 to the knees, 2 to the ankles.</param>
    /// <param name="flare">How far the hem stands off at each side.</param>
    /// <param name="panels">The stock of each panel from left to right; null leaves a gap.</param>
    /// <param name="top">Where the panels start, counted down the trunk from 0 at the neck to 1 at the hips.</param>
    public static Part Panels(
        Stock?[] panels,
        float length,
        float flare,
        Hem hem = Hem.Round,
        float top = 0.86f,
        Depth depth = Depth.Skirt,
        bool isTrimmed = true,
        float overlap = 0.16f
    ) =>
        puppet =>
        {
            var (waist, edge) = Lines(puppet, length, flare, top);
            // Five panels are added in the order 0, 4, 1, 3, 2. Those at equal distance keep their
            // order, so the right one of a pair comes after the left.
            int count = panels.Length;
            // The middle panels lie on top.
            foreach (int i in Enumerable.Range(0, count).OrderByDescending(i => Math.Abs(i - (count - 1) / 2f)))
            {
                // A gap keeps its width, because the shares below count all places and not just
                // the filled ones.
                if (panels[i] is not { } stock)
                    continue;
                // Neighbours overlap, more at the hem than at the waist. Four panels with an
                // overlap of 0.16 get 0.04 at a straight hem and 0.088 at others, so the second
                // one spans 0.162 to 0.588 there. The outer panels go below 0 and above 1, which
                // both curves have to accept.
                float from = i / (float)count,
                    to = (i + 1) / (float)count,
                    more = overlap / count * (hem == Hem.Straight ? 1 : 2.2f);
                SKPoint upperLeft = waist(from - more * 0.4f),
                    upperRight = waist(to + more * 0.4f),
                    left = edge(from - more),
                    right = edge(to + more);
                puppet.Add(depth, paper =>
                {
                    using var shape = Shape.Blob(Outline(upperLeft, upperRight, left, right, hem));
                    if (isTrimmed)
                        puppet.Trim(paper, shape, stock, 2.8f, 7);
                    else
                        paper.Lay(shape, stock, 7);
                });
            }
        };

    /// <summary>One long panel down the middle, over whatever skirt there is.</summary>
    public static Part Tabard(
        Stock stock,
        float length,
        float half = 34,
        float top = 0.08f,
        bool isPointed = true,
        Depth depth = Depth.Front
    ) =>
        puppet =>
        {
            var start = puppet.Neck.Towards(puppet.Hips, top);
            SKPoint left = puppet.Leg(Side.Left).At(length),
                right = puppet.Leg(Side.Right).At(length);
            // The mean of both legs keeps the strip between them when one steps out. Wind and
            // Draft grow with the length: at 2, a Wind of 1 moves the end by 88.
            var end = new SKPoint(
                (left.X + right.X) / 2 + puppet.Pose.Wind * 44 * length,
                (left.Y + right.Y) / 2 + puppet.Pose.Draft * 60 * length
            );
            var waist = puppet.Neck.Towards(puppet.Hips, 0.9f);
            Knot At(SKPoint point, float aside, float down = 0, bool isSharp = true) => new(point.X + aside, point.Y + down, isSharp);
            puppet.Add(depth, paper =>
                puppet.Trim(
                    paper,
                    Shape.Blob([
                        At(start, -half * 0.82f),
                        At(start, half * 0.82f),
                        At(waist, half, 0, false),
                        At(end, half * 1.25f),
                        At(end, 0, isPointed ? half : 3),
                        At(end, -half * 1.25f),
                        At(waist, -half, 0, false),
                    ]),
                    stock,
                    3.4f,
                    7
                )
            );
        };

    /// <summary>The waist and the hem as functions from 0 at the left to 1 at the right.</summary>
    static (Func<float, SKPoint> Waist, Func<float, SKPoint> Hem) Lines(Puppet puppet, float length, float flare, float top)
    {
        var build = puppet.Build;
        var middle = puppet.Neck.Towards(puppet.Hips, top);
        float half = build.WidthAt(top) * 0.98f;
        SKPoint left = puppet.Leg(Side.Left).At(length),
            right = puppet.Leg(Side.Right).At(length);
        float limb = (30 - length * 8) * build.Limb,
            wind = puppet.Pose.Wind * 70 * length,
            draft = puppet.Pose.Draft * 130 * length;
        // Takes whichever is further out, the hips with the full flare or the leg with a third of
        // it, so that a striding leg stays under the cloth. The right side mirrors this.
        float reachLeft = Math.Min(puppet.Hips.X - build.Hip * 0.9f - flare, left.X - limb - flare * 0.35f);
        float reachRight = Math.Max(puppet.Hips.X + build.Hip * 0.9f + flare, right.X + limb + flare * 0.35f);
        // Never ends less than 30 below the hips. Seated, the lower leg point counts, with 26 to
        // spare; otherwise the mean of both with 8.
        float low = Math.Max(puppet.Hips.Y + 30, puppet.Pose.IsSeated ? Math.Max(left.Y, right.Y) + 26 : (left.Y + right.Y) / 2 + 8);
        float lift = Math.Min(flare * 0.34f, (low - middle.Y) * 0.35f);
        return (
            share => middle + Puppet.Turned(new SKPoint((share * 2 - 1) * half, 0), puppet.Pose.Lean),
            share =>
            {
                float aside = share * 2 - 1;
                // The middle hangs lowest and the sides rise by lift. The side the wind blows
                // towards moves by the full wind, the other by half; Draft moves the sides fully
                // and the middle by half.
                return new SKPoint(
                    reachLeft + (reachRight - reachLeft) * share + wind * (0.75f + 0.25f * aside * Math.Sign(wind)),
                    low - lift * aside * aside + draft * (0.5f + 0.5f * Math.Abs(aside))
                );
            }
        );
    }

    static Knot[] Outline(SKPoint upperLeft, SKPoint upperRight, SKPoint left, SKPoint right, Hem hem)
    {
        var bottom = left.Towards(right, 0.5f);
        // Points along the panel from waist to hem, so that the hem shapes tilt with it. The
        // minimum of 1 keeps a panel without height from dividing by zero.
        var down = (bottom - upperLeft.Towards(upperRight, 0.5f)).Times(1 / Math.Max(1, (bottom - upperLeft).Length));
        float width = (right - left).Length;
        Knot At(SKPoint point, bool isSharp = false) => new(point.X, point.Y, isSharp);
        Knot Bulge(SKPoint upper, SKPoint lower, float side) => At(upper.Towards(lower, 0.52f) + new SKPoint(side * width * 0.05f, 0));
        List<Knot> outline = [At(upperLeft, true), At(upperRight, true), Bulge(upperRight, right, 1)];
        // Each case runs from right to left, to go on from the right bulge and meet the left one.
        // A Round panel 100 wide has its corners drawn up by 22 and its middle let down by 16.
        // Ragged uses fixed dots instead, so its teeth don't grow with the width.
        switch (hem)
        {
            case Hem.Round:
                outline.AddRange([
                    At(right - down.Times(width * 0.22f)),
                    At(bottom + down.Times(width * 0.16f)),
                    At(left - down.Times(width * 0.22f)),
                ]);
                break;
            case Hem.Pointed:
                outline.AddRange([
                    At(right - down.Times(width * 0.3f)),
                    At(bottom + down.Times(width * 0.24f), true),
                    At(left - down.Times(width * 0.3f)),
                ]);
                break;
            case Hem.Straight:
                outline.AddRange([At(right, true), At(bottom + down.Times(width * 0.05f)), At(left, true)]);
                break;
            case Hem.Ragged:
                outline.AddRange([
                    At(right, true),
                    At(right.Towards(left, 0.25f) - down.Times(16), true),
                    At(right.Towards(left, 0.45f) + down.Times(12), true),
                    At(right.Towards(left, 0.7f) - down.Times(12), true),
                    At(left + down.Times(8), true),
                ]);
                break;
        }
        outline.Add(Bulge(upperLeft, left, -1));
        return [.. outline];
    }
}
