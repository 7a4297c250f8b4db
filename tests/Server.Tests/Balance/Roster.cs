/*
 * Acts for a simulated player on its styles, through the same session as the player itself.
 * Decisions are made from the current state and carried out by posts, and many loops read the
 * state again after each post to see whether another step can be paid. Draw, RaiseLevels and
 * ChooseParty are meant for the time between battles. WelcomeBack opens a visit and VisitDojo
 * closes it, since expeditions sent out at the end of one visit are collected at the start of a
 * later one.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Gachas;
using Orvane.Server.Players;

namespace Orvane.Server.Tests.Balance;

using Orvane.Model.Master;

/// <summary>What a simulated player does for its styles: draws, the dojo, and the choice of party and equipment.</summary>
sealed class Roster(Session session, bool isUnlucky)
{
    /// <summary>
    /// Plenty is the aurum that must remain after buying food for the training.
    /// </summary>
    const int Places = 5,
        Plenty = 30_000;

    static World World => Session.World;
    PlayerState Player => session.Player;
    List<PartyMemberRef> Party => Player.Parties.Parties[0].Members;

    static Style Row(StyleDetail style) => World.Row<Style>(style.StyleId);

    /// <summary>The free daily draw, every ticket, and ten at a time for jewels.</summary>
    public void Draw()
    {
        // ToList fixes the plans before the draws change the state. Buttons with a limited count
        // are left alone.
        foreach (var plan in GachaBoard.Running(session.View).ToList())
        foreach (var button in plan.Buttons.Where(button => button.LimitCount == null))
            while (IsWanted(button))
                session.Post(ApiPath.GACHA_BUTTON_DRAW, new { button.GachaButtonId, plan.Gacha.GachaVersion });

        // Asked again before each draw, which uses up what is asked for: 25 tickets at a button
        // that takes 10 give two draws and leave 5. Jewels are spent only on ten draws at a time.
        bool IsWanted(GachaButton button) =>
            button.IsDaily ? !GachaBoard.WasDrawnToday(session.View, button)
            : button.RequiredGachaTicketId is { } ticket ? session.Held(RewardType.GachaTicket, ticket) >= button.RequiredQuantity
            : button is { RequiredCurrency: (int)Currency.Jewel, DrawCount: 10 } && Player.Profile.FreeJewels >= button.RequiredQuantity;
    }

    /// <summary>
    /// Gifts do not depend on luck, so an unlucky player uses them too: the style drawn in the
    /// tutorial and the rewards of event missions.
    /// </summary>
    static bool IsGift(StyleDetail style) =>
        style.StyleId == World.Data.Starter.DrawnStyleId
        || World.Array<Model.Master.EventMission>().Any(row => row.reward_id == style.StyleId);

    // Bad luck is played by leaving drawn styles unused: every SS, and every third S.
    IEnumerable<StyleDetail> Owned() =>
        isUnlucky
            ? Player
                .Figures.Styles.GroupBy(style => Row(style).rarity)
                .SelectMany(styles =>
                    styles.Key switch
                    {
                        Rarity.Ss => styles.Where(IsGift),
                        Rarity.S => styles.Where((style, i) => i % 3 != 2 || IsGift(style)),
                        _ => styles,
                    }
                )
            : Player.Figures.Styles;

    /// <summary>The rarest style of each character, the most promising first.</summary>
    List<StyleDetail> Best() =>
        [
            .. Owned()
                .OrderByDescending(style => Row(style).rarity)
                .ThenByDescending(style => style.Level)
                .DistinctBy(style => Row(style).character_id)
                .OrderByDescending(style =>
                    PartyPower.Of(session.View, new PartyMemberRef { StyleId = style.StyleId })
                    * (1 + 0.3f * (Row(style).rarity - Rarity.A))
                ),
        ];

    /// <summary>The best five, one of them a healer, in the strongest equipment.</summary>
    public void ChooseParty()
    {
        // The number of weapons of each type limits how many styles can be armed: with two swords,
        // only the two best sword styles are.
        var types = Player.Gear.Weapons.CountBy(weapon => World.Row<Weapon>(weapon.WeaponId).weapon_type).ToDictionary();
        var best = Best();
        // Whoever has nothing to strike with stays at home, however rare.
        var armed = best.GroupBy(style => Row(style).weapon_type)
            .SelectMany(same => same.Take(types.GetValueOrDefault(same.Key)))
            .ToHashSet();
        // The sort is stable: armed styles move to the front, and both groups keep their order
        // from Best. Unarmed ones still fill the places that remain.
        best = [.. best.OrderByDescending(armed.Contains)];
        // A healer must not weaken the party too much. If one of the first five is of rarity A, a
        // healer of A will do; otherwise it must be at least S. This reads the list as reordered
        // above.
        StyleDetail? Healer(TargetArea area) =>
            best.Find(style =>
                Row(style).rarity >= best.Take(Places).Min(other => Row(other).rarity == Rarity.A ? Rarity.A : Rarity.S)
                && Row(style)
                    .skill_ids.Select(World.Row<Skill>)
                    .Any(skill => skill.skill_motion == SkillMotion.Heal && skill.attack_area == (int)area)
            );
        // Someone who heals the whole party is preferred to one who heals a single ally.
        var healer = Healer(TargetArea.AllyAll) ?? Healer(TargetArea.AllySingle);
        // The healer always takes the last place, even when it was among the best anyway, so
        // nobody appears twice. Without a healer, OfType drops the null and the best five go.
        var five = best.Where(style => style != healer).Take(healer == null ? Places : Places - 1).Append(healer).OfType<StyleDetail>();

        // Each list has its strongest piece first, so the first one that fits is the best that is
        // left.
        var weapons = Player.Gear.Weapons.OrderByDescending(weapon => weapon.WeaponPower).ToList();
        var armors = Player.Gear.Armors.OrderByDescending(armor => CombatPower.Of(World.Row<Armor>(armor.ArmorId), armor)).ToList();
        var accessories = Player.Gear.Accessories.OrderByDescending(a => CombatPower.Of(World.Row<Accessory>(a.AccessoryId))).ToList();
        weapons.RemoveAll(weapon => World.Row<Weapon>(weapon.WeaponId).is_material);
        armors.RemoveAll(armor => World.Row<Armor>(armor.ArmorId).is_material);
        // Styles choose in party order, the first getting the best pieces. Each choice removes
        // pieces from the lists while the sequence runs, so it must be enumerated only once, as
        // ToList in Update does.
        Update(
            five.Select(
                (style, place) =>
                    new PartyMemberRef
                    {
                        Order = place,
                        StyleId = style.StyleId,
                        WeaponSlot1 = Take(weapons, weapon => World.Row<Weapon>(weapon.WeaponId).weapon_type == Row(style).weapon_type)?.Id,
                        ArmorSlot1 = Take(armors, armor => World.Row<Armor>(armor.ArmorId).armor_type.IsMainArmor())?.Id,
                        SubArmorSlot1 = Take(armors, armor => World.Row<Armor>(armor.ArmorId).armor_type.IsSubArmor())?.Id,
                        AccessorySlot1 = Take(accessories, _ => true)?.Id,
                    }
            )
        );

        // Removing the piece keeps two members from wearing the same one. With nothing that fits
        // the slot stays empty.
        static T? Take<T>(List<T> pieces, Predicate<T> fits)
            where T : class => pieces.Find(fits) is { } piece && pieces.Remove(piece) ? piece : null;
    }

    /// <summary>The tutorial puts the style of its draw in the last place.</summary>
    public void PlaceTutorialStyle() =>
        Update([
            .. Party.SkipLast(1),
            new PartyMemberRef
            {
                Order = Places - 1,
                StyleId = World.Data.Starter.DrawnStyleId,
                WeaponSlot1 = Party[^1].WeaponSlot1,
                ArmorSlot1 = Party[^1].ArmorSlot1,
            },
        ]);

    /// <summary>
    /// Replaces all members of the first party, so callers pass the complete list.
    /// </summary>
    void Update(IEnumerable<PartyMemberRef> members) =>
        session.Post(
            ApiPath.PARTY_UPDATE,
            new
            {
                PartyNumber = 1,
                PartyName = "一座",
                World.Data.Starter.FormationId,
                Members = members.ToList(),
            }
        );

    public void RaiseLevels(int highest = DojoFormula.FINAL_MAX_LEVEL)
    {
        foreach (var style in Best())
        {
            // The table holds totals, so a level costs the difference: with 1,000 for level 10 and
            // 1,300 for level 11, the step costs 300. Raising one level at a time stops at the
            // last one that can be paid.
            int Exp(int level) => Levels.Exp(World.Row<StyleExpTable>(level), Row(style).rarity);
            while (
                style.Level < Math.Min(style.MaxLevel, highest)
                && Player.Character(Row(style).character_id)!.TotalStyleExp >= Exp(style.Level + 1) - Exp(style.Level)
            )
                session.Post(ApiPath.DOJO_ENHANCE, new { style.StyleId, AdditionalLevel = 1 });
        }
    }

    /// <summary>What takes hours, and so is looked after once a visit.</summary>
    public void VisitDojo(int hoursAway)
    {
        foreach (var style in Party.Select(member => Player.Style(member.StyleId)!))
        {
            BreakLimit(style);
            if (session.IsUnlocked("Dojo_SkillAwake"))
                Awaken(style);
        }
        if (session.IsUnlocked("Dojo_Lesson"))
            Train();
        if (session.IsUnlocked("Dojo_Expedition"))
            SendOut(hoursAway);
    }

    void BreakLimit(StyleDetail style)
    {
        // A limit is broken only once the style has reached it, and the final one cannot be
        // broken.
        if (style.Level < style.MaxLevel || style.MaxLevel == DojoFormula.FINAL_MAX_LEVEL)
            return;
        var rarity = Row(style).rarity;
        // The price depends on the pieces held of this very style. What it comes to in aurum and
        // general pieces is checked before the post.
        var price = DojoFormula.LimitBreak(
            style.MaxLevel,
            1,
            rarity,
            session.Held(RewardType.StylePiece, style.StyleId),
            World.Row<LimitBreakCost>
        );
        if (price.Aurum <= session.Aurum && price.GeneralPieces <= session.Held(RewardType.GeneralPiece, DojoFormula.GeneralPiece(rarity)))
            session.Post(ApiPath.DOJO_LIMIT_BREAK, new { style.StyleId, AdditionalCount = 1 });
    }

    void Awaken(StyleDetail style)
    {
        // Each mastered skill rises by at most one step a visit, as far as aurum and materials
        // reach.
        foreach (var status in style.SkillStatuses.Where(status => status.Mastered))
        {
            var skill = World.Row<Skill>(status.SkillId);
            // The count reached so far picks the cost and the materials of the next step. It is
            // compared with the maximum first, so that it does not run past the list.
            if (
                status.Kakusei < skill.max_kakusei_count
                && World.Row<KakuseiCost>(DojoFormula.KakuseiCostId(status.Kakusei, skill.max_kakusei_count)).cost <= session.Aurum
                && World
                    .Row<KakuseiMaterialSet>(skill.kakusei_material_set_ids[status.Kakusei])
                    .materials.TrueForAll(need => session.Held((RewardType)need.type, need.id) >= need.quantity)
            )
                session.Post(ApiPath.DOJO_KAKUSEI, new { style.StyleId, status.SkillId });
        }
    }

    void Train()
    {
        // The results of the last training are collected before the places are given out anew.
        session.Post(ApiPath.DOJO_TRAINING_RESULT);
        // Those with the lowest level limit train first, as many as there are places. Positions
        // count from 1.
        var pupils = Party.OrderBy(member => Player.Style(member.StyleId)!.MaxLevel).Take(Player.Dojo.Places);
        session.Post(
            ApiPath.DOJO_TRAINING_ASSIGN,
            new { Trainings = pupils.Select((member, i) => new { member.StyleId, Position = i + 1 }) }
        );
        var staple = World.Array<Food>()[2];
        // Only whole servings that fit, less those in store: room for 100 with a food of 30 and
        // one held makes 3 - 1 = 2. The result can be negative when enough is held, and then
        // nothing is bought.
        int servings = (TrainingFormula.MAX_ENERGY - Player.Dojo.Energy) / staple.value - session.Held(RewardType.Food, staple.id);
        if (servings > 0 && session.Aurum > Plenty + servings * staple.required_aurum)
            session.Post(ApiPath.DOJO_TRAINING_FOOD_PURCHASE, new { ItemId = staple.id, Quantity = servings });
        // Feeds one piece at a time, and only if its whole value still fits below the maximum.
        foreach (var food in World.Array<Food>())
            while (session.Held(RewardType.Food, food.id) > 0 && Player.Dojo.Energy + food.value <= TrainingFormula.MAX_ENERGY)
                session.Post(ApiPath.DOJO_TRAINING_SUPPLY, new { SupplyItems = new[] { new { ItemId = food.id, Quantity = 1 } } });
    }

    public void WelcomeBack()
    {
        // FindAll makes a list of its own, so completing an expedition may change the player's
        // list during the loop.
        foreach (var expedition in Player.Dojo.Expeditions.FindAll(expedition => expedition.EndAt <= session.Now))
            session.Post(ApiPath.DOJO_EXPEDITION_COMPLETE, new { expedition.ExpeditionId });
    }

    // The party takes the hardest trip that is over by the next visit, the reserves the next one.
    void SendOut(int hours)
    {
        // Party members come first, then the others by rarity. Several styles can belong to one
        // character, who can travel only once.
        var characters = Party
            .Select(member => Player.Style(member.StyleId)!)
            .Concat(Best().OrderByDescending(style => Row(style).rarity))
            .Select(style => Row(style).character_id)
            .Distinct();
        var trips = World
            .Array<Model.Master.Expedition>()
            .Where(row => row.required_hours <= hours && session.HasCleared(row.required_quest_id));
        // Groups of fewer than five stay at home: of 12 characters, two groups may go and two
        // characters remain. The trips are taken from the end of the table, so its order must run
        // from easy to hard. With a single trip only the first group leaves.
        foreach (var (five, trip) in characters.Chunk(Places).Where(five => five.Length == Places).Take(2).Zip(trips.Reverse()))
            session.Post(ApiPath.DOJO_EXPEDITION_START, new { ExpeditionId = trip.id, CharacterIds = five });
    }
}
