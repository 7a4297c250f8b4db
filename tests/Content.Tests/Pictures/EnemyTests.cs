/*
 * Checks enemy pictures and where they stand by drawing sheets into bitmaps and reading the pixels
 * back. A figure is reduced to what a test needs, such as its right outline, its reach to the left
 * or a coarse set of dots, stored under the name of its first cut and then set against the cells
 * of each line-up. Positions are multiplied by 100 to get pixels. Two tests feed EnemyCheck with
 * spoilt data to prove that it reports faults, and the last ones measure picture memory and the
 * places of map symbols.
 */
using Orvane.Content.Checks;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Enemies;
using Orvane.Content.Pictures.Places;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using SkiaSharp;

namespace Orvane.Content.Tests.Pictures;

public class EnemyTests
{
    /// <summary>
    /// Shared by all tests of the class. One of them moves cells of these tables for a while and
    /// puts them back; xUnit runs the tests of one class one after another, so the others do not
    /// see the moved cells.
    /// </summary>
    static readonly (Tables Master, ServerTables Server) world = WorldRows.Make(new Calendar(new DateOnly(2026, 4, 1)));
    static readonly Tables tables = world.Master;

    [Fact]
    public void No_enemy_is_cut_off_by_the_edge_of_its_picture()
    {
        var faults = EnemyPictures
            .Sheets(tables)
            .AsParallel()
            .Where(IsFigure)
            .Select(sheet =>
            {
                // Each sheet gets a bitmap of its own, because the query draws several sheets at
                // once.
                using var bitmap = new SKBitmap(sheet.Width, sheet.Height);
                using (var canvas = new SKCanvas(bitmap))
                    sheet.Draw(canvas);
                // Below 2 is nothing, or the outline.
                int right = sheet.Width / 3 * 3 - 1,
                    bottom = sheet.Height / 3 * 3 - 1;
                // Sheets are measured in dots of 3 pixels, so the last whole dot decides where the
                // edge is: a width of 200 gives a right of 197. Dividing the count by 3 turns
                // pixels into dots, and one or two stray pixels come out as 0.
                int Row(int y) => Enumerable.Range(0, right).Count(x => bitmap.GetPixel(x, y).Red > 1) / 3;
                int Column(int x) => Enumerable.Range(0, bottom).Count(y => bitmap.GetPixel(x, y).Red > 1) / 3;
                var (above, below, before, after) = (Row(0), Row(bottom), Column(0), Column(right));
                return above + below + before + after == 0
                    ? ""
                    : $"{sheet.Cuts[0].Name}: {above} dots above, {below} below, {before} left, {after} right";
            })
            .Where(name => name != "");
        // Nothing is drawn before this line, as the query is deferred. The parallel query keeps no
        // order, so the lines of the message may change places from run to run.
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    [Fact]
    public void The_check_finds_an_enemy_without_a_fight_and_one_that_outgrew_its_sheet()
    {
        int kite = tables.Array<BaseEnemy>()[3].id;
        // Takes out every line-up in which this kind stands, but keeps the rounds, even if one is
        // left with no line-up. The lists are new, so the shared world stays as it was.
        ServerTables without = new()
        {
            Rounds =
            [
                .. world.Server.Rounds.Select(round => new RoundEnemies
                {
                    RoundId = round.RoundId,
                    LineUps = [.. round.LineUps.Where(lineUp => !lineUp.Exists(id => tables.Get<Enemy>(id)!.base_enemy_id == kite))],
                }),
            ],
        };
        Assert.Contains(EnemyCheck.WithoutFight(tables, without), fault => fault.Contains($"{kite}"));

        var creature = Menagerie.Of(kite);
        int height = Array.Find(Cast.Bestiary.Beasts, beast => beast.Id == kite)!.Height;
        Assert.Equal(0, EnemyCheck.MissingHeight(creature, height));
        // The creature at its own zoom loses nothing. Half as large again, it must lose at least
        // 20, which proves that the check measures the drawing and does not simply return 0. The
        // with expression makes a copy, so the creature of the Menagerie is not changed.
        Assert.InRange(EnemyCheck.MissingHeight(creature with { Zoom = creature.Zoom * 1.5f }, height), 20, height);
    }

    [Fact]
    public void The_check_finds_who_is_hidden_by_another_or_by_the_pointer()
    {
        // Two enemies are needed, one for each cell that is moved below. The check then gets this
        // round alone, so the number of faults can be compared with the number of its line-ups.
        var round = world.Server.Rounds.First(round => round.LineUps[0].Count == 2);
        var placement = tables.Get<EnemyFormation>(tables.Get<Round>(round.RoundId)!.formation_id)!;
        ServerTables one = new() { Rounds = [round] };
        // These are the formation's own cells, not copies: what is written to them reaches the
        // check through tables.
        var (back, front) = (placement.positions[0], placement.positions[1]);
        var known = (back.x, back.y, front.x, front.y);
        // The round must be free of faults at first, or the counts below would prove nothing about
        // the moved cells.
        Assert.Empty(EnemyCheck.Hidden(tables, one));
        // Each arrangement must give one fault of its sort per line-up. The finally restores the
        // cells even when an assertion throws; otherwise the tests that run later would see the
        // wrong places.
        try
        {
            (back.x, back.y, front.x, front.y) = (41, 14, 17, 40);
            Assert.Equal(round.LineUps.Count, EnemyCheck.Hidden(tables, one).Count(fault => fault.Contains("pointer")));
            (back.x, back.y, front.x, front.y) = (41, 40, 41, 44);
            Assert.Equal(round.LineUps.Count, EnemyCheck.Hidden(tables, one).Count(fault => fault.Contains("hides")));
            (back.x, back.y, front.x, front.y) = (41, 40, 41, 49);
            // With the same x, a front cell 4 lower hides the enemy behind, and one 9 lower covers
            // only its face.
            Assert.Equal(round.LineUps.Count, EnemyCheck.Hidden(tables, one).Count(fault => fault.Contains("another's face")));
        }
        finally
        {
            (back.x, back.y, front.x, front.y) = known;
        }
    }

    /// <summary>In pixels from an ally's place: its figure and the plate at its feet reach 55 to the left, 55 up and 100 down.</summary>
    [Fact]
    public void No_enemy_of_a_line_up_touches_an_ally_of_any_formation()
    {
        // Each figure is drawn once here and its outline reused for every cell and ally.
        var outlines = EnemyPictures.Sheets(tables).AsParallel().Where(IsFigure).ToDictionary(sheet => sheet.Cuts[0].Name, RightOutline);
        var allies = tables.Array<Formation>().SelectMany(row => row.positions).Select(cell => (cell.x, cell.y)).Distinct().ToList();
        // The vector way leads from the enemy's feet to the ally in pixels, and the dots are
        // measured from the same feet with y upwards. If way is (200, 30), a dot touches when its
        // X is over 145 and its Y lies between -70 and 85. No limit to the right is needed,
        // because a row that ends beyond the ally has reached it as well.
        var faults =
            from enemy in Standing()
            from ally in allies
            let way = (Formation.GetPlayerPosition(ally.x, ally.y) - Formation.GetEnemyPosition(enemy.Cell.x, enemy.Cell.y)) * 100
            where outlines[$"tex_enm_{enemy.Kind.id}"].Exists(dot => dot.X > way.X - 55 && dot.Y < way.Y + 55 && dot.Y > way.Y - 100)
            select $"{enemy.Kind.name} on {enemy.Cell.x} {enemy.Cell.y} of {enemy.Placement} touches an ally on {ally.x} {ally.y}";
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    /// <summary>Great enemies stand far to the left. The window shows 360 pixels on either side of the stage's middle.</summary>
    [Fact]
    public void No_enemy_of_a_line_up_leaves_the_window()
    {
        var widths = EnemyPictures.Sheets(tables).AsParallel().Where(IsFigure).ToDictionary(sheet => sheet.Cuts[0].Name, LeftReach);
        // An enemy 200 pixels left of the middle whose picture reaches 180 further left has 180 -
        // 360 + 200 = 20 pixels outside the window.
        var faults =
            from enemy in Standing()
            let hidden = widths[$"tex_enm_{enemy.Kind.id}"] - 360 - Formation.GetEnemyPosition(enemy.Cell.x, enemy.Cell.y).X * 100
            where hidden > 0
            select $"{enemy.Kind.name} on {enemy.Cell.x} {enemy.Cell.y} of {enemy.Placement}: {hidden:0} pixels";
        Assert.True(!faults.Any(), string.Join("\n", faults));
    }

    /// <summary>Whoever stands lower covers what is behind.</summary>
    [Fact]
    public void Everybody_in_a_line_up_can_be_seen()
    {
        const int Dot = 6;
        var figures = EnemyPictures.Sheets(tables).AsParallel().Where(IsFigure).ToDictionary(sheet => sheet.Cuts[0].Name, Dots);
        // Stands in for kinds with pc_flag, whose sheets are not looked up: 10 by 18 dots around
        // the place itself, that is 60 by 108 pixels.
        var person = (from x in Enumerable.Range(-5, 10) from y in Enumerable.Range(-9, 18) select (x, y)).ToHashSet();
        var faults = new SortedSet<string>();
        foreach (var round in world.Server.Rounds)
        foreach (var lineUp in round.LineUps)
        {
            var placement = tables.Get<EnemyFormation>(tables.Get<Round>(round.RoundId)!.formation_id)!;
            HashSet<(int, int)> covered = [];
            // Goes from the front to the back, since a greater y is lower on the screen. When an
            // enemy's turn comes, covered holds just the dots of those in front of it.
            foreach (var (enemy, cell) in lineUp.Zip(placement.positions).OrderByDescending(one => one.Second.y))
            {
                var kind = tables.Get<BaseEnemy>(tables.Get<Enemy>(enemy)!.base_enemy_id)!;
                var feet = Formation.GetEnemyPosition(cell.x, cell.y) * 100 / Dot;
                var own = (kind.pc_flag ? person : figures[$"tex_enm_{kind.id}"])
                    .Select(dot => (dot.Item1 + (int)feet.X, dot.Item2 + (int)feet.Y))
                    .ToHashSet();
                // Whole per cent, rounded down: 149 of 200 dots give 74, a fault. A figure without
                // a single dot would divide by zero.
                int seen = own.Count(dot => !covered.Contains(dot)) * 100 / own.Count;
                if (seen < 75)
                    faults.Add($"{seen:00} % of {kind.name} on {cell.x} {cell.y} of {placement.name}");
                // Must follow the count, or the figure would be hidden by itself.
                covered.UnionWith(own);
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));

        static HashSet<(int, int)> Dots(Sheet sheet)
        {
            using var bitmap = new SKBitmap(sheet.Width, sheet.Height);
            using (var canvas = new SKCanvas(bitmap))
                sheet.Draw(canvas);
            // Looks at one pixel for each square of 6 and counts from the middle of the lower
            // edge, with y upwards. In a sheet 300 wide and 240 high, the first square becomes
            // (-25, 40).
            return
            [
                .. from x in Enumerable.Range(0, sheet.Width / Dot)
                from y in Enumerable.Range(0, sheet.Height / Dot)
                where bitmap.GetPixel(x * Dot, y * Dot).Red > 0
                select (x - sheet.Width / 2 / Dot, sheet.Height / Dot - y),
            ];
        }
    }

    /// <summary>
    /// Enemies with pc_flag are left out, because the callers look up a tex_enm_ picture for each
    /// kind they get. Repeats are dropped, so a placement used by many rounds is tested and
    /// reported less often.
    /// </summary>
    static IEnumerable<(string Placement, EnemyFormationBase.Position Cell, BaseEnemy Kind)> Standing() =>
        (
            from round in world.Server.Rounds
            let placement = tables.Get<EnemyFormation>(tables.Get<Round>(round.RoundId)!.formation_id)!
            from lineUp in round.LineUps
            from one in lineUp.Zip(placement.positions)
            select (placement.name, one.Second, Kind: tables.Get<BaseEnemy>(tables.Get<Enemy>(one.First)!.base_enemy_id)!)
        )
            .Distinct()
            .Where(enemy => !enemy.Kind.pc_flag);

    /// <summary>
    /// The dictionaries above hold only these sheets. A kind without pc_flag whose id begins with
    /// another digit would not be found in them.
    /// </summary>
    static bool IsFigure(Sheet sheet) => sheet.Cuts[0].Name.StartsWith("tex_enm_1");

    /// <summary>The last dot of each row of a figure, measured from its feet upwards.</summary>
    static List<SKPointI> RightOutline(Sheet sheet)
    {
        using var bitmap = new SKBitmap(sheet.Width, sheet.Height);
        using (var canvas = new SKCanvas(bitmap))
            sheet.Draw(canvas);
        List<SKPointI> dots = [];
        for (int y = 0; y < sheet.Height; y += 3)
        {
            // Searches from the right. An empty row gives 0, which becomes the far left of the
            // sheet once half the width is taken off.
            int x = Enumerable.Range(0, sheet.Width).Reverse().FirstOrDefault(x => bitmap.GetPixel(x, y).Red > 0);
            dots.Add(new(x - sheet.Width / 2, sheet.Height - y));
        }
        return dots;
    }

    static int LeftReach(Sheet sheet)
    {
        using var bitmap = new SKBitmap(sheet.Width, sheet.Height);
        using (var canvas = new SKCanvas(bitmap))
            sheet.Draw(canvas);
        bool IsEmpty(int x) => Enumerable.Range(0, sheet.Height).All(y => bitmap.GetPixel(x, y).Red == 0);
        // Distance from the middle to the first column with a drawn pixel: 130 if a sheet 300 wide
        // begins at column 20. An empty sheet throws.
        return sheet.Width / 2 - Enumerable.Range(0, sheet.Width).First(x => !IsEmpty(x));
    }

    [Fact]
    public void The_pictures_of_a_full_battle_leave_room_for_effects_in_150_megabytes()
    {
        // Of a style, battles show the cut-in, the icon and the upright strip. The title and the menus' scenery have gone
        // with their scenes (SceneMemoryTests).
        string[] gone = ["Title", "Party", "Quest", "Shop", "Smith", "Dojo", "Texture/Gacha", "Texture/StyleStage"];
        var shown = PictureStage
            .Sheets(tables)
            .Where(sheet =>
                !gone.Any(folder => sheet.Bundle.StartsWith(PictureStage.BuiltIn + folder))
                && (!sheet.Bundle.StartsWith("texture/style/") || sheet.Cuts[0].Name.Split('_')[1] is "cutin" or "icon" or "vertical")
            );
        // Four bytes for each pixel, in millions of bytes: a sheet of 1000 by 500 weighs 2.
        var sizes = shown
            .GroupBy(sheet => sheet.Bundle)
            .ToDictionary(group => group.Key, group => group.Sum(sheet => sheet.Width * sheet.Height * 4 / 1e6));
        // Adds up the heaviest bundles under a folder, as the worst battle would load them. If
        // there are fewer than count, it takes what there is; an unknown folder gives 0.
        double Heaviest(string folder, int count) =>
            sizes.Where(size => size.Key.StartsWith(folder)).Select(size => size.Value).OrderDescending().Take(count).Sum();
        // All that is built in, the place, a great enemy with four others, and the party.
        double whole =
            Heaviest("built-in/", 99)
            + Heaviest("scenery/", 1)
            + Heaviest("puppet/", 1)
            + Heaviest("texture/enemy/", 5)
            + Heaviest("texture/character/", 5)
            + Heaviest("texture/style/", 5);
        // The lower limit matters too: if bundles were renamed and the folders above matched
        // nothing, the sum would fall towards 0 and an upper limit alone would still pass.
        Assert.InRange(whole, 20, 100);
    }

    [Fact]
    public void Symbols_lie_on_the_map_with_room_for_the_camera()
    {
        // Half the map in units of 100 pixels, less half a window, so that a camera centred on a
        // symbol shows nothing beyond the map. A map 2000 pixels wide leaves 10 - 3.6 = 6.4 to
        // either side.
        float wide = WorldMap.TILE * WorldMap.COLUMNS / 200f - 3.6f,
            high = WorldMap.TILE * WorldMap.ROWS / 200f - 6.4f;
        Assert.All(tables.Array<Symbol>(), symbol => Assert.True(Math.Abs(symbol.x) <= wide && Math.Abs(symbol.y) <= high, symbol.name));
    }
}
