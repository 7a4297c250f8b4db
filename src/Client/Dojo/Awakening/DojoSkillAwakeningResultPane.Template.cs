/*
 * Builds the scene of the awakening and the timeline that moves it. BuildScene names the objects,
 * and the clips from Absorption, Rise and Results find them by those names, so a renamed object
 * needs its keys renamed too. The time constants are shared with the other half of the class,
 * which sets its sounds and the new star by them. The flight of the materials is not in the clips:
 * each slot is a tween with its own delay, restarted by PaneStart.
 */
using Orvane.UI;

namespace Orvane.Dojo;

// Where everything stands, and when it comes: the materials circle the style and sink into it; the skill rises out of a column of
// light, gains its star, circles the style once and comes to rest above the results.
partial class DojoSkillAwakeningResultPane
{
    /// <summary>
    /// SHOT is the interval between two materials; the others are moments on the timeline and must
    /// keep their order, because many keys are offsets from them. SHINE - 1, for example, has to
    /// stay later than LIGHT + 0.6. With three materials the last shot falls at 2.1, before the
    /// circle starts to turn at WHIRL.
    /// </summary>
    const float SHOT = 0.7f,
        WHIRL = 2.6f,
        LIGHT = 5.5f,
        SHINE = 8.3f,
        FLIGHT = 9.6f,
        RETURN = 12,
        WORDS = 12.8f,
        STAGE = 13.6f,
        COST = 14.2f,
        END = 15.2f;
    /// <summary>
    /// Radius of the circle on which the materials come to rest; they start at four times this
    /// distance, 1136.
    /// </summary>
    const float ORBIT = 284;
    /// <summary>
    /// The most materials that can be shown; slots beyond the count of a set are switched off.
    /// </summary>
    const int MATERIAL_SLOTS = 6;

    public TimelineDirector director = null!;
    public StylePicture styleImage = null!;
    public SkillThumbnail skillThumbnail = null!;
    public TweenAxisPos[] materialThumbnailParents = [];
    public ItemThumbnail[] materialThumbnails = [];
    public Text skillName = null!,
        beforeAwakenStatusText = null!,
        beforeBpCostText = null!;
    public NumberPanel afterAwakenStatusText = null!,
        afterBpCostText = null!;
    public StandardButton tapArea = null!;

    internal static GameObject Build() =>
        Screens.Free<DojoSkillAwakeningResultPane>(p => [p.BuildScene(), p.tapArea = Stagecraft.TapArea()]);

    TimelineDirector BuildScene()
    {
        var waves = Skin.WavePattern.Make().Filling().Tinted(Color.White.WithAlpha(0.4f)).Untouchable();
        waves.Mode = ImageMode.Tiled;
        var scene = Stack.Free(
            "Scene",
            Stagecraft.Ground(Theme.Night).With(waves),
            Stagecraft.Glow(Theme.Teal, 1600),
            Stagecraft.Rays(Theme.Gold, 1900).Named("Rays"),
            Stagecraft.Seal(Theme.Gold, 680).Named("Seal"),
            Stagecraft.Seal(Theme.Cream.WithAlpha(0.25f), 1200).Named("OuterSeal"),
            Stagecraft.Glow(Theme.Cream, 600).High(3200).Named("Column"),
            Stagecraft.Group("Style", styleImage = StylePicture.Build(AssetConstant.STYLE_ASSET_FILE, 612, 1088).Named("Figure")),
            BuildMaterials(),
            Stagecraft.Glow(Theme.Cream, 600).Named("Core"),
            Stack.Free(
                "Skill",
                Stagecraft.Glow(Theme.Gold, 330),
                Stagecraft.Seal(Theme.Cream, 200).Named("Halo"),
                skillThumbnail = SkillThumbnail.Build(128),
                Skin.Twinkle.Make().Sized(260, 260).Named("Twinkle")
            ),
            Stagecraft.Headline("覚醒！", 110).Moved(0, 540),
            Stagecraft.Group("Name", Skin.Band.Make(skillName = Label.Title().Filling()).Sized(640, 68)).Moved(0, -230),
            Stagecraft.RisePlate("覚醒段階", out beforeAwakenStatusText, out afterAwakenStatusText).Named("Stage").Moved(0, -336),
            Stagecraft.RisePlate("消費BP", out beforeBpCostText, out afterBpCostText).Named("Cost").Moved(0, -460),
            Stagecraft.Group("Hint", Stagecraft.TapHint()).Moved(0, -570),
            Sparks.Gathering("Gathering", 480),
            Sparks.Rising("Rising", 420, 40).Moved(0, -500),
            Sparks.Burst("ShineBurst", 80, 1200),
            Sparks.Burst("WordsBurst").Moved(0, 520),
            Stagecraft.Ground(Color.White, "Flash")
        );
        director = scene.Filling().GameObject.Add<TimelineDirector>();
        // The last picture has to stay, since the player reads the results there and CurrentState
        // goes on comparing the director's time with its duration.
        director.EndMode = EndMode.Hold;
        director.Timeline = new Timeline("SkillAwakening", END);
        // Each clip gets a track of its own from 0 to END, so its key times are timeline times and
        // need no offset.
        foreach (var clip in new[] { Absorption(), Rise(), Results() })
            director.SetBinding(director.Timeline.Add<AnimationTrack>(clip.Name, (0, END, new AnimationClip(clip))), scene.GameObject);
        return director;
    }

    /// <summary>
    /// Fills both arrays in the same order: slot i carries thumbnail i, on which
    /// SetMaterialsThumbnail relies.
    /// </summary>
    RectTransform BuildMaterials()
    {
        const float FLY = 0.4f;
        materialThumbnails = [.. Enumerable.Range(0, MATERIAL_SLOTS).Select(_ => ItemThumbnail.Build(128))];
        materialThumbnailParents =
        [
            .. materialThumbnails.Select(
                (thumbnail, i) =>
                {
                    var slot = Stack.Free("Slot", Stagecraft.Glow(Theme.Gold, 280), thumbnail).GameObject.Add<TweenAxisPos>();
                    // Starts half a flight early, so that the middle of the flight falls on the
                    // shot's sound: the first slot flies from 0.5 to 0.9, around 0.7.
                    slot.Delay = SHOT * (i + 1) - FLY / 2;
                    slot.Seconds = FLY;
                    slot.Ease = Ease.OutCubic;
                    return slot;
                }
            ),
        ];
        return Stack.Free("Materials", [.. materialThumbnailParents]);
    }

    /// <summary>
    /// The circle makes four full turns, gathering speed until LIGHT, and shrinks to nothing in the
    /// last 1.2 seconds. The core is cut off 0.01 seconds after LIGHT, while the flash is near its
    /// brightest and covers the cut. The flash has a second zero key just before SHINE; without it
    /// the alpha would creep up all the way from LIGHT + 0.7.
    /// </summary>
    static Clip Absorption() =>
        new Clip("Absorption", END)
            .Turn("Materials", (WHIRL, 0), (LIGHT, -1440, Ease.InCubic))
            .Scale("Materials", (LIGHT - 1.2f, 1), (LIGHT, 0, Ease.InCubic))
            .Turn("Seal", (0, 0), (WHIRL, 30), (LIGHT, 400, Ease.InQuad), (END, 720, Ease.OutQuad))
            .Turn("OuterSeal", (0, 0), (END, -150))
            .Scale("Seal", (0, 0.6f), (1, 1, Ease.OutBack), (LIGHT - 0.1f, 0.85f), (LIGHT + 0.5f, 1.1f, Ease.OutBack))
            .Scale("Core", (WHIRL + 1, 0), (LIGHT, 1.6f, Ease.InCubic), (LIGHT + 0.01f, 0))
            .During("Gathering", WHIRL, LIGHT)
            .Alpha("Flash", (LIGHT - 0.15f, 0), (LIGHT, 1), (LIGHT + 0.7f, 0), (SHINE - 0.1f, 0), (SHINE, 0.7f), (SHINE + 0.4f, 0));

    /// <summary>
    /// Two neighbouring keys of equal value hold a pose, as the scale of 1.1 does during the
    /// flight. The flight round the style is the sum of MoveX and MoveY: right at 10.2, top at
    /// 10.8, left at 11.4, and back in the middle at RETURN. Those three times are plain numbers
    /// that do not follow the constants, so they must be moved by hand if FLIGHT or RETURN changes.
    /// </summary>
    static Clip Rise() =>
        new Clip("Rise", END)
            .Stretch("Column", (LIGHT, 0, 1), (LIGHT + 0.3f, 1.6f, 1, Ease.OutCubic), (SHINE, 0.9f, 1), (FLIGHT, 0, 1))
            .During("Rising", LIGHT, RETURN)
            .Tint("Figure", (LIGHT + 0.6f, Color.White), (SHINE - 1, Theme.Dimmed), (FLIGHT, Theme.Dimmed), (FLIGHT + 0.6f, Color.White))
            .Scale(
                "Skill",
                (LIGHT + 0.5f, 0),
                (SHINE - 0.3f, 2, Ease.OutCubic),
                (SHINE, 2.7f, Ease.InBack),
                (FLIGHT, 2.3f, Ease.OutCubic),
                (FLIGHT + 0.6f, 1.1f),
                (RETURN, 1.1f),
                (WORDS, 1.5f, Ease.OutBack)
            )
            .Flip("Skill", (LIGHT + 0.5f, 1080), (SHINE - 0.3f, 0, Ease.OutCubic))
            .MoveX("Skill", (FLIGHT, 0), (10.2f, 270, Ease.OutSine), (11.4f, -270, Ease.InOutSine), (RETURN, 0, Ease.InSine))
            .MoveY(
                "Skill",
                (LIGHT + 0.5f, -200),
                (SHINE, 0, Ease.OutCubic),
                (FLIGHT, 0),
                (10.8f, 470, Ease.InOutSine),
                (RETURN, -70, Ease.InOutSine)
            )
            .Scale("Twinkle", (SHINE, 0), (SHINE + 0.15f, 1.2f), (SHINE + 0.9f, 0, Ease.InQuad))
            .Turn("Twinkle", (SHINE, 0), (SHINE + 0.9f, 120))
            .Scale("Halo", (SHINE, 0), (SHINE + 0.5f, 1.1f, Ease.OutBack))
            .Turn("Halo", (SHINE, 0), (END, -540, Ease.OutQuad))
            .During("ShineBurst", SHINE, FLIGHT + 0.2f)
            .Alpha("Rays", (SHINE, 0), (SHINE + 0.2f, 0.45f))
            .Turn("Rays", (SHINE, 0), (END, 80, Ease.OutSine));

    /// <summary>
    /// The plates pop at the same constants at which PlaySE sounds, so picture and sound move
    /// together. The hint starts at 14.8, shortly before a tap begins to lead back instead of
    /// skipping.
    /// </summary>
    static Clip Results() =>
        new Clip("Results", END)
            .Stamp("Headline", WORDS)
            .During("WordsBurst", WORDS, COST)
            .FadeIn("Name", WORDS)
            .Pop("Stage", STAGE)
            .Pop("Cost", COST)
            .FadeIn("Hint", END - 0.4f);
}
