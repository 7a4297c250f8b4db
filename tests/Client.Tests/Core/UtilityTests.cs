/*
 * Checks the arithmetic of small helpers with worked values: anchors, colours, cut decimals, eases
 * and the depth of background objects. Some rows pass a number outside the enum or unreadable text
 * and hold the fallback result. No stage is needed, as the results are there at once.
 */
using System.Numerics;

namespace Orvane.Tests;

public class UtilityTests
{
    /// <summary>
    /// Half of 4 by 2 is 2 and 1. The z of the size passes through, and an unknown anchor counts as
    /// the middle.
    /// </summary>
    [Theory]
    [InlineData(Anchor.Type.BottomLeft, -2, -1)]
    [InlineData(Anchor.Type.MiddleRight, 2, 0)]
    [InlineData(Anchor.Type.TopCenter, 0, 1)]
    [InlineData((Anchor.Type)13, 0, 0)]
    public void Anchors_lie_half_a_size_from_the_middle(Anchor.Type anchor, float x, float y) =>
        Assert.Equal(new Vector3(x, y, 7), AnchorPositionUtil.CalcAnchorOffset(new Vector3(4, 2, 7), anchor));

    /// <summary>
    /// Eight digits carry the alpha last, where 80 is 128; unreadable text becomes opaque black.
    /// </summary>
    [Theory]
    [InlineData("FF0000", 1, 0, 0, 255)]
    [InlineData("FF000080", 1, 0, 0, 128)]
    [InlineData(" 00FF00 ", 0, 1, 0, 255)]
    [InlineData("zz", 0, 0, 0, 255)]
    public void Colours_are_read_from_hexadecimal(string text, float r, float g, float b, float alpha) =>
        Assert.Equal(new Color(r, g, b, alpha / 255), ColorUtils.GetRGBAColor(text));

    [Theory]
    [InlineData(1.239f, 2, 1.23f)]
    [InlineData(-1.239f, 2, -1.23f)]
    public void Decimals_are_cut_toward_zero(float value, int digits, float cut) => Assert.Equal(cut, value.ToRoundDown(digits));

    [Theory]
    [InlineData(EaseType.Linear, 0.3f, 0.3f)]
    [InlineData(EaseType.QuinticIn, 0.5f, 0.03125f)]
    [InlineData(EaseType.BounceInOut, 1, 1)]
    [InlineData((EaseType)31, 0.3f, 0.3f)]
    public void Stored_eases_have_their_equations(EaseType type, float ratio, float result) =>
        Assert.Equal(result, TweenUtil.CalcRatio(type, ratio));

    [Fact]
    public void What_stands_lower_is_nearer()
    {
        Assert.Equal((-2, 0.5f), (BackgroundObjectUtil.ConvertObjectPositionZ(-250), BackgroundObjectUtil.ConvertObjectPositionZ(0)));
        var thing = new GameObject("thing");
        var sprite = thing.Add<SpriteRenderer>();
        sprite.Sprite = new Sprite("s", new Texture(2, 2, new byte[16]));
        sprite.Size = new Vector2(2, 4);
        thing.Transform.LocalPosition = new Vector3(1, 10, 0);
        // The lower edge decides: 10 less half the height of 4 is 8, and 0.5 + 8 / 100 is 0.58.
        Assert.Equal(new Vector3(1, 10, 0.58f), BackgroundObjectUtil.ConvertSpriteObjectPosition(thing));
    }
}
