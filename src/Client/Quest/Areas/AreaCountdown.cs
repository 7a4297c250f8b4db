using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The time until an area closes. Hidden where there is nothing to count.</summary>
public sealed class AreaCountdown : Component
{
    public Text timeText = null!;

    /// <summary>Follows hours and minutes, which could be taken for minutes and seconds.</summary>
    public GameObject hoursUnit = null!;
    public bool displaySeconds;

    int? openedAt,
        closedAt;
    long shownStep;

    internal static AreaCountdown Build(bool displaySeconds)
    {
        var time = Label.OnDark().Centered().Growing().Named("TimeLeft");
        var words = Label.Of(Theme.Small with { Color = Theme.CreamFaded }, "残り").Wide(40);
        var unit = Label.Of(Theme.Small with { Color = Theme.CreamFaded }, "時間").Wide(40);
        var chip = QuestParts.Chip(216, Skin.Clock.Make().Sized(30, 30), words, time.Wide(0), unit);
        var countdown = chip.GameObject.Add<AreaCountdown>();
        (countdown.timeText, countdown.hoursUnit, countdown.displaySeconds) = (time, unit.GameObject, displaySeconds);
        return countdown;
    }

    /// <summary>An area with weekdays is counted down only on a day that was opened with a key.</summary>
    public void Show(Area? area)
    {
        (openedAt, closedAt, shownStep) = (area?.OpenedAt, area?.ClosedAt, -1);
        var left = QuestUtil.GetDiffTime(openedAt, closedAt);
        bool isItsDay = area is { open_days_of_week.Count: > 0 } && QuestUtil.IsDaysOfWeekOpen(area.open_days_of_week, TimeManager.Now);
        GameObject.SetActive(left > TimeSpan.Zero && TimeUtil.IsNear(closedAt!.Value) && !isItsDay);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var left = QuestUtil.GetDiffTime(openedAt, closedAt);
        long step = left.Ticks / (displaySeconds && left.Days == 0 ? TimeSpan.TicksPerSecond : TimeSpan.TicksPerMinute);
        if (step == shownStep)
            return;
        shownStep = step;
        timeText.Value = QuestUtil.GetDiffTimeString(left, displaySeconds);
        hoursUnit.SetActive(!displaySeconds && left.Days == 0);
    }
}
