/*
 * Builds the objects of one training slot and the clips they play, and fills the fields that the
 * slot's behaviour drives. Build creates the TrainingDummy first, since its helpers and fields
 * belong to that instance, then assigns the remaining fields while it lists the children.
 * Coroutines elsewhere in the class wait for these clips to end or for the delays declared here,
 * so a changed length also changes the behaviour.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Dojo;

// Where everything stands: the dummy at the left of its mat, the figure or a button at the right, the time below.
partial class TrainingDummy
{
    /// <summary>
    /// Names both the state and its clip, and TrainingLoopAnimation plays the state by it.
    /// </summary>
    const string HIT_STATE = "TrainingAnimation";
    /// <summary>
    /// SPRITE_CHANGE_DELAY is in seconds and has two users that must agree: the repair clip flashes
    /// at this moment, and RepairAnimation swaps the broken dummy for the whole one after the same
    /// wait.
    /// </summary>
    const float SPRITE_CHANGE_DELAY = 3.3f,
        DUMMY_X = -62,
        GROUND_Y = -62;

    public GameObject brokenDummy = null!,
        remainTimeObject = null!;
    public RectTransform characterPlace = null!;
    public Timer remainTimeText = null!;
    public StandardButton trainingButton = null!,
        expandedTrainingButton = null!,
        repairButton = null!;
    public Animator trainingAnimation = null!,
        pieceGet = null!,
        repairAnimation = null!;
    public ParticleSystem dustParticle = null!;

    /// <summary>When the figure's swing lands, from the start of its action.</summary>
    public float dustAppearTime = 0.3f;

    public static TrainingDummy Build()
    {
        var slot = Stack.Free("Slot").Sized(330, 220).GameObject.Add<TrainingDummy>();
        slot.characterPlace = Stack.Free("Character").Moved(48, GROUND_Y + 72);
        slot.characterPlace.LocalScale = new Vector3(1.5f);
        slot.dustParticle = Sparks.Dust("Dust", 44).Moved(DUMMY_X + 20, 10);
        // The dust waits for TrainingLoopAnimation, which plays it at each hit.
        slot.dustParticle.PlaysOnStart = false;
        // Fills the whole slot. Initialize activates it just for a slot with a training style,
        // where a tap anywhere opens the style list.
        slot.expandedTrainingButton = GameObject.Ui("Change").Add<TouchArea>().Filling().GameObject.Add<StandardButton>();
        return slot.With(
            Hall.Picture(DojoArt.MAT).Moved(0, GROUND_Y),
            slot.brokenDummy = Standing(DojoArt.BROKEN_DUMMY).GameObject,
            slot.trainingAnimation = Standing(DojoArt.DUMMY)
                .Animated(new AnimatorModel().State("Rest", new Clip("rest").Turn("", (0, 0))).State(HIT_STATE, Wobble())),
            slot.characterPlace,
            slot.dustParticle,
            slot.remainTimeObject = slot.BuildTime().GameObject,
            slot.expandedTrainingButton,
            slot.trainingButton = SlotButton(Images.Icon(Skin.People), "選ぶ").Named(nameof(trainingButton)),
            slot.repairButton = SlotButton(Images.Icon(Skin.Jewel), "修理").Named(nameof(repairButton)),
            slot.pieceGet = BuildPieceGet(),
            slot.repairAnimation = BuildRepair()
        );
    }

    /// <summary>It turns around its foot.</summary>
    static Image Standing(string picture)
    {
        var dummy = Hall.Picture(picture).Moved(DUMMY_X, GROUND_Y);
        dummy.Rect.Pivot = new Vector2(0.5f, 0.1f);
        return dummy;
    }

    /// <summary>
    /// The swings alternate and shrink (22, -13, 7, -3, 0) and end after 0.85 s. Hits come 2.5 s
    /// apart, so the dummy is upright again before the next one.
    /// </summary>
    static Clip Wobble() =>
        new Clip(HIT_STATE).Turn(
            "",
            (0, 0),
            (0.07f, 22, Ease.OutQuad),
            (0.25f, -13, Ease.InOutSine),
            (0.45f, 7, Ease.InOutSine),
            (0.65f, -3, Ease.InOutSine),
            (0.85f, 0)
        );

    /// <summary>
    /// Both slot buttons get the same place, so they must not be active together; RepairAnimation
    /// hides the repair button before it shows the training one.
    /// </summary>
    static StandardButton SlotButton(Image icon, string text) =>
        Buttons.OnCard(isMain: false, icon, Buttons.OnCardText(isMain: false, text)).Wide(140).Moved(76, -24);

    /// <summary>
    /// An instance method because it also stores the timer in remainTimeText.
    /// </summary>
    Image BuildTime()
    {
        var plate = Amounts.Balance(Skin.Clock, out var time).Wide(180).Moved(0, GROUND_Y - 44);
        remainTimeText = Timer.On(time);
        return plate;
    }

    /// <summary>
    /// The popup fades from 2.1 to 2.4 s. CheckPieceGetAnimation waits for its end, so END also
    /// sets how long the figure cheers.
    /// </summary>
    static Animator BuildPieceGet()
    {
        const float END = 2.4f;
        var bubble = Skin.Bubble.Make(Skin.BubbleTail.Make().At(Pin.Bottom, 0, -18), Label.Heading("訓練完了！").Centered().Filling());
        // The clip below addresses its targets by name, so the name "Bubble" must stay the same in
        // both.
        var popup = Stagecraft.Group(
            "PieceGet",
            bubble.Sized(170, 56).Named("Bubble").Moved(60, 120),
            Stagecraft.Headline("ピース +1", TextSize.Title).Wide(300),
            Sparks.Burst("Burst", 24, 420)
        );
        return popup
            .Untouchable()
            .Animated(
                new Clip("PieceGet")
                    .Pop("Bubble", 0)
                    .MoveY("Headline", (0, -70), (0.5f, -40, Ease.OutBack))
                    .Alpha("", (END - 0.3f, 1), (END, 0))
            );
    }

    /// <summary>A mallet hammers in a cloud of dust, which a flash blows away.</summary>
    static Animator BuildRepair()
    {
        const int BLOWS = 7;
        // Seven blows share 3.1 s, about 0.44 s each. END is 4.5 s.
        const float BLOW = (SPRITE_CHANGE_DELAY - 0.2f) / BLOWS,
            END = SPRITE_CHANGE_DELAY + 1.2f;
        var mallet = Hall.Picture(DojoArt.MALLET).Named("Mallet").Moved(105, -50);
        mallet.Rect.Pivot = new Vector2(0.5f, 0.1f);
        var repair = Stack.Free(
            "Repair",
            Stagecraft.Glow(Theme.Cream, 460).Named("Flash"),
            mallet,
            Sparks.Dust("Cloud", 70, rate: 26).Moved(0, -20),
            Sparks.Burst("Burst", 36, 560)
        );
        // Each blow lifts the mallet until 0.7 of its time and strikes at its end: the first at
        // about 0.31 and 0.44 s. The last lands at 3.1 s, just as the mallet starts to fade.
        var swings = Enumerable
            .Range(0, BLOWS)
            .SelectMany(i => new ClipKey[] { ((i + 0.7f) * BLOW, -25, Ease.OutQuad), ((i + 1) * BLOW, 62, Ease.InQuad) });
        // The cloud lasts until the flash at 3.3 s, and the burst fills the 1.2 s after it.
        // RepairAnimation waits for the end of this clip before it hides the group.
        var clip = new Clip("RepairMojinAnimation", END)
            .Turn("Mallet", [(0, 30), .. swings])
            .Alpha("Mallet", (SPRITE_CHANGE_DELAY - 0.2f, 1), (SPRITE_CHANGE_DELAY, 0))
            .During("Cloud", 0.3f, SPRITE_CHANGE_DELAY)
            .Flash("Flash", SPRITE_CHANGE_DELAY)
            .During("Burst", SPRITE_CHANGE_DELAY, END);
        return repair.Moved(DUMMY_X, 10).Animated(clip);
    }
}
