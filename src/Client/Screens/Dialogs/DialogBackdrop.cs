using Orvane.UI;

namespace Orvane.Manager;

/// <summary>What is behind ordinary dialogs: a blurred snapshot of the screen, taken once per opening into one of four textures.</summary>
sealed class DialogBackdrop
{
    const float NON_CAPTURED_BG_ALPHA = 0.66f;

    readonly RenderTarget[] dialogBGStack =
    [
        .. Enumerable.Range(0, 4).Select(_ => new RenderTarget((int)SystemDefine.CANVAS_WIDTH / 4, (int)SystemDefine.CANVAS_HEIGHT / 4)),
    ];

    readonly DialogMask mask = new();
    readonly List<Canvas> disabledCanvases = [];
    List<Canvas>? paneCanvases;
    GameObject? interval;
    int currentDialogBGIndex;

    /// <summary>Over a view, the next drawn frame is copied and blurred; without one the snapshot is a shade through which the screen shows.</summary>
    public void Capture(ViewBase? view, Camera? camera)
    {
        var pane = view?.PaneManager?.CurrentPane.Alive();
        // The snapshot that stayed on the screen serves the next dialog, too.
        bool isKept = interval.Alive()?.Transform.Children.Count > 0;
        if (!isKept && camera?.GameObject.Get<ScreenShot>() is { } shot)
        {
            shot.CapturedImage = dialogBGStack[currentDialogBGIndex];
            if (view != null)
                shot.Capture(ScreenShot.Type.FreezeWithBlur);
            else
                shot.ClearScreenShot(Theme.Shade.WithAlpha(NON_CAPTURED_BG_ALPHA));
        }
        paneCanvases = pane?.AllInChildren<Canvas>();
        currentDialogBGIndex = Math.Min(currentDialogBGIndex + 1, dialogBGStack.Length - 1);
    }

    public void StepBack()
    {
        currentDialogBGIndex = Math.Max(currentDialogBGIndex - 1, 0);
        // Or they would keep the pane's pictures in memory when the scene has changed.
        if (currentDialogBGIndex == 0)
            paneCanvases = null;
    }

    /// <summary>Puts the dialog's snapshot behind it. What an opaque snapshot covers is not drawn.</summary>
    /// <param name="newerSnapshots">How many were taken since, for dialogs that are not visible yet.</param>
    public void Show(DialogBase front, int newerSnapshots, IEnumerable<DialogBase> covered)
    {
        EnableCanvases();
        mask.Place(front, dialogBGStack[Math.Max(currentDialogBGIndex - 1 - newerSnapshots, 0)]);
        if (paneCanvases == null)
            return;
        foreach (var canvas in paneCanvases.Concat(covered.Select(dialog => dialog.Canvas)))
            if (canvas.IsAlive() && canvas.Enabled)
            {
                canvas.Enabled = false;
                disabledCanvases.Add(canvas);
            }
    }

    /// <summary>Dims the live screen behind the dialog; without a dialog, removes the backdrop.</summary>
    public void ShowPlain(DialogBase? front)
    {
        if (front == null && interval.IsAlive())
        {
            mask.Keep(interval);
            return;
        }
        EnableCanvases();
        mask.Place(front, picture: null);
    }

    /// <summary>Leaves the last snapshot in this view between two dialogs. Null ends that.</summary>
    public void KeepIn(GameObject? view)
    {
        interval.Alive()?.Destroy();
        interval = null;
        if (view == null)
            return;
        var canvas = GameObject.Ui("Interval").Add<Canvas>();
        (canvas.SortingLayer, canvas.SortingOrder) = (SortingLayer.Dialog, SystemDefine.CANVAS_SORTING_LAYER);
        (canvas.PlaneDistance, canvas.Camera) = (SystemDefine.CANVAS_PLANE_DISTANCE, CameraUtil.UICamera);
        interval = canvas.GameObject.SetParent(view, false);
        interval.Layer = Layer.Dialog;
        canvas.SortsItself = true;
    }

    void EnableCanvases()
    {
        foreach (var canvas in disabledCanvases)
            canvas.Alive()?.Enabled = true;
        disabledCanvases.Clear();
    }
}
