/*
 * Checks which component a touch counts for when a dialog lies over the screen. Two Show
 * components poll Hurry in each update and count, one on the ground and one below a dialog. A
 * touch on the ground raises only the first, and a touch on the dialog only the second.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui;

public sealed class HurryTests : IDisposable
{
    sealed class Show : Component
    {
        public int Touches,
            Taps;

        /// <summary>
        /// Counting per update also shows that one press and release is reported in a single frame;
        /// a longer report would count twice.
        /// </summary>
        protected override void OnUpdate()
        {
            Touches += Hurry.IsTouched(this) ? 1 : 0;
            Taps += Hurry.IsTapped(this) ? 1 : 0;
        }
    }

    sealed class Sheet : DialogBase
    {
        public override bool ClosableOnBackgroundTouch => false;
    }

    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_touch_is_meant_for_the_dialog_that_it_meets_or_else_for_the_screen()
    {
        var ground = stage.Show(GameObject.Ui("ground").Add<Image>().Sized(700, 1200));
        var onScreen = ground.GameObject.Add<Show>();
        Touch(ground);
        Assert.Equal((1, 1), (onScreen.Touches, onScreen.Taps));

        var dialog = stage.Show(GameObject.Ui("dialog").Add<Image>().Sized(300, 300));
        dialog.GameObject.Add<Sheet>();
        // This object has no image of its own and belongs to the dialog only through its parent.
        var inDialog = GameObject.Ui("show").Add<Show>();
        inDialog.GameObject.SetParent(dialog.GameObject, false);
        stage.Frames();
        Touch(dialog);
        Assert.Equal((1, 1, 1, 1), (onScreen.Touches, onScreen.Taps, inDialog.Touches, inDialog.Taps));
    }

    void Touch(Component target)
    {
        stage.Press(target);
        stage.Release();
    }
}
