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

    /// <summary>Lets a character grow once; the gains by <see cref="Status"/>, and those of its hit points behind them.</summary>
    /// <param name="factor">On every chance.</param>
    public static int[] Grow(Call call, CharacterDetail character, StyleBase? style, int difficulty, double factor = 1)
    {
        var master = call.World.Row<Character>(character.CharacterId);
        int[] own = Stats.Promotion(master),
            styled = style == null ? new int[own.Length] : Stats.Promotion(style),
            grown = Stats.Grown(character);
        var gains = new int[own.Length + 1];
        for (int i = 0; i < own.Length; i++)
        {
            double chance = Math.Min(HIGHEST_CHANCE, 10 + 6 * (own[i] + styled[i])) * Room(grown[i], 10 * difficulty);
            if (call.Random.NextDouble() * 100 < chance * factor)
                gains[i] = 1;
        }
        if (call.Random.NextDouble() * 100 < HP_CHANCE * factor * Room(character.GrowedHp, 100 * difficulty))
            gains[^1] = call.Random.Next(5, 11);

        character.GrowedHp += gains[^1];
        character.GrowedWanryoku += gains[0];
        character.GrowedTairyoku += gains[1];
        character.GrowedKiyousa += gains[2];
        character.GrowedSubayasa += gains[3];
        character.GrowedChiryoku += gains[4];
        character.GrowedSeishin += gains[5];
        character.GrowedAi += gains[6];
        character.GrowedMiryoku += gains[7];
        return gains;
    }

    static double Room(int grown, int limit) => limit <= 0 ? 0 : Math.Max(0, 1 - (double)grown / limit);
}
