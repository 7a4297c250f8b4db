using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>Asks whether to skip the whole scene.</summary>
public sealed class SkipButton : Component
{
    protected override void OnCreated() => Need<StandardButton>().OnClick(() => StoryloomEngine.Running.OpenSkipDialog());
}

/// <summary>A switch of the script machine. It mirrors the machine's flag every frame, because a paused machine ignores changes.</summary>
public abstract class MachineToggle : Component
{
    Toggle toggle = null!;

    protected State State { get; private set; } = null!;
    protected abstract bool IsOn { get; }

    protected abstract void OnChaged(bool isOn);

    protected override void OnCreated()
    {
        // A battle has auto modes of its own.
        GameObject.SetActive(!StoryloomEngine.Running.InBattle);
        State = StoryloomEngine.Running.State;
        toggle = Need<Toggle>();
        toggle.Changed += isOn =>
        {
            if (isOn)
                MediaManager.I.StopSEAll();
            OnChaged(isOn);
        };
    }

    protected override void OnLateUpdate() => toggle.SetSilently(IsOn);
}

/// <summary>Fast-forwards the script while it is on.</summary>
public sealed class SkipToggle : MachineToggle
{
    protected override bool IsOn => State.Skipping;

    protected override void OnChaged(bool isOn)
    {
        if (isOn)
            State.EnableSkipAll();
        else
            State.DisableSkipAll();
    }
}

/// <summary>Lets the text go on by itself.</summary>
public sealed class AutoTapToggle : MachineToggle
{
    protected override bool IsOn => State.AutoTap;

    protected override void OnChaged(bool isOn)
    {
        State.Input = false;
        if (isOn)
            State.EnableAutoTap();
        else
        {
            // Fast-forwarding lights this switch too, and would otherwise stay lit while every page waits for a tap.
            State.DisableSkipAll();
            State.DisableAutoTap();
        }
    }
}

/// <summary>The three round buttons in the upper right corner.</summary>
static class StoryControls
{
    const float SIZE = 72;

    public static GameObject Build()
    {
        var skip = Buttons.Round(Skin.Skip).Sized(SIZE, SIZE).With(Caption("スキップ")).Named(nameof(SkipButton));
        skip.GameObject.Add<SkipButton>();
        var row = Stack.Row(Theme.WideGap, Switch<AutoTapToggle>(Skin.Auto, "オート"), Switch<SkipToggle>(Skin.Clock, "早送り"), skip);
        // A battle shows the skip alone, which then stands left of the round's number.
        row.Alignment = TextAlignment.MiddleLeft;
        row.GameObject.Add<FadeIn>();
        return row.Sized(3 * SIZE + 2 * Theme.WideGap, SIZE).At(Pin.TopRight, Theme.WideGap, 18).Named("DotUIButton").GameObject;
    }

    /// <summary>Crimson and shining while it is on.</summary>
    static Toggle Switch<T>(SkinPiece icon, string caption)
        where T : MachineToggle, new()
    {
        var glow = Skin.Rays.Make().Sized(2 * SIZE, 2 * SIZE);
        (glow.Color, glow.IsTarget) = (Theme.Gold, false);
        var disc = Skin.RoundButton.Make().Filling(4, 4, 4, 4);
        disc.Color = Theme.Crimson;
        var mark = Stack.Free("On", glow, disc).Filling();
        var toggle = Skin.RoundButton.Make(mark, icon.Make().Sized(46, 46), Caption(caption)).GameObject.Add<Toggle>();
        toggle.Mark = mark.GameObject;
        toggle.GameObject.Add<T>();
        return toggle.Sized(SIZE, SIZE).Named(typeof(T).Name);
    }

    static Text Caption(string text) => Label.Of(Theme.OnPicture, text, TextAlignment.MiddleCenter).Sized(100, 30).At(Pin.Bottom, 0, -26);
}
