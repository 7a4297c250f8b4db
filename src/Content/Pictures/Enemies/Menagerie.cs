/*
 * Maps enemy numbers to their finished drawings. The table is filled once, when the class is first
 * initialised, and Of then hands out the same shared Creature for a number on each call. An
 * unknown number is an error, not a blank picture.
 */
namespace Orvane.Content.Pictures.Enemies;

/// <summary>All enemies that are cut from paper, by their number.</summary>
static class Menagerie
{
    /// <summary>
    /// Filling the table reads all the listed members at once, so a failing initialiser in one of
    /// those classes makes the whole table unusable. A number written twice raises no error: the
    /// later line replaces the earlier.
    /// </summary>
    static readonly Dictionary<int, Creature> creatures = new()
    {
        [101001] = WastePaper.Crumple,
        [101002] = WastePaper.Confetti,
        [101003] = WastePaper.SceneryEater,
        [102001] = WindTown.Kite,
        [102002] = WindTown.Dummy,
        [102003] = WindTown.WindBoy,
        [102004] = Relatives.FightingKite,
        [103001] = TailorStreet.Crab,
        [103002] = TailorStreet.Spider,
        [103003] = TailorStreet.NightWolf,
        [103004] = Relatives.NightSpider,
        [104001] = LanternShrine.Lantern,
        [104002] = LanternShrine.Umbrella,
        [104003] = LanternShrine.Dancer,
        [105001] = HangingSea.Jellyfish,
        [105002] = HangingSea.Monk,
        [105003] = HangingSea.Captain,
        [106001] = ForestCourt.Tanuki,
        [106002] = ForestCourt.Crow,
        [106003] = ForestCourt.Politician,
        [107001] = GlassDesert.Scorpion,
        [107002] = GlassDesert.Hourglass,
        [107003] = Relatives.GlassRaccoon,
        [108001] = SnowTower.Clerk,
        [108002] = SnowTower.Bat,
        [108003] = Relatives.SnowCrow,
        [109001] = Machines.Mouse,
        [109002] = Machines.Giant,
        [109003] = Relatives.SignalLantern,
        [110001] = RustKnight.Creature,
        [110002] = LanternCatfish.Creature,
        [110003] = HungryMoon.Creature,
        [110004] = Hakushi.Creature,
        [110005] = Relatives.RustBat,
        [111001] = Relatives.PaperMoon,
    };

    /// <summary>
    /// Throws for a missing number, so callers need no null check.
    /// </summary>
    public static Creature Of(int id) =>
        creatures.TryGetValue(id, out var creature)
            ? creature
            : throw new InvalidOperationException($"Enemy {id} has no drawing. Add one to {nameof(Menagerie)}.");
}
