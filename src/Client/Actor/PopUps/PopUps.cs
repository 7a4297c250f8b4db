/*
 * Builds in code the objects that show numbers, words, ribbons and names over actors, and keeps a
 * template of each in static fields. The rising words and the ribbons are split in two:
 * KeptOnScreen corrects the position of the outer object, while the clip moves a child, so neither
 * overwrites the other. Texts left empty here and side margins left at 0 are filled in later by
 * the components on the templates, once the words and their width are known.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The templates of the pop-ups over actors.</summary>
static class PopUps
{
    /// <summary>How far above its place a number or word stands.</summary>
    public const float RISE = 62;

    /// <summary>
    /// Seconds on the clip of Rising: up at RISEN, at rest until STILL, moved further up by ABOVE,
    /// faded out at GONE.
    /// </summary>
    const float RISEN = 0.16f,
        STILL = 0.44f,
        ABOVE = 0.62f,
        GONE = 0.9f;
    /// <summary>
    /// One text per digit, filled from the front by Damage.Setup: 47 uses two and switches the
    /// other three off. Numbers have to stay below 100000 to be shown whole.
    /// </summary>
    const int DIGITS = 5;

    /// <summary>How long a ribbon stands: with the name of a skill, and with what an ally has learned.</summary>
    const float NAMED = 1.2f,
        LEARNED = 1.5f;

    /// <summary>
    /// Static fields are initialised from top to bottom. Both styles have to stand above the
    /// templates, because MakeDamage reads them while the Damage field is being set.
    /// </summary>
    static readonly TextStyle number = Theme.Number with
    {
        Serif = true,
        Size = TextSize.Huge,
        Color = Color.White,
        Outline = Theme.CrimsonDark,
        OutlineWidth = 4,
    };
    static readonly TextStyle great = number with { Size = TextSize.Giant, Outline = Theme.PlumDark, OutlineWidth = 5 };

    // Built once, and shared by the templates of all actors.
    public static readonly GameObject Right = PopUp(isLeft: false, isBelow: false),
        RightBelow = PopUp(isLeft: false, isBelow: true),
        Left = PopUp(isLeft: true, isBelow: false),
        LeftBelow = PopUp(isLeft: true, isBelow: true),
        Damage = MakeDamage(),
        Parameters = BattleDisplayParam.Make(),
        EnemyName = MakeEnemyName(),
        Counter = Once("反撃！", Theme.GoldLight),
        Inspiration = Lights.Inspiration(),
        OverDrive = OverDriveEffect.Make(),
        OverDriveAttack = Lights.Attack(),
        OverDriveFilling = Lights.Filling();

    /// <summary>
    /// The numbers and words are handed to BattleUIDamage through its fields and are not made
    /// children of the root here.
    /// </summary>
    static GameObject MakeDamage()
    {
        var root = Standing("Damage", 26);
        // The body climbs to 130 above its place, so a top margin of 220 leaves 90 for the text
        // itself.
        KeptOnScreen.AddTo(root, sides: 100, top: 220);
        var damage = root.Add<BattleUIDamage>();
        (damage.damage, damage.odDamage, damage.odHeal) = (Number(number), Number(great), Number(great));
        (damage.weak, damage.resist) = (Attribute("弱点！", Theme.GoldLight), Attribute("耐性", Theme.CreamFaded));
        (damage.miss, damage.critical, damage.guard) = (
            Word("ミス", Theme.CreamFaded),
            Word("特効！", Theme.GoldLight),
            Word("ガード", Theme.Cream)
        );
        (damage.defrect, damage.counter, damage.invalid) = (
            Word("見切り！", Theme.Cream),
            Word("反撃！", Theme.GoldLight),
            Word("無効", Theme.CreamFaded)
        );
        damage.status = Rising("Status", out var body);
        var text = Write("", Theme.Cream);
        damage.status.Add<DamageStatus>().text = text;
        // Slows the Animator that Rising has put on the same object. Of the parts made here only
        // the status has it; numbers and short words run at the battle's speed.
        damage.status.Add<ReadingPace>();
        // DamageStatus.SetEffect sets the side margin from the width of the text; the top stays at
        // 0.
        KeptOnScreen.AddTo(damage.status, sides: 0, top: 0);
        text.GameObject.SetParent(body, false);
        return root;
    }

    static GameObject Number(TextStyle style)
    {
        var root = Rising("Number", out var body);
        Text[] digits = [.. Enumerable.Range(0, DIGITS).Select(_ => Label.Of(style, "", TextAlignment.MiddleCenter).Fitted())];
        root.Add<Damage>().numList = digits;
        Stack.Row(-6, [.. digits]).Sized(300, style.Size * 1.4f).GameObject.SetParent(body, false);
        return root;
    }

    static GameObject Word(string text, Color color)
    {
        var root = Rising(text, out var body);
        Write(text, color).GameObject.SetParent(body, false);
        return root;
    }

    /// <summary>
    /// DamageAttribute reads its sprites at attribute - 1, so the list has to begin with attribute
    /// 1 and have no holes. OfType drops attributes without a picture, and one missing in the
    /// middle would shift all that follow.
    /// </summary>
    static GameObject Attribute(string text, Color color)
    {
        var root = Rising(text, out var body);
        var mark = root.Add<DamageAttribute>();
        mark.icon = GameObject.Ui("Icon").Add<Image>().Sized(40, 40);
        mark.icon.IsTarget = false;
        mark.sprites = [.. Enum.GetValues<AttackAttribute>().Select(AttackAttributeIcon.I.Get).OfType<Sprite>()];
        Stack.Row(2, mark.icon, Write(text, color).Fitted()).Sized(200, 44).GameObject.SetParent(body, false);
        return root;
    }

    /// <summary>
    /// For the status, text and both colours are only a start: SetEffect replaces them.
    /// </summary>
    static Text Write(string text, Color color) =>
        Label.Of(new(Serif: false, TextSize.Heading, color, Theme.PlumDark, 5), text, TextAlignment.MiddleCenter).Sized(260, 48);

    /// <summary>At this height beside a dot figure; enemies have places of their own.</summary>
    static GameObject Standing(string name, float height)
    {
        var root = GameObject.Ui(name);
        root.Rect.AnchoredPosition = new(0, height);
        return root;
    }

    /// <summary>Jumps up, stands, makes room for the next in the queue, and fades.</summary>
    static GameObject Rising(string name, out GameObject body)
    {
        // The clip addresses only the body, which leaves the root's position to whoever places it.
        // The CanvasGroup lets one alpha fade digits, icon and text together.
        var root = GameObject.Ui(name);
        body = GameObject.Ui("Body").SetParent(root, false);
        body.Add<CanvasGroup>();
        root.Add<Animator>().Model = new AnimatorModel().State(
            "Rise",
            new Clip("Rise", GONE)
                .MoveY("Body", (0, 0), (RISEN, RISE, Ease.OutBack), (STILL, RISE + 4), (ABOVE, 120, Ease.InOutQuad), (GONE, 130))
                .Scale("Body", (0, 0.4f), (RISEN, 1.12f, Ease.OutQuad), (RISEN + 0.08f, 1))
                .Alpha("Body", (0, 1), (ABOVE, 1), (GONE, 0))
        );
        return root;
    }

    /// <summary>
    /// A ribbon with the name of a skill; it comes from the side where the actor stands. What an ally has learned lies below its own
    /// face: further down it would cover the next one's.
    /// </summary>
    static GameObject PopUp(bool isLeft, bool isBelow)
    {
        // True for RightBelow alone. It stands longer, 1.5 s instead of 1.2 s, and higher, at -66
        // instead of the -96 of LeftBelow.
        bool isLearned = isBelow && !isLeft;
        float seconds = isLearned ? LEARNED : NAMED;
        var ribbon = Skin.HeadRibbon.Make().Named("Ribbon");
        var text = Label.Of(Theme.OnDark with { Size = TextSize.Body }, "", TextAlignment.MiddleCenter).Filling(26, 4, 26);
        var root = Standing(
            "PopUp",
            isLearned ? -66
                : isBelow ? -96
                : 92
        );
        // The sides stay at 0 until BattleUIPopUp.SetText knows the ribbon's width.
        KeptOnScreen.AddTo(root, sides: 0, top: 170);
        root.Add<ReadingPace>();
        var popUp = root.Add<BattleUIPopUp>();
        (popUp.popup, popUp.isBelow) = (text, isBelow);
        float from = isLeft ? -70 : 70;
        ribbon.GameObject.Add<CanvasGroup>();
        // Only X is animated, since SetText may shift a ribbon of several lines in Y. The fade
        // takes the last 0.12 s, so a ribbon of 1.2 s is fully visible until 1.08 s.
        root.Add<Animator>().Model = new AnimatorModel().State(
            "Show",
            new Clip("Show", seconds)
                .MoveX("Ribbon", (0, from), (0.16f, 0, Ease.OutCubic))
                .Alpha("Ribbon", (0, 0), (0.1f, 1), (seconds - 0.12f, 1), (seconds, 0))
        );
        // The text has to be a direct child of the ribbon: SetText resizes the parent of the text.
        return popUp.With(ribbon.With(text)).GameObject;
    }

    static GameObject MakeEnemyName()
    {
        var root = Standing("EnemyName", -100);
        // A side margin for the time before BattleEnemyName.Setup, which replaces it with half the
        // name's width plus AIR.
        KeptOnScreen.AddTo(root, sides: 100, top: 170);
        var name = root.Add<BattleEnemyName>();
        return name.With(
            name.label = Label.Of(Theme.OnPicture with { Size = TextSize.Small }, "", TextAlignment.MiddleCenter).Sized(260, 32)
        ).GameObject;
    }

    /// <summary>A word that rises once and is gone.</summary>
    static GameObject Once(string text, Color color)
    {
        var root = Word(text, color);
        root.Add<OneShotAnimation>().target = root;
        root.Add<ReadingPace>();
        // The width is estimated at one font size per character, which suits full-width letters:
        // three of them give one and a half sizes, plus AIR.
        KeptOnScreen.AddTo(root, sides: text.Length * TextSize.Heading / 2 + KeptOnScreen.AIR, top: 220);
        return root;
    }
}
