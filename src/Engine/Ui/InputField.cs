using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A text that the player types: a line, or several. What an input method has composed arrives as characters. The text part stands
/// inside the field's window; a line moves with the caret when it is longer than that.
/// </summary>
public sealed class InputField : Control
{
    const float CARET_WIDTH = 3,
        BLINK_SECONDS = 0.5f;

    /// <summary>The field that has the keyboard.</summary>
    public static InputField? Focused { get; private set; }

    public Text? TextPart;

    /// <summary>Shown while nothing is typed.</summary>
    public Text? Placeholder;

    /// <summary>The most characters; 0 is any number.</summary>
    public int Limit;
    public bool DigitsOnly;

    /// <summary>Enter begins a new line instead of ending the typing, and long lines are broken.</summary>
    public bool HasLines;

    /// <summary>
    /// Gets each character as it is typed; halves of a surrogate pair come one by one. Returns what to put in its place, or null to
    /// refuse it.
    /// </summary>
    public Func<char, char?>? Filter { get; set; }

    public Action<string>? Changed { get; set; }

    /// <summary>The player has ended typing: Enter, or a press elsewhere.</summary>
    public Action<string>? Submitted { get; set; }

    /// <summary>The player has ended typing with Enter; follows <see cref="Submitted"/>.</summary>
    public Action? Entered { get; set; }

    [Serialized]
    string value = "";
    int caret;
    float blinkStart,
        textLeft,
        scroll;
    Image? caretPart;

    public bool IsFocused => Focused == this;

    /// <summary>The text. Setting it doesn't ask the filter.</summary>
    public string Value
    {
        get => value;
        set
        {
            caret = (value ?? "").Length;
            Put(value ?? "");
        }
    }

    /// <summary>Gives the field the keyboard.</summary>
    public void Focus()
    {
        if (IsFocused || !IsInteractable)
            return;
        Focused?.Unfocus();
        Focused = this;
        caret = value.Length;
        ShowCaret();
    }

    public void Unfocus()
    {
        if (!IsFocused)
            return;
        Focused = null;
        caretPart?.GameObject.SetActive(false);
        scroll = 0;
        PlaceText();
        Raise(Submitted, value);
    }

    protected internal override void OnEnabled()
    {
        textLeft = TextPart?.Rect.AnchoredPosition.X ?? 0;
        Show();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        if (IsFocused)
            Focused = null;
    }

    protected override void OnPressed(PointerEvent press)
    {
        Focus();
        if (TextPart?.Rect.FromScreen(press.Position) is not { } place)
            return;
        place -= TextPart.Rect.Area.Min;
        int nearest = 0;
        for (int i = 1; i <= TextPart.CharacterCount; i++)
            if (DistanceTo(i) < DistanceTo(nearest))
                nearest = i;
        caret = 0;
        while (nearest-- > 0)
            caret = Next(1);
        ShowCaret();

        // The nearest line counts first, then the nearest place in it.
        float DistanceTo(int character)
        {
            var to = TextPart.Block.PlaceOf(character) - place;
            return MathF.Abs(to.X) + (HasLines ? MathF.Abs(to.Y + TextPart.Size * 0.35f) * 1000 : 0);
        }
    }

    /// <summary>Hands this frame's keys to the field that has the keyboard.</summary>
    internal static void TypeAll(RawInput raw)
    {
        Display.Window.Caret = null;
        if (Focused is not { } field)
            return;
        if (field.IsDoomed || !field.IsInteractable || raw.Pressed && Pointer.Held != field)
        {
            field.Unfocus();
            return;
        }
        if (raw.Strokes.Length > 0)
            field.Take(raw);
        field.Blink();
        if (field.IsFocused && field.caretPart is { } mark)
            Display.Window.Caret = mark.Rect.ToScreen() - new Vector2(0, field.TextPart!.Size * 0.35f);
    }

    void Take(RawInput raw)
    {
        var typed = new StringBuilder();
        foreach (var stroke in raw.Strokes)
        {
            if (stroke.Key is not { } key)
            {
                typed.Append(stroke.Character);
                continue;
            }
            Type(typed.ToString());
            typed.Clear();
            Strike(key, raw);
        }
        Type(typed.ToString());
    }

    void Strike(Key key, RawInput raw)
    {
        switch (key)
        {
            case Key.Left:
                caret = Next(-1);
                break;
            case Key.Right:
                caret = Next(1);
                break;
            case Key.Home:
                caret = 0;
                break;
            case Key.End:
                caret = value.Length;
                break;
            case Key.Backspace when caret > 0:
                int start = Next(-1),
                    end = caret;
                caret = start;
                Put(value.Remove(start, end - start));
                break;
            case Key.Delete when caret < value.Length:
                Put(value.Remove(caret, Next(1) - caret));
                break;
            case Key.V when raw.IsHeld(Key.LeftControl) || raw.IsHeld(Key.RightControl) || raw.IsHeld(Key.LeftCommand):
                Type(Display.Window.Clipboard);
                break;
            case Key.Enter when HasLines:
                Insert("\n");
                return;
            case Key.Enter when IsFocused:
                Unfocus();
                Raise(Entered);
                return;
            default:
                return;
        }
        ShowCaret();
    }

    /// <summary>The neighbouring place for the caret: never inside a surrogate pair.</summary>
    int Next(int step)
    {
        int at = Math.Clamp(caret + step, 0, value.Length);
        return at > 0 && at < value.Length && char.IsLowSurrogate(value[at]) ? at + step : at;
    }

    /// <summary>Whole, since each change lays out the text anew: what is pasted can be long.</summary>
    void Type(string typed)
    {
        var allowed = new StringBuilder(typed.Length);
        foreach (char character in typed)
            if (Allowed(character) is { } passed)
                allowed.Append(passed);
        string taken = allowed.ToString();
        int end = Limit == 0 ? taken.Length : Math.Clamp(Limit - value.Length, 0, taken.Length);
        // Half a surrogate pair is no character.
        if (end > 0 && end < taken.Length && char.IsLowSurrogate(taken[end]))
            end--;
        Insert(taken[..end]);
    }

    char? Allowed(char typed)
    {
        if (char.IsControl(typed) && !(HasLines && typed == '\n') || DigitsOnly && !char.IsAsciiDigit(typed))
            return null;
        if (Filter == null)
            return typed;
        char? allowed = null;
        Guard.Run(this, () => allowed = Filter(typed));
        return allowed;
    }

    void Insert(string typed)
    {
        if (typed == "")
            return;
        var next = value.Insert(caret, typed);
        caret += typed.Length;
        Put(next);
        ShowCaret();
    }

    void Put(string next)
    {
        if (next == value)
            return;
        value = next;
        Show();
        Raise(Changed, value);
    }

    void Show()
    {
        if (TextPart != null)
        {
            TextPart.HasTags = false;
            TextPart.Wraps = HasLines;
            TextPart.FillsLines = true;
            TextPart.Value = value;
        }
        Placeholder?.GameObject.SetActive(value.Length == 0);
        if (IsFocused)
            ShowCaret();
    }

    void ShowCaret()
    {
        if (TextPart == null || !IsFocused)
            return;
        if (caretPart == null)
        {
            caretPart = GameObject.Ui("Caret").Add<Image>();
            caretPart.IsTarget = false;
            caretPart.Color = TextPart.Color;
            caretPart.GameObject.Layer = GameObject.Layer;
            caretPart.GameObject.SetParent(TextPart.GameObject, false);
        }
        blinkStart = (float)Time.UnscaledNow;
        caretPart.GameObject.SetActive(true);
        int characters = 0;
        for (int i = 0; i < caret; i++)
            if (!char.IsLowSurrogate(value[i]))
                characters++;
        var place = TextPart.Block.PlaceOf(characters);
        float x = place.X,
            room = (TextPart.Rect.Parent as RectTransform)?.Size.X ?? TextPart.Rect.Size.X;
        room -= 2 * MathF.Abs(textLeft);
        scroll = HasLines ? 0 : Math.Clamp(scroll, MathF.Max(0, x + CARET_WIDTH - room), x);
        PlaceText();
        float anchor = HasLines ? 0 : 0.5f;
        caretPart.Rect.Hang(0, anchor, x, HasLines ? place.Y - TextPart.Size * 0.2f : 0, CARET_WIDTH, TextPart.Size * 1.1f);
    }

    void PlaceText()
    {
        if (TextPart != null)
            TextPart.Rect.AnchoredPosition = TextPart.Rect.AnchoredPosition with { X = textLeft - scroll };
    }

    void Blink() => caretPart?.GameObject.SetActive((Time.UnscaledNow - blinkStart) % (2 * BLINK_SECONDS) < BLINK_SECONDS);

    internal static void Reset() => Focused = null;
}
