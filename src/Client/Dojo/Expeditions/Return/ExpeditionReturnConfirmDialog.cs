using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>Asks before an early return is paid. On yes the overlay goes up at once, so that nothing is touched until the request.</summary>
public abstract class ExpeditionReturnConfirmDialog
    : DialogBase<ExpeditionReturnConfirmDialog, ExpeditionReturnConfirmDialog.Argument, ExpeditionReturnConfirmDialog.Return>
{
    public sealed record Argument(int Cost, int Possession);

    public readonly record struct Return(bool Ok, LoadingViewHandler? LoadingViewHandler);

    public RichTextFormat cost = null!;
    public Text before = null!,
        after = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    protected UiPart[] BuildContent(UiPart icon, string question, string held) =>
        [
            Stack.Row(0, icon),
            cost = Label.Body().Formatted(question),
            Frame.Inset(Row.Spending(held, out before, out after)),
            Buttons.YesNo(out yesButton, out noButton, "帰還する", "やめる"),
        ];

    protected override void DialogPrepare(Argument argument)
    {
        cost.SetStrings($"{argument.Cost}");
        before.Value = argument.Possession.Grouped();
        after.Value = (argument.Possession - argument.Cost).Grouped();
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(() => Close(new Return(Ok: true, LoadingViewManager.I.Show(LoadingType.Network))));
        noButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(20, 1200));
}

[DialogManifest("Dojo/Expedition/ExpeditionReturnJewelDialog")]
public sealed class ExpeditionReturnJewelDialog : ExpeditionReturnConfirmDialog
{
    [Template]
    static GameObject Build() =>
        Frame.Dialog<ExpeditionReturnJewelDialog>("帰還の確認", d =>
            d.BuildContent(Images.Icon(Skin.Jewel, 96), "ジュエルを{0}個使って帰還しますか？", "所持ジュエル")
        );
}

[DialogManifest("Dojo/Expedition/ExpeditionReturnTicketDialog")]
public sealed class ExpeditionReturnTicketDialog : ExpeditionReturnConfirmDialog
{
    [Template]
    static GameObject Build() =>
        Frame.Dialog<ExpeditionReturnTicketDialog>("帰還の確認", d =>
            d.BuildContent(ReturnTicketIcon.Build(110), "帰りの切符を{0}枚使って\n帰還しますか？", "帰りの切符")
        );
}
