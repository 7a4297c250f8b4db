using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Engine;

public enum Platform
{
    Editor,
    MacOS,
    Windows,
    IPhone,
    Android,
    WebGL,
    Linux,
}

/// <summary>What the program runs on, as the game's servers know it.</summary>
public static class Machine
{
    /// <summary>One kind of content and one kind of sign-in are made, whatever the desktop below.</summary>
    public static Platform Platform => Platform.Android;

    public static string Model { get; } = $"Desktop {RuntimeInformation.OSArchitecture}";
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>In megabytes.</summary>
    public static int Memory => (int)Math.Min(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, int.MaxValue);

    /// <summary>In bytes.</summary>
    public static long UsedMemory => Environment.WorkingSet;

    /// <summary>Whether any network is there, that of the machine itself included: the game's servers may run on it.</summary>
    public static Func<bool> HasNetwork { get; set; } =
        static () =>
            NetworkInterface
                .GetAllNetworkInterfaces()
                .Any(one => one.OperationalStatus is OperationalStatus.Up or OperationalStatus.Unknown);
}
