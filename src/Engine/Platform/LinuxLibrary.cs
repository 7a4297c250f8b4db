using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Functions of libraries that a Linux system may have.</summary>
static class LinuxLibrary
{
    /// <summary>Where the function is; null where it is missing, and on other systems.</summary>
    public static nint? Find(string library, string function) =>
        OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad(library, out nint handle)
        && NativeLibrary.TryGetExport(handle, function, out nint at)
            ? at
            : null;
}
