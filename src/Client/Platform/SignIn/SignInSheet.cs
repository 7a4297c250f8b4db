/*
 * Stacks a button for each account, one to add an account while there is room, and below them a
 * notice, a cancel button and one that answers with a fixed invalid credential. A tap closes the
 * sheet through the base class, which then runs that button's answer. The back key answers null,
 * as cancelling does.
 */
namespace Orvane.SignIn;

/// <summary>The window in which the player chooses an outside account, or adds one.</summary>
public sealed class SignInSheet : OutsideSheet
{
    const string INVALID_CREDENTIAL = "not-issued-by-the-service";
    const float FIRST_ROW = 206,
        ROW = BUTTON_HEIGHT + 12;

    /// <param name="onAnswer">Gets the credential, or null when the player cancels.</param>
    public static void Show(OutsideAccounts accounts, Action<string?> onAnswer)
    {
        var all = accounts.All;
        // One account and the add row give 206 + 100 * 2 + 12 = 418. The last buttons end at foot
        // + 212, so 252 leaves the margin of 40.
        float foot = FIRST_ROW + ROW * (all.Count + (accounts.CanAdd ? 1 : 0)) + 12;
        var sheet = Open<SignInSheet>("おためしサインイン", accounts.ServiceName, foot + 252, () => onAnswer(null));
        sheet.Write("アカウントを選んでください", 104, 48, 32, ink);
        sheet.Write("オルヴェインに、選んだアカウントの ID を知らせます。", 152, 34, 21, faint);

        float y = FIRST_ROW;
        foreach (var (index, account) in all.Index())
        {
            string caption = account == accounts.SignedIn ? $"{account}（サインイン中）" : account;
            sheet.AddButton($"account{index + 1}Button", caption, MARGIN, y, INNER, () => onAnswer(accounts.SignIn(account)), isMain: true);
            y += ROW;
        }
        if (accounts.CanAdd)
            sheet.AddButton("addAccountButton", "＋ 新しいアカウントを作る", MARGIN, y, INNER, () =>
                onAnswer(accounts.SignIn(accounts.Add()))
            );

        sheet.AddNotice("これは練習用のサインインです。\n実際のサービスにはつながりません。", foot);
        sheet.AddButton("signInCancelButton", "キャンセル", MARGIN, foot + 124, HALF, () => onAnswer(null));
        // This goes past accounts.SignIn, so the account stored as signed in stays as it was.
        sheet.AddButton("invalidCredentialButton", "認証の失敗を試す", RIGHT_HALF, foot + 124, HALF, () => onAnswer(INVALID_CREDENTIAL));
    }
}
