/*
 * Lays out the style pane from top to bottom: the style's information, a grid that takes the
 * remaining height, and a foot with the sort and decide buttons. Build stores each widget in its
 * field while it makes the page.
 */
using Orvane.UI;

namespace Orvane.Party;

// What is known of the style above, what could be chosen below.
partial class PartyStylePane
{
    public StyleInformation information = null!;
    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;
    public StandardButton decideButton = null!;

    internal static GameObject Build() =>
        Screens.Page<PartyStylePane>(p =>
            [
                p.information = StyleInformation.Build(),
                p.gridScrollView = ListSheet.Grid(Cells.Labeled).Growing(),
                Foot.Of(p.sortFilterButton = SortAndFilterButton.Make(), p.decideButton = Buttons.Main("決定")),
            ]
        );
}
