using System.Numerics;

namespace Engine;

/// <summary>The shapes in which sprites are drawn: whole, nine-sliced, tiled, partly filled.</summary>
public static class SpriteShapes
{
    /// <summary>Stretches the sprite over a rectangle; a negative width or height mirrors it.</summary>
    public static void Sprite(this Batch batch, Sprite sprite, in Matrix4x4 world, Rect rect, Color color, Material? material = null)
    {
        var (texture, uv) = sprite.For(material);
        batch.Quad(texture, material, world, rect, uv, Vertex.Pack(color), Batch.Whole);
    }

    /// <summary>Keeps the borders at their own size and stretches what is between them.</summary>
    public static void Sliced(
        this Batch batch,
        Sprite sprite,
        in Matrix4x4 world,
        Rect rect,
        Color color,
        Material? material = null,
        float borderScale = 1,
        bool center = true
    )
    {
        var border = sprite.Border;
        if (border.IsEmpty)
        {
            batch.Sprite(sprite, world, rect, color, material);
            return;
        }
        var (texture, whole) = sprite.For(material);
        // Borders that don't fit share the room they have.
        float wide = Math.Min(borderScale, rect.Width / Math.Max(border.Left + border.Right, 1e-3f));
        float high = Math.Min(borderScale, rect.Height / Math.Max(border.Bottom + border.Top, 1e-3f));
        Span<float> x = [0, border.Left * wide, rect.Width - border.Right * wide, rect.Width];
        Span<float> y = [0, border.Bottom * high, rect.Height - border.Top * high, rect.Height];
        Span<float> u = [0, border.Left / sprite.Rect.Width, 1 - border.Right / sprite.Rect.Width, 1];
        Span<float> v = [0, border.Bottom / sprite.Rect.Height, 1 - border.Top / sprite.Rect.Height, 1];
        uint packed = Vertex.Pack(color);
        bool isNarrow = IsSqueezed(x, u, sprite.Rect.Width * borderScale, out float share) && center;
        // Where one border's pattern gives way to the other's.
        float from = x[1] + (x[2] - x[1]) / 3,
            to = x[2] - (x[2] - x[1]) / 3;
        Span<Line> columns = isNarrow
            ?
            [
                new(0, 0, packed),
                new(from, u[1] + share / 3, packed),
                new(to, u[1] + share * 2 / 3, packed & COVER, IsEnd: true),
                // Adds light without covering, so that shadows keep their depth.
                new(from, u[2] - share * 2 / 3, 0),
                new(to, u[2] - share / 3, packed & ~COVER, IsEnd: true),
                new(to, u[2] - share / 3, packed),
                new(x[3], 1, packed, IsEnd: true),
            ]
            : [new(x[0], u[0], packed), new(x[1], u[1], packed), new(x[2], u[2], packed), new(x[3], u[3], packed, IsEnd: true)];
        if (IsSqueezed(y, v, sprite.Rect.Height * borderScale, out share) && center)
        {
            y[1] = y[2] = (y[1] + y[2]) / 2;
            v[1] += share / 2;
            v[2] -= share / 2;
        }

        int quads = center ? 3 * (isNarrow ? 4 : 3) : 8;
        batch.Shape(texture, material, 4 * columns.Length, 6 * quads, out var vertices, out var indices, out int first);
        for (int row = 0, i = 0; row < 4; row++)
            foreach (var column in columns)
                vertices[i++] = new Vertex(
                    Vector3.Transform(new Vector3(rect.X + column.Place, rect.Y + y[row], 0), world),
                    whole.At(column.Share, v[row]),
                    column.Color,
                    new Vector2(column.Place / rect.Width, y[row] / rect.Height)
                );

        for (int row = 0, i = 0; row < 3; row++)
        for (int column = 0; column < columns.Length; column++)
        {
            if (columns[column].IsEnd || !center && row == 1 && column == 1)
                continue;
            int corner = first + row * columns.Length + column;
            Batch.QuadIndices(indices[i..], corner, corner + 1, corner + 1 + columns.Length, corner + columns.Length);
            i += 6;
        }
    }

    /// <summary>The bits of a vertex's colour with which it covers what lies behind.</summary>
    const uint COVER = 0xFF000000;

    /// <summary>A vertical line of a nine-slice: where it stands, which share of the sprite lies there, and in what colour.</summary>
    readonly record struct Line(float Place, float Share, uint Color, bool IsEnd = false);

    /// <summary>
    /// A middle squeezed to less than half its size would be read from a coarse mipmap and show as a blurred line across the
    /// picture. Instead both borders continue into it at their own scale.
    /// </summary>
    /// <param name="share">How much of the sprite the room between the borders then shows.</param>
    static bool IsSqueezed(Span<float> places, Span<float> shares, float spriteSize, out float share)
    {
        float room = places[2] - places[1];
        share = room / spriteSize;
        return room > 0 && share < (shares[2] - shares[1]) / 2;
    }

    /// <summary>Repeats the sprite at a size of its own, from the lower left corner.</summary>
    public static void Tiled(
        this Batch batch,
        Sprite sprite,
        in Matrix4x4 world,
        Rect rect,
        Vector2 tile,
        Color color,
        Material? material = null
    )
    {
        if (tile.X < 1e-3f || tile.Y < 1e-3f || rect.Width * rect.Height / (tile.X * tile.Y) > 10_000)
            return;
        uint packed = Vertex.Pack(color);
        var (texture, whole) = sprite.For(material);
        for (float y = 0; y < rect.Height; y += tile.Y)
        for (float x = 0; x < rect.Width; x += tile.X)
        {
            float width = Math.Min(tile.X, rect.Width - x),
                height = Math.Min(tile.Y, rect.Height - y);
            var uv = Rect.FromCorners(whole.Min, whole.At(width / tile.X, height / tile.Y));
            batch.Quad(
                texture,
                material,
                world,
                new Rect(rect.X + x, rect.Y + y, width, height),
                uv,
                packed,
                new Rect(x / rect.Width, y / rect.Height, width / rect.Width, height / rect.Height)
            );
        }
    }

    public static void Filled(
        this Batch batch,
        Sprite sprite,
        in Matrix4x4 world,
        Rect rect,
        Fill fill,
        Color color,
        Material? material = null
    )
    {
        float amount = Math.Clamp(fill.Amount, 0, 1);
        if (amount == 0)
            return;
        var (texture, whole) = sprite.For(material);
        if (amount == 1)
            batch.Sprite(sprite, world, rect, color, material);
        else if (fill.Method == FillMethod.Horizontal)
            Part(new Rect(fill.Origin == 0 ? 0 : 1 - amount, 0, amount, 1), world);
        else if (fill.Method == FillMethod.Vertical)
            Part(new Rect(0, fill.Origin == 0 ? 0 : 1 - amount, 1, amount), world);
        else
            Fan(batch, sprite, world, rect, fill with { Amount = amount }, color, material);

        void Part(Rect part, in Matrix4x4 place) =>
            batch.Quad(
                texture,
                material,
                place,
                Rect.FromCorners(rect.At(part.X, part.Y), rect.At(part.Right, part.Top)),
                Rect.FromCorners(whole.At(part.X, part.Y), whole.At(part.Right, part.Top)),
                Vertex.Pack(color),
                part
            );
    }

    static void Fan(Batch batch, Sprite sprite, in Matrix4x4 world, Rect rect, Fill fill, Color color, Material? material)
    {
        // All in quarter turns, counted against the clock from the right.
        var (center, reach, start, sweep) = fill.Method switch
        {
            FillMethod.Radial90 => (Corner(fill.Origin), Vector2.One, fill.Clockwise ? 1f - fill.Origin : -fill.Origin, 1f),
            FillMethod.Radial180 => (
                Edge(fill.Origin),
                fill.Origin % 2 == 0 ? new Vector2(0.5f, 1) : new Vector2(1, 0.5f),
                fill.Origin + (fill.Clockwise ? 2f : 0f),
                2f
            ),
            _ => (new Vector2(0.5f), new Vector2(0.5f), fill.Origin - 1f, 4f),
        };
        float turn = fill.Clockwise ? -1 : 1,
            end = sweep * fill.Amount;

        Span<Vector2> edge = stackalloc Vector2[7];
        int count = 0;
        edge[count++] = On(start);
        // The rectangle's corners lie at odd eighths of a turn, the start at a quarter.
        for (float corner = 0.5f; corner < end; corner++)
            edge[count++] = On(start + turn * corner);
        edge[count++] = On(start + turn * end);

        var (texture, whole) = sprite.For(material);
        batch.Shape(texture, material, count + 1, (count - 1) * 3, out var vertices, out var indices, out int first);
        uint packed = Vertex.Pack(color);
        vertices[0] = At(center, world);
        for (int i = 0; i < count; i++)
            vertices[i + 1] = At(edge[i], world);
        for (int i = 0; i < count - 1; i++)
        {
            indices[i * 3] = (ushort)first;
            indices[i * 3 + 1] = (ushort)(first + i + 1);
            indices[i * 3 + 2] = (ushort)(first + i + 2);
        }

        Vector2 On(float quarters)
        {
            var (sin, cos) = MathF.SinCos(quarters * MathF.PI / 2);
            return center + reach * new Vector2(cos, sin) / Math.Max(Math.Abs(cos), Math.Abs(sin));
        }

        Vertex At(Vector2 part, in Matrix4x4 place) =>
            new(Vector3.Transform(new Vector3(rect.At(part.X, part.Y), 0), place), whole.At(part.X, part.Y), packed, part);
    }

    static Vector2 Corner(int origin) =>
        origin switch
        {
            0 => new(0, 0),
            1 => new(0, 1),
            2 => new(1, 1),
            _ => new(1, 0),
        };

    static Vector2 Edge(int origin) =>
        origin switch
        {
            0 => new(0.5f, 0),
            1 => new(1, 0.5f),
            2 => new(0.5f, 1),
            _ => new(0, 0.5f),
        };

    static Vector2 At(this Rect rect, float x, float y) => new(rect.X + rect.Width * x, rect.Y + rect.Height * y);
}
