/*
 * Lets the player pick a skill for the actor in command and hands the choice to
 * BattleCommandState. Build makes a fixed set of hidden rows, OnCreated wires their taps once, and
 * Set refills them for each actor. Set can't select at once: it waits until the scroll view has
 * its content ready, then restores the skill already chosen. From there a scroll coming to rest
 * and a tap on another row both end in Select, while a tap on the selected row goes on to the next
 * step or tells which cost is lacking.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Battle;

/// <summary>The commander's skills as a list that snaps. A tap selects a skill, a second tap confirms it.</summary>
public sealed class SkillPanel : Component
{
    /// <summary>
    /// Rows are built once and reused. A skill's index in the skills list is also the index of its
    /// row.
    /// </summary>
    const int SKILL_MAX = 5;
    const string SHORTAGE = "Shortage";
    const float WIDTH = 522,
        HEIGHT = 266;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    BattleAction action = null!;

    public FitScrollView scroll = null!;
    public SkillListObject[] listObject = [];

    /// <summary>With a full gauge, one of them tells whether the selected skill can carry the overdrive. A skill that can't be paid has neither.</summary>
    public GameObject odChainPossibleSelector = null!,
        odChainImpossibleSelector = null!;

    /// <summary>Tells on the frame itself why it can't confirm its skill.</summary>
    public Animator shortage = null!;
    public Text shortageText = null!,
        hint = null!;

    /// <summary>
    /// Holds the wait for the scroll content that the latest Set began. Assigning a new one
    /// disposes the one before.
    /// </summary>
    readonly SerialDisposable contentDisposable = new();
    BattleCharacterActor? chara;
    List<(Skill Master, SkillRef Own)> skills = [];
    /// <summary>
    /// The index Select last accepted. OnClick compares with it to tell a first tap from a
    /// confirming one.
    /// </summary>
    int selectIdx;

    static BattleCommandState Commands => BattleCommandState.I;

    /// <summary>The empty list with its cursor, which the gacha's skill preview shows too.</summary>
    internal static Image BuildList(out FitScrollView scroll, out Text hint)
    {
        var column = GameObject.Ui("Content").Add<ColumnLayout>();
        column.Spacing = 4;
        column.FillsAcross = true;
        var view = Scroll.Down(WIDTH, HEIGHT, column.Rect).Filling(12, 2, 12, 2).Named("SkillList");
        view.VerticalBar!.Show(false);
        view.VerticalBar = null;
        view.Viewport!.Stretch();

        scroll = view.GameObject.Add<FitScrollView>();
        scroll.scrollRect = view;
        scroll.content = column.GameObject;
        // The cursor measures 510 by 90 around a row of 498 by 82, so a margin shows around the
        // row. It must not take touches, or it would swallow the taps meant for the row beneath.
        scroll.targetRect = Skin.Cursor.Make().Sized(WIDTH - 12, SkillListObject.HEIGHT + 8).Untouchable().Rect;
        // The first row rests in the middle; the hint fills the room above it, and the rows slide over it.
        hint = BattleLook.Centered(Theme.OnDark with { Color = Theme.CreamFaded }).Wide(WIDTH - 60).At(Pin.Top, 0, 28);
        return Skin.Tag.Make(hint, view, scroll.targetRect).Tinted(Theme.PlumDark).Sized(WIDTH, HEIGHT);
    }

    /// <summary>While the first row is chosen, the third lies out of sight.</summary>
    internal static string HowToChoose(int skills) =>
        skills > 2 ? $"技は{skills}つ。ずらして選び、金の枠をタップ" : "技を選び、金の枠をタップで決定";

    internal static SkillPanel Build()
    {
        var panel = BuildList(out var scroll, out var hint).As<SkillPanel>();
        (panel.scroll, panel.hint) = (scroll, hint);
        panel.odChainPossibleSelector = Selector("OD可能", Theme.Crimson);
        panel.odChainImpossibleSelector = Selector("OD不可", Theme.InkFaded);
        var shortage = BattleLook.Tag("", Theme.Crimson, Theme.OnDark).Sized(300, 50).At(Pin.Center, -30).Fading();
        panel.shortageText = shortage.GetInChildren<Text>(true)!;
        panel.shortage = shortage.Animated(
            new AnimatorModel()
                .State("Still", new Clip("Still", 0.1f).Alpha("", (0, 0)))
                .State(
                    SHORTAGE,
                    new Clip(SHORTAGE).Alpha("", (0, 0), (0.08f, 1), (1.4f, 1), (1.6f, 0)).Scale("", (0, 0.8f), (0.2f, 1, Ease.OutBack))
                )
        );
        // The message plays in real time, whatever the game's time scale is.
        panel.shortage.IsUnscaled = true;
        // As children of the cursor, the overdrive labels and the message stay with the golden
        // frame and not with a single row.
        scroll.targetRect.With(panel.odChainPossibleSelector, panel.odChainImpossibleSelector, shortage).Untouchable();
        panel.listObject = [.. Enumerable.Range(0, SKILL_MAX).Select(i => SkillListObject.Build().Named($"Skill{i}").Hidden())];
        scroll.content.Rect.With([.. panel.listObject]);
        return panel;

        static GameObject Selector(string text, Color color) =>
            BattleLook.Tag(text, color).Sized(92, 28).At(Pin.TopLeft, 80, -14).Hidden().GameObject;
    }

    protected override void OnCreated()
    {
        contentDisposable.AddTo(this);
        foreach (var (i, row) in listObject.Index())
        {
            // The handlers capture the row's index and look up the skill when tapped, so they stay
            // right after Set has replaced the list.
            row.Need<StandardButton>().OnClick(() => OnClick(i));
            row.infoBtn.OnClick(() => dialogManager.OpenDetail(new SkillStatus(skills[i].Own), skills[i].Own.Inherited));
        }
        scroll.OnSelect(index =>
        {
            MediaManager.I.PlaySE("se_select");
            Select(index);
        });
    }

    public void Set(BattleCharacterActor actor)
    {
        // Drops a wait left over from an earlier Set, which could otherwise fire while the rows
        // are being refilled.
        contentDisposable.Disposable = null;
        chara = actor;
        // Skills without master data are left out here, so indices count only the skills that
        // remain.
        skills =
        [
            .. from own in actor.AllyData.Skills let master = SkillContainer.Get(own.SkillId) where master != null select (master, own),
        ];

        hint.Value = HowToChoose(skills.Count);
        // The rows are taken out but kept alive, because the same objects are added again below.
        scroll.RemoveAll(destroy: false);
        foreach (var (i, row) in listObject.Index())
        {
            row.Show(i < skills.Count);
            if (i >= skills.Count)
                continue;
            var (master, own) = skills[i];
            row.Set(master, own, actor.IsUseSkill(master), isNew: master.id == actor.NewSkillID);
            scroll.AddObject(row.GameObject);
        }

        // Take(1) makes the starting selection happen once for each Set.
        contentDisposable.Disposable = scroll
            .IsInitializeContent.Where(isReady => isReady)
            .Take(1)
            .Subscribe(_ =>
            {
                // FindIndex gives -1 when no skill is chosen yet or the chosen one isn't in this
                // list, and Max turns that into the first row.
                int index = Math.Max(0, skills.FindIndex(skill => skill.Master.id == Commands.Skill?.id));
                scroll.SetSelectIndexPosition(index);
                Select(index);
            });
    }

    void Select(int idx)
    {
        // The list may come to rest after repeat or auto has passed its owner.
        if (chara == null || chara != Commands.Commander || idx >= skills.Count)
            return;
        var skill = skills[idx].Master;
        selectIdx = idx;
        Commands.SetSkill(skill);
        action.SkillUsable(chara.IsUseSkill(skill));
        foreach (var (i, row) in listObject.Index())
            row.OnSelect(i == idx);

        // Only this label asks whether the skill can be used. The other one appears with a full
        // gauge for a skill that doesn't carry the overdrive, payable or not.
        odChainPossibleSelector.SetActive(chara.IsGaugeFull && skill.CarriesOverDrive && chara.IsUseSkill(skill));
        odChainImpossibleSelector.SetActive(chara.IsGaugeFull && !skill.CarriesOverDrive);
    }

    void OnClick(int idx)
    {
        if (!scroll.IsInitializeContent.Value || chara != Commands.Commander)
            return;
        if (idx != selectIdx)
        {
            // The scroll view is told of the tap, and the selection follows at once instead of
            // waiting for the list to come to rest.
            scroll.SetTappedIndex(idx);
            Select(idx);
        }
        else if (chara!.IsUseSkill(skills[idx].Master))
            Commands.Next();
        else
        {
            // BP is checked first: with 3 BP for a cost of 5 the message names BP, even if LP is
            // short as well.
            bool lacksBp = chara.AllyData.Bp < chara.GetSkillBp(skills[idx].Master);
            shortageText.Value = lacksBp ? "BPが足りません" : "LPが足りません";
            shortage.SetTrigger(SHORTAGE);
        }
    }
}
