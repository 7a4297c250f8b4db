using Orvane.Content.Cast;
using Orvane.Content.Pictures.Enemies;
using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Model.Master;

/// <summary>Where enemies stand, and whether everybody is seen there.</summary>
static class EnemyPlacements
{
    const int FirstPlacement = GachaConstant.GACHA_SKILL_VIEW_ENEMY_FORMATION_ID;

    // Cells from (0, 0), far and high, to (50, 50), near the party and low. The lowest line is the front: one for each column, as the
    // player sees them. A boss reaches from the middle into the front.
    const string Placements = """
        五人・扇       | 41 16 1,41 34 1,41 52 1,17 23 2,17 45 2
        五人・くさび   | 41 34 1,38 16 1,38 52 1,17 24 2,17 45 2
        五人・二の陣   | 41 23 1,41 45 1,17 13 2,17 33 2,17 52 2
        五人・行列     | 41 14 1,41 33 1,39 52 1,17 21 2,17 40 2
        五人・鉢合わせ | 41 15 1,41 52 1,36 33 1,17 20 2,17 46 2
        五人・横並び   | 40 13 1,17 20 2,41 31 1,17 40 2,40 49 1
        四人・四角     | 41 15 1,41 39 1,17 26 2,17 46 2
        四人・ひし形   | 41 34 1,29 16 2,29 52 2,17 34 3
        四人・階段     | 41 17 1,17 28 2,41 44 1,17 51 2
        四人・壁       | 41 15 1,18 27 2,41 41 1,18 48 2
        三人・山       | 41 34 1,17 20 2,17 48 2
        三人・谷       | 41 19 1,41 50 1,17 35 2
        三人・横並び   | 33 15 1,27 34 1,32 52 1
        三人・しんがり | 41 42 1,30 22 2,17 46 3
        二人・前と後   | 41 37 1,17 33 2
        二人・左右     | 30 22 1,30 46 1
        二人・斜め     | 41 24 1,17 45 2
        一人・大物     | 29 42 1
        一人・前へ     | 34 36 1
        三人・大物と供 | 28 37 1,45 53 1,17 52 2
        四人・大物と供 | 28 45 1,41 18 1,17 52 2,17 15 2
        三人・大物と左 | 28 37 1,45 53 1,17 47 2
        三人・大物と右 | 28 37 1,45 47 1,17 52 2
        三人・大物と人 | 28 37 1,45 47 1,17 47 2
        三人・大物と扇 | 26 36 1,45 19 1,45 53 1
        """;

    /// <summary>Its first place is the boss's.</summary>
    public static bool IsForBoss(EnemyFormation placement) => placement.name.Contains("大物");

    public static void Add(Draft draft)
    {
        int id = FirstPlacement;
        foreach (string[] cells in TextTable.Read(Placements, 2))
            draft.Add(
                new EnemyFormation
                {
                    id = id++,
                    name = cells[0],
                    positions =
                    [
                        .. cells[1]
                            .Split(',')
                            .Select(place => place.Split(' ').Select(int.Parse).ToArray())
                            .Select(p => new EnemyFormationBase.Position
                            {
                                x = p[0],
                                y = p[1],
                                line = p[2],
                            }),
                    ],
                }
            );
    }

    /// <summary>Whether names would cover each other at the beginning of a turn, when all are shown.</summary>
    public static bool DoNamesTouch(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        const int Letter = 21,
            Line = 30;
        var names = lineUp
            .Zip(placement.positions, (enemy, cell) =>
            {
                var kind = draft.Get<BaseEnemy>(draft.Get<Enemy>(enemy).base_enemy_id);
                var feet = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
                return (feet.X, Y: feet.Y + draft.Get<EnemyOffset>(kind.id).offset_name_tag_y, Width: kind.name.Length * Letter);
            })
            .ToList();
        return names
            .Where((a, i) => names[..i].Exists(b => MathF.Abs(a.Y - b.Y) < Line && MathF.Abs(a.X - b.X) < (a.Width + b.Width) / 2 + 10))
            .Any();
    }

    /// <summary>From here on figures seem to stand on each other.</summary>
    public const float Crowded = 0.2f;

    /// <summary>The largest part of anybody's middle that is behind another figure: 0 when all are seen, 1 when one is hidden.</summary>
    public static float Crowding(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        // Wings, beaks and tails leave the corners of a picture empty.
        const float Middle = 0.7f,
            Body = 0.85f;
        var figures = lineUp
            .Zip(placement.positions, (enemy, cell) =>
            {
                var beast = Array.Find(Bestiary.Beasts, beast => beast.Id == draft.Get<Enemy>(enemy).base_enemy_id)!;
                var place = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
                // A dot figure has its middle on its place, and no empty corners.
                var (width, height, middle) =
                    beast.DotId > 0 ? (80, 140, place.Y) : (Menagerie.Of(beast.Id).Width, beast.Height, place.Y + beast.Height / 2f);
                return (place.X, Y: middle, Width: width, Height: height, Depth: cell.y);
            })
            .ToList();
        return (
            from back in figures
            from front in figures
            where front != back && front.Depth >= back.Depth
            select Covered(back.X - front.X, back.Width, front.Width) * Covered(back.Y - front.Y, back.Height, front.Height)
        )
            .DefaultIfEmpty()
            .Max();

        static float Covered(float apart, int back, int front) =>
            Math.Clamp((back * Middle + front * Body) / 2 - MathF.Abs(apart), 0, back * Middle) / (back * Middle);
    }

    /// <summary>Whether the panel of commands covers a dot figure's feet: it has its middle on its place, others stand on theirs.</summary>
    public static bool IsAnybodyCutOff(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        const int Lowest = 49;
        return lineUp
            .Zip(placement.positions)
            .Any(pair => pair.Second.y > Lowest && draft.Get<BaseEnemy>(draft.Get<Enemy>(pair.First).base_enemy_id).pc_flag);
    }
}
