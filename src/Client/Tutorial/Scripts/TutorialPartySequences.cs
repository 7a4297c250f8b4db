using System.Collections;
using Orvane.Model;
using Orvane.Party;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Tutorial;

/// <summary>Leads from the party menu to the parties.</summary>
public sealed class TutorialPartyTopSequence : TutorialSequenceBase
{
    public GameObject PartyButton { get; set; } = null!;

    protected override IEnumerator Sequence() => PressInPlaceOf(PartyButton);
}

/// <summary>The first visit leads to the last member's style; the second shows the help and the way home.</summary>
public sealed class TutorialPartyOrganizationSequence : TutorialSequenceBase
{
    const int PARTY_HELP = 24;

    public EquippedStyle MemberData { get; set; } = null!;

    /// <summary>Finds the member's MemberStyle. The cards are made anew whenever the party has been saved.</summary>
    public Func<GameObject> MemberObject { get; set; } = null!;
    public GameObject HelpButton { get; set; } = null!;

    protected override int[] StyleIds => [TutorialSpeaker.Guide.StyleId];

    protected override IEnumerator SetUp()
    {
        yield return base.SetUp();
        view.SetupStyle(0, TutorialStyle.PositionType.OutLeft);
    }

    protected override IEnumerator Sequence() =>
        TutorialProgress.IsTutorial(TutorialConstant.Sequence.PARTY_1) ? ChooseMember() : ShowHelpAndLeave();

    IEnumerator ChooseMember()
    {
        var card = view.CreateDummy(MemberObject()).Need<MemberStyle>();
        // A copy has neither a walking figure nor a hold on its picture.
        card.Initialize(MemberData);
        view.SetPositionArrow(card.ChangeButton.GameObject);
        yield return Press(card.ChangeButton);
    }

    IEnumerator ShowHelpAndLeave()
    {
        yield return Remark(TutorialSpeaker.Guide, "編成の詳細を確認するには、\n右上のヘルプボタンを\n押しておくんなせえ。", isUp: true);
        view.SetFloatingBox(false);
        int help = view.CreateButton(HelpButton);
        yield return Press(help, () => view.DisableButton(help));
        yield return Engine.Wait.ForCallback(closed => OpenHelpDialog(PARTY_HELP, closed));
        yield return Wait();
        yield return FadeInAndOut();

        var handle = view.CreateDummy(footer.SlideSwitch.GameObject).Need<FooterSwitch>().SlideUpButton;
        view.SetPositionArrow(handle.GameObject);
        yield return Press(handle, () =>
        {
            footer.In();
            DestroyDummy();
        });
        yield return FadeInAndOut();
        yield return Press(view.CreateButton(footer.GetButtonObject(Footer.ButtonType.Home)));
    }
}

/// <summary>Has the player pick the drawn style and confirm it.</summary>
public sealed class TutorialPartyStyleSequence : TutorialSequenceBase
{
    /// <summary>The list's cell to pick; the script waits until the list has made it.</summary>
    public GameObject? ThumbnailButton { get; set; }
    public Action? ThumbnailAction { get; set; }
    public GameObject DecideButton { get; set; } = null!;

    protected override IEnumerator Sequence()
    {
        yield return Engine.Wait.Until(() => ThumbnailButton != null);
        var thumbnail = view.CreateDummy(ThumbnailButton!).GetInChildren<ThumbnailBase>()!;
        thumbnail.EnableButton(true);
        yield return Press(thumbnail.Need<StandardButton>(), ThumbnailAction + DestroyDummy);
        yield return FadeInAndOut();
        yield return PressInPlaceOf(DecideButton);
    }
}
