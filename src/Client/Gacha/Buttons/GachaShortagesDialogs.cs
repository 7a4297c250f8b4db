/*
 * Tells the player that a draw cannot be paid for, with one dialog for jewels and one for tickets.
 * Both build their parts in a template and fill them from the argument in DialogPrepare. The
 * caller works out the shortage beforehand, as neither dialog looks at the stock. The jewel dialog
 * can lead on to the shop, while the ticket dialog names the ticket and can just be closed.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>Says how many jewels a draw lacks, and offers the jewel shop.</summary>
[DialogManifest("Gacha/GachaJewelShortagesDialog")]
public sealed class GachaJewelShortagesDialog : DialogBase<GachaJewelShortagesDialog, GachaJewelShortagesDialog.Argument>
{
    public sealed class Argument
    {
        public string Title = "";
        /// <summary>
        /// Decides whether the remark about paid jewels appears; the default, FREE, hides it.
        /// </summary>
        public GachaConstant.RequiredCurrency RequiredCurrency = GachaConstant.RequiredCurrency.FREE;
        /// <summary>
        /// The missing amount itself, not the price: the caller has already subtracted the stock.
        /// </summary>
        public int InsufficientCount;
    }

    [Inject]
    ShopHelper shopHelper = null!;

    public Text titleText = null!,
        insufficientCount = null!;
    /// <summary>
    /// Held as an object rather than a text, because its wording is fixed and it is just shown or
    /// hidden.
    /// </summary>
    public GameObject paidJewelTextObject = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<GachaJewelShortagesDialog>(
            "確認",
            d =>
                [
                    Label.Body("ジュエルが足りません。\nジュエルショップへ行きますか？"),
                    Frame.Inset(Row.Pair("足りないジュエル", out d.insufficientCount)),
                    d.paidJewelTextObject = Label.Remark("このガチャには有償ジュエルだけが使えます。").Centered().GameObject,
                    Buttons.YesNo(out d.yesButton, out d.noButton, "ショップへ", "やめる"),
                ],
            titled: (d, label) => d.titleText = label
        );

    protected override void DialogPrepare(Argument argument)
    {
        titleText.Value = argument.Title;
        insufficientCount.Value = argument.InsufficientCount.Grouped();
        // Set for both outcomes, so that the remark also disappears again when the dialog is
        // prepared for another currency. It matters for PAID, where a player may hold plenty of
        // free jewels and still be short.
        paidJewelTextObject.SetActive(argument.RequiredCurrency == GachaConstant.RequiredCurrency.PAID);
        noButton.OnClick(Close);
        // The shop is asked to open first and this dialog closes after it, so an exception from
        // the shop helper would leave this dialog open.
        yesButton.OnClick(() =>
        {
            shopHelper.OpenShopDialog(ShopType.Jewel, 0);
            Close();
        });
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Title = "10回ガチャ",
                RequiredCurrency = GachaConstant.RequiredCurrency.PAID,
                InsufficientCount = 150,
            }
        );
}

/// <summary>Says which tickets a draw lacks, and how many.</summary>
[DialogManifest("Gacha/GachaTicketShortagesDialog")]
public sealed class GachaTicketShortagesDialog : DialogBase<GachaTicketShortagesDialog, GachaTicketShortagesDialog.Argument>
{
    public sealed class Argument
    {
        public string Title = "";
        /// <summary>
        /// The id serves to find the ticket's name; the count is shown as it is given.
        /// </summary>
        public int GachaTicketId,
            InsufficientCount;
    }

    public Text titleText = null!,
        insufficientCount = null!;
    /// <summary>
    /// Holds a sentence with a {0} for the ticket's name, which is filled in when the dialog is
    /// prepared.
    /// </summary>
    public RichTextFormat gachaTicketNameText = null!;
    public StandardButton closeButton = null!;

    /// <summary>
    /// There is nothing to decide here, so a touch on the background may do the same as the close
    /// button.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<GachaTicketShortagesDialog>(
            "確認",
            d =>
                [
                    d.gachaTicketNameText = Label
                        .Body()
                        .Formatted("{0}が足りません。\n手に入れ方は、ガチャ詳細の\n「注意事項」にあります。"),
                    Frame.Inset(Row.Pair("足りない枚数", out d.insufficientCount)),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            titled: (d, label) => d.titleText = label
        );

    protected override void DialogPrepare(Argument argument)
    {
        titleText.Value = argument.Title;
        // An id without a master entry, or an entry without a name, falls back to the general word
        // for a ticket, so the sentence never starts with a gap.
        gachaTicketNameText.SetStrings(GachaTicketContainer.Get(argument.GachaTicketId)?.name ?? "招待状");
        insufficientCount.Value = argument.InsufficientCount.Grouped();
        closeButton.OnClick(Close, "se_cancel");
    }

    /// <summary>
    /// Needs loaded master data with at least one ticket, since it reads the first entry.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Title = "10回ガチャ",
                GachaTicketId = GachaTicketContainer.Array[0].id,
                InsufficientCount = 7,
            }
        );
}
