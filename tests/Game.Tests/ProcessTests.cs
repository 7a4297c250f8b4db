/*
 * Runs the built game as a separate process on a data folder of its own and judges it by exit
 * code, terminal output, log and saved files. Start builds the command and remembers the process;
 * End waits for a game that finishes by itself, while Logged and Written poll a file of one that
 * plays on. Dispose kills what still runs before the folder goes. StartupHook causes failures
 * inside the child: Add puts its name into the environment, and the runtime calls Initialize there
 * before the program's own entry point.
 */
using System.Diagnostics;
using System.Net;
using System.Text;
using Engine.Tests;
using Orvane.Game;
using Orvane.Model.Api;
using Orvane.Server.Storage;

namespace Orvane.Tests
{
    /// <summary>The program as a player starts it: exit codes, the terminal, the log and the lock on the data folder.</summary>
    public sealed class ProcessTests : IDisposable
    {
        /// <summary>
        /// The file in the data folder to which the script made by Desktop writes the message of a
        /// window.
        /// </summary>
        const string SHOWN = "shown";
        /// <summary>
        /// Bounds only a game that hangs: End and Written return as soon as they have their result.
        /// </summary>
        static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

        readonly TestFolder data = new();
        readonly List<Process> started = [];

        public void Dispose()
        {
            // The games go first, because a running one still uses files in the folder.
            started.ForEach(Kill);
            data.Dispose();
        }

        /// <summary>
        /// Split turns the last case into "--data" and an empty argument, an option whose value is
        /// there but empty.
        /// </summary>
        [Theory]
        [InlineData("--help", 0)]
        [InlineData("--nonsense", 1)]
        [InlineData("--data ", 1)]
        public async Task The_options_are_told_on_request_and_after_a_mistake(string options, int code)
        {
            var (actual, terminal) = await End(Start(options.Split(' ')));
            Assert.Equal(code, actual);
            Assert.Contains(terminal, line => line.Contains("--drive FILE"));
        }

        [Fact]
        public async Task A_second_game_is_turned_away_and_a_crash_after_a_kill_keeps_both_logs()
        {
            // In a window where there is one, because only then the sound library is opened.
            var first = Start(DesktopWindow.HasDisplay ? [] : ["--headless"]);
            await Logged(first, "the server runs");

            var (code, terminal) = await End(Start(["--headless"]));
            Assert.Equal(1, code);
            Assert.Contains("already running", Assert.Single(terminal));
            // The refused game must not touch the log of the running one. Only the third start,
            // which gets in, moves that log to this name.
            Assert.False(File.Exists(data.File("log.previous.txt")));

            await Logged(first, "crash reports: started");
            Kill(first);
            // What was written before the kill can still be read from the pipes. No output at all
            // passes too.
            Assert.All((await End(first)).Terminal, line => Assert.Matches("^(No sound device|content)", line));

            (code, terminal) = await End(Start(["--headless"], hook: StartupHook.CRASH));
            Assert.Equal(1, code);
            Assert.Contains(data.File("log.txt"), Assert.Single(terminal));
            Assert.Contains(StartupHook.CRASH, Read("log.txt"));
            Assert.Contains("the server runs", Read("log.previous.txt"));
        }

        [Fact]
        public async Task A_day_can_be_named_for_the_players_own_game()
        {
            // At 23:00 the named hour differs from the real one for most of the day. The log is
            // compared only down to "T23", so the minutes may run on.
            var time = DateTime.Today.AddHours(23);
            await Logged(Start(["--headless", "--day", $"{time:yyyy-MM-ddTHH:mm}"]), $"the server runs; it is {time:yyyy-MM-ddTHH}");
        }

        /// <summary>Windows reserves other ports after each of its starts. A system port stands in for one of them.</summary>
        [Fact]
        public async Task A_game_whose_usual_port_is_now_reserved_takes_another()
        {
            // On Linux a port below 1024 takes this right, which tests run as root would have.
            string[] launcher = OwnProcess.WithoutRight("net_bind_service");
            Directory.CreateDirectory(data.File("server"));
            using (var save = new Database(data.File("server/server.db")))
                save.Run("INSERT INTO settings VALUES ('port', '80')");
            await Logged(Start(["--headless"], launcher: launcher), "the server runs");
        }

        [Fact]
        public async Task A_save_of_a_newer_version_is_refused_and_stays_as_it_is()
        {
            string file = data.File("server/server.db");
            Directory.CreateDirectory(data.File("server"));
            using (var save = new Database(file))
                save.Run("INSERT INTO players VALUES (1, 'profile', $1)", "{\"save_version\":1000}"u8.ToArray());
            // Read after the block above has closed the database, so that the test's own write
            // isn't taken for the game's.
            var (bytes, time) = (File.ReadAllBytes(file), File.GetLastWriteTimeUtc(file));
            var (code, terminal) = await End(Start(["--headless"]));
            Assert.Equal(1, code);
            Assert.StartsWith($"The saved game {file} is from a newer version of the game: ", Assert.Single(terminal));
            Assert.Equal(bytes, File.ReadAllBytes(file));
            Assert.Equal(time, File.GetLastWriteTimeUtc(file));
            string[] files = Directory.GetFiles(data.Path, "*", SearchOption.AllDirectories);
            // No log is among them: the refusal comes before the game makes one.
            Assert.Equal(["lock", "server.db", "server.db-journal"], files.Select(Path.GetFileName).Order());
        }

        [Fact]
        public async Task A_full_disk_is_reported_in_one_line()
        {
            Disk.SkipUnlessItCanBeFilled();
            // The hook fills the disk before the program's own code runs, so even the first write
            // meets it.
            await AssertCannotSave(Start(["--headless"], hook: StartupHook.FULL_DISK), "No space left");
        }

        [Fact]
        public async Task A_read_only_folder_is_reported_in_one_line_and_its_read_only_files_do_no_harm()
        {
            string[] launcher = Disk.ObeyingModes();
            // The last start must cope with these files still read-only. On Unix, renaming or
            // deleting a file takes write access to its folder, not to the file.
            foreach (string name in (string[])["lock", "log.txt", "log.previous.txt"])
            {
                File.WriteAllText(data.File(name), "\0");
                Disk.SetWritable(data.File(name), false);
            }
            // Comes after the loop, because no file can be made in the folder from here on.
            Disk.SetWritable(data.Path, false);
            try
            {
                await AssertCannotSave(Start(["--headless"], launcher: launcher), "denied");
            }
            finally
            {
                // Needed even after a failure, or Dispose could not empty the folder.
                Disk.SetWritable(data.Path, true);
            }
            await Logged(Start(["--headless"], launcher: launcher), "crash reports: started");
        }

        [Fact]
        public async Task A_path_that_is_too_long_is_reported_in_a_window_that_fits_the_screen()
        {
            // There no program shows it.
            if (OperatingSystem.IsWindows())
                return;
            // Common file systems allow 255 bytes for one name. Start has already given a --data
            // of its own, and the message shows that the later one counts.
            string path = data.File(new string('x', 300));
            var (code, terminal) = await End(Start(["--data", path], launcher: Desktop()));
            Assert.Equal(1, code);
            Assert.StartsWith($"The game can't save to {path}. ", Assert.Single(terminal));
            string shown = Read(SHOWN);
            Assert.Matches(@"--text=The game can't save to /\S+…x+\. .* or its path too long\?", shown);
            // The terminal gets the whole path, but the window a shortened one with "…" in it,
            // since a word of 300 letters can't be wrapped.
            Assert.All(shown.Split(' ', '\n'), word => Assert.True(word.Length < 100));
        }

        [Fact]
        public async Task A_disk_that_fills_during_play_is_reported_in_a_window()
        {
            Disk.SkipUnlessItCanBeFilled();
            Assert.SkipUnless(DesktopWindow.HasDisplay, "A game without a window tells it in the terminal.");
            var game = Start([], hook: StartupHook.DISK_FILLS, launcher: Desktop());
            await Logged(game, "the title can be touched");
            string note = data.File(StartupHook.DISK_FILLS);
            File.WriteAllText(note, "");
            // The note asks the hook to fill the disk, and the hook deletes it when that is done.
            // A game that ends early would never do so, hence the second condition.
            while (File.Exists(note) && !game.HasExited)
                await Task.Delay(10);

            int port;
            using (var save = new Database(data.File("server/server.db")))
                port = (int)save.Number("SELECT CAST(value AS INTEGER) FROM settings WHERE name = 'port'")!;
            using var client = new HttpClient(new HttpClientHandler { ServerCertificateCustomValidationCallback = (_, _, _, _) => true });
            using var signUp = new StringContent("{}", Encoding.UTF8, "application/json");
            signUp.Headers.Add("X-Orvane-Platform", "Android");
            signUp.Headers.Add("X-Orvane-Client-Version", "1");
            signUp.Headers.Add("X-Orvane-Device-Secret", new string('a', 32));
            // A sign-up has to be stored, so it forces a write while the game stands idle at the
            // title.
            using var answer = await client.PostAsync($"https://localhost:{port}{ApiPath.AUTH_SIGNUP}", signUp);
            Assert.Equal(HttpStatusCode.InternalServerError, answer.StatusCode);
            await Written(game, SHOWN, "Is the disk full");
        }

        [Theory]
        [InlineData("")]
        [InlineData(":987")]
        public async Task A_display_that_is_missing_or_does_not_answer_is_reported(string display)
        {
            if (!OperatingSystem.IsLinux())
                return;
            // Without its Wayland variable the game can't turn to a real display there. Only the
            // last line is checked, as other messages may come before it.
            var (code, terminal) = await End(Start([], launcher: ["env", "-u", "WAYLAND_DISPLAY", $"DISPLAY={display}"]));
            Assert.Equal(1, code);
            Assert.StartsWith("No window could be opened. ", terminal[^1]);
        }

        /// <summary>A command that starts the game where windows with messages can be shown. Their text is written to a file.</summary>
        string[] Desktop()
        {
            string folder = Directory.CreateDirectory(data.File("desktop")).FullName,
                program = Path.Combine(folder, "zenity");
            // Stands in for the system's message program and writes each argument on a line of its
            // own. A later message replaces an earlier one.
            File.WriteAllText(program, $"#!/bin/sh\nprintf '%s\\n' \"$@\" > {data.File(SHOWN)}");
            if (!OperatingSystem.IsWindows())
                File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
            // The folder comes first, so that this zenity is found before an installed one; the
            // rest of the path is still needed to find dotnet.
            return ["env", $"PATH={folder}:{Environment.GetEnvironmentVariable("PATH")}"];
        }

        async Task AssertCannotSave(Process game, string reason)
        {
            var (code, terminal) = await End(game);
            Assert.Equal(1, code);
            Assert.StartsWith($"The game can't save to {data.Path}. ", Assert.Single(terminal));
            Assert.Contains(reason, terminal[0]);
        }

        Process Start(string[] options, string? hook = null, string[]? launcher = null)
        {
            // A launcher is a command that runs the words after it, so Start(["--headless"]) gives
            // "dotnet", the game's assembly, "--data", the folder, "--headless", and a launcher
            // goes before all that.
            string[] command = [.. launcher ?? [], "dotnet", typeof(Options).Assembly.Location, "--data", data.Path, .. options];
            var start = new ProcessStartInfo(command[0], command[1..]) { RedirectStandardOutput = true, RedirectStandardError = true };
            if (hook != null)
                StartupHook.Add(start, hook);
            // Listed before the test gets it, so that Dispose finds it whatever fails later.
            started.Add(Process.Start(start)!);
            return started[^1];
        }

        static async Task<(int Code, string[] Terminal)> End(Process game)
        {
            // Both streams are read at once, because a game blocks when the pipe that nobody reads
            // is full. In the result all lines of the output precede those of the errors.
            string[] texts = await Task.WhenAll(game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync())
                .WaitAsync(patience);
            await game.WaitForExitAsync();
            return (game.ExitCode, string.Concat(texts).Split('\n', StringSplitOptions.RemoveEmptyEntries));
        }

        static void Kill(Process game)
        {
            // The tree includes a generator that the game has started. Kill only asks for the end,
            // so the wait must follow.
            game.Kill(entireProcessTree: true);
            game.WaitForExit();
        }

        Task Logged(Process game, string text) => Written(game, "log.txt", text);

        async Task Written(Process game, string name, string text)
        {
            using var limit = new CancellationTokenSource(patience);
            while (!File.Exists(data.File(name)) || !Read(name).Contains(text))
            {
                // A game that has ended will write no more, so the test fails at once with what
                // the terminal said instead of using up its patience.
                if (game.HasExited)
                    Assert.Fail(string.Join('\n', (await End(game)).Terminal));
                await Task.Delay(50, limit.Token);
            }
        }

        string Read(string name)
        {
            // The game may still have the file open for writing, which a reader must allow by
            // sharing.
            using var reader = new StreamReader(File.Open(data.File(name), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return reader.ReadToEnd();
        }
    }
}

/// <summary>Loaded by the runtime, which looks for this name, into a game and the generator that it starts.</summary>
static class StartupHook
{
    const string VARIABLE = "ORVANE_TEST_HOOK";

    /// <summary>
    /// Each text is the value of the variable and also something a test looks for: the message of
    /// an exception or the name of a note file.
    /// </summary>
    public const string CRASH = "a crash on purpose",
        FULL_DISK = "a full disk",
        DISK_FILLS = "the disk is full now",
        GENERATOR_FAILS_ONCE = "the generator has failed";

    public static void Add(ProcessStartInfo program, string hook)
    {
        // Children inherit both variables, so the hook also runs in the generator that a game
        // starts.
        program.Environment["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location;
        program.Environment[VARIABLE] = hook;
    }

    public static void Initialize()
    {
        // The program waits until this returns. What must happen later therefore goes to a thread
        // of Once.
        switch (Environment.GetEnvironmentVariable(VARIABLE))
        {
            case FULL_DISK:
                Orvane.Tests.Disk.Fill();
                break;
            case DISK_FILLS:
                // Until the log has a file the note's path is null, for which File.Exists is
                // false, so the thread keeps waiting.
                Once(
                    () => File.Exists(NoteOfFullDisk),
                    () =>
                    {
                        Orvane.Tests.Disk.Fill();
                        File.Delete(NoteOfFullDisk!);
                    }
                );
                break;
            case GENERATOR_FAILS_ONCE:
                FailOnce();
                break;
            default:
                // Nothing catches an exception on this thread, so it ends the process. It waits
                // for the log file, where the test looks for its text.
                Once(() => Log.IsInFile, () => throw new InvalidOperationException(CRASH));
                break;
        }
    }

    static void FailOnce()
    {
        string note = Path.Combine(AppContext.BaseDirectory, GENERATOR_FAILS_ONCE);
        // The game loads the hook too but must pass; only the generator fails. The note is written
        // before the throw, so that the next run finds it and goes on.
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) != "Content" || File.Exists(note))
            return;
        File.WriteAllText(note, "");
        throw new InvalidOperationException(GENERATOR_FAILS_ONCE);
    }

    /// <summary>The disk is full once this file, which a test has made beside the log, is gone again.</summary>
    static string? NoteOfFullDisk => Log.FilePath is { } log ? Path.Combine(Path.GetDirectoryName(log)!, DISK_FILLS) : null;

    static void Once(Func<bool> isTime, Action work) =>
        new Thread(() =>
        {
            while (!isTime())
                Thread.Sleep(10);
            work();
        })
        {
            // A thread still waiting for its time must not keep the program from ending.
            IsBackground = true,
        }.Start();
}
