using System.Collections;
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>A tip that outlives its overlay: loading is often over before it has been read. It takes no touches.</summary>
public sealed partial class LoadingViewManager
{
    const float READING = 6,
        LOW = 82,
        SINK = 0.25f;

    Tips? keptTip;

    /// <summary>The tip leaves with the present scene, if not before.</summary>
    public void KeepTip(Tips tip)
    {
        CloseTip();
        var sheet = GameObject.Ui("KeptTip");
        sheet.Add<Canvas>();
        Staged(sheet).SetParent(GameObject, false);
        tip.Transform.Untouchable();
        tip.GameObject.SetParent(sheet, false);
        tip.Rect.SlideYTo(LOW, SINK).Unscaled();
        keptTip = tip;
        tip.StartTask(CloseWhenRead(tip));
    }

    /// <summary>For whoever needs its place, at the screen's lower edge.</summary>
    public void CloseTip() => keptTip = null;

    IEnumerator CloseWhenRead(Tips tip)
    {
        var scene = Scenes.Active;
        for (
            float elapsed = 0;
            elapsed < READING && keptTip == tip && Scenes.Active == scene && !Pointer.Pressed;
            elapsed += Time.UnscaledDelta
        )
            yield return null;
        yield return tip.CloseTips(null);
        tip.Transform.Parent!.GameObject.Destroy();
    }
}
