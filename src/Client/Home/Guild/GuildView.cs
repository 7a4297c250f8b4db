using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Guild;

/// <summary>The guild. It has no features yet.</summary>
[ViewManifest(nameof(OutGameScene), nameof(GuildView), "Guild", PreLoadOrder = 7)]
public sealed class GuildView : ViewBase<GuildView>
{
    [Template]
    static GameObject Build() => Screens.ViewWithPanes<GuildView>(GuildTopPane.Build()).Add<GuildInstaller>().GameObject;
}

/// <summary>Says that the guild has not opened.</summary>
[PaneManifest(nameof(GuildTopPane), "Guild")]
public sealed class GuildTopPane : PaneBase<GuildTopPane>
{
    internal static GameObject Build() =>
        Screens.Page<GuildTopPane>(_ =>
            [
                Hall.Scenery(Party.PartyBackground.DRESSING_ROOM),
                Stack.Space(),
                Stack
                    .Column(
                        0,
                        Frame.Window(
                            "ギルド",
                            [Stack.Row(0, Skin.People.Make().Sized(84, 84)), Label.Body("ギルドは、ただいま準備中です。")]
                        )
                    )
                    .Padded(Theme.Inside, 0),
            ]
        );
}

public sealed class GuildInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<GuildStore>().Eager();
        Bind.Single<GuildAction>();
    }
}
