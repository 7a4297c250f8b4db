using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A clock that nobody sets and that goes on while the machine sleeps, where the system has one.</summary>
static partial class MachineClock
{
    /// <summary>CLOCK_BOOTTIME. The clock of <see cref="Stopwatch"/> stands still while a Linux machine sleeps.</summary>
    const int BOOT_TIME = 7;

    public static TimeSpan Now =>
        OperatingSystem.IsLinux() && Read(BOOT_TIME, out var time) == 0
            ? TimeSpan.FromSeconds(time.Seconds) + TimeSpan.FromMicroseconds(time.Nanoseconds / 1000)
            : Stopwatch.GetElapsedTime(0);

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int Read(int clock, out Moment time);

    struct Moment
    {
        public nint Seconds,
            Nanoseconds;
    }
}
