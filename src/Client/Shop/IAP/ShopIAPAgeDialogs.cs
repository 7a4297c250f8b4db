/*
 * Collects the player's year and month of birth in up to three dialogs and saves them through a
 * callback handed from one to the next. The verification dialog checks the entry; below the upper
 * age limit it first opens the minor dialog, which returns whether a guardian has agreed. The
 * confirmation dialog then shows the date and either saves it or leads back to a fresh
 * verification dialog. Nothing is saved before that last step, so leaving earlier has no effect on
 * the stored data.
 */
using System.Globalization;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Asks for the year and month of birth before the first purchase for money.</summary>
[DialogManifest("Shop/ShopIAP/ShopIAPAgeVerificationDialog")]
public sealed class ShopIAPAgeVerificationDialog : DialogBase<ShopIAPAgeVerificationDialog, ShopIAPAgeVerificationDialog.Argument>
{
    /// <summary>
    /// SaveBirthDataFunc receives the date as text, such as "1990/04/01", and is called only by the
    /// confirmation dialog.
    /// </summary>
    public sealed record Argument(Func<string, bool> SaveBirthDataFunc);

    [Inject]
    DialogManager dialogManager = null!;

    public InputField yearInputField = null!,
        monthInputField = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopIAPAgeVerificationDialog>("年齢確認", d =>
            [
                Label.Body("年齢によって、ひと月に購入できる金額が\n決まっています。\n生まれた年と月を入力してください。"),
                Stack.Row(
                    Theme.Gap,
                    Label.Heading("西暦").Fitted(),
                    d.yearInputField = Digits("2000", 4).Wide(150),
                    Label.Heading("年").Fitted(),
                    d.monthInputField = Digits("4", 2).Wide(100),
                    Label.Heading("月").Fitted()
                ),
                Limits(),
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "決定", "やめる"),
            ]
        );

    /// <summary>
    /// DigitsOnly does not make an entry valid: an empty field or month 13 is left for
    /// CheckCorrectBirth to reject.
    /// </summary>
    static InputField Digits(string example, int limit)
    {
        var field = Fields.Line("例 " + example, limit);
        field.DigitsOnly = true;
        return field;
    }

    /// <summary>
    /// Shared with the minor dialog, so both show the same limits. The last two rows use the same
    /// age, once as "under" and once as "from", which leaves no gap between them.
    /// </summary>
    internal static Image Limits() =>
        Frame.Inset(
            Limit($"{ShopConstant.FIRST_PAID_AGE_LIMIT}歳未満", $"月 {ShopConstant.FIRST_MONTHLY_PAID_REAL_MONEY_LIMIT.Grouped()}円まで"),
            Limit($"{ShopConstant.SECOND_PAID_AGE_LIMIT}歳未満", $"月 {ShopConstant.SECOND_MONTHLY_PAID_REAL_MONEY_LIMIT.Grouped()}円まで"),
            Limit($"{ShopConstant.SECOND_PAID_AGE_LIMIT}歳以上", "上限なし")
        );

    static RowLayout Limit(string age, string limit) =>
        Stack.Shared(0, Label.Remark(age), Label.Heading(limit).Aligned(TextAlignment.MiddleRight));

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        // Each opening starts with empty fields, also when the player returns from the
        // confirmation dialog.
        yearInputField.Value = monthInputField.Value = "";
        confirmButton.OnClick(Confirm);
        closeButton.OnClick(Close);
    }

    /// <summary>The first day of the entered month; null unless that lies between 1900 and now.</summary>
    public static DateTime? CheckCorrectBirth(string yearText, string monthText, DateTime now) =>
        int.TryParse(yearText, NumberStyles.None, null, out int year)
        && int.TryParse(monthText, NumberStyles.None, null, out int month)
        && year >= ShopConstant.BIRTH_YEAR_LIMIT
        && year <= now.Year
        && month is >= 1 and <= 12
        && new DateTime(year, month, 1) is var birth
        && birth <= now
            ? birth
            : null;

    /// <summary>
    /// Evaluated anew at each read, from the present text and time. On 15 March 2024, "2024" and
    /// "3" give 1 March 2024, while "4" gives null because 1 April is still to come. The month's
    /// range is tested before the DateTime is built, since its constructor throws for month 13.
    /// </summary>
    DateTime? EnteredBirth => CheckCorrectBirth(yearInputField.Value, monthInputField.Value, TimeManager.Now);

    /// <summary>
    /// An invalid entry only opens a message and leaves this dialog open for correction. A valid
    /// one goes straight to confirmation from SECOND_PAID_AGE_LIMIT upwards, and through the
    /// guardian question below it. The age is worked out from the first day of the month, as the
    /// day of birth is not asked.
    /// </summary>
    void Confirm()
    {
        yearInputField.Unfocus();
        monthInputField.Unfocus();
        if (EnteredBirth is not { } birth)
            dialogManager.OpenDialogByMaster("Shop_Profile_Ng");
        else if (IAPAction.GetAge(birth) >= ShopConstant.SECOND_PAID_AGE_LIMIT)
            OpenConfrimationDialog(birth);
        else
            dialogManager
                .OpenDialogAsObservable<ShopIAPAgeMinorDialog, Unit, bool>(Unit.Default)
                .Subscribe(isAgreed =>
                {
                    // This dialog is still open beneath the question, so the fields are read again
                    // and must give the same date that was judged a minor's. A changed or now
                    // invalid entry is refused whatever the answer was; an unchanged one with a
                    // "no" simply returns to the fields.
                    if (EnteredBirth != birth)
                        dialogManager.OpenDialogByMaster("Shop_Profile_Ng");
                    else if (isAgreed)
                        OpenConfrimationDialog(birth);
                })
                .AddTo(UntilClosed);
    }

    /// <summary>
    /// Both paths of Confirm end here. The callback travels on in the argument because this dialog
    /// closes and cannot save later.
    /// </summary>
    void OpenConfrimationDialog(DateTime birth)
    {
        dialogManager.OpenDialog<ShopIAPAgeConfirmationDialog, ShopIAPAgeConfirmationDialog.Argument>(
            new(birth.Year, birth.Month, Arg.SaveBirthDataFunc)
        );
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(static _ => true));
}

/// <summary>Asks a minor whether a guardian has agreed.</summary>
[DialogManifest("Shop/ShopIAP/ShopIAPAgeMinorDialog")]
public sealed class ShopIAPAgeMinorDialog : DialogBase<ShopIAPAgeMinorDialog, Unit, bool>
{
    public StandardButton agreeButton = null!,
        cancelButton = null!;

    /// <summary>
    /// The title spells out the age of 20, while Confirm decides by SECOND_PAID_AGE_LIMIT whether
    /// to open this dialog. Change the two together.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopIAPAgeMinorDialog>("20歳未満の方へ", d =>
            [
                Label.Body("ジュエルの購入には、保護者の同意が必要です。\n保護者の同意を得ていますか？"),
                ShopIAPAgeVerificationDialog.Limits(),
                Buttons.YesNo(out d.agreeButton, out d.cancelButton, "同意を得た", "戻る"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogStart()
    {
        // The value given to Close is what the verification dialog's subscription receives as
        // isAgreed.
        agreeButton.OnClick(() => Close(true));
        cancelButton.OnClick(() => Close(false));
    }
}

/// <summary>Shows the entered birth date once more, and saves it.</summary>
[DialogManifest("Shop/ShopIAP/ShopIAPAgeConfirmationDialog")]
public sealed class ShopIAPAgeConfirmationDialog : DialogBase<ShopIAPAgeConfirmationDialog, ShopIAPAgeConfirmationDialog.Argument>
{
    public sealed record Argument(int InputYear, int InputMonth, Func<string, bool> SaveBirthDataFunc);

    [Inject]
    DialogManager dialogManager = null!;

    public RichTextFormat confirmText = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopIAPAgeConfirmationDialog>("年齢確認", d =>
            [
                Frame.Inset(d.confirmText = Label.Name().Centered().Formatted("{0}年{1}月生まれ")),
                Label.Body("この内容で登録しますか？"),
                Label.Notice("あとから変えることはできません。", Theme.Loss),
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "登録する", "入力し直す"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        confirmText.SetStrings($"{argument.InputYear}", $"{argument.InputMonth:00}");
        confirmButton.OnClick(() =>
        {
            // The day is fixed at 01, and the month is padded to two digits: year 1990 and month 4
            // are saved as "1990/04/01".
            argument.SaveBirthDataFunc($"{argument.InputYear}/{argument.InputMonth:00}/01");
            dialogManager.OpenDialogByMaster("Shop_Profile_Complete");
            Close();
        });
        closeButton.OnClick(() =>
        {
            // Hands on the same callback, so the second round can still save. The year and month
            // are not passed back and must be typed again.
            dialogManager.OpenDialog<ShopIAPAgeVerificationDialog, ShopIAPAgeVerificationDialog.Argument>(new(argument.SaveBirthDataFunc));
            Close();
        });
    }

    /// <summary>
    /// Opens with April 1990 and a callback that stores nothing.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(1990, 4, static _ => true));
}
