/*
 * Shows the members of a chain or overdrive as a strip of cards. Build makes one strip for each
 * kind; PlayRush clones the fitting one, fills a slot per member, triggers the clip made for that
 * number and waits for its end. The clips are computed in Score and reach the cards by object
 * name, so names in Build and paths in Score must agree. DestroyRush restores the omen and the
 * ailments and has to run before the next strip, which PlayRush sees to itself.
 */
using Orvane.Manager;
using Orvane.UI;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Battle;

/// <summary>The cut-ins of a chain or an overdrive. They stay, small, until the last member has acted.</summary>
public sealed class BattleRush : Component
{
    public BattleCutinList normalPrefab = null!,
        odPrefab = null!;

    /// <summary>Holds the party's cut-ins for the whole battle.</summary>
    public NamePanel namePanel = null!;

    /// <summary>Hidden meanwhile: the cut-ins would cover its end.</summary>
    public BattleOmen omen = null!;

    /// <summary>Of the members; their ailments are hidden meanwhile.</summary>
    readonly List<ActorAttachment> actorAttachments = [];
    BattleCutinList? rush;

    internal static BattleRush Build(BattleUI hud)
    {
        var rush = Stack.Free("").Filling().As<BattleRush>();
        (rush.namePanel, rush.omen) = (hud.commandUI.namePanel, hud.omen);
        rush.normalPrefab = BattleCutinList.Build("連携！", Theme.Teal);
        rush.odPrefab = BattleCutinList.Build("オーバードライブ！", Theme.Crimson);
        return rush;
    }

    /// <summary>Ends when the strip has played.</summary>
    public IEnumerator PlayRush(List<(string SkillName, BattleCharacterActor Ally)> playList, bool isOverDrive)
    {
        // Also empties actorAttachments, whose count picks the clip below.
        DestroyRush();
        omen.Need<CanvasGroup>().Alpha = 0;
        rush = GameObject.Instantiate(isOverDrive ? odPrefab : normalPrefab, GameObject);
        MediaManager.I.PlaySE(isOverDrive ? "se_cooperation_od" : "se_cooperation");
        // A member beyond the fifth gets no card, and its ailments stay visible.
        foreach (var (i, (skillName, ally)) in playList.Take(rush.chains.Length).Index())
        {
            actorAttachments.Add(ally.Attachment);
            ally.Attachment.SetEffectVisible(false);
            rush.Setup(i, skillName, namePanel.CutinOf(ally));
        }
        rush.SetTriggter(actorAttachments.Count);
        yield return rush.Need<Animator>().Ended();
    }

    public void DestroyRush()
    {
        // Works without a strip as well: the omen returns and the empty list restores nothing.
        rush.Alive()?.GameObject.Destroy();
        rush = null;
        omen.Need<CanvasGroup>().Alpha = 1;
        actorAttachments.ForEach(attachment => attachment.SetEffectVisible(true));
        actorAttachments.Clear();
    }
}

/// <summary>The strip of cut-ins: they fly in one after the other, stand, and gather in the lower right corner.</summary>
public sealed class BattleCutinList : Component
{
    /// <summary>
    /// Number of slots and of clips, one clip for each length from a single card up.
    /// </summary>
    const int LONGEST = 5;
    /// <summary>
    /// Seconds, in the order they pass: the light fades in, cards start APART from each other and
    /// fly for FLIGHT, all stand once the last has landed, then they shrink into the corner.
    /// </summary>
    const float FIRST = 0.15f,
        APART = 0.16f,
        FLIGHT = 0.2f,
        STAND = 0.55f,
        GATHER = 0.25f;
    const float SMALL = 0.32f,
        CORNER_X = 252,
        CORNER_Y = -600;

    /// <summary>Lets a name grow while its card shrinks, to the size of other small texts.</summary>
    const float NAME_IN_CORNER = TextSize.Small / (TextSize.Title * SMALL);

    public BattleCutin[] chains = [];

    public void Setup(int idx, string skillName, Sprite? cutin) => chains[idx].Set(skillName, cutin);

    /// <summary>
    /// The trigger has the name of the state that Build made for this number of cards.
    /// </summary>
    public void SetTriggter(int chainNum) => Need<Animator>().SetTrigger($"chain{chainNum}");

    internal static BattleCutinList Build(string title, Color color)
    {
        var light = Stack.Free(
            "Light",
            Images.Plain("Dusk", Theme.Shade).Sized(760, 2000),
            Skin.Rays.Make().Tinted(color).Sized(1700, 1700),
            BattleLook
                .Centered(BattleLook.Announcement with { Size = TextSize.Giant, Color = Theme.Gold }, title)
                .Sized(700, 110)
                .Named("Title")
        );
        var list = Stack.Free("", light.Fading()).As<BattleCutinList>();
        // Slots start hidden and only those given to Setup appear, so a short chain leaves the
        // rest unseen.
        list.chains = [.. Enumerable.Range(0, LONGEST).Select(i => BattleCutin.Build(color).Named($"Slot{i}").Hidden())];

        var model = new AnimatorModel();
        for (int count = 1; count <= LONGEST; count++)
            model.State($"chain{count}", Score(count));
        list.Animated(model);
        return list.With([.. list.chains]);
    }

    /// <summary>
    /// For three cards leave is 0.15 + 2 * 0.16 + 0.2 + 0.55 = 1.22 and end is 1.47. With a STEP of
    /// 186, top is 156 and the rows stand at 156, -30 and -216, centred on -30 as for every count.
    /// </summary>
    static Clip Score(int count)
    {
        const float STEP = BattleCutin.HEIGHT + 6;
        float leave = FIRST + (count - 1) * APART + FLIGHT + STAND,
            end = leave + GATHER,
            top = (count - 1) * STEP / 2 - 30;
        var clip = new Clip($"chain{count}", end)
            .Alpha("Light", (0, 0), (FIRST, 1), (leave, 1), (end, 0))
            .Turn("Light/Rays", (0, 0), (end, end * 24))
            .MoveY("Light/Title", (0, top + 150))
            .Scale("Light/Title", (0, 2), (FIRST + FLIGHT, 1, Ease.OutBack));
        // Even cards come from the right and odd ones from the left, land 18 off the middle on
        // their own side and drift across it until they leave. In the corner the last card lies
        // lowest, at CORNER_Y, and each earlier one a shrunken STEP, 59.52, higher.
        for (int i = 0; i < count; i++)
        {
            string slot = $"Slot{i}";
            float start = FIRST + i * APART,
                y = top - i * STEP,
                side = i % 2 == 0 ? 1 : -1;
            clip.Move(
                    slot,
                    (start, side * 720, y),
                    (start + FLIGHT, side * 18, y, Ease.OutCubic),
                    (leave, side * -10, y),
                    (end, CORNER_X, CORNER_Y + (count - 1 - i) * STEP * SMALL, Ease.InOutCubic)
                )
                .Scale(slot, (leave, 1), (end, SMALL, Ease.InOutCubic))
                .Scale($"{slot}/{BattleCutin.NAME}", (leave, 1), (end, NAME_IN_CORNER, Ease.InOutCubic))
                .Alpha(slot, (start, 0), (start + FLIGHT / 2, 1));
        }
        return clip;
    }
}

/// <summary>One member's picture with the name of its skill.</summary>
public sealed class BattleCutin : Component
{
    public const float HEIGHT = 180;
    public const string NAME = "SkillName";

    public Text skillName = null!;
    public Image cutin = null!;

    internal static BattleCutin Build(Color color)
    {
        var slot = Stack.Free("").Sized(652, HEIGHT).As<BattleCutin>();
        // Unseen until the clip raises the alpha, which SoundWhenShown waits for.
        slot.GameObject.Add<CanvasGroup>().Alpha = 0;
        slot.cutin = Images.EmptyIcon(0).Sized(640, HEIGHT);
        slot.skillName = Label
            .Of(Theme.Title with { Outline = Theme.PlumDark, OutlineWidth = 5 }, "", TextAlignment.MiddleRight)
            .Sized(290, 60)
            .At(Pin.BottomRight, 24, 12)
            .Named(NAME);
        return slot.With(Images.Plain("Card", color).Filling().With(slot.cutin).Hemmed(), slot.skillName);
    }

    public void Set(string skillName, Sprite? cutin)
    {
        this.skillName.Value = skillName;
        this.cutin.Sprite = cutin;
        // Without a picture the coloured card and the name still show.
        this.cutin.Enabled = cutin != null;
        this.Show(true);
        StartTask(SoundWhenShown());
    }

    /// <summary>
    /// Each card sounds as its own fade ends, halfway through its flight: 0.25 seconds into the
    /// clip for the first, 0.41 for the second.
    /// </summary>
    IEnumerator SoundWhenShown()
    {
        var canvasGroup = Need<CanvasGroup>();
        yield return Wait.Until(() => canvasGroup.Alpha >= 1);
        MediaManager.I.PlaySE("se_cooperation_cutin");
    }
}
