using System.Runtime.InteropServices;

namespace Orvane.Tests;

/// <summary>A disk that refuses writes, for any user and without the right to mount one.</summary>
static class Disk
{
    /// <summary>A command that starts a program to which file modes apply.</summary>
    public static string[] ObeyingModes() => OwnProcess.WithoutRight("dac_override");

    public static void SetWritable(string path, bool isWritable)
    {
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(path, File.GetUnixFileMode(path) & ~UnixFileMode.UserWrite | (isWritable ? UnixFileMode.UserWrite : 0));
    }

    public static void SkipUnlessItCanBeFilled() =>
        Assert.SkipUnless(
            OperatingSystem.IsLinux() && RuntimeInformation.ProcessArchitecture == Architecture.X64,
            "The filter for system calls is written for Linux on x86-64."
        );

    /// <summary>
    /// From now on the kernel answers each write to a file with "No space left on device", in all threads of this process and for good.
    /// .NET and SQLite write files with pwrite; sockets and the terminal use other calls. As on a real disk, empty files can still be made.
    /// </summary>
    public static unsafe void Fill()
    {
        const ushort LOAD = 0x20,
            SKIP_IF_EQUAL = 0x15,
            RETURN = 0x06;
        const uint PWRITE = 18,
            PWRITEV = 296,
            ALLOW = 0x7fff0000,
            NO_SPACE = 0x00050000 | 28;
        const int PRCTL = 157,
            NO_NEW_PRIVILEGES = 38,
            SECCOMP = 317,
            SET_FILTER = 1,
            ALL_THREADS = 1;
        Instruction[] filter =
        [
            new(LOAD, 0, 0, 0),
            new(SKIP_IF_EQUAL, 2, 0, PWRITE),
            new(SKIP_IF_EQUAL, 1, 0, PWRITEV),
            new(RETURN, 0, 0, ALLOW),
            new(RETURN, 0, 0, NO_SPACE),
        ];
        fixed (Instruction* first = filter)
        {
            nint* program = stackalloc nint[] { filter.Length, (nint)first };
            if (syscall(PRCTL, NO_NEW_PRIVILEGES, 1, 0, 0, 0) != 0 || syscall(SECCOMP, SET_FILTER, ALL_THREADS, (nint)program, 0, 0) != 0)
                throw new InvalidOperationException($"The kernel has refused the filter: {Marshal.GetLastPInvokeErrorMessage()}");
        }
    }

    /// <summary>The kernel's sock_filter.</summary>
    readonly record struct Instruction(ushort Code, byte SkipIfTrue, byte SkipIfFalse, uint Operand);

    [DllImport("libc", SetLastError = true)]
    static extern nint syscall(nint number, nint a, nint b, nint c, nint d, nint e);
}
