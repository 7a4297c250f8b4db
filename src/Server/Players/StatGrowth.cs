using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>What characters grow by a battle or an expedition; the harder it is, the further they can go.</summary>
/// <param name="size">How many points a stat gains at once. Each chance is smaller by as much, so that the average stays.</param>
sealed class StatGrowth(Call call, int difficulty, int size = 1)
{
    const int HIGHEST_CHANCE = 90,
        HP_CHANCE = 50;

    /// <summary>The chances of all stats add up, and each whole one is a rise: so their number hardly varies.</summary>
    double due = call.Random.NextDouble();

    /// <summary>Lets a character grow once and adds its gains to the report.</summary>
    /// <param name="factor">On every chance.</param>
    public void Grow(CharacterDetail character, StyleBase? style, CharacterGrowthBase report, double factor = 1)
    {
        var master = call.World.Row<Character>(character.CharacterId);
        int[] own = Stats.Promotion(master),
            styled = style == null ? new int[own.Length] : Stats.Promotion(style);
        void Roll(Status status, ref int stat, ref int reported)
        {
            int i = (int)status,
                limit = 10 * difficulty,
                gain = Math.Min(size, limit - stat);
            double chance = Math.Min(HIGHEST_CHANCE, 10 + 6 * (own[i] + styled[i])) * factor;
            if (gain > 0 && IsDue(chance * Room(stat, limit), gain))
                (stat, reported) = (stat + gain, reported + gain);
        }
        Roll(Status.Wanryoku, ref character.GrowedWanryoku, ref report.Wanryoku);
        Roll(Status.Tairyoku, ref character.GrowedTairyoku, ref report.Tairyoku);
        Roll(Status.Kiyousa, ref character.GrowedKiyousa, ref report.Kiyousa);
        Roll(Status.Subayasa, ref character.GrowedSubayasa, ref report.Subayasa);
        Roll(Status.Chiryoku, ref character.GrowedChiryoku, ref report.Chiryoku);
        Roll(Status.Seishin, ref character.GrowedSeishin, ref report.Seishin);
        Roll(Status.Ai, ref character.GrowedAi, ref report.Ai);
        Roll(Status.Miryoku, ref character.GrowedMiryoku, ref report.Miryoku);
        if (IsDue(HP_CHANCE * factor * Room(character.GrowedHp, 100 * difficulty), size))
        {
            int hp = size * call.Random.Next(5, 11);
            character.GrowedHp += hp;
            report.Hp += hp;
        }
    }

    bool IsDue(double percent, int gain)
    {
        due += Math.Min(1, percent / 100) / gain;
        if (due < 1)
            return false;
        due--;
        return true;
    }

    static double Room(int grown, int limit) => limit <= 0 ? 0 : Math.Max(0, 1 - (double)grown / limit);
}
