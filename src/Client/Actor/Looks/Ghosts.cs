/*
 * Leaves copies of a figure's sprite in the scene for a limited time. Setup of either subclass has
 * Make build the images and note the start, then watches the frames until IsOver; at the end the
 * images are destroyed and endCallback runs. Ghost sets its images once, while TrailGhost rewrites
 * one image of a ring every skipFrame frames. Images and renderers are parallel arrays, and the
 * watch is tied to the first image, so destroying the images early also drops the watch, without a
 * callback.
 */
using System.Numerics;
using R3;

namespace Orvane;

/// <summary>What a figure leaves behind: images that stand still, or a trail.</summary>
public enum GhostType
{
    None = 0,
    Copy = 1,
    Trail = 2,
}

/// <summary>Images of a figure that vanish after a time.</summary>
public abstract class GhostAbstract
{
    protected float life;
    protected int counter,
        writePtr,
        frameCounter;
    protected GameObject[] ghostList = [];
    protected SpriteRenderer[] ghostRenderers = [];

    double start;

    protected bool IsOver => Time.Now - start > life;

    public virtual void Setup(
        SpriteRenderer source,
        Vector3 position,
        Vector3 scale,
        Quaternion rotation,
        int max,
        float time,
        Color color,
        Action? endCallback,
        int skipFrame
    ) { }

    protected void Make(
        string name,
        SpriteRenderer source,
        Vector3 position,
        Vector3 scale,
        Quaternion rotation,
        int max,
        float time,
        Color color
    )
    {
        // Setup may be called again: images of an earlier run go first, because the arrays that
        // refer to them are about to be replaced.
        Destory();
        (counter, writePtr, frameCounter, life, start) = (0, 0, 0, time, Time.Now);
        ghostList = new GameObject[max];
        ghostRenderers = new SpriteRenderer[max];
        for (int i = 0; i < max; i++)
        {
            var ghost = ghostList[i] = new GameObject(string.Format(name, i)).Place();
            (ghost.Transform.Position, ghost.Transform.LocalScale, ghost.Transform.Rotation) = (position, scale, rotation);
            var renderer = ghostRenderers[i] = ghost.Add<SpriteRenderer>();
            renderer.FlipX = source.FlipX;
            // A material of its own lets the image be tinted without colouring the figure, which
            // keeps the source material.
            renderer.Material = new Material(source.Material) { Color = color };
        }
    }

    /// <summary>
    /// The arrays are emptied as well, so a second call finds nothing to destroy; Alive skips
    /// images that are already gone.
    /// </summary>
    public void Destory()
    {
        foreach (var ghost in ghostList)
            ghost.Alive()?.Destroy();
        (ghostList, ghostRenderers) = ([], []);
    }
}

/// <summary>Images that stand where the figure was.</summary>
public sealed class Ghost : GhostAbstract
{
    public override void Setup(
        SpriteRenderer source,
        Vector3 position,
        Vector3 scale,
        Quaternion rotation,
        int max,
        float time,
        Color color,
        Action? endCallback,
        int skipFrame
    )
    {
        // Without an image there is no ghostRenderers[0] to tie the watch to, so the run counts as
        // finished and the callback comes at once.
        if (max < 1)
        {
            endCallback?.Invoke();
            return;
        }
        Make("Ghost_{0}", source, position, scale, rotation, max, time, color);
        foreach (var image in ghostRenderers)
            (image.Sprite, image.SortingLayer, image.SortingOrder) = (source.Sprite, source.SortingLayer, source.SortingOrder + 1);
        Observable
            .EveryUpdate()
            .Where(_ => IsOver)
            .Take(1)
            .Subscribe(_ =>
            {
                Destory();
                endCallback?.Invoke();
            })
            .AddTo(ghostRenderers[0]);
    }
}

/// <summary>Images that follow the figure, the older the fainter.</summary>
public sealed class TrailGhost : GhostAbstract
{
    /// <summary>Depth puts them behind the figure: sceneries share its sorting order and would cover a lower one.</summary>
    static readonly Vector3 behind = new(0, 0, 0.001f);

    public override void Setup(
        SpriteRenderer source,
        Vector3 position,
        Vector3 scale,
        Quaternion rotation,
        int max,
        float time,
        Color color,
        Action? endCallback,
        int skipFrame
    )
    {
        // skipFrame is a divisor below, so zero must not get past this point; the callback still
        // runs, and a caller that waits for it goes on.
        if (max < 1 || skipFrame < 1)
        {
            endCallback?.Invoke();
            return;
        }
        Make("TrailGhost_{0}", source, position, scale, rotation, max, time, color);
        // They stay hidden until Follow has given them a pose and a sprite.
        foreach (var ghost in ghostList)
            ghost.SetActive(false);
        // The source is checked before Follow reads it. Its loss or the end of the time completes
        // the stream, and that runs the second handler.
        Observable
            .EveryUpdate()
            .TakeWhile(_ => source.IsAlive() && !IsOver)
            .Subscribe(
                _ =>
                {
                    // With skipFrame 3, frames 3, 6 and 9 take a new image.
                    if (++frameCounter % skipFrame == 0)
                        Follow(source, scale, color);
                },
                _ =>
                {
                    Destory();
                    endCallback?.Invoke();
                }
            )
            .AddTo(ghostRenderers[0]);
    }

    void Follow(SpriteRenderer source, Vector3 scale, Color color)
    {
        int max = ghostList.Length;
        // writePtr is the slot to overwrite, which holds the oldest image once the ring is full.
        // Position, rotation and sprite are read live, while the scale stays the one given to
        // Setup.
        var (newest, image) = (ghostList[writePtr].Transform, ghostRenderers[writePtr]);
        (newest.Position, newest.LocalScale, newest.Rotation) = (source.Transform.Position + behind, scale, source.Transform.Rotation);
        (image.Sprite, image.SortingLayer, image.SortingOrder) = (source.Sprite, source.SortingLayer, source.SortingOrder);
        // counter is still zero on the first call, so nothing is shown until the second; after
        // that it limits the loop, and slots not yet written stay hidden.
        for (int k = 0; k < Math.Min(counter, max); k++)
        {
            // Adding max keeps the remainder from going negative: with writePtr 0, k 0 and max 3
            // the slot is 2.
            int slot = (writePtr - 1 + k + max) % max;
            ghostList[slot].SetActive(true);
            ghostRenderers[slot].Color = color.WithAlpha(1 - (max - k) / (max + 1f));
        }
        writePtr = (writePtr + 1) % max;
        counter++;
    }
}
