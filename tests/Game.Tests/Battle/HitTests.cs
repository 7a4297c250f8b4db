/*
 * Finds the frame in which a hit first shows as a flinch, as a sound and as a damage number, and
 * demands the same frame for all three. One turn is played quickly to settle the battle, then the
 * next is stepped through frame by frame.
 */
using Orvane.Battle;
using Orvane.Model.Master;

namespace Orvane.Tests;

/// <summary>A hit is spread over the attacker's timeline, the effect's and the target's.</summary>
public sealed class HitTests
{
    [Theory, InlineData(false), InlineData(true)]
    public void Flinch_sound_and_number_begin_in_one_frame(bool isSpell)
    {
        using var game = new PlayedGame();
        var store = game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nserver battle Mahi 2 3 4 5 11 12 13");
        var spell = SkillContainer.Array.First(skill => skill is { battle_type: BattleType.KaJutsu, skill_motion: SkillMotion.Attack });
        if (isSpell)
            game.ChangePlayer(call => call.Player.Quests.Battle!.Allies[0].Skills = [new() { SkillId = spell.id, Rank = 1 }]);
        // This turn passes before the measured one, so that the skill given to the first ally has
        // reached the client.
        game.Quickly("fight RUN\nfight COMMAND");
        game.Drive("fight RUN");

        Func<bool>[] signs =
        [
            () => BattleCharaManager.I.All.Any(IsFlinching),
            () => Loudspeaker.Mixer.Playing.Any(playing => playing.Cue.EndsWith("_hit")),
            () => Scenes.Find<Damage>() != null,
        ];
        var began = new int?[signs.Length];
        // Ends once all three signs were seen, or after 600 frames, which leaves a null that fails
        // the assertion.
        for (int frame = 0; frame < 600 && began.Contains(null); frame++)
        {
            game.Drive("frames 1");
            // Keeps the first frame of each sign; later frames don't overwrite it.
            foreach (var (i, sign) in signs.Index())
                began[i] ??= sign() ? frame : null;
        }
        var actions = store.TurnResult!.ActionResults.Select(action => $"{action.ActorId}: {action.SkillId} on {action.MainTargetId}");
        Assert.True(
            began.All(frame => frame != null && frame == began[0]),
            $"Flinch, sound and number began in the frames {string.Join(", ", began)} of {string.Join(", ", actions)}."
        );
    }

    /// <summary>
    /// Judged by the timeline that is playing, so a member whose damage timeline has stopped
    /// doesn't count.
    /// </summary>
    static bool IsFlinching(BattleActorAbstract member) =>
        member.actor.Director is { IsPlaying: true, Timeline.Name: nameof(ActorAction.Damage) };
}
