/*
 * Checks that a whole stroke counts as held for one frame, even though the key was recorded as up
 * before it.
 */
namespace Engine.Tests;

public class RawInputTests
{
    [Fact]
    public void A_stroke_shorter_than_a_frame_is_held_for_one_frame()
    {
        var input = new RawInput();
        input.RecordKey(Key.Escape, false);
        input.RecordStroke(Key.Escape);
        input.NextFrame();
        Assert.True(input.IsHeld(Key.Escape));
        input.NextFrame();
        Assert.False(input.IsHeld(Key.Escape));
    }
}
