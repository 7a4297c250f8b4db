/*
 * Asks the player to confirm a draw, in three forms that differ in what the draw costs. The
 * generic base builds the common frame and wires the two buttons; a subclass supplies the parts
 * for the cost and the stock, and writes its own numbers. Its template runs first and fills the
 * public part fields, then DialogPrepare puts the argument's values into them. The dialogs work
 * out the stock after the draw for display, and leave the draw itself to the caller's YesAction.
 */
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Gacha;

/// <summary>What the arguments of all confirmations share.</summary>
public abstract class GachaConfirmArgument
{
    public string Title = "";
    public int DrawCount;
    /// <summary>
    /// Runs when the player agrees. Null is allowed: the yes button then just closes the dialog.
    /// </summary>
    public Action? YesAction;
}

/// <summary>Asks before a draw: what it costs, and the stock before and after.</summary>
public abstract class GachaConfirmDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : GachaConfirmDialog<TDialog, TArgument>, new()
    where TArgument : GachaConfirmArgument
{
    /// <summary>
    /// Null until the template has run: Build assigns the parts while it makes them, and
    /// DialogPrepare relies on that.
    /// </summary>
    public Text titleText = null!,
        drawCountText = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// The two functions receive the dialog under construction, so that a subclass can store its
    /// own text parts in its fields while it lists them. Subclasses call this from their
    /// parameterless Build, which is a separate overload marked as the template.
    /// </summary>
    protected static GameObject Build(Func<TDialog, UiPart[]> cost, Func<TDialog, UiPart[]> stock) =>
        Frame.Dialog<TDialog>(
            "確認",
            d =>
                [
                    Stack.Column(
                        0,
                        Stack.Row(Theme.NarrowGap, cost(d)),
                        Stack.Row(Theme.NarrowGap, Words("ガチャを"), d.drawCountText = Amount(), Words("回 引きます。"))
                    ),
                    Frame.Inset(stock(d)),
                    Buttons.YesNo(out d.yesButton, out d.noButton, "引く", "やめる"),
                ],
            titled: (d, label) => d.titleText = label
        );

    protected static Text Words(string text) => Label.Heading(text).Fitted();

    /// <summary>
    /// Starts without text; DialogPrepare writes the number later.
    /// </summary>
    protected static Text Amount() => Label.Of(Theme.Proud).Fitted();

    /// <summary>
    /// Sets the colour in both cases, so red from an earlier call does not stay on a number that no
    /// longer falls. A fall from 1200 to 0 is crimson, while 3400 to 3400 keeps the ink colour.
    /// </summary>
    protected static void ShowChange(Text beforeText, Text afterText, int before, int after)
    {
        beforeText.Value = before.Grouped();
        afterText.Value = after.Grouped();
        afterText.Color = after < before ? Theme.Crimson : Theme.Ink;
    }

    /// <summary>
    /// An override has to call this, or the title, the draw count and both buttons stay unset.
    /// </summary>
    protected override void DialogPrepare(TArgument argument)
    {
        titleText.Value = argument.Title;
        drawCountText.Value = argument.DrawCount.ToString();
        noButton.OnClick(Close);
        // The action runs before Close, so this dialog is still open while it works, and an
        // exception from it would leave the dialog open.
        yesButton.OnClick(() =>
        {
            argument.YesAction?.Invoke();
            Close();
        });
    }
}

/// <summary>For draws that take free jewels first, then paid ones.</summary>
[DialogManifest("Gacha/GachaJewelConfirmDialog")]
public sealed class GachaJewelConfirmDialog : GachaConfirmDialog<GachaJewelConfirmDialog, GachaJewelConfirmDialog.Argument>
{
    public sealed class Argument : GachaConfirmArgument
    {
        /// <summary>
        /// The stock is given as two numbers, because free and paid jewels are shown in separate
        /// rows.
        /// </summary>
        public int RequiredJewels,
            CurrentPaidJewels,
            CurrentFreeJewels;
    }

    public Text usageJewelText = null!,
        beforePaidJewelsText = null!,
        afterPaidJewelsText = null!,
        beforeFreeJewelsText = null!,
        afterFreeJewelsText = null!;

    /// <summary>
    /// The out arguments write straight into the dialog's fields, which ties each row to the texts
    /// that DialogPrepare fills.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Build(
            d => [Skin.Jewel.Make(), Words("ジュエルを"), d.usageJewelText = Amount(), Words("個 使って")],
            d =>
                [
                    Row.BeforeAfter("無償ジュエル", out d.beforeFreeJewelsText, out d.afterFreeJewelsText),
                    Row.BeforeAfter("有償ジュエル", out d.beforePaidJewelsText, out d.afterPaidJewelsText),
                ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        // Spend returns what is left of both kinds, not what was taken. With 1200 free, 3400 paid
        // and a cost of 2500, the free jewels go first and leave 0; the other 1300 come from the
        // paid ones and leave 2100.
        var (free, paid) = JewelFormula.Spend(argument.CurrentFreeJewels, argument.CurrentPaidJewels, argument.RequiredJewels);
        usageJewelText.Value = argument.RequiredJewels.Grouped();
        ShowChange(beforeFreeJewelsText, afterFreeJewelsText, argument.CurrentFreeJewels, free);
        ShowChange(beforePaidJewelsText, afterPaidJewelsText, argument.CurrentPaidJewels, paid);
    }

    /// <summary>
    /// The sample cost is above the free stock, so that both rows show a change.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Title = "10回ガチャ",
                DrawCount = 10,
                RequiredJewels = 2500,
                CurrentFreeJewels = 1200,
                CurrentPaidJewels = 3400,
            }
        );
}

/// <summary>For draws that take paid jewels only.</summary>
[DialogManifest("Gacha/GachaPaidJewelConfirmDialog")]
public sealed class GachaPaidJewelConfirmDialog : GachaConfirmDialog<GachaPaidJewelConfirmDialog, GachaPaidJewelConfirmDialog.Argument>
{
    public sealed class Argument : GachaConfirmArgument
    {
        /// <summary>
        /// The paid stock alone; free jewels play no part in this dialog.
        /// </summary>
        public int UsageJewel,
            HaveJewel;
    }

    public Text usageJewelText = null!,
        beforeHaveJewelText = null!,
        afterHaveJewelText = null!;

    [Template]
    static GameObject Build() =>
        Build(
            d => [Skin.Jewel.Make(), Words("有償ジュエルを"), d.usageJewelText = Amount(), Words("個 使って")],
            d => [Row.BeforeAfter("有償ジュエル", out d.beforeHaveJewelText, out d.afterHaveJewelText)]
        );

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        usageJewelText.Value = argument.UsageJewel.Grouped();
        // The difference is not clamped, so the caller should pass a stock that covers the cost. A
        // stock of 3400 and a cost of 1500 show 3400 and 1900, the latter in crimson.
        ShowChange(beforeHaveJewelText, afterHaveJewelText, argument.HaveJewel, argument.HaveJewel - argument.UsageJewel);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Title = "10回ガチャ",
                DrawCount = 10,
                UsageJewel = 1500,
                HaveJewel = 3400,
            }
        );
}

/// <summary>For draws that take tickets.</summary>
[DialogManifest("Gacha/GachaTicketConfirmDialog")]
public sealed class GachaTicketConfirmDialog : GachaConfirmDialog<GachaTicketConfirmDialog, GachaTicketConfirmDialog.Argument>
{
    public sealed class Argument : GachaConfirmArgument
    {
        /// <summary>
        /// Selects the ticket's picture and nothing else; the counts do not depend on it.
        /// </summary>
        public int? TicketId = 0;
        public int UsageTicket,
            HaveTicket;
    }

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Text usageTicketText = null!,
        beforeHaveTicketText = null!,
        afterHaveTicketText = null!;
    /// <summary>
    /// Made as an empty image of 72 by 72; the sprite loader fills it when the dialog is prepared.
    /// </summary>
    public Image ticketImage = null!;

    [Template]
    static GameObject Build() =>
        Build(
            d => [d.ticketImage = Images.Empty(72, 72), Words("招待状を"), d.usageTicketText = Amount(), Words("枚 使って")],
            d => [Row.BeforeAfter("所持枚数", out d.beforeHaveTicketText, out d.afterHaveTicketText)]
        );

    protected override void DialogPrepare(Argument argument)
    {
        base.DialogPrepare(argument);
        usageTicketText.Value = argument.UsageTicket.ToString();
        // As with jewels, the stock is expected to cover the cost: 5 tickets less 1 show 4.
        ShowChange(beforeHaveTicketText, afterHaveTicketText, argument.HaveTicket, argument.HaveTicket - argument.UsageTicket);
        // A null id is looked up as 0, which is also the field's default.
        spriteLoader.SetTicket(ticketImage, argument.TicketId ?? 0);
    }

    /// <summary>
    /// Takes the first ticket of the master data, which must therefore be loaded and hold at least
    /// one entry.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Title = "1回ガチャ",
                DrawCount = 1,
                TicketId = Model.Master.GachaTicketContainer.Array[0].id,
                UsageTicket = 1,
                HaveTicket = 5,
            }
        );
}
