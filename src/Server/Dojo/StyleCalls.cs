/*
 * Raises owned styles in three ways: Enhance spends the character's gathered experience on levels,
 * BreakLimit spends Aurum and pieces on a higher maximum level, and Awaken spends Aurum and
 * materials on a skill. Each begins with Find, which pairs the player's style with its master row,
 * then checks the request, pays and only then changes the style or skill. SetLevel keeps level,
 * experience and rates of a style in step, so a level should be changed through it.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Dojo;

/// <summary>Raising styles: their level, their highest level, their skills.</summary>
static class StyleCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.DOJO_ENHANCE, Enhance);
        endpoints.Do(ApiPath.DOJO_LIMIT_BREAK, BreakLimit);
        endpoints.Do(ApiPath.DOJO_KAKUSEI, Awaken);
    }

    /// <summary>
    /// Ownership is checked first, so an id the player does not own ends in a refusal before the
    /// master row is looked up.
    /// </summary>
    static (StyleDetail Style, Style Master) Find(Call call, int styleId) =>
        (call.Player.Style(styleId) ?? throw new Refusal(Code.Refused, $"Style {styleId} is not owned."), call.World.Row<Style>(styleId));

    // A level costs the difference of two rows, paid from what the character has gathered.
    static StyleEnhanceResult Enhance(Call call, StyleLevelRequest request)
    {
        var (style, master) = Find(call, request.StyleId);
        var character = call.Player.Character(master.character_id)!;
        int level = style.Level + request.AdditionalLevel;
        Refusal.Unless(request.AdditionalLevel >= 1 && level <= style.MaxLevel, "The style cannot rise so far.");
        // The table holds running totals. If level 5 stands at 100 and level 7 at 180, going from
        // 5 to 7 costs 80.
        int cost = ExpAt(call, level, master.rarity) - ExpAt(call, style.Level, master.rarity);
        Refusal.Unless(character.TotalStyleExp >= cost, "There is not enough experience.");

        // A copy is needed because After is the live style, which SetLevel is about to change.
        var before = style.Clone();
        // Only levels newly reached count: from 10 to 12 brings the bonuses of 11 and 12, not that
        // of 10. The sum has to be taken before SetLevel, as it compares with the old level.
        int gain = call
            .World.StyleBonuses(master.id)
            .Where(bonus =>
                bonus.style_bonus_type == StyleBonusType.MasterLevelExp && bonus.reached_level > style.Level && bonus.reached_level <= level
            )
            .Sum(bonus => bonus.style_bonus_value);
        character.TotalStyleExp -= cost;
        SetLevel(call, style, master, level);
        call.Did(Deed.StyleLevel, times: request.AdditionalLevel);

        // A reference into the profile, so assigning to it below stores the new mastery without a
        // further step.
        ref int mastery = ref Mastery.Ref(call.Player.Profile.MasterLevelExp, (BattleType)master.weapon_type);
        // A plain copy, kept for the result. With a last level at 1000, a mastery of 950 and a
        // gain of 100 end at 1000, while a mastery of 1200 stays at 1200 instead of being cut.
        int masteryBefore = mastery;
        // Older saves may hold more than the last level asks for.
        mastery = Math.Max(mastery, Math.Min(mastery + gain, call.World.Array<MasterLevelExpTable>()[^1].exp));
        return new StyleEnhanceResult
        {
            Before = before,
            After = style,
            BeforeMasterLevelExp = masteryBefore,
            AfterMasterLevelExp = mastery,
        };
    }

    /// <summary>
    /// LevelExp is set to exactly what the level asks for; nothing beyond it is kept on the style,
    /// as surplus stays with the character.
    /// </summary>
    internal static void SetLevel(Call call, StyleDetail style, Style master, int level)
    {
        (style.Level, style.LevelExp) = (level, ExpAt(call, level, master.rarity));
        // The rates depend on the level and would be those of the old one if this were left out.
        Stats.SetRates(style, StyleRates.At(master, level));
    }

    /// <summary>Whether somebody has gathered enough to rise by a level.</summary>
    public static bool CanEnhance(Call call) =>
        call.Player.Figures.Styles.Exists(style =>
            call.World.Row<Style>(style.StyleId) is var master
            && DojoFormula.CanEnhance(
                style,
                master.rarity,
                call.Player.Character(master.character_id)!.TotalStyleExp,
                call.World.Row<StyleExpTable>
            )
        );

    static int ExpAt(Call call, int level, Rarity rarity) => Levels.Exp(call.World.Row<StyleExpTable>(level), rarity);

    static void BreakLimit(Call call, StyleLimitRequest request)
    {
        var (style, master) = Find(call, request.StyleId);
        // At least one step is asked for, as zero or less would raise nothing or lower the limit.
        Refusal.Unless(
            request.AdditionalCount >= 1 && style.MaxLevel + request.AdditionalCount <= DojoFormula.FINAL_MAX_LEVEL,
            "The limit cannot rise so far."
        );
        // Own pieces in the bag go into the price, which comes back split into own and general
        // pieces. It is worked out from the old MaxLevel and so has to precede the raise.
        int held = Wallet.Held(call, RewardType.StylePiece, master.id);
        var price = DojoFormula.LimitBreak(style.MaxLevel, request.AdditionalCount, master.rarity, held, call.World.Row<LimitBreakCost>);
        Wallet.Pay(call, Currency.Aurum, price.Aurum);
        Wallet.Pay(call, RewardType.StylePiece, master.id, price.OwnPieces);
        Wallet.Pay(call, RewardType.GeneralPiece, DojoFormula.GeneralPiece(master.rarity), price.GeneralPieces);
        style.MaxLevel += request.AdditionalCount;
        style.LimitBreakCount += request.AdditionalCount;
    }

    static void Awaken(Call call, StyleSkillRequest request)
    {
        var (style, master) = Find(call, request.StyleId);
        Refusal.Unless(
            style.SkillStatuses.Exists(s => s.SkillId == request.SkillId && s.Mastered),
            "The style has not mastered the skill."
        );
        var character = call.Player.Character(master.character_id)!;
        // Awakening is kept on the character's skill, not on the style. The lookup relies on a
        // mastered skill being in the character's list too.
        var skill = character.Skills.Find(s => s.SkillId == request.SkillId)!;
        var row = call.World.Row<Skill>(request.SkillId);
        Refusal.Unless(skill.Kakusei < row.max_kakusei_count, "The skill is fully awake.");

        // The present count picks both the Aurum price and the material set: a skill at 0 pays for
        // set 0, one at 1 for set 1. Hence it is raised only after all is paid.
        Wallet.Pay(call, Currency.Aurum, call.World.Row<KakuseiCost>(DojoFormula.KakuseiCostId(skill.Kakusei, row.max_kakusei_count)).cost);
        foreach (var material in call.World.Row<KakuseiMaterialSet>(row.kakusei_material_set_ids[skill.Kakusei]).materials)
            Wallet.Pay(call, (RewardType)material.type, material.id, material.quantity);
        skill.Kakusei++;
        // Comes after the raise, so that it works with the new count.
        Skills.Share(call, character);
    }
}
