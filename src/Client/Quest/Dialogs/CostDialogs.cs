/*
 * Two questions asked before something is spent: jewels for one more clear of a daily area, or
 * tickets for a quest. Callers use the static Open methods, which pack their values into an
 * Argument; DialogPrepare then writes these into the texts. Nothing is spent here: the yes button
 * runs the caller's onSubmit through Submit and closes, and the no button closes without it.
 */
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Asks whether to raise a daily area's clear limit by one for jewels.</summary>
[DialogManifest("Quest/QuestClearCountOverflowDialog")]
public sealed class QuestClearCountOverflowDialog : QuestionDialog<QuestClearCountOverflowDialog, QuestClearCountOverflowDialog.Argument>
{
    public sealed class Argument
    {
        public Action? OnSubmit;
        /// <summary>
        /// The price of one raise, taken by Open from the area's overflow_jewel.
        /// </summary>
        public int RequireJewelCount;

        /// <summary>Raises made today, and allowed in a day.</summary>
        public int NowOverflowCount,
            MaxOverflowCount;
    }

    public Text requireJewelCountText = null!,
        nowOverflowCountText = null!,
        maxOverflowCountText = null!;

    [Template]
    static GameObject Build() =>
        Build("クリア回数の増加", "増やす", d =>
            [
                ItemLine(Skin.Jewel.Make(), out d.requireJewelCountText),
                Label.Body("ジュエルを使って、本日のクリア回数の\n上限を1回増やしますか？"),
                Frame.Inset(
                    Row.Pair("本日増やした回数", out d.nowOverflowCountText),
                    Row.Pair("1日に増やせる回数", out d.maxOverflowCountText)
                ),
            ]
        );

    /// <summary>
    /// Price and daily maximum come from the area's master row, the raises already made from
    /// today's info. The values are read at opening, so a later change in today's info doesn't
    /// reach the texts.
    /// </summary>
    public static void Open(DialogManager dialogs, Area area, DailyAreaInfo today, Action onSubmit) =>
        dialogs.OpenDialog<QuestClearCountOverflowDialog, Argument>(
            new()
            {
                RequireJewelCount = area.overflow_jewel,
                NowOverflowCount = today.OverflowCount,
                MaxOverflowCount = area.overflow_limit,
                OnSubmit = onSubmit,
            }
        );

    /// <summary>All clears have come back.</summary>
    protected override void OnNewDay() => Close();

    /// <summary>
    /// Both counts are shown as given; with 1 raise made and 3 allowed, the rows read 1 and 3.
    /// </summary>
    protected override void DialogPrepare(Argument argument)
    {
        requireJewelCountText.Value = argument.RequireJewelCount.Grouped();
        nowOverflowCountText.Value = argument.NowOverflowCount.ToString();
        maxOverflowCountText.Value = argument.MaxOverflowCount.ToString();
    }

    /// <summary>
    /// Runs before the dialog closes, as the shared yes handler calls Submit first and Close
    /// second.
    /// </summary>
    protected override void Submit() => Arg.OnSubmit?.Invoke();

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                RequireJewelCount = 50,
                NowOverflowCount = 1,
                MaxOverflowCount = 3,
            }
        );
}

/// <summary>Asks whether to spend tickets on a quest.</summary>
[DialogManifest("Quest/QuestTicketUseDialog")]
public sealed class QuestTicketUseDialog : QuestionDialog<QuestTicketUseDialog, QuestTicketUseDialog.Argument>
{
    public sealed class Argument
    {
        public Action? OnSubmit;
        /// <summary>
        /// Id and held quantity of the ticket: the id finds its name and icon, the quantity gives
        /// the counts before and after.
        /// </summary>
        public ItemRef PlayerItem = null!;
        public int RequireCount;
    }

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Text requireItemNameText = null!,
        beforeCountText = null!,
        afterCountText = null!;
    /// <summary>
    /// Kept because the template can draw just the general ticket; the icon for the actual id is
    /// set in DialogPrepare.
    /// </summary>
    public Image itemImage = null!;

    [Template]
    static GameObject Build() =>
        Build("入場券の使用", "出撃する", d =>
            [
                ItemLine(d.itemImage = Skin.Ticket.Make(), out d.requireItemNameText),
                Label.Body("を使って、クエストに出撃しますか？"),
                Frame.Inset(Row.Spending("所持数", out d.beforeCountText, out d.afterCountText)),
            ]
        );

    /// <summary>
    /// The quantity in tickets is the one held before the quest, since DialogPrepare does the
    /// subtraction itself.
    /// </summary>
    public static void Open(DialogManager dialogs, int requireCount, ItemRef tickets, Action onSubmit) =>
        dialogs.OpenDialog<QuestTicketUseDialog, Argument>(
            new()
            {
                RequireCount = requireCount,
                PlayerItem = tickets,
                OnSubmit = onSubmit,
            }
        );

    protected override void DialogPrepare(Argument argument)
    {
        // Null when the id has no master row; the name is then empty and the general icon stays.
        var ticket = QuestTicketContainer.Get(argument.PlayerItem.ItemId);
        requireItemNameText.Value = ticket?.name ?? "";
        beforeCountText.Value = $"{argument.PlayerItem.Quantity.Grouped()}個";
        // With 3 held and 1 needed this shows 2個. Nothing is clamped, so the quantity is expected
        // to cover the cost.
        afterCountText.Value = $"{(argument.PlayerItem.Quantity - argument.RequireCount).Grouped()}個";
        // Puts the general picture back first, so that an unknown ticket, or one whose icon isn't
        // set yet, doesn't show what the image held before.
        itemImage.Sprite = Skin.Ticket.Sprite;
        if (ticket != null)
            spriteLoader.SetTicketIcon(itemImage, ticket.id);
    }

    protected override void Submit() => Arg.OnSubmit?.Invoke();

    /// <summary>
    /// Needs at least one row in the ticket master, as it takes the first.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                PlayerItem = new ItemRef { ItemId = QuestTicketContainer.Array[0].id, Quantity = 3 },
                RequireCount = 1,
            }
        );
}
