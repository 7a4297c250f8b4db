namespace Orvane;

/// <summary>The device's performance profile.</summary>
public static class Device
{
    public const float MB_UNIT = 1024;

    public static bool IsPoor { get; private set; }

    public static void DefineProfile() => DefineProfile(Machine.Memory);

    /// <summary>Less than 2 GB of memory counts as low.</summary>
    public static void DefineProfile(int megabytes) => IsPoor = (long)(megabytes * (1 / MB_UNIT)) < 2;
}

public static class MemoryUsage
{
    public static long GetUsedMemorySize() => Machine.UsedMemory;

    public static uint GetSize() => (uint)GetUsedMemorySize();
}
