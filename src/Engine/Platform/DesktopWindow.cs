using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The game's window, as tall as the display allows.</summary>
public sealed class DesktopWindow : Window
{
    /// <summary>The title bar and the desktop's own bar, which is mostly below, where the desktop isn't scaled.</summary>
    const int TitleBar = 32,
        DesktopBar = 48;

    const string NoWindow = "No window could be opened. A display and a driver for OpenGL 3.3 are needed; --headless runs without them.";

    /// <summary>Whether a window can be tried at all.</summary>
    public static bool HasDisplay =>
        !OperatingSystem.IsLinux()
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
        || !string.IsNullOrEmpty(Environment.GetEnvironmentVariable("WAYLAND_DISPLAY"));

    /// <summary>
    /// The left mouse button's presses and releases in order, where the system tells them, with the pointer's place in pixels from the
    /// window's upper left corner.
    /// </summary>
    internal static ConcurrentQueue<(Vector2 Pixel, bool IsDown)> ButtonChanges { get; } = new();

    /// <summary>No display; then no OpenGL, too old a version, and no suitable pixels.</summary>
    static readonly string[] refusals = ["Failed to initialize", "Error: 65542", "Error: 65543", "Error: 65545"];
    static Action<string> refused = Environment.FailFast;

    static readonly Key[] keys = Enum.GetValues<Key>();

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly bool hearsButtons;
    readonly X11InputMethod? inputMethod;
    double nextFrame;
    bool isClosing;

    /// <summary>Frames come at most this often; 0 is as fast as they can be made.</summary>
    public int FramesPerSecond { get; set; } = 60;

    /// <param name="onRefused">Gets the reason when the system gives no window, and has to end the process.</param>
    public DesktopWindow(string title, int height = 0, Action<string>? onRefused = null)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        refused = onRefused ?? Environment.FailFast;
        unsafe
        {
            Raylib.SetTraceLogCallback(&Hear);
        }
        // Otherwise the library blocks while the window is minimised, and the game never learns of the pause.
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HighDpiWindow | ConfigFlags.HiddenWindow);
        X11InputMethod.HideDuring(() => Raylib.InitWindow(Screen.Width / 2, Screen.Height / 2, title));
        unsafe
        {
            Raylib.SetTraceLogCallback(null);
        }
        Raylib.SetExitKey(KeyboardKey.Null);

        // macOS measures the display in points, which the scale is already part of.
        float scale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y;
        int monitor = Raylib.GetCurrentMonitor(),
            room = Raylib.GetMonitorHeight(monitor) - (int)((TitleBar + DesktopBar) * scale);
        if (height == 0)
            height = Math.Clamp(room, Screen.Height / 4, Screen.Height * 3 / 2);
        int width = height * Screen.Width / Screen.Height;
        Raylib.SetWindowMinSize(Screen.Width / 4, Screen.Height / 4);
        Raylib.SetWindowSize(width, height);
        // Further displays begin where others end.
        var corner = Raylib.GetMonitorPosition(monitor);
        Raylib.SetWindowPosition(
            (int)corner.X + (Raylib.GetMonitorWidth(monitor) - width) / 2,
            (int)(corner.Y + TitleBar * scale) + Math.Max(0, (room - height) / 2)
        );
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        // On a scaled desktop the library scales the mouse too, by what fitted the window's first size.
        Raylib.SetMouseScale(1, 1);
        hearsButtons = WindowsInput.Listen() || X11Buttons.Listen();
        inputMethod = hearsButtons ? X11InputMethod.Open() : null;
        Gpu.Opened();
        Measure();
    }

    /// <summary>
    /// The library goes on without a window, and crashes: without a display that answers, or on a machine whose driver knows no OpenGL 3.3.
    /// Its warning is the last moment to say why.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Hear(int level, sbyte* format, sbyte* values)
    {
        string message = Logging.GetLogMessage((nint)format, (nint)values);
        Console.Error.WriteLine(message);
        if (Array.Exists(refusals, message.Contains))
            refused(NoWindow);
    }

    public override bool IsClosing => isClosing;
    public override bool IsMinimised => Raylib.IsWindowMinimized();

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public override void Poll()
    {
        Record();
        Measure();
        Input.NextFrame();
    }

    public override void Present()
    {
        Gpu.FreeNow();
        SoftwareDriver.HoldFence();
        Raylib.SwapScreenBuffer();
        if (FramesPerSecond == 0)
            return;
        double now = clock.Elapsed.TotalSeconds;
        nextFrame = Math.Max(nextFrame + 1.0 / FramesPerSecond, now - 1.0 / FramesPerSecond);
        // Where only the button's state is known, a short click could fall between two frames, so the wait is used to look for it.
        while ((now = clock.Elapsed.TotalSeconds) < nextFrame - 0.0005)
        {
            Raylib.WaitTime(Math.Min(0.004, nextFrame - now));
            Record();
        }
    }

    public override void Dispose()
    {
        if (!Gpu.IsPresent)
            return;
        Gpu.FreeNow();
        Gpu.Closed();
        inputMethod?.Dispose();
        Raylib.CloseWindow();
    }

    void Measure()
    {
        // Windows gives a minimised window no size, and what is drawn before the pause begins would be seen after it.
        if (!IsMinimised)
            Picture = Fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    void Record()
    {
        Raylib.PollInputEvents();
        // The library forgets at the next poll that the window was to be closed.
        isClosing |= Raylib.WindowShouldClose();
        if (IsDriven)
        {
            ButtonChanges.Clear();
            WindowsInput.Typed.Clear();
            return;
        }
        while (ButtonChanges.TryDequeue(out var change))
            RecordMouse(ToScreen(change.Pixel, Raylib.GetRenderHeight()), change.IsDown);
        // Only macOS counts the mouse's steps in points.
        var pixel = Raylib.GetMousePosition() * (OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One);
        bool? isDown = hearsButtons ? null : (bool)Raylib.IsMouseButtonDown(MouseButton.Left);
        RecordMouse(ToScreen(pixel, Raylib.GetRenderHeight()), isDown, Raylib.GetMouseWheelMove());
        // On Windows the button goes up unheard when another window has taken the mouse away. A press that brings the focus stays down.
        bool hadFocus = Input.HasFocus;
        Input.HasFocus = Raylib.IsWindowFocused();
        if (hadFocus && !Input.HasFocus)
            Input.RecordButton(false);
        Vector2? caret = Input.HasFocus && Caret is { } place ? ToPixel(place, Raylib.GetRenderHeight()) : null;
        if (OperatingSystem.IsWindows() && caret is { } spot)
            WindowsInput.MoveSpot(spot);
        if (inputMethod?.Record(Input, X11Buttons.Window, caret) == true)
            Input.ReleaseKeys();
        else
            RecordKeyboard();
    }

    void RecordKeyboard()
    {
        foreach (var key in keys)
        {
            Input.RecordKey(key, Raylib.IsKeyDown((KeyboardKey)key));
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)key))
                Input.RecordStroke(key);
        }
        // The queue also holds a key that went down and up again within one slow frame.
        for (int struck = Raylib.GetKeyPressed(); struck != 0; struck = Raylib.GetKeyPressed())
            if (Enum.IsDefined((Key)struck))
                Input.RecordStroke((Key)struck);
        if (OperatingSystem.IsWindows())
        {
            while (WindowsInput.Typed.TryDequeue(out char next))
                Input.RecordText([next]);
            return;
        }
        Span<char> character = stackalloc char[2];
        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
            if (System.Text.Rune.TryCreate(typed, out var rune))
                Input.RecordText(character[..rune.EncodeToUtf16(character)]);
    }
}
