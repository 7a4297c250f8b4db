/*
 * Gives players their rewards and tells beforehand what would fit. Give sends each reward by its
 * type to a balance, a style, the equipment bag, the formations or an item stack, and gathers in a
 * Gift what the caller should report. HasRoom and Fitting change nothing; they compare Held with
 * Limit, or ask FreeSlots for equipment. What doesn't fit is cut off at the limit, except
 * equipment, which goes to Presents. Ids come from counters in the player's state, which must only
 * grow.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>What the player got of a list of rewards.</summary>
sealed class Gift
{
    /// <summary>
    /// One entry for each copy given. Three copies of a style not yet owned make one new entry and
    /// two with pieces.
    /// </summary>
    public List<StyleReward> Styles { get; } = [];

    /// <summary>
    /// Built anew at each access, so changes to the returned list don't reach Styles.
    /// </summary>
    public List<QuestStyleReward> QuestStyles =>
        Styles.ConvertAll(style => new QuestStyleReward
        {
            StyleId = style.StyleId,
            NewStyle = style.NewStyle,
            AdditionalStylePieceQuantity = style.AdditionalStylePieceQuantity,
        });

    /// <summary>Some equipment had no room and waits among the presents.</summary>
    public bool SendToPresentBox { get; set; }

    /// <summary>Some stack was full, and the rest is lost.</summary>
    public bool QuantityOverflow { get; set; }
}

/// <summary>The one way in which players are given something.</summary>
static class Rewards
{
    /// <summary>
    /// Rewards are given in order, and each finds the state that the earlier ones left, such as the
    /// last free slot being taken.
    /// </summary>
    public static Gift Give(Call call, params IEnumerable<Reward> rewards)
    {
        var gift = new Gift();
        foreach (var reward in rewards)
            Give(call, reward, gift);
        return gift;
    }

    /// <summary>Whether there is room for all of it; lost shares of a full balance count as no room.</summary>
    public static bool HasRoom(Call call, IReadOnlyCollection<Reward> rewards)
    {
        // Rewards of the same thing are added up first. With 90 held and a limit of 100, two
        // rewards of 6 would each fit alone, but 102 together do not. The sum is a long so that it
        // can't overflow.
        bool fits = rewards
            .Where(r => !IsEquipment(r.GetType()))
            .GroupBy(r => (Type: r.GetType(), r.Id))
            .All(same =>
                Held(call, same.Key.Type, same.Key.Id) + same.Sum(r => (long)r.Quantity) <= Limit(call, same.Key.Type, same.Key.Id)
            );
        // Slots are shared by all ids of a type, so here the grouping is by type alone. Types
        // other than equipment have endless slots and pass.
        return fits && rewards.GroupBy(r => r.GetType()).All(kind => FreeSlots(call, kind.Key) >= kind.Sum(r => r.Quantity));
    }

    /// <summary>The share of it that isn't lost. Equipment never is: without room it waits among the presents.</summary>
    public static Reward Fitting(Call call, Reward reward)
    {
        var type = reward.GetType();
        // With a limit of 100 and 95 held, 5 of 20 remain. A holding already above the limit gives
        // 0 and not a negative share. The quantity must not be negative, or Clamp throws.
        return IsEquipment(type)
            ? reward
            : new Reward(type, reward.Id, (int)Math.Clamp(Limit(call, type, reward.Id) - Held(call, type, reward.Id), 0, reward.Quantity));
    }

    /// <summary>
    /// Relies on the order of the enum: a type placed between these two would count as equipment.
    /// </summary>
    public static bool IsEquipment(RewardType type) => type is >= RewardType.Weapon and <= RewardType.Accessory;

    static void Give(Call call, Reward reward, Gift gift)
    {
        switch (reward.GetType())
        {
            case RewardType.GeneralResource:
                GiveResource(call, reward);
                break;
            case RewardType.Style:
                // Copy by copy, because the first may be new while the next ones turn into pieces.
                for (int i = 0; i < reward.Quantity; i++)
                    GiveStyle(call, reward.Id, gift);
                break;
            case RewardType.Weapon or RewardType.MainArmor or RewardType.SubArmor or RewardType.Accessory:
                // Room is checked again for each piece: three weapons with one free slot put one
                // in the bag and send two presents.
                for (int i = 0; i < reward.Quantity; i++)
                    GiveEquipment(call, reward, gift);
                break;
            case RewardType.Formation:
                // A formation is owned or not; a further copy changes nothing, and the quantity
                // plays no part.
                if (!call.Player.Bag.Formations.Exists(f => f.FormationId == reward.Id))
                    call.Player.Bag.Formations.Add(new FormationRef { FormationId = reward.Id });
                break;
            default:
                GiveItem(call, reward, gift);
                break;
        }
    }

    static void GiveResource(Call call, Reward reward)
    {
        var profile = call.Player.Profile;
        // Adds as long, so a large reward can't overflow before it is cut. With a limit of 100, 95
        // and 10 more make 100, while a balance of 120 stays 120 and is not lowered.
        int Sum(int held, int limit) => (int)Math.Max(held, Math.Min((long)held + reward.Quantity, limit));
        switch (reward.Id)
        {
            case RewardConstant.PAID_JEWEL_ID:
                // Free and paid jewels share one maximum, so each may only fill what the other
                // leaves. Paid ones have a further maximum of their own.
                profile.PaidJewels = Sum(
                    profile.PaidJewels,
                    Math.Min(RewardConstant.MAX_PAID_JEWELS, RewardConstant.MAX_AMOUNT - profile.FreeJewels)
                );
                break;
            case RewardConstant.FREE_JEWEL_ID:
                profile.FreeJewels = Sum(profile.FreeJewels, RewardConstant.MAX_AMOUNT - profile.PaidJewels);
                break;
            case RewardConstant.AURUM_ID:
                profile.Aurum = Sum(profile.Aurum, RewardConstant.MAX_AMOUNT);
                break;
            case RewardConstant.STAMINA_ID:
                // The limit is Stamina.Cap of the maximum at this rank, not that maximum itself.
                profile.Stamina = Sum(profile.Stamina, Stamina.Cap(Stamina.MaximumAtRank(PlayerView.Rank(call))));
                break;
            case RewardConstant.GUILD_POINT_ID:
                profile.GuildPoints = Sum(profile.GuildPoints, RewardConstant.MAX_AMOUNT);
                break;
        }
    }

    static void GiveStyle(Call call, int styleId, Gift gift)
    {
        var master = call.World.Row<Style>(styleId);
        if (call.Player.Style(styleId) != null)
        {
            // A style already owned becomes pieces by its rarity. Where that gives none, GiveItem
            // is skipped, as it would add an empty stack, but the style is still reported.
            int pieces = StyleConstant.ConvertedPieces(master.rarity);
            if (pieces > 0)
                GiveItem(call, new Reward(RewardType.StylePiece, styleId, pieces), gift);
            gift.Styles.Add(new StyleReward { StyleId = styleId, AdditionalStylePieceQuantity = pieces });
            return;
        }

        var figures = call.Player.Figures;
        // The character must be there before Share and Master below, which take it as given.
        if (call.Player.Character(master.character_id) == null)
            figures.Characters.Add(new CharacterDetail(master.character_id) { Id = ++figures.LastId, AcquireAt = call.Now });
        var style = StyleDetail.AtFirstLevel(master, call.World.Get<Skill>);
        // Characters, styles and learned skills draw on the same counter, so their ids don't
        // collide.
        style.Id = ++figures.LastId;
        figures.Styles.Add(style);
        // Only now that the style is in the list can Share reach it and give it the ranks its
        // character already has. Master also looks it up there, and needs the master row to name
        // at least one skill.
        Skills.Share(call, call.Player.Character(master.character_id)!);
        // With nothing but a plain blow, a star from a draw would be weaker than whom she replaces.
        Skills.Master(call, styleId, master.skill_ids[0]);
        gift.Styles.Add(new StyleReward { StyleId = styleId, NewStyle = true });
    }

    static void GiveEquipment(Call call, Reward reward, Gift gift)
    {
        if (FreeSlots(call, reward.GetType()) < 1)
        {
            Presents.Send(call, new Reward(reward.Type, reward.Id), "持ちきれなかった装備です。");
            gift.SendToPresentBox = true;
            return;
        }
        AddEquipment(call, reward.GetType(), reward.Id);
    }

    /// <summary>A new piece in the bag; returns its id.</summary>
    public static int AddEquipment(Call call, RewardType type, int masterId)
    {
        // Room is not checked here; GiveEquipment does that before it calls. Weapons, armor and
        // accessories share one counter, so an id is unique across the three lists.
        var gear = call.Player.Gear;
        int id = ++gear.LastId;
        switch (type)
        {
            case RewardType.Weapon:
                var weapon = new WeaponDetail(call.World.Row<Weapon>(masterId)) { Id = id, AcquireAt = call.Now };
                if (weapon.JutsuPower == 0)
                    weapon.JutsuPower = null;
                gear.Weapons.Add(weapon);
                break;
            case RewardType.Accessory:
                gear.Accessories.Add(new AccessoryRef(call.World.Row<Accessory>(masterId)) { Id = id, AcquireAt = call.Now });
                break;
            // Main and sub armor go into the same list. Any other type would also be looked up as
            // armor, so callers must pass equipment only.
            default:
                var armor = ArmorDetail.DefaultLevelArmor(call.World.Row<Armor>(masterId));
                (armor.Id, armor.AcquireAt) = (id, call.Now);
                gear.Armors.Add(armor);
                break;
        }
        return id;
    }

    static void GiveItem(Call call, Reward reward, Gift gift)
    {
        var bag = call.Player.Bag;
        // Both type and id must match, since the id alone doesn't tell kinds of items apart.
        var stack = bag.Items.Find(i => i.ItemType == reward.Type && i.ItemId == reward.Id);
        if (stack == null)
        {
            stack = new ItemRef
            {
                Id = ++bag.LastId,
                ItemType = reward.Type,
                ItemId = reward.Id,
            };
            bag.Items.Add(stack);
        }
        // Overwrites the end noted for an earlier run; ShelfLife.Check would otherwise take the
        // new goods for old ones and hide them. Zero means that the item doesn't expire.
        if (Expiry.Of(call.World, reward.GetType(), reward.Id) is not 0 and var end)
            bag.Ends[reward.Id] = end;
        // Counts the whole reward, including any share that the limit cuts off below.
        if (reward.GetType() == RewardType.EventPoint)
            call.Did(Deed.EventPoint, reward.Id, reward.Quantity);
        long sum = (long)stack.Quantity + reward.Quantity,
            limit = Limit(call, reward.GetType(), reward.Id);
        if (sum > limit)
            gift.QuantityOverflow = true;
        // With a limit of 99, 95 and 10 more make 99 and the overflow is marked. A stack already
        // above the limit keeps what it has.
        stack.Quantity = (int)Math.Max(stack.Quantity, Math.Min(sum, limit));
    }

    /// <summary>
    /// Counts afresh at each call, so it is right between two pieces of one reward. Other types get
    /// the largest int, which lets them pass the slot check in HasRoom.
    /// </summary>
    static int FreeSlots(Call call, RewardType type)
    {
        var bag = PlayerView.EquipmentBag(call);
        return type switch
        {
            RewardType.Weapon => bag.WeaponBagSize - bag.WeaponCount,
            RewardType.MainArmor => bag.ArmorBagSize - bag.ArmorCount,
            RewardType.SubArmor => bag.SubArmorBagSize - bag.SubArmorCount,
            RewardType.Accessory => bag.AccessoryBagSize - bag.AccessoryCount,
            _ => int.MaxValue,
        };
    }

    /// <summary>
    /// Free jewels are counted together with paid ones, because both fill the same maximum: 300
    /// free and 200 paid hold 500. A general resource not named here is read as guild points.
    /// </summary>
    static long Held(Call call, RewardType type, int id)
    {
        var profile = call.Player.Profile;
        return (type, id) switch
        {
            (RewardType.GeneralResource, RewardConstant.PAID_JEWEL_ID) => profile.PaidJewels,
            (RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID) => profile.FreeJewels + profile.PaidJewels,
            (RewardType.GeneralResource, RewardConstant.AURUM_ID) => profile.Aurum,
            (RewardType.GeneralResource, RewardConstant.STAMINA_ID) => profile.Stamina,
            (RewardType.GeneralResource, _) => profile.GuildPoints,
            _ => Wallet.Held(call, type, id),
        };
    }

    /// <summary>
    /// A type without a maximum in its master row passes 0, and HoldingLimit decides what holds
    /// then. The rank matters for stamina, whose limit grows with it.
    /// </summary>
    static long Limit(Call call, RewardType type, int id) =>
        HoldingLimit.Of(type, id, MaxQuantity(call.World, type, id) ?? 0, Stamina.MaximumAtRank(PlayerView.Rank(call)));

    /// <summary>
    /// Null when the type has no maximum listed here, and also when the master row is missing.
    /// </summary>
    static int? MaxQuantity(World world, RewardType type, int id) =>
        type switch
        {
            RewardType.StaminaPotion => world.Get<StaminaPotion>(id)?.max_quantity,
            RewardType.Food => world.Get<Food>(id)?.max_quantity,
            RewardType.GachaTicket => world.Get<GachaTicket>(id)?.max_quantity,
            RewardType.QuestKey => world.Get<QuestKey>(id)?.max_quantity,
            RewardType.QuestTicket => world.Get<QuestTicket>(id)?.max_quantity,
            RewardType.ReturnTicket => world.Get<ReturnTicket>(id)?.max_quantity,
            _ => null,
        };
}
