using System.Collections;

namespace Engine;

/// <summary>Waits for whoever taps a presentation away: he goes on for a moment after something has come that such a tap would press.</summary>
public static class TapPause
{
    /// <summary>After so many seconds, a tap is meant for what has come meanwhile.</summary>
    public const float REACTION = 0.6f;

    /// <summary>
    /// Ends once there was neither a tap nor the back key for so many seconds, or when it has lasted too long to be meant for what stood
    /// there before.
    /// </summary>
    public static IEnumerator Await(float seconds = REACTION, float longest = 4)
    {
        float quiet = 0,
            all = 0;
        while (quiet < seconds && all < longest)
        {
            yield return null;
            quiet = Pointer.Pressed || Keyboard.IsHeld(Key.Escape) ? 0 : quiet + Time.UnscaledDelta;
            all += Time.UnscaledDelta;
        }
    }
}
