/*
 * Builds the object tree of the battle screen in code and hands back its root. One object carries
 * the battle with its music, command state, field manager and command playback. Field, HUD and
 * presentations are made around it, stored in the fields that the battle code reads, and joined to
 * the tree in the last statement.
 */
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The battle from back to front: the field in the world, then what hangs on the combatants, the HUD and the presentations.</summary>
partial class BattleTopView
{
    const int ACTOR_UI_ORDER = 1,
        HUD_ORDER = 2,
        PRESENTATION_ORDER = 3;

    [Template]
    static GameObject Build()
    {
        var view = new GameObject(nameof(BattleTopView)).Add<BattleTopView>();
        var battle = view.battle = new GameObject(nameof(Battle)).Add<Battle>();
        battle.music = battle.GameObject.Add<BattleMusic>();
        battle.backGround = new GameObject("BackGround").Add<BattleBackGround>();
        battle.GameObject.Add<BattleCommandState>();

        var field = battle.GameObject.Add<BattleCharaManager>();
        field.CharaRoot = new GameObject("CharaRoot");
        field.uiRoot = Screens.Sheet("ActorUI", ACTOR_UI_ORDER).Transform.Untouchable();

        // Comes before the presentations, because the rush display is built from this HUD. The
        // same call hands the menu to the view, which needs it for the back action.
        var hud = battle.hud = BattleUI.Build(Screens.Sheet("HUD", HUD_ORDER), out view.menu);

        var playback = battle.playback = battle.GameObject.Add<BattleCommand>();

        battle.RootUI = Screens
            .Sheet("Presentations", PRESENTATION_ORDER)
            .Transform.Untouchable()
            .With(
                playback.rush = BattleRush.Build(hud),
                playback.displayCommand = BattleDisplayCommand.Build(),
                playback.displayChain = DisplayChains.Build(),
                battle.warning = BattleWarning.Build(),
                battle.roundChangeWipeAnimator = Announcements.Curtain()
            );
        // These three are only kept in fields, not joined to the tree below.
        battle.startPrefab = Announcements.Start();
        battle.winPrefab = Announcements.Win();
        battle.losePrefab = Announcements.Lose();

        return view.With(battle.With(battle.backGround, field.CharaRoot, field.uiRoot, hud, battle.RootUI)).GameObject;
    }
}
