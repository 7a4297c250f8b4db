using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>What the level bonuses of a style add; a bonus counts from the level at which it is reached.</summary>
public sealed class StyleBonusEffect
{
    /// <summary>By <see cref="Status"/>.</summary>
    public int[] Stats { get; } = new int[(int)Status.MAX];

    /// <summary>By <see cref="ResistAttribute"/> less 1.</summary>
    public int[] Resists { get; } = new int[8];

    public int RecoverBp { get; private set; }

    /// <summary>The sum of a style's bonuses at a level.</summary>
    public static StyleBonusEffect At(int level, IEnumerable<Master.StyleBonus> bonuses)
    {
        var effect = new StyleBonusEffect();
        foreach (var bonus in bonuses)
            effect.Add(bonus, level);
        return effect;
    }

    public void Add(Master.StyleBonus bonus, int level)
    {
        if (level < bonus.reached_level)
            return;
        int type = (int)bonus.style_bonus_type,
            value = bonus.style_bonus_value;
        switch (bonus.style_bonus_type)
        {
            case >= StyleBonusType.AddWanryoku and <= StyleBonusType.AddMiryoku:
                Stats[type - (int)StyleBonusType.AddWanryoku] += value;
                break;
            case StyleBonusType.AddAllParameter:
                for (int i = 0; i < Stats.Length; i++)
                    Stats[i] += value;
                break;
            case >= StyleBonusType.AddResistZan and <= StyleBonusType.AddResistInn:
                Resists[type - (int)StyleBonusType.AddResistZan] += value;
                break;
            case StyleBonusType.RecoverBp:
                RecoverBp += value;
                break;
        }
    }
}
