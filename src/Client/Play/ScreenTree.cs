/*
 * Walks down from each outermost canvas and writes one line for each canvas, control, text or
 * scroll rect it meets, giving the driver a picture of the screen for its failure report.
 */
using System.Globalization;
using System.Text;

namespace Orvane.Play;

/// <summary>Dumps the UI as text: names, texts, rectangles measured from the upper left corner, and what is hidden.</summary>
public static class ScreenTree
{
    public static string Write()
    {
        var text = new StringBuilder();
        // Nested canvases are skipped here because the walk reaches them through their parents;
        // starting from them too would list them twice.
        foreach (var canvas in Scenes.FindAll<Canvas>(inactiveToo: true))
            if (canvas.Outer == null)
                Write(canvas.GameObject, 0, text);
        return text.ToString();
    }

    static void Write(GameObject thing, int depth, StringBuilder text)
    {
        var label = thing.Get<Text>();
        bool isListed = thing.Get<Canvas>() != null || thing.Get<Control>() != null || label != null || thing.Get<ScrollRect>() != null;
        if (isListed)
        {
            bool isHidden = !thing.IsActive || thing.Get<Canvas>() is { IsLive: false };
            var name = new string(' ', depth * 2) + thing.Name + (label == null ? "" : $" \"{Finder.Plain(label)}\"");
            text.Append(name.PadRight(48)).Append(' ').AppendLine(isHidden ? "hidden" : Place(thing));
            if (isHidden)
                return;
            depth++;
        }
        // Below an unlisted object the depth is unchanged, so indentation counts listed ancestors
        // only.
        foreach (var child in thing.Transform.Children)
            Write(child.GameObject, depth, text);
    }

    static string Place(GameObject thing)
    {
        if (thing.Transform is not RectTransform rect || rect.ToScreen() is not { } middle)
            return "without a camera";
        var size = rect.Size;
        string state = thing.Get<Control>() is { IsInteractable: false } ? "  off" : "";
        // Screen points count up from the bottom, hence the flip: on a screen 1000 high, a 100x40
        // object centred at 200,900 gives "150,80  100x40".
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{middle.X - size.X / 2:0},{Screen.Height - middle.Y - size.Y / 2:0}  {size.X:0}x{size.Y:0}{state}"
        );
    }
}
