/*
 * Checks the master data without fighting a battle. One side of each test is what the content
 * defines, skills or ailments; the other is what styles and the enemies of quests can use.
 * Whatever is left over is named by the failing assertion.
 */
using Orvane.Model.Master;
using Orvane.Server.Battles;

namespace Orvane.Server.Tests.Balance;

/// <summary>Every skill and ailment of the content turns up in play.</summary>
public class RepertoireTests
{
    static World World => Session.World;

    /// <summary>
    /// The normal attack is kept apart from the other skills in the table and has to be added.
    /// </summary>
    static IEnumerable<int> OfStyles => World.Array<Style>().SelectMany(style => style.skill_ids.Append(style.normal_skill_id));

    /// <summary>What the enemies of a quest do one skill at a time, or also in their chains.</summary>
    static IEnumerable<int> OfEnemies(QuestModel quest, bool withChains) =>
        World
            .Row<Model.Master.Battle>(quest.battle_id)
            .round_ids.SelectMany(round => World.RoundEnemies[round].LineUps.SelectMany(lineUp => lineUp))
            .Select(World.Row<Enemy>)
            .SelectMany(enemy => enemy.skills.Where(skill => withChains || enemy.skill_slots[skill.slot - 1].combo_count == 1))
            .Select(skill => skill.id);

    static IEnumerable<QuestModel> Battles => World.Quests.Values.Where(quest => quest.quest_type == QuestType.Battle);

    [Fact]
    public void Every_skill_belongs_to_a_style_or_to_an_enemy_of_some_quest()
    {
        // Skills that enemies use only within chains count as used here.
        var used = OfStyles.Concat(Battles.SelectMany(quest => OfEnemies(quest, withChains: true))).ToHashSet();
        Assert.Empty(World.Array<Skill>().Where(skill => !used.Contains(skill.id)).Select(skill => skill.name));
    }

    [Fact]
    public void A_style_can_inflict_every_ailment() => Assert.Empty(Ailments(StateDetail.Kizetsu).Except(Inflicted(OfStyles)));

    // A chain comes rarely, and mostly fells its target.
    [Fact]
    public void Enemies_of_the_Normal_story_inflict_the_lasting_ailments_outside_of_chains() =>
        Assert.Empty(
            Ailments(StateDetail.Kyousenshi)
                .Except(Inflicted(Battles.Where(FreePlayer.IsStory).SelectMany(quest => OfEnemies(quest, withChains: false))))
        );

    /// <summary>
    /// Depends on the order of the enum: ailments declared with a higher value than the last one
    /// are not asked for. The two tests draw this line at different places.
    /// </summary>
    static IEnumerable<StateDetail> Ailments(StateDetail last) =>
        Enum.GetValues<StateDetail>().Where(detail => EffectRule.IsAilment(detail) && detail <= last);

    /// <summary>
    /// A skill without an additional effect inflicts nothing; OfType leaves out the nulls.
    /// </summary>
    static IEnumerable<StateDetail> Inflicted(IEnumerable<int> skills) =>
        skills
            .Select(id => World.Get<SpecialEffect>(World.Row<Skill>(id).additional_effect_id))
            .OfType<SpecialEffect>()
            .Select(effect => World.Row<StateChange>(effect.state_change_id).state_detail);
}
