/*
 * Registers itself as the system's receiver of the back key, counts the actions it is asked for,
 * and holds Escape for different times.
 */
using Engine.Tests;
using Orvane.Manager;

namespace Orvane.Tests;

public sealed class BackActionManagerTests : IDisposable, IBackable
{
    readonly Stage stage = new();
    int actions;

    public BackActionManagerTests()
    {
        BackActionManager.I.RegisterSystem(this);
        stage.Frames();
    }

    public void Dispose()
    {
        BackActionManager.Unload();
        stage.Dispose();
    }

    public Action? OnBack() => () => actions++;

    /// <summary>
    /// The key acts once when pressed and repeats only after half a second, so 0.45 seconds give 1
    /// action and 0.75 give 4.
    /// </summary>
    [Theory]
    [InlineData(0.02f, 1), InlineData(0.13f, 1), InlineData(0.45f, 1), InlineData(0.75f, 4)]
    public void A_held_key_acts_at_once_and_repeats_after_half_a_second(float seconds, int times)
    {
        // The second press must bring the same number again, so the delay starts anew with each
        // press.
        for (int press = 1; press <= 2; press++)
        {
            Display.Window.Input.RecordKey(Key.Escape, true);
            stage.Advance(seconds);
            Display.Window.Input.RecordKey(Key.Escape, false);
            stage.Frames(2);
            Assert.Equal(press * times, actions);
        }
    }
}
