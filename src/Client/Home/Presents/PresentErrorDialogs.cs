/*
 * Explains why presents could not be received, with one dialog for equipment, one for stamina and
 * one for several presents. Each builds its layout in a template method, sets what varies in
 * DialogPrepare and connects its buttons in DialogStart. The equipment dialog returns a NextAction
 * to whoever opened it, and the other two only close.
 */
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Equipment had no room in the bag. Answers with the way in which the player wants to make some.</summary>
[DialogManifest("Home/Present/PresentEquipmentErrorDialog")]
public sealed class PresentEquipmentErrorDialog : DialogBase<PresentEquipmentErrorDialog, Unit, PresentEquipmentErrorDialog.NextAction>
{
    /// <summary>
    /// The answer passed to Close. NONE means that the player only closed the dialog, so the opener
    /// has nothing to do.
    /// </summary>
    public enum NextAction
    {
        NONE = 0,
        GO_SMITH = 1,
        OPEN_EXTENSION = 2,
    }

    public StandardButton goSmithButton = null!,
        openExtendButton = null!,
        closeButton = null!;
    public Text smithLockedText = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PresentEquipmentErrorDialog>("受け取り上限", d =>
            [
                Label.Body("装備品の所持枠がいっぱいです。\n鍛冶屋で整理するか、所持枠を広げてください。"),
                Stack.Shared(
                    Theme.Gap,
                    d.goSmithButton = Hall.Button(Skin.Smith, "鍛冶屋へ", "強化・売却する"),
                    d.openExtendButton = Hall.Button(Skin.Equipment, "枠を拡張", "ジュエルを使う")
                ),
                d.smithLockedText = Label.Notice("鍛冶屋は、クエストを進めると解放されます。"),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    /// <summary>
    /// A tap outside does nothing, so the player leaves through one of the three buttons and each
    /// of them gives an answer.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        // The smithy can be chosen only once it is unlocked. The notice below is the exact
        // opposite of the button's state, so a disabled button comes with its reason.
        goSmithButton.Interactable = PlayerSetting.I.UnlockSetting.BlacksmithStrengthenUnlocked;
        smithLockedText.GameObject.SetActive(!goSmithButton.Interactable);
    }

    protected override void DialogStart()
    {
        goSmithButton.OnClick(() => Close(NextAction.GO_SMITH));
        openExtendButton.OnClick(() => Close(NextAction.OPEN_EXTENSION));
        closeButton.OnClick(() => Close(NextAction.NONE));
    }
}

/// <summary>Stamina would have passed its cap.</summary>
[DialogManifest("Home/Present/PresentStaminaErrorDialog")]
public sealed class PresentStaminaErrorDialog : DialogBase<PresentStaminaErrorDialog>
{
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PresentStaminaErrorDialog>("受け取り上限", d =>
            [
                Stack.Row(0, Skin.Stamina.Make().Sized(84, 84)),
                Label.Body("スタミナが上限を超えるため受け取れません。\nスタミナを使ってから受け取ってください。"),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart() => closeButton.OnClick(Close);
}

/// <summary>Several presents of mixed kinds had no room.</summary>
[DialogManifest("Home/Present/PresentCommonErrorDialog")]
public sealed class PresentCommonErrorDialog : DialogBase<PresentCommonErrorDialog, PresentCommonErrorDialog.Argument>
{
    /// <summary>
    /// The number of presents that stayed behind. It is shown as given and also picks the ending of
    /// the notice.
    /// </summary>
    public sealed record Argument(int count);

    public RichTextFormat noticeText = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PresentCommonErrorDialog>("受け取り上限", d =>
            [
                Stack.Row(0, Skin.Gift.Make().Sized(84, 84)),
                d.noticeText = Label.Body().Formatted("所持上限を超えるため、\n{0}{1}のプレゼントを受け取れませんでした。"),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// One receive-all request carries at most PRESENT_BOX_ALL_GET_MAX_COUNT presents, so a count
    /// equal to that limit may leave out others that were not even tried, and the notice says "件以上"
    /// (or more). A smaller count is exact: 3 gives "3件".
    /// </summary>
    protected override void DialogPrepare(Argument argument) =>
        noticeText.SetStrings($"{argument.count}", argument.count == HomeConstant.PRESENT_BOX_ALL_GET_MAX_COUNT ? "件以上" : "件");

    protected override void DialogStart() => closeButton.OnClick(Close);

    /// <summary>
    /// Opens the dialog with a sample count of 12.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(12));
}
