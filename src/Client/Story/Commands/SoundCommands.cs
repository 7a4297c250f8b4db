/*
 * Hands the sound lines of a script to MediaManager: music, effects, voices and the cue sheets
 * they come from. Effects are also recorded in Assets, which lets a reset stop them. Loading cue
 * sheets is the one command here that holds the script; the others return as soon as MediaManager
 * has been called.
 */
using Orvane.Manager;
using R3;

namespace Orvane.Storyloom.Command;

public static class CommandBgm
{
    public sealed class PlayArgument : FileArgument
    {
        [Description("Without effect: one piece always fades into the next.")]
        public bool fade;
    }

    [CommandManifest("bgm.play")]
    public sealed class Play : CommandBase<PlayArgument>
    {
        public override void Execute(PlayArgument a) => MediaManager.I.PlayBGM(a.file);
    }

    [CommandManifest("bgm.pause")]
    public sealed class Pause : CommandBase
    {
        public override void Execute() => MediaManager.I.PauseBGM();
    }

    [CommandManifest("bgm.resume")]
    public sealed class Resume : CommandBase
    {
        public override void Execute() => MediaManager.I.ResumeBGM();
    }

    [CommandManifest("bgm.stop")]
    public sealed class Stop : CommandBase
    {
        public override void Execute() => MediaManager.I.StopBGM();
    }
}

public static class CommandSe
{
    [CommandManifest("se.play", "Plays a sound effect once; a reset stops it.")]
    public sealed class Play : CommandBase<FileArgument>
    {
        public override void Execute(FileArgument a)
        {
            // Recorded under the same file name that se.stop later removes, so the two calls must
            // keep using the same key.
            Assets.AddSE(a.file);
            MediaManager.I.PlaySE(a.file);
        }
    }

    [CommandManifest("se.stop")]
    public sealed class Stop : CommandBase<FileArgument>
    {
        public override void Execute(FileArgument a)
        {
            Assets.RemoveSE(a.file);
            MediaManager.I.StopSE(a.file);
        }
    }
}

public static class CommandVoice
{
    [CommandManifest("voice.play", "Plays a voice as a sound effect.")]
    public sealed class Play : CommandBase<FileArgument>
    {
        /// <summary>
        /// Plays on the effect channel but makes no entry in Assets, unlike se.play.
        /// </summary>
        public override void Execute(FileArgument a) => MediaManager.I.PlaySE(a.file);
    }

    [CommandManifest("voice.stop", "Stops all voices and sound effects.")]
    public sealed class Stop : CommandBase
    {
        public override void Execute() => MediaManager.I.StopSEAll();
    }
}

public static class CommandCueSheet
{
    public sealed class Argument
    {
        [IsRequired]
        public string[] cueSheets = [];
    }

    [CommandManifest("cueSheet.load", "Waits for the sheets. After a failure the script goes on without them.")]
    public sealed class Load : CommandBase<Argument>
    {
        public override void Execute(Argument a)
        {
            // With no sheets there is nothing to wait for, so the script is not locked at all.
            if (a.cueSheets.Length == 0)
                return;
            // Must be set before the load begins: a callback that comes at once then leaves it
            // false, and the lock ends straight away.
            bool isLoading = true;
            MediaManager.I.LoadCueSheets(a.cueSheets, () => isLoading = false).AddTo(Assets);
            // Takes the condition and not its present value, because the callback changes the
            // captured variable later.
            State.LockWhile(() => isLoading);
        }
    }

    [CommandManifest("cueSheet.unload")]
    public sealed class Unload : CommandBase<Argument>
    {
        public override void Execute(Argument a) => MediaManager.I.UnloadCueSheet(a.cueSheets);
    }
}
