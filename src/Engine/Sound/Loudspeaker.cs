using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Where the program's mix is heard. Without a device, or where game time runs by itself, it moves on in silence.</summary>
public static unsafe class Loudspeaker
{
    const int BLOCK_FRAMES = 1024;

    static AudioStream stream;
    static SoundRecording? recording;

    public static Mixer Mixer { get; private set; } = new();

    public static bool IsOpen { get; private set; }

    /// <summary>Called once by a program that runs in real time. False where no device is found; everything then still answers.</summary>
    public static bool Open()
    {
        if (IsOpen)
            return true;
        SilenceAlsa();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
            return false;
        Raylib.SetAudioStreamBufferSizeDefault(BLOCK_FRAMES);
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return IsOpen = true;
    }

    public static void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>
    /// Writes all that would be heard from now on into this WAV file, and each kind of sound into one beside it. Null ends the recording.
    /// The loudspeaker itself falls silent: a recording follows the game's clock.
    /// </summary>
    public static void Record(string? path)
    {
        Close();
        recording?.Dispose();
        recording = path == null ? null : new SoundRecording(path);
    }

    /// <summary>Called once per frame with its unscaled length.</summary>
    public static void Advance(double seconds)
    {
        if (recording != null)
            recording.Advance(Mixer, seconds);
        else if (!IsOpen)
            Mixer.Advance(seconds);
    }

    internal static void Reset()
    {
        recording?.Dispose();
        recording = null;
        Mixer = new();
    }

    /// <summary>ALSA prints every device that it probes in vain, some forty lines on a machine without sound.</summary>
    static void SilenceAlsa()
    {
        if (LinuxLibrary.Find("libasound.so.2", "snd_lib_error_set_handler") is { } set)
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => Mixer.Render(new Span<float>(buffer, (int)frames * 2));
}
