namespace Orvane.UI;

/// <summary>Controls for settings.</summary>
public static class Knobs
{
    /// <summary>A slider from 0 to 1.</summary>
    public static Slider Slider(float width = 320)
    {
        // A plain fill: a sprite with round ends can't be clipped.
        var fill = GameObject.Ui("Fill").Add<Image>().Filling(9, 6, 9, 6);
        (fill.Color, fill.Mode, fill.FillMethod, fill.IsTarget) = (Theme.Crimson, ImageMode.Filled, FillMethod.Horizontal, false);
        var knob = Skin.SliderKnob.Make();
        knob.IsTarget = false;
        var slot = Skin.GaugeSlot.Make().Filling(0, 12, 0, 12);
        slot.IsTarget = false;
        var area = GameObject.Ui("Slider").Add<TouchArea>().Sized(width, 48).With(slot.With(fill), knob);
        var slider = area.GameObject.Add<Slider>();
        (slider.Fill, slider.Knob) = (fill, knob.Rect);
        return slider;
    }

    /// <summary>A check box with its caption on a card; the whole card takes the touch.</summary>
    public static Toggle Check(string caption)
    {
        var mark = Skin.ToggleMark.Make().Filling();
        var line = Stack.Across(Theme.NarrowGap, Skin.ToggleBox.Make(mark).Sized(40, 40), Label.Heading(caption).Growing());
        var toggle = Skin.Row.Make(line.Untouchable().Filling(12, 4, 10)).High(64).Named(caption).GameObject.Add<Toggle>();
        toggle.Mark = mark.GameObject;
        return toggle;
    }

    /// <summary>A check box.</summary>
    public static Toggle Check()
    {
        var mark = Skin.ToggleMark.Make();
        mark.IsTarget = false;
        var toggle = Skin.ToggleBox.Make(mark).GameObject.Add<Toggle>();
        toggle.Mark = mark.GameObject;
        return toggle;
    }
}
