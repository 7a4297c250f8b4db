using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Play;
using Orvane.Server.Players;

namespace Orvane.Tests;

/// <summary>What the dojo's tests share.</summary>
static class DojoPlay
{
    /// <summary>Changes the player on the server and lets the client load it.</summary>
    public static void Arrange(this PlayedGame game, Action<PlayerState> change)
    {
        game.ChangePlayer(call => change(call.Player));
        game.Get<PlayerDataAction>().GetPlayerData();
        game.Drive("wait 0.5");
    }

    /// <summary>Opens a growth pane on one style, as a tap in the list does.</summary>
    public static void OpenOn<TPane, TArgument>(this PlayedGame game, int styleId, TArgument argument)
        where TPane : PaneBase
    {
        game.Drive("open DojoTopPane\npane DojoTopPane");
        List<StyleDetail> styles = [.. game.Get<PlayerDataStore>().StyleList.OrderBy(style => style.StyleId != styleId)];
        game.Get<DojoAction>().SetTargetStyles(styles);
        game.Get<PaneManager>().ChangePane<TPane, TArgument>(argument);
        game.Drive($"pane {typeof(TPane).Name}\nwait 0.3");
    }

    /// <summary>Presses a target and keeps the button down.</summary>
    public static void Press(this PlayedGame game, string target)
    {
        Display.Window.Input.RecordMove(Finder.Reach(Finder.Find(new Word(target, IsQuoted: false))!)!.Value);
        Display.Window.Input.RecordButton(true);
        game.Drive("frames 2");
    }

    public static void Release(this PlayedGame game)
    {
        Display.Window.Input.RecordButton(false);
        game.Drive("frames 2");
    }

    public static int Amount(this PlayedGame game, string label) => Parse(game.Text(label));

    public static int Parse(string text) => int.Parse(text.Replace(",", ""));
}
