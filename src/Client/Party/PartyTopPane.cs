using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The ways to all that a party is made of. The present party marches on the first one.</summary>
[PaneManifest(nameof(PartyTopPane), "Party")]
public sealed class PartyTopPane : PaneBase<PartyTopPane>
{
    const float WIDTH = 660,
        STEP = 118;

    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public StandardButton partyButton = null!,
        formationButton = null!;
    public RectTransform marchRect = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_TOP;

    internal static GameObject Build() =>
        Screens.Free<PartyTopPane>(p =>
            [
                p.partyButton = Way(
                        Skin.People,
                        "パーティ編成",
                        300,
                        p.marchRect = Stack.Free("March").Sized(WIDTH, 160).At(0.5f, 0, 0, 30)
                    )
                    .At(0.5f, 1, 0, -150),
                p.formationButton = Way(Skin.Arena, "陣形一覧", 110).At(0.5f, 1, 0, -480),
            ]
        );

    static StandardButton Way(SkinPiece icon, string text, float height, params ReadOnlySpan<UiPart> content)
    {
        var way = Buttons.Make(
            Skin.PlainButton,
            Skin.PlainButtonPressed,
            null,
            5,
            icon.Make().Sized(64, 64).At(0, 1, 30, -22),
            Label.Of(Theme.Name with { Size = 34 }, text).Sized(480, 50).At(0, 1, 108, -30)
        );
        way.GetInChildren<CanvasGroup>(true)!.With(content);
        return way.Sized(WIDTH, height).Named(text);
    }

    protected override void PanePrepare()
    {
        base.PanePrepare();
        partyButton.OnClick(() => PaneManager!.ChangePane<PartyOrganizationPane>());
        formationButton.OnClick(() => PaneManager!.ChangePane<FormationListPane>());
        marchRect.Clear();
        var members = partyStore.CurrentParty!.Members;
        for (int i = 0; i < members.Count; i++)
            characterFactory
                .Show(members[i].StyledCharacter.DotId, UICharacter.Size.Large, ActorAction.WalkLeft, marchRect)
                .At(0.5f, 0, (i - 2) * STEP);
    }
}
