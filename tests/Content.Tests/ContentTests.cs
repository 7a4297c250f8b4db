/*
 * Checks the game's generated content in two ways. Some tests build all rows in memory with
 * WorldRows.Make and hold them against rules that tie tables, stories and tips together. The
 * others run ContentMaker into a temporary folder, mostly with one tiny stage in place of the real
 * ones, and compare files, versions and the number of runs to see what was made again. The time
 * zone is state of the whole process, so the one that was found is kept and put back in Dispose.
 */
using Orvane.Content.Checks;
using Orvane.Content.Making;
using Orvane.Content.Rows;
using Orvane.Content.Stories;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Cell = Orvane.Model.Master.FormationBase.Position;

namespace Orvane.Content.Tests;

public sealed class ContentTests : IDisposable
{
    /// <summary>
    /// Content depends on the day it is made for, so a fixed one keeps the results the same on
    /// every run.
    /// </summary>
    static readonly DateOnly day = new(2026, 4, 1);

    readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    /// <summary>
    /// Read before a test can change it. Null means that the variable wasn't set, and setting it to
    /// null removes it again.
    /// </summary>
    readonly string? zone = Environment.GetEnvironmentVariable("TZ");

    public void Dispose()
    {
        TravelTo(zone);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void No_row_breaks_a_rule() => Assert.Empty(ContentCheck.Faults(day));

    /// <summary>
    /// Measured in cells: a figure with the plate at its feet is 19 wide and 13 high in battle, the plate alone 21 wide and 3 high while
    /// commands are chosen, and the stage ends at 3 and 45. The plate hides the arrow over whoever stands within 14 beside and 15 below it.
    /// </summary>
    [Fact]
    public void No_plate_of_a_formation_covers_a_neighbour_or_leaves_the_stage() =>
        Assert.All(WorldRows.Make(new Calendar(day)).Master.Array<Model.Master.Formation>(), formation =>
        {
            // Each place is compared only with those before it. That covers every pair, because
            // IsWithin gives the same answer whichever of the two comes first.
            foreach (var (i, place) in formation.positions.Index())
            {
                Assert.InRange(place.x, 3, 45);
                Assert.InRange(place.y, 3, 45);
                Assert.False(
                    formation
                        .positions.Take(i)
                        .Any(other => IsWithin(19, 13, place, other) || IsWithin(21, 3, place, other) || IsWithin(14, 15, place, other)),
                    $"Place {i + 1} of {formation.name} is too near an earlier one."
                );
            }
        });

    /// <summary>
    /// Touching is allowed: with a width of 19, places 18 apart are too near if their heights are
    /// as well, but places 19 apart are clear.
    /// </summary>
    static bool IsWithin(int width, int height, Cell place, Cell other) =>
        Math.Abs(other.x - place.x) < width && Math.Abs(other.y - place.y) < height;

    [Fact]
    public void The_first_battle_is_fought_by_those_whom_the_story_before_it_shows()
    {
        var world = WorldRows.Make(new Calendar(day));
        var (master, server) = (world.Master, world.Server);
        string story = StoryStage.Scripts(master).First(script => script.Name == "90000-010").Text;
        var round = master.Get<Model.Master.Battle>(BattleRows.TutorialBattle)!.round_ids[0];
        var monsters = server.Rounds.Find(row => row.RoundId == round)!.LineUps[0];
        // The comma closes the number, so that an id of 12 isn't found in 123.
        Assert.All(monsters, id => Assert.Contains($"Id={master.Get<Model.Master.Enemy>(id)!.base_enemy_id},", story));

        // Styles and drama characters are different tables with their own ids, so the guests are
        // matched with the figures in the story by the dot_id that both carry.
        var figures = master.Array<Model.Master.DramaCharacter>().Where(row => story.Contains($"masterId={row.id},"));
        Assert.All(server.Prologue.Members, guest =>
            Assert.Contains(master.Get<Model.Master.Style>(guest.StyleId)!.dot_id, figures.Select(row => row.dot_id))
        );
    }

    /// <summary>The dojo asks for many battles, so nobody is to raise a style for a leap that doesn't come.</summary>
    [Fact]
    public void The_tip_on_levels_names_those_at_which_styles_leap()
    {
        // The smallest bonus to all parameters that counts as a leap; smaller ones need no tip.
        const int LEAP = 50;
        var master = WorldRows.Make(new Calendar(day)).Master;
        // Maps each rarity to the levels at which one of its styles leaps. Levels can occur more
        // than once here, and Distinct removes the repeats below.
        var leaps = master
            .Array<Model.Master.StyleBonus>()
            .Where(row => row is { style_bonus_type: Model.Master.StyleBonusType.AddAllParameter, style_bonus_value: >= LEAP })
            .ToLookup(row => master.Get<Model.Master.Style>(row.style_id)!.rarity, row => row.reached_level);
        string rarities = string.Join('と', leaps.Select(group => group.Key).Order().Select(rarity => $"{rarity}".ToUpperInvariant()));
        // The sentence names all rarities that leap, but only the levels of this group, so
        // rarities with the same levels share one tip. Levels 50, 30 and 50 become 30と50. Exactly
        // one tip may begin this way.
        foreach (var group in leaps)
            Assert.Single(master.Array<Model.Master.Tips>(), tip =>
                tip.text.StartsWith($"{rarities}のスタイルは、レベル{string.Join('と', group.Distinct().Order())}でぐんと育ちます。")
            );
    }

    /// <summary>The materials for it are long searched for, and the number that players compare must say that it was worth it.</summary>
    [Fact]
    public void Equipment_at_its_last_level_gets_stronger_by_every_evolution_and_weapons_by_every_rarity()
    {
        var master = WorldRows.Make(new Calendar(day)).Master;
        // A weapon of this row as it is at the given level. One without jutsu power has no row for
        // its growth, so null is passed.
        WeaponDetail Forged(Model.Master.Weapon row, int level)
        {
            var weapon = new WeaponDetail(row);
            EquipmentGrowth.Raise(
                weapon,
                level,
                master.Get<Model.Master.LevelUpWeaponPowerBonus>(row.level_up_weapon_power_bonus_id),
                row.jutsu_power == 0 ? null : master.Get<Model.Master.LevelUpJutsuPowerBonus>(row.level_up_jutsu_power_bonus_id)
            );
            return weapon;
        }
        // The level and the first resists are set before Raise, which takes the armour on from
        // there.
        ArmorDetail Sewn(Model.Master.Armor row, int level)
        {
            var armor = new ArmorDetail { Level = 1 };
            EquipmentGrowth.SetFirstResists(armor, row);
            EquipmentGrowth.Raise(armor, level, row, master.Get<Model.Master.LevelUpResistBonus>(row.level_up_resist_bonus_id));
            return armor;
        }

        foreach (var row in master.Array<Model.Master.Weapon>())
        foreach (var next in row.evolution_weapon_ids.Select(id => master.Get<Model.Master.Weapon>(id)!))
        {
            // Compares the two sides of the moment of evolving: the old weapon at its last level
            // and the new one at its first. Combat and weapon power must rise, while jutsu power
            // may stay equal, as it does at 0 for weapons without any.
            var (before, after) = (Forged(row, EquipmentGrowth.MAX_LEVEL), Forged(next, 1));
            Assert.True(
                CombatPower.Of(next, after) > CombatPower.Of(row, before)
                    && after.WeaponPower > before.WeaponPower
                    && after.JutsuPower >= before.JutsuPower,
                $"{row.name} gets weaker as {next.name}."
            );
        }
        foreach (var row in master.Array<Model.Master.Armor>())
        foreach (var next in row.evolution_armor_ids.Select(id => master.Get<Model.Master.Armor>(id)!))
            Assert.True(
                CombatPower.Of(next, Sewn(next, 1)) > CombatPower.Of(row, Sewn(row, EquipmentGrowth.MAX_LEVEL)),
                $"{row.name} gets weaker as {next.name}."
            );
        // Materials and evolved weapons are left out, so that each type is compared by rarity
        // alone, at both ends of its growth.
        foreach (
            var type in master
                .Array<Model.Master.Weapon>()
                .Where(row => !row.is_material && row.evolution_stage == 0)
                .GroupBy(row => row.weapon_type)
        )
        foreach (int level in new[] { 1, EquipmentGrowth.MAX_LEVEL })
        {
            var powers = type.OrderBy(row => row.rarity).Select(row => CombatPower.Of(row, Forged(row, level))).ToList();
            // Holds only if the powers strictly rise: 10, 20, 20 loses a value to Distinct, and
            // 20, 10 changes its order. Two weapons of one type and rarity therefore have to
            // differ too, the weaker one first in the table.
            Assert.Equal(powers.Order().Distinct(), powers);
        }
    }

    /// <summary>Takes minutes on a machine that has never drawn the pictures, and seconds from then on.</summary>
    [Fact, Trait("Job", "published")]
    public void What_is_published_opens_and_holds_all_that_rows_name()
    {
        // No stages or workshop are given here, so the maker uses its own, unlike in the tests
        // below.
        new ContentMaker(folder, day, new Progress(TextWriter.Null, isLog: true)).Make();
        Assert.Empty(ContentCheck.PublishedFaults(folder));
    }

    [Fact]
    public void What_was_damaged_or_lost_is_made_again_and_nothing_else()
    {
        // The names of the bundles whose content was really written, in the order of writing.
        var packed = new List<string>();
        string made = Path.Combine(folder, "made");
        bool Make() =>
            new ContentMaker(made, day, new Progress(TextWriter.Null, isLog: true))
            {
                Workshop = Workshop.None,
                TutorialBundles = (_, _) => ["one"],
                Stages = [new("stories", Pack, _ => "always the same")],
            }.Make();
        void Pack(Production production)
        {
            foreach (var shelf in new[] { production.Bundles, production.Resources })
            foreach (string name in new[] { "one", "two" })
                shelf[name]
                    .Add(writer =>
                    {
                        packed.Add(name);
                        writer.AddText(name, "むかしむかし");
                    });
        }

        Assert.True(Make());
        // The result tells whether something new was made, and a second run finds nothing to do.
        Assert.False(Make());
        string[] places = ["AssetBundles", "resources", "server"];
        // The bytes of a complete publication, against which every repair below is measured.
        var files = places
            .SelectMany(place => Directory.GetFiles(Path.Combine(made, place), "*", SearchOption.AllDirectories))
            .Append(Path.Combine(made, "status.json"))
            .ToDictionary(file => file, File.ReadAllBytes);
        // One of each kind: there are many tables.
        foreach (
            string file in files.Keys.GroupBy(file => (Path.GetDirectoryName(file), Path.GetExtension(file))).Select(kind => kind.First())
        )
        foreach (byte[]? damaged in new[] { null, [], files[file].Reverse().ToArray() })
        {
            packed.Clear();
            // Null stands for a lost file and the empty array for one cut to nothing. The reversed
            // bytes keep the length, so a check of the size alone wouldn't notice them.
            if (damaged == null)
                File.Delete(file);
            else
                File.WriteAllBytes(file, damaged);
            Make();
            // The repaired file must match byte for byte, so the same input has to give the same
            // output every time.
            Assert.All(files, whole => Assert.Equal(whole.Value, File.ReadAllBytes(whole.Key)));
            // A damaged bundle may cost one build, its own.
            Assert.True(packed.Count <= 1, $"{file}: {string.Join(", ", packed)}");
            // Shows that the repair was complete and left nothing for the next run.
            Assert.False(Make());
        }
        foreach (string place in places)
        {
            // Now a whole folder is lost at once, so the number of builds isn't limited, only the
            // result.
            Directory.Delete(Path.Combine(made, place), recursive: true);
            Make();
            Assert.All(files, whole => Assert.Equal(whole.Value, File.ReadAllBytes(whole.Key)));
        }
    }

    static void TravelTo(string? zone)
    {
        Environment.SetEnvironmentVariable("TZ", zone);
        // TimeZoneInfo keeps the local zone once it has been read, so without this the new value
        // would go unnoticed.
        TimeZoneInfo.ClearCachedData();
    }

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        int runs = 0;
        string story = "むかしむかし",
            forTutorial = "story/one";
        // Story and forTutorial are captured as variables, so changing them below changes what the
        // next call makes.
        bool Make(int days) =>
            new ContentMaker(Path.Combine(folder, "made"), day.AddDays(days), new Progress(TextWriter.Null, isLog: true))
            {
                Workshop = new(Path.Combine(folder, "workshop")),
                TutorialBundles = (_, _) => [forTutorial],
                Stages =
                [
                    new(
                        "stories",
                        production =>
                        {
                            // Counts the runs of the stage. It runs again only when the text
                            // returned by the last argument, here the story itself, has changed.
                            // The bundle's name differs in case from the tutorial's, which must
                            // not matter.
                            runs++;
                            production.Bundles["Story/One"].AddText("one", story);
                        },
                        _ => story
                    ),
                ],
            }.Make();

        Assert.True(Make(0));
        var publication = new Publication(Path.Combine(folder, "made"));
        var first = publication.Status;
        // A later day within the same edition gives nothing new.
        Assert.False(Make(Season.EditionDays - 1));
        Assert.Equal(1, runs);

        // A traveller's events open in the mornings of the place where he is now.
        TravelTo("Pacific/Auckland");
        Assert.True(Make(0));
        Assert.NotEqual(first.MasterVersion, publication.Status.MasterVersion);
        Assert.Equal(1, runs);
        // Back home before the next step, so that only the date differs from the first publication
        // there.
        TravelTo(zone);

        // The next edition brings new periods and leaves the pictures and stories alone.
        Assert.True(Make(Season.EditionDays));
        Assert.Equal(first.AssetsVersion, publication.Status.AssetsVersion);
        Assert.NotEqual(first.MasterVersion, publication.Status.MasterVersion);
        Assert.Equal(1, runs);

        // A new story changes the key of the stage, so it runs a second time and the assets get a
        // new version.
        story = "めでたしめでたし";
        Assert.True(Make(2 * Season.EditionDays));
        Assert.Equal(2, runs);
        Assert.NotEqual(first.AssetsVersion, publication.Status.AssetsVersion);
        Assert.NotEmpty(publication.LoadTables(publication.Status.MasterVersion).Master.Array<Model.Master.Style>());

        // No stage makes this bundle, so the maker must stop with an error that names it.
        forTutorial = "story/two";
        Assert.Contains(forTutorial, Assert.Throws<InvalidOperationException>(() => Make(3 * Season.EditionDays)).Message);
    }
}
