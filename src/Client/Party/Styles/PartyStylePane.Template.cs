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
        Screens.Free<PartyStylePane>(p =>
            [
                p.information = StyleInformation.Build().At(0.5f, 1, 0, -86),
                ListSheet.Build(p.gridScrollView = Scroll.Grid(676, 510, new(130, 158), 1), 536).At(0.5f, 1, 0, -634),
                PaneFoot.Build(p.sortFilterButton = SortAndFilterButton.Make(), p.decideButton = Buttons.Main("決定")),
            ]
        );
}
