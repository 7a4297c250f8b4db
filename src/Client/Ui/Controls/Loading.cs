/*
 * Builds a card with a caption, a percentage and a gauge; the code that runs the operation reports
 * progress through UpdateRate, which sets both.
 */
namespace Orvane.UI;

/// <summary>A progress bar for long operations.</summary>
public sealed class Loading : Component
{
    public Text percent = null!;
    public Gauge slider = null!;

    public static Loading Make(string caption)
    {
        var card = Skin.Panel.Make().Sized(660, 120);
        var loading = card.GameObject.Add<Loading>();
        return loading.With(
            Label.Heading(caption).Sized(420, 40).At(0, 1, 36, -18),
            loading.percent = Label.Number().Sized(120, 40).At(1, 1, -36, -18),
            loading.slider = Gauge.Make(Theme.Crimson, 588, 30).At(0.5f, 0, 0, 26)
        );
    }

    /// <summary>
    /// A new gauge starts full, so it is emptied here; a rate reported before the start is
    /// overwritten.
    /// </summary>
    protected override void OnStarted() => UpdateRate(0);

    /// <summary>From 0 to 1; any value above 0 is visible.</summary>
    public void UpdateRate(float rate)
    {
        rate = Math.Clamp(rate, 0, 1);
        slider.Value = rate;
        // Rounds up: 0.002 reads 1%, and 0.991 already reads 100%.
        percent.Value = $"{(int)MathF.Ceiling(rate * 100)}%";
    }
}
