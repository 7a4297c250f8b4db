namespace Orvane.Content.Sounds;

/// <summary>A state-variable filter that may be moved while it sounds.</summary>
struct Filter(double frequency, double resonance = 0.7)
{
    double g = Math.Tan(Math.PI * Math.Clamp(frequency, 10, Mixer.Rate * 0.45) / Mixer.Rate),
        k = 1 / resonance,
        first,
        second;

    public void Move(double frequency) => g = Math.Tan(Math.PI * Math.Clamp(frequency, 10, Mixer.Rate * 0.45) / Mixer.Rate);

    public double Low(double input) => Step(input).Low;

    /// <summary>Passes the band around the frequency at its own level.</summary>
    public double Band(double input) => Step(input).Band * k;

    public double High(double input)
    {
        var (low, band) = Step(input);
        return input - k * band - low;
    }

    (double Low, double Band) Step(double input)
    {
        double high = (input - (g + k) * first - second) / (1 + g * (g + k));
        double band = g * high + first,
            low = g * band + second;
        first = g * high + band;
        second = g * band + low;
        return (low, band);
    }
}
