using System.Numerics;
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>
/// Takes the second half of a double click on a dialog that the first half has closed. It would press what lay behind, or what has come
/// in its place. Belongs to no view, so that it covers all of them and keeps none in memory.
/// </summary>
sealed class DoubleClickGuard
{
    TouchGuard? cover;

    /// <summary>Before a dialog opens. One also closes when the game ends, and then nothing can be made any more.</summary>
    public void Prepare()
    {
        if (cover.IsAlive())
            return;
        var canvas = GameObject.Ui("ClosedDialog").Add<Canvas>();
        canvas.SortingLayer = SortingLayer.Dialog;
        LoadingViewManager.I.Adopt(canvas.GameObject);
        cover = ScreenTouch.Over<TouchGuard>(canvas.GameObject);
        cover.IsOpen = true;
    }

    /// <param name="press">The one that has closed the dialog.</param>
    public void Begin((Vector2 Place, double At) press) => cover.Alive()?.Origin = press;
}
