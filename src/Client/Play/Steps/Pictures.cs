using System.Collections;

namespace Orvane.Play;

/// <summary>Marks a script that needs real drawing although it saves no picture, for instance to compile shaders.</summary>
class WindowStep : Step
{
    public override string Name => "window";
    public override int Needs => 0;
    public override bool NeedsWindow => true;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        if (Display.Window is HeadlessWindow)
            throw new InvalidOperationException($"\"{Name}\" needs a window. Run without --headless.");
        yield return Draw(line, driver);
    }

    protected virtual IEnumerator Draw(ScriptLine line, Driver driver) => Wait.Frames(1);

    protected static void Save(string file, byte[] png, Driver driver)
    {
        string path = Path.GetFullPath(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, png);
        driver.Print(path);
    }
}

/// <summary>Saves the screen as a PNG file.</summary>
sealed class ShotStep : WindowStep
{
    public override string Name => "shot";
    public override int Needs => 1;

    protected override IEnumerator Draw(ScriptLine line, Driver driver)
    {
        // What the last step has changed must be drawn first.
        yield return Wait.Frames(2);
        Save(line.Text(0), Display.ToPng(), driver);
    }
}

/// <summary>Saves several frames as one PNG file. Arguments: the file, the number of pictures, the seconds between two of them.</summary>
sealed class StripStep : WindowStep
{
    const int COLUMNS = 6;

    public override string Name => "strip";
    public override int Needs => 1;
    public override int Takes => 3;
    public override float Limit => float.PositiveInfinity;

    protected override IEnumerator Draw(ScriptLine line, Driver driver)
    {
        int count = Math.Max(1, (int)line.Value(1, 12));
        int frames = Math.Max(1, (int)MathF.Round(line.Value(2, 0.2f) / Time.STEP));
        var pictures = new List<byte[]>();
        while (pictures.Count < count)
        {
            yield return Wait.Frames(pictures.Count == 0 ? 1 : frames);
            pictures.Add(Display.ToPng());
        }
        Save(line.Text(0), Picture.Join(pictures, Math.Min(count, COLUMNS)), driver);
    }
}
