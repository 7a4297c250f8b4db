/*
 * Checks the small display widgets: remaining times, digit panels, coloured numbers, gauges,
 * sliders and a mask. Each test builds its widget in code, feeds it a value and compares the
 * resulting text, colour, fill or scale with a literal. Widgets that run over time are first shown
 * on the stage, whose frames and seconds the test moves on itself. xUnit makes a new instance for
 * each test case, so each has its own stage, while the clock behind TimeManager is static and is
 * put back in Dispose.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui;

public sealed class WidgetTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose()
    {
        TimeManager.ResetTimeWarp();
        stage.Dispose();
    }

    /// <summary>
    /// The day rows count to midnight, the week and month rows to 04:00 on the reset day. Sunday
    /// 22:00 is 6 hours before Monday 04:00, and Saturday 12:00 is 40 hours before it, shown as 1日
    /// because the hours beyond a whole day are dropped.
    /// </summary>
    [Theory]
    [InlineData("2026-04-01 23:30", RemainTimeConverter.LimitType.Day, 0, "30分")]
    [InlineData("2026-04-01 03:00", RemainTimeConverter.LimitType.Day, 0, "21時間")]
    [InlineData("2026-04-06 10:00", RemainTimeConverter.LimitType.Week, 1, "7日")] // a Monday
    [InlineData("2026-04-06 02:00", RemainTimeConverter.LimitType.Week, 1, "2時間")]
    [InlineData("2026-04-05 22:00", RemainTimeConverter.LimitType.Week, 1, "6時間")]
    [InlineData("2026-04-05 03:00", RemainTimeConverter.LimitType.Week, 1, "1日")]
    [InlineData("2026-04-04 12:00", RemainTimeConverter.LimitType.Week, 1, "1日")]
    [InlineData("2026-05-31 10:00", RemainTimeConverter.LimitType.Month, 1, "18時間")]
    [InlineData("2026-04-15 03:00", RemainTimeConverter.LimitType.Month, 15, "1時間")]
    public void The_time_until_a_limit_is_renewed(string now, RemainTimeConverter.LimitType type, int reset, string expected)
    {
        TimeManager.Sync(DateTime.Parse(now));
        var remain = RemainTimeConverter.Build("{0}");
        remain.SetFromTypeLimitType(type, reset, reset);
        Assert.Equal(expected, remain.text.Value);
        // The limit in each row is at least 30 minutes away, so 5分 can only come from this fourth
        // argument.
        int soon = (int)TimeUtil.ToUnixTime(TimeManager.Now) + 5 * 60;
        remain.SetFromTypeLimitType(type, reset, reset, soon);
        Assert.Equal("5分", remain.text.Value);
    }

    /// <summary>
    /// Only the largest unit is shown and the rest is cut towards zero: -330 seconds are -5.5
    /// minutes and give -5分, not -6分, and 2879 minutes are 47 hours 59 minutes and give 1日.
    /// </summary>
    [Theory]
    [InlineData(30, "0分")]
    [InlineData(-330, "-5分")]
    [InlineData(59 * 60, "59分")]
    [InlineData(60 * 60, "1時間")]
    [InlineData(2879 * 60, "1日")]
    public void The_time_until_a_moment(int seconds, string expected)
    {
        var now = new DateTime(2026, 4, 1, 12, 0, 0);
        TimeManager.Sync(now);
        var remain = RemainTimeConverter.Build("{0}");
        remain.SetFromUnixTime((int)TimeUtil.ToUnixTime(now) + seconds);
        Assert.Equal(expected, remain.text.Value);
    }

    /// <summary>
    /// The panel has four figures. Unused places are hidden unless padded, figures beyond the
    /// fourth are lost from the front, and a minus sign is dropped.
    /// </summary>
    [Theory]
    [InlineData(7, false, "7")]
    [InlineData(7, true, "0007")]
    [InlineData(12345, false, "2345")]
    [InlineData(-5, false, "5")]
    public void A_number_is_put_together_from_figures(int number, bool isPadded, string expected)
    {
        var panel = NumberPanel.Build(4);
        panel.isZeroPadding = isPadded;
        panel.SetNumber(number);
        // The images start with the ones, so they are reversed into reading order. Hidden ones are
        // skipped, and the index of a sprite in numberSprites is its figure: a padded 7 reads 0,
        // 0, 0, 7.
        Assert.Equal(
            expected,
            string.Concat(
                panel
                    .digitImages.Reverse()
                    .Where(image => image.GameObject.ActiveSelf)
                    .Select(image => Array.IndexOf(panel.numberSprites, image.Sprite))
            )
        );
    }

    /// <summary>
    /// The colour follows the comparison with the border, not the sign: 12 is above 10 and counts
    /// as plus, while -2 lies below 10 and, with showSign off, reads as 2.
    /// </summary>
    [Theory]
    [InlineData(5, 0, true, "+5", 1)]
    [InlineData(-3, 0, true, "-3", -1)]
    [InlineData(0, 0, true, "0", 0)]
    [InlineData(12, 10, false, "12", 1)]
    [InlineData(-2, 10, false, "2", -1)]
    public void The_colour_tells_on_which_side_of_the_border_a_number_lies(int number, int border, bool hasSign, string expected, int side)
    {
        var label = Label.Number();
        var colored = label.GameObject.Add<RichTextColoredNumber>();
        (colored.border, colored.showSign) = (border, hasSign);
        colored.SetNumber(number);
        var fonts = FontMaterials.I;
        Assert.Equal(
            (
                expected,
                (
                    side > 0 ? fonts.NumberPlus
                    : side < 0 ? fonts.NumberMinus
                    : fonts.NumberZero
                )!.Color
            ),
            (label.Value, label.Color)
        );
    }

    [Fact]
    public void Signed_numbers_keep_their_numeric_formats()
    {
        var whole = Label.Number().Signed("x{0:#,0}");
        whole.SetNumber(1200);
        var fraction = Label.Number().GameObject.Add<RichTextColoredFloat>();
        fraction.format = "x{0:F1}%";
        fraction.SetValue(11.020409f);
        // The whole number puts its sign where the number stands inside the format, the fraction
        // puts it in front of the whole format.
        Assert.Equal(("x+1,200", "+x11.0%"), (whole.Label.Value, fraction.Label.Value));
    }

    [Fact]
    public void A_format_keeps_what_it_was_given_while_hidden_and_ignores_too_few_inputs()
    {
        var level = Label.Number().Formatted("{0}/{1}");
        level.SetStrings("3", "5");
        // One input can't fill two places, so this call must leave 3/5 as it was set before the
        // label was shown.
        stage.Show(level).SetStrings("4");
        Assert.Equal("3/5", level.Label.Value);
    }

    [Fact]
    public void A_bar_starts_at_its_value_and_runs_to_later_ones()
    {
        var gauge = Gauge.Make(Theme.Life);
        var bar = gauge.GameObject.Add<GUIProgressBarView>();
        (bar.progressBar, bar.progressText) = (gauge, Label.Number());
        // The first value is taken at once, without a run: 150 of 200 is 0.75.
        stage.Show(bar).Set(200, 150, -1);
        Assert.Equal(0.75f, gauge.Value);
        bar.progress.Property.Value = 50;
        stage.Frames(15);
        // The run goes from 0.75 to 50 of 200, which is 0.25, so 0.5 is its middle.
        Assert.Equal(0.5f, gauge.Value, 0.02f);
        stage.Advance(1);
        Assert.Equal((0.25f, "50"), (gauge.Value, bar.progressText.Value));
    }

    [Fact]
    public void A_gauge_tells_each_level_that_it_passes()
    {
        int levels = 0;
        var gauge = Gauge.Make(Theme.Gold);
        var progress = gauge.GameObject.Add<ProgressImage>();
        progress.IsLoop = true;
        stage.Show(progress);
        progress.SetCallback(() => levels++);
        // 15 of 10 is one and a half levels, so the gauge passes one full mark.
        progress.ChangeGauge(15, 10, 0.1f);
        stage.Advance(0.2f);
        Assert.Equal(1, levels);

        levels = 0;
        progress.SetRate(0.8f);
        // From 0.8 to 2.3 the gauge passes 1 and 2, which makes two calls, and the part that stays
        // visible is 0.3.
        progress.ChangeGauge(23, 10, 1);
        stage.Advance(1.1f);
        Assert.Equal(2, levels);
        Assert.Equal(0.3f, gauge.Value, 0.001f);
    }

    [Fact]
    public void A_slider_runs_from_full_and_its_run_ends_with_its_driver()
    {
        var slider = GameObject.Ui("Slider").Add<Slider>();
        var progress = slider.GameObject.Add<ProgressSlider>();
        stage.Show(progress);
        progress.ChangeGauge(0, 10, 1);
        stage.Advance(0.5f);
        Assert.Equal(0.5f, slider.Value, 0.04f);

        progress.Destroy();
        // Had the run gone on, the slider would be at 0 by now. Only the driver is destroyed, so
        // the slider can still be read.
        stage.Advance(1);
        Assert.Equal(0.5f, slider.Value, 0.06f);
    }

    [Fact]
    public void A_scaled_mask_leaves_its_child_at_its_own_size()
    {
        var child = Stack.Free("Child");
        var mask = Stack.Free("Mask", child).GameObject.Add<ScaleSpriteMask>();
        mask.Transform.LocalScale = new(2, 0.5f, 1);
        stage.Show(mask);
        stage.Advance(0.1f);
        // The child gets the inverse of the mask's scale, 1/2 and 1/0.5, so that both together
        // come to 1.
        Assert.Equal(new(0.5f, 2, 1), child.LocalScale);
    }
}
