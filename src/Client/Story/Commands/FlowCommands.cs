/*
 * Commands that steer a script as a whole: passing on to another script, asking the player,
 * writing to the log, emptying the stage and loading bundles. Loading has two phases: the
 * asset.load commands hand names to the AssetManager, and asset.loadcompleted starts the loading
 * and locks the script until it ends. That must happen before a command uses a bundle, because
 * CommandUtil.Loaded throws for one that isn't completed.
 */
namespace Orvane.Storyloom.Command;

public static class Go
{
    [CommandManifest("go.script", "Ends this script and plays another. Rewards and callback wait for the end of that one.")]
    public sealed class Script : CommandBase<FileArgument>
    {
        public override void Execute(FileArgument a)
        {
            // Locked before the hand-over, so that this script doesn't run on while the next one
            // starts.
            State.EnableLock();
            // The callbacks and rewards are copied before the old argument is emptied below, or
            // the next script would get nulls.
            var next = new StoryloomArgument
            {
                SeenCallback = Story.Argument?.SeenCallback,
                FinishCallback = Story.Argument?.FinishCallback,
                Rewards = Story.Argument?.Rewards,
            };
            // Moved rather than shared: if the old argument kept them, the end of this script
            // could call back and give the rewards as well as the end of the next.
            Story.Argument?.SeenCallback = null;
            Story.Argument?.FinishCallback = null;
            Story.Argument?.Rewards = null;
            Story.Starter.Start(a.file, next);
        }
    }
}

[CommandManifest("selection", "Offers buttons with the answers, or numbered ones. The one that is pressed is in _SELECTION, from 0.")]
public sealed class CommandSelection : CommandBase<CommandSelection.Argument>
{
    public sealed class Argument
    {
        [IsRequired]
        public int num;

        /// <summary>One for each button. They can't hold spaces.</summary>
        public string[] answers = [];
    }

    public override void Execute(Argument a)
    {
        // Both checks run before anything is created, so a bad line leaves no selector on the
        // canvas.
        int count = Within(1, StoryloomSelector.MOST_BUTTONS, a.num);
        // No answers at all is allowed and gives numbered buttons. Otherwise the counts must
        // agree: num=3 with two answers throws.
        if (a.answers.Length > 0 && a.answers.Length != count)
            throw new CommandParseArgumentException($"selection has {count} buttons, but {a.answers.Length} answers");
        var selector = CommandUtil.Create("", StoryloomConstant.SELECTOR_PATH, nameof(StoryloomSelector));
        selector.Need<StoryloomSelector>().Init(count, a.answers);
        Ui.SetParentToCanvas(selector, false);
    }
}

[CommandManifest("log", "Writes a line into the backlog.")]
public sealed class CommandLog : CommandBase<CommandLog.Argument>
{
    public sealed class Argument
    {
        public string text = "";
    }

    /// <summary>
    /// The rich text tag colours the line green in the backlog.
    /// </summary>
    public override void Execute(Argument a) => State.EnqueueLog($"<color=green>{a.text}</color>");
}

[CommandManifest("reset", "Empties the stage, stops its sounds and gives its bundles back.")]
public sealed class CommandReset : CommandBase
{
    public override void Execute() => Story.Clear();
}

/// <summary>All but the last only note what is needed.</summary>
public static class CommandAsset
{
    public sealed class BundlesArgument
    {
        [IsRequired]
        public string[] assets = [];
    }

    public sealed class IdsArgument
    {
        [IsRequired]
        public string[] ids = [];

        /// <summary>
        /// The ids arrive as text, since there is no reader for int[], and are parsed as the
        /// sequence is walked. An id without a row throws.
        /// </summary>
        public IEnumerable<Model.Master.DramaCharacter> Characters => ids.Select(id => CommandUtil.Character(int.Parse(id)));
    }

    [CommandManifest("asset.load", "Bundles by their names.")]
    public sealed class AssetLoad : CommandBase<BundlesArgument>
    {
        public override void Execute(BundlesArgument a) => Assets.LoadRequest(a.assets);
    }

    [CommandManifest("asset.loadDot", "The dot figures of characters.")]
    public sealed class AssetLoadDot : CommandBase<IdsArgument>
    {
        /// <summary>
        /// Each character needs two bundles, the figure and its moods, so two ids give four names.
        /// </summary>
        public override void Execute(IdsArgument a) =>
            Assets.LoadRequest(
                a.Characters.Select(CommandUtil.GetDotAssetName)
                    .SelectMany(bundle => new[] { bundle, bundle + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX })
            );
    }

    [CommandManifest("asset.loadStyle", "The large pictures of characters.")]
    public sealed class AssetLoadStyle : CommandBase<IdsArgument>
    {
        /// <summary>
        /// The bundle goes by the row's style_id, not by the id in the script.
        /// </summary>
        public override void Execute(IdsArgument a) =>
            Assets.LoadRequest(a.Characters.Select(row => CommandUtil.GetStyleAssetName(row.style_id)));
    }

    [CommandManifest("asset.loadThumbnail", "The faces of characters.")]
    public sealed class AssetLoadThumbnail : CommandBase<IdsArgument>
    {
        /// <summary>
        /// Faces lie in the style bundles too; only the id differs, here thumbnail_id.
        /// </summary>
        public override void Execute(IdsArgument a) =>
            Assets.LoadRequest(a.Characters.Select(row => CommandUtil.GetThumbnailAssetName(row.thumbnail_id)));
    }

    [CommandManifest("asset.loadSkill", "The effects of skills.")]
    public sealed class AssetLoadSkill : CommandBase<IdsArgument>
    {
        /// <summary>
        /// These ids go on as text, without a look at the character table.
        /// </summary>
        public override void Execute(IdsArgument a) => Assets.LoadSkillRequest(a.ids);
    }

    [CommandManifest("asset.loadcompleted", "Loads all that was noted, and waits for it.")]
    public sealed class LoadCompleted : CommandBase
    {
        public override void Execute()
        {
            var load = Assets.AllLoaded(StoryloomEngine.HideLoadingScreen);
            // IsRunning is asked again each time the lock is checked, so the script goes on once
            // the load has ended.
            State.LockWhile(() => load.IsRunning);
        }
    }
}
