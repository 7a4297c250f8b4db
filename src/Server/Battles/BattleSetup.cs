/*
 * Builds the state of a battle and fills its enemy side round by round. Begin makes the
 * BattleState, turns the party's members into fighters, starts their abilities and goes on to
 * EnterRound for round 1. EnterRound can then be called with the same state for each further
 * round: it replaces the enemies and resets the turn, but leaves the allies as the last round left
 * them. The line-up is drawn from the seed kept in the state, so it can be repeated, while the
 * seed itself comes from the call.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Battles;

/// <summary>Brings a party and the enemies of each round to their places.</summary>
static class BattleSetup
{
    /// <summary>
    /// Allies are numbered from 1 and enemies from 11, because BattleState.Member looks through
    /// both sides by one number. A side of more than ten allies would run into the enemies'
    /// numbers.
    /// </summary>
    const int FIRST_ENEMY = 11,
        SKILL_ROWS = 5;

    public static BattleState Begin(Call call, int questId, int battleId, Model.Api.Party party)
    {
        var battle = new BattleState
        {
            QuestId = questId,
            BattleId = battleId,
            PartyNumber = party.PartyNumber,
            FormationId = party.FormationId,
            CreatedAt = call.Now,
            Seed = call.Random.Next(),
        };
        var positions = call.World.Row<Formation>(party.FormationId).positions;
        // Zip stops at the shorter list, so a member without a position in the formation gets no
        // fighter.
        battle.Allies = [.. party.Members.Zip(positions).Select((pair, place) => Ally(call, pair.First, place, pair.Second))];
        // Ally must have filled the Abilities before this, and the enemies of round 1 are not
        // there yet.
        foreach (var ally in battle.Allies)
        foreach (int ability in ally.Abilities)
            Abilities.Begin(call, ally, ability);
        EnterRound(call, battle, 1);
        return battle;
    }

    /// <summary>The next enemies. Allies stay as they are.</summary>
    public static void EnterRound(Call call, BattleState battle, int number)
    {
        // Rounds count from 1 and the list from 0: round 1 reads round_ids[0]. A number of 0 or
        // past the last round throws.
        var row = call.World.Row<Battle>(battle.BattleId);
        var round = call.World.Row<Round>(row.round_ids[number - 1]);
        var positions = call.World.Row<EnemyFormation>(round.formation_id).positions;
        var lineUps = call.World.RoundEnemies[round.id].LineUps;

        (battle.Round, battle.Turn, battle.Outcome) = (number, 1, BattleState.CONTINUE);
        // Chance mixes in battle.Round, so the round has to be set above before the draw. With
        // seed 5, round 2 draws from 5 + 2 * 1,000,003 = 2,000,011. Turn 0 keeps this draw apart
        // from those of the turns, which start at 1.
        var lineUp = row.round_logic == RoundLogic.Random ? lineUps[battle.Chance(0).Next(lineUps.Count)] : lineUps[0];
        // Enemies beyond the formation's positions are left out. Since place counts from 0 and
        // boss_order from 1, a boss_order of 2 marks the second enemy and 0 marks none.
        battle.Enemies =
        [
            .. lineUp.Take(positions.Count).Select((id, place) => Enemy(call, id, place, positions[place], round.boss_order == place + 1)),
        ];
        // It only rises over the rounds, so an easy last round doesn't lower it. Max throws if the
        // round has no enemies.
        battle.Difficulty = Math.Max(battle.Difficulty, battle.Enemies.Max(enemy => call.World.EnemyStrengths[enemy.EnemyId].Rank));
        // Needs the new enemies in place: a fighter counts as near until Close compares the lines.
        battle.Close();
    }

    /// <summary>
    /// True if the enemies' ids equal one whole line-up of the present round, in the same order: 7,
    /// 8 doesn't match 8, 7. Any line-up of the round will do, whichever EnterRound would draw.
    /// </summary>
    public static bool HasItsEnemies(Call call, BattleState battle)
    {
        int round = call.World.Row<Battle>(battle.BattleId).round_ids[battle.Round - 1];
        return call.World.RoundEnemies[round].LineUps.Exists(lineUp => lineUp.SequenceEqual(battle.Enemies.Select(enemy => enemy.EnemyId)));
    }

    static Fighter Ally(Call call, PartyMemberRef member, int place, FormationBase.Position position)
    {
        var world = call.World;
        var master = world.Row<Style>(member.StyleId);
        // The player must own the style, as StyleOf and Rows read it without a check.
        var style = call.Player.Style(member.StyleId)!;
        var stats = MemberStats.Of(call, member);
        var bonus = world.Get<FormationBonus>(position.formation_bonus_id);
        // Percentages in the order of Status, to pair with the stats by index. Without a bonus 100
        // leaves each stat as it is.
        int[] coefficients =
            bonus == null
                ? [100, 100, 100, 100, 100, 100, 100, 100]
                :
                [
                    bonus.wanryoku_coefficient,
                    bonus.tairyoku_coefficient,
                    bonus.kiyousa_coefficient,
                    bonus.subayasa_coefficient,
                    bonus.chiryoku_coefficient,
                    bonus.seishin_coefficient,
                    bonus.ai_coefficient,
                    bonus.miryoku_coefficient,
                ];
        var weapon = call.Player.Gear.Weapons.Find(w => w.Id == member.WeaponSlot1);
        // The stats are cut to whole numbers: 155 at 110 percent gives 170. Gauge isn't set and so
        // starts at 0.
        return new Fighter
        {
            MemberId = place + 1,
            Name = world.Row<Character>(master.character_id).name,
            StyleId = master.id,
            CharacterId = master.character_id,
            MaxHp = stats.Hp,
            Hp = stats.Hp,
            MaxLp = master.lp,
            Lp = master.lp,
            Bp = StyleConstant.INITIAL_BP,
            RecoverBp = stats.RecoverBp,
            Stats = [.. stats.Stats.Zip(coefficients, (stat, percent) => stat * percent / 100)],
            Resists = stats.Resists,
            StateResists = stats.StateResists,
            WeaponPower = weapon?.WeaponPower ?? 0,
            JutsuPower = weapon?.JutsuPower ?? 0,
            JutsuType = weapon == null ? 0 : world.Row<Weapon>(weapon.WeaponId).jutsu_type,
            X = position.x,
            Y = position.y,
            Hate = Math.Max(1, position.hate),
            Style = StyleOf(style),
            Skills = Rows(call, style, master, member.InheritedSkillId),
            Abilities = Abilities.Of(world, master.id, style.Level),
        };
    }

    /// <summary>The style as battles and their results name it.</summary>
    public static AllyStyle StyleOf(StyleDetail style) =>
        new()
        {
            Id = style.Id,
            StyleId = style.StyleId,
            LimitBreakCount = style.LimitBreakCount,
            LevelExp = style.LevelExp,
            Level = style.Level,
            MaxLevel = style.MaxLevel,
            SkillStatuses = style.SkillStatuses,
        };

    // The plain blow, what the style has mastered, and what it inherits: as many as the battle can show.
    static List<SkillRef> Rows(Call call, StyleDetail style, Style master, int? inherited)
    {
        // The order decides what the cut at the end drops. The normal skill always stays, while
        // the inherited one comes last: three mastered skills leave it the fifth row, four push it
        // out.
        var rows = new List<SkillRef>
        {
            new() { SkillId = master.normal_skill_id, Rank = 1 },
        };
        rows.AddRange(
            style.SkillStatuses.Where(skill => skill.Mastered).Select(skill => Skills.Ref(call, master.character_id, skill.SkillId))
        );
        if (inherited != null)
        {
            var row = Skills.Ref(call, master.character_id, inherited.Value);
            row.Inherited = true;
            rows.Add(row);
        }
        return [.. rows.Take(SKILL_ROWS)];
    }

    /// <summary>
    /// Skills, weapon powers and Style stay at their defaults, so code that reads Style must keep
    /// to allies. The stats are spread into a new array, which keeps the world's own table apart
    /// from the fighter's.
    /// </summary>
    static Fighter Enemy(Call call, int enemyId, int place, EnemyFormationBase.Position position, bool isBoss)
    {
        var master = call.World.Row<Model.Master.Enemy>(enemyId);
        var strength = call.World.EnemyStrengths[enemyId];
        return new Fighter
        {
            MemberId = FIRST_ENEMY + place,
            IsEnemy = true,
            IsBoss = isBoss,
            EnemyId = enemyId,
            BaseEnemyId = master.base_enemy_id,
            Name = call.World.Row<BaseEnemy>(master.base_enemy_id).name,
            MaxHp = strength.Hp,
            Hp = strength.Hp,
            Stats = [.. strength.Stats],
            Resists =
            [
                master.resist_zan,
                master.resist_da,
                master.resist_totsu,
                master.resist_netsu,
                master.resist_rei,
                master.resist_rai,
                master.resist_you,
                master.resist_inn,
            ],
            StateResists = [.. Enum.GetValues<State>().Select(master.GetResist)],
            X = position.x,
            Y = position.y,
            Line = position.line,
            Hate = 1,
        };
    }
}
