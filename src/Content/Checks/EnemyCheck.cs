/*
 * Looks for three kinds of trouble with enemies: kinds that no line-up uses, line-ups whose
 * figures or pointers cover each other, and drawings that rise above their sheet. The first two
 * follow ids from the server's rounds through Enemy to BaseEnemy and leave the geometry to
 * EnemyPlacements. The third needs no tables: it paints each creature of the bestiary that has no
 * dot sheet into a small bitmap covering only the space above the sheet, and searches that for
 * opaque pixels.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Enemies;
using Orvane.Content.Rows;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using SkiaSharp;

namespace Orvane.Content.Checks;

/// <summary>What nobody would miss and what nobody would see: enemies without a fight, and drawings cut by their sheet's edge.</summary>
static class EnemyCheck
{
    /// <summary>How far beyond the sheet it looks, and how coarsely.</summary>
    const int BEYOND = 300,
        STEP = 3;

    /// <summary>
    /// Lowest alpha, of 255, that counts as part of the drawing; soft edges at 149 or below are
    /// ignored.
    /// </summary>
    const byte SOLID = 150;

    public static IEnumerable<string> Faults(Tables tables, ServerTables server) =>
        [.. WithoutFight(tables, server), .. Hidden(tables, server), .. Cut()];

    public static IEnumerable<string> WithoutFight(Tables tables, ServerTables server)
    {
        // An enemy id without a row becomes 0 instead of stopping the check, so it merely marks no
        // real kind as used.
        var fighting = server
            .Rounds.SelectMany(round => round.LineUps)
            .SelectMany(lineUp => lineUp)
            .Select(id => tables.Get<Enemy>(id)?.base_enemy_id ?? 0)
            .ToHashSet();
        foreach (var kind in tables.Array<BaseEnemy>().Where(kind => !fighting.Contains(kind.id)))
            yield return $"Enemy {kind.id} {kind.name} fights nowhere.";
    }

    /// <summary>Line-ups in which somebody stands behind another, or where the pointer lies on a face.</summary>
    public static IEnumerable<string> Hidden(Tables tables, ServerTables server)
    {
        // A crowding of exactly 0.4 is still accepted. The three tests below are independent, so
        // one line-up can yield up to three faults.
        const float Most = 0.4f;
        foreach (var round in server.Rounds)
        foreach (var lineUp in round.LineUps)
        {
            // Unlike the check above, this needs a row for every id: round, formation, enemy and
            // kind must exist, or it throws.
            var placement = tables.Get<EnemyFormation>(tables.Get<Round>(round.RoundId)!.formation_id)!;
            // Keeps order and repeats, so two enemies of one kind remain two figures in the
            // placement.
            var kinds = lineUp.ConvertAll(id => tables.Get<Enemy>(id)!.base_enemy_id);
            string names = string.Join(", ", kinds.Select(id => tables.Get<BaseEnemy>(id)!.name));
            if (EnemyPlacements.Crowding(kinds, placement) > Most)
                yield return $"In round {round.RoundId}, {placement.name}, one of {names} hides another.";
            if (EnemyPlacements.IsAnyHeadCovered(kinds, placement))
                yield return $"In round {round.RoundId}, {placement.name}, the pointer lies on the head of one of {names}.";
            if (EnemyPlacements.IsAnyFaceCovered(kinds, placement))
                yield return $"In round {round.RoundId}, {placement.name}, the pointer over one of {names} lies on another's face.";
        }
    }

    static IEnumerable<string> Cut()
    {
        // Beasts with a dot sheet are passed over. Top is the height the drawing is measured
        // against.
        foreach (var beast in Bestiary.Beasts.Where(beast => beast.DotId == 0))
            if (MissingHeight(Menagerie.Of(beast.Id), beast.Top) is > 0 and var missing)
                yield return $"The drawing of enemy {beast.Id} {beast.Name} is {missing} higher than {beast.Top}, where its sheet or its head should end.";
    }

    /// <summary>How much of a creature is above a sheet of this height.</summary>
    public static int MissingHeight(Creature creature, int height)
    {
        // One pixel stands for 3 by 3 units, which makes 100 rows for the 300 units above the
        // sheet. Alpha8 stores a single byte per pixel, as the search below expects.
        int width = creature.Width / STEP;
        using var bitmap = new SKBitmap(width, BEYOND / STEP, SKColorType.Alpha8, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            // The shift comes after the scaling and so counts in drawing units: height 0 falls on
            // row 100, just below the bitmap, and -300 on row 0. Only what rises above the sheet
            // is therefore painted. Layers of light are left out, so a glow may pass the edge.
            canvas.Scale(1f / STEP);
            canvas.Translate(0, BEYOND);
            EnemyPictures.Stand(canvas, creature, height, creature.Layers.Where(layer => !layer.IsLight));
        }
        // Goes from the top down, so the first hit is the highest point: row 90 gives 300 - 90 * 3
        // = 30. The result is a multiple of 3 and at most 300, even for a taller drawing. Rows are
        // found by RowBytes because a row in memory may be longer than its pixels.
        for (int y = 0; y < bitmap.Height; y++)
            if (bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, width).ContainsAnyInRange(SOLID, byte.MaxValue))
                return BEYOND - y * STEP;
        return 0;
    }
}
