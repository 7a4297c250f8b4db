/*
 * Plays the blacksmith's customer for a simulated player, through the same kind of requests that a
 * client posts. Sort splits the player's equipment into pieces to raise and pieces to spare, and
 * the public methods build on that split. Forge feeds the spare pieces to the chosen ones and
 * evolves them, SellSurplus sells spare pieces when there are too many, and Wishes rates drops by
 * what the chosen pieces still need. Nothing is kept between calls, so each of them sorts the
 * equipment as it then is.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Players;
using Orvane.Server.Smith;

namespace Orvane.Server.Tests.Balance;

using Orvane.Model.Master;

/// <summary>What a simulated player does at the smith: it raises the rarest piece for each slot, and feeds it all that is left over.</summary>
sealed class Armory(Session session)
{
    /// <summary>
    /// Places counts for main armor and for other armor separately, and FullBag for weapons and
    /// armor separately.
    /// </summary>
    const int Places = 5,
        AurumKeptForWeapons = 15_000,
        FullBag = 150;

    static World World => Session.World;
    Gear Gear => session.Player.Gear;

    /// <summary>
    /// Gives one type per member, repeats included: types 1, 1 and 3 ask for two weapons of type 1
    /// and one of type 3.
    /// </summary>
    IEnumerable<int> PartyWeaponTypes =>
        session.Player.Parties.Parties[0].Members.Select(member => World.Row<Style>(member.StyleId).weapon_type);

    /// <summary>
    /// The cast throws on armor, so callers pick out the weapons first.
    /// </summary>
    static int TypeOf(GrowingPiece piece) => World.Row<Weapon>(((WeaponPiece)piece).Record.WeaponId).weapon_type;

    static bool IsMain(GrowingPiece piece) => World.Row<Armor>(((ArmorPiece)piece).Record.ArmorId).armor_type.IsMainArmor();

    static string Path(GrowingPiece piece) => piece is WeaponPiece ? "/blacksmith/weapon/" : "/blacksmith/armor/";

    /// <summary>The pieces worth raising, weapons first, and those that nobody will wear.</summary>
    (List<GrowingPiece> Chosen, List<GrowingPiece> Spare) Sort()
    {
        var call = session.View;
        List<GrowingPiece> all =
        [
            .. Gear.Weapons.Select(w => new WeaponPiece(call, w.Id)),
            .. Gear.Armors.Select(a => new ArmorPiece(call, a.Id)),
        ];
        // Best first: by rarity, then stage, then experience. The groups below keep this order,
        // and so Take and First find the best pieces.
        var best = all.Where(piece => !piece.IsMaterial).OrderByDescending(piece => (piece.Rarity, piece.Stage, piece.Exp)).ToList();
        var weapons = best.OfType<WeaponPiece>().ToLookup(TypeOf);
        // Within weapons and within armor, the least grown comes first and so has first pick of
        // the spare pieces. A type without a weapon gives an empty group, not an error.
        List<GrowingPiece> chosen =
        [
            .. PartyWeaponTypes
                .CountBy(type => type)
                .SelectMany(type => weapons[type.Key].Take(type.Value))
                .OrderBy(piece => (piece.Stage, piece.Level)),
            .. best.OfType<ArmorPiece>().GroupBy(IsMain).SelectMany(kind => kind.Take(Places)).OrderBy(piece => (piece.Stage, piece.Level)),
        ];
        // Besides the chosen pieces, the best weapon of each type is kept back, even if nobody in
        // the party uses that type now. Material pieces are left out of the ranking, so the free
        // ones land here.
        return (chosen, [.. all.Except(chosen).Except(weapons.Select(type => type.First())).Where(piece => piece.IsFree)]);
    }

    public void Forge()
    {
        if (!session.IsUnlocked("Smith_EquipmentGrow"))
            return;
        var (chosen, spare) = Sort();
        // The filter runs as the loop reaches a piece. The weapons come first, so armor is judged
        // by the aurum that they have left over.
        foreach (var piece in chosen.Where(piece => piece is WeaponPiece || session.Aurum > AurumKeptForWeapons))
        {
            Feed(piece, spare);
            // The first feeding may bring the piece to the level that evolving asks for, and the
            // second goes on with what is still spare.
            if (Evolve(piece))
                Feed(piece, spare);
        }
    }

    void Feed(GrowingPiece piece, List<GrowingPiece> spare)
    {
        static EquipmentEnhancement Row(GrowingPiece of) => World.Row<EquipmentEnhancement>(Enhancement.RowId(of.Rarity, of.IsMaterial));
        // The experience from here to the last level in the piece's table; zero or less means that
        // it needs no food.
        float missing = Levels.Exp(piece.ExpTable[^1], piece.Rarity) - piece.Exp;
        int aurum = session.Aurum;
        var meal = new List<GrowingPiece>();
        // TakeWhile looks at missing again before each piece, so feeding stops once the gap is
        // filled; the last piece may overshoot it. The list must not change during this loop, so
        // eaten pieces are removed afterwards.
        foreach (var material in spare.TakeWhile(_ => missing > 0).Where(piece.CanFeed))
        {
            // Keeps a running budget, since one request pays for the whole meal. With 1,000 aurum
            // and a cost of 400 each, 600 and then 200 remain, and the third piece is left out.
            if ((aurum -= Enhancement.Cost(Row(piece), Row(material))) < 0)
                break;
            missing -= Enhancement.Exp(Row(material), material.Level, material.Stage, piece.IsSameType(material));
            meal.Add(material);
        }
        if (meal.Count == 0)
            return;
        session.Post(Path(piece) + "enhance", new { BaseId = piece.Id, MaterialIds = meal.Select(material => material.Id) });
        // Without this, the next piece would be offered food that no longer exists.
        spare.RemoveAll(meal.Contains);
    }

    /// <summary>
    /// Looks only at the first target, the same one that Evolve asks for.
    /// </summary>
    static List<EquipmentMaterialSetBase.Material> Materials(GrowingPiece piece) =>
        piece.Targets.Count == 0 ? [] : World.Row<EquipmentMaterialSet>(piece.MaterialSetOf(piece.Targets[0])).materials;

    /// <summary>
    /// Negative when more is held than needed, so callers compare with zero.
    /// </summary>
    int Lacking(EquipmentMaterialSetBase.Material need) => need.quantity - session.Held(RewardType.EquipmentMaterial, need.id);

    bool Evolve(GrowingPiece piece)
    {
        if (piece.Level < EquipmentGrowth.MAX_LEVEL || piece.Targets.Count == 0)
            return false;
        // A set may name the same material more than once, so quantities are added up first: two
        // entries of 3 need 6 in stock, though 3 would satisfy each alone.
        if (
            Materials(piece)
                .GroupBy(need => need.id)
                .Any(same => same.Sum(need => need.quantity) > session.Held(RewardType.EquipmentMaterial, same.Key))
            || Enhancement.EvolutionCost(World.Row<EquipmentEvolution>((int)piece.Rarity), piece.Stage) > session.Aurum
        )
            return false;
        session.Post(Path(piece) + "evolve", new { BaseId = piece.Id, TargetId = piece.Targets[0] });
        return true;
    }

    /// <summary>Keeps room for drops; even a player who never forges does this.</summary>
    public void SellSurplus()
    {
        // The limit is for one kind: with 151 spare weapons the 75 least rare are sold and 76
        // stay, while 150 are left alone.
        foreach (var kind in Sort().Spare.GroupBy(piece => piece is WeaponPiece ? EquipmentType.Weapon : EquipmentType.Armor))
            if (kind.Count() > FullBag)
                session.Post(
                    ApiPath.BLACKSMITH_SELL,
                    new { Type = (int)kind.Key, Ids = kind.OrderBy(piece => piece.Rarity).Take(FullBag / 2).Select(piece => piece.Id) }
                );
    }

    /// <summary>How much the player wants a drop: a better weapon for the party, or what the next evolutions lack.</summary>
    public Func<DropGroupBase.Reward, float> Wishes(bool forges)
    {
        // The returned function works from the party and the choice of pieces as they are now, so
        // it must be asked for again after they change.
        var chosen = Sort().Chosen;
        var weapons = chosen.OfType<WeaponPiece>().ToLookup(TypeOf, piece => piece.Rarity);
        var types = PartyWeaponTypes.ToList();
        // A player who doesn't forge wishes for no materials. Each chosen piece that lacks one
        // adds its worth: two weapons and one armor make 2.2.
        var lacking = chosen
            .Where(_ => forges)
            .SelectMany(piece =>
                Materials(piece).Where(need => Lacking(need) > 0).Select(need => (need.id, Worth: piece is WeaponPiece ? 1 : 0.2f))
            )
            .ToLookup(wish => wish.id, wish => wish.Worth);
        // A weapon is worth 3 for each member of its type who has no chosen weapon at least as
        // rare. With two such members and one good enough weapon that gives 3. It can't go below
        // zero, as no more weapons are chosen for a type than members use it.
        return drop =>
            (RewardType)drop.type switch
            {
                RewardType.EquipmentMaterial => lacking[drop.id].Sum(),
                RewardType.Weapon when World.Row<Weapon>(drop.id) is { is_material: false } row => 3
                    * (types.Count(type => type == row.weapon_type) - weapons[row.weapon_type].Count(rarity => rarity >= row.rarity)),
                _ => 0,
            };
    }
}
