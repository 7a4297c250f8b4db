using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A graphics driver that draws in software keeps its textures in the C library's heap.</summary>
static unsafe class DriverMemory
{
    const int M_MMAP_THRESHOLD = -3,
        LARGE_BLOCK = 1 << 20;

    /// <summary>
    /// Makes freed textures go back to the system. Left to itself, glibc raises its threshold to the largest block freed so far and
    /// keeps all smaller ones, which after many changes of scene comes to a gigabyte.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out nint mallopt))
            ((delegate* unmanaged<int, int, int>)mallopt)(M_MMAP_THRESHOLD, LARGE_BLOCK);
    }
}
