/*
 * Lists the skills that the current member can inherit, and changes the member only when the
 * player decides. PanePrepare requests the skills and waits for SkillsLoaded; ShowSkills then
 * fills the list and sets the flag that PaneStartDelegate reports. SelectSkill and DetachSkill
 * keep the pending choice in selectedSkill and redraw the member's skills, and Decide hands it to
 * the member. The marks are flags on the SkillRef objects themselves, so OnPaneFinished clears
 * them.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Chooses the skill that a member inherits from another style of its character.</summary>
[PaneManifest(nameof(PartySkillPane), "Party")]
public sealed class PartySkillPane : PaneBase<PartySkillPane>
{
    const float LEFT = 262,
        RIGHT = 420;

    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    SkillList skills = null!;

    public Portrait portrait = null!;
    public StyleName styleName = null!;
    public RectTransform equipedSkillRect = null!;
    public GameObject notInheritedLabel = null!;
    public GridScrollView gridScrollView = null!;
    public StandardButton detachButton = null!,
        decideButton = null!;

    readonly SerialDisposable loading = new();
    List<SkillRef> inheritableSkillList = [];

    /// <summary>None until the player chooses or detaches.</summary>
    InheritedSkill? selectedSkill;
    bool isSkillLoaded;

    /// <summary>
    /// Looked up in the store at each use. A current member must be set before the pane is
    /// prepared.
    /// </summary>
    EquippedStyle Member => partyStore.CurrentMember!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_SKILL_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    internal static GameObject Build() =>
        Screens.Page<PartySkillPane>(p =>
        {
            var emptyRow = Skin.Inset.Make(Label.Remark("継承している技・術はありません").Centered().Filling()).High(SkillList.ROW_HEIGHT);
            var right = Stack.Column(
                2,
                p.styleName = StyleName.Build(RIGHT),
                p.equipedSkillRect = Stack.Column(2).Rect,
                p.notInheritedLabel = emptyRow.GameObject
            );
            return
            [
                Frame.Panel(Stack.Row(Theme.NarrowGap, p.portrait = Portrait.Build(LEFT, 372), right.Wide(RIGHT))).Padded(8, 8),
                Frame.Heading("継承できる技・術"),
                p.gridScrollView = ListSheet
                    .Rows(SkillList.ROW_HEIGHT, "継承できる技・術がありません\n同じキャラクターの別のスタイルで覚えると、\nここに並びます")
                    .Growing(),
                Foot.Of(p.detachButton = Buttons.Plain("外す"), p.decideButton = Buttons.Main("決定")),
            ];
        });

    protected override void PanePrepare()
    {
        selectedSkill = null;
        isSkillLoaded = false;
        portrait.Show(Member.StyledCharacter.Style);
        styleName.Initialize(Member.StyledCharacter.Style.MasterStyle);
        // Subscribed before the request below, so that a quick answer isn't missed.
        loading.Disposable = playerDataStore
            .SkillsLoaded.Take(1)
            .Subscribe(
                _ => ShowSkills(playerDataStore.GetSkillList(Member.StyleId)),
                end =>
                {
                    // Take(1) also completes normally right after the first value. Without this
                    // check the empty list would replace the one just shown.
                    if (end.IsFailure)
                        ShowSkills([]);
                }
            );
        // A refusal shows an empty list too, because isSkillLoaded would otherwise stay false and
        // the pane would not be ready.
        playerDataAction.GetInheritableSkills(Member.StyleId).IfRefusedShowError(() => ShowSkills([]));
    }

    public override bool PaneStartDelegate() => isSkillLoaded;

    public override void PaneStart()
    {
        detachButton.OnClick(DetachSkill);
        decideButton.OnClick(Decide);
    }

    /// <summary>
    /// An empty list is a valid outcome: no skill is marked, the detach button is hidden, and the
    /// member's own InheritedSkill is shown as it is.
    /// </summary>
    void ShowSkills(List<SkillRef> inheritable)
    {
        isSkillLoaded = true;
        inheritableSkillList = inheritable;
        // Both flags begin on the skill that the member inherits now. SelectSkill later moves only
        // IsSelected, so IsEquipped still tells which skill the member came with.
        foreach (var skill in inheritable)
            skill.IsEquipped = skill.IsSelected = skill.SkillId == Member.InheritedSkill.SkillId;
        gridScrollView.Show(inheritable, MakeRow);
        detachButton.GameObject.SetActive(inheritable.Count > 0);
        // The party knows only the skill's id. Its rank and its cost come with the list.
        RefreshInheritedSkill(inheritable.Find(skill => skill.IsEquipped) is { } own ? Inherit(own) : Member.InheritedSkill);
    }

    /// <summary>
    /// Gives an empty part when SkillList makes no row for the skill. The cursor and the icon share
    /// one InheritableSkill, which reads the skill's flags directly, so SelectSkill changes flags
    /// and rebuilds no row.
    /// </summary>
    UiPart MakeRow(SkillRef skill)
    {
        if (skills.MakeChoice(new SkillStatus(skill)) is not { } row)
            return default;
        var marks = new InheritableSkill(skill);
        Helper.AddSelectionCursor(row, marks);
        Helper.AddInheritSkillIcon70(row, marks);
        row.OnClick(() => SelectSkill(skill));
        return row;
    }

    /// <summary>
    /// A skill without master data becomes an empty InheritedSkill, the same value that DetachSkill
    /// uses for no skill.
    /// </summary>
    static InheritedSkill Inherit(SkillRef skill) => SkillContainer.Get(skill.SkillId) is { } master ? new(master, skill) : new();

    void SelectSkill(SkillRef chosen)
    {
        foreach (var skill in inheritableSkillList)
            skill.IsSelected = skill == chosen;
        RefreshInheritedSkill(selectedSkill = Inherit(chosen));
    }

    /// <summary>
    /// Clears IsEquipped as well as IsSelected, so the list no longer marks any skill as inherited.
    /// The member itself keeps its skill until Decide.
    /// </summary>
    void DetachSkill()
    {
        ClearMarks();
        RefreshInheritedSkill(selectedSkill = new InheritedSkill());
    }

    void RefreshInheritedSkill(InheritedSkill skill)
    {
        // The style's own skills go into the rect first, and the inherited one is added to the
        // same rect after them. When there is none, the label takes its place.
        skills.ShowOwn(Member.StyledCharacter.Style, equipedSkillRect);
        notInheritedLabel.SetActive(!skill.IsInherited);
        detachButton.Interactable = skill.IsInherited;
        if (skill.IsInherited && skills.Add(skill.PlayerSkill, equipedSkillRect, isInherited: true) is { } row)
            Helper.AddInheritSkillIcon70(row.Thumbnail, skill);
    }

    void Decide()
    {
        // Null means that the player touched nothing, so the member stays as it is. A detached
        // skill is an empty InheritedSkill, not null, and is therefore written.
        if (selectedSkill != null)
            Member.ChangeInheritedSkill(selectedSkill);
        BackToParty();
    }

    void ClearMarks() => inheritableSkillList.ForEach(skill => skill.IsEquipped = skill.IsSelected = false);

    public override void OnPaneFinished()
    {
        // Keeps an answer that comes late from filling a pane that was already left.
        loading.Disposable = null;
        ClearMarks();
        gridScrollView.RemoveAll();
        portrait.Clear();
    }

    /// <summary>
    /// Disposed for good here, not just emptied as in OnPaneFinished: a disposed SerialDisposable
    /// disposes whatever is assigned to it later.
    /// </summary>
    protected override void OnDestroyed() => loading.Dispose();

    /// <summary>A skill's flags as the overlays of its row read them.</summary>
    sealed class InheritableSkill(SkillRef skill) : IMarkable, IInheritable
    {
        /// <summary>
        /// Follows IsEquipped and not IsSelected, so the icon stays where it is while the cursor
        /// moves.
        /// </summary>
        public bool IsInherited => skill.IsEquipped;

        public bool IsMarked
        {
            get => skill.IsSelected;
            set => skill.IsSelected = value;
        }
    }
}
