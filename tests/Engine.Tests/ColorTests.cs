/*
 * Reads hex colours of six or eight digits, with or without a hash, and checks that refused text
 * yields white.
 */
namespace Engine.Tests;

public class ColorTests
{
    /// <summary>
    /// Two digits make a channel: 80 is 128 / 255, about 0.5.
    /// </summary>
    [Theory]
    [InlineData("FF8000", true, 1f, 0.5f, 1f)]
    [InlineData("#ff800080", true, 1f, 0.5f, 0.5f)]
    [InlineData("ff80", false, 1f, 1f, 1f)]
    [InlineData("gg8000", false, 1f, 1f, 1f)]
    public void Hex_text_is_read_or_refused(string text, bool read, float r, float g, float a)
    {
        Assert.Equal(read, Color.TryParse(text, out var color));
        Assert.Equal(r, color.R, 0.01f);
        Assert.Equal(g, color.G, 0.01f);
        Assert.Equal(a, color.A, 0.01f);
    }
}
