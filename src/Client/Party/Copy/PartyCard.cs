using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>A whole party in one row: its name, its members and its formation.</summary>
public sealed class PartyCard : Component
{
    const float WIDTH = 612,
        HEIGHT = 154,
        PICTURE = 96;

    [Inject]
    StyleThumbnailFactory styleThumbnailFactory = null!;

    [Inject]
    FormationThumbnailFactory formationThumbnailFactory = null!;

    public Text partyName = null!,
        partyNumber = null!;
    public RectTransform membersTransform = null!,
        formationTransform = null!;
    public StandardButton touchArea = null!;

    /// <param name="onClick">None: the card only shows.</param>
    public void Initialize(Party party, Action? onClick = null)
    {
        partyName.Value = party.Name;
        partyNumber.Value = $"PARTY {party.PartyNumber:D2}";
        membersTransform.Clear();
        formationTransform.Clear();
        styleThumbnailFactory.Initialize(Thumbnails.I.StyleThumbnail96x96);
        formationThumbnailFactory.Initialize(Thumbnails.I.FormationThumbnail128x128);
        foreach (var member in party.Members)
            styleThumbnailFactory.CreateWithPlayerData(member.StyledCharacter.Style.PlayerStyle, membersTransform);
        formationThumbnailFactory.CreateWithPlayerData(party.Formation!.PlayerFormation, formationTransform)?.SetScale(0.75f, 0.75f, 1);
        touchArea.Get<Graphic>()!.IsTarget = onClick != null;
        if (onClick != null)
            touchArea.OnClick(onClick);
    }

    public static PartyCard Build()
    {
        var members = Stack.Row(3).Sized(PICTURE * 5 + 12, PICTURE).At(0, 0, 8, 10);
        var formation = Stack.Free("Formation").Sized(PICTURE, PICTURE).At(1, 0, -6, 10);
        var number = Label.Of(Theme.Remark with { Size = 19 }).Sized(120, 30).At(0, 1, 16, -8);
        var name = Label.Of(Theme.Heading).Typed().Sized(420, 34).At(0, 1, 140, -6);
        var button = Buttons
            .Make(Skin.Row, Skin.RowPressed, null, 4, number, name, members, formation)
            .Sized(WIDTH, HEIGHT)
            .Named(nameof(PartyCard));
        var card = button.GameObject.Add<PartyCard>();
        (card.partyName, card.partyNumber, card.membersTransform, card.formationTransform, card.touchArea) = (
            name,
            number,
            members.Rect,
            formation,
            button
        );
        return card;
    }
}
