using System.Collections;
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>A tip that outlives its overlay: loading is often over before it has been read. It takes no touches.</summary>
public sealed partial class LoadingViewManager
{
    const float READING = 6,
        BELOW_HEADER = 132,
        RISE = 0.4f,
        LEAVE = 0.2f;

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
        // The battle's combatants stand in the lower part of the picture.
        float top = ResolutionUtil.CanvasHeight + SafeAreaCanvas.GetOffSetTop() - BELOW_HEADER;
        tip.Rect.SlideYTo(top - tip.Rect.Height, RISE).Eased(Ease.InOutCubic).Unscaled();
        keptTip = tip;
        tip.StartTask(CloseWhenRead(tip));
    }

    /// <summary>For whoever needs its place, below the battle's header.</summary>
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
        // It fades where it stands: above it the battle's header may have appeared.
        yield return tip.GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, LEAVE).Unscaled();
        tip.Transform.Parent!.GameObject.Destroy();
    }
}
