using System.Collections;
using Orvane.Manager;

namespace Orvane.Dojo;

static class Cues
{
    /// <summary>A task that plays sound effects at their seconds, counted from its start.</summary>
    public static IEnumerator Play(params (float At, string Name)[] cues)
    {
        float now = 0;
        foreach (var (at, name) in cues)
        {
            yield return Wait.Seconds(at - now);
            now = at;
            MediaManager.I.PlaySE(name);
        }
    }
}
