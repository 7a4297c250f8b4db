using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>Tells how linking, unlinking or restoring has ended.</summary>
[DialogManifest("Social/AccountLinkResultDialog")]
public sealed class AccountLinkResultDialog : DialogBase<AccountLinkResultDialog, AccountLinkResultDialog.Argument, Unit>
{
    public enum LinkResult
    {
        Linked = 0,
        Unlinked = 1,
        Error = 2,
    }

    /// <param name="overwriteMessage">Replaces the result's own body.</param>
    public readonly record struct Argument(LinkResult result, string serviceName, string? overwriteMessage);

    sealed record TextVariationSet(LinkResult result, string title, string body);

    const string SERVICE_NAME = "{$SERVICE_NAME}";

    static readonly TextVariationSet[] textVariations =
    [
        new(LinkResult.Linked, "連携完了", SERVICE_NAME + "アカウントとの\nデータ連携が完了しました。"),
        new(LinkResult.Unlinked, "連携解除", SERVICE_NAME + "アカウントとの\n連携を解除しました。"),
        new(
            LinkResult.Error,
            "連携エラー",
            SERVICE_NAME + "アカウントでの\n手続きに失敗しました。\nアカウントを確かめて、\nもう一度おためしください。"
        ),
    ];

    public StandardButton okButton = null!;
    public Text titleText = null!,
        bodyText = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<AccountLinkResultDialog>(
            "データ連携",
            d => [d.bodyText = Label.Body(), d.okButton = Buttons.Main("OK")],
            titled: (d, label) => d.titleText = label
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        okButton.OnClick(Close);
        var variation = textVariations.First(one => one.result == argument.result);
        titleText.Value = variation.title;
        bodyText.Value = (argument.overwriteMessage ?? variation.body).Replace(SERVICE_NAME, argument.serviceName);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(LinkResult.Linked, "Facebook", null));
}
