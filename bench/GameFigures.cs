/*
 * Sets up a headless window and manual time, then times frames of an empty scene and the copying
 * of a large dialog. EmptyGame has to run first, while Copy has not yet put anything into the
 * scene.
 */
using Engine;
using Orvane.UI;

namespace Bench;

/// <summary>The empty game, and a dialog that is copied, without a window.</summary>
static class GameFigures
{
    public static void Run()
    {
        Display.Window = new HeadlessWindow();
        Time.IsManual = true;
        EmptyGame();
        Copy();
    }

    static void EmptyGame()
    {
        const int frames = 6000;
        var timing = Timing.OfCpu(frames, () => FrameLoop.Run(Time.STEP));
        Figure.MedianAtMost("a frame of the empty game without a window", timing, Time.STEP * 1000 / 50);
    }

    static void Copy()
    {
        var lines = new List<UiPart>();
        // Rows are added whole, so the count can pass 190 by part of a row; the window around them
        // adds the rest.
        while (lines.Sum(part => part.Object!.AllInChildren<RectTransform>(true).Count) < 190)
            lines.Add(Row.Item(out _, Skin.Gift.Make(), Label.Heading("灯まつり").Growing(), PriceLabel.Make(Skin.Aurum, 1200)));
        var dialog = Frame.Window("見本", [.. lines]).GameObject;
        Figure.MedianAtMost("a dialog of 200 objects is copied and activated", Timing.OfCpu(100, () => GameObject.Instantiate(dialog)), 1);
        // The timed action leaves its hundred copies alive, and this clears them away.
        FrameLoop.Reset();
    }
}
