/*
 * Builds the style enhancement screen and plays the effects of a long press on its drum. Build
 * creates the carousel, ring gauge, info window, experience panel and button, and keeps the parts
 * in fields for the effect methods. StartEnhanceEffect brings in the ring and sends the info
 * window away, SetGaugeTrackingEffect moves the glow along the ring, and PlayLevelUpEffect adds
 * the flash of a level gained. EndEnhanceEffect turns the start around, and ResetAnimator jumps
 * straight to that resting state.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Dojo;

// Where everything stands, and the effects of a hold.
partial class StyleEnhancePane
{
    /// <summary>
    /// The builders name animator states with these, and the effect methods ask for them by the
    /// same constants. End means opposite things to two animators: it fades the gauge out but
    /// brings the info window in.
    /// </summary>
    const string ANIMATOR_TRIGGER_APPEAR = "Appear",
        ANIMATOR_TRIGGER_ENHANCE = "Enhance",
        ANIMATION_NAME_LEVELUP = "LevelUp",
        ANIMATOR_TRIGGER_END = "End",
        ANIMATOR_TRIGGER_DISAPPEAR = "Disappear";
    /// <summary>
    /// MAX_RADIAN is one full turn, 2π rounded to 6.28, so a fill of 1 comes back to the top within
    /// 0.2 degrees.
    /// </summary>
    const float MAX_RADIAN = 6.28f,
        FADE = 0.2f,
        WINDOW_X = 230,
        CONTROLS_Y = -472;

    public StandardButton enhanceButton = null!;
    public Image gaugeImage = null!;
    public RectTransform gaugeEndEffectTransform = null!;
    public CanvasGroup circleCanvasGroup = null!,
        enhanceGaugeCanvasGroup = null!,
        styleInfoCanvasGroup = null!;
    public ParticleSystem[] gaugeStartParticle = [],
        enhanceParticle = [];
    public Animator enhanceAppearAnimator = null!,
        enhanceButtonAnimator = null!,
        styleInfoWindowAnimator = null!,
        levelUpGaugeAnimator = null!,
        levelUpTextAnimator = null!,
        levelUpFlashAnimator = null!;
    public Text centerLevelText = null!,
        centerOverlayLevelText = null!,
        haveExpText = null!,
        levelMaxText = null!,
        nextExpText = null!,
        errorMessageText = null!;
    public RichTextFormat levelText = null!;
    public GameObject errorMessageFrame = null!,
        swipeBlockObject = null!;

    /// <summary>The ring's radius in world units.</summary>
    public float radiusRate = 2.4f;

    /// <summary>
    /// Put together at each read, because the fields get their animators only in BuildGauge; an
    /// array stored at construction would hold nulls.
    /// </summary>
    Animator[] LevelUpAnimators => [levelUpGaugeAnimator, levelUpTextAnimator, levelUpFlashAnimator];
    ParticleSystem[] Particles => [.. gaugeStartParticle, .. enhanceParticle];

    /// <summary>
    /// The order of the parts counts. The blocker comes after the carousel and before the button,
    /// so while it is active it covers the carousel but leaves the button within reach.
    /// </summary>
    internal static GameObject Build() =>
        Screens.Free<StyleEnhancePane>(p =>
            [
                Stagecraft.Ground(Theme.Shade.WithAlpha(0.3f)),
                p.scrollRect = StyleCarousel.Build(plateY: -320),
                p.swipeBlockObject = Stagecraft.Blocker(),
                p.BuildGauge(),
                p.BuildInfoWindow(),
                Frame
                    .Panel(Label.Small("スタイル強化EXP").Centered(), Frame.Divider(), p.haveExpText = Label.Name().Centered())
                    .Wide(236)
                    .Moved(WINDOW_X, CONTROLS_Y),
                p.BuildButton(),
                p.errorMessageFrame = Skin
                    .Band.Make(p.errorMessageText = Label.OnPicture().Filling())
                    .Sized(500, 44)
                    .Moved(0, -604)
                    .GameObject,
            ]
        );

    CanvasGroup BuildInfoWindow()
    {
        var window = Frame.Panel(
            Stack.Row(
                0,
                levelText = Label.Of(Theme.Proud).Fitted().Formatted("Lv.{0}"),
                Label.Remark(" / ").Fitted(),
                levelMaxText = Label.Heading().Fitted()
            ),
            Frame.Divider(),
            Amounts.Line("NEXT", out nextExpText)
        );
        styleInfoCanvasGroup = window.Wide(236).Moved(-WINDOW_X, CONTROLS_Y).GameObject.Add<CanvasGroup>();
        // The window slides 90 units while it fades, between -320 and its resting place at -230.
        // The first clip has to end and the second to begin where Moved has put the window, or it
        // would jump.
        styleInfoWindowAnimator = window.Animated(
            new AnimatorModel()
                .State(
                    ANIMATOR_TRIGGER_END,
                    new Clip("in").Alpha("", (0, 0), (FADE, 1)).MoveX("", (0, -320), (FADE, -WINDOW_X, Ease.OutQuad))
                )
                .State(ANIMATOR_TRIGGER_DISAPPEAR, new Clip("out").Alpha("", (0, 1), (FADE, 0)).MoveX("", (0, -WINDOW_X), (FADE, -320)))
        );
        return styleInfoCanvasGroup;
    }

    RectTransform BuildButton()
    {
        var drum = Hall.Picture(DojoArt.DRUM)
            .With(
                Label.Of(Theme.Name with { Size = TextSize.Huge }, "強化", TextAlignment.MiddleCenter).Moved(0, 14),
                Label.Remark("長押し").Centered().Moved(0, -32)
            );
        drum.IsTarget = true;
        enhanceButton = drum.GameObject.Add<StandardButton>();
        // The button gets a faint glow as its enabled object and a shaded copy of the drum as its
        // disabled one. Both also have to become children of the drum, which happens in the return
        // statement.
        enhanceButton.enabledObject = Stagecraft.Glow(Theme.Cream.WithAlpha(0.25f), 150).GameObject;
        enhanceButton.disabledObject = Hall.Picture(DojoArt.DRUM).Tinted(Theme.Shade).GameObject;
        enhanceButtonAnimator = Stagecraft
            .Seal(Theme.Gold, 200)
            .Animated(
                new Clip(ANIMATOR_TRIGGER_ENHANCE).Scale("", (0, 0.9f), (1.2f, 1.4f, Ease.OutQuad)).Alpha("", (0.3f, 1), (1.2f, 0)),
                true
            );
        // The seal stands before the drum and is therefore drawn behind it, so that it spreads out
        // from under the drum as it grows from 0.9 to 1.4.
        return Stack
            .Free("Enhance", enhanceButtonAnimator, drum.With(enhanceButton.enabledObject, enhanceButton.disabledObject))
            .Moved(0, CONTROLS_Y);
    }

    /// <summary>
    /// Works from the inside out, since each group takes finished children. The gauge is stored for
    /// the effects and also returned, so that Build can place it among the other parts.
    /// </summary>
    CanvasGroup BuildGauge()
    {
        // A party is raised by dozens of levels at a visit, and each hold begins slowly.
        addGaugeFillAmount = 0.045f;
        gaugeImage = Hall.Picture(DojoArt.RING_FILL);
        gaugeImage.Mode = ImageMode.Filled;
        gaugeImage.FillMethod = FillMethod.Radial360;
        // SetGaugeTrackingEffect counts its angle from the top as well, so this origin and that
        // formula have to change together; otherwise the glow would leave the end of the filling.
        gaugeImage.FillOrigin = 2; // the top
        gaugeEndEffectTransform = Stack.Free(
            "GaugeEnd",
            Stagecraft.Glow(Theme.Gold, 170),
            Skin.Twinkle.Make().Sized(110, 110).Tinted(Color.White).Untouchable().Spinning(1)
        );
        gaugeStartParticle = [Sparks.Burst("Start", count: 16, speed: 500)];
        enhanceParticle = [Sparks.Gathering("Gathering", 400), Sparks.Rising("Rising", 640).Moved(0, -330)];
        // The bursts belong to a hold and wait for StartEnhanceEffect instead of going off when
        // the pane appears.
        foreach (var particles in Particles)
            particles.PlaysOnStart = false;
        // Has to run before the groups below are made, because they take the three level-up
        // animators as children.
        BuildLevelUpEffects();
        var level = Stack.Free(
            "Level",
            Stagecraft.Glow(Theme.PlumDark, 380),
            Label.OnPicture("Lv.").Moved(0, 74),
            centerLevelText = Stagecraft.Headline("", 130),
            levelUpFlashAnimator
        );
        // The appear clip finds this group by the name Circle and shrinks it from 1.4 to 1, while
        // the dark ground around it only fades in.
        circleCanvasGroup = Stagecraft.Group(
            "Circle",
            Hall.Picture(DojoArt.RING_TRACK),
            gaugeImage,
            gaugeEndEffectTransform,
            level.Moved(0, -70)
        );
        enhanceGaugeCanvasGroup = Stagecraft
            .Group("Gauge", Stagecraft.Ground(Theme.Shade.WithAlpha(0.35f)), levelUpGaugeAnimator, circleCanvasGroup, levelUpTextAnimator)
            .Filling()
            .With([.. Particles]);
        enhanceAppearAnimator = enhanceGaugeCanvasGroup.Animated(
            new AnimatorModel()
                .State(ANIMATOR_TRIGGER_END, new Clip("end").Alpha("", (0, 1), (FADE, 0)))
                .State(ANIMATOR_TRIGGER_APPEAR, new Clip("appear").FadeIn("", 0, FADE).Scale("Circle", (0, 1.4f), (FADE, 1, Ease.OutCubic)))
        );
        return enhanceGaugeCanvasGroup;
    }

    void BuildLevelUpEffects()
    {
        levelUpGaugeAnimator = Stagecraft
            .Seal(Theme.Gold, 540)
            .Animated(new Clip(ANIMATION_NAME_LEVELUP).Scale("", (0, 1), (0.5f, 1.7f, Ease.OutCubic)).Alpha("", (0, 1), (0.5f, 0)));
        levelUpTextAnimator = Stagecraft
            .Headline("LEVEL UP!", 72)
            .Animated(new Clip(ANIMATION_NAME_LEVELUP).MoveY("", (0, 440), (0.25f, 510, Ease.OutBack)).Alpha("", (0.6f, 1), (0.8f, 0)));
        // This is a white twin of centerLevelText in the same size, which lets the number itself
        // seem to fly apart as the flash grows to 1.9. Both texts have to carry the same level
        // when the effect plays.
        centerOverlayLevelText = Stagecraft.Headline("", 130);
        centerOverlayLevelText.Color = Color.White;
        levelUpFlashAnimator = Stagecraft
            .Group("Flash", Stagecraft.Glow(Theme.Cream, 420), centerOverlayLevelText)
            .Animated(new Clip(ANIMATION_NAME_LEVELUP).Scale("", (0, 1), (0.3f, 1.9f, Ease.OutQuad)).Alpha("", (0, 1), (0.3f, 0)));
    }

    void SetGaugeTrackingEffect(float fill)
    {
        // With the sine as x and the cosine as y, a fill of 0 lies at the top and the glow runs
        // clockwise: 0.25 gives an angle of 1.57 and a direction of about (1, 0), the right-hand
        // side. The radius is in world units and is turned into pixels last.
        var (sin, cos) = MathF.SinCos(MAX_RADIAN * fill);
        gaugeEndEffectTransform.AnchoredPosition = new Vector2(sin, cos) * radiusRate * Sprite.DefaultPixelsPerUnit;
    }

    void StartEnhanceEffect()
    {
        // The clips of this pane fade the outer gauge group and leave the alpha of this inner one
        // alone, so it is set here.
        circleCanvasGroup.Alpha = 1;
        enhanceAppearAnimator.SetTrigger(ANIMATOR_TRIGGER_APPEAR);
        styleInfoWindowAnimator.SetTrigger(ANIMATOR_TRIGGER_DISAPPEAR);
        foreach (var particles in Particles)
            particles.Play();
    }

    void PlayLevelUpEffect()
    {
        foreach (var animator in LevelUpAnimators)
        {
            // EndEnhanceEffect switches these objects off, and an animator on an inactive object
            // does not play, so activation comes first.
            animator.GameObject.SetActive(true);
            animator.Play(ANIMATION_NAME_LEVELUP);
        }
    }

    /// <param name="from">The share of the fade that is skipped.</param>
    void EndEnhanceEffect(float from = 0)
    {
        // Switched off at once and not faded, so that no level-up flash outlasts the hold.
        foreach (var animator in LevelUpAnimators)
            animator.GameObject.SetActive(false);
        // Play accepts a starting point, which a trigger does not: 0 runs the whole fade of 0.2
        // seconds, 0.5 begins at 0.1 seconds, and 1 goes directly to the last pose.
        enhanceAppearAnimator.Play(ANIMATOR_TRIGGER_END, 0, from);
        styleInfoWindowAnimator.Play(ANIMATOR_TRIGGER_END, 0, from);
        foreach (var particles in Particles)
            particles.Stop();
    }

    void ResetAnimator()
    {
        // Starting at the end of the fade puts the pane at rest without visible movement: gauge
        // transparent, info window in place and level-up parts off. The next line then frees the
        // carousel for swiping.
        EndEnhanceEffect(from: 1);
        swipeBlockObject.SetActive(false);
    }
}
