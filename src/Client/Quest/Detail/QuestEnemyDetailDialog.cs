/*
 * Presents a boss from its master data: picture, resistances, weaknesses, what its skills use, two
 * typical skills and its chained move. Build creates the tables and fixed rows of icon places, and
 * DialogPrepare fills them. EnemyTraits works out the weaknesses and attacks and divides a row
 * between attributes and states, while IconRow shows the result or the word for none. The picture
 * alone arrives through a callback and is hidden until then.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>A boss: its resistances, what it is weak to, what its skills use, and its two typical skills.</summary>
[DialogManifest("Quest/QuestEnemyDetailDialog")]
public sealed class QuestEnemyDetailDialog : DialogBase<QuestEnemyDetailDialog, QuestEnemyDetailDialog.Argument>
{
    public const string NONE_TEXT = "なし";

    /// <summary>
    /// The table fits into a section: the window's width less its margins and the section's gaps on
    /// both sides.
    /// </summary>
    const float WIDTH = 690,
        TABLE_WIDTH = WIDTH - 2 * Theme.Inside - 2 * Theme.WideGap;
    /// <summary>
    /// The length of the two mixed rows. Icons also recognizes those rows by this count, and Share
    /// cuts their lists to it.
    /// </summary>
    const int ICONS = 8;

    public sealed class Argument
    {
        public Enemy Enemy = null!;
        public string BossName = "",
            Species = "";
        public int IllustId;

        /// <summary>
        /// Gathers the texts once, so that a caller can show the name and species itself and pass
        /// the same object on. Several species are joined with a slash.
        /// </summary>
        public static Argument Of(Enemy enemy, BaseEnemy kind) =>
            new()
            {
                Enemy = enemy,
                BossName = kind.name,
                Species = string.Join('/', kind.species.Select(species => species.ToDisplayName())),
                IllustId = kind.illust,
            };
    }

    /// <summary>Places for icons, and the word that stands there when there are none.</summary>
    public sealed class IconRow
    {
        /// <summary>
        /// Filled by Icons while the dialog is built. Show never adds places, so icons beyond the
        /// length of this array are not shown.
        /// </summary>
        public Image[] images = [];
        public GameObject? noneText;

        /// <summary>
        /// Places past the end of the list are hidden: three icons in a row of eight leave five
        /// hidden. A null sprite still counts as an icon, so it takes a place and keeps the word
        /// for none away.
        /// </summary>
        public void Show(IReadOnlyList<Sprite?> icons)
        {
            noneText?.SetActive(icons.Count == 0);
            foreach (var (i, image) in images.Index())
                image.Show(i < icons.Count, icons.ElementAtOrDefault(i));
        }
    }

    public Image enemyImage = null!;
    public Text bossNameText = null!,
        speciesNameText = null!,
        typicalSkill1NameText = null!,
        typicalSkill2NameText = null!,
        chainText = null!;
    public AttributeResistanceNumber attributeResistance = null!;
    public StateResistanceNumber stateResistance = null!;
    public IconRow weakAttributeIcons = new(),
        conditionResistanceIcons = new(),
        typicalSkill1Icons = new(),
        typicalSkill2Icons = new();
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<QuestEnemyDetailDialog>(
            "ボス情報",
            d =>
                [
                    Stack.Column(
                        Theme.Gap,
                        Portrait(d),
                        Frame.Inset(
                            Icons(Label.Remark("弱点"), d.weakAttributeIcons, ICONS),
                            Icons(Label.Remark("使う属性・状態異常"), d.conditionResistanceIcons, ICONS)
                        ),
                        Section.Of("属性耐性", d.attributeResistance = AttributeResistanceNumber.Build(TABLE_WIDTH, columns: 4)),
                        Section.Of("状態異常耐性", d.stateResistance = StateResistanceNumber.Build(TABLE_WIDTH, columns: 4)),
                        Section.Of(
                            "主な技",
                            Icons(d.typicalSkill1NameText = Label.Heading(), d.typicalSkill1Icons, 2),
                            Icons(d.typicalSkill2NameText = Label.Heading(), d.typicalSkill2Icons, 2),
                            d.chainText = Label.Lines(Theme.Remark).Aligned(TextAlignment.UpperLeft)
                        )
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            WIDTH
        );

    static Image Portrait(QuestEnemyDetailDialog d)
    {
        d.enemyImage = GameObject.Ui("Enemy").Add<Image>().Sized(270, 230).At(Pin.Left, 20);
        d.enemyImage.KeepsShape = true;
        // The order of the arguments is the order of drawing: the glow lies behind the enemy, and
        // the texts in front.
        return Skin
            .DarkPanel.Make(
                Skin.Glow.Make().Tinted(Theme.Gold.WithAlpha(0.6f)).Sized(300, 244).At(Pin.Left, 5),
                d.enemyImage,
                d.bossNameText = Label.Title().Wide(300).At(Pin.Right, 18, 22),
                d.speciesNameText = Label.Of(Theme.OnDark with { Color = Theme.Gold }).Centered().Wide(300).At(Pin.Right, 18, -28)
            )
            .High(256);
    }

    static RowLayout Icons(Text caption, IconRow row, int count)
    {
        // The row object already exists in the dialog's field and is filled in place, so
        // DialogPrepare later finds these same images.
        row.images = [.. Enumerable.Range(0, count).Select(_ => ThumbnailLook.Mark("Icon", 40))];
        // Only the long rows get the word for none. The two-icon rows of the skills leave it null,
        // because ShowSkill writes that word into the skill's name instead.
        row.noneText = count == ICONS ? Label.Heading(NONE_TEXT).Fitted().GameObject : null;
        return Stack.Across(Theme.NarrowGap, [caption.Growing(), row.noneText, .. row.images]).High(42);
    }

    protected override void DialogPrepare(Argument argument)
    {
        // Keeps an empty or earlier picture from showing while the new one loads.
        enemyImage.Enabled = false;
        EnemyPicture.Load(argument.IllustId, picture =>
        {
            // By the time the picture arrives the dialog may be gone or show another boss, and a
            // late picture must not replace the right one.
            if (this.IsAlive() && Arg.IllustId == argument.IllustId)
                picture?.ShowOn(enemyImage);
        });
        bossNameText.Value = argument.BossName;
        speciesNameText.Value = argument.Species;
        var traits = new EnemyTraits(argument.Enemy);
        attributeResistance.Initialize(traits);
        stateResistance.Initialize(traits);
        // With 5 attributes and 6 states for 8 places, Share takes max(8 - 6, 4) = 4 attributes
        // and then 4 states. With 6 and 1 it takes all 7.
        weakAttributeIcons.Show(
            EnemyTraits.Share<Sprite?>(ICONS, [.. traits.WeakAttributes.Select(IconOf)], [.. traits.WeakStates.Select(IconOf)])
        );
        conditionResistanceIcons.Show(
            EnemyTraits.Share<Sprite?>(
                ICONS,
                [.. traits.SkillAttributes.Select(IconOf)],
                [.. traits.SkillStateIcons.Select(AbnormalStateIcon.I.Common.GetById).OfType<Sprite>()]
            )
        );
        // A missing entry yields id 0. If no skill is found for an id, ShowSkill writes the word
        // for none and hides the icons.
        ShowSkill(argument.Enemy.typical_skill_ids.ElementAtOrDefault(0), typicalSkill1NameText, typicalSkill1Icons);
        ShowSkill(argument.Enemy.typical_skill_ids.ElementAtOrDefault(1), typicalSkill2NameText, typicalSkill2Icons);
        ShowChain(argument.Enemy);
    }

    static Sprite? IconOf(AttackAttribute attribute) => AttackAttributeIcon.I.Get(attribute);

    /// <summary>
    /// The two enums are matched by name, not by number. A State whose name is absent from
    /// StateDetail makes Enum.Parse throw, so a new one needs its counterpart there.
    /// </summary>
    static Sprite? IconOf(State state) => AbnormalStateIcon.I.Common.Get(Enum.Parse<StateDetail>(state.ToString()));

    static void ShowSkill(int id, Text name, IconRow icons)
    {
        var skill = SkillContainer.Get(id);
        name.Value = skill?.name ?? NONE_TEXT;
        icons.Show([.. skill?.attack_attributes.Select(attribute => IconOf((AttackAttribute)attribute)) ?? []]);
    }

    /// <summary>The fight announces it by its own name, which is none of its skills'.</summary>
    void ShowChain(Enemy enemy)
    {
        // Skills number their slots from 1, while FindIndex counts from 0 and gives -1 for none. A
        // chain at index 2 thus belongs to slot 3, and an enemy without one gets 0, which hides
        // the line.
        int slot = 1 + enemy.skill_slots.FindIndex(slot => slot.combo_count > 1);
        // Follows the order of the enemy's skills, which is the order of the arrows in the text.
        var names = enemy.skills.Where(skill => skill.slot == slot).Select(skill => SkillContainer.Get(skill.id)?.name);
        chainText.GameObject.SetActive(slot > 0);
        if (slot > 0)
            chainText.Value = $"大技「{enemy.skill_slots[slot - 1].combo_name}」：{string.Join('→', names)}";
    }

    protected override void DialogStart() => closeButton.OnClick(Close, "se_cancel");

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        // Takes the enemy with the most text in its chain names, which puts the layout to the
        // hardest test.
        var longest = EnemyContainer.Array.MaxBy(enemy => enemy.skill_slots.Sum(slot => slot.combo_name.Length))!;
        callback(Argument.Of(longest, BaseEnemyContainer.Get(longest.base_enemy_id)!));
    }
}
