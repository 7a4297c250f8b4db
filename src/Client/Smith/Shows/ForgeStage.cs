using System.Numerics;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

using static SmithScenery;

/// <summary>The scene and the clip of the two shows. Coordinates count from the center of the screen.</summary>
public sealed class ForgeStage : Component
{
    public const string SHOW = "Show";

    const int MATERIALS = 5,
        SPARKS = 14;

    /// <summary>The room as seen from near the anvil, whose face then is 55 below the center.</summary>
    const float NEARNESS = 1.7f,
        ROOM_Y = -140;

    /// <summary>The height of the piece on the anvil, and of the finished piece.</summary>
    const float ON_ANVIL = 45,
        RAISED = 250;
    const float PIECE_SCALE = 2,
        STAR_SIZE = 64,
        STARS_Y = 70;

    public Animator animator = null!;
    public SmithOpenComplete smithOpenComplete = null!;
    public RectTransform beforePlace = null!,
        afterPlace = null!;
    public RectTransform[] materialIconObject = [];
    public GameObject[] iconParticleObject = [];
    public StandardButton closeButton = null!;

    /// <summary>Only in the evolution: the stars before and after, and the place that the new one falls to.</summary>
    public SmithEvolveStage? oldStars,
        newStars;
    public RectTransform? starPlace;

    /// <summary>Shows the first five.</summary>
    public void ShowMaterials<T>(IReadOnlyList<T> materials, Action<T, RectTransform> show)
    {
        for (int i = 0; i < MATERIALS; i++)
        {
            materialIconObject[i].GameObject.SetActive(i < materials.Count);
            iconParticleObject[i].SetActive(i < materials.Count);
            if (i < materials.Count)
                show(materials[i], materialIconObject[i]);
        }
    }

    public void ShowStars(IGrowingEquipment evolved)
    {
        oldStars!.SetEvolveStage(evolved.Row, evolved.Stage - 1);
        newStars!.SetEvolveStage(evolved.Row, evolved.Stage);
        float middle = (EquipmentConstant.LastStage(evolved.Row) + 1) / 2f;
        starPlace!.AnchoredPosition = new Vector2((evolved.Stage - middle) * STAR_SIZE, STARS_Y);
    }

    public static ForgeStage Enhancing()
    {
        const float ABSORB = 0.6f,
            DONE = 2.4f,
            CARD = DONE + 0.25f,
            END = CARD + SmithCompleteGauge.GAUGE_TIME + 0.2f;
        var clip = new Clip(SHOW, END).Call(DONE, nameof(SmithOpenComplete.PlaySoundPowerupWord));
        Absorb(clip, ABSORB);
        Strike(clip, 1.6f, 1.95f, DONE);
        Reveal(clip, DONE, CARD, END);
        clip.Move("Piece", (DONE, 0, ON_ANVIL), (DONE + 0.5f, 0, RAISED, Ease.OutBack));
        return Build("強化成功！", clip);
    }

    public static ForgeStage Evolving()
    {
        const float ABSORB = 0.8f,
            RISE = 2.8f,
            INHALE = 4,
            DONE = 4.8f,
            STAR = DONE + 0.9f,
            CARD = STAR + 0.3f,
            END = CARD + 0.5f;
        var clip = new Clip(SHOW, END)
            .Call(RISE, nameof(SmithOpenComplete.PlaySoundEvolveRising))
            .Call(INHALE, nameof(SmithOpenComplete.PlaySoundEvolveInhale));
        Absorb(clip, ABSORB);
        Strike(clip, 1.8f, 2.2f, 2.6f);
        Reveal(clip, DONE, CARD, END);
        clip.Move("Piece", (RISE, 0, ON_ANVIL), (INHALE, 0, RAISED, Ease.InOutSine))
            .Flip("Piece/Before", (RISE, 0), (DONE, 2160, Ease.InCubic))
            .Scale("Piece/Before", (INHALE, 1), (DONE, 0.2f, Ease.InBack))
            .Scale("Charge", (RISE, 0), (INHALE, 1.3f, Ease.OutCubic), (DONE, 0, Ease.InCubic))
            .Turn("Charge", (RISE, 0), (DONE, -240, Ease.InQuad))
            .Scale("OldStars", (DONE + 0.2f, 0), (DONE + 0.5f, 1, Ease.OutBack))
            .Show("NewStars", (0, false), (STAR, true))
            .Show("StarPlace/Star", (0, false), (STAR - 0.4f, true), (STAR, false))
            .Scale("StarPlace/Star", (STAR - 0.4f, 7), (STAR, 1, Ease.InCubic))
            .Turn("StarPlace/Star", (STAR - 0.4f, 216), (STAR, 0))
            .Scale("StarPlace/Twinkle", (STAR, 0), (STAR + 0.15f, 1), (STAR + 0.6f, 0));

        var charge = Light(Skin.Rays, Theme.Cream, 900).Named("Charge").At(Pin.Center, 0, RAISED);
        var stage = Build("進化成功！", clip, charge);
        return stage.With(
            stage.oldStars = Stars("OldStars"),
            stage.newStars = Stars("NewStars"),
            stage.starPlace = Stack.Free("StarPlace", Light(Skin.Star, Color.White, STAR_SIZE), Light(Skin.Twinkle, Theme.Cream, 260))
        );

        static SmithEvolveStage Stars(string name) =>
            SmithEvolveStage.Build(STAR_SIZE, TextAlignment.MiddleCenter).At(Pin.Center, 0, STARS_Y).Named(name);
    }

    static ForgeStage Build(string title, Clip clip, UiPart behindPiece = default)
    {
        var stage = Stack.Free("Stage").Filling().GameObject.Add<ForgeStage>();
        var complete = stage.smithOpenComplete = stage.GameObject.Add<SmithOpenComplete>();
        stage.materialIconObject = [.. Enumerable.Range(0, MATERIALS).Select(i => SmithThumbnails.Place($"Material{i}"))];
        stage.iconParticleObject =
        [
            .. Enumerable.Range(0, MATERIALS).Select(i => Light(Skin.Glow, Theme.Gold, 280).Named($"Trail{i}").GameObject),
        ];
        var rays = Light(Skin.Rays, Theme.Gold, 1100).Looping(new Clip("Turning").Turn("", (0, 0), (40, -360)));
        var hammer = Picture(HAMMER).At(Pin.Center);
        hammer.Rect.Pivot = new Vector2(0.95f, 0.5f);
        hammer.Rect.LocalScale = new Vector3(1.4f, 1.4f, 1);
        var room = Room();
        room.Rect.LocalScale = new Vector3(NEARNESS, NEARNESS, 1);
        room.Rect.AnchoredPosition = new Vector2(0, ROOM_Y);
        var result = Stack.Free(
            "Result",
            complete.smithWeaponComplete = SmithWeaponComplete.Build().At(Pin.Center, 0, -270),
            complete.smithArmorComplete = SmithArmorComplete.Build().At(Pin.Center, 0, -290)
        );
        stage.With(
            Stack.Free("View", room).Filling(),
            Cover(Theme.Shade),
            Stack.Free("Halo", rays, Light(Skin.Glow, Theme.Cream, 520)).At(Pin.Center, 0, RAISED),
            behindPiece,
            Stack.Free(
                "Piece",
                stage.beforePlace = SmithThumbnails.Place("Before"),
                stage.afterPlace = SmithThumbnails.Place("After"),
                Light(Skin.Glow, Theme.Cream, 280)
            )
        );
        stage.With([.. stage.iconParticleObject]).With([.. stage.materialIconObject]).With(hammer);
        for (int i = 0; i < SPARKS; i++)
            stage.With(Light(Skin.Twinkle, i % 2 == 0 ? Theme.Gold : Theme.Cream, 48 + i % 3 * 22).Named($"Spark{i}"));
        stage.With(
            Skin.TitleRibbon.Make(Label.Title(title).Filling(86, 14, 86)).Named("Title").At(Pin.Center, 0, 500),
            result,
            stage.closeButton = Buttons.Main("OK").Named("CloseButton").At(Pin.Center, 0, -550),
            Cover(Theme.Cream).Named("Flash")
        );
        stage.animator = stage.GameObject.Add<Animator>();
        // The first state holds the first picture while the dialog opens.
        stage.animator.Model = new AnimatorModel().State("Ready", clip, speed: 0).State(SHOW, clip);
        return stage;
    }

    /// <summary>The materials appear on an arc, and fly into the piece one after another.</summary>
    static void Absorb(Clip clip, float from)
    {
        const float APART = 0.1f,
            FLIGHT = 0.35f;
        float[] angles = [90, 135, 45, 180, 0];
        for (int i = 0; i < MATERIALS; i++)
        {
            var (sin, cos) = float.SinCos(float.DegreesToRadians(angles[i]));
            float x = cos * 270,
                y = ON_ANVIL + sin * 320,
                leaves = from + i * APART;
            foreach (var (name, lag) in new[] { ($"Material{i}", 0), ($"Trail{i}", 0.06f) })
                clip.Move(name, (leaves + lag, x, y), (leaves + lag + FLIGHT, 0, ON_ANVIL, Ease.InBack))
                    .Scale(
                        name,
                        (i * 0.05f, 0),
                        (i * 0.05f + 0.25f, 0.9f, Ease.OutBack),
                        (leaves + lag, 0.9f),
                        (leaves + lag + FLIGHT, 0, Ease.InExpo)
                    );
        }
        float full = from + MATERIALS * APART + FLIGHT;
        clip.Alpha("Piece/Glow", (from + FLIGHT, 0), (full, 0.9f), (full + 0.3f, 0));
    }

    /// <summary>The hammer swings in and falls at each of these times; the piece gives, the room shakes, and sparks fly.</summary>
    static void Strike(Clip clip, params float[] blows)
    {
        const float FALL = 0.09f,
            FLY = 0.32f,
            HAMMER_X = 365,
            HAMMER_Y = ON_ANVIL + 175,
            HIT_Y = ON_ANVIL + 70;
        float first = blows[0],
            last = blows[^1];
        clip.Move(
                HAMMER,
                (first - 0.5f, 760, HAMMER_Y),
                (first - 0.2f, HAMMER_X, HAMMER_Y, Ease.OutCubic),
                (last + 0.1f, HAMMER_X, HAMMER_Y),
                (last + 0.4f, 760, HAMMER_Y, Ease.InCubic)
            )
            .Turn(
                HAMMER,
                [
                    (0, -70),
                    .. blows.SelectMany(t => new ClipKey[] { (t - FALL, -70), (t, 0, Ease.InQuad), (t + 0.22f, -62, Ease.OutCubic) }),
                ]
            )
            .Stretch(
                "Piece",
                [
                    .. blows.SelectMany(t =>
                        new ClipPoint[]
                        {
                            (t - 0.02f, PIECE_SCALE, PIECE_SCALE),
                            (t, 2.4f, 1.5f),
                            (t + 0.25f, PIECE_SCALE, PIECE_SCALE, Ease.OutBack),
                        }
                    ),
                ]
            )
            .MoveY("View", [.. blows.SelectMany(t => new ClipKey[] { (t, 0), (t + 0.03f, -12), (t + 0.2f, 0, Ease.OutBack) })]);
        for (int i = 0; i < SPARKS; i++)
        {
            var (sin, cos) = float.SinCos(float.DegreesToRadians(-30 + i * 240f / (SPARKS - 1)));
            float reach = 220 + i * 7 % 5 * 45;
            clip.Move(
                    $"Spark{i}",
                    [
                        .. blows.SelectMany(t =>
                            new ClipPoint[] { (t, 0, HIT_Y), (t + FLY, cos * reach, HIT_Y + sin * reach, Ease.OutCubic) }
                        ),
                    ]
                )
                .Scale($"Spark{i}", [.. blows.SelectMany(t => new ClipKey[] { (t, 0), (t + 0.02f, 1.2f), (t + FLY, 0, Ease.InQuad) })]);
        }
    }

    /// <summary>A flash, the finished piece in its rays, the title, and last the card and the button.</summary>
    static void Reveal(Clip clip, float done, float card, float end) =>
        clip.Alpha("Flash", (done - 0.02f, 0), (done + 0.04f, 1), (done + 0.45f, 0))
            .Alpha("Cover", (0, 0.1f), (done, 0.6f))
            .Show("Piece/Before", (0, true), (done, false))
            .Show("Piece/After", (0, false), (done, true))
            .Scale("Piece/After", (done, 2), (done + 0.5f, 1.15f, Ease.OutBack))
            .Scale("Halo", (done, 0), (done + 0.5f, 1, Ease.OutCubic))
            .Scale("Title", (done + 0.1f, 0), (done + 0.4f, 1, Ease.OutBack))
            .Call(card, nameof(SmithOpenComplete.OpenComplete))
            .MoveY("Result", (card, -120), (card + 0.2f, 0, Ease.OutCubic))
            .Scale("CloseButton", (end - 0.2f, 0), (end, 1, Ease.OutBack));
}
