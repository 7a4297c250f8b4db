using System.Globalization;
using System.Reflection;

namespace Morrowen;

/// <summary>What the device tells about itself.</summary>
public static class DeviceInfo
{
    const string UUID_KEY = "device_uuid";

    public static string GetDeviceModel() => Machine.Model;

    public static string GetCountry() => Region.TwoLetterISORegionName;

    public static string GetCurrencyCode() => Region.ISOCurrencySymbol;

    public static string GetVersion() => typeof(DeviceInfo).Assembly.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>The commit that the program was built from; "local" when it was built outside a repository.</summary>
    public static string GetBuild() =>
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')
            is [_, { Length: >= 7 } commit]
            ? commit[..7]
            : "local";

    /// <summary>Made once and kept: a desktop has no number of its own that a game may read.</summary>
    public static string GetUUID()
    {
        var store = Preferences.Application;
        if (!store.HasKey(UUID_KEY))
        {
            store.SetString(UUID_KEY, Guid.NewGuid().ToString("N")[..16]);
            store.Flush();
        }
        return store.GetString(UUID_KEY);
    }

    /// <summary>There is no advertising here: the answer is an error text.</summary>
    public static bool RequestAdvertisingIdAsync(Action<string, bool, string> callback)
    {
        MainThread.Post(() => callback("", false, "advertising is not available"));
        return true;
    }

    static RegionInfo Region => new("JP");
}
