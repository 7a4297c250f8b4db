using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Collects what a camera draws, in order, as triangles in managed memory. Neighbours of one texture and material become one draw call.
/// Shapes are given in their own plane and placed by a world matrix; both faces are drawn.
/// </summary>
public sealed class Batch
{
    /// <summary>Indices are 16 bits wide, so vertices come in pages.</summary>
    internal const int PageSize = 65536,
        IndexPageSize = PageSize * 4;

    internal enum Step
    {
        Draw,
        BeginMask,
        ShowMasked,
        EndMask,
    }

    internal struct Command
    {
        public Step Step;
        public Material Material;
        public Texture Texture;
        public PixelRect Clip;
        public int Page,
            FirstIndex,
            IndexCount;
    }

    internal sealed class Page
    {
        public readonly Vertex[] Vertices = new Vertex[PageSize];
        public readonly ushort[] Indices = new ushort[IndexPageSize];
        public int VertexCount,
            IndexCount;
    }

    readonly List<Page> pages = [new Page()];
    readonly Stack<PixelRect> clips = new();
    Command[] commands = new Command[256];
    int commandCount;
    Page page;
    int pageNumber;
    readonly Stack<(int Command, int Page, int Vertex)> masks = new();

    public Batch() => page = pages[0];

    /// <summary>World to clip space, of the camera that draws.</summary>
    public Matrix4x4 ViewProjection { get; private set; } = Matrix4x4.Identity;

    /// <summary>Where the camera draws in its target, in real pixels from the lower left corner.</summary>
    public PixelRect Viewport { get; private set; }

    /// <summary>Real pixels to one pixel of the 720 x 1280 screen.</summary>
    public float PixelScale { get; private set; } = 1;

    internal PixelRect Clip { get; private set; }
    internal ReadOnlySpan<Command> Commands => commands.AsSpan(0, commandCount);
    internal IReadOnlyList<Page> Pages => pages;
    internal int UsedPages => pageNumber + 1;

    public void Begin(in Matrix4x4 viewProjection, PixelRect viewport, float pixelScale)
    {
        foreach (var used in pages)
            used.VertexCount = used.IndexCount = 0;

        // Old commands would keep their textures alive.
        Array.Clear(commands, 0, commandCount);
        (page, pageNumber, commandCount) = (pages[0], 0, 0);
        clips.Clear();
        masks.Clear();
        (ViewProjection, Viewport, Clip, PixelScale) = (viewProjection, viewport, viewport, pixelScale);
    }

    /// <summary>Room for a shape of your own; indices count from the first of these vertices.</summary>
    public void Shape(
        Texture texture,
        Material? material,
        int vertexCount,
        int indexCount,
        out Span<Vertex> vertices,
        out Span<ushort> indices,
        out int firstVertex
    )
    {
        if (page.VertexCount + vertexCount > PageSize || page.IndexCount + indexCount > IndexPageSize)
            NextPage();

        material ??= Material.Default;
        ref var last = ref commands[Math.Max(0, commandCount - 1)];
        if (
            commandCount > 0
            && last.Step == Step.Draw
            && ReferenceEquals(last.Texture, texture)
            && ReferenceEquals(last.Material, material)
            && last.Page == pageNumber
            && last.Clip == Clip
        )
            last.IndexCount += indexCount;
        else
            Add(
                new Command
                {
                    Material = material,
                    Texture = texture,
                    Clip = Clip,
                    Page = pageNumber,
                    FirstIndex = page.IndexCount,
                    IndexCount = indexCount,
                }
            );

        firstVertex = page.VertexCount;
        vertices = page.Vertices.AsSpan(page.VertexCount, vertexCount);
        indices = page.Indices.AsSpan(page.IndexCount, indexCount);
        page.VertexCount += vertexCount;
        page.IndexCount += indexCount;
    }

    /// <summary>One rectangle; <paramref name="uv"/> and <paramref name="local"/> are stretched over it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Quad(Texture texture, Material? material, in Matrix4x4 world, Rect rect, Rect uv, uint color, Rect local)
    {
        Shape(texture, material, 4, 6, out var vertices, out var indices, out int first);
        var origin = Vector3.Transform(new Vector3(rect.X, rect.Y, 0), world);
        var right = new Vector3(world.M11, world.M12, world.M13) * rect.Width;
        var up = new Vector3(world.M21, world.M22, world.M23) * rect.Height;
        vertices[0] = new Vertex(origin, uv.Min, color, local.Min);
        vertices[1] = new Vertex(origin + right, new Vector2(uv.Right, uv.Y), color, new Vector2(local.Right, local.Y));
        vertices[2] = new Vertex(origin + right + up, uv.Max, color, local.Max);
        vertices[3] = new Vertex(origin + up, new Vector2(uv.X, uv.Top), color, new Vector2(local.X, local.Top));
        QuadIndices(indices, first);
    }

    public void Quad(Texture texture, Material? material, in Matrix4x4 world, Rect rect, Rect uv, Color color) =>
        Quad(texture, material, world, rect, uv, Vertex.Pack(color), Whole);

    internal static readonly Rect Whole = new(0, 0, 1, 1);

    internal static void QuadIndices(Span<ushort> indices, int first) => QuadIndices(indices, first, first + 1, first + 2, first + 3);

    /// <summary>Two triangles between four corners, which are named around the quad.</summary>
    internal static void QuadIndices(Span<ushort> indices, int a, int b, int c, int d)
    {
        indices[0] = (ushort)a;
        indices[1] = indices[3] = (ushort)b;
        indices[2] = indices[5] = (ushort)d;
        indices[4] = (ushort)c;
    }

    /// <summary>What follows is cut to this rectangle (to the box around it, when it is turned) until <see cref="PopClip"/>.</summary>
    public void PushClip(Rect rect, in Matrix4x4 world)
    {
        clips.Push(Clip);
        Clip = Clip.Intersect(ToPixels(rect, world));
    }

    public void PopClip() => Clip = clips.Pop();

    /// <summary>What is drawn from here to <see cref="ShowMasked"/> isn't seen: its alpha is the mask. Masks may be nested.</summary>
    public void BeginMask()
    {
        masks.Push((commandCount, pageNumber, page.VertexCount));
        Add(new Command { Step = Step.BeginMask, Clip = Clip });
    }

    /// <summary>What is drawn from here to <see cref="EndMask"/> shows where the mask is opaque.</summary>
    public void ShowMasked()
    {
        // Nothing outside the mask's own box is cleared, drawn or looked at.
        var (begin, firstPage, firstVertex) = masks.Pop();
        clips.Push(Clip);
        if (firstPage == pageNumber)
            Clip = Clip.Intersect(PixelBox(page.Vertices.AsSpan(firstVertex, page.VertexCount - firstVertex)));
        commands[begin].Clip = Clip;
        Add(new Command { Step = Step.ShowMasked, Clip = Clip });
    }

    public void EndMask()
    {
        PopClip();
        Add(new Command { Step = Step.EndMask, Clip = Clip });
    }

    /// <summary>The box around a placed rectangle, in real pixels of the target.</summary>
    public PixelRect ToPixels(Rect rect, in Matrix4x4 world)
    {
        Span<Vertex> corners = stackalloc Vertex[4];
        for (int i = 0; i < 4; i++)
            corners[i].Position = Vector3.Transform(new Vector3((i & 1) == 0 ? rect.X : rect.Right, i < 2 ? rect.Y : rect.Top, 0), world);
        return PixelBox(corners);
    }

    PixelRect PixelBox(ReadOnlySpan<Vertex> corners)
    {
        if (corners.IsEmpty)
            return default;
        Vector2 min = new(float.MaxValue),
            max = new(float.MinValue);
        foreach (ref readonly var corner in corners)
        {
            var point = Vector4.Transform(new Vector4(corner.Position, 1), ViewProjection);
            if (point.W <= 0)
                return Viewport;
            var place = (new Vector2(point.X, point.Y) / point.W + Vector2.One) / 2 * new Vector2(Viewport.Width, Viewport.Height);
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }
        return PixelRect.Around(min, max).Move(Viewport.X, Viewport.Y);
    }

    void NextPage()
    {
        if (++pageNumber == pages.Count)
            pages.Add(new Page());
        page = pages[pageNumber];
    }

    void Add(in Command command)
    {
        if (commandCount == commands.Length)
            Array.Resize(ref commands, commandCount * 2);
        commands[commandCount++] = command;
    }
}
