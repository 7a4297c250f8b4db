/*
 * Fills the smaller copies of a picture and checks their sizes and colours. RoomFor gives one
 * buffer with room for the original and its copies, the test writes the original at its beginning,
 * and Fill puts the copies behind it.
 */
namespace Engine.Tests;

public class MipmapTests
{
    /// <summary>
    /// Halves are rounded down but not below 1, so 7x5 gives 3x2 and then 1x1.
    /// </summary>
    [Theory]
    [InlineData(256, 64, "128x32 64x16 32x8 16x4 8x2 4x1 2x1 1x1")]
    [InlineData(7, 5, "3x2 1x1")]
    [InlineData(1, 3, "1x1")]
    public void Each_copy_is_half_as_large_and_keeps_an_even_colour(int width, int height, string copies)
    {
        using var pixels = Mipmaps.RoomFor(width, height);
        for (int i = 0; i < width * height * 4; i++)
            pixels.All[i] = (byte)(40 * (i % 4 + 1));
        Mipmaps.Fill(pixels, width, height);

        var sizes = copies.Split(' ').Select(size => size.Split('x').Select(int.Parse).ToArray()).ToList();
        Assert.Equal(1 + sizes.Count, Mipmaps.CountOf(width, height));
        Assert.Equal(4 * (width * height + sizes.Sum(size => size[0] * size[1])), pixels.All.Length);
        for (int i = 0; i < pixels.All.Length; i++)
            Assert.Equal(40 * (i % 4 + 1), pixels.All[i]);
    }

    [Fact]
    public void A_transparent_neighbour_thins_a_colour_without_darkening_it()
    {
        using var pixels = Mipmaps.RoomFor(2, 2);
        // Premultiplied: two pixels of full red, two without anything.
        byte[] original = [255, 0, 0, 255, 0, 0, 0, 0, 0, 0, 0, 0, 255, 0, 0, 255];
        original.CopyTo(pixels.All);
        Mipmaps.Fill(pixels, 2, 2);
        // The copy begins after 2 * 2 * 4 = 16 bytes. Red and opacity both average 127.5, rounded
        // to 128, so the pixel is still full red, only half as solid.
        Assert.Equal([128, 0, 0, 128], pixels.All[16..].ToArray());
    }
}
