using Orvane.Home;
using Orvane.Manager;
using static Orvane.Model.GachaConstant;

namespace Orvane.Gacha;

/// <summary>Changes of screen that several gacha panes share.</summary>
static class GachaExits
{
    /// <summary>Says that the gacha has ended, then changes to the town.</summary>
    public static void ShowBackHomeDialog(DialogManager dialogs, ViewManager views) =>
        dialogs.OpenMessage(GACHA_OVER_VALID_PERIOD_TITLE, GACHA_OVER_VALID_PERIOD_MESSAGE, GACHA_OVER_VALID_PERIOD_BUTTON_LABEL, () =>
            views.ChangeView<HomeView>(LoadingType.Freeze)
        );

    public static void ChangeToPage(this PaneManager panes, int gachaId, bool force = false) =>
        panes.ChangePane(new PaneInfo<GachaTopPane.Argument>(typeof(GachaTopPane), new() { InitialGachaId = gachaId }), force);
}
