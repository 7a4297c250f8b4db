/*
 * Renders all cues, reads them back through the cue sheets and measures what comes out: length,
 * loudness, peaks, loop joints, likeness and timing. The fixture does the costly work once, and
 * each test then reads its list of decoded sounds. A cue appears in that list once for each of its
 * takes, so tests that want one entry per cue must pick it themselves.
 */
using Orvane.Content.Effects;
using Orvane.Content.Making;
using Orvane.Content.Sounds;
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Tests;

/// <summary>All cues as the game hears them, each of their takes, made and decoded once.</summary>
public sealed class SoundSheets : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("sounds-").FullName;

    public IReadOnlyList<Heard> Sounds { get; }
    public long Size { get; }

    public SoundSheets()
    {
        // Both tables start empty, and the progress text is discarded.
        var production = new Production(new Tables(), new ServerTables(), new Workshop(), new Progress(TextWriter.Null, isLog: true));
        var sheets = new Dictionary<string, CueSheet>();
        foreach (var (name, sheet, stream) in SoundStage.MakeSheets(production))
        {
            string path = Path.Combine(folder, name);
            // A sheet may come without a stream. Where there is one it has to be on disk before
            // the sheet is read, since the reader gets only its path.
            if (stream != null)
                File.WriteAllBytes(path, stream);
            sheets[name] = CueSheet.Read(name, sheet, path);
            Size += sheet.Length + (stream?.Length ?? 0);
        }
        // Find is called anew for each take, and the test on takes relies on those calls giving
        // different ones. ToArray therefore runs them one after another before the parallel part
        // begins, and AsOrdered keeps the takes of a cue in that order.
        var takes = SoundStage.Cues.SelectMany(cue => Enumerable.Range(0, cue.Takes).Select(_ => (cue, sheets[cue.Sheet].Find(cue.Name)!)));
        Sounds = [.. takes.ToArray().AsParallel().AsOrdered().Select(take => Hear(take.cue, take.Item2))];
    }

    /// <summary>
    /// Waits for decoding to end before touching the data, then scales 16-bit samples to -1..1, so
    /// that 16384 becomes 0.5. There are two samples to a frame, one for each side.
    /// </summary>
    static Heard Hear(SoundCue cue, Cue found)
    {
        var samples = found.Decode();
        samples.Decoded.Wait();
        var sound = new float[samples.Frames * 2];
        for (int i = 0; i < sound.Length; i++)
            sound[i] = samples.Data[i] / 32768f;
        return new(cue, found.Info, sound);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}

/// <summary>
/// Sound holds both sides in turn: frame i lies at 2i and 2i + 1. The measures are computed afresh
/// at each call.
/// </summary>
public sealed record Heard(SoundCue Cue, CueInfo Info, float[] Sound)
{
    public double Loudness => LoudnessOf(Sound);

    /// <summary>How much of its loudness is lost on a small speaker, which plays nothing below 300 hertz.</summary>
    public double LossOnSmallSpeakers
    {
        get
        {
            // Works on a copy, because the filters write in place and other tests read the same
            // array.
            float[] rest = [.. Sound];
            for (int side = 0; side < 2; side++)
            {
                // Each side gets a new pair of filters, as a filter remembers the samples before;
                // sharing them would mix left into right.
                var (first, second) = (new Filter(300, 0.54), new Filter(300, 1.31));
                for (int i = side; i < rest.Length; i += 2)
                    rest[i] = (float)second.High(first.High(rest[i]));
            }
            return Loudness - LoudnessOf(rest);
        }
    }

    /// <summary>
    /// The class is written as Sounds.Loudness because the plain name means the property here.
    /// Voices are measured like music, since only "SE" takes the other way.
    /// </summary>
    double LoudnessOf(float[] sound) => Cue.Type == "SE" ? Sounds.Loudness.OfEffect(sound) : Sounds.Loudness.OfMusic(sound);

    /// <summary>How strong 12 bands are in 12 stretches of the sound, beside its strongest.</summary>
    public double[] Print()
    {
        var print = new double[144];
        for (int stretch = 0; stretch < 12; stretch++)
        {
            // Takes the spectrum at the middle of each stretch; the first lies at 1/24 of the
            // length.
            var levels = Spectrum.At(Sound, (int)((stretch + 0.5) / 12 * Info.Frames));
            for (int band = 0; band < 12; band++)
            {
                // Edges grow by a factor of 1.7: band 0 covers levels 4 to 6, band 1 levels 6 to
                // 11. The upper edge is exclusive and is cut at the end of the spectrum.
                int from = (int)(4 * Math.Pow(1.7, band)),
                    to = Math.Min((int)(4 * Math.Pow(1.7, band + 1)) + 1, levels.Length);
                print[stretch * 12 + band] = Math.Max(-80, levels[from..to].Max());
            }
        }
        double most = print.Max();
        // Measured from the strongest value, so two sounds that differ only in volume get the same
        // print. The floor of -50 keeps near-silence from dominating a comparison.
        return [.. print.Select(p => Math.Max(p - most, -50))];
    }
}

public class SoundStageTests(SoundSheets sheets) : IClassFixture<SoundSheets>
{
    [Fact]
    public void All_sheets_together_stay_small() => Assert.InRange(sheets.Size, 1, 40_000_000);

    [Fact]
    public void All_is_as_long_and_as_loud_as_its_kind_and_nothing_clips()
    {
        Assert.Empty(sheets.Sounds.SelectMany(Faults));

        static IEnumerable<string> Faults(Heard heard)
        {
            double seconds = heard.Info.Length.TotalSeconds;
            // The first matching arm wins, so the named pieces must stand before the general one
            // for music, which would hold them to 30 to 60 seconds.
            var (least, most) = heard.Cue switch
            {
                // The menus and the fights, where players spend most of their time.
                { Name: "bgm_110001" or "bgm_120001" } => (100, 120),
                { Name: "bgm_120002" } => (60, 120),
                { IsMusic: true } => (30, 60),
                { Type: "VOICE" } => (0.05, 5),
                _ => (0.05, 3.0),
            };
            if (seconds < least || seconds > most)
                yield return $"{heard.Cue.Name} is {seconds:0.0} s long";
            // Written as "not below" so that a loudness that is not a number counts as a fault
            // too.
            if (!(Math.Abs(heard.Loudness - heard.Cue.Level) < 1))
                yield return $"{heard.Cue.Name} is {heard.Loudness:0.0} dB loud instead of {heard.Cue.Level}";
            if (!(heard.Sound.Max(Math.Abs) < 0.95f))
                yield return $"{heard.Cue.Name} leaves no room above its peaks";
            if (heard.Cue.Type == "SE" && heard.LossOnSmallSpeakers > 6)
                yield return $"{heard.Cue.Name} loses {heard.LossOnSmallSpeakers:0.0} dB on small speakers";
        }
    }

    [Fact]
    public void Repeats_join_like_any_other_place()
    {
        Assert.Empty(
            sheets
                .Sounds.Where(h => h.Info.Loops || h.Cue.Name is "se_exp_up" or "se_parameter_up_2" or "se_gacha_roll" or "se_obtain_air")
                .SelectMany(Faults)
        );

        static IEnumerable<string> Faults(Heard heard)
        {
            // Around the joint the wave may bend no more sharply than it does elsewhere in its neighbourhood.
            const int NEAR = 2400;
            int start = heard.Info.LoopStart;
            for (int side = 0; side < 2; side++)
            {
                // Lays the last 2400 frames before the first 2400 of the loop, as they are heard
                // in passing; the joint lies just before index NEAR. The sound needs that many
                // frames on both sides of it.
                var round = new float[NEAR * 2];
                for (int i = 0; i < NEAR; i++)
                    (round[i], round[NEAR + i]) = (
                        heard.Sound[heard.Sound.Length - (NEAR - i) * 2 + side],
                        heard.Sound[(start + i) * 2 + side]
                    );
                double elsewhere = 0,
                    joint = 0;
                for (int i = 2; i < round.Length; i++)
                {
                    // The second difference: zero on a straight line, and 0.3 for 0, 0.1, 0.5.
                    double bend = Math.Abs(round[i] - 2 * round[i - 1] + round[i - 2]);
                    // Only these two positions use samples from both sides of the joint.
                    if (i is >= NEAR and <= NEAR + 1)
                        joint = Math.Max(joint, bend);
                    else
                        elsewhere = Math.Max(elsewhere, bend);
                }
                if (joint > elsewhere)
                    yield return $"{heard.Cue.Name} clicks: {joint:0.0000} after {elsewhere:0.0000}";
            }
        }
    }

    [Fact]
    public void No_two_cues_are_alike()
    {
        // One take stands for each cue.
        var prints = sheets.Sounds.DistinctBy(h => h.Cue).AsParallel().AsOrdered().Select(h => (h.Cue.Name, Print: h.Print())).ToArray();
        // The slice after a's index compares each pair once and no cue with itself. The distance
        // is the root mean square over all 144 values, in decibels.
        Assert.Empty(
            from a in prints.Index()
            from b in prints[(a.Index + 1)..]
            let distance = Math.Sqrt(a.Item.Print.Zip(b.Print, (x, y) => (x - y) * (x - y)).Average())
            where distance < 4
            select $"{a.Item.Name} and {b.Name}: {distance:0.0} dB apart"
        );
    }

    [Fact]
    public void Takes_of_a_cue_are_alike_but_never_the_same() =>
        Assert.Empty(
            from cue in sheets.Sounds.GroupBy(h => h.Cue)
            where cue.Key.Takes > 1
            from take in cue.Skip(1)
            let first = cue.First()
            where take.Sound.SequenceEqual(first.Sound) || Math.Abs(take.Info.Length.TotalSeconds - first.Info.Length.TotalSeconds) > 0.3
            select cue.Key.Name
        );

    /// <summary>A show starts each swing so much before its blow, and leaves half of that out at double speed, as of a spell's cast.</summary>
    [Fact]
    public void Swings_and_casts_are_loudest_when_their_shows_expect_it()
    {
        // The ranges compare the enum's numeric values, so reordering BattleType changes which
        // types are tested.
        var types = Enum.GetValues<BattleType>();
        foreach (
            var (kind, type) in types
                .Where(type => type <= BattleType.Tue)
                .Select(type => ("swing", type))
                .Concat(types.Where(type => type is BattleType.Taiken or >= BattleType.KaJutsu).Select(type => ("cast", type)))
        )
        {
            var show = new Show(0, type, 1);
            float[] sound = sheets.Sounds.First(h => h.Cue.Name == show.Cue(kind)).Sound;
            const int STEP = Mixer.Rate / 200,
                MOMENT = Mixer.Rate / 25;
            // Slides a window of 40 ms in steps of 5 ms. Subtracting the window's length from the
            // count keeps the last one inside the sound.
            int loudest = Enumerable
                .Range(0, sound.Length / 2 / STEP - MOMENT / STEP)
                .MaxBy(i => Loudness.OfEffect(sound.AsSpan(i * STEP * 2, MOMENT * 2)));
            // The middle of the loudest window is compared, with 0.03 seconds of tolerance.
            Assert.Equal(show.Swell(kind), (loudest * STEP + MOMENT / 2) / (double)Mixer.Rate, 0.03);
        }
    }

    [Fact]
    public void Voices_last_as_long_as_their_rows_say()
    {
        // Single also demands that a voice has exactly one take.
        foreach (var line in VoiceLine.All)
            Assert.Equal(line.Milliseconds, sheets.Sounds.Single(h => h.Cue.Name == line.Cue).Info.Length.TotalMilliseconds, 1.0);
    }
}
