using System.Collections;
using System.Numerics;

namespace Orvane.Play;

/// <summary>A step that puts the finger on something.</summary>
public abstract class TouchStep : Step
{
    /// <summary>A press right after the last one would not count as a new one.</summary>
    const float PAUSE = 0.12f;

    protected static RawInput Input => Display.Window.Input;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        yield return Wait.UnscaledSeconds(PAUSE);
        Vector2? place;
        while ((place = Find(line.Word(0), driver)) == null)
            yield return null;
        // What has come in this very frame answers from the next one on.
        yield return null;
        Input.RecordMove(place.Value);
        Input.RecordButton(true);
        yield return null;
        yield return Hold(line, place.Value);
        Input.RecordButton(false);
        yield return Wait.Frames(2);
    }

    protected abstract IEnumerator Hold(ScriptLine line, Vector2 place);

    /// <summary>A long press and a drag reach greyed controls, too.</summary>
    protected virtual bool NeedsAnswer => false;

    Vector2? Find(Word word, Driver driver)
    {
        foreach (var obstacle in Finder.Obstacles)
            if (obstacle() is { } reason)
            {
                driver.Waiting = reason;
                return null;
            }
        if (Finder.Find(word) is not { } thing)
        {
            driver.Waiting = $"{word.Text} is not on the screen";
            return null;
        }
        if (NeedsAnswer && thing.GetInParents<Control>() is { IsInteractable: false })
        {
            driver.Waiting = $"{thing.Name} can't be operated now";
            return null;
        }
        var place = Finder.Reach(thing);
        driver.Waiting = place != null ? ""
            : Pointer.Hit(thing.Rect.ToScreen() ?? default) is { } cover ? $"{thing.Name} is covered by {cover.GameObject.Path}" : $"{thing.Name} takes no touches";
        return place;
    }
}

sealed class TapStep : TouchStep
{
    public override string Name => "tap";
    protected override bool NeedsAnswer => true;
    protected override IEnumerator Hold(ScriptLine line, Vector2 place) => Wait.Frames(2);
}

sealed class HoldStep : TouchStep
{
    public override string Name => "hold";
    public override int Needs => 2;
    protected override IEnumerator Hold(ScriptLine line, Vector2 place) => Wait.UnscaledSeconds(line.Value(1));
}

sealed class DragStep : TouchStep
{
    const int FRAMES = 15;

    public override string Name => "drag";
    public override int Needs => 3;

    protected override IEnumerator Hold(ScriptLine line, Vector2 place)
    {
        var way = new Vector2(line.Value(1), line.Value(2));
        for (int i = 1; i <= FRAMES; i++)
        {
            Input.RecordMove(place + way * i / FRAMES);
            yield return null;
        }
    }
}

/// <summary>Types into the field that has the keyboard.</summary>
sealed class TypeStep : Step
{
    public override string Name => "type";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Waiting = "no text field has the keyboard; tap one first";
        while (InputField.Focused == null)
            yield return null;
        Display.Window.Input.RecordText(line.Text(0));
        yield return Wait.Frames(2);
    }
}

sealed class BackStep : Step
{
    public override string Name => "back";
    public override int Needs => 0;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        Display.Window.Input.RecordKey(Key.Escape, true);
        Display.Window.Input.RecordStroke(Key.Escape);
        yield return Wait.Frames(2);
        Display.Window.Input.RecordKey(Key.Escape, false);
        yield return Wait.Frames(2);
    }
}
