/*
 * Shows the details of one combatant, in one dialog for allies and another for enemies. Each
 * dialog takes the battle data in its argument, looks up the matching master data in
 * DialogPrepare, passes both to the panels on its tabs and opens the first tab. The two picture
 * components at the end load their images asynchronously. Each remembers what was asked for last,
 * so that a late result for an earlier request is dropped.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using Enemy = Orvane.Model.Api.Enemy;

namespace Orvane.Battle;

/// <summary>All about one ally as it stands in the battle.</summary>
[DialogManifest("Battle/BattleCharaInfoDialog")]
public sealed class BattleCharaInfoDialog : DialogBase<BattleCharaInfoDialog, BattleCharaInfoDialog.Argument>
{
    /// <summary>
    /// Carries the ally's battle data itself, so the panels are filled with the values it has when
    /// the dialog is prepared.
    /// </summary>
    public sealed record Argument(Ally allyData);

    public StandardButton closeButton = null!;
    public StyleName styleName = null!;
    public CharaStyleSet charaStyleSet = null!;
    public StatusInfoPanel statusInfoPanel = null!;
    public AbnormalStatusInfoPanel abnormalStatusinfoPanel = null!;
    public ResistInfoPanel resistInfoPanel = null!;
    public SkillInfoPanel skillInfoPanel = null!;
    public AbilityInfoPanel abilityInfoPanel = null!;
    /// <summary>
    /// Kept so that DialogPrepare can select this page again.
    /// </summary>
    public Tab firstTab = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleCharaInfoDialog>(
            "味方の情報",
            d =>
                [
                    Stack.Column(Theme.NarrowGap, d.charaStyleSet = CharaStyleSet.Build(), d.styleName = StyleName.Build(InfoParts.WIDTH)),
                    Tabs.Book(
                        d.firstTab = InfoParts.Page("能力", d.statusInfoPanel = StatusInfoPanel.Build()),
                        InfoParts.Page("状態", d.abnormalStatusinfoPanel = AbnormalStatusInfoPanel.Build()),
                        InfoParts.Page("耐性", d.resistInfoPanel = ResistInfoPanel.Build()),
                        InfoParts.Page("技・術", d.skillInfoPanel = SkillInfoPanel.Build(InfoParts.PAGE_WIDTH, InfoParts.PAGE_HEIGHT)),
                        InfoParts.Page("アビリティ", d.abilityInfoPanel = AbilityInfoPanel.Build())
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            InfoParts.DIALOG_WIDTH
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        var ally = argument.allyData;
        // The name needs the style's master data, which must exist for this id, while the picture
        // is loaded from the id alone.
        styleName.Initialize(StyleContainer.Get(ally.Style.StyleId)!);
        charaStyleSet.Initialize(ally.Style.StyleId);
        statusInfoPanel.Initialize(ally);
        abnormalStatusinfoPanel.Initialize(ally.SpecialEffectIds);
        resistInfoPanel.Initialize(ally);
        skillInfoPanel.InitializeAlly(ally);
        abilityInfoPanel.Initialize(ally);
        firstTab.SelectAlone();
    }

    protected override void DialogStart() => closeButton.OnClick(Close, "se_cancel");

    /// <summary>
    /// Takes the first ally of the running battle, so it needs a battle with at least one.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(BattleCharaManager.I.Characters[0].AllyData));
}

/// <summary>All that is known of one enemy.</summary>
[DialogManifest("Battle/BattleEnemyInfoDialog")]
public sealed class BattleEnemyInfoDialog : DialogBase<BattleEnemyInfoDialog, BattleEnemyInfoDialog.Argument>
{
    public sealed record Argument(Enemy enemyData);

    public StandardButton closeButton = null!;
    public Text nameText = null!,
        classText = null!,
        genderText = null!,
        speciesText = null!;
    public EnemyIcon enemyIcon = null!;
    public AbnormalStatusInfoPanel abnormalStatusinfoPanel = null!;
    public ResistInfoPanel resistInfoPanel = null!;
    public SkillInfoPanel skillInfoPanel = null!;
    public Tab firstTab = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleEnemyInfoDialog>(
            "敵の情報",
            d =>
                [
                    Stack.Row(
                        Theme.WideGap,
                        Skin.DarkPanel.Make(d.enemyIcon = EnemyIcon.Build(200)).Sized(232, 232),
                        Stack
                            .Column(
                                Theme.NarrowGap,
                                d.nameText = Label.Name(),
                                Frame.Divider(),
                                Row.Pair("分類", out d.classText),
                                Row.Pair("性別", out d.genderText),
                                Row.Pair("種族", out d.speciesText)
                            )
                            .Growing()
                    ),
                    Tabs.Book(
                        d.firstTab = InfoParts.Page("耐性", d.resistInfoPanel = ResistInfoPanel.Build()),
                        InfoParts.Page("状態", d.abnormalStatusinfoPanel = AbnormalStatusInfoPanel.Build()),
                        InfoParts.Page("技・術", d.skillInfoPanel = SkillInfoPanel.Build(InfoParts.PAGE_WIDTH, InfoParts.PAGE_HEIGHT))
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            InfoParts.DIALOG_WIDTH
        );

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// Two sources meet here: name, effects and resistances come from the enemy in the battle,
    /// while class, gender, species and picture come from its master data.
    /// </summary>
    protected override void DialogPrepare(Argument argument)
    {
        var enemy = argument.enemyData;
        var kind = BaseEnemyContainer.Get(enemy.BaseEnemyId)!;
        nameText.Value = enemy.Name;
        classText.Value = ((Classes)kind.enemy_class).ToDisplayName();
        genderText.Value = kind.gender.ToDisplayName();
        // An enemy of several species gets them all on one line, joined by a middle dot. The line
        // below compares this finished text with the class name, so the row is hidden only when
        // the whole text is equal.
        speciesText.Value = string.Join("・", kind.species.Select(species => species.ToDisplayName()));
        // A beast is a beast in both: once is enough.
        speciesText.GameObject.Parent!.SetActive(speciesText.Value != classText.Value);
        // Missing state changes, or none for petrification, count as not petrified.
        enemyIcon.Setup(kind, isSekika: enemy.StateChanges?.Sekika?.Active == true);
        abnormalStatusinfoPanel.Initialize(enemy.SpecialEffectIds);
        resistInfoPanel.Initialize(enemy);
        // The skills are looked up by the enemy's id, unlike the resistances, which are read from
        // the battle data.
        skillInfoPanel.InitializeEnemy(enemy.EnemyId);
        firstTab.SelectAlone();
    }

    protected override void DialogStart() => closeButton.OnClick(Close, "se_cancel");

    /// <summary>
    /// Takes the first enemy of the running battle, so it needs a battle with at least one.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(BattleCharaManager.I.Enemies[0].EnemyData));
}

/// <summary>A style's cut-in, which fades in when it is loaded.</summary>
public sealed class CharaStyleSet : Component
{
    const float FADE_SECONDS = 0.2f;

    /// <summary>
    /// The style asked for last. It spares a reload of the same style and tells whether a finished
    /// load is still wanted.
    /// </summary>
    int styleId;

    /// <summary>
    /// Keeps the proportion of 640 to 180 at the dialog's width. Multiplying before dividing keeps
    /// an integer division from losing the ratio.
    /// </summary>
    internal static CharaStyleSet Build() => Images.EmptyIcon(0).Sized(InfoParts.WIDTH, InfoParts.WIDTH * 180 / 640).As<CharaStyleSet>();

    public void Initialize(int styleId)
    {
        // Asking for the same style again leaves the picture as it is, without a second fade.
        if (styleId == this.styleId)
            return;
        this.styleId = styleId;
        var styleImage = Need<Image>();
        // A fade still running for the former picture would otherwise go on raising the alpha that
        // is set to 0 next.
        styleImage.KillTweens();
        styleImage.Color = Color.White.WithAlpha(0);
        BattleLook.LoadCutins([styleId], cutins =>
        {
            // The load may end after the component is gone or another style was asked for. If
            // style 1 is asked for and then style 2, a late result for 1 no longer matches and is
            // dropped. Without a picture the image stays transparent.
            if (!this.IsAlive() || styleId != this.styleId || cutins[0] == null)
                return;
            styleImage.Sprite = cutins[0];
            // Fades in real time, so a changed time scale in the battle doesn't slow or stop it.
            styleImage.FadeTo(1, FADE_SECONDS).Unscaled();
        });
    }
}

/// <summary>An enemy's picture in its palette's colours.</summary>
public sealed class EnemyIcon : Component
{
    /// <summary>
    /// The enemy asked for last, against which each finished load is checked.
    /// </summary>
    BaseEnemy? asked;

    internal static EnemyIcon Build(float size) => Images.EmptyIcon(size).As<EnemyIcon>();

    public void Setup(BaseEnemy enemy, bool isSekika)
    {
        asked = enemy;
        var image = Need<Image>();
        // Hides the former enemy's picture while the new one loads. It stays hidden if the load
        // brings no picture.
        image.Enabled = false;
        Quest.EnemyPicture.Load(enemy, picture =>
        {
            if (picture == null || !this.IsAlive() || asked != enemy)
                return;
            picture.ShowOn(image);
            // Set after ShowOn, so that the grey goes to the material the image has once the
            // picture is on it. Writing 0 as well clears the grey of an earlier petrified enemy.
            image.Material!.Set("_GrayOut", isSekika ? 1 : 0);
        });
    }
}
