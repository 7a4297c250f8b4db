using Engine;

namespace Bench;

/// <summary>
/// The memory of the process as a player has it. There, a graphics card holds the large pictures; benchmarks run without one, so that
/// their pixels stay in the process: about 100 MB in the town.
/// </summary>
static class ProcessMemory
{
    const double MEGABYTE = 1 << 20;

    public static double Megabytes => (Environment.WorkingSet - Texture.LargePixelBytes) / MEGABYTE;
}
