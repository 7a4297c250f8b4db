using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Server.Battles;

/// <summary>What is certain to happen in a turn, where the rules allow it at all.</summary>
enum Luck
{
    None,
    Inspiration,
    Chain,
}

/// <summary>A running battle, as it is kept between calls.</summary>
sealed class BattleState
{
    public const string CONTINUE = "continue",
        WON = "won",
        COMPLETED = "completed",
        LOST = "lost";

    public int QuestId,
        BattleId,
        PartyNumber,
        FormationId,
        CreatedAt;
    public int Round = 1,
        Turn = 1;

    /// <summary>Nobody falls, no skill ranks up, and nothing of what happens here reaches the player's own characters.</summary>
    public bool IsRehearsal;
    public string Outcome = CONTINUE;

    /// <summary>The same seed and commands give the same battle.</summary>
    public int Seed;

    /// <summary>For the next turn only.</summary>
    public Luck Luck;
    public List<Fighter> Allies = [],
        Enemies = [];

    /// <summary>What was learned in this battle, for its result.</summary>
    public List<MasteredSkill> Mastered = [];
    public List<RankedUpSkill> RankedUp = [];

    /// <summary>The highest rank among the enemies met; characters grow by it.</summary>
    public int Difficulty = 1;

    public IEnumerable<Fighter> All => Allies.Concat(Enemies);

    /// <summary>The chance of the present turn, or with turn 0 that of the round's line-up.</summary>
    public Random Chance(int turn) => new(unchecked(Seed + Round * 1_000_003 + turn * 7_919));

    public Fighter? Member(int memberId) => All.FirstOrDefault(fighter => fighter.MemberId == memberId);

    public List<Fighter> SideOf(Fighter fighter) => fighter.IsEnemy ? Enemies : Allies;

    public List<Fighter> Against(Fighter fighter) => fighter.IsEnemy ? Allies : Enemies;

    /// <summary>Takes HP. An ally is shown no more damage than it had HP; enemies fall by their mark alone.</summary>
    /// <returns>What is shown.</returns>
    public int Hurt(Fighter target, int damage)
    {
        int least = IsRehearsal ? 1 : 0;
        if (!target.IsEnemy)
            damage = Math.Min(damage, target.Hp - least);
        target.Hp = Math.Max(least, target.Hp - damage);
        return damage;
    }

    public bool IsDecided => Allies.TrueForAll(ally => ally.IsDown) || Enemies.TrueForAll(enemy => enemy.IsDown);

    /// <summary>The foremost line of enemies that stand can be reached by near skills.</summary>
    public void Close()
    {
        int front = Enemies.Where(enemy => !enemy.IsDown).Select(enemy => enemy.Line).DefaultIfEmpty(0).Min();
        foreach (var enemy in Enemies)
            enemy.IsNear = enemy.Line == front;
    }
}

/// <summary>One combatant of either side.</summary>
sealed class Fighter
{
    public int MemberId;
    public string Name = "";
    public bool IsEnemy,
        IsBoss,
        IsNear = true;
    public int StyleId,
        CharacterId,
        EnemyId,
        BaseEnemyId;
    public int MaxHp,
        Hp,
        MaxLp,
        Lp,
        Bp,
        RecoverBp,
        Gauge;

    /// <summary>By <see cref="Status"/>, before anything that changes them for a while.</summary>
    public int[] Stats = [];

    /// <summary>By <see cref="ResistAttribute"/> less 1.</summary>
    public int[] Resists = [];

    /// <summary>By <see cref="State"/>; 1,000 and more is immune.</summary>
    public int[] StateResists = [];

    public int WeaponPower,
        JutsuPower,
        JutsuType;
    public int X,
        Y,
        Line,
        Hate;

    /// <summary>For allies.</summary>
    public AllyStyle Style = null!;
    public List<SkillRef> Skills = [];
    public List<int> Abilities = [];
    public List<ActiveEffect> Effects = [];

    /// <summary>Spells whose rank rises if the quest is won.</summary>
    public List<int> RisingJutsu = [];

    public bool IsDown => Hp <= 0;

    public bool Has(StateDetail detail) => Effects.Exists(effect => effect.Detail == detail);

    public int Sum(StateDetail detail) => Effects.Where(effect => effect.Detail == detail).Sum(effect => effect.Value);

    /// <summary>How much a stat or a resistance is changed at the moment.</summary>
    public int Change(StateDetail detail) => Math.Clamp(Sum(detail), -50, 50);

    public float Stat(Status status) => Stats[(int)status] * (100 + Change(StateDetail.WanryokuChange + (int)status)) / 100f;
}

/// <summary>Something that works on a fighter for some turns.</summary>
sealed class ActiveEffect
{
    public int SpecialEffectId,
        Value,
        Turns;
    public StateDetail Detail;

    /// <summary>Where a stance comes from.</summary>
    public int? SkillId,
        AbilityId;
}
