using Orvane.UI;
using static Orvane.MissionConstant;

namespace Orvane.Home;

/// <summary>A scrolling list of missions: a daily, weekly or total tab, or the list below the event sub-tabs.</summary>
public sealed class MissionCommonTab : Component
{
    [Inject]
    MissionItemFactory missionItemFactory = null!;

    public GridScrollView missionScroll = null!;

    /// <summary>Null until the list is built.</summary>
    public MissionPage? Page { get; private set; }

    internal static MissionCommonTab Build()
    {
        var list = ListSheet.Rows(HomeParts.ROW_HEIGHT, "ミッションはありません").Growing();
        var tab = list.GameObject.Add<MissionCommonTab>();
        tab.missionScroll = list;
        return tab;
    }

    /// <summary>A list that shows this page already keeps its rows and its scroll position.</summary>
    public void SetMissionList(MissionPage page, Action<MissionPage, List<int>> receive)
    {
        if (ReferenceEquals(page, Page))
            return;
        Page = page;
        missionScroll.Show(page.Sorted(), mission =>
            missionItemFactory.Create().Initialize(mission, page.RowOf(mission)!, () => receive(page, [mission.Id ?? 0]))
        );
        missionScroll.scrollRect!.VerticalPosition = DIALOG_SCROLL_TOP;
    }

    public void Clear()
    {
        Page = null;
        missionScroll.RemoveAll();
    }
}
