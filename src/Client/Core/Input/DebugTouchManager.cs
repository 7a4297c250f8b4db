/*
 * Presses a random whole-pixel point of the canvas and lifts it one frame later, with the pending
 * lift kept in one shared field.
 */
using System.Numerics;
using R3;

namespace Orvane;

/// <summary>Taps the screen at random, for monkey testing.</summary>
public static class DebugTouchManager
{
    static IDisposable? release;

    public static void Initialize() { }

    public static void TouchRandom()
    {
        // A press still down is lifted first, so presses and lifts stay paired.
        Toggle(false);
        var input = Display.Window.Input;
        input.RecordMove(
            new Vector2(Randomness.Range(0, (int)SystemDefine.CANVAS_WIDTH), Randomness.Range(0, (int)SystemDefine.CANVAS_HEIGHT))
        );
        input.RecordButton(true);
        release = Observable.NextFrame(FrameStreams.Update).Subscribe(_ => Lift());
    }

    /// <summary>Switching off releases a touch that is still down.</summary>
    public static void Toggle(bool isON)
    {
        // Passing true does nothing here.
        if (!isON && release != null)
            Lift();
    }

    static void Lift()
    {
        release?.Dispose();
        release = null;
        Display.Window.Input.RecordButton(false);
    }
}
