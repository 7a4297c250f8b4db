/*
 * Three dialogs about opening quest areas: a missing key, the spending of keys, and the list of
 * areas now open. Callers pass an Argument, which DialogPrepare turns into texts on the parts that
 * Build stored in the dialog's fields. The two questions run OnSubmit from the yes button and then
 * close, and also close by themselves when a new day starts. The result notice runs its action on
 * closing instead.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Says that the key of a closed area is missing, and offers the shop.</summary>
[DialogManifest("Quest/QuestUnlockItemShortageDialog")]
public sealed class QuestUnlockItemShortageDialog : QuestionDialog<QuestUnlockItemShortageDialog, QuestUnlockItemShortageDialog.Argument>
{
    public sealed class Argument
    {
        /// <summary>
        /// Left null, the yes button just closes the dialog.
        /// </summary>
        public Action? OnSubmit;
        public string itemName = "";
    }

    public RichTextFormat itemName1Text = null!,
        itemName2Text = null!;

    [Template]
    static GameObject Build() =>
        Build("鍵が足りません", "ショップへ", d =>
            [
                d.itemName1Text = Label.Body().Formatted("本日このエリアに入るには\n「{0}」が必要です。"),
                d.itemName2Text = Label.Body().Formatted("ショップで「{0}」を\n探しますか？"),
            ]
        );

    /// <summary>The area may be open now.</summary>
    protected override void OnNewDay() => Close();

    /// <summary>
    /// The one name goes into both sentences, each of which has its own {0}.
    /// </summary>
    protected override void DialogPrepare(Argument argument)
    {
        itemName1Text.SetStrings(argument.itemName);
        itemName2Text.SetStrings(argument.itemName);
    }

    /// <summary>
    /// Called by the yes button's handler in QuestionDialog, which closes the dialog right after;
    /// the no button doesn't come here.
    /// </summary>
    protected override void Submit() => Arg.OnSubmit?.Invoke();

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { itemName = QuestKeyContainer.Array[0].name });
}

/// <summary>Asks whether to spend keys on an area that is closed today.</summary>
[DialogManifest("Quest/QuestDayOfWeekAreaOpenDialog")]
public sealed class QuestDayOfWeekAreaOpenDialog : QuestionDialog<QuestDayOfWeekAreaOpenDialog, QuestDayOfWeekAreaOpenDialog.Argument>
{
    public sealed class Argument
    {
        public Action? OnSubmit;
        public ItemRef Item = null!;
        /// <summary>
        /// Keys that opening costs; DialogPrepare subtracts it from Item.Quantity for the count
        /// that would remain.
        /// </summary>
        public int RequireCount;

        /// <summary>In minutes.</summary>
        public int OpenPeriod;

        /// <summary>The clears that an earlier key has left for today; null where they aren't counted.</summary>
        public int? ClearsLeft;
    }

    public Text requireItemNameText = null!,
        requireCountText = null!,
        openPeriodText = null!,
        clearsLeftText = null!,
        usedUpNotice = null!,
        beforeCountText = null!,
        afterCountText = null!;

    /// <summary>
    /// Kept as a field so that DialogPrepare can hide the caption together with its number.
    /// </summary>
    public RowLayout clearsLeftRow = null!;

    [Template]
    static GameObject Build() =>
        Build("エリア解放", "解放する", d =>
            [
                ItemLine(QuestSkin.Key.Make(), out d.requireItemNameText),
                Label.Body("を使って、このエリアを解放しますか？"),
                Frame.Inset(
                    Row.Pair("必要数", out d.requireCountText),
                    Row.Pair("解放時間", out d.openPeriodText),
                    d.clearsLeftRow = Row.Pair("本日クリアできる回数", out d.clearsLeftText),
                    Row.Spending("所持数", out d.beforeCountText, out d.afterCountText)
                ),
                d.usedUpNotice = Label.Lines(
                    Theme.Body with
                    {
                        Color = Theme.Crimson,
                    },
                    "解放しても、ジュエルで回数を\n増やすまで出撃できません。"
                ),
            ]
        );

    /// <summary>The area may be open now.</summary>
    protected override void OnNewDay() => Close();

    protected override void DialogPrepare(Argument argument)
    {
        // A key id without a master row gives an empty name rather than an exception.
        requireItemNameText.Value = QuestKeyContainer.Get(argument.Item.ItemId)?.name ?? "";
        requireCountText.Value = argument.RequireCount.ToString();
        openPeriodText.Value = $"{argument.OpenPeriod}分";
        // Null hides the row, while 0 is a real count and keeps it visible.
        clearsLeftRow.GameObject.SetActive(argument.ClearsLeft != null);
        // For null this comes out as a bare 回, which stays unseen because the row is hidden.
        clearsLeftText.Value = $"{argument.ClearsLeft}回";
        // Comparing null with <= gives false, so uncounted areas don't get the notice. A count of
        // 0 shows it, a count of 1 doesn't.
        usedUpNotice.GameObject.SetActive(argument.ClearsLeft <= 0);
        beforeCountText.Value = $"{argument.Item.Quantity.Grouped()}個";
        // What would be left after paying: 5 held and 3 needed shows 2個. It expects the caller to
        // pass a quantity that covers the cost, as nothing is clamped here.
        afterCountText.Value = $"{(argument.Item.Quantity - argument.RequireCount).Grouped()}個";
    }

    protected override void Submit() => Arg.OnSubmit?.Invoke();

    /// <summary>
    /// Zero clears left makes the sample show both the optional row and the crimson notice.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                Item = new ItemRef { ItemId = QuestKeyContainer.Array[0].id, Quantity = 5 },
                RequireCount = 3,
                OpenPeriod = 20,
                ClearsLeft = 0,
            }
        );
}

/// <summary>Lists the areas that have just opened or appeared.</summary>
[DialogManifest("Quest/QuestAreaOpenResultDialog")]
public sealed class QuestAreaOpenResultDialog : NoticeDialog<QuestAreaOpenResultDialog, QuestAreaOpenResultDialog.Argument>
{
    public sealed class Argument
    {
        public Area[] Areas = [];
        public Action? Action;
    }

    public Text areaNameText = null!;

    /// <summary>
    /// Read from the argument when the dialog has closed, so it runs after the OK button and after
    /// a touch on the background alike.
    /// </summary>
    protected override Action? CloseAction => Arg.Action;

    [Template]
    static GameObject Build() =>
        Build("エリア解放", Skin.Quest, d => [Label.Body(QuestContent.NEW_AREAS), Frame.Inset(d.areaNameText = QuestParts.Places())]);

    /// <summary>
    /// One area a line, in the order given; an empty array leaves the text empty.
    /// </summary>
    protected override void DialogPrepare(Argument argument) =>
        areaNameText.Value = string.Join('\n', argument.Areas.Select(QuestParts.Place));

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { Areas = [.. AreaContainer.Array.Take(2)] });
}
