/*
 * Loads equal and different pixels under one name and compares the places that the atlas gives
 * them.
 */
namespace Engine.Tests;

public class AtlasTests
{
    static (AtlasPage, Rect) PlaceOf(byte red)
    {
        Assert.True(new Texture(1, 1, [red, 0, 0, 255]) { Name = "dot" }.IsShared(out var page, out var area));
        return (page, area);
    }

    [Fact]
    public void A_picture_that_is_loaded_again_takes_no_new_room()
    {
        // Both calls make a texture of their own.
        var first = PlaceOf(red: 1);
        Assert.Equal(first, PlaceOf(red: 1));
        Assert.NotEqual(first, PlaceOf(red: 2));
    }
}
