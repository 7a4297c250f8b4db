using System.Numerics;
using Orvane.Content.Cast;
using Orvane.Content.Pictures.Enemies;
using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Battle;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using static Orvane.SystemDefine;

/// <summary>Where enemies stand, and whether everybody is seen there.</summary>
static class EnemyPlacements
{
    const int FirstPlacement = GachaConstant.GACHA_SKILL_VIEW_ENEMY_FORMATION_ID;

    // Cells from (0, 0), far and high, to (50, 58), near the party and just above the commands. Above 24 the pointer would lie on heads.
    // The lowest line is the front: one for each column, as the player sees them. A boss reaches from the middle into the front.
    const string Placements = """
        五人・扇       | 41 26 1,41 42 1,41 58 1,17 33 2,17 52 2
        五人・くさび   | 41 40 1,38 24 1,38 58 1,17 32 2,17 52 2
        五人・二の陣   | 41 32 1,41 52 1,17 24 2,17 43 2,17 58 2
        五人・行列     | 41 24 1,41 40 1,39 58 1,17 31 2,17 47 2
        五人・鉢合わせ | 41 24 1,41 58 1,34 43 1,17 29 2,17 52 2
        五人・横並び   | 40 23 1,17 30 2,41 38 1,17 46 2,40 54 1
        四人・四角     | 41 24 1,41 46 1,17 33 2,17 53 2
        四人・ひし形   | 41 40 1,29 24 2,29 58 2,17 40 3
        四人・階段     | 41 24 1,17 35 2,41 51 1,17 58 2
        四人・壁       | 41 24 1,18 36 2,41 46 1,18 53 2
        三人・山       | 41 39 1,17 26 2,17 52 2
        三人・谷       | 41 24 1,41 54 1,17 39 2
        三人・横並び   | 33 26 1,27 42 1,32 58 1
        三人・しんがり | 41 47 1,30 27 2,17 51 3
        二人・前と後   | 41 39 1,17 35 2
        二人・左右     | 30 26 1,30 50 1
        二人・斜め     | 41 27 1,17 48 2
        一人・大物     | 29 44 1
        一人・前へ     | 34 38 1
        三人・大物と供 | 28 43 1,45 56 1,17 55 2
        四人・大物と供 | 32 55 1,48 24 1,17 58 2,17 24 2
        三人・大物と左 | 28 42 1,45 56 1,17 50 2
        三人・大物と右 | 28 42 1,45 50 1,17 55 2
        三人・大物と人 | 28 42 1,45 50 1,17 50 2
        三人・大物と扇 | 26 40 1,45 24 1,45 56 1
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
    /// <param name="kinds">The base enemies.</param>
    public static float Crowding(IEnumerable<int> kinds, EnemyFormation placement)
    {
        var figures = kinds
            .Zip(placement.positions, (id, cell) =>
            {
                var beast = Array.Find(Bestiary.Beasts, beast => beast.Id == id)!;
                var place = Formation.GetEnemyPosition(cell.x, cell.y) * 100;
                // A dot figure has its middle on its place, and no empty corners. Wings, beaks and tails leave those of a picture empty.
                var (size, middle, body) =
                    beast.DotId > 0 ? (new Vector2(80, 140), 1, 1) : (new Vector2(Menagerie.Of(id).Width, beast.Height), 0.7f, 0.85f);
                float rise = beast.DotId > 0 ? 0 : size.Y / 2;
                return (Place: new Vector2(place.X, place.Y + rise), Middle: size * middle, Body: size * body, Depth: cell.y);
            })
            .ToList();
        return (
            from back in figures
            from front in figures
            where front != back && front.Depth >= back.Depth
            let apart = Vector2.Abs(back.Place - front.Place)
            let covered = Vector2.Clamp((back.Middle + front.Body) / 2 - apart, Vector2.Zero, back.Middle) / back.Middle
            select covered.X * covered.Y
        )
            .DefaultIfEmpty()
            .Max();
    }

    /// <summary>Whether somebody stands so high that the pointer lies on the head: it stays below the boss's name and gauge.</summary>
    public static bool IsAnyHeadCovered(IEnumerable<int> kinds, EnemyFormation placement)
    {
        // Hats, hair and the air above them.
        const float Tip = 16;
        return kinds
            .Zip(placement.positions)
            .Any(pair =>
            {
                var beast = Array.Find(Bestiary.Beasts, beast => beast.Id == pair.First)!;
                float head = OnScreen(pair.Second, new(0, beast.DotId > 0 ? beast.Height / 2 : beast.Top)).Y;
                return head - Tip > CANVAS_HEIGHT / 2 - BattleUIPointer.TOP - UIPointer.SIZE / 2;
            });
    }

    /// <summary>Whether the pointer over somebody lies on another's face, or touches it: the wrong one would seem to be chosen.</summary>
    public static bool IsAnyFaceCovered(IEnumerable<int> kinds, EnemyFormation placement)
    {
        const float Near = 46;
        var figures = kinds
            .Zip(placement.positions, (id, cell) =>
            {
                var beast = Array.Find(Bestiary.Beasts, beast => beast.Id == id)!;
                return (Pointer: OnScreen(cell, default) + new Vector2(0, EnemyRows.PointerOf(beast)), Face: OnScreen(cell, FaceOf(beast)));
            })
            .ToList();
        return figures.Exists(chosen => figures.Exists(other => other != chosen && Vector2.Distance(chosen.Pointer, other.Face) < Near));
    }

    /// <summary>From the figure's place, in its pixels.</summary>
    static Vector2 FaceOf(Beast beast)
    {
        if (beast.DotId > 0)
            return new(0, 34);
        var creature = Menagerie.Of(beast.Id);
        // Below the feet its picture has room for the outline.
        return new(creature.Face.X * creature.Zoom, 6 - creature.Face.Y * creature.Zoom);
    }

    /// <summary>Where a point of a figure is while commands are chosen, from the middle of the screen.</summary>
    static Vector2 OnScreen(EnemyFormationBase.Position cell, Vector2 point)
    {
        const float Zoom = STANDARD_ORTHO_SIZE / (STANDARD_ORTHO_SIZE + ADD_IN_ORTHO_SIZE);
        var place = Formation.GetEnemyPosition(cell.x, cell.y);
        return (new Vector2(place.X, place.Y - COMMAND_CAMERA_Y) * PIXEL_PER_UNIT + point) * Zoom;
    }

    /// <summary>Whether the panel of commands covers a dot figure's feet: it has its middle on its place, others stand on theirs.</summary>
    public static bool IsAnybodyCutOff(Draft draft, List<int> lineUp, EnemyFormation placement)
    {
        const int Lowest = 54;
        return lineUp
            .Zip(placement.positions)
            .Any(pair => pair.Second.y > Lowest && draft.Get<BaseEnemy>(draft.Get<Enemy>(pair.First).base_enemy_id).pc_flag);
    }
}
