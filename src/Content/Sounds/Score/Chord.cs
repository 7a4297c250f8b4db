namespace Orvane.Content.Sounds;

/// <summary>A chord as written over the notes: "Dm", "Bbmaj7", "C/E".</summary>
sealed record Chord(string Name, double At, double Length, int Root, int Bass, int[] Tones)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["add9"] = [0, 4, 7, 2],
        ["madd9"] = [0, 3, 7, 2],
        ["6"] = [0, 4, 7, 9],
        ["dim"] = [0, 3, 6],
        ["7sus4"] = [0, 5, 7, 10],
        ["m6"] = [0, 3, 7, 9],
    };

    public static Chord Parse(string text, double at, double length)
    {
        string[] parts = text.Split('/');
        int root = Pitch.Class(parts[0], out int letters);
        int[] kind = kinds.GetValueOrDefault(parts[0][letters..]) ?? throw new FormatException($"no chord: \"{text}\"");
        return new(text, at, length, root, parts.Length > 1 ? Pitch.Class(parts[1], out _) : root, [.. kind.Select(k => (root + k) % 12)]);
    }

    public bool Has(int pitch) => Tones.Contains(pitch % 12) || Bass == pitch % 12;

    /// <summary>The chord in this many voices from the lowest note to about the highest, each as near as can be to where it stood before.</summary>
    public int[] Voicing(int voices, int low, int high, int[]? before)
    {
        var inside = Enumerable.Range(low, 60).Where(p => Tones.Contains(p % 12)).TakeWhile((p, i) => p <= high || i < voices).ToArray();
        int[] best = [];
        double least = double.MaxValue;
        Choose([], 0);
        return best;

        void Choose(int[] chosen, int from)
        {
            if (chosen.Length == voices)
            {
                double cost = Cost(chosen);
                if (cost < least)
                    (least, best) = (cost, chosen);
                return;
            }
            for (int i = from; i < inside.Length; i++)
                Choose([.. chosen, inside[i]], i + 1);
        }

        double Cost(int[] chosen)
        {
            // All tones of the chord first, then small steps, then no clusters and no wide holes.
            double cost = 12 * Tones.Take(voices).Count(t => chosen.All(p => p % 12 != t));
            for (int i = 0; i < voices; i++)
                cost +=
                    before == null
                        ? Math.Abs(chosen[i] - (low + (high - low) * (i + 0.5) / voices)) * 0.5
                        : Math.Abs(chosen[i] - before[i]);
            for (int i = 1; i < voices; i++)
                cost += chosen[i] - chosen[i - 1] is < 3 or > 9 ? 3 : 0;
            return cost;
        }
    }
}
