using System.Collections;
using System.Numerics;

namespace Orvane.Play;

/// <summary>Base of the steps that touch a target. It waits until a touch would reach the target.</summary>
public abstract class TouchStep : Step
{
    /// <summary>Buttons ignore a press that follows the last one too closely.</summary>
    protected const float PAUSE = 0.12f;

    protected static RawInput Input => Display.Window.Input;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        yield return Wait.UnscaledSeconds(PAUSE);
        Vector2? place;
        while ((place = Find(line.Word(0), driver)) == null)
            yield return null;
        // An object that was created in this frame takes input from the next one on.
        yield return null;
        yield return Touch(line, place.Value);
    }

    protected virtual IEnumerator Touch(ScriptLine line, Vector2 place)
    {
        Input.RecordMove(place);
        Input.RecordButton(true);
        yield return null;
        yield return Hold(line, place);
        Input.RecordButton(false);
        yield return Wait.Frames(2);
    }

    /// <summary>What happens between press and release.</summary>
    protected virtual IEnumerator Hold(ScriptLine line, Vector2 place) => Wait.Frames(2);

    /// <summary>Whether to wait until the control is interactable. Long presses and drags reach disabled controls too.</summary>
    protected virtual bool NeedsInteractable => false;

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
        if (NeedsInteractable && thing.GetInParents<Control>() is { IsInteractable: false })
        {
            driver.Waiting = $"{thing.Name} can't be operated now";
            return null;
        }
        var place = Finder.Reach(thing);
        driver.Waiting =
            place != null ? ""
            : thing.Transform is RectTransform rect && Pointer.Hit(rect.ToScreen() ?? default) is { } cover
                ? $"{thing.Name} is covered by {cover.GameObject.Path}"
            : $"{thing.Name} takes no touches";
        return place;
    }
}

sealed class TapStep : TouchStep
{
    public override string Name => "tap";
    protected override bool NeedsInteractable => true;
}

/// <summary>Taps a place, whatever lies there, and without waiting for it. From the lower left corner of a screen 720 pixels wide.</summary>
sealed class PressStep : TouchStep
{
    public override string Name => "press";
    public override int Needs => 2;

    public override IEnumerator Run(ScriptLine line, Driver driver) => Touch(line, new Vector2(line.Value(0), line.Value(1)));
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

/// <summary>Turns the mouse wheel over a target. Positive values zoom a map in.</summary>
sealed class WheelStep : TouchStep
{
    public override string Name => "wheel";
    public override int Needs => 2;

    protected override IEnumerator Touch(ScriptLine line, Vector2 place)
    {
        Input.RecordMove(place);
        Input.RecordWheel(line.Value(1));
        yield return Wait.Frames(10);
    }
}

/// <summary>Types into the field that has the keyboard focus.</summary>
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

/// <summary>Presses the back key, for two frames or for so many seconds.</summary>
sealed class BackStep : Step
{
    public override string Name => "back";
    public override int Needs => 0;
    public override int Takes => 1;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        Display.Window.Input.RecordKey(Key.Escape, true);
        Display.Window.Input.RecordStroke(Key.Escape);
        yield return line.Arguments.Any() ? Wait.UnscaledSeconds(line.Value(0)) : Wait.Frames(2);
        Display.Window.Input.RecordKey(Key.Escape, false);
        yield return Wait.Frames(2);
    }
}
