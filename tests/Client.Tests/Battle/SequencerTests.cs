/*
 * Plays a list of timed steps that switch a lamp on and off, and checks the lamp and the end
 * callback as time passes.
 */
using Orvane.Battle;
using Orvane.Tests.Actor;

namespace Orvane.Tests;

public sealed class SequencerTests : ActorStage
{
    [Fact]
    public void Steps_come_at_their_times_and_the_end_is_told_once()
    {
        var sequencer = new GameObject("Sequencer").Add<Sequencer>();
        sequencer.GameObject.Place();
        var lamp = new GameObject("Lamp").SetParent(sequencer.GameObject, false);
        // Times count from the start, not from the step before, and the list needn't be sorted.
        // The two steps at 1 run in list order, off and then on, so the lamp ends up lit.
        sequencer.sequenceList =
        [
            new() { seekTime = 1, disActivateNode = lamp },
            new() { seekTime = 1, targetNode = lamp },
            new() { seekTime = 0.5f, disActivateNode = lamp },
        ];
        int ends = 0;
        sequencer.Play(() => ends++);

        // The checks fall at 0.4, 0.8, 1.2 and 2.2 seconds, the last to show that the end isn't
        // told again.
        foreach (var (seconds, isOn, isEnd) in new[] { (0.4f, true, false), (0.4f, false, false), (0.4f, true, true), (1, true, true) })
        {
            Stage.Advance(seconds);
            Assert.Equal((isOn, isEnd, isEnd ? 1 : 0), (lamp.ActiveSelf, sequencer.IsEnd, ends));
        }
    }
}
