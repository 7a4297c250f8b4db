using Orvane.UI;

namespace Orvane;

static class DialogBackgroundTemplate
{
    [Template("Prefab/Dialog/DialogBG")]
    static GameObject Build()
    {
        var root = GameObject.Ui("DialogBG");
        root.Add<RawImage>().Sized(Screen.Width, Screen.Height);
        var background = root.Add<DialogBackground>();
        background.touchArea = root.Add<StandardButton>();
        return root;
    }
}
