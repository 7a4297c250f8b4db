using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>How strong enemies are at each level, which counts the story's areas through all three difficulties.</summary>
static class EnemyLevels
{
    /// <summary>Levels between the variants of a kind: those of an area's three difficulties.</summary>
    public const int VariantStep = 12;

    /// <summary>What a party is expected to strike with in each area, on Normal, Hard and VeryHard. All strengths follow from it.</summary>
    const string PartyPowers = """
          44 |   52 |   60 |   70 |  190 |  300 |  440 |  645 |  680 |  710 |  735 |  765
         805 |  825 |  840 |  855 |  870 |  880 |  890 |  900 |  915 |  930 |  945 |  960
         975 |  990 | 1000 | 1010 | 1020 | 1030 | 1040 | 1050 | 1065 | 1080 | 1100 | 1120
        """;

    static readonly int[] powerByLevel = [.. TextTable.Read(PartyPowers, VariantStep).SelectMany(cells => cells).Select(int.Parse)];

    /// <summary>The level on which the second chapter begins.</summary>
    public const int SecondChapter = 4;

    /// <summary>As many as an area has plain fights. The last reaches the level, so whoever wins it comes through to the boss.</summary>
    public const int Steps = 3;

    /// <summary>
    /// The first three areas of the second chapter lie far above the one before, so their plain enemies climb there in equal steps, one with
    /// each fight. The first is won by whoever has just won the area before, the later ones tell that the party must grow. The rounds before
    /// the chapter's first boss are a step easier: whoever saves BP there for him, as a friend advises, doesn't arrive beaten.
    /// </summary>
    /// <returns>How many steps are still to come after this fight of the area, counted from 0.</returns>
    public static int StepsBelow(int level, int fight, bool isBeforeBoss) =>
        level is < SecondChapter or >= SecondChapter + 3 ? 0
        : isBeforeBoss && level == SecondChapter ? 1
        : Math.Max(0, Steps - 1 - fight);

    /// <summary>
    /// The rank of the enemies at each level. It limits what replaying adds to a character, and stays low until the second chapter is
    /// won: no number of battles stands in for styles, levels and equipment there. The first level above the story's last is low again,
    /// since the events end with it, which open early.
    /// </summary>
    static readonly int[] ranks = [2, 2, 2, 2, 2, 2, 2, 2, 4, 5, 6, HighestRank, 2];

    /// <summary>Also that of all higher levels: with less than the story's last area, nobody who comes from there would grow on Hard.</summary>
    const int HighestRank = 7;

    public static int RankAt(int level) => level < ranks.Length ? ranks[level] : HighestRank;

    /// <summary>An enemy's values as shares of the party's power.</summary>
    sealed record Build(float Hp, float Attack, float Defence);

    /// <summary>
    /// The plain enemies, the boss and its aides in each area of the first chapter. From the second area on they strike hard for what they
    /// endure, so that it becomes worth the while to think before striking. A boss with aides endures most: no other round comes before it. The
    /// last boss is the first to be met with forged weapons, which strike twice as hard, and lives long enough for his chain and the overdrives.
    /// </summary>
    static readonly (Build Plain, Build Boss, Build? Aide)[] firstChapter =
    [
        (new(2.3f, 0.44f, 0.25f), new(18.5f, 1, 0.25f), null),
        (new(1.9f, 1.4f, 0.25f), new(38.6f, 0.63f, 0.25f), new(2.7f, 0.77f, 0.25f)),
        (new(1.6f, 1.2f, 0.25f), new(23, 1.01f, 0), new(2.93f, 2.35f, 0)),
        (new(1.85f, 0.98f, 0.25f), new(33, 1.05f, 0), null),
    ];

    // Against the high defence that enemies have after the first chapter, half the attack does only a third of the damage.
    static Build BuildOf(EnemyRows.Kind kind, int level) =>
        level < SecondChapter
            ? (
                kind.IsBoss ? firstChapter[level].Boss
                : kind.IsAide ? firstChapter[level].Aide ?? firstChapter[level].Plain
                : firstChapter[level].Plain
            )
        : kind.IsBoss ? new(5.7f, 0.66f, 1.2f)
        : new(0.55f, 0.5f, 1.2f);

    public static EnemyStrength Of(EnemyRows.Kind kind, int id, int level, int stepsBelow)
    {
        int power = powerByLevel[level];
        if (stepsBelow > 0)
        {
            // The second chapter's first fight is a step above the first chapter; in the next areas, the first is no harder than those before.
            int steps = level == SecondChapter ? Steps : Steps - 1;
            power = (int)(power * MathF.Pow((float)powerByLevel[level - 1] / power, (float)stepsBelow / steps));
        }
        int Part(float share) => (int)MathF.Round(power * share);
        // A party's HP grow more slowly than its power, and so do the blows that it takes.
        float blow = MathF.Pow((float)powerByLevel[0] / power, 0.02f) * kind.Force / 100;
        var build = BuildOf(kind, level);
        int attack = Part(blow * build.Attack),
            defence = Part(build.Defence);
        return new()
        {
            EnemyId = id,
            Level = 1 + level * 3,
            Rank = RankAt(level),
            Hp = Part(build.Hp * kind.Beast.Endurance),
            Stats =
            [
                attack,
                defence,
                Part(0.5f),
                Part(kind.IsBoss ? 0.55f : 0.6f) + kind.Beast.Slipperiness,
                attack,
                defence,
                Part(0.3f),
                Part(0.3f),
            ],
        };
    }
}
