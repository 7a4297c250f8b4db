namespace Orvane;

/// <summary>How much the device can carry.</summary>
public static class Device
{
    public const float MB_UNIT = 1024;

    public static bool IsPoor { get; private set; }

    public static void DefineProfile() => DefineProfile(Machine.Memory);

    /// <summary>Less than two whole gigabytes is little.</summary>
    public static void DefineProfile(int megabytes) => IsPoor = (long)(megabytes * (1 / MB_UNIT)) < 2;
}

public static class MemoryUsage
{
    public static long GetUsedMemorySize() => Machine.UsedMemory;

    public static uint GetSize() => (uint)GetUsedMemorySize();
}
