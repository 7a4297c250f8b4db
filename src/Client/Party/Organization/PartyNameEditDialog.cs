/*
 * Lets the player type a party name and closes with it once it is accepted. The OK button and the
 * input's Entered both lead to Confirm, which starts ValidatePartyName as a coroutine. That checks
 * the length on the spot, then asks through PartyAction and waits for the answer on a subject of
 * PartyStore. A fault opens a message and leaves this dialog open, while success closes it with
 * the new name. Saving the name is left to the caller.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Party;

/// <summary>Asks for a party's new name. Stays open until the name passes the length and word checks, or is cancelled.</summary>
[DialogManifest("Party/PartyNameEditDialog")]
public sealed class PartyNameEditDialog : DialogBase<PartyNameEditDialog, PartyNameEditDialog.Argument, PartyNameEditDialog.ReturnValue?>
{
    const int LONGEST = Model.TextLimits.PARTY_NAME;

    public sealed class Argument
    {
        public string Name = "";
        public PartyStore PartyStore = null!;
        public PartyAction PartyAction = null!;
    }

    public sealed class ReturnValue
    {
        public bool IsChanged;
        public string? Name;
    }

    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>
    /// This store and the action below serve only PrepareArgumentForDebug. The check itself uses
    /// the ones in Arg.
    /// </summary>
    [Inject]
    PartyStore partyStore = null!;

    [Inject]
    PartyAction partyAction = null!;

    public InputField input = null!;
    public StandardButton okButton = null!,
        cancelButton = null!;

    TaskHandle? check;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PartyNameEditDialog>("パーティ名変更", d =>
            [
                Fields.Rules(LONGEST),
                d.input = Fields.OnlyLine("パーティ名"),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "決定", "やめる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void OnCreated()
    {
        base.OnCreated();
        input.Filter = Fields.WithoutEmoji;
    }

    protected override void DialogPrepare(Argument argument) => input.Value = argument.Name;

    protected override void DialogStart()
    {
        // Cancelling returns IsChanged false and no name, which the caller takes as nothing to do.
        cancelButton.OnClick(() => Close(new ReturnValue()));
        okButton.OnClick(Confirm);
        input.Entered = Confirm;
    }

    void Confirm()
    {
        // A second press while an answer is awaited drops the earlier check, so only the latest
        // text can close the dialog.
        check?.Dispose();
        check = RunTied(ValidatePartyName(input.Value));
    }

    IEnumerator ValidatePartyName(string name)
    {
        // A name of exactly LONGEST characters passes. The word check is not asked for when the
        // length is already wrong.
        string? fault = name.Length switch
        {
            0 => "パーティ名を入力してください。",
            > LONGEST => $"最大文字数を超えています。\n{LONGEST}文字以内で入力し直してください。",
            _ => null,
        };
        if (fault == null)
        {
            bool? isDecent = null;
            // The subscription must stand before the question is sent, or a quick answer would be
            // missed. Null means no answer yet, which is why a plain bool would not do.
            using var answer = Arg.PartyStore.ValidatePartyNameSubject.Take(1).Subscribe(accepted => isDecent = accepted);
            Arg.PartyAction.ValidatePartyName(name);
            yield return Wait.Until(() => isDecent != null);
            if (isDecent == true)
            {
                Close(new ReturnValue { IsChanged = true, Name = name });
                yield break;
            }
            fault = "不適切な文字が含まれています。";
        }
        dialogManager.OpenMessage("エラー", fault, "OK");
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Name = partyStore.CurrentParty!.Name,
                PartyStore = partyStore,
                PartyAction = partyAction,
            }
        );
}
