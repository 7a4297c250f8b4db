/*
 * Runs timelines through a mixer that writes a word for each callback, and compares the order of
 * the words. The track creates the mixer by its type, so the two share a static list, which the
 * constructor empties before each case.
 */
using Engine.Tests;

namespace Orvane.Tests.Actor;

/// <summary>When clips act that are moments.</summary>
public sealed class MixerTests : IDisposable
{
    readonly Stage stage = new();
    static readonly List<string> heard = [];

    public MixerTests() => heard.Clear();

    public void Dispose() => stage.Dispose();

    sealed class Info
    {
        public string Name = "";
    }

    sealed class NamedClip : InfoClip<Info>;

    sealed class Mixer : BaseMixerBehaviour
    {
        protected override void TrackStartAction() => heard.Add("start");

        protected override void ClipAction(TimelineClip? clip) => heard.Add((clip?.Asset as NamedClip)?.info.Name ?? "gap");

        protected override void TrackEndAction() => heard.Add("end");
    }

    sealed class Track : MixerTrack<Mixer>;

    /// <summary>
    /// The clock runs to 1.35 seconds. Two clips of 0.3 in a loop of 0.6 are entered at 0, 0.3,
    /// 0.6, 0.9 and 1.2, hence a b a b a, and a loop never reports an end. Time without a clip
    /// counts as one gap, also before the first clip, but clips that touch have none between them.
    /// </summary>
    [Theory]
    [InlineData(EndMode.Stop, "0.1-0.2 0.3-0.5", 0.6f, "start gap a gap b gap end")]
    [InlineData(EndMode.Stop, "0-0.2 0.2-0.6", 0.6f, "start a b end")]
    [InlineData(EndMode.Loop, "0-0.3 0.3-0.6", 0.6f, "start a b a b a")]
    [InlineData(EndMode.Loop, "0-0.3", 0.6f, "start a gap")]
    public void Clips_act_once_when_they_are_entered(EndMode mode, string clips, float length, string expected)
    {
        var timeline = new Timeline("test", length);
        var track = timeline.Add<Track>("track");
        foreach (var (i, clip) in clips.Split(' ').Index())
        {
            // The text gives start and end, while the track takes start and duration: 0.1-0.2
            // becomes 0.1 and about 0.1.
            float[] ends = [.. clip.Split('-').Select(float.Parse)];
            track.Add((ends[0], ends[1] - ends[0], new NamedClip { info = { Name = ((char)('a' + i)).ToString() } }));
        }
        var director = new GameObject("director").Place().Add<TimelineDirector>();
        director.EndMode = mode;
        director.Play(timeline);
        stage.Advance(1.35f);
        Assert.Equal(expected, string.Join(' ', heard));
    }
}
