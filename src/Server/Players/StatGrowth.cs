using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>What characters grow by battles and expeditions; the harder these are, the further it goes.</summary>
static class StatGrowth
{
    const int HIGHEST_CHANCE = 90,
        HP_CHANCE = 50;

    /// <summary>Lets a character grow once and adds its gains to the report.</summary>
    /// <param name="factor">On every chance.</param>
    public static void Grow(
        Call call,
        CharacterDetail character,
        StyleBase? style,
        int difficulty,
        CharacterGrowthBase report,
        double factor = 1
    )
    {
        var master = call.World.Row<Character>(character.CharacterId);
        int[] own = Stats.Promotion(master),
            styled = style == null ? new int[own.Length] : Stats.Promotion(style);
        void Roll(Status status, ref int stat, ref int reported)
        {
            int i = (int)status;
            double chance = Math.Min(HIGHEST_CHANCE, 10 + 6 * (own[i] + styled[i])) * Room(stat, 10 * difficulty);
            if (call.Random.NextDouble() * 100 < chance * factor)
                (stat, reported) = (stat + 1, reported + 1);
        }
        Roll(Status.Wanryoku, ref character.GrowedWanryoku, ref report.Wanryoku);
        Roll(Status.Tairyoku, ref character.GrowedTairyoku, ref report.Tairyoku);
        Roll(Status.Kiyousa, ref character.GrowedKiyousa, ref report.Kiyousa);
        Roll(Status.Subayasa, ref character.GrowedSubayasa, ref report.Subayasa);
        Roll(Status.Chiryoku, ref character.GrowedChiryoku, ref report.Chiryoku);
        Roll(Status.Seishin, ref character.GrowedSeishin, ref report.Seishin);
        Roll(Status.Ai, ref character.GrowedAi, ref report.Ai);
        Roll(Status.Miryoku, ref character.GrowedMiryoku, ref report.Miryoku);
        if (call.Random.NextDouble() * 100 < HP_CHANCE * factor * Room(character.GrowedHp, 100 * difficulty))
        {
            int hp = call.Random.Next(5, 11);
            character.GrowedHp += hp;
            report.Hp += hp;
        }
    }

    static double Room(int grown, int limit) => limit <= 0 ? 0 : Math.Max(0, 1 - (double)grown / limit);
}
