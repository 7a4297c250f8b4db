/*
 * Offers the other parties as sources for overwriting the current one. A tap on a card opens the
 * confirmation; agreement copies the source into the current party and shows a message, whose
 * button closes the dialog with true. The cards are built once, in a fixed number, and each
 * DialogPrepare fills or hides them.
 */
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>Overwrites the present party with another one. Answers whether it was done.</summary>
[DialogManifest("Party/PartyCopyDialog")]
public sealed class PartyCopyDialog : DialogBase<PartyCopyDialog, PartyCopyDialog.Argument, bool>
{
    public sealed class Argument
    {
        /// <summary>
        /// Changed in place when the player agrees, so the caller's object holds the result.
        /// </summary>
        public Party CurrentParty = null!;
        public List<Party> OriginalPartyList = [];
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    Flux.PartyStore partyStore = null!;

    public PartyCard currentParty = null!;
    /// <summary>
    /// Filled by Card while Build runs; card i shows entry i of OriginalPartyList.
    /// </summary>
    public List<PartyCard> originals = [];
    public ScrollRect list = null!;
    public StandardButton closeButton = null!;

    readonly SerialDisposable confirming = new();

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PartyCopyDialog>(
            "パーティコピー",
            d =>
                [
                    d.currentParty = PartyCard.Build(),
                    Label.Body("どのパーティの内容で上書きしますか？"),
                    d.list = Scroll.Down(560, [.. Enumerable.Range(1, PartyConstant.MAX_PARTY_COUNT - 1).Select(_ => Card(d))]),
                    d.closeButton = Buttons.Plain("閉じる").Named("CloseButton"),
                ],
            width: 700
        );

    /// <summary>
    /// Registers the card and returns it for the layout. Build calls this once less than
    /// MAX_PARTY_COUNT, since the current party is no source for itself.
    /// </summary>
    static UiPart Card(PartyCopyDialog dialog)
    {
        dialog.originals.Add(PartyCard.Build());
        return dialog.originals[^1];
    }

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        currentParty.Initialize(argument.CurrentParty);
        for (int i = 0; i < originals.Count; i++)
        {
            // With nine cards and four parties, cards 0 to 3 are filled and 4 to 8 hidden.
            bool isThere = i < argument.OriginalPartyList.Count;
            originals[i].GameObject.SetActive(isThere);
            if (!isThere)
                continue;
            // A local of its own for each round, so that every card's action keeps its own party.
            var original = argument.OriginalPartyList[i];
            originals[i].Initialize(original, () => Confirm(argument.CurrentParty, original));
        }
        list.VerticalPosition = CommonConstant.DIALOG_SCROLL_TOP;
    }

    protected override void DialogStart() => closeButton.OnClick(() => Close(false));

    /// <summary>
    /// A refusal is filtered out, which leaves this dialog open for another choice.
    /// </summary>
    void Confirm(Party current, Party original) =>
        confirming.Disposable = dialogManager
            .OpenDialogAsObservable<PartyCopyConfirmDialog, PartyCopyConfirmDialog.Argument, bool>(
                new() { BeforeParty = current, AfterParty = original }
            )
            .Where(static isAgreed => isAgreed)
            .Subscribe(_ =>
            {
                // Makes on the real party the copy that the confirmation only previewed.
                current.Copy(original);
                dialogManager.OpenMessage("", $"{current.Name}を上書きしました。", "OK", () => Close(true));
            });

    protected override void OnClosed()
    {
        base.OnClosed();
        // Drops a confirmation that is still pending, so that agreeing later cannot change the
        // party.
        confirming.Disposable = null;
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { CurrentParty = partyStore.PartyList![0], OriginalPartyList = partyStore.PartyList[1..] });
}
