/*
 * Checks music, effects, voices and their cue sheets from the manager down to the mixer, whose
 * Playing list shows what sounds and how loud. The constructor registers the rows that lead from a
 * cue to its sheet, and the built-in sheets. A test calls Deliver for further sheets, then Start
 * to wait for the built-in ones, then Load for the delivered ones. Sound moves on with the stage,
 * so time is advanced by hand. The sound table and the resources are static, and Dispose replaces
 * them.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.Tests;

public sealed class MediaManagerTests : IDisposable
{
    const int THEME_SECONDS = 40;

    /// <summary>
    /// Rate * 2 samples are one second, as left and right alternate.
    /// </summary>
    static readonly byte[] silence = Samples.Encode(new float[Mixer.Rate * 2], 64000);

    /// <summary>A tone that tells by its loudness for how long it has played.</summary>
    static readonly byte[] theme = Samples.Encode(
        [.. Enumerable.Range(0, THEME_SECONDS * Mixer.Rate * 2).Select(i => MathF.Sin(i / 2 * 0.05f) * i / 2 / Mixer.Rate / THEME_SECONDS)],
        64000
    );

    readonly ContentStage content = new();

    public MediaManagerTests()
    {
        // The initialiser of content has already run and set the cache to a fresh test folder, so
        // stored streams land there too and are removed with it.
        Folders.Data = Path.Join(Folders.Cache, "data");
        Row("bgm_internal", "BGM", "title", "home", AudioController.TOWN_THEME);
        Row("bgm_war", "BGM", "bgm_1");
        Row("bgm_peace", "BGM", "bgm_2");
        Row("se_internal", "SE", [.. Enumerable.Range(0, 17).Select(i => $"se{i}")]);
        Row("se_more", "SE", "bell");
        Row("VOICEShop", "VOICE", "shop_1");
        BuildIn("bgm_internal", "title", "home", AudioController.TOWN_THEME);
        BuildIn("se_internal", [.. Enumerable.Range(0, 17).Select(i => $"se{i}")]);
    }

    public void Dispose()
    {
        LoseBuiltInSounds();
        new SoundContainer().Install();
        content.Dispose();
    }

    static MediaManager Manager => MediaManager.I;
    static (string Cue, float Volume)[] Playing => Loudspeaker.Mixer.Playing;
    static string[] Cues => [.. Playing.Select(p => p.Cue)];

    readonly List<Sound> rows = [];

    /// <summary>
    /// Adds to the rows so far and installs the whole table again, so that calls add up instead of
    /// replacing each other.
    /// </summary>
    void Row(string sheet, string type, params string[] cues)
    {
        rows.AddRange(
            cues.Select(cue => new Sound
            {
                id = rows.Count + 1,
                cueName = cue,
                cueSheetName = sheet,
                type = type,
            })
        );
        var table = new SoundContainer();
        table.SetObjectArray([.. rows]);
        table.Install();
    }

    /// <summary>
    /// Registers a plain string in place of each TextAsset, so the names are still known but hold
    /// no sound.
    /// </summary>
    static void LoseBuiltInSounds()
    {
        foreach (string name in new[] { "bgm_internal.acb", "bgm_internal.awb", "se_internal.acb" })
            Resources.Register("StreamingAssets/" + name, () => "nothing");
    }

    /// <summary>A second for effects; music goes on.</summary>
    static (byte[] Sheet, byte[]? Stream) Sheet(bool isMusic, params string[] cues) =>
        CueSheet.Write(
            [
                .. cues.Select(cue =>
                    cue == AudioController.TOWN_THEME
                        ? (new CueInfo(cue, THEME_SECONDS * Mixer.Rate, isMusic), theme)
                        : (new CueInfo(cue, Mixer.Rate, isMusic), silence)
                ),
            ],
            isMusic
        );

    /// <summary>
    /// The name decides: a sheet that starts with "bgm" is music with a stream, any other gets an
    /// empty .awb.
    /// </summary>
    static void BuildIn(string name, params string[] cues)
    {
        var (sheet, stream) = Sheet(name.StartsWith("bgm"), cues);
        Resources.Register($"StreamingAssets/{name}.acb", () => new TextAsset(sheet));
        Resources.Register($"StreamingAssets/{name}.awb", () => new TextAsset(stream ?? []));
    }

    /// <summary>
    /// Without a stream the bundle holds the .acb alone, which for music is only half of what it
    /// needs.
    /// </summary>
    static byte[] Bundle(string name, byte[] sheet, byte[]? stream)
    {
        var writer = new BundleWriter();
        writer.Add(TextAsset.Kind, name + ".acb", sheet);
        if (stream != null)
            writer.Add(TextAsset.Kind, name + ".awb", stream);
        return writer.ToFile();
    }

    /// <summary>
    /// Publishes everything as version 1, so a test hands over all of its bundles in one call; a
    /// second call would ask for a version that is current already.
    /// </summary>
    void Deliver(params (string Bundle, byte[] File)[] bundles)
    {
        var shelf = content.Assets("1");
        foreach (var (name, file) in bundles)
            shelf.Add(name, file);
        shelf.Publish();
        content.Wait(AssetBundleManager.I.UpdateManifest("1"));
    }

    void Start() => content.Stage.Await(() => Manager.InternalCueSheetLoaded);

    /// <summary>Whether the load ends with its one value, or with an error.</summary>
    bool Load(params string[] sheets)
    {
        // Stays null until the sequence has ended, so the wait below is for the end and not just
        // for a value.
        bool? isLoaded = null;
        int values = 0;
        Manager.LoadCueSheetsAsObservable(sheets)!.Subscribe(_ => values++, end => isLoaded = end.IsSuccess);
        content.Stage.Await(() => isLoaded != null);
        Assert.Equal(isLoaded == true ? 1 : 0, values);
        return isLoaded == true;
    }

    [Fact]
    public void Music_of_another_sheet_passes_over_in_a_second_of_game_time()
    {
        Deliver(("sound/bgmwar", Bundle("bgm_war", Sheet(true, "bgm_1").Sheet, Sheet(true, "bgm_1").Stream)));
        Start();
        Assert.True(Load("bgm_war"));
        Manager.PlayBGM("title");
        Manager.SetBgmVolume(0.8f);
        content.Stage.Advance(2);
        // Asking for the music that is playing must not start it a second time.
        Manager.PlayBGM("title");
        Assert.Equal([("title", 0.8f)], Playing);
        // "title" and "home" share a sheet, so the change is immediate; the passage below is
        // between two sheets.
        Manager.PlayBGM("home");
        Assert.Equal([("home", 0.8f)], Playing);

        Manager.PlayBGM("bgm_1");
        content.Stage.Advance(0.5f);
        // Halfway through the passage the old music has half of its 0.8 left, which is 0.4. The
        // new volume goes to the new music alone.
        Manager.SetBgmVolume(0.2f);
        Assert.Equal(["home", "bgm_1"], Cues);
        Assert.Equal((0.4f, 0.2f), (MathF.Round(Playing[0].Volume, 2), Playing[1].Volume));
        // Two seconds at scale zero must not move the passage; the 0.6 seconds after it complete
        // the second.
        Time.Scale = 0;
        content.Stage.Advance(2);
        Assert.Equal(["home", "bgm_1"], Cues);
        Time.Scale = 1;
        content.Stage.Advance(0.6f);
        Assert.Equal(["bgm_1"], Cues);
    }

    [Fact]
    public void A_new_passage_first_ends_the_running_one()
    {
        Deliver(
            ("sound/bgmwar", Bundle("bgm_war", Sheet(true, "bgm_1").Sheet, Sheet(true, "bgm_1").Stream)),
            ("sound/bgmpeace", Bundle("bgm_peace", Sheet(true, "bgm_2").Sheet, Sheet(true, "bgm_2").Stream))
        );
        Start();
        Assert.True(Load("bgm_war", "bgm_peace"));
        Manager.PlayBGM("title");
        Manager.PlayBGM("bgm_1");
        content.Stage.Advance(0.5f);
        // "title" is still fading here. It has to fall silent at once, and "bgm_1" becomes the one
        // that fades.
        Manager.PlayBGM("bgm_2");
        Assert.Equal(["bgm_1", "bgm_2"], Cues);
        content.Stage.Advance(2);
        // No volume was set in this test, so this is the initial 0.5.
        Assert.Equal([("bgm_2", 0.5f)], Playing);
        Manager.StopBGM();
        Assert.Empty(Playing);
    }

    [Fact]
    public void The_theme_of_the_town_goes_on_whatever_came_between()
    {
        Deliver(("sound/bgmwar", Bundle("bgm_war", Sheet(true, "bgm_1").Sheet, Sheet(true, "bgm_1").Stream)));
        Start();
        Assert.True(Load("bgm_war"));
        // The position in seconds that the theme should have reached. It grows while the theme
        // sounds or fades and stands still while it is stopped.
        double played = 0;
        Stay(4);

        // A story.
        Manager.StopBGM();
        Pass(20);
        Stay(3);
        // A fight at double speed; the theme sinks for a second of game time.
        Manager.PlayBGM("bgm_1");
        Time.Scale = 2;
        Pass(30);
        Time.Scale = 1;
        // The second of game time is only half a second of sound at double speed.
        played += 0.5;
        Stay(3);
        // An error that leads to the title.
        Manager.PlayBGM("title");
        // "title" is in the sheet of the theme, so the theme stops without a fade and nothing is
        // added.
        Pass(60);
        Stay(3);
        // Unheard for a while.
        Manager.SetBgmVolume(0);
        // At volume zero there is nothing to measure, but the theme moves on and its time counts.
        Stay(5, isHeard: false);
        Manager.PlayBGM("bgm_1");
        Pass(5);
        // At normal speed the fade lets the theme go on for a full second.
        played += 1;
        Manager.SetBgmVolume(1);
        Stay(3);
        // An evening.
        Manager.StopBGM();
        // After 700 seconds away the theme begins anew, while the absences before, of up to 60
        // seconds, let it go on.
        Pass(700);
        played = 0;
        Stay(3);

        void Pass(float seconds) => content.Stage.Advance(seconds);

        void Stay(float seconds, bool isHeard = true)
        {
            Manager.PlayBGM(AudioController.TOWN_THEME);
            Pass(seconds);
            played += seconds;
            if (!isHeard)
                return;
            // The stays that are measured last at least three seconds, so a passage from other
            // music is over before the recording begins.
            string path = Path.Join(Folders.Cache, "heard.wav");
            Loudspeaker.Record(path);
            Pass(0.8f);
            Loudspeaker.Record(null);
            played += 0.8;
            // Four bytes hold one 16-bit sample for each side, so this is the last tenth of a
            // second.
            var lastMoment = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(path).AsSpan(^(Mixer.Rate / 10 * 4)..));
            // The theme's peak grows by 1/40 each second. A peak of 0.125 at volume 0.5 is 0.25 of
            // full loudness, and times 40 that is second 10. Half a second either way is allowed.
            Assert.Equal(played, lastMoment.ToArray().Max() / 32768f / Playing[^1].Volume * THEME_SECONDS, 0.5);
        }
    }

    [Fact]
    public void The_seventeenth_effect_takes_the_place_of_the_oldest()
    {
        Start();
        // Sixteen effects may sound at once. Loops don't end by themselves, so "se0" must give way
        // when "se16" starts.
        for (int i = 0; i < 17; i++)
        {
            Manager.PlaySE($"se{i}", isLoop: true);
            content.Stage.Frames();
        }
        Assert.Equal([.. Enumerable.Range(1, 16).Select(i => $"se{i}")], Cues);

        // "se3" now sounds twice, and each StopSE ends one of the two.
        Manager.PlaySE("se3");
        Manager.StopSE("se3");
        Assert.Single(Cues, "se3");
        Manager.StopSE("se3");
        Assert.DoesNotContain("se3", Cues);
        Manager.SetSeVolume(0.1f);
        content.Stage.Frames();
        Assert.All(Playing, p => Assert.Equal(0.1f, p.Volume));
        Manager.StopSEAll();
        Assert.Empty(Playing);
    }

    [Fact]
    public void A_cue_that_is_missing_or_asked_for_without_end_is_reported_once()
    {
        Start();
        int reports = 0;
        // Kept in a variable so that the same delegate can be removed again; Log.Warned is static
        // and would go on calling it after the test.
        Action<string> count = _ => reports++;
        Log.Warned += count;
        content.Stage.ExpectLog("The cue \"unknown\" is silent");
        Manager.PlaySE("unknown");
        Manager.PlaySE("unknown");
        Assert.Empty(Playing);
        content.Stage.ExpectLog("\"se0\" was asked for more than 16 times");
        // The second frame asks just as often and must not warn again.
        for (int frame = 0; frame < 2; frame++)
        {
            for (int i = 0; i < 100; i++)
                Manager.PlaySE("se0");
            Assert.Equal(16, Playing.Length);
            content.Stage.Frames();
        }
        Log.Warned -= count;
        // One report for the unknown cue and one for the flood of "se0".
        Assert.Equal(2, reports);
    }

    /// <summary>Presentations play theirs from timelines, past the pool of effects.</summary>
    [Fact]
    public void The_volume_of_effects_reaches_timelines_and_a_sleeping_application_pauses_them()
    {
        Start();
        var show = new Timeline("show", 5);
        show.Add<AudioTrack>("Roll", (0, 5, new AudioClip("se0", isLoop: true)));
        var director = new GameObject("show").Place().Add<TimelineDirector>();
        director.Play(show);
        content.Stage.Frames(2);
        Assert.Equal([("se0", 0.5f)], Playing);

        Manager.SetSeVolume(0);
        director.Play(show);
        content.Stage.Frames(2);
        // A silent clip is still playing at volume zero and isn't left out, so it can be paused
        // and resumed below.
        Assert.Equal([("se0", 0f)], Playing);
        FrameLoop.Pause(true);
        Assert.Empty(Playing);
        FrameLoop.Pause(false);
        Assert.Equal(["se0"], Cues);
    }

    [Fact]
    public void A_sound_rings_on_after_its_clip_but_not_after_its_timeline()
    {
        Start();
        var show = new Timeline("show", 5);
        // The clip is over after 0.02 seconds while its cue lasts a whole second, so the sound
        // must outlive the clip.
        show.Add<AudioTrack>("Fanfare", (0, 0.02f, new AudioClip("se0")));
        var director = new GameObject("show").Place().Add<TimelineDirector>();
        director.Play(show);
        content.Stage.Frames(4);
        Assert.Equal(["se0"], Cues);
        director.Stop();
        Assert.Empty(Cues);
    }

    [Fact]
    public void A_sleeping_application_keeps_only_its_voice()
    {
        Deliver(("sound/voiceshop", Bundle("VOICEShop", Sheet(false, "shop_1").Sheet, null)));
        Start();
        Assert.True(Load("VOICEShop"));
        Manager.PlayBGM("title");
        Manager.PlaySE("se0");
        Manager.PlayVoice("shop_1");
        FrameLoop.Pause(true);
        Assert.Equal(["shop_1"], Cues);
        FrameLoop.Pause(false);
        Assert.Equal(["title", "se0", "shop_1"], Cues);
        Manager.StopVoice();
        Assert.Equal(["title", "se0"], Cues);

        // Music that the game itself has paused must not come back when the application wakes; it
        // waits for the next PlayBGM.
        Manager.PauseBGM();
        FrameLoop.Pause(true);
        FrameLoop.Pause(false);
        Assert.Equal(["se0"], Cues);
        Manager.PlayBGM("title");
        Assert.Equal(["title", "se0"], Cues);
    }

    [Fact]
    public void Sheets_stay_while_they_are_needed()
    {
        Deliver(("sound/semore", Bundle("se_more", Sheet(false, "bell").Sheet, null)));
        Start();
        Assert.True(Load("se_more"));
        // Unloading waits for the next change of music. Loading the sheets again before that
        // withdraws the request, so the music below must not remove them.
        Manager.UnloadCueSheet("se_more", "se_internal");
        Assert.True(Load("se_more", "se_internal"));
        Manager.PlayBGM("title");
        Assert.NotNull(Loudspeaker.Mixer.Sheets.Find("se_more"));

        // In use at the next music: it stays, and is forgotten for unloading.
        Manager.PlaySE("bell");
        Manager.UnloadCueSheet("se_more", "se_internal");
        Manager.PlayBGM("home");
        // "bell" has ended by now, so a request that was only put off would remove its sheet at
        // the next music.
        content.Stage.Advance(2);
        Manager.PlayBGM("title");
        Assert.NotNull(Loudspeaker.Mixer.Sheets.Find("se_more"));

        // This time "bell" is silent and "se0" sounds, so the next music removes "se_more" and
        // leaves "se_internal".
        Manager.PlaySE("se0");
        content.Stage.Frames(2);
        Manager.UnloadCueSheet("se_more", "se_internal");
        Manager.PlayBGM("home");
        Assert.Null(Loudspeaker.Mixer.Sheets.Find("se_more"));
        Assert.NotNull(Loudspeaker.Mixer.Sheets.Find("se_internal"));
    }

    [Fact]
    public void Unknown_cut_off_and_half_delivered_sheets_end_in_an_error_and_the_game_goes_on()
    {
        var (sheet, stream) = Sheet(true, "bgm_1");
        // "se_more" lacks its last nine bytes and "bgm_war" its stream. "bgm_peace" takes the
        // stream written for "bgm_1", which holds the same silence, and must load in spite of the
        // failures before it.
        Deliver(
            ("sound/semore", Bundle("se_more", Sheet(false, "bell").Sheet[..^9], null)),
            ("sound/bgmwar", Bundle("bgm_war", sheet, null)),
            ("sound/bgmpeace", Bundle("bgm_peace", Sheet(true, "bgm_2").Sheet, stream))
        );
        Start();
        content.Stage.ExpectLog("cue sheet \"se_more\" is refused");
        content.Stage.ExpectLog("\"se_unknown\" is unknown");
        Assert.False(Load("se_more"));
        Assert.False(Load("bgm_war"));
        Assert.False(Load("se_unknown"));
        Assert.True(Load("bgm_peace"));
        content.Stage.ExpectLog("The cue \"bell\" is silent: its sheet \"se_more\" is not loaded");
        Manager.PlaySE("bell");
        content.Stage.Frames(3);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_damaged_stream_file_is_written_again_and_a_whole_one_never(bool isCutShort)
    {
        var (sheet, stream) = Sheet(true, "bgm_1");
        // A stream is stored under the MD5 of its content, so two sheets with the same stream
        // share one file.
        string path = Path.Join(Folders.Data, "AssetBundles/Sound", Convert.ToHexStringLower(MD5.HashData(stream!)) + ".awb");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The second case has the right length but only zeros, so comparing sizes would not notice
        // the damage.
        File.WriteAllBytes(path, isCutShort ? stream![..100] : new byte[stream!.Length]);
        Deliver(("sound/bgmwar", Bundle("bgm_war", sheet, stream)), ("sound/bgmpeace", Bundle("bgm_peace", sheet, stream)));
        Start();
        Assert.True(Load("bgm_war"));
        Assert.Equal(stream, File.ReadAllBytes(path));
        var written = File.GetLastWriteTimeUtc(path);
        // The second bundle carries the same stream and finds a whole file, whose time of writing
        // must stay.
        Assert.True(Load("bgm_peace"));
        Assert.Equal(written, File.GetLastWriteTimeUtc(path));
        // Writing the file again must not leave a second one beside it.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void Music_is_downloaded_in_advance_and_what_is_built_in_is_not()
    {
        Deliver(("sound/bgmwar", Bundle("bgm_war", Sheet(true, "bgm_1").Sheet, Sheet(true, "bgm_1").Stream)));
        Start();
        int asked = content.Server.Asked.Count;
        Await(Manager.PreloadCueSheets(["bgm_internal", "se_internal"]));
        Assert.Equal(asked, content.Server.Asked.Count);
        // The number leads to the sheet of "bgm_1" and isn't the id of a row: row 1 is "title",
        // whose sheet is built in.
        Await(Manager.PreloadCueSheets([1]));
        Assert.Contains(content.Server.Asked, path => path.EndsWith("sound/bgmwar"));
        // Preloading brings the bundle to the cache but not its sheet into the mixer.
        Assert.Null(Loudspeaker.Mixer.Sheets.Find("bgm_war"));

        void Await(System.Collections.IEnumerator steps)
        {
            var task = Tasks.Run(steps);
            content.Stage.Await(() => !task.IsRunning);
            // Steps that fail also stop running, so the error has to be looked at on its own.
            Assert.Null(task.Error);
        }
    }

    [Fact]
    public void Without_its_built_in_sounds_the_title_does_not_wait()
    {
        // The constructor has registered the sounds, so they must go before Start. Start is part
        // of the check, since it returns only once InternalCueSheetLoaded is true.
        LoseBuiltInSounds();
        Start();
        Manager.PlayBGM("title");
        Assert.Empty(Playing);
    }
}
