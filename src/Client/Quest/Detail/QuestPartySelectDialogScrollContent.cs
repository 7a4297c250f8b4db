/*
 * Shows the members of one party side by side, each as a dot figure or a picture. The page creates
 * its slots once and reuses them: Initialize empties each slot and stores its new member, and
 * SwitchDisplay then makes the look that is wanted. A look is kept after its first showing, so
 * switching back and forth only toggles visibility until the slot is cleared.
 */
using System.Numerics;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Party;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>One party in the quest's dialog.</summary>
public sealed class QuestPartySelectDialogScrollContent : Component
{
    const int MEMBERS = 5;

    [Inject]
    DialogManager dialogManager = null!;

    public QuestSelectPartyCharacter[] memberCharacter = [];

    internal static QuestPartySelectDialogScrollContent Build(float width)
    {
        var page = Stack
            .Free("Party", Skin.Inset.Make().Filling(2, 2, 2, 2))
            .Sized(width, 184)
            .GameObject.Add<QuestPartySelectDialogScrollContent>();
        // Integer division makes the middle slot the origin: for i from 0 to 4 the offsets are -2,
        // -1, 0, 1 and 2 steps. This centres the row only for an odd number of members.
        float step = (width - Theme.Gap) / MEMBERS;
        page.memberCharacter =
        [
            .. Enumerable
                .Range(0, MEMBERS)
                .Select(i => QuestSelectPartyCharacter.Build().At(Pin.Center, (i - MEMBERS / 2) * step).Named($"Member{i}")),
        ];
        return page.With([.. page.memberCharacter]);
    }

    public void Initialize(Model.Party party, int areaId)
    {
        foreach (var (index, slot) in memberCharacter.Index())
        {
            // Comes before the check for a member, so that a smaller party leaves no one from the
            // previous party in its last slots.
            slot.Clear();
            if (party.Members.ElementAtOrDefault(index) is not { } member)
                continue;
            // A tap opens the dialog on the whole party, starting from this slot's index.
            slot.SetUp(member, () => PartyMemberDialog.Open(dialogManager, party.Members, index));
            slot.ability.Initialize(QuestUtil.GetStyleEventAbilities(areaId, member.StyleId));
        }
    }

    /// <summary>
    /// Has to follow Initialize, which only stores the members: until this call the slots show
    /// neither figure nor picture.
    /// </summary>
    public void SwitchDisplay(bool isDot)
    {
        foreach (var slot in memberCharacter)
            slot.SwitchDisplay(isDot);
    }
}

/// <summary>A member of the party, as a dot figure or as the style's picture.</summary>
public sealed class QuestSelectPartyCharacter : Component
{
    const float PICTURE_SCALE = 0.88f;

    [Inject]
    DotStyleThumbnailFactory dotFactory = null!;

    [Inject]
    Cells cells = null!;

    public RectTransform dotCharacter = null!,
        styleThumbnail = null!;
    public StyleEventAbilityUI ability = null!;

    (Model.Api.StyleDetail Style, Action OnTap)? member;
    /// <summary>
    /// Null means not made yet. SwitchDisplay relies on this to create each look once, and Clear
    /// resets it.
    /// </summary>
    ThumbnailBase? dot,
        picture;

    internal static QuestSelectPartyCharacter Build()
    {
        var slot = Stack.Free("Member").Sized(120, 176).GameObject.Add<QuestSelectPartyCharacter>();
        slot.With(
            slot.dotCharacter = Stack.Free("Dot").At(Pin.Center, 0, 10),
            slot.styleThumbnail = Stack.Free("Picture").At(Pin.Center, 0, -28),
            slot.ability = StyleEventAbilityUI.Build().At(Pin.Top, 0, 4)
        );
        slot.styleThumbnail.LocalScale = new Vector3(PICTURE_SCALE);
        return slot;
    }

    /// <summary>
    /// Creates nothing visible. A slot that already has looks must be cleared first, or
    /// SwitchDisplay would keep showing the old member's.
    /// </summary>
    public void SetUp(EquippedStyle equippedStyle, Action tapAction) =>
        member = (equippedStyle.StyledCharacter.Style.PlayerStyle, tapAction);

    /// <summary>Each of the two looks is made when it is first shown.</summary>
    public void SwitchDisplay(bool isDot)
    {
        // Set even for an empty slot, so both holders always agree with the chosen look.
        dotCharacter.GameObject.SetActive(isDot);
        styleThumbnail.GameObject.SetActive(!isDot);
        if (member is not var (style, tapAction))
            return;
        if (isDot && dot == null)
        {
            dotFactory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.ReadyFinish);
            dot = dotFactory.CreateWithPlayerData(style, dotCharacter);
            dot?.OnClick(tapAction);
        }
        else if (!isDot && picture == null)
        {
            var cell = cells.Style(style);
            // The sign of an event ability stands above the picture.
            cell.Root.Need<LabeledThumbnail>().CloseUp();
            styleThumbnail.With(cell);
            picture = cell.Thumbnail;
            picture.OnClick(tapAction);
        }
    }

    public void Clear()
    {
        member = null;
        // The references must go together with the children destroyed below; otherwise
        // SwitchDisplay would take the old looks as made and leave the next member without one.
        dot = picture = null;
        dotCharacter.DestroyChildren();
        styleThumbnail.DestroyChildren();
        ability.Initialize([]);
    }
}
