using System.Numerics;

namespace Orvane;

/// <summary>
/// A window of the device or of another program: the store, a sign-in, a permission. It slides up above everything that the game
/// draws, takes all input, and uses none of the game's theme or controls. It is answered exactly once.
/// </summary>
public abstract class OutsideSheet : Component
{
    const int CAMERA_DEPTH = 2000;
    const float SLIDE_SECONDS = 0.25f,
        BAR_HEIGHT = 76;

    /// <summary>Some take real money, so taps that go on with an earlier one are lost at longer pauses, and for longer, than in the game.</summary>
    const float PAUSE = 0.7f,
        LONGEST = 3;

    /// <summary>Nobody answers sooner. A touch before that is meant for what lay there, and so are those that go on with it.</summary>
    const float SIGHT = 0.45f;

    protected const float WIDTH = Canvas.Width,
        MARGIN = 40,
        INNER = WIDTH - 2 * MARGIN,
        HALF = (INNER - 16) / 2,
        RIGHT_HALF = WIDTH - MARGIN - HALF,
        BUTTON_HEIGHT = 88;

    protected static readonly Color ink = Color.Hex(0x1F2933),
        faint = Color.Hex(0x66727F),
        rule = Color.Hex(0xE1E6EB),
        accent = Color.Hex(0x1F6FD6);

    Action? onDismiss;
    TouchGuard touchGuard = null!;
    float age;
    bool wasBackHeld;

    public static bool IsAnyOpen => Scenes.Find<OutsideSheet>() != null;

    /// <summary>The white sheet that the content goes on.</summary>
    protected GameObject Panel { get; private set; } = null!;

    /// <param name="onDismiss">The answer that the back key gives.</param>
    protected static T Open<T>(string program, string subject, float height, Action onDismiss)
        where T : OutsideSheet, new()
    {
        var root = new GameObject(typeof(T).Name);
        var camera = root.Add<Camera>();
        (camera.Clear, camera.Depth, camera.Layers) = (ClearMode.Nothing, CAMERA_DEPTH, Layer.Outside);
        var sheet = root.Add<T>();
        sheet.onDismiss = onDismiss;

        var screen = GameObject.Ui("Screen").SetParent(root, false);
        screen.Layer = Layer.Outside;
        screen.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        screen.Add<Canvas>().Camera = camera;
        Box(screen, "Shade", 0, 0, 0, 0, Color.Black.WithAlpha(0.55f)).Rect.Stretch();

        var panel = sheet.Panel = Box(screen, "Sheet", 0, 0, WIDTH, height, Color.White);
        panel.Rect.AnchorMin = panel.Rect.AnchorMax = panel.Rect.Pivot = new Vector2(0.5f, 0);
        // Taps that are still meant for the game must not answer.
        var guard = Box(screen, "TouchGuard", 0, 0, 0, 0, Color.Black.WithAlpha(0));
        guard.Rect.Stretch();
        sheet.touchGuard = guard.Add<TouchGuard>();
        (sheet.touchGuard.Lost, sheet.touchGuard.Pause, sheet.touchGuard.Longest) = (FollowingTaps.Near, PAUSE, LONGEST);
        sheet.Slide();
        Box(panel, "Bar", 0, 0, WIDTH, BAR_HEIGHT, ink);
        sheet.Write(program, 0, BAR_HEIGHT, 28, Color.White);
        sheet.Write(subject, 0, BAR_HEIGHT, 22, rule, TextAlignment.MiddleRight);
        Scenes.KeepAlive(root.Place());
        return sheet;
    }

    protected override void OnUpdate()
    {
        age += Time.UnscaledDelta;
        Slide();
        if (Pointer.Pressed && age < SIGHT)
            touchGuard.Origin = Pointer.LastPress;
        touchGuard.IsOpen = age >= TapPause.REACTION;
        // On release: a key that is still held would go on to the game.
        bool isBackHeld = Keyboard.IsHeld(Key.Escape);
        if (wasBackHeld && !isBackHeld)
            End(onDismiss);
        wasBackHeld = isBackHeld;
    }

    void Slide() =>
        Panel.Rect.AnchoredPosition = new Vector2(0, -Panel.Rect.SizeDelta.Y * MathF.Pow(1 - Math.Min(age / SLIDE_SECONDS, 1), 3));

    void End(Action? answer)
    {
        if (onDismiss == null)
            return;
        onDismiss = null;
        GameObject.Destroy();
        answer!();
    }

    /// <summary>A button that closes the sheet and gives this answer.</summary>
    protected GameObject AddButton(string name, string caption, float x, float y, float width, Action answer, bool isMain = false)
    {
        var face = Box(Panel, name, x, y, width, BUTTON_HEIGHT, isMain ? accent : rule);
        Write(face, caption, 0, BUTTON_HEIGHT, 26, isMain ? Color.White : ink, TextAlignment.MiddleCenter).Rect.Stretch();
        face.Add<Button>().Clicked += () => End(answer);
        return face;
    }

    /// <summary>Two lines on yellow that say that this is a stand-in.</summary>
    protected void AddNotice(string words, float y)
    {
        Box(Panel, "Notice", MARGIN, y, INNER, 100, Color.Hex(0xFFF6D6));
        Write(words, y, 100, 24, Color.Hex(0x7A5600), TextAlignment.MiddleCenter);
    }

    protected void Write(
        string words,
        float y,
        float height,
        float size,
        Color color,
        TextAlignment alignment = TextAlignment.MiddleLeft
    ) => Write(Panel, words, y, height, size, color, alignment);

    protected static GameObject Box(GameObject parent, string name, float x, float y, float width, float height, Color color)
    {
        var box = Part(parent, name, x, y, width, height);
        box.Add<Image>().Color = color;
        return box;
    }

    static Text Write(GameObject parent, string words, float y, float height, float size, Color color, TextAlignment alignment)
    {
        var text = Part(parent, "Label", MARGIN, y, INNER, height).Add<Text>();
        text.Font = Font.Sans;
        (text.Value, text.Size, text.Color) = (words, size, color);
        (text.Alignment, text.IsTarget) = (alignment, false);
        return text;
    }

    /// <summary>Places count from the parent's upper left corner.</summary>
    static GameObject Part(GameObject parent, string name, float x, float y, float width, float height)
    {
        var part = GameObject.Ui(name).SetParent(parent, false);
        part.Rect.AnchorMin = part.Rect.AnchorMax = part.Rect.Pivot = Vector2.UnitY;
        part.Rect.AnchoredPosition = new Vector2(x, -y);
        part.Rect.SizeDelta = new Vector2(width, height);
        return part;
    }
}
