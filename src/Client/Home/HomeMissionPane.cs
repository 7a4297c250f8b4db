using Orvane.UI;

namespace Orvane.Home;

/// <summary>A pane of the town that only leads back.</summary>
[PaneManifest(nameof(HomeMissionPane), "Home")]
public sealed class HomeMissionPane : PaneBase<HomeMissionPane>
{
    internal static GameObject Build() => Screens.Pane<HomeMissionPane>(_ => []);

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeTopPane>();
}

/// <summary>Marks the guild's button.</summary>
public sealed class GuildButton : Component;
