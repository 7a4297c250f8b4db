using Orvane.Flux;
using Orvane.Title;
using Orvane.Tutorial;

namespace Orvane.Party;

// The tutorial comes here twice: before and after the drawn style has taken the last place of the first party.
partial class PartyOrganizationPane
{
    const int LAST_PLACE = PartyConstant.PARTY_MEMBER_COUNT - 1;

    [Inject]
    TutorialManager tutorialManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    TutorialPartyOrganizationSequence? tutorial;

    static bool IsBeforeChange => TutorialProgress.IsTutorial(TutorialConstant.Sequence.PARTY_1);

    void SetUpTutorial()
    {
        TutorialChangeStyle();
        tutorial = tutorialManager.SetupSequence<TutorialPartyOrganizationSequence>(GameObject);
        tutorial.Initialize(Footer!);
        tutorial.MemberData = partyStore.CurrentMember!;
        tutorial.MemberObject = () => scrollRect.CurrentPage.Members[LAST_PLACE].Style.GameObject;
        tutorial.HelpButton = Header!.HelpButtonObject;
    }

    /// <summary>After a restart the server's party may be ahead of the step, or behind it.</summary>
    void TutorialChangeStyle()
    {
        partyAction.SetCurrentPartyIndex(0);
        partyAction.SetCurrentMemberIndex(LAST_PLACE);
        var members = partyStore.CurrentParty!.Members;
        if (playerDataStore.StyleList.Find(style => !members.Exists(member => member.StyleId == style.StyleId)) is not { } outside)
            return;
        bool isChanged = outside.StyleId != TutorialConstant.TUTORIAL_STYLE_ID;
        if (isChanged == IsBeforeChange)
            members[LAST_PLACE].ChangeStyle(playerDataStore.GetStyledCharacter(outside));
    }

    void OnTutorialEnd()
    {
        if (IsBeforeChange)
        {
            partyAction.SetCurrentMemberIndex(LAST_PLACE);
            PaneManager!.ChangePane<PartyStylePane>();
        }
        else
            tutorialManager.NextView();
    }
}
