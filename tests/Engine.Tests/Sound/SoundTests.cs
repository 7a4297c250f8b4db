/*
 * Checks the sound mixer by listening to it: test tones are encoded into cue sheets, played
 * through a SoundSource, and the rendered samples are measured. A test adds a sheet to the mixer,
 * gets a source for a cue, plays it and moves time on, with Hear where the sound matters or with
 * mixer.Advance where it doesn't. Each test has its own mixer. Levels are compared with some
 * tolerance, because encoding changes the samples a little, while silence after an end is expected
 * to be exactly 0.
 */
namespace Engine.Tests;

public class SoundTests
{
    /// <summary>
    /// Counted in frames, and a frame is two samples, left and right. In a rendered block, index
    /// SECOND is therefore half a second in, not a whole one.
    /// </summary>
    const int SECOND = Mixer.Rate;

    readonly Mixer mixer = new();

    /// <summary>A steady tone of whole waves, so that its end joins its beginning.</summary>
    static float[] Tone(int frames, float level = 0.5f) =>
        [.. Enumerable.Range(0, frames * 2).Select(i => level * MathF.Sin(i / 2 * 2 * MathF.PI * 440 / SECOND))];

    /// <summary>
    /// Each cue's tone is as long as its CueInfo says. The 0 stands where music with an
    /// introduction passes its LoopStart.
    /// </summary>
    static byte[] Sheet(params CueInfo[] cues) =>
        CueSheet.Write([.. cues.Select(c => (c, Samples.Encode(Tone(c.Frames), 96000, 0)))], isStreamed: false).Sheet;

    /// <summary>
    /// A fifth of a second holds 88 whole waves of 440 Hz, so the default tone can be repeated
    /// without a jump.
    /// </summary>
    static CueInfo Once(string name, int frames = SECOND / 5) => new(name, frames);

    SoundSource Source(string cueName, bool loop = false, SoundKind kind = SoundKind.Effect)
    {
        var cue = mixer.Sheets.Find("", cueName);
        // Waits until the cue is decoded, or the first blocks might be rendered before there is
        // anything to hear. An unknown cue gives null here and still gets a source.
        cue?.Decode().Decoded.Wait();
        return new SoundSource(mixer, kind) { CueName = cueName, Loop = loop };
    }

    /// <summary>
    /// Renders in blocks of at most 1024 frames, so 2500 frames become 1024, 1024 and 452. The
    /// mixer's time moves on, and the next call goes on where this one ended.
    /// </summary>
    float[] Hear(int frames)
    {
        var block = new float[frames * 2];
        for (int at = 0; at < frames; at += 1024)
            mixer.Render(block.AsSpan(at * 2, Math.Min(1024, frames - at) * 2));
        return block;
    }

    /// <summary>
    /// The greatest distance from zero over both channels; an empty span gives 0.
    /// </summary>
    static float Peak(ReadOnlySpan<float> sound)
    {
        float peak = 0;
        foreach (float sample in sound)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    [Fact]
    public void A_cue_is_heard_once_or_repeats_without_a_step()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a"))));

        var source = Source("a");
        source.Play();
        var once = Hear(SECOND / 2);
        Assert.Equal(0.5f, Peak(once.AsSpan(0, SECOND / 5)), 0.05f);
        // The cue lasts 0.2 seconds and this begins at 0.25, so nothing may be left of it.
        Assert.Equal(0, Peak(once.AsSpan(SECOND / 2)));
        Assert.Equal(SoundStatus.Finished, source.Status);

        source.Loop = true;
        source.Play();
        var round = Hear(SECOND);
        Assert.Equal(SoundStatus.Playing, source.Status);
        float step = 0;
        // Compares samples two apart, as neighbours belong to different channels. The first 2048
        // frames are skipped, so that the start of the sound doesn't count.
        for (int i = 4096; i < round.Length; i++)
            step = Math.Max(step, Math.Abs(round[i] - round[i - 2]));
        // A sine of level 0.5 changes by at most 0.5 · 2π · 440 / SECOND per frame. The factor 1.3
        // leaves room for encoding; a break where the end meets the beginning would exceed it.
        Assert.InRange(step, 0, 0.5f * 2 * MathF.PI * 440 / SECOND * 1.3f);
    }

    [Fact]
    public void Time_passes_alike_whether_heard_or_not()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a"))));
        var source = Source("a");
        source.Play();
        // 11 frames are 0.183 seconds, just short of the cue's 0.2. The paused second doesn't
        // count, and two more frames make 0.217, past the end.
        for (int frame = 0; frame < 11; frame++)
            mixer.Advance(1 / 60.0);
        Assert.Equal(SoundStatus.Playing, source.Status);
        source.Pause(true);
        mixer.Advance(1);
        // A paused source still reports Playing, so the status doesn't tell whether it is paused.
        Assert.Equal(SoundStatus.Playing, source.Status);
        source.Pause(false);
        mixer.Advance(2 / 60.0);
        Assert.Equal(SoundStatus.Finished, source.Status);

        source.Volume = 0;
        source.Play();
        // At volume 0 nothing is heard, but the cue's 0.2 seconds must still pass within this
        // quarter of a second.
        Hear(SECOND / 4);
        Assert.Equal(SoundStatus.Finished, source.Status);
    }

    [Fact]
    public void Music_repeats_from_where_its_introduction_ends()
    {
        var sound = new float[SECOND * 2];
        Tone(SECOND / 2).CopyTo(sound, 0); // loud introduction, silent rest
        // The tone fills the first half second and the repeat starts at three quarters, inside the
        // silence. If the music went back to its beginning, the tone would be heard again.
        var info = new CueInfo("music", SECOND, Loops: true, LoopStart: SECOND * 3 / 4);
        mixer.Sheets.Add(
            CueSheet.Read("bgm", CueSheet.Write([(info, Samples.Encode(sound, 96000, info.LoopStart))], isStreamed: false).Sheet)
        );
        Source("music").Play();
        var heard = Hear(SECOND * 3);
        Assert.Equal(0.5f, Peak(heard.AsSpan(0, SECOND)), 0.05f);
        // Index SECOND + 2000 is 1000 frames after the tone's end, which leaves out what encoding
        // smears across the edge.
        Assert.InRange(Peak(heard.AsSpan(SECOND + 2000)), 0, 0.01f);
    }

    [Fact]
    public void Volume_reaches_what_plays_only_by_an_update_and_a_stop_leaves_no_click()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a", SECOND))));
        var source = Source("a");
        source.Play();
        Hear(2048);
        source.Volume = 0.2f;
        // Setting Volume alone changes nothing yet: the sound stays at 0.5 until Update passes the
        // new value on.
        Assert.Equal(0.5f, Peak(Hear(1024)), 0.05f);
        source.Update();
        // One block is let pass for the change to take effect; after it the level is 0.5 · 0.2 =
        // 0.1.
        Hear(1024);
        Assert.Equal(0.1f, Peak(Hear(1024)), 0.02f);
        source.Stop();
        Assert.Equal(SoundStatus.Stopped, source.Status);
        // Index 2000 is frame 1000 of 1024: the sound may fade within this block but must be
        // almost gone in its last 24 frames.
        Assert.InRange(Peak(Hear(1024).AsSpan(2000)), 0, 0.01f);
        Assert.Equal(0, Peak(Hear(1024)));
    }

    /// <summary>Also when its volume was taken away in the same moment, as at the end of a cross-fade.</summary>
    [Theory]
    [InlineData(1, 0.3f)]
    [InlineData(0, 0)]
    public void Music_that_is_stopped_sinks_and_then_ends(float lastVolume, float levelAfterATenth)
    {
        mixer.Sheets.Add(CueSheet.Read("bgm", Sheet(Once("a", SECOND))));
        var music = Source("a", loop: true, SoundKind.Music);
        music.Play();
        Assert.Equal(0.5f, Peak(Hear(SECOND / 10)), 0.05f);
        music.Volume = lastVolume;
        // The volume is handed over right before the stop, so with 0 the fading must not bring the
        // music back to its old level.
        music.Update();
        music.Stop();
        Hear(SECOND / 10);
        // At full volume the level has sunk from 0.5 to about 0.3 after a tenth of a second; music
        // stops slowly, where an effect is gone within one block.
        Assert.Equal(levelAfterATenth, Peak(Hear(1024)), 0.06f);
        Hear(SECOND / 3);
        // Listens for a whole second, as long as the cue itself, so a loop that still ran would be
        // noticed.
        Assert.Equal(0, Peak(Hear(SECOND)));
    }

    /// <summary>A story that begins in silence has its piece stopped in the moment in which it starts.</summary>
    [Fact]
    public void Music_that_is_stopped_before_it_was_heard_stays_silent()
    {
        mixer.Sheets.Add(CueSheet.Read("bgm", Sheet(Once("a", SECOND))));
        var music = Source("a", loop: true, SoundKind.Music);
        music.Play();
        // Nothing is rendered between Play and Stop, so there is no sound that could fade out.
        music.Stop();
        Assert.Equal(0, Peak(Hear(SECOND / 2)));
    }

    [Fact]
    public void Music_goes_on_from_where_it_was_left_unless_that_was_long_ago()
    {
        using var stage = new Stage();
        // The longer it has played, the louder it is.
        float[] sound = [.. Tone(10 * SECOND).Select((s, i) => s * (i / 2) / (10 * SECOND))];
        var info = new CueInfo("theme", 10 * SECOND, Loops: true);
        mixer.Sheets.Add(CueSheet.Read("bgm", CueSheet.Write([(info, Samples.Encode(sound, 96000, 0))], isStreamed: false).Sheet));
        var music = Source("theme", kind: SoundKind.Music);
        // Music that is played again within 60 seconds of its stop goes on where it was. The 50
        // and 61 seconds of the stage below lie on either side of that.
        music.GoesOnWithin = 60;
        music.Play();
        // The level grows by 0.05 per second of the piece, so loudness tells the position: the
        // first tenth of a second reaches only 0.005.
        Assert.InRange(Peak(Hear(SECOND / 10)), 0, 0.02f);
        mixer.Advance(5);
        music.Stop();
        // Gives the stopped music time to fade out completely before it is played again.
        mixer.Advance(1);

        stage.Advance(50);
        music.Play();
        // Around five seconds in, the full level would be about 0.25, so this low value shows that
        // the music fades in again.
        Assert.InRange(Peak(Hear(1024)), 0.005f, 0.05f);
        Hear(SECOND / 2);
        // By now the position is about 5.7 seconds, which gives 0.5 · 5.7 / 10, or nearly 0.3.
        Assert.Equal(0.3f, Peak(Hear(SECOND / 10)), 0.03f);

        music.Stop();
        mixer.Advance(1);
        stage.Advance(61);
        music.Play();
        // Begun anew, half a second reaches just 0.025; going on from the old place would be far
        // louder.
        Assert.InRange(Peak(Hear(SECOND / 2)), 0, 0.04f);
    }

    [Fact]
    public void An_effect_can_begin_in_its_middle()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a", SECOND))));
        var source = Source("a");
        // A tenth of a second is left of the cue. The first twelfth is still loud, and with
        // another thirtieth, 0.117 seconds in all, the end is passed.
        source.Play(from: 0.9);
        Assert.Equal(0.5f, Peak(Hear(SECOND / 12)), 0.05f);
        Hear(SECOND / 30);
        Assert.Equal(SoundStatus.Finished, source.Status);
    }

    [Fact]
    public void Many_loud_sounds_together_stay_below_the_limit()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a"))));
        for (int i = 0; i < 16; i++)
            Source("a").Play();
        // Sixteen tones of 0.5 would add up to 8. The lower bound makes sure that they are limited
        // and not just turned down too far.
        Assert.InRange(Peak(Hear(4096)), 0.9f, 1f);
    }

    [Fact]
    public void Music_steps_back_while_somebody_speaks()
    {
        mixer.Sheets.Add(CueSheet.Read("all", Sheet(Once("music", SECOND), Once("speech", SECOND / 2))));
        Source("music", loop: true, SoundKind.Music).Play();
        Assert.Equal(0.5f, Peak(Hear(SECOND / 10)), 0.05f);

        var speech = Source("speech", kind: SoundKind.Speech);
        // Speech that can't be heard must not lower the music.
        speech.Volume = 0;
        speech.Play();
        Assert.Equal(0.5f, Peak(Hear(SECOND / 10)), 0.05f);

        // Even this faint volume is enough, and it adds so little that the peak is still that of
        // the music.
        speech.Volume = 0.001f;
        speech.Play();
        Hear(SECOND / 8);
        // The music needs a moment to sink, hence the eighth before. Both stretches end at 0.375
        // seconds, while the speech still lasts until 0.5.
        Assert.Equal(0.2f, Peak(Hear(SECOND / 4)), 0.05f);
        Hear(SECOND);
        Assert.Equal(0.5f, Peak(Hear(SECOND / 10)), 0.05f);
    }

    [Fact]
    public void Takes_of_a_cue_play_in_turn_under_its_name()
    {
        // Three different lengths, so that the frames of a found cue tell which take it is.
        int[] lengths = [SECOND / 5, SECOND / 4, SECOND / 2];
        mixer.Sheets.Add(CueSheet.Read("se", Sheet([.. lengths.Select((length, take) => Once(Takes.NameOf("a", take), length))])));
        // Finding is what moves on to the next take: the fourth call is back at the first. The
        // name found is plain "a", without the mark of the take.
        var found = Enumerable.Range(0, 4).Select(_ => mixer.Sheets.Find("se", "a")!.Info).ToArray();
        Assert.Equal([.. lengths, lengths[0]], found.Select(info => info.Frames));
        Assert.All(found, info => Assert.Equal("a", info.Name));
    }

    [Fact]
    public void After_a_rest_a_series_begins_anew_and_other_takes_go_on()
    {
        using var stage = new Stage();
        // Two cues with three takes each, 4800, 9600 and 14400 frames long. Next divides by 4800,
        // which gives the takes the numbers 1 to 3.
        mixer.Sheets.Add(
            CueSheet.Read(
                "se",
                Sheet([
                    .. new[] { false, true }.SelectMany(isSeries =>
                        Enumerable
                            .Range(0, 3)
                            .Select(take => Once(Takes.NameOf(isSeries ? "climb" : "tap", take, isSeries), 4800 * (take + 1)))
                    ),
                ])
            )
        );
        Assert.Equal([1, 2], [Next("climb"), Next("climb")]);
        Assert.Equal([1, 2], [Next("tap"), Next("tap")]);
        // After 21 seconds the series "climb" starts again at 1, while "tap" goes on with 3.
        stage.Advance(21);
        Assert.Equal([1, 2, 3, 1], [Next("climb"), Next("climb"), Next("climb"), Next("climb")]);
        Assert.Equal([3, 1], [Next("tap"), Next("tap")]);

        // Each call uses up a turn, so the order of the calls in the lists above matters.
        int Next(string cue) => mixer.Sheets.Find("se", cue)!.Info.Frames / 4800;
    }

    [Fact]
    public void What_piles_up_grows_little_louder()
    {
        mixer.Sheets.Add(CueSheet.Read("se", Sheet(Once("a", SECOND))));
        // Plays the cue count times at once and measures the peak. One source gives 0.05, and even
        // 16 would add up to just 0.8, so the growth measured isn't held down by the limit of 1.
        float Pile(int count)
        {
            var sources = Enumerable.Range(0, count).Select(_ => Source("a")).ToArray();
            foreach (var source in sources)
            {
                source.Volume = 0.1f;
                source.Play();
            }
            float peak = Peak(Hear(SECOND / 10));
            foreach (var source in sources)
                source.Stop();
            // Lets the stopped sources fade out, or they would add to the next pile.
            Hear(1024);
            return peak;
        }
        float one = Pile(1);
        // Equal tones would add up to 2 and 16 times the level; the mixer lets them grow to about
        // 1.7 and little over 3 times.
        Assert.Equal(1.7f, Pile(2) / one, 0.1f);
        Assert.InRange(Pile(16) / one, 3, 3.4f);
    }

    /// <summary>Half of its packets are lost: it sounds as far as they reach, ends at its time, and is reported once.</summary>
    [Fact]
    public async Task A_cue_that_is_cut_short_falls_silent_and_ends_in_time()
    {
        byte[] sound = Samples.Encode(Tone(SECOND), 96000);
        // The cue still claims a full second while half of its encoded bytes are there, so its
        // length and its data disagree.
        mixer.Sheets.Add(CueSheet.Read("se", CueSheet.Write([(Once("a", SECOND), sound[..(sound.Length / 2)])], isStreamed: false).Sheet));
        var reports = new System.Collections.Concurrent.ConcurrentQueue<string>();
        Log.Warned += reports.Enqueue;
        var source = new SoundSource(mixer) { CueName = "a" };
        // Played twice so that a report made at each playing would show up as a second entry.
        for (int round = 0; round < 2; round++)
        {
            source.Play();
            // WhenAny waits for the end of the decoding without throwing if it failed, as plain
            // awaiting would.
            await Task.WhenAny(mixer.Sheets.Find("se", "a")!.Decode().Decoded);
            var heard = Hear(SECOND);
            Assert.Equal(0.5f, Peak(heard.AsSpan(0, SECOND / 2)), 0.05f);
            // The first quarter of a second must sound and the last must be silent. Between them
            // nothing is checked, because half the bytes need not be exactly half the time.
            Assert.Equal(0, Peak(heard.AsSpan(SECOND * 3 / 2)));
            Hear(2048);
            Assert.Equal(SoundStatus.Finished, source.Status);
        }
        // The report may arrive a little later from another thread. The handler is then taken off
        // the static event, which would otherwise keep it beyond this test.
        SpinWait.SpinUntil(() => !reports.IsEmpty, 5000);
        Log.Warned -= reports.Enqueue;
        Assert.Contains("\"a\" is damaged", Assert.Single(reports));
    }

    [Fact]
    public void A_recording_holds_the_mix_and_each_kind_of_sound()
    {
        string folder = Directory.CreateTempSubdirectory("recording-").FullName;
        try
        {
            mixer.Sheets.Add(CueSheet.Read("all", Sheet(Once("hit", SECOND / 2), Once("speech", SECOND / 2))));
            new SoundSource(mixer) { CueName = "hit" }.Play();
            new SoundSource(mixer, SoundKind.Speech) { CueName = "speech", Volume = 0.5f }.Play();
            // The folder "new" doesn't exist yet, so the recording has to make it.
            string path = Path.Join(folder, "new", "all.wav");
            // The recording is disposed as soon as the loop ends, before the files are read. 60
            // steps of 1/60 make one second.
            using (var recording = new SoundRecording(path))
                for (int frame = 0; frame < 60; frame++)
                    recording.Advance(mixer, 1 / 60.0);

            // The effect has 0.5 and the speech half of that, 0.25, so the mix has 0.75. The kinds
            // lie beside the mix, as in "all.effect.wav", and a kind without sound gets a file
            // too.
            foreach (var (ending, peak) in new[] { ("", 0.75f), (".effect", 0.5f), (".speech", 0.25f), (".music", 0) })
            {
                byte[] file = File.ReadAllBytes(Path.ChangeExtension(path, ending + ".wav"));
                // 44 bytes of header, then four bytes per frame: two channels of 16 bits. The
                // length of the data stands at byte 40.
                Assert.Equal(44 + SECOND * 4, file.Length);
                Assert.Equal(SECOND * 4, BitConverter.ToInt32(file, 40));
                var samples = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, short>(file.AsSpan(44));
                Assert.Equal(peak, Peak([.. samples.ToArray().Select(s => s / 32768f)]), 0.06f);
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void A_cue_is_found_by_its_sheet_or_in_all_of_them_and_an_unknown_one_is_silence()
    {
        mixer.Sheets.Add(CueSheet.Read("one", Sheet(Once("a"))));
        mixer.Sheets.Add(CueSheet.Read("two", Sheet(Once("a", SECOND), Once("b"))));
        // Both sheets have an "a"; without a sheet's name the one added first wins, as its length
        // shows.
        Assert.Equal(SECOND / 5, mixer.Sheets.Find("", "a")!.Info.Frames);
        Assert.Equal(SECOND, mixer.Sheets.Find("two", "a")!.Info.Frames);
        Assert.NotNull(mixer.Sheets.Find("", "b"));
        Assert.Null(mixer.Sheets.Find("one", "b"));
        var source = Source("nothing");
        source.Play();
        Assert.Equal(SoundStatus.Stopped, source.Status);
    }

    [Fact]
    public async Task A_streamed_sheet_plays_from_its_second_file()
    {
        string path = Path.GetTempFileName();
        try
        {
            var info = new CueInfo("music", SECOND, Loops: true);
            // The music comes second, so its data doesn't begin at the start of the stream and a
            // wrong offset would be heard.
            var (sheet, stream) = CueSheet.Write(
                [(Once("other"), Samples.Encode(Tone(SECOND / 5), 96000)), (info, Samples.Encode(Tone(SECOND), 96000, 0))],
                isStreamed: true
            );
            File.WriteAllBytes(path, stream!);
            var cue = CueSheet.Read("bgm", sheet, path).Find("music")!;
            var samples = cue.Decode();
            await samples.Decoded;
            // The samples are 16-bit numbers, where 0.5 is about 16384. Index SECOND is the middle
            // of the cue, so the later part must be decoded too.
            Assert.InRange(samples.Data[SECOND..].ToArray().Max(s => (int)s), 15000, 18000);

            File.WriteAllBytes(path, stream![..^1]);
            // A stream that is one byte short is already refused when the sheet is read, before
            // anything is decoded from it.
            Assert.Contains("\"bgm\"", Assert.Throws<InvalidDataException>(() => CueSheet.Read("bgm", sheet, path)).Message);
        }
        finally
        {
            File.Delete(path);
        }
    }

    [Fact]
    public async Task Streamed_music_sounds_as_if_it_were_decoded_at_once()
    {
        const int FRAMES = 12 * SECOND,
            LOOP_START = SECOND;
        string path = Path.GetTempFileName();
        // When the test ends, the next part may still be read.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => File.Delete(path);
        var chance = new Random(1);
        // The tone swells anew in every second and has noise added, so even a slight shift in
        // position gives a clear difference. The peak stays below 0.5.
        float[] sound = [.. Tone(FRAMES, 0.4f).Select((s, i) => s * (i / 2 % SECOND) / SECOND + chance.NextSingle() * 0.1f)];
        var info = new CueInfo("music", FRAMES, Loops: true, LOOP_START);
        var (sheet, stream) = CueSheet.Write([(info, Samples.Encode(sound, 128000, LOOP_START))], isStreamed: true);
        File.WriteAllBytes(path, stream!);
        mixer.Sheets.Add(CueSheet.Read("bgm", sheet, path));
        // The same cue decoded in one piece is what the streamed sound is compared with.
        var whole = mixer.Sheets.Find("bgm", "music")!.Decode();
        await whole.Decoded;

        var source = new SoundSource(mixer, SoundKind.Music) { CueName = "music" };
        source.Play();
        // The greatest difference within each of the 30 seconds played, so a failure shows when it
        // happened.
        var worst = new float[30];
        // Blocks of 20 milliseconds, two samples per frame.
        var block = new float[SECOND / 50 * 2];
        float[][] kinds = [.. Enum.GetValues<SoundKind>().Select(_ => new float[block.Length])];
        int position = 0;
        for (int at = 0; at < worst.Length * SECOND; at += block.Length / 2)
        {
            // For some seconds it goes on unheard.
            source.Volume = at / SECOND is > 14 and < 21 ? 0 : 1;
            source.Update();
            mixer.Render(block, kinds);
            for (int i = 0; i < block.Length; i += 2)
            {
                float error = Math.Abs(block[i] - whole.Data[position * 2] / 32767f);
                // Seconds 15 to 20 are unheard. Second 21 is left out as well, since the volume is
                // still coming back then.
                if (source.Volume > 0 && at / SECOND != 21)
                    worst[at / SECOND] = Math.Max(worst[at / SECOND], error);
                // Follows the loop by hand, also while unheard: the end is reached after 12
                // seconds and again 11 later, at 23, so two joins are compared.
                if (++position == FRAMES)
                    position = LOOP_START;
            }
        }
        Assert.All(worst, error => Assert.InRange(error, 0, 0.002f));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(40)]
    [InlineData(-1)]
    public void A_cut_off_or_foreign_sheet_is_refused_by_name(int length)
    {
        byte[] sheet = Sheet(Once("a"));
        // A negative length takes off just the last byte; the others keep only so many bytes from
        // the beginning, down to none.
        byte[] cut = length < 0 ? sheet[..^1] : sheet[..length];
        Assert.Contains("\"se_broken\"", Assert.Throws<InvalidDataException>(() => CueSheet.Read("se_broken", cut)).Message);
        // A fixed pattern of 200 bytes that has nothing to do with a sheet, the same in every run.
        byte[] foreign = [.. Enumerable.Range(0, 200).Select(i => (byte)(i * 37))];
        Assert.Throws<InvalidDataException>(() => CueSheet.Read("se_broken", foreign));
    }
}
