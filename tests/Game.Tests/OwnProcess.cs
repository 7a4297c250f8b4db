using System.Diagnostics;

namespace Orvane.Tests;

/// <summary>
/// Runs the current test once more in a child process, for what can't be undone in this one: a kill, fewer rights, a full disk.
/// The test tells by <see cref="Folder"/> which of the two it is.
/// </summary>
static class OwnProcess
{
    const string VARIABLE = "ORVANE_TEST_FOLDER";

    static readonly TimeSpan patience = TimeSpan.FromMinutes(30);

    /// <summary>In the child, the folder that it was given; otherwise null.</summary>
    public static string? Folder => Environment.GetEnvironmentVariable(VARIABLE);

    /// <summary>The exit code after SIGKILL.</summary>
    public static int Killed => OperatingSystem.IsWindows() ? -1 : 128 + 9;

    /// <summary>Returns the child's exit code and test report. Its log goes where this process's goes.</summary>
    /// <param name="launcher">A command that starts the child.</param>
    public static (int Code, string Report) Run(string folder, params string[] launcher)
    {
        string test = $"{TestContext.Current.TestClass!.TestClassName}.{TestContext.Current.TestMethod!.MethodName}";
        string[] command = [.. launcher, "dotnet", typeof(OwnProcess).Assembly.Location, "-noLogo", "-noColor", "-method", test];
        var start = new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true, Environment = { [VARIABLE] = folder } };
        using var child = Process.Start(start)!;
        var report = Task.Run(child.StandardOutput.ReadToEnd);
        if (!child.WaitForExit(patience))
        {
            child.Kill(entireProcessTree: true);
            Assert.Fail($"The child process has not ended within {patience.TotalMinutes} minutes.");
        }
        return (child.ExitCode, report.Result);
    }

    /// <summary>Fails unless the test has run and passed in the child.</summary>
    public static void Pass(string folder, params string[] launcher)
    {
        var (code, report) = Run(folder, launcher);
        Assert.True(code == 0 && report.Contains("Total: 1, Errors: 0, Failed: 0, Skipped: 0"), $"exit code {code}\n{report}");
    }

    /// <summary>A command that starts a program without one of root's rights, which other users never have.</summary>
    public static string[] WithoutRight(string capability)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no such rights.");
        if (!Environment.IsPrivilegedProcess)
            return [];
        string[] launcher = ["setpriv", $"--bounding-set=-{capability}", $"--inh-caps=-{capability}"];
        using var trial = Process.Start("env", [.. launcher, "true"]);
        trial.WaitForExit();
        Assert.SkipUnless(trial.ExitCode == 0, "This root can't give up its rights with setpriv.");
        return launcher;
    }
}
