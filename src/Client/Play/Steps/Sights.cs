using System.Collections;

namespace Orvane.Play;

/// <summary>Waits until a text or an object is visible on the screen.</summary>
sealed class SeeStep : Step
{
    public override string Name => "see";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Waiting = $"{line.Text(0)} is not on the screen";
        while (!Sight.IsSeen(line.Word(0)))
            yield return null;
    }
}

/// <summary>Waits until a text or an object is no longer visible.</summary>
sealed class UnseenStep : Step
{
    public override string Name => "unseen";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Waiting = $"{line.Text(0)} is still on the screen";
        while (Sight.IsSeen(line.Word(0)))
            yield return null;
    }
}

/// <summary>Waits until an object or field shows exactly this text.</summary>
sealed class SameStep : Step
{
    public override string Name => "same";
    public override int Needs => 2;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        while (true)
        {
            var text = Finder.Find(line.Word(0))?.GetInChildren<Text>();
            if (text != null && Finder.Plain(text) == line.Text(1))
                yield break;
            driver.Waiting = text == null ? $"{line.Text(0)} shows no text" : $"{line.Text(0)} shows \"{Finder.Plain(text)}\"";
            yield return null;
        }
    }
}

/// <summary>Waits until a sound cue plays, also without an audio device.</summary>
sealed class HearStep : Step
{
    public override string Name => "hear";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        while (!Loudspeaker.Mixer.Playing.Any(playing => playing.Cue == line.Text(0)))
        {
            driver.Waiting =
                $"{line.Text(0)} does not play, but: {string.Join(", ", Loudspeaker.Mixer.Playing.Select(playing => playing.Cue))}";
            yield return null;
        }
    }
}

/// <summary>Records what a player would hear from now on, also without an audio device. Without a file it ends the recording, as a restart does.</summary>
sealed class RecordStep : Step
{
    public override string Name => "record";
    public override int Needs => 0;
    public override int Takes => 1;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        string file = line.Text(0);
        Loudspeaker.Record(file == "" ? null : file);
        if (file != "")
            driver.Print(Path.GetFullPath(file));
        yield break;
    }
}

static class Sight
{
    public static bool IsSeen(Word word) => Finder.Find(word) is { } thing && Finder.IsShown(thing.Transform);
}
