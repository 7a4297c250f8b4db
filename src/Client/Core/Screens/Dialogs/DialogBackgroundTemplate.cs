/*
 * Builds the mask that DialogBackdrop loads by this path; its RawImage and DialogBackground must
 * both sit on the root.
 */
using Orvane.UI;

namespace Orvane;

static class DialogBackgroundTemplate
{
    [Template("Prefab/Dialog/DialogBG")]
    static GameObject Build()
    {
        var root = GameObject.Ui("DialogBG");
        var picture = root.Add<RawImage>().Filling();
        picture.Color = Theme.CreamFaded;
        var background = root.Add<DialogBackground>();
        background.touchArea = root.Add<StandardButton>();
        return root;
    }
}
