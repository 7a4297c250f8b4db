namespace Orvane.Tests.Month;

/// <summary>The memory in use, in megabytes.</summary>
/// <param name="Managed">All living objects; decoded sound is among them.</param>
/// <param name="Textures">What the living textures would take on the graphics card.</param>
/// <param name="Native">What else the process holds: compiled code, fonts, the database, connections.</param>
readonly record struct Footprint(double Managed, double Textures, double Native)
{
    const double MEGABYTE = 1 << 20;

    /// <summary>
    /// What a growing player and a process's warm-up may add. The native part is code that is compiled late or a second time, the
    /// pages of the font files that have been read, and what malloc keeps after a peak. Most of it comes in the first four days.
    /// </summary>
    const double MANAGED_GROWTH = 5,
        TEXTURE_GROWTH = 15,
        NATIVE_GROWTH = 40;

    public static Footprint Measure()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        var heap = GC.GetGCMemoryInfo(GCKind.FullBlocking);
        return new(
            heap.PromotedBytes / MEGABYTE,
            Texture.LivingBytes / MEGABYTE,
            (Environment.WorkingSet - heap.TotalCommittedBytes) / MEGABYTE
        );
    }

    /// <summary>Compares the least of the first two days with the least of the last two: what one day happens to hold is no growth.</summary>
    public static void AssertSteady(List<Footprint> days)
    {
        double Growth(Func<Footprint, double> part) => days[^2..].Min(part) - days[..2].Min(part);
        Assert.True(
            Growth(day => day.Managed) < MANAGED_GROWTH
                && Growth(day => day.Textures) < TEXTURE_GROWTH
                && Growth(day => day.Native) < NATIVE_GROWTH,
            $"Memory grows from day to day:\n{string.Join('\n', days)}"
        );
    }

    /// <summary>The tutorial ends in the town, so without its own assets it leaves less than a later process holds there.</summary>
    public static void AssertTutorialFreed(Footprint afterTutorial, Footprint later) =>
        Assert.True(
            afterTutorial.Managed < later.Managed,
            $"The tutorial leaves memory behind.\nAfter it: {afterTutorial}\nLater: {later}"
        );

    public override string ToString() => $"managed {Managed:0.0} MB, textures {Textures:0.0} MB, native {Native:0.0} MB";
}
