using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The C library's heap. Workers decode pictures in it, and a graphics driver that draws in software keeps its textures there.
/// </summary>
static unsafe class NativeHeap
{
    const int M_TRIM_THRESHOLD = -1,
        M_MMAP_THRESHOLD = -3;

    /// <summary>More than a picture of the whole screen: mapping those afresh each time makes changes of scene much slower.</summary>
    const int LARGE_BLOCK = 6_000_000;

    /// <summary>
    /// What may stay free at the end of a heap. There is one for each thread, so that a larger reserve costs its size ten times. glibc
    /// adjusts this by itself only as long as the other threshold is not set.
    /// </summary>
    const int SPARE_HEAP = 1 << 20;

    /// <summary>
    /// Makes freed textures go back to the system. Left to itself, glibc raises its threshold to the largest block freed so far
    /// and keeps all smaller ones, which after many changes of scene is more than half a gigabyte.
    /// </summary>
    public static void ReturnFreed()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint address))
            return;
        var mallopt = (delegate* unmanaged<int, int, int>)address;
        mallopt(M_MMAP_THRESHOLD, LARGE_BLOCK);
        mallopt(M_TRIM_THRESHOLD, SPARE_HEAP);
    }
}
