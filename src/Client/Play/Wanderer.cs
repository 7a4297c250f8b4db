using System.Collections;
using System.Numerics;

namespace Orvane.Play;

/// <summary>
/// An impatient player who knows no screen. It makes random gestures without waiting for overlays or animations, and prefers
/// the controls that it has touched least, which leads it to screens that it has not seen.
/// </summary>
sealed class Wanderer(Driver driver, Random random, bool withFaults)
{
    const int REPORTED_STEPS = 25,
        STEPS_PER_FAULT = 40;
    const float LONGEST_SILENCE = 60;

    static readonly string[] texts = ["ハル", "a", " ", "0", "<color=red>{0}", "😀", "が\u3099", new('あ', 120)];
    static readonly Key[] keys = [Key.Enter, Key.Backspace, Key.Delete, Key.Left, Key.Home, Key.Tab];
    static readonly string[] faults =
    [
        "server fail * 1 4000",
        "server fail * 1 4000",
        "server drop * 1",
        "server lose * 1",
        "server lose * 3",
        "server delay 1500 * 1",
        "server delay 6000 * 1",
        "server status * 1 503",
        "server garble * 1",
        "server fail * 1 5004",
        "server lose assets 5",
        "server sign-out",
    ];

    readonly Queue<string> lastSteps = [];
    readonly SortedSet<string> screens = new(StringComparer.Ordinal);
    readonly Dictionary<string, int> touchCounts = [];
    int count;
    bool hasPressedControl;

    static RawInput Input => Display.Window.Input;

    public string Report() =>
        $"{count} steps; the last ones:\n  {string.Join("\n  ", lastSteps)}\nscreens seen: {string.Join(", ", screens)}\n";

    public IEnumerator Play(int steps)
    {
        if (withFaults)
            yield return driver.Run("allow \"was not loaded\"");
        double answeredAt = Time.Real;
        while (count < steps)
        {
            count++;
            if (withFaults && random.Next(STEPS_PER_FAULT) == 0)
                yield return driver.Run(Note(Pick(faults)));

            var (front, content) = (Front.Name, Content());
            hasPressedControl = false;
            yield return Gesture();
            yield return Frames(random.Next(10) == 0 ? random.Next(20, 90) : random.Next(1, 8));

            // A clock that ticks by itself is no answer, and neither is a button that is pressed to no effect.
            if (Front.Name != front || hasPressedControl && Content() != content)
                answeredAt = Time.Real;
            else if (Time.Real - answeredAt > LONGEST_SILENCE)
                driver.Fail($"Nothing has answered a touch for {LONGEST_SILENCE} s of game time.");
        }
    }

    IEnumerator Gesture() =>
        random.Next(100) switch
        {
            < 30 when InputField.Focused != null => Type(),
            < 62 => Touch("tap", random.Next(1, 5)),
            < 74 => DoubleTap(),
            < 80 => Touch("hold", random.Next(20, 80)),
            < 90 => Touch("drag", random.Next(2, 15), new Vector2(random.Next(-500, 500), random.Next(-700, 700))),
            < 92 => Wheel(),
            < 94 => Type(),
            _ => Back(),
        };

    IEnumerator Touch(string kind, int frames, Vector2 way = default) => Press(Aim(kind), frames, way);

    IEnumerator DoubleTap()
    {
        var place = Aim("double tap");
        yield return Press(place, 1);
        yield return Frames(random.Next(1, 12));
        yield return Press(place, 1);
    }

    IEnumerator Press(Vector2 place, int frames, Vector2 way = default)
    {
        Input.RecordMove(place);
        Input.RecordButton(true);
        for (int i = 1; i <= frames; i++)
        {
            yield return Frames(1);
            hasPressedControl |= Pointer.Held is { IsInteractable: true };
            Input.RecordMove(place + way * i / frames);
        }
        Input.RecordButton(false);
        yield return Frames(1);
    }

    IEnumerator Wheel()
    {
        Input.RecordMove(Aim("wheel"));
        Input.RecordWheel(random.Next(-5, 6));
        yield break;
    }

    IEnumerator Type()
    {
        var (text, key) = (Pick(texts), Pick(keys));
        Note($"type \"{text[..Math.Min(text.Length, 16)]}\", {key}");
        Input.RecordText(text);
        yield return Frames(1);
        Input.RecordStroke(key);
    }

    IEnumerator Back()
    {
        Note("back");
        Input.RecordKey(Key.Escape, true);
        Input.RecordStroke(Key.Escape);
        yield return Frames(random.Next(1, 10));
        Input.RecordKey(Key.Escape, false);
    }

    /// <summary>A point on something touchable, or now and then any point.</summary>
    Vector2 Aim(string gesture)
    {
        if (random.Next(6) > 0)
            foreach (var (thing, name) in Targets())
                if (Finder.Reach(thing) is { } place)
                {
                    touchCounts[name] = touchCounts.GetValueOrDefault(name) + 1;
                    Note($"{gesture} {thing.Parent?.Name}/{thing.Name} at {Describe(place)}");
                    return place;
                }
        var anywhere = new Vector2(random.Next(Screen.Width), random.Next(Screen.Height));
        Note($"{gesture} at {Describe(anywhere)}");
        return anywhere;
    }

    /// <summary>In random order, weighted towards those touched least. The cells of a list share one name and one count.</summary>
    IEnumerable<(GameObject Thing, string Name)> Targets()
    {
        string front = Front.Name;
        var targets = Scenes
            .FindAll<Component>()
            .Where(part => part is Control { IsLive: true } or HitBox or IDragTarget)
            .Select(part =>
                (Thing: part.GameObject, Name: front + part.GameObject.Path + part.GetInChildren<Text>()?.Value.FirstOrDefault())
            )
            .ToArray();
        random.Shuffle(targets);
        return targets.OrderBy(target => (touchCounts.GetValueOrDefault(target.Name) + 1) * random.NextDouble());
    }

    IEnumerator Frames(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            yield return null;
            foreach (var screen in (Component?[])[Front.View, Front.Pane, Front.Dialog])
                if (screen != null)
                    screens.Add(screen.GetType().Name);
        }
    }

    /// <summary>A hash of the active texts and controls.</summary>
    static int Content()
    {
        var hash = new HashCode();
        foreach (var part in Scenes.FindAll<Component>())
            if (part is Text text)
                hash.Add(text.Value);
            else if (part is Control control)
                hash.Add((control.InstanceId, control.Interactable));
        return hash.ToHashCode();
    }

    string Note(string step)
    {
        lastSteps.Enqueue($"{count}, frame {Time.FrameCount}, {Front.Name}: {step}");
        if (lastSteps.Count > REPORTED_STEPS)
            lastSteps.Dequeue();
        return step;
    }

    /// <summary>From the upper left corner, as in the screen's tree.</summary>
    static string Describe(Vector2 place) => $"{place.X:0},{Screen.Height - place.Y:0}";

    T Pick<T>(T[] choices) => choices[random.Next(choices.Length)];
}
