using System.Diagnostics;
using Orvane.Content.Checks;
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Rows;
using Orvane.Content.Sounds;
using Orvane.Model.ServerData;

const string USAGE = """
    make [--day 2026-04-01] [--out made]    makes what is new; without words, for today and into the repository
    make --day 2026-04-17 --out made/late --assets made/test    makes only the tables of that day, for another folder's assets
    make --for 1234                         the same, but gives up when the process with this number ends
    check [--day 2026-04-01] [--out made]   lists every fault of the rows and of what lies there, and what is still plain
    pictures [--of texture/weapon] [--size 64] [--out pictures.png]   draws all whose bundle and name begin so, side by side
    sounds [--of se_skill] [--out sounds.png]                         draws all whose names begin so, and writes the scores of music
    """;
if (args is ["--help" or "-h" or "help", ..])
{
    Console.WriteLine(USAGE);
    return 0;
}

// Whoever started this program reads it so. The terminal's own code page may lack Japanese.
Console.OutputEncoding = System.Text.Encoding.UTF8;
string task = args is [var first, ..] && !first.StartsWith('-') ? first : "make";
var options = args.SkipWhile(word => !word.StartsWith('-'))
    .Chunk(2)
    .Where(pair => pair.Length == 2)
    .ToDictionary(pair => pair[0], pair => pair[1]);
var day = options.TryGetValue("--day", out string? text) ? DateOnly.Parse(text) : Season.DayAt(DateTime.Now);

string folder = options.GetValueOrDefault("--out") ?? Path.Combine(Repository(), "made");

switch (task)
{
    case "make":
        if (options.TryGetValue("--for", out string? process))
            EndWith(int.Parse(process));
        try
        {
            Make();
            return 0;
        }
        catch (Exception error)
        {
            // The game shows its player the line that begins so, and keeps all in its log. Libraries write there too.
            var cause = Cause(error);
            Console.Error.Write("content: ");
            Console.Error.WriteLine(
                cause switch
                {
                    IOException or UnauthorizedAccessException =>
                        $"Is the disk full, the folder {folder} read-only, or its path too long? ({cause.Message})",
                    OutOfMemoryException => "Too little memory is free.",
                    _ => cause.Message,
                }
            );
            Console.Error.WriteLine(error);
            return 1;
        }
    case "check":
        List<string> faults = [.. ContentCheck.Faults(day), .. ContentCheck.PublishedFaults(folder)];
        foreach (string line in faults.Concat(ContentCheck.Plain(day, folder)))
            Console.WriteLine(line);
        Console.WriteLine(
            faults.Count switch
            {
                0 => "no faults",
                1 => "1 fault",
                int count => $"{count} faults",
            }
        );
        return faults.Count == 0 ? 0 : 1;
    case "pictures":
        string file = options.GetValueOrDefault("--out") ?? "pictures.png";
        Console.WriteLine(
            $"pictures in {file}: {PictureWall.Draw(WorldRows.Make(new Calendar(day)).Master, options.GetValueOrDefault("--of") ?? "", file, int.Parse(options.GetValueOrDefault("--size") ?? "180"))}"
        );
        return 0;
    case "sounds":
        var written = SoundStage.Look(
            options.GetValueOrDefault("--of") ?? "",
            options.GetValueOrDefault("--out") ?? "sounds.png",
            new Progress(Console.Out, Console.IsOutputRedirected)
        );
        foreach (string line in written)
            Console.WriteLine(line);
        return 0;
    default:
        Console.Error.WriteLine($"There is no task \"{task}\".\n{USAGE}");
        return 2;
}

void Make()
{
    var watch = Stopwatch.StartNew();
    var maker = new ContentMaker(folder, day, new Progress(Console.Out, Console.IsOutputRedirected));
    if (options.TryGetValue("--assets", out string? shared))
        maker.MakeTables(shared);
    else if (maker.Make())
        Console.WriteLine($"content: made for {day:yyyy-MM-dd} in {watch.Elapsed.TotalSeconds:0.0} s");
}

// A game that was killed can't end it, and the next one would have to wait for it without seeing how far it is.
static void EndWith(int process) =>
    new Thread(() =>
    {
        try
        {
            using var awaited = Process.GetProcessById(process);
            awaited.WaitForExit();
        }
        catch (ArgumentException)
        {
            // It has ended already.
        }
        Environment.Exit(1);
    })
    {
        IsBackground = true,
    }.Start();

// Many cores fail at once when the disk is full.
static Exception Cause(Exception error) => error.InnerException is { } inner ? Cause(inner) : error;

static string Repository()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        if (File.Exists(Path.Combine(folder.FullName, "Orvane.slnx")))
            return folder.FullName;
    return Environment.CurrentDirectory;
}
