/*
 * Shows one member out of a list, with portrait, small figure, equipment and values. DialogPrepare
 * sets up the value part and the pager, then fills the dialog with the first member; later pages
 * come through InitializeContents as the pager's callback. That method ends in
 * Parameters.ChangeStyle, which calls back SwitchHighlight, so the dimming is renewed for each
 * member as well as for each toggle.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>One member of a party at a time, with its values broken down by character, style and equipment.</summary>
[DialogManifest("Party/PartyMemberDialog")]
public sealed class PartyMemberDialog : DialogBase<PartyMemberDialog, PartyMemberDialog.Argument>
{
    const float WIDTH = 700,
        INNER = WIDTH - 2 * Theme.Inside;

    public sealed class Argument
    {
        public List<EquippedStyle> List = [];
        public int Index;
    }

    [Inject]
    DotStyleThumbnailFactory dotThumbnailFactory = null!;

    /// <summary>Only for the debug argument: other views open this dialog too.</summary>
    [Inject(Optional = true)]
    PartyStore? partyStore = null;

    public StyleName styleName = null!;
    public PartyMember.ScrollRect scrollRect = null!;
    public RectTransform characterRect = null!;
    public WornPiece[] equipment = [];
    public PartyMember.Parameters parameters = null!;
    public StandardButton closeButton = null!;

    /// <summary>
    /// One disabler is shared by the thumbnails of all pieces and members, so a single flag dims
    /// the equipment together.
    /// </summary>
    readonly ThumbnailDisabler thumbnailDisabler = new();
    DotCharacterThumbnail? characterThumbnail;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PartyMemberDialog>(
            "メンバー詳細",
            d =>
            {
                // One piece for each slot, in the order of Slots: the first two form the upper row
                // and the rest the lower one.
                d.equipment = [.. PartyEquipment.Slots.Select(slot => WornPiece.Build(slot, WornPiece.LARGE))];
                var worn = Stack.Column(
                    Theme.Gap,
                    Stack.Row(Theme.Gap, [.. d.equipment[..2]]),
                    Stack.Row(Theme.Gap, [.. d.equipment[2..]])
                );
                d.characterRect = Stack.Free("Character").Sized(120, 224);
                d.scrollRect = PartyMember.ScrollRect.Build(216, 288);
                return
                [
                    Stack.Column(
                        Theme.Gap,
                        d.styleName = StyleName.Build(INNER),
                        Stack.Row(Theme.Gap, d.scrollRect, d.characterRect, worn.Growing()),
                        d.parameters = PartyMember.Parameters.Build(INNER),
                        d.closeButton = Buttons.Plain("閉じる").Named("CloseButton")
                    ),
                ];
            },
            WIDTH
        );

    /// <summary>
    /// The index counts within the given list and has to lie inside it, as InitializeContents looks
    /// the member up without a check.
    /// </summary>
    public static void Open(DialogManager dialogManager, List<EquippedStyle> members, int index) =>
        dialogManager.OpenDialog<PartyMemberDialog, Argument>(new() { List = members, Index = index });

    protected override void DialogPrepare(Argument argument)
    {
        // Has to come before InitializeContents, whose last step calls the callback that is stored
        // here.
        parameters.Initialize(SwitchHighlight);
        scrollRect.Initialize(argument.List, argument.Index, InitializeContents);
        // The pager calls back only when a scroll begins, so the first member is filled in
        // directly.
        InitializeContents(argument.Index);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    void InitializeContents(int index)
    {
        var member = Arg.List[index];
        styleName.Initialize(member.StyledCharacter.Style.MasterStyle);
        // Removes the previous member's figure, which would otherwise stay beside the new one.
        characterRect.DestroyChildren();
        dotThumbnailFactory.Initialize(Thumbnails.I.DotCharacterThumbnail192x224, ActorAction.StatusUp);
        characterThumbnail = dotThumbnailFactory.CreateWithPlayerData(member.StyledCharacter.Style.PlayerStyle, characterRect);
        foreach (var piece in equipment)
        {
            var thumbnail = piece.Show(member);
            // Ties the thumbnail to the shared disabler, through which SwitchHighlight reaches it
            // later.
            Helper.AddColorChanger(thumbnail, thumbnailDisabler);
            thumbnail.OnClick(piece.OpenDetail);
            thumbnail.OnLongPress(piece.OpenDetail);
        }
        // Stays last: it leads to SwitchHighlight, which colours the figure created above.
        // Earlier, the colour would go to the previous member's figure.
        parameters.ChangeStyle(member);
    }

    /// <summary>Dims the picture of each source that is left out of the sums.</summary>
    void SwitchHighlight(PartyMember.ParameterType type)
    {
        // No figure exists until the first member is filled in, hence the null check.
        characterThumbnail?.UICharacter.SetColor(type.HasCharacter ? Color.White : Theme.Dimmed);
        scrollRect.SetImageColor(type.HasStyle ? Color.White : Theme.Dimmed);
        // The flag is the reverse of the other two: with equipment off it becomes true.
        thumbnailDisabler.IsDisabled = !type.HasEquipment;
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        parameters.FinalizeContent();
    }

    /// <summary>
    /// Opens on the first member of the current party, as Index stays 0. It needs the store, which
    /// is optional elsewhere in the dialog.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { List = partyStore!.CurrentParty!.Members });

    sealed class ThumbnailDisabler : IDisable
    {
        public bool IsDisabled { get; set; }
    }
}
