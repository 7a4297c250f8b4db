/*
 * Shows a style's values and skills below the preview and reports what the player picks.
 * GachaSkillCommandUI fills name, picture and values and leaves the skills to
 * GachaCommandSkillPanel, whose two streams it passes on. Selecting a row sends the skill's target
 * area; tapping the selected row poses the actor, stores the skill id and sends the play event.
 * Listeners subscribe before Initialize, since that already selects the first row, and they read
 * the skill to play through GetSkill.
 */
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>The command area of the skill preview: the style, its values and its skills.</summary>
public sealed class GachaSkillCommandUI : Component
{
    public const float HEIGHT = 500;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Text styleName = null!;
    public Image styleImage = null!;
    public RichTextFormat hpText = null!,
        lpText = null!,
        bpText = null!;
    public GachaCommandSkillPanel skillPanel = null!;

    /// <summary>
    /// Usable once a play has been announced: Initialize sets the id to 0, and ReadySkillPlay fills
    /// it just before the event.
    /// </summary>
    public Skill GetSkill => SkillContainer.Get(skillPanel.GetSkillId)!;

    internal static GachaSkillCommandUI Build()
    {
        var area = Skin.DarkPanel.Make().Sized(Canvas.Width, HEIGHT).GameObject.Add<GachaSkillCommandUI>();
        area.styleImage = Images.Empty(640, 180);
        area.styleName = Label.Of(Theme.Title with { Size = TextSize.Large }).Centered().Filling(16, 0, 16);
        var values = Stack.Column(2, Value("HP", out area.hpText), Value("LP", out area.lpText), Value("BP", out area.bpText));
        return area.With(
            area.styleImage.At(Pin.Top, 0, 18).With(Skin.DarkPanel.Make(area.styleName).Sized(200, 58).At(Pin.BottomRight, -16, -6)),
            values.Wide(150).At(Pin.BottomLeft, 20, 32),
            area.skillPanel = GachaCommandSkillPanel.Build().At(Pin.BottomRight, 16, 20)
        );

        // One string fills both places of the format, so a value reads as full: "320" becomes
        // 320/320.
        static Image Value(string name, out RichTextFormat text) =>
            Skin
                .Inset.Make(
                    Label.Small(name).Centered().At(Pin.Top, 0, 8),
                    text = Label.Number().Centered().Wide(130).At(Pin.Bottom, 0, 8).Formatted("{0}/{0}")
                )
                .High(78);
    }

    public void Initialize(StyledCharacter styleInfo, BattleCharacterActor actor)
    {
        var style = styleInfo.Style.MasterStyle;
        styleName.Value = style.name;
        spriteLoader.Set(styleImage, GachaPictures.OfStyle(AssetConstant.STYLE_CUTIN_ASSET_FILE, style.id));
        // HP comes from the character's master row, LP and BP from the styled character.
        hpText.SetStrings($"{CharacterContainer.Get(style.character_id)!.hp}");
        lpText.SetStrings($"{styleInfo.Lp}");
        bpText.SetStrings($"{styleInfo.MaxBp}");
        skillPanel.Initialize(style, actor);
    }

    public Observable<Unit> GetPlaySkillObservable() => skillPanel.GetPlaySkillSubejct();

    public Observable<TargetArea> GetTargetAreaObservable() => skillPanel.GetTargetAreaSubject();
}

/// <summary>The style's skills as a list that snaps. A tap selects a skill, a second tap plays it.</summary>
public sealed class GachaCommandSkillPanel : Component
{
    const string ROW = "Prefab/Gacha/SkillRow";

    [Inject]
    DialogManager dialogManager = null!;

    public FitScrollView scroll = null!;
    public Text hint = null!;

    readonly OrderedSubject<TargetArea> targetAreas = new();
    readonly OrderedSubject<Unit> plays = new();
    List<Skill> skills = [];
    BattleCharacterActor? chara;
    /// <summary>
    /// Counts in skills, not in the style's skill_ids, which may be longer.
    /// </summary>
    int selectIdx;

    /// <summary>The skill to play.</summary>
    public int GetSkillId { get; private set; }

    [Template(ROW)]
    static GameObject BuildRow() => SkillListObject.Build().GameObject;

    internal static GachaCommandSkillPanel Build()
    {
        var panel = SkillPanel.BuildList(out var scroll, out var hint).GameObject.Add<GachaCommandSkillPanel>();
        (panel.scroll, panel.hint) = (scroll, hint);
        return panel;
    }

    public Observable<TargetArea> GetTargetAreaSubject() => targetAreas;

    public Observable<Unit> GetPlaySkillSubejct() => plays;

    public void Initialize(Model.Master.Style style, BattleCharacterActor actor)
    {
        GetSkillId = 0;
        chara = actor;
        // Ids without a master row drop out, and the rows are counted without them: if the second
        // of three ids is missing, rows 0 and 1 remain.
        skills = [.. style.skill_ids.Select(id => SkillContainer.Get(id).OrWarn(id)).OfType<Skill>()];
        hint.Value = SkillPanel.HowToChoose(skills.Count);
        scroll.RemoveAll();
        foreach (var (i, skill) in skills.Index())
        {
            // The row and its detail dialog share this SkillRef, which shows the skill at rank 1.
            var own = new SkillRef
            {
                SkillId = skill.id,
                ConsumeBp = skill.consume_bp,
                Rank = 1,
            };
            var row = GameObject.Instantiate(Templates.Get(ROW)!, scroll.Content).Need<SkillListObject>().Named($"Skill{i}");
            row.Set(skill, own, isUsable: true, isNew: false);
            row.infoBtn.OnClick(() => dialogManager.OpenDetail(new SkillStatus(own)));
            row.Need<StandardButton>().OnClick(() => OnClick(i));
            scroll.AddObject(row.GameObject);
        }
        scroll.OnSelect(index =>
        {
            MediaManager.I.PlaySE("se_select");
            Select(index);
        });
        scroll.SetSelectIndexPosition(0);
        // Announces the first target area, so the pointers are right before the first tap. The
        // list needs at least one skill here.
        Select(0);
    }

    void OnClick(int idx)
    {
        // Row 0 is selected from the start, so the very first tap on it plays the skill.
        if (idx == selectIdx)
        {
            ReadySkillPlay(skills[idx]);
            return;
        }
        scroll.SetTappedIndex(idx);
        Select(idx);
    }

    /// <summary>
    /// Taps on another row and the list's own selection both end here, which keeps selectIdx and
    /// the announced area in step.
    /// </summary>
    void Select(int idx)
    {
        selectIdx = idx;
        targetAreas.OnNext((TargetArea)skills[idx].attack_area);
    }

    void ReadySkillPlay(Skill skill)
    {
        chara!.Action(skill.IsSpell ? ActorAction.SpellReadyFinish : ActorAction.ReadyFinish);
        // Stored before the event goes out, because the listener finds the skill by this id.
        GetSkillId = skill.id;
        plays.OnNext(Unit.Default);
    }
}
