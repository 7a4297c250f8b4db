using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.Quest;

/// <summary>What an enemy resists, is weak to and attacks with.</summary>
sealed class EnemyTraits(Enemy enemy) : IAttributeResistance, IStateResistance
{
    IEnumerable<Skill> Skills => enemy.skills.Select(skill => SkillContainer.Get(skill.id)).OfType<Skill>();

    /// <summary>The greatest weakness first.</summary>
    public IEnumerable<AttackAttribute> WeakAttributes =>
        Enum.GetValues<ResistAttribute>().Where(one => GetResist(one) < 0).OrderBy(GetResist).Select(one => (AttackAttribute)one);

    /// <summary>The same; equal ones in the order of the rows.</summary>
    public IEnumerable<State> WeakStates => SortElements.Ailments.Where(one => GetResist(one) < 0).OrderBy(GetResist);

    public IEnumerable<AttackAttribute> SkillAttributes =>
        Skills.SelectMany(skill => skill.attack_attributes).Distinct().Select(one => (AttackAttribute)one);

    public IEnumerable<int> SkillStateIcons =>
        Skills
            .Where(skill => (TargetArea)skill.attack_area != TargetArea.Self)
            .Select(skill => SpecialEffectContainer.Get(skill.additional_effect_id)?.state_icon ?? 0)
            .Where(icon => icon != 0)
            .Distinct();

    public int GetResist(ResistAttribute attribute) =>
        attribute switch
        {
            ResistAttribute.Zan => enemy.resist_zan,
            ResistAttribute.Da => enemy.resist_da,
            ResistAttribute.Totsu => enemy.resist_totsu,
            ResistAttribute.Netsu => enemy.resist_netsu,
            ResistAttribute.Rei => enemy.resist_rei,
            ResistAttribute.Rai => enemy.resist_rai,
            ResistAttribute.You => enemy.resist_you,
            _ => enemy.resist_inn,
        };

    public int GetResist(State state) => enemy.GetResist(state);

    /// <summary>Fills a row: attributes first, but they leave up to half of the places to the states.</summary>
    public static List<T> Share<T>(int places, List<T> attributes, List<T> states) =>
        [.. attributes.Take(Math.Max(places - states.Count, places / 2)).Concat(states).Take(places)];
}
