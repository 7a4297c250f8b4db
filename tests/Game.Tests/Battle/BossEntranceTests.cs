/*
 * Checks where a boss stands and how fast time runs around its announcement. The tests use Reach
 * to win their way to a round with a boss, with or without an opening drama, and SeeEntrance then
 * compares the WARNING phase with the COMMAND phase. It must be called before WARNING has passed.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Flux;

namespace Orvane.Tests;

/// <summary>Nobody sees a boss before it is announced, and it stands on its place when commands are asked for.</summary>
public sealed class BossEntranceTests
{
    /// <summary>
    /// Looked up anew at each reading, so it also holds after a restart has built other actors. It
    /// needs a boss among the enemies.
    /// </summary>
    static Vector3 BossPlace => BattleCharaManager.I.Enemies.Find(enemy => enemy.EnemyData.Boss)!.Transform.LocalPosition;

    static void SeeEntrance(PlayedGame game)
    {
        game.Quickly("phase WARNING");
        Assert.True(BossPlace.Y > 5);
        game.Quickly("phase COMMAND");
        Assert.Equal(Vector3.Zero, BossPlace);
    }

    [Fact]
    public void A_boss_enters_after_its_announcement_in_a_new_and_in_a_resumed_battle()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round is { boss_order: > 0, opening_battle_drama: false });
        SeeEntrance(game);

        // A turn is played first, so that the restart resumes a battle in progress.
        game.Quickly("server battle endure\nfight RUN\nfight COMMAND");
        Assert.Equal(Vector3.Zero, BossPlace);
        game.Drive("restart\ntap gameStartButton\ndialog YesNoDialog\ntap yesButton");
        SeeEntrance(game);
    }

    [Fact]
    public void A_touch_hurries_the_announcement_alone()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round is { boss_order: > 0, opening_battle_drama: false });
        game.Quickly("phase WARNING");
        Display.Window.Input.RecordMove(new(360, 640));
        // Held for two frames so that the game can notice the press before it is released.
        Display.Window.Input.RecordButton(true);
        game.Drive("frames 2");
        Display.Window.Input.RecordButton(false);
        // The double speed outlasts the touch and has to be back at 1 by DISPLAY_PARAM.
        Assert.Equal(2, Time.Scale);
        game.Quickly("phase DISPLAY_PARAM");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_boss_enters_at_double_speed_after_a_story_before_which_nobody_was_seen()
    {
        using var game = new PlayedGame("rich");
        game.Reach(round => round is { boss_order: > 0, opening_battle_drama: true });
        game.Get<BattleAction>().ChangeSpeed();
        game.Until(() => BattleDrama.Running != null);
        // During the drama the whole root of the characters is shifted aside, not the boss alone,
        // hence the separate check at the end that it is back at zero.
        Assert.True(BattleCharaManager.I.CharaRoot.Transform.LocalPosition.X > 20);
        game.Drive("quickly read");
        SeeEntrance(game);
        Assert.Equal(Vector3.Zero, BattleCharaManager.I.CharaRoot.Transform.LocalPosition);
    }
}
