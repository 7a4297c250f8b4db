using Orvane.UI;

namespace Orvane.Manager;

/// <summary>Takes the second half of a double click on a dialog that the first half has closed. It would press what lay behind.</summary>
sealed class DoubleClickGuard
{
    Canvas? canvas;

    /// <summary>Lies above the view and the dialogs that are still open. What opens from now on has a guard of its own.</summary>
    public void Place(GameObject view, int sortingOrder)
    {
        if (!canvas.IsAlive())
        {
            canvas = DialogBackdrop.MakeCanvas("ClosedDialog", view).Sized(Canvas.Width, Canvas.Height);
            EarlyTouch.Over(canvas.GameObject).IsOpen = true;
        }
        canvas.GameObject.SetParent(view, false);
        canvas.SortingOrder = sortingOrder;
        // The touch that has led here is noted when the guard is switched on.
        canvas.GameObject.SetActive(false);
        canvas.GameObject.SetActive(true);
    }
}
