using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>How a style's rates grow with its level.</summary>
public static class StyleRates
{
    public const int MAX_LEVEL = 50;

    /// <summary>The rates at a level: from the least at level 1 in a straight line to the most at level 50.</summary>
    public static float[] At(Style master, int level)
    {
        int[] least = Stats.MinRates(master),
            most = Stats.MaxRates(master);
        var rates = new float[least.Length];
        for (int i = 0; i < rates.Length; i++)
            rates[i] = least[i] + (most[i] - least[i]) * (level - 1) / (float)(MAX_LEVEL - 1);
        return rates;
    }
}
