/*
 * Counter row for a daily area: clears left, the daily limit, and a plus button. Build lays out
 * the parts once; Set fills in numbers and the button's action for an area, and Appear shows or
 * hides the row. The two are independent, so a caller that changes the area needs Set even if the
 * row is already visible.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>How often a daily area can still be cleared today, with the button that buys one more time.</summary>
public sealed class ChallengeCount : Component
{
    public Text nowCount = null!,
        limitCount = null!;
    public StandardButton overflowButton = null!;

    internal static ChallengeCount Build()
    {
        var counter = Skin.GoldPanel.Make().Sized(430, 72).Named(nameof(ChallengeCount)).GameObject.Add<ChallengeCount>();
        // The caption starts at width 0 and grows, taking what the numbers and the button leave
        // free.
        var row = Stack.Across(
            Theme.NarrowGap,
            Label.Heading("本日クリアできる回数").Wide(0).Growing(),
            counter.nowCount = Label.Of(Theme.Proud).Fitted().Named("NowCount"),
            Label.Remark("/").Fitted(),
            counter.limitCount = Label.Heading().Wide(30).Named("LimitCount"),
            counter.overflowButton = Buttons.Small(Skin.Plus).Sized(52, 52).Named("OverflowButton")
        );
        return counter.With(row.Filling(24, 0, 16));
    }

    /// <summary>The limit shown leaves out the raises.</summary>
    public void Set(Area area, DailyAreaInfo info, Action action)
    {
        // Worked out by AreaRules from the area and today's info, so Set has to be called again
        // after either changes.
        nowCount.Value = AreaRules.ClearsLeft(area, info).ToString();
        limitCount.Value = area.daily_clear_limit.ToString();
        overflowButton.OnClick(action);
    }

    public void Appear(bool appear) => GameObject.SetActive(appear);
}
