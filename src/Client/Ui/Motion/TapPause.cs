using System.Collections;

namespace Orvane.UI;

/// <summary>Whoever taps a presentation away goes on for a while after something has come that such a tap would press.</summary>
public static class TapPause
{
    const float MOST = 3;

    /// <summary>Ends once no touch has begun for so many seconds, and at the latest after three times as long.</summary>
    public static IEnumerator Of(float seconds)
    {
        for (float quiet = 0, all = 0; quiet < seconds && all < MOST * seconds; quiet += Time.UnscaledDelta, all += Time.UnscaledDelta)
        {
            yield return null;
            if (Pointer.Pressed)
                quiet = 0;
        }
    }
}
