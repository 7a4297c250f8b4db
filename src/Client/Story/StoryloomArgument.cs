using Orvane.Model.Api;

namespace Orvane.Storyloom;

/// <summary>What a caller hands to a story.</summary>
public sealed class StoryloomArgument
{
    /// <summary>Runs once when the scene is over, however it ends.</summary>
    public Action? FinishCallback { get; set; }

    /// <summary>Runs once when the last line was read or skipped, before the rewards.</summary>
    public Action? SeenCallback { get; set; }

    /// <summary>Roots below which commands look for objects that are not on the stage.</summary>
    public IEnumerable<Transform> TargetTransforms { get; set; } = [];

    /// <summary>Shown at the end, before the callback.</summary>
    public List<Reward>? Rewards { get; set; }

    /// <summary>The rewards came before, when the story was cut off.</summary>
    public bool IsPaid { get; set; }

    /// <summary>Runs once the script has loaded its assets and set its stage, for a caller who covers that until then.</summary>
    public Action? Uncover { get; set; }

    /// <summary>Covers the finished story, whose stage stays until the call that is handed over.</summary>
    public Action<Action>? Cover { get; set; }

    /// <summary>The battle keeps its music, its effect cache and its own auto mode.</summary>
    public bool InBattle { get; set; }
    public bool IsAuto { get; set; }
    public StoryloomLoadDot? LoadDotData { get; set; }
}
