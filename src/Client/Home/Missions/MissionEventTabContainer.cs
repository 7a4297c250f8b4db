using Orvane.Model;
using Orvane.UI;
using R3;
using static Orvane.MissionConstant;

namespace Orvane.Home;

/// <summary>The event tab: a sub-tab for each event, and the name, period and missions of the chosen one.</summary>
public sealed class MissionEventTabContainer : Component
{
    /// <summary>The rows for two, three and four events. A single event needs none.</summary>
    public GameObject[] tabLayouts = [];
    public Text captionNameText = null!;
    public RichTextFormat openPeriod = null!;
    public MissionCommonTab list = null!;

    internal static MissionEventTabContainer Build()
    {
        var container = Stack.Column(0).Named("Events").Growing().GameObject.Add<MissionEventTabContainer>();
        container.tabLayouts = [.. Enumerable.Range(2, MAX_EVENT_MISSION_TAB - 1).Select(Arrangement)];
        container.captionNameText = Label.Of(Theme.Name with { Size = TextSize.Large, Color = Theme.Cream }).Wide(0).Growing();
        container.openPeriod = Label
            .Of(Theme.Small with { Color = Theme.Gold }, "", TextAlignment.MiddleRight)
            .Wide(280)
            .Formatted("{0}/{1}  {2}:{3} 〜 {4}/{5}  {6}:{7}");
        var caption = Skin
            .DarkPanel.Make(Stack.Across(Theme.Gap, container.captionNameText, container.openPeriod).Filling(24, 0, 24))
            .High(64);
        return container.With(caption).With([.. container.tabLayouts]).With(container.list = MissionCommonTab.Build());
    }

    static GameObject Arrangement(int count) =>
        Tabs.Row([.. Enumerable.Range(0, count).Select(_ => MissionEventLayout.Build().tab)])
            .Padded(0, 0)
            .Named($"EventTabs{count}")
            .GameObject;

    /// <param name="choose">Told the id of the event whose sub-tab the player turns on.</param>
    public void Show(List<MissionPage> events, MissionPage shown, Action<int> choose)
    {
        for (int i = 0; i < tabLayouts.Length; i++)
            tabLayouts[i].SetActive(events.Count == i + 2);
        SetCaptionText(shown.EventTab!);
        if (events.Count == 1)
            return;
        var layouts = tabLayouts[events.Count - 2].Transform.AllInChildren<MissionEventLayout>(true);
        foreach (var (layout, page) in layouts.Zip(events))
            layout.SetTabInfo(page, isShown: ReferenceEquals(page, shown), choose);
        layouts[events.IndexOf(shown)].tab.SelectAlone();
    }

    /// <summary>A permanent event has a name alone.</summary>
    void SetCaptionText(Model.Master.EventMissionTab info)
    {
        captionNameText.Value = info.name;
        openPeriod.GameObject.SetActive(TimeUtil.IsNear(info.end_at));
        openPeriod.SetStrings([.. Numbers(info.start_at), .. Numbers(info.end_at)]);

        static string[] Numbers(int unixTime) => TimeUtil.FromUnixTime(unixTime).ToString("MM dd HH mm").Split(' ');
    }
}

/// <summary>The sub-tab of one event.</summary>
public sealed class MissionEventLayout : Component
{
    public Tab tab = null!;
    public GameObject badge = null!;

    public int MissionCount { get; private set; }

    internal static MissionEventLayout Build()
    {
        var tab = Tabs.Tab("");
        var layout = tab.GameObject.Add<MissionEventLayout>();
        (layout.tab, layout.badge) = (tab, HomeParts.Badge(tab));
        return layout;
    }

    public void SetTabInfo(MissionPage page, bool isShown, Action<int> choose)
    {
        tab.TabLabel!.Value = page.EventTab!.name;
        tab.AddValueChangedAction(() => choose(page.EventTabId));
        MissionCount = page.Missions.Count;
        badge.SetActive(page.HasReceivable && !isShown);
    }
}
