using System.Numerics;

namespace Engine;

/// <summary>A key that was struck or repeated, or else a character that was typed. The halves of a surrogate pair come one by one.</summary>
public readonly record struct Stroke(Key? Key, char Character = default);

/// <summary>
/// What mouse and keys did since the last frame. The window records, and so may a script that plays the game;
/// <see cref="NextFrame"/> hands it out. A press and a release recorded together come in two frames.
/// </summary>
public sealed class RawInput
{
    readonly Queue<(Vector2 Place, bool Down)> buttonChanges = new();
    readonly HashSet<Key> heldKeys = [];
    readonly List<Stroke> recordedStrokes = [];
    Stroke[] strokes = [];
    Vector2 recordedPlace;
    float recordedWheel;
    bool recordedDown;

    /// <summary>Place of the pointer on the screen of 720 x 1280, from its lower left corner.</summary>
    public Vector2 Position { get; private set; }

    public bool IsDown { get; private set; }
    public bool Pressed { get; private set; }
    public bool Released { get; private set; }

    /// <summary>Steps of the wheel, positive away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>False while another window has the keyboard; a held press is then cancelled.</summary>
    public bool HasFocus { get; set; } = true;

    /// <summary>The keys and characters of this frame, in order.</summary>
    public ReadOnlySpan<Stroke> Strokes => strokes;

    /// <summary>A stroke that was over before the frame began counts for this one frame.</summary>
    public bool IsHeld(Key key) => heldKeys.Contains(key) || Strokes.Contains(new Stroke(key));

    public void RecordMove(Vector2 place) => recordedPlace = place;

    public void RecordWheel(float steps) => recordedWheel += steps;

    public void RecordButton(bool down)
    {
        if (down == recordedDown)
            return;
        recordedDown = down;
        buttonChanges.Enqueue((recordedPlace, down));
    }

    public void RecordKey(Key key, bool held)
    {
        if (held)
            heldKeys.Add(key);
        else
            heldKeys.Remove(key);
    }

    public void ReleaseKeys() => heldKeys.Clear();

    public void RecordStroke(Key key) => recordedStrokes.Add(new Stroke(key));

    public void RecordText(ReadOnlySpan<char> characters)
    {
        foreach (char character in characters)
            recordedStrokes.Add(new Stroke(null, character));
    }

    public void NextFrame()
    {
        Pressed = Released = false;
        Position = recordedPlace;
        if (buttonChanges.TryDequeue(out var change))
        {
            (Position, IsDown) = change;
            (Pressed, Released) = (change.Down, !change.Down);
        }
        (Wheel, recordedWheel) = (recordedWheel, 0);
        strokes = recordedStrokes.Count == 0 ? [] : [.. recordedStrokes];
        recordedStrokes.Clear();
    }
}
