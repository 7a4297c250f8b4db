/*
 * Draws batches by walking their commands in order and touching the card's state only where a
 * command differs from the one before. Paint copies the pages into buffers through Upload, binds
 * the target, then sets clip, blending, page, material and texture as needed; steps that aren't
 * draws go through Mask, which redirects drawing. Pass takes the same path with a single quad,
 * while Clear goes straight to the target. BeginFrame must precede a frame's painting, because it
 * picks the buffers that Upload then hands out one after another.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Hands batches to the graphics card. Without one it does nothing.</summary>
static unsafe class Painter
{
    /// <summary>The card may still read what the last frames sent, so three frames take turns. Each has as many as it has pages.</summary>
    static readonly List<PageBuffer>[] buffers =
    [
        [],
        [],
        [],
    ];
    /// <summary>
    /// One mask for each depth of nesting, kept between batches and made anew only when the size or
    /// the context changes.
    /// </summary>
    static readonly List<RenderTarget> masks = [];
    static readonly Batch fullScreen = new();
    static RenderTarget? bound;
    /// <summary>
    /// The list in use this frame, how many of its buffers are already taken, and the context for
    /// which buffers and masks were made.
    /// </summary>
    static int turn,
        usedBuffers,
        context;
    static float time;

    sealed class PageBuffer
    {
        public readonly uint Array = Rlgl.LoadVertexArray();
        public readonly uint Vertices,
            Indices;

        /// <summary>
        /// The vertex array must stay open throughout: it records the index buffer and, for each
        /// attribute, the vertex buffer bound at that moment. The null data only reserves room for
        /// a full page. Offsets follow the layout of a vertex: 3 floats end at byte 12, 2 more at
        /// 20, 4 colour bytes at 24, the last 2 floats at 32. The colour is normalized, so a byte
        /// of 255 reaches the shader as 1.
        /// </summary>
        public PageBuffer()
        {
            Rlgl.EnableVertexArray(Array);
            Vertices = Rlgl.LoadVertexBuffer(null, Batch.PageSize * Vertex.Size, true);
            Indices = Rlgl.LoadVertexBufferElement(null, Batch.IndexPageSize * sizeof(ushort), true);
            Attribute(0, 3, Rlgl.FLOAT, false, 0);
            Attribute(1, 2, Rlgl.FLOAT, false, 12);
            Attribute(2, 4, Rlgl.UNSIGNED_BYTE, true, 20);
            Attribute(3, 2, Rlgl.FLOAT, false, 24);
            Rlgl.DisableVertexArray();
        }

        static void Attribute(uint index, int count, int type, bool normalized, int offset)
        {
            Rlgl.SetVertexAttribute(index, count, type, normalized, Vertex.Size, offset);
            Rlgl.EnableVertexAttribute(index);
        }
    }

    /// <param name="seconds">The time of the game, for shaders that move by themselves.</param>
    public static void BeginFrame(float seconds) => (time, turn, usedBuffers) = (seconds, (turn + 1) % buffers.Length, 0);

    /// <summary>Fills a part of a target, or of the window itself.</summary>
    public static void Clear(RenderTarget? target, PixelRect area, Color color)
    {
        if (!Gpu.IsPresent || area.IsEmpty)
            return;
        Bind(target);
        // Clearing ignores the viewport; only the scissor keeps it inside the area.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(area.X, area.Y, area.Width, area.Height);
        uint packed = Vertex.Pack(color);
        Rlgl.ClearColor((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableScissorTest();
    }

    /// <summary>Draws a texture through a material over a whole area, replacing what was there.</summary>
    public static void Pass(Texture source, RenderTarget? target, PixelRect area, Material? material = null)
    {
        if (!Gpu.IsPresent)
            return;
        // With identity matrices, the quad from -1 to 1 covers the whole viewport, which is the
        // area.
        fullScreen.Begin(Matrix4x4.Identity, area, 1);
        fullScreen.Quad(source, material ?? Copy, Matrix4x4.Identity, new Rect(-1, -1, 2, 2), Batch.Whole, Color.White);
        Paint(fullScreen, target, BlendMode.Replace);
    }

    static Material Copy { get; } = new("Copy");

    /// <summary>Draws all that a batch has collected.</summary>
    public static void Paint(Batch batch, RenderTarget? target) => Paint(batch, target, null);

    static void Paint(Batch batch, RenderTarget? target, BlendMode? blend)
    {
        if (!Gpu.IsPresent || batch.Commands.IsEmpty)
            return;
        // Comes before any mask is touched, since it also drops those of an earlier context.
        int firstBuffer = Upload(batch);

        Bind(target);
        Rlgl.Viewport(batch.Viewport.X, batch.Viewport.Y, batch.Viewport.Width, batch.Viewport.Height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableScissorTest();

        ShaderProgram? program = null;
        Material? material = null;
        Texture? texture = null;
        PixelRect clip = default;
        BlendMode? blending = null;
        int page = -1,
            depth = 0;
        RenderTarget? mask = null;
        foreach (ref readonly var command in batch.Commands)
        {
            if (command.Clip != clip)
            {
                clip = command.Clip;
                Rlgl.Scissor(clip.X, clip.Y, clip.Width, clip.Height);
            }
            // Steps are handled before the test for an empty clip, so that depth stays balanced
            // even where nothing is visible. Forgetting the material makes the next draw choose
            // its program again, with or without a mask.
            if (command.Step != Batch.Step.Draw)
            {
                mask = Mask(command.Step, batch.Viewport, target, ref depth);
                material = null;
                continue;
            }
            if (clip.IsEmpty)
                continue;
            if ((blend ?? command.Material.Blend) != blending)
            {
                SetBlend((blending = blend ?? command.Material.Blend).Value);
                // Changing it unbinds what else was set.
                (program, material, page) = (null, null, -1);
            }
            if (command.Page != page)
            {
                page = command.Page;
                Rlgl.EnableVertexArray(buffers[turn][firstBuffer + page].Array);
            }
            if (command.Material != material)
            {
                material = command.Material;
                // Forces the texture to be applied again, as the new material may name another
                // one.
                texture = null;
                var wanted = ShaderProgram.For(material.Shader, mask is not null);
                if (wanted != program)
                    (program = wanted).Begin(batch.ViewProjection, batch.Viewport, time);
                program.Apply(material, mask);
            }
            if (command.Texture != texture)
            {
                texture = command.Texture;
                // What a whole picture is passed through works on that picture, whatever texture the material names.
                program!.Apply(blend is null ? material.MainTexture ?? texture : texture);
            }
            // The start counts indices within the page, not bytes; null means that they come from
            // the vertex array's own buffer.
            Rlgl.DrawVertexArrayElements(command.FirstIndex, command.IndexCount, null);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableScissorTest();
        Rlgl.ActiveTextureSlot(0);
    }

    static int Upload(Batch batch)
    {
        // Buffers and masks vanish with their context, so they are forgotten rather than freed.
        if (context != Gpu.Context)
        {
            context = Gpu.Context;
            foreach (var frame in buffers)
                frame.Clear();
            masks.Clear();
        }
        // Batches of one frame lie behind each other: after one of 2 pages, the next starts at
        // buffer 2, and its page 1 is buffer 3. Starting at 0 again would overwrite what was just
        // sent.
        int first = usedBuffers;
        usedBuffers += batch.UsedPages;
        while (buffers[turn].Count < usedBuffers)
            buffers[turn].Add(new PageBuffer());
        for (int i = 0; i < batch.UsedPages; i++)
        {
            var page = batch.Pages[i];
            var buffer = buffers[turn][first + i];
            // The binding of the indices belongs to the vertex array that is open.
            Rlgl.EnableVertexArray(buffer.Array);
            fixed (Vertex* vertices = page.Vertices)
                Rlgl.UpdateVertexBuffer(buffer.Vertices, vertices, page.VertexCount * Vertex.Size, 0);
            fixed (ushort* indices = page.Indices)
                Rlgl.UpdateVertexBufferElements(buffer.Indices, indices, page.IndexCount * sizeof(ushort), 0);
        }
        return first;
    }

    /// <summary>Turns from drawing to the mask and back; returns the mask that holds from here.</summary>
    static RenderTarget? Mask(Batch.Step step, PixelRect viewport, RenderTarget? target, ref int depth)
    {
        if (step == Batch.Step.BeginMask)
        {
            // Reaches from the target's corner to the viewport's far edges, so a pixel has the
            // same place in both: a viewport at x 100, 200 wide, needs a mask 300 wide.
            var (width, height) = (viewport.Right, viewport.Top);
            if (depth == masks.Count)
                masks.Add(new RenderTarget(width, height));
            if (masks[depth].Width != width || masks[depth].Height != height)
                masks[depth] = new RenderTarget(width, height);
            Bind(masks[depth]);
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            depth++;
            // A nested mask is itself drawn through the one around it. Two levels give none, mask
            // 0 on showing, mask 0 while the inner is drawn, mask 1 on showing, then mask 0 and
            // none as they end.
            return depth > 1 ? masks[depth - 2] : null;
        }
        if (step == Batch.Step.ShowMasked)
        {
            Bind(target);
            return masks[depth - 1];
        }
        depth--;
        return depth > 0 ? masks[depth - 1] : null;
    }

    /// <summary>
    /// Colours count as premultiplied, hence a source factor of one. Multiply also keeps what shows
    /// through: 0.25 at alpha 0.5 over 0.8 gives 0.25 × 0.8 + 0.8 × 0.5 = 0.6. Additive leaves the
    /// alpha below untouched.
    /// </summary>
    static void SetBlend(BlendMode mode)
    {
        if (mode == BlendMode.Replace)
        {
            Rlgl.DisableColorBlend();
            return;
        }
        Rlgl.EnableColorBlend();
        var (source, destination) = mode switch
        {
            BlendMode.Additive => (Rlgl.ONE, Rlgl.ONE),
            BlendMode.Multiply => (Rlgl.DST_COLOR, Rlgl.ONE_MINUS_SRC_ALPHA),
            _ => (Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA),
        };
        var (alphaSource, alphaDestination) = mode switch
        {
            BlendMode.Additive => (Rlgl.ZERO, Rlgl.ONE),
            _ => (Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA),
        };
        Rlgl.SetBlendFactorsSeparate(source, destination, alphaSource, alphaDestination, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        // The factors were only stored so far; choosing this mode puts them into force.
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.CustomSeparate);
    }

    static void Bind(RenderTarget? target)
    {
        // Compares with the last target across calls, so the fence is held only on a real change
        // and before the switch; the framebuffer is set either way.
        if (target != bound)
            SoftwareDriver.HoldFence();
        bound = target;
        if (target is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(target.Framebuffer);
    }
}
