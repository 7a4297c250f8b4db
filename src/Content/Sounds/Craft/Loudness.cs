namespace Orvane.Content.Sounds;

/// <summary>How loud a sound seems, in decibels below full scale: weighted like the ear, as broadcasters measure it.</summary>
static class Loudness
{
    const double QUIET = -70;

    /// <summary>Of a whole piece; its pauses do not count.</summary>
    public static double OfMusic(ReadOnlySpan<float> sound)
    {
        var blocks = Blocks(sound, 0.4, 0.1);
        double gate = Level(blocks.Where(b => Level(b) > QUIET)) - 10;
        return Level(blocks.Where(b => Level(b) > gate));
    }

    /// <summary>Of an effect: its loudest eighth of a second, which is about what the ear sums up.</summary>
    public static double OfEffect(ReadOnlySpan<float> sound) => Level(Blocks(sound, 0.125, 0.01).Max());

    static double Level(IEnumerable<double> powers) => Level(powers.DefaultIfEmpty(0).Average());

    static double Level(double power) => power <= 0 ? -120 : -0.691 + 10 * Math.Log10(power);

    /// <summary>The mean power of overlapping blocks, both sides added. A sound shorter than a block is one block.</summary>
    static List<double> Blocks(ReadOnlySpan<float> sound, double seconds, double step)
    {
        int frames = sound.Length / 2,
            block = (int)(seconds * Mixer.Rate),
            hop = (int)(step * Mixer.Rate);
        Ear left = new(),
            right = new();
        double total = 0;
        List<double> before = [],
            powers = [];
        for (int i = 0; i <= Math.Max(frames, block); i++)
        {
            if (i % hop == 0)
                before.Add(total);
            if (i >= block && (i - block) % hop == 0)
                powers.Add((total - before[(i - block) / hop]) / block);
            if (i < frames)
                total += left.Power(sound[i * 2]) + right.Power(sound[i * 2 + 1]);
        }
        return powers;
    }

    /// <summary>The standard's two filters at 48,000 frames a second.</summary>
    struct Ear()
    {
        Biquad shelf = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585),
            cut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);

        public double Power(double input)
        {
            double weighted = cut.Step(shelf.Step(input));
            return weighted * weighted;
        }
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first,
            second;

        public double Step(double input)
        {
            double output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
