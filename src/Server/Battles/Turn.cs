using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>One turn: who acts when, chains, counters, and what the end of the turn brings.</summary>
sealed class Turn(Call call, BattleState battle)
{
    const int CHAIN_CHANCE = 15,
        CHAIN_LENGTH = 5;

    /// <summary>Something that a fighter is going to do.</summary>
    sealed record Plan(Fighter Actor, Skill Skill, int TargetId, bool IsOverDrive = false, int? Slot = null, int SlotPlace = 0);

    readonly List<CommandAction> actions = [];
    readonly List<Counter> counters = [];
    readonly HashSet<Fighter> countered = [],
        ready = [];
    bool hadChain;

    public TurnResult Run(IReadOnlyList<BattleRequestCommand> commands)
    {
        var result = new TurnResult
        {
            ActionResults = actions,
            TurnEffects = [],
            AbilityEffects = Begin(),
        };
        var plans = Order([.. Commanded(commands), .. Driven(), .. Enemies()]);
        while (!battle.IsDecided && Next(plans) is { } plan)
        {
            if (IsDisabled(plan.Actor))
            {
                Disable(plan);
                continue;
            }
            int place = Joins(plan) ? actions[^1].RushIndex + 1 : 1;
            if (place == 1)
                AnswerCounters();
            if (battle.IsDecided)
                break;
            if (IsDisabled(plan.Actor))
                Disable(plan);
            else
                Act(plan, place);
            battle.Close();
        }
        AnswerCounters();
        NumberChains();
        End(result);
        return result;
    }

    TurnResultAbilityEffects? Begin()
    {
        var effects = new TurnResultAbilityEffects
        {
            BeforeRound = battle.Turn == 1 ? Abilities.At(call, AbilityWhen.BeforeRound, battle.Allies) : [],
            BeforeTurn = Abilities.At(call, AbilityWhen.BeforeTurn, battle.Allies),
        };
        return effects.BeforeRound.Count + effects.BeforeTurn.Count > 0 ? effects : null;
    }

    // A skill that the ally lacks or cannot pay becomes its plain blow.
    IEnumerable<Plan> Commanded(IReadOnlyList<BattleRequestCommand> commands)
    {
        foreach (var ally in battle.Allies.Where(ally => CanAct(ally) && !ActsAlone(ally)))
        {
            if (commands.FirstOrDefault(command => command.ActorId == ally.MemberId) is not { } command)
                continue;
            ready.Add(ally);
            var row = ally.Skills.Find(skill =>
                skill.SkillId == command.SkillId && skill.ConsumeBp <= ally.Bp && (skill.ConsumeLp == 0 || skill.ConsumeLp < ally.Lp)
            ) ?? ally.Skills[0];
            var skill = call.World.Row<Skill>(row.SkillId);
            bool isOverDrive = command.OverDrive && ally.Gauge >= 100 && skill.CarriesOverDrive && !ally.Has(StateDetail.Sekika);
            yield return new Plan(ally, skill, command.TargetId, isOverDrive);
        }
    }

    // Charmed, berserk and confused fighters strike by themselves.
    IEnumerable<Plan> Driven()
    {
        foreach (var ally in battle.Allies.Where(ally => CanAct(ally) && ActsAlone(ally)))
        {
            if (!ally.Has(StateDetail.Konran))
                ready.Add(ally);
            else if (call.Random.Next(2) == 0)
                continue;
            yield return new Plan(ally, PlainSkill(ally), 0);
        }
    }

    IEnumerable<Plan> Enemies()
    {
        foreach (var enemy in battle.Enemies.Where(CanAct))
        {
            var master = call.World.Row<Model.Master.Enemy>(enemy.EnemyId);
            if (ActsAlone(enemy))
            {
                if (!enemy.Has(StateDetail.Konran) || call.Random.Next(2) == 0)
                    yield return new Plan(enemy, PlainSkill(enemy), 0);
                continue;
            }
            int slot = SlotOf(enemy, master);
            var skills = master.skills.Where(skill => skill.slot == slot).ToList();
            if (skills.Count == 0)
                skills = [master.skills[0]];
            bool isChain = master.skill_slots[slot - 1].combo_count > 1;
            for (int i = 0; i < (isChain ? skills.Count : 1); i++)
            {
                var skill = call.World.Row<Skill>(skills[i].id);
                yield return isChain ? new Plan(enemy, skill, 0, Slot: slot, SlotPlace: i + 1) : new Plan(enemy, skill, 0);
            }
        }
    }

    int SlotOf(Fighter enemy, Model.Master.Enemy master)
    {
        const int CYCLE = 3;
        return AnnouncedChain.Of(master, call.World.Row<Skill>) is not { } chain ? call.Random.Next(master.skill_slots.Count) + 1
            : enemy.Effects.Exists(effect => effect.SpecialEffectId == chain.EffectId) ? chain.Chain
            : battle.Turn % CYCLE == 1 ? chain.Stance
            : call.Random.Next(chain.Stance - 1) + 1;
    }

    static bool CanAct(Fighter fighter) =>
        !fighter.IsDown && !fighter.Has(StateDetail.Mahi) && !fighter.Has(StateDetail.Nemuri) && !fighter.Has(StateDetail.Sekika);

    static bool ActsAlone(Fighter fighter) =>
        fighter.Has(StateDetail.Konran) || fighter.Has(StateDetail.Miryou) || fighter.Has(StateDetail.Kyousenshi);

    Skill PlainSkill(Fighter fighter) =>
        call.World.Row<Skill>(
            fighter.IsEnemy ? call.World.Row<Model.Master.Enemy>(fighter.EnemyId).skills[0].id : fighter.Skills[0].SkillId
        );

    /// <summary>A boss lets the chain that he has announced loose last: whoever heals or strikes him down comes in time.</summary>
    bool IsAnnounced(Plan plan) =>
        plan.Slot != null
        && !battle.IsRehearsal
        && AnnouncedChain.Of(call.World.Row<Model.Master.Enemy>(plan.Actor.EnemyId), call.World.Row<Skill>) != null;

    // Stances first, then by speed. Overdrives come together, where the fastest of them stands; an enemy's chain stays in one piece.
    List<Plan> Order(List<Plan> plans)
    {
        var speed = plans
            .Select(plan => plan.Actor)
            .Distinct()
            .ToDictionary(actor => actor, actor => actor.Stat(Status.Subayasa) * (0.9f + 0.2f * call.Random.NextSingle()));
        float drive = plans.Where(plan => plan.IsOverDrive).Select(plan => speed[plan.Actor]).DefaultIfEmpty().Max();
        return new List<Plan>(
            plans
                .OrderBy(plan => plan.Skill.skill_motion == SkillMotion.Defence ? 0 : 1)
                .ThenBy(IsAnnounced)
                .ThenBy(plan => battle is { Luck: Luck.Chain, IsRehearsal: false } && plan.Actor.IsEnemy)
                .ThenByDescending(plan => plan.IsOverDrive ? drive : speed[plan.Actor])
                .ThenByDescending(plan => plan.IsOverDrive)
                .ThenByDescending(plan => speed[plan.Actor])
        );
    }

    // The next plan as it can still be carried out. What loses its overdrive waits behind the others, whose chain must stay in one piece.
    Plan? Next(List<Plan> plans)
    {
        while (plans is [var planned, ..])
        {
            plans.RemoveAt(0);
            var plan = Revised(planned);
            if (plan != null && planned.IsOverDrive && !plan.IsOverDrive)
                plans.Insert(plans.FindLastIndex(other => other.IsOverDrive) + 1, plan);
            else if (plan != null)
                return plan;
        }
        return null;
    }

    // A fighter that lost its will in mid-turn makes one normal attack; one that fell and was raised has no gauge left.
    Plan? Revised(Plan plan)
    {
        if (IsDisabled(plan.Actor))
            return plan;
        if (ActsAlone(plan.Actor))
            return plan.SlotPlace > 1 ? null : new Plan(plan.Actor, PlainSkill(plan.Actor), 0);
        return plan with { IsOverDrive = plan.IsOverDrive && plan.Actor.Gauge >= 100 };
    }

    static bool IsDisabled(Fighter fighter) => !CanAct(fighter) || fighter.Has(StateDetail.Sutan);

    void Disable(Plan plan)
    {
        var actor = plan.Actor;
        actor.Bp = Math.Max(0, actor.Bp - (actor.Skills.Find(skill => skill.SkillId == plan.Skill.id)?.ConsumeBp ?? 0));

        // Before the overdrives, whose chain must not be interrupted.
        int first = plan.IsOverDrive ? actions.FindIndex(action => action.OverDrive) : -1;
        actions.Insert(first < 0 ? actions.Count : first, Blank(actor, plan.Skill.id, plan.TargetId, isDisabled: true));
    }

    // An ally's attack may follow at once on another's; that leaves no room for an inspiration.
    bool Joins(Plan plan)
    {
        if (plan.Slot != null)
            return plan.SlotPlace > 1 && actions.LastOrDefault()?.ActorId == plan.Actor.MemberId;
        var last = actions.LastOrDefault();
        if (last == null || plan.Actor.IsEnemy || last.RushIndex >= CHAIN_LENGTH || last.Disabled || last.Counter)
            return false;
        if (battle.Member(last.ActorId) is not { IsEnemy: false } other || other == plan.Actor || last.OverDrive != plan.IsOverDrive)
            return false;
        if (plan.IsOverDrive)
            return true;
        bool isAttack =
            plan.Skill.skill_motion == SkillMotion.Attack && call.World.Row<Skill>(last.SkillId).skill_motion == SkillMotion.Attack;
        if (!isAttack || last.Hirameki || last.SkillRankUp || countered.Contains(plan.Actor) || ActsAlone(plan.Actor))
            return false;
        if (last.RushIndex == 1 && hadChain)
            return false;
        bool joins = battle.Luck == Luck.Chain || battle.Luck == Luck.None && call.Random.Next(100) < CHAIN_CHANCE;
        hadChain |= joins;
        return joins;
    }

    void Act(Plan plan, int place)
    {
        var actor = plan.Actor;
        var paid = actor.Skills.Find(skill => skill.SkillId == plan.Skill.id);

        var idea =
            place == 1 && !plan.IsOverDrive && !ActsAlone(actor)
                ? Learning.Inspire(call, battle, actor, plan.Skill, battle.Luck == Luck.Inspiration && !actions.Exists(a => a.Hirameki))
                : null;
        var skill = idea ?? plan.Skill;
        bool isInspired = idea != null;
        var main =
            ActsAlone(actor) ? Astray(actor)
            : actor.IsEnemy ? Targets.Choose(call, battle, actor, skill)
            : Targets.Aim(battle, actor, skill, plan.TargetId);
        if (main == null)
            return;

        if (!actor.IsEnemy && !isInspired)
        {
            actor.Bp = Math.Max(0, actor.Bp - (paid?.ConsumeBp ?? 0));
            actor.Lp = Math.Max(1, actor.Lp - (paid?.ConsumeLp ?? 0));
        }
        var action = Blank(actor, skill.id, main.MemberId);
        (action.Hirameki, action.OverDrive, action.SkillSlot) = (isInspired, plan.IsOverDrive, plan.Slot);
        action.RushIndex = place;
        actions.Add(action);
        var blow = new Blow(call, battle, actor, skill, action, place);
        counters.AddRange(blow.Land(main));
        if (place == 1 && !isInspired && !plan.IsOverDrive)
            action.SkillRankUp = Learning.RankUp(call, battle, actor, skill);
        FillGauge(plan, action);
        if (!actor.IsDown && !actor.IsEnemy)
        {
            var after = Abilities.At(call, AbilityWhen.AfterSkill, [actor]);
            if (after.Count > 0)
                action.AbilityEffects = new CommandActionAbilityEffects { AfterSkill = after };
        }
    }

    // The charmed strike their own side, the berserk the other, the confused anybody.
    Fighter? Astray(Fighter actor)
    {
        var among =
            actor.Has(StateDetail.Miryou) ? battle.SideOf(actor)
            : actor.Has(StateDetail.Kyousenshi) ? battle.Against(actor)
            : [.. battle.All];
        var standing = among.FindAll(target => !target.IsDown && target != actor);
        return standing.Count == 0 ? null : standing[call.Random.Next(standing.Count)];
    }

    static void FillGauge(Plan plan, CommandAction action)
    {
        var actor = plan.Actor;
        if (actor.IsEnemy || actor.IsDown)
            return;
        if (plan.IsOverDrive)
        {
            (actor.Gauge, action.OverDriveReset) = (0, true);
            return;
        }
        int gain = plan.Skill.skill_motion == SkillMotion.Attack ? 12 + (action.SkillResults.Exists(r => r.Weak) ? 6 : 0) : 6;
        action.OdGaugeGain = Math.Min(gain, 100 - actor.Gauge);
        actor.Gauge += action.OdGaugeGain;
    }

    // Whoever was struck in a countering stance strikes back once the action or its chain is over.
    void AnswerCounters()
    {
        foreach (var counter in counters.ToList())
        {
            if (battle.IsDecided || !CanAct(counter.Owner) || counter.Against.IsDown)
                continue;
            var skill = PlainSkill(counter.Owner);
            var action = Blank(counter.Owner, skill.id, counter.Against.MemberId);
            action.Counter = true;
            actions.Add(action);
            new Blow(call, battle, counter.Owner, skill, action, 1).Land(counter.Against);
            countered.Add(counter.Owner);
            battle.Close();
        }
        counters.Clear();
    }

    static CommandAction Blank(Fighter actor, int skillId, int targetId, bool isDisabled = false) =>
        new()
        {
            ActorId = actor.MemberId,
            SkillId = skillId,
            MainTargetId = targetId,
            Disabled = isDisabled,
            SkillResults = [],
            DefencesToReceive = [],
            AdditionalEffects = [],
        };

    // Only now is it known who was joined: a chain of one is none.
    void NumberChains()
    {
        for (int i = 0; i < actions.Count; i++)
        {
            bool goesOn =
                i + 1 < actions.Count
                && actions[i + 1].RushIndex == actions[i].RushIndex + 1
                && !actions[i + 1].Counter
                && !actions[i].Disabled;
            actions[i].Rush = actions[i].RushIndex > 1 || actions[i].RushIndex == 1 && goesOn;
            if (!actions[i].Rush)
                actions[i].RushIndex = 0;
        }
    }

    void End(TurnResult result)
    {
        if (!battle.IsDecided)
            result.TurnEffects =
            [
                .. battle.All.Where(f => !f.IsDown && f.Has(StateDetail.Doku)).ToList().Select(Poison).OfType<TurnEffect>(),
            ];
        foreach (var fighter in battle.All)
        {
            foreach (var effect in fighter.Effects)
                effect.Turns--;
            fighter.Effects.RemoveAll(effect => effect.Turns <= 0 || effect.Detail == StateDetail.Sutan);
        }
        foreach (var ally in ready)
            ally.Bp = Math.Min(StyleConstant.MAX_BP, ally.Bp + ally.RecoverBp);
        battle.Close();
        battle.Turn++;
        battle.Luck = Luck.None;

        int rounds = call.World.Row<Battle>(battle.BattleId).round_ids.Count;
        battle.Outcome =
            battle.Allies.TrueForAll(ally => ally.IsDown) ? BattleState.LOST
            : !battle.Enemies.TrueForAll(enemy => enemy.IsDown) ? BattleState.CONTINUE
            : battle.Round < rounds ? BattleState.WON
            : BattleState.COMPLETED;
    }

    TurnEffect? Poison(Fighter fighter)
    {
        int damage = Math.Max(1, fighter.MaxHp * (fighter.IsBoss ? 1 : 5) / 100);
        if (MustBeStruckDown(fighter))
            damage = Math.Min(damage, fighter.Hp - 1);
        if (damage == 0)
            return null;
        damage = battle.Hurt(fighter, damage);
        if (fighter.IsDown)
            EffectRule.Fall(fighter);
        return new TurnEffect
        {
            MemberId = fighter.MemberId,
            Effect = "doku",
            Damage = damage,
            Kizetsu = fighter.IsDown,
        };
    }

    /// <summary>A round that poison decides ends at once. One that closes with a story would end without it.</summary>
    bool MustBeStruckDown(Fighter fighter) =>
        fighter.IsEnemy
        && battle.Enemies.TrueForAll(enemy => enemy == fighter || enemy.IsDown)
        && call.World.Row<Round>(call.World.Row<Battle>(battle.BattleId).round_ids[battle.Round - 1]).ending_battle_drama;
}

/// <summary>Somebody who is going to strike back.</summary>
sealed record Counter(Fighter Owner, Fighter Against);
