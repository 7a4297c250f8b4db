/*
 * Flattens the objects below a canvas into one list of steps, so that drawing and touch search
 * need no walk through the hierarchy. Collect fills three lists together: the steps, the clip
 * rectangles and the groups. Steps point into the other two by index, and clips and groups point
 * to the one around them, with -1 for none. Draw first works out how faded each group is, then
 * replays the steps in order. Hit reads the same steps from the end, since what is drawn last lies
 * on top.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What one canvas draws, as a flat list: drawing walks it forwards, the search for what a touch hits backwards.</summary>
sealed class CanvasContent
{
    enum Step
    {
        Draw,
        Clip,
        EndClip,
        BeginMask,
        ShowMasked,
        EndMask,
    }

    /// <summary>
    /// Clip and EndClip steps carry the index of their own rectangle; the other steps carry that of
    /// the rectangle around them.
    /// </summary>
    readonly record struct Entry(Step Step, Graphic? Graphic, int Group, int Clip);

    readonly record struct Clipping(RectTransform Rect, int Outer);

    /// <summary>
    /// A mutable struct, whose fields are changed through a span over the list: the list's indexer
    /// would only hand out a copy.
    /// </summary>
    struct Grouping
    {
        public CanvasGroup Group;
        public int Outer;
        public float Alpha;
    }

    readonly List<Entry> entries = [];
    readonly List<Clipping> clips = [];
    readonly List<Grouping> groups = [];

    /// <summary>How many changes there had been anywhere when this was collected.</summary>
    public int Changes = -1;

    public void Collect(Canvas canvas)
    {
        entries.Clear();
        clips.Clear();
        groups.Clear();
        int group = -1;
        // Groups above a canvas that sorts itself count for it, too.
        for (var above = canvas.GameObject.Parent; above != null; above = above.Parent)
            if (above.Get<CanvasGroup>() is { IsLive: true } outer)
            {
                // The walk goes upwards, so inserting at the front puts the outermost group first:
                // with a parent P and a grandparent G the list is G, P, and group ends at 1.
                groups.Insert(0, new Grouping { Group = outer });
                group++;
            }
        // Linked only now, because each insertion above shifts the indices.
        for (int i = 0; i < groups.Count; i++)
            CollectionsMarshal.AsSpan(groups)[i].Outer = i - 1;
        Add(canvas.GameObject, canvas, group, -1);
    }

    void Add(GameObject thing, Canvas owner, int group, int clip)
    {
        Graphic? graphic = null;
        RectMask? rectMask = null;
        SpriteCutout? cutout = null;
        foreach (var component in thing.Components)
            switch (component)
            {
                // A nested canvas that is off or sorts itself leaves out its whole branch; any
                // other is drawn as part of this one.
                case Canvas nested when nested != owner && (!nested.IsLive || nested.SortsItself):
                    return;
                case CanvasGroup { IsLive: true } found:
                    groups.Add(new Grouping { Group = found, Outer = group });
                    group = groups.Count - 1;
                    break;
                case Graphic { IsLive: true } found:
                    graphic = found;
                    break;
                case RectMask { IsLive: true } found:
                    rectMask = found;
                    break;
                case SpriteCutout { IsLive: true } found:
                    cutout = found;
                    break;
            }

        // The graphic is drawn first as the mask's shape, with group -1, so that a faded group
        // doesn't thin the mask. Its visible copy follows below, unless the cutout hides it.
        if (cutout != null && graphic != null)
        {
            entries.Add(new(Step.BeginMask, null, group, clip));
            entries.Add(new(Step.Draw, graphic, -1, clip));
            entries.Add(new(Step.ShowMasked, null, group, clip));
        }
        if (graphic != null && cutout is not { IsShown: false })
            entries.Add(new(Step.Draw, graphic, group, clip));
        int inner = clip;
        // Only what is below gets the new clip; the object's own graphic keeps the outer one. A
        // cutout has no Clip step, but its rectangle still limits touches.
        if (rectMask != null || cutout != null)
        {
            inner = clips.Count;
            clips.Add(new(thing.Rect, clip));
        }
        if (rectMask != null)
            entries.Add(new(Step.Clip, null, group, inner));
        foreach (var child in thing.Transform.Children)
            if (child.GameObject.IsActive)
                Add(child.GameObject, owner, group, inner);
        // Closed in reverse order of opening, after all children, so that clips and masks nest.
        if (rectMask != null)
            entries.Add(new(Step.EndClip, null, group, inner));
        if (cutout != null && graphic != null)
            entries.Add(new(Step.EndMask, null, group, clip));
    }

    public void Draw(Batch batch)
    {
        var all = CollectionsMarshal.AsSpan(groups);
        // A group's outer one has a smaller index, so one forward pass is enough: 0.5 inside 0.5
        // gives 0.25, or 0.5 if the inner one ignores outer groups. Done at each drawing, so a new
        // alpha needs no new collecting.
        foreach (ref var one in all)
            one.Alpha = one.Group.Alpha * (one.Outer < 0 || one.Group.IgnoresOuter ? 1 : all[one.Outer].Alpha);
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
            switch (entry.Step)
            {
                case Step.Draw:
                    Draw(batch, entry.Graphic!, entry.Group < 0 ? 1 : all[entry.Group].Alpha);
                    break;
                case Step.Clip:
                    var rect = clips[entry.Clip].Rect;
                    batch.PushClip(rect.Area, rect.ToWorld);
                    break;
                case Step.EndClip:
                    batch.PopClip();
                    break;
                case Step.BeginMask:
                    batch.BeginMask();
                    break;
                case Step.ShowMasked:
                    batch.ShowMasked();
                    break;
                case Step.EndMask:
                    batch.EndMask();
                    break;
            }
    }

    static void Draw(Batch batch, Graphic graphic, float alpha)
    {
        var tint = graphic.Color;
        if (alpha < 1)
            tint = tint.WithAlpha(tint.A * alpha);
        if (tint.A <= 0)
            return;
        // A graphic that throws is logged and skipped; otherwise the EndClip and EndMask steps
        // after it would be lost.
        try
        {
            graphic.Draw(batch, tint);
        }
        catch (Exception error)
        {
            Log.Error(graphic, error);
        }
    }

    /// <summary>The topmost graphic that takes touches at this point of the screen.</summary>
    public Graphic? Hit(Camera camera, Vector2 point)
    {
        // The touch becomes a line through the world, from two depths at the same screen point, so
        // tilted rectangles are hit correctly, too.
        var from = camera.ScreenToWorld(new Vector3(point, 0));
        var towards = camera.ScreenToWorld(new Vector3(point, 1)) - from;
        for (int i = entries.Count - 1; i >= 0; i--)
        {
            var entry = entries[i];
            // Doomed graphics are checked for, as the list can still hold them until it is
            // collected again.
            if (entry.Step != Step.Draw || entry.Graphic is not { IsTarget: true, IsDoomed: false } graphic || !TakesTouches(entry.Group))
                continue;
            if (graphic.TouchRect.Meets(from, towards) is not { } place || !graphic.Covers(place) || IsClipped(entry.Clip, from, towards))
                continue;
            if (IsLetThrough(graphic, point))
                continue;
            return graphic;
        }
        return null;
    }

    bool TakesTouches(int group)
    {
        // Climbs outwards until a group refuses. A group that ignores outer ones is still asked
        // itself before the climb ends.
        for (int at = group; at >= 0; at = groups[at].Outer)
        {
            if (!groups[at].Group.TakesTouches)
                return false;
            if (groups[at].Group.IgnoresOuter)
                break;
        }
        return true;
    }

    bool IsClipped(int clip, Vector3 from, Vector3 towards)
    {
        // The point must lie in every rectangle around the graphic, each tested in its own space;
        // a plane seen edge-on gives no point and counts as clipped.
        for (int at = clip; at >= 0; at = clips[at].Outer)
            if (clips[at].Rect.Meets(from, towards) is not { } place || !clips[at].Rect.Area.Contains(place))
                return true;
        return false;
    }

    static bool IsLetThrough(Graphic graphic, Vector2 point)
    {
        // Climbs past the canvas up to the root; a single live filter that refuses the point is
        // enough.
        for (var at = graphic.GameObject; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is ITouchFilter filter && component.IsLive && !filter.Accepts(point))
                    return true;
        return false;
    }
}
