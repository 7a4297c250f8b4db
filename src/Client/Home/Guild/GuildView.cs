using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Guild;

/// <summary>The guild: a room to look into.</summary>
[ViewManifest(nameof(OutGameScene), nameof(GuildView), "Guild", PreLoadOrder = 7)]
public sealed class GuildView : ViewBase<GuildView>
{
    [Template]
    static GameObject Build() => Screens.ViewWithPanes<GuildView>(GuildTopPane.Build()).Add<GuildInstaller>().GameObject;
}

/// <summary>The room, and whom one finds there.</summary>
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
                            [
                                Stack.Row(0, Skin.Guild.Make().Sized(84, 84)),
                                Label.Body("一座の寄り合い部屋。\nみんな舞台に出ていて、いつも空っぽ。\nお茶だけが、ちゃんと温かい。"),
                            ]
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
