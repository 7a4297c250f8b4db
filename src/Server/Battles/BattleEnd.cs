/*
 * Turns a finished battle into rewards and growth, changing the player's data while it builds the
 * reply. Result serves every end, won or lost, and grows the characters' stats only after a win.
 * Clear is for a won quest outside festivals: it counts the clear, draws and gives the rewards,
 * then adds style and player experience. Bonus factors are percentages throughout, with 100 for no
 * change. As both methods apply what they report, each may run only once for a battle.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Quests;

namespace Orvane.Server.Battles;

/// <summary>What a battle leaves behind: growth, experience, drops and first rewards.</summary>
static class BattleEnd
{
    /// <summary>
    /// NO_BONUS is the percentage that leaves a quantity as it is. Tips are for ranks 4 and lower.
    /// </summary>
    const int NO_BONUS = 100,
        TIPS_BELOW_RANK = 5;

    /// <summary>Few but large rises, each of which the client shows.</summary>
    const int POINTS_AT_ONCE = 5;

    /// <summary>The result that every end has, with all its lists.</summary>
    public static BattleResult Result(Call call, BattleState battle, bool isWon)
    {
        // Comes before the reply is built, so that skills it may add to the battle's lists still
        // show up in them below.
        if (isWon)
            Learning.StudyJutsu(call, battle);
        var bonuses = EventBonus.Of(call, call.World.Quests[battle.QuestId].area_id, battle);
        bool IsSpell(int skillId) => call.World.Row<Skill>(skillId).IsSpell;
        // One instance serves all allies of the battle.
        var stats = new StatGrowth(call, battle.Difficulty, POINTS_AT_ONCE);
        return new BattleResult
        {
            Status = battle.Outcome,
            ShowTips = !isWon && PlayerView.Rank(call) < TIPS_BELOW_RANK && HasHeardAdvice(call, battle),
            CharacterGrowths = isWon ? battle.Allies.ConvertAll(ally => Grow(call, ally, stats, bonuses)) : [],
            MasteredSkills = new ParentMasteredSkills
            {
                Waza = battle.Mastered.FindAll(s => !IsSpell(s.SkillId)),
                Jutsu = battle.Mastered.FindAll(s => IsSpell(s.SkillId)),
            },
            RankedUpSkills = new ParentRankedUpSkills
            {
                Waza = battle.RankedUp.FindAll(s => !IsSpell(s.SkillId)),
                Jutsu = battle.RankedUp.FindAll(s => IsSpell(s.SkillId)),
            },
        };
    }

    /// <summary>
    /// Whether somebody has told how to win it, and that is enough. After other defeats, and once the smith is open, the ways to more
    /// strength help better.
    /// </summary>
    static bool HasHeardAdvice(Call call, BattleState battle) =>
        !call.Player.Quests.Cleared.ContainsKey(
            call.World.Array<Unlock>().First(row => row.feature_to_unlock == "Smith_EquipmentGrow").trigger_quest_id
        )
        && call.World.Row<Model.Master.Battle>(battle.BattleId)
            .round_ids.Take(battle.Round)
            .Any(id => call.World.Row<Round>(id).opening_battle_drama);

    /// <summary>
    /// The character is the player's own entry, and the ! relies on the player still having every
    /// ally. Grow of StatGrowth receives the empty growth to fill in.
    /// </summary>
    static CharacterGrowth Grow(Call call, Fighter ally, StatGrowth stats, EventBonus bonuses)
    {
        var growth = new CharacterGrowth { CharacterId = ally.CharacterId };
        var character = call.Player.Character(ally.CharacterId)!;
        stats.Grow(character, call.World.Row<Style>(ally.StyleId), growth, bonuses.Growth(ally.StyleId));
        return growth;
    }

    /// <summary>A cleared quest. Its rewards come with what campaigns, the day's first clears and the styles add.</summary>
    public static QuestResult Clear(Call call, BattleState battle)
    {
        var quest = call.World.Quests[battle.QuestId];
        // Read before Count and before the deed is reported, so the daily bonus goes by the clears
        // that came before this one.
        int clearsToday = QuestProgress.ClearsToday(call, quest.id);
        bool isFirst = QuestProgress.Count(call, quest.id);
        call.Did(Deed.QuestClear, quest.id);

        var bonuses = EventBonus.Of(call, quest.area_id, battle);
        var drops = Dropped(call, quest, clearsToday, bonuses);
        List<Reward> first = isFirst ? quest.first_rewards.ConvertAll(r => new Reward(r.type, r.id, r.quantity)) : [];
        // Drops and first rewards are given in one call, so the present box and overflow notes
        // cover both. The drops' quantities already include their factors.
        var gift = Rewards.Give(call, [.. drops.Select(d => new Reward(d.Type, d.Id, d.Quantity)), .. first]);

        // A quest that costs no stamina counts as if it cost 5, or it would bring no experience:
        // it gives the player 10 * 5 = 50 and each ally's style 30 * 5 = 150 times the difficulty.
        int effort = quest.stamina == 0 ? 5 : quest.stamina;
        return new QuestResult
        {
            FirstClear = isFirst,
            SendToPresentBox = gift.SendToPresentBox,
            QuantityOverflow = gift.QuantityOverflow,
            StyleRewards = gift.QuestStyles,
            Rewards = first.ConvertAll(r => WithFactor(r, NO_BONUS)),
            DropRewards = drops,
            StyleGrowths = battle.Allies.ConvertAll(ally => Study(call, ally, 30 * effort * (int)quest.difficulty, bonuses)),
            PlayerGrowth = Advance(call, 10 * effort),
        };
    }

    /// <summary>
    /// Each drop group of the quest, and each that a running campaign adds for its area, is drawn
    /// once; the quest's fixed rewards join them. Factors are applied after Merge, to the merged
    /// quantities.
    /// </summary>
    static List<RewardWithFactor> Dropped(Call call, QuestModel quest, int clearsToday, EventBonus bonuses)
    {
        var campaign = QuestGate.CampaignEffects(call, quest.area_id);
        var effects = call.World.Array<CampaignEffect>();
        var more = effects
            .Where(e => campaign.Contains(e.id) && e.campaign_type == CampaignType.AdditionalDrop)
            .SelectMany(e => e.drop_group_ids);
        var drawn = Drops.Merge([
            .. quest.drop_group_ids.Concat(more).Select(group => Drops.Draw(call, group)),
            .. quest.rewards.Select(r => new Reward(r.type, r.id, r.quantity)),
        ]);
        return drawn.ConvertAll(reward =>
        {
            int factor =
                QuestFormula.CampaignBonus(reward.Id, campaign, effects)
                + QuestFormula.DailyBonus(quest.point_bonuses, reward.Id, clearsToday);
            // Campaign and daily bonuses are full percentages that replace the 100, while the
            // event bonus is added on top. With neither of the first two and an event bonus of 20,
            // the factor is 120; with a campaign of 150 it is 170.
            factor = (factor == 0 ? NO_BONUS : factor) + bonuses.Drop(reward);
            return WithFactor(reward, factor);
        });
    }

    /// <summary>
    /// Integer division rounds down, so 3 at a factor of 150 gives 450 / 100 = 4. At least 1 is
    /// left, however small the factor.
    /// </summary>
    static RewardWithFactor WithFactor(Reward reward, int factor) =>
        new()
        {
            Type = reward.Type,
            Id = reward.Id,
            Quantity = Math.Max(1, reward.Quantity * factor / NO_BONUS),
            Factor = factor,
        };

    /// <summary>
    /// Experience belongs to the character, although the bonus depends on the style used. With exp
    /// 150 and a bonus of 25, the gain is 150 * 125 / 100 = 187, rounded down.
    /// </summary>
    static StyleGrowth Study(Call call, Fighter ally, int exp, EventBonus bonuses)
    {
        var character = call.Player.Character(ally.CharacterId)!;
        int before = character.TotalStyleExp,
            factor = NO_BONUS + bonuses.StyleExp(ally.StyleId);
        character.TotalStyleExp += exp * factor / 100;
        return new StyleGrowth
        {
            CharacterId = ally.CharacterId,
            BeforeExp = before,
            AfterExp = character.TotalStyleExp,
            Factor = factor,
            Style = BattleSetup.StyleOf(call.Player.Style(ally.StyleId)!),
        };
    }

    // A new rank brings as much stamina as it holds, up to the cap.
    static PlayerGrowth Advance(Call call, int exp)
    {
        var profile = call.Player.Profile;
        var table = call.World.Array<PlayerExpTable>();
        int rank = PlayerView.Rank(call),
            maximum = Stamina.MaximumAtRank(rank);
        // The values before the change are noted first, since the client is told both sides of it.
        var growth = new PlayerGrowth
        {
            BeforeExp = profile.TotalExp,
            Factor = NO_BONUS,
            BeforeStamina = profile.Stamina,
            BeforeMaxStamina = maximum,
        };
        // Experience stops at the last row of the table, which has to be the highest.
        profile.TotalExp = Math.Min(profile.TotalExp + exp, table[^1].exp);
        // Rank is asked again because the experience has just changed.
        int newMaximum = Stamina.MaximumAtRank(PlayerView.Rank(call));
        // With 20 stamina and a new maximum of 50, the player gets 70, or 60 if the cap is 60. The
        // outer Max keeps stamina that already lies above the cap, so ranking up never takes any
        // away.
        if (newMaximum > maximum)
            profile.Stamina = Math.Max(profile.Stamina, Math.Min(profile.Stamina + newMaximum, Stamina.Cap(newMaximum)));
        (growth.AfterExp, growth.AfterStamina, growth.AfterMaxStamina) = (profile.TotalExp, profile.Stamina, newMaximum);
        return growth;
    }
}
