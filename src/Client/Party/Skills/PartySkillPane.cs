using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Chooses the skill that a member takes over from another style of its character.</summary>
[PaneManifest(nameof(PartySkillPane), "Party")]
public sealed class PartySkillPane : PaneBase<PartySkillPane>
{
    const float WIDTH = 640;

    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    SkillThumbnailWithCostFactory skillListItemFactory = null!;

    [Inject]
    SkillThumbnailFactory skillThumbnailFactory = null!;

    public StyleInformation information = null!;
    public RectTransform inheritedSkillRect = null!,
        inheritableSkillRect = null!;
    public GameObject notInheritedLabel = null!,
        noSkillMessage = null!;
    public StandardButton detachButton = null!,
        decideButton = null!;

    readonly SerialDisposable loading = new();
    List<SkillRef> inheritableSkills = [];
    InheritedSkill? selectedSkill;
    bool isSkillLoaded;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_SKILL_CHANGE;

    public override Action? OnBack() => BackToParty;

    void BackToParty() => PaneManager!.ChangePane<PartyOrganizationPane>();

    internal static GameObject Build() =>
        Screens.Page<PartySkillPane>(p =>
        {
            p.inheritedSkillRect = Stack.Free("Inherited").Sized(WIDTH, 70).At(0, 1, 22, -54);
            p.notInheritedLabel = Label.Body("継承している技・術はありません").Sized(WIDTH, 40).At(0, 1, 22, -70).GameObject;
            p.noSkillMessage = Label.Body("継承できる技・術がありません").Sized(WIDTH, 40).At(0.5f, 0.5f).GameObject;
            var list = Stack.Column(4);
            p.inheritableSkillRect = list.Rect;
            return
            [
                p.information = StyleInformation.Build(),
                Skin
                    .Panel.Make(Label.Heading("継承中の技・術").Sized(400, 36).At(0, 1, 22, -12), p.inheritedSkillRect, p.notInheritedLabel)
                    .Sized(708, 138),
                Skin.Panel.Make(Scroll.Down(370, list).Filling(16, 12, 16, 12), p.noSkillMessage).Growing(),
                Foot.Of(p.detachButton = Buttons.Plain("外す"), p.decideButton = Buttons.Main("決定")),
            ];
        });

    protected override void PanePrepare()
    {
        base.PanePrepare();
        var member = partyStore.CurrentMember!;
        (selectedSkill, isSkillLoaded) = (null, false);
        information.Show(member.StyledCharacter);
        loading.Disposable = playerDataStore
            .SkillsLoaded.Take(1)
            .Subscribe(
                _ => ShowSkills(member, playerDataStore.GetSkillList(member.StyleId)),
                end =>
                {
                    if (end.IsFailure)
                        ShowSkills(member, []);
                }
            );
        playerDataAction
            .GetInheritableSkills(member.StyleId)
            .OnApplicationError(error =>
            {
                ShowSkills(member, []);
                dialogManager.OpenDialog<SystemErrorDialog, SystemErrorDialog.Argument>(new() { Body = ErrorManager.ApiErrorText(error) });
            });
    }

    public override bool PaneStartDelegate() => isSkillLoaded;

    public override void PaneStart()
    {
        base.PaneStart();
        detachButton.OnClick(() => Select(null));
        decideButton.OnClick(() =>
        {
            if (selectedSkill != null)
                partyStore.CurrentMember!.ChangeInheritedSkill(selectedSkill);
            BackToParty();
        });
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static help => help.name.Contains("Organization_InheritSkill"), null);
    }

    void ShowSkills(EquippedStyle member, List<SkillRef> skills)
    {
        isSkillLoaded = true;
        inheritableSkills = skills;
        inheritableSkillRect.Clear();
        noSkillMessage.SetActive(skills.Count == 0);
        detachButton.GameObject.SetActive(skills.Count > 0);
        foreach (var skill in skills)
        {
            skill.IsEquipped = skill.IsSelected = skill.SkillId == member.InheritedSkill.SkillId;
            if (MakeRow(new SkillStatus(skill), inheritableSkillRect) is not { } row)
                continue;
            Helper.AddSelectionCursor(row, new Choice(skill));
            row.OnClick(() => Select(skill));
        }
        ShowInherited(member.InheritedSkill);
    }

    /// <param name="chosen">None lays the inherited skill down.</param>
    void Select(SkillRef? chosen)
    {
        foreach (var skill in inheritableSkills)
            skill.IsSelected = skill == chosen;
        selectedSkill =
            chosen != null && SkillContainer.Get(chosen.SkillId) is { } master ? new InheritedSkill(master, chosen) : new InheritedSkill();
        ShowInherited(selectedSkill);
    }

    void ShowInherited(InheritedSkill skill)
    {
        inheritedSkillRect.Clear();
        notInheritedLabel.SetActive(!skill.IsInherited);
        if (skill.IsInherited)
            MakeRow(skill.PlayerSkill, inheritedSkillRect)?.ShowOnly();
    }

    SkillThumbnailWithCost? MakeRow(SkillStatus skill, RectTransform place)
    {
        skillListItemFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithCost640x70);
        skillThumbnailFactory.Initialize(Thumbnails.I.SkillThumbnail70x70);
        var row = skillListItemFactory.Create(at => skillThumbnailFactory.CreateWithPlayerData(skill, at), skill, place);
        row?.infoButton.GameObject.SetActive(false);
        return row;
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        loading.Disposable = null;
        foreach (var skill in inheritableSkills)
            skill.IsEquipped = skill.IsSelected = false;
        information.Clear();
    }

    protected override void OnDestroyed() => loading.Dispose();

    sealed class Choice(SkillRef skill) : IMarkable
    {
        public bool IsMarked
        {
            get => skill.IsSelected;
            set => skill.IsSelected = value;
        }
    }
}
