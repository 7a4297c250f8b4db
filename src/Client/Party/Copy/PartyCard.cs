/*
 * Builds and fills a row that displays one party. Build creates the button, the texts and two
 * empty containers and stores them in the component's fields; Initialize then fills them, and can
 * be called again for another party.
 */
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>A whole party in one row: its name, its members and its formation.</summary>
public sealed class PartyCard : Component
{
    const float PICTURE = 96,
        GAP = 2;

    [Inject]
    StyleThumbnailFactory styleThumbnailFactory = null!;

    [Inject]
    FormationThumbnailFactory formationThumbnailFactory = null!;

    public Text partyName = null!,
        partyNumber = null!;
    public RectTransform membersTransform = null!,
        formationTransform = null!;
    public StandardButton touchArea = null!;

    public static PartyCard Build()
    {
        var content = Stack.Column(Theme.NarrowGap).Filling(8, 0, 8, 6);
        // 96 for the pictures plus 62 for the title row, gap and padding makes 158.
        var button = Buttons.Row(content).High(PICTURE + 62).Named(nameof(PartyCard));
        var c = button.GameObject.Add<PartyCard>();
        c.touchArea = button;
        // The column takes its size from the button that it fills, not from its content.
        content.Need<SizeFitter>().Enabled = false;
        content.With(
            Stack
                .Row(Theme.Gap, c.partyNumber = Label.Small().Fitted(), c.partyName = Label.Heading().Typed().Growing())
                .Padded(Theme.Gap, 0),
            Stack.Row(
                GAP,
                c.membersTransform = Stack.Across(GAP).Sized((PICTURE + GAP) * PartyConstant.PARTY_MEMBER_COUNT, PICTURE).Rect,
                c.formationTransform = Stack.Free("Formation").Sized(PICTURE, PICTURE)
            )
        );
        return c;
    }

    /// <param name="onClick">None: the card takes no touches.</param>
    public void Initialize(Party party, Action? onClick = null)
    {
        partyName.Value = party.Name;
        // Pads to two digits: party 3 reads "PARTY 03".
        partyNumber.Value = $"PARTY {party.PartyNumber:D2}";
        // The same card is filled again whenever its dialog is prepared, so old thumbnails must go
        // first or they would pile up.
        membersTransform.DestroyChildren();
        formationTransform.DestroyChildren();
        styleThumbnailFactory.Initialize(Thumbnails.I.StyleThumbnail96x96);
        formationThumbnailFactory.Initialize(Thumbnails.I.FormationThumbnail128x128);
        foreach (var member in party.Members)
            styleThumbnailFactory.CreateWithPlayerData(member.StyledCharacter.Style.PlayerStyle, membersTransform);
        // 128 scaled by 0.75 is 96, the size of PICTURE. The party must have a formation, though
        // the factory may return no thumbnail.
        formationThumbnailFactory.CreateWithPlayerData(party.Formation!.PlayerFormation, formationTransform)?.SetScale(0.75f, 0.75f, 1);
        touchArea.Need<Graphic>().IsTarget = onClick != null;
        if (onClick != null)
            touchArea.OnClick(onClick);
    }
}
