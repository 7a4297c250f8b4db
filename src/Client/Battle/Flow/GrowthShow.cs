using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>After a win, one by one: the parameters that rose, the spells that were learned, and those that ranked up.</summary>
sealed class GrowthShow(Model.Api.BattleResult result, List<BattleCharacterActor> allies, BattleTips tips)
{
    public IEnumerator Play()
    {
        foreach (var ally in allies)
            yield return LevelUp(ally);
        allies.ForEach(ally => ally.ResetColor());
        foreach (var learned in result.MasteredSkills.Jutsu)
            yield return PlaySkill(learned.CharacterId, learned.SkillId, STUDY_FORMAT, Tips.STUDY);
        foreach (var raised in result.RankedUpSkills.Jutsu)
            yield return PlaySkill(raised.CharacterId, raised.SkillId, JUTSU_RANKUP_FORMAT, Tips.RANK_UP);
    }

    IEnumerator LevelUp(BattleCharacterActor ally)
    {
        int[] gains = result.CharacterGrowths.Find(growth => growth.CharacterId == ally.ID)?.IsLevelUpStatus ?? [];
        foreach (var (gain, name) in gains.Zip(TypeEnum.StatusText).Where(parameter => parameter.First > 0))
        {
            // The figures stand so close that a ribbon alone doesn't tell whose it is.
            allies.ForEach(other => other.Selectable(other == ally));
            MediaManager.I.PlaySE("se_parameter_up");
            ally.Action(ActorAction.StatusUp);
            Tell(ally, $"{string.Format(STATUS_UP_FORMAT, name)} +{gain}", isReverse: false);
            yield return Wait.Seconds(LEVELUP_DELAY_SEC);
            yield return tips.Offer(Tips.GROWTH);
        }
    }

    IEnumerator PlaySkill(int characterId, int skillId, string format, Tips tip)
    {
        if (allies.Find(ally => ally.ID == characterId) is not { } ally || SkillContainer.Get(skillId) is not { } skill)
            yield break;
        var closeUp = ally.RunTied(ally.PlayInspiration(() => Tell(ally, string.Format(format, skill.name), isReverse: true)));
        ally.Action(ActorAction.StatusUp);
        yield return Wait.Seconds(RANKUP_DELAY_SEC);
        yield return Wait.While(() => closeUp.IsRunning);
        yield return tips.Offer(tip);
    }

    /// <summary>A ribbon outlasts its moment, so that it can be read. Only the latest is shown.</summary>
    void Tell(BattleCharacterActor ally, string text, bool isReverse)
    {
        allies.ForEach(other => other.Attachment.HidePopUp());
        ally.Attachment.PlayPopUp(text, null, isReverse);
    }
}
