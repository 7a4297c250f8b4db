/*
 * Lets the player edit a clone of a list's sort and filter settings on two tabs and hands that
 * clone back when the main button is pressed. DialogPrepare has to run before a choice is made,
 * because it sets the clone that the panels and order buttons work on. An order button writes
 * straight into the clone and calls Refresh, which brings the buttons in line with it. The main
 * button stores the clone before closing with it, and OnClosed empties both panels.
 */
using Orvane.Model;
using Orvane.SortFilter;
using Orvane.UI;

namespace Orvane;

/// <summary>
/// Asks how a list is to be sorted and filtered. It answers with the new settings, which it has stored, or with nothing.
/// The selected filter values are shared with the settings it was opened with.
/// </summary>
[DialogManifest("SortFilterDialog")]
public sealed class SortFilterDialog : DialogBase<SortFilterDialog, SortAndFilterConfig, SortAndFilterConfig?>
{
    /// <summary>
    /// Height of a tab page. The sort tab spends ORDER and one gap of it on the order row, so its
    /// panel gets 700 - 50 - Theme.Gap and both tabs come out equally high.
    /// </summary>
    const float PAGE = 700,
        ORDER = 50;

    public ChoicePanel sort = null!,
        filter = null!;
    public Tab sortTab = null!;
    public RectTransform sortOrder = null!;
    public StandardButton resetButton = null!,
        okButton = null!;

    readonly List<ChoiceButton> orderButtons = [];
    SortAndFilterConfig editedConfig = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SortFilterDialog>(
            "ソート/フィルタ",
            d =>
                [
                    Tabs.Book(
                        d.sortTab = Tabs.Tab(
                            "ソート",
                            Frame.Inset(
                                Stack.Column(
                                    Theme.Gap,
                                    d.sortOrder = Stack.Row(Theme.Gap).Sized(560, ORDER).Rect,
                                    d.sort = ChoicePanel.Make(PAGE - ORDER - Theme.Gap)
                                )
                            )
                        ),
                        Tabs.Tab("フィルタ", Frame.Inset(d.filter = ChoicePanel.Make(PAGE)))
                    ),
                    Stack.Row(
                        Theme.WideGap,
                        d.resetButton = Buttons.Plain("リセット").Growing(),
                        d.okButton = Buttons.Main("決定").Growing()
                    ),
                ],
            width: 690
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(SortAndFilterConfig argument)
    {
        editedConfig = argument.Clone();
        sort.Initialize(SortChoices.For(editedConfig));
        filter.Initialize(FilterChoices.For(editedConfig));
        // The order buttons are made while the list is empty and then kept, since a further call
        // would otherwise add a second pair to the row. Their callbacks read the field
        // editedConfig and not a captured clone, so kept buttons act on the settings of the latest
        // DialogPrepare.
        if (orderButtons.Count == 0)
            sortOrder.With(Order("昇順", true), Order("降順", false));
        sortTab.SelectAlone();
        Refresh();
    }

    ChoiceButton Order(string text, bool isAscending)
    {
        orderButtons.Add(
            ChoiceButton
                .Make(
                    text,
                    null,
                    () => editedConfig.SortConfig.IsAscending == isAscending,
                    () =>
                    {
                        editedConfig.SortConfig.SetOrder(isAscending);
                        // Both order buttons need the refresh, as choosing one order deselects the
                        // other.
                        Refresh();
                    }
                )
                .Growing()
        );
        return orderButtons[^1];
    }

    protected override void DialogStart()
    {
        resetButton.OnClick(() =>
        {
            editedConfig.Reset();
            Refresh();
        });
        okButton.OnClick(() =>
        {
            editedConfig.Save();
            Close(editedConfig);
        });
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        sort.Clear();
        filter.Clear();
    }

    void Refresh()
    {
        sort.Refresh();
        filter.Refresh();
        orderButtons.ForEach(static button => button.Refresh());
    }

    public override void PrepareArgumentForDebug(Action<SortAndFilterConfig> callback) =>
        callback(SortAndFilterConfig.Load("debug", SortAndFilterConfig.Target.StyleCombatPower));
}
