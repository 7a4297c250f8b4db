using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Mesa's driver for machines without a graphics card, which paints on threads of its own. When a scene is painted, such a thread may still
/// unlock the scene's fence after the main thread has freed it, and so damage the heap. Holding the last fences keeps their memory.
/// </summary>
static unsafe class SoftwareDriver
{
    const string GL = "libGL.so.1";

    const int GL_RENDERER = 0x1F01,
        GL_SYNC_GPU_COMMANDS_COMPLETE = 0x9117;

    /// <summary>Those of several frames: a thread may lose its core for some milliseconds.</summary>
    static readonly nint[] held = new nint[256];
    static int next;
    static delegate* unmanaged<int, int, nint> fenceSync;
    static delegate* unmanaged<nint, void> deleteSync;

    /// <summary>For a new window.</summary>
    public static void Detect()
    {
        Array.Clear(held);
        fenceSync = null;
        if (
            LinuxLibrary.Find(GL, "glGetString") is not { } getString
            || LinuxLibrary.Find(GL, "glDeleteSync") is not { } delete
            || LinuxLibrary.Find(GL, "glFenceSync") is not { } fence
        )
            return;
        string? name = Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)getString)(GL_RENDERER));
        if (name?.Contains("llvmpipe") != true)
            return;
        deleteSync = (delegate* unmanaged<nint, void>)delete;
        fenceSync = (delegate* unmanaged<int, int, nint>)fence;
    }

    /// <summary>Call it where a scene ends: before another target is drawn into, and before the window shows the frame.</summary>
    public static void HoldFence()
    {
        if (fenceSync == null)
            return;
        if (held[next] != 0)
            deleteSync(held[next]);
        held[next] = fenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
        next = (next + 1) % held.Length;
    }
}
