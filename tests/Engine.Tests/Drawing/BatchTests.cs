/*
 * Fills a batch without a window and checks its commands, pages and triangles. The constructor
 * begins the batch, and as xunit makes a new instance for each test case, none sees what another
 * has drawn. The geometry tests add up the triangles of the first page in Area and compare the sum
 * with the surface that should be covered.
 */
using System.Numerics;

namespace Engine.Tests;

public class BatchTests
{
    static readonly Rect square = new(0, 0, 1, 1);
    readonly Batch batch = new();

    public BatchTests() => batch.Begin(Matrix4x4.Identity, new PixelRect(0, 0, 100, 100), 1);

    static Sprite Sprite(int size) => new("", new Texture(size, size, new byte[size * size * 4]));

    [Fact]
    public void Small_pictures_and_texts_are_drawn_at_once_large_ones_by_themselves()
    {
        Sprite icon = Sprite(16),
            other = Sprite(32),
            large = Sprite(256);
        batch.Sprite(icon, Matrix4x4.Identity, square, Color.White);
        batch.Sprite(other, Matrix4x4.Identity, square, Color.White);
        new TextBlock { Text = "体力", Box = new Vector2(100) }.Draw(batch, Matrix4x4.Identity, Vector2.Zero, Color.White);
        // The two small pictures and the glyphs need no change of texture between them, so one
        // command draws all three.
        Assert.Equal(1, batch.Commands.Length);
        batch.Sprite(large, Matrix4x4.Identity, square, Color.White);
        // The icon is small, but another material needs a command of its own: one shared, one for
        // the large picture, one for this.
        batch.Sprite(icon, Matrix4x4.Identity, square, Color.White, new Material("Orvane/GaussBlur"));
        Assert.Equal(3, batch.Commands.Length);
    }

    [Fact]
    public void More_vertices_than_an_index_can_name_go_to_another_page()
    {
        // Four corners each make 80,000 vertices, more than the 65,536 that a 16-bit index can
        // name.
        for (int i = 0; i < 20_000; i++)
            batch.Sprite(Engine.Sprite.White, Matrix4x4.Identity, square, Color.White);
        Assert.Equal(2, batch.UsedPages);
        Assert.Equal(20_000 * 6, batch.Commands.ToArray().Sum(command => command.IndexCount));
    }

    [Theory]
    [InlineData(FillMethod.Radial90)]
    [InlineData(FillMethod.Radial180)]
    [InlineData(FillMethod.Radial360)]
    public void Both_directions_of_a_half_filled_circle_cover_the_whole(FillMethod method)
    {
        for (int origin = 0; origin < 4; origin++)
        {
            // Empties the batch, so that Area counts only the two halves of this origin.
            batch.Begin(Matrix4x4.Identity, new PixelRect(0, 0, 100, 100), 1);
            foreach (bool clockwise in (bool[])[true, false])
                batch.Filled(Engine.Sprite.White, Matrix4x4.Identity, square, new Fill(method, 0.5f, origin, clockwise), Color.White);
            Assert.Equal(1, Area(), 0.001f);
        }
    }

    /// <summary>
    /// The borders take 20 above and 20 below, so a height of 41 leaves 1 for the 60 pixels of the
    /// middle. A row may be left out or show fewer pixels, but the card must still be covered.
    /// </summary>
    [Theory]
    [InlineData(41)]
    [InlineData(60)]
    [InlineData(70)]
    [InlineData(300)]
    public void No_row_of_a_nine_slice_is_squeezed_to_less_than_half(float height)
    {
        var card = new Sprite("", new Texture(300, 100, new byte[300 * 100 * 4])) { Border = new(20) };
        batch.Sliced(card, Matrix4x4.Identity, new Rect(0, 0, 300, height), Color.White);
        Assert.Equal(300 * height, Area(), 0.1f);
        var vertices = batch.Pages[0].Vertices;
        for (int row = 0; row < 3; row++)
        {
            // The vertices lie in rows of four, from the bottom up, so the same corner of the next
            // row is four further on.
            var (lower, upper) = (vertices[row * 4], vertices[row * 4 + 4]);
            float drawn = upper.Position.Y - lower.Position.Y,
                read = Math.Abs(upper.Uv.Y - lower.Uv.Y) * 100;
            Assert.True(drawn == 0 || drawn > read / 2 - 0.01f, $"row {row} draws {read} pixels on {drawn}");
        }
    }

    /// <summary>One side's pattern gives way to the other's without a seam, and together they are neither darker nor more solid.</summary>
    [Fact]
    public void The_sides_of_a_narrow_nine_slice_blend_into_each_other()
    {
        const float WIDTH = 100;
        var card = new Sprite("", new Texture(300, 100, new byte[300 * 100 * 4])) { Border = new(20) };
        batch.Sliced(card, Matrix4x4.Identity, new Rect(0, 0, WIDTH, 100), Color.White);
        // Where the sides overlap, their weights must add up to one. The sum over the lowest byte,
        // a colour channel, and over the highest, the opacity, then equals the plain surface.
        Assert.Equal(WIDTH * 100, Area(vertex => (vertex.Color & 0xFF) / 255f), 0.1f);
        Assert.Equal(WIDTH * 100, Area(vertex => (vertex.Color >> 24) / 255f), 0.1f);
        var page = batch.Pages[0];
        for (int i = 0; i < page.IndexCount; i += 6)
        {
            // The first two indices of a quad are its left and right corners. As many pixels are
            // read as are drawn across, so nothing is squeezed sideways.
            var (left, right) = (page.Vertices[page.Indices[i]], page.Vertices[page.Indices[i + 1]]);
            Assert.Equal(right.Position.X - left.Position.X, (right.Uv.X - left.Uv.X) * 300, 0.01f);
        }
    }

    /// <param name="weight">How much a place counts, if not fully.</param>
    float Area(Func<Vertex, float>? weight = null)
    {
        var page = batch.Pages[0];
        float sum = 0;
        for (int i = 0; i < page.IndexCount; i += 3)
        {
            Vertex a = page.Vertices[page.Indices[i]],
                b = page.Vertices[page.Indices[i + 1]],
                c = page.Vertices[page.Indices[i + 2]];
            // The mean of the three corners is exact for a weight that changes evenly across the
            // triangle.
            float share = weight == null ? 1 : (weight(a) + weight(b) + weight(c)) / 3;
            sum += share * Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() / 2;
        }
        return sum;
    }
}
