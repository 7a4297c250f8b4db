using Orvane.Model.Master;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Quests;

namespace Orvane.Server.Switches;

/// <summary>
/// Brings about in the running battle what a script can't wait for. The client learns of it with the next turn's reply.
/// <code>
/// battle chain | inspire       every attack joins a chain, or one is inspired, in the next turn
/// battle gauges                all overdrive gauges are full
/// battle spells                every spell that an ally has ranks up with the win
/// battle rank                  the player's rank rises with the win
/// battle Sekika 2 11           an ailment or a stance on these members
/// battle wounds                the allies have lost half of their HP
/// battle endure | win | lose   nobody falls; the enemies of this round, or the allies, fall at the first hit
/// </code>
/// </summary>
static class BattleStaging
{
    const int ENDLESS_HP = 9999,
        TURNS = 4;

    public static void Stage(Call call, string what, IEnumerable<int> members)
    {
        var battle = call.Player.Quests.Battle ?? throw new InvalidOperationException("No battle is running.");
        switch (what)
        {
            case "chain":
                battle.Luck = Luck.Chain;
                break;
            case "inspire":
                battle.Luck = Luck.Inspiration;
                break;
            case "gauges":
                battle.Allies.ForEach(ally => ally.Gauge = 100);
                break;
            case "wounds":
                battle.Allies.ForEach(ally => ally.Hp = Math.Min(ally.Hp, ally.MaxHp / 2));
                break;
            case "spells":
                foreach (var ally in battle.Allies)
                    ally.RisingJutsu = [.. ally.Skills.Select(skill => skill.SkillId).Where(id => call.World.Row<Skill>(id).IsSpell)];
                break;
            case "rank":
                var profile = call.Player.Profile;
                profile.TotalExp = call.World.Array<PlayerExpTable>().First(row => row.exp > profile.TotalExp).exp - 1;
                break;
            case "endure":
                Endure(battle.Allies);
                Endure(battle.Enemies);
                break;
            case "win":
                Endure(battle.Allies);
                Weaken(battle.Enemies);
                break;
            case "lose":
                Endure(battle.Enemies);
                Weaken(battle.Allies);
                battle.Allies.ForEach(ally => Put(call, ally, StateDetail.Doku));
                break;
            default:
                foreach (int member in members)
                    Put(call, battle.Member(member)!, Enum.Parse<StateDetail>(what));
                break;
        }
    }

    /// <summary>Counts all quests that lead to this one as cleared.</summary>
    public static void Unlock(Call call, int questId)
    {
        foreach (int before in call.World.Quests[questId].prev_quest_ids.Where(id => QuestProgress.Clears(call, id) == 0))
        {
            Unlock(call, before);
            QuestProgress.Count(call, before);
        }
    }

    /// <summary>Puts one enemy, given by its name or number, in place of all whom a quest's battle has.</summary>
    public static void Replace(Call call, string enemy, int questId)
    {
        var world = call.World;
        var row = world
            .Array<Enemy>()
            .FirstOrDefault(row =>
                enemy == row.id.ToString() || enemy == row.base_enemy_id.ToString() || enemy == world.Row<BaseEnemy>(row.base_enemy_id).name
            )
            ?? throw new ArgumentException($"No enemy has the name or number \"{enemy}\".");
        foreach (int round in world.Row<Battle>(world.Quests[questId].battle_id).round_ids)
            world.RoundEnemies[round].LineUps =
            [
                [row.id],
            ];
    }

    static void Endure(List<Fighter> side)
    {
        foreach (var fighter in side.Where(fighter => !fighter.IsDown))
            fighter.Hp = fighter.MaxHp = fighter.IsEnemy ? ENDLESS_HP * 100 : ENDLESS_HP;
    }

    // Whoever is healed stays weak, too.
    static void Weaken(List<Fighter> side) => side.ForEach(fighter => fighter.Hp = Math.Min(fighter.Hp, fighter.MaxHp = 1));

    static void Put(Call call, Fighter fighter, StateDetail detail)
    {
        var effect = call
            .World.Array<SpecialEffect>()
            .First(row => call.World.Row<StateChange>(row.state_change_id).state_detail == detail);
        fighter.Effects.Add(
            new ActiveEffect
            {
                SpecialEffectId = effect.id,
                Detail = detail,
                Turns = TURNS,
            }
        );
    }
}
