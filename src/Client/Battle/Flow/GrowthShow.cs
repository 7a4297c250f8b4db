using System.Collections;
using Orvane.Manager;
using Orvane.Model.Master;
using static Orvane.Battle.BattleConstant;
using Tips = Orvane.Battle.BattleConstant.Tips;

namespace Orvane.Battle;

/// <summary>
/// After a win, one ally after the other: its parameters that rose, the spells that it learned, and those that ranked up. All that is an
/// ally's is told at once, so that the show stays short however much there is to tell.
/// </summary>
sealed class GrowthShow(Model.Api.BattleResult result, List<BattleCharacterActor> allies, BattleTips tips)
{
    const float READING_A_LINE = 0.25f;

    public IEnumerator Play()
    {
        foreach (var ally in allies)
        {
            string[] gains = [.. Gains(ally)],
                learned = [.. Named(result.MasteredSkills.Jutsu.Where(own => own.CharacterId == ally.ID).Select(own => own.SkillId))],
                raised = [.. Named(result.RankedUpSkills.Jutsu.Where(own => own.CharacterId == ally.ID).Select(own => own.SkillId))];
            string[] lines = [.. gains, .. learned.Select(name => string.Format(STUDY_FORMAT, name)), .. Raised(raised)];
            if (lines.Length == 0)
                continue;
            // The figures stand so close that a ribbon alone doesn't tell whose it is.
            allies.ForEach(other => other.Selectable(other == ally));
            yield return learned.Length + raised.Length > 0 ? TellInCloseUp(ally, lines) : Tell(ally, lines);
            if (gains.Length > 0)
                yield return tips.Offer(Tips.GROWTH);
            if (learned.Length > 0)
                yield return tips.Offer(Tips.STUDY);
            if (raised.Length > 0)
                yield return tips.Offer(Tips.RANK_UP);
        }
        allies.ForEach(ally => ally.ResetColor());
    }

    IEnumerable<string> Gains(BattleCharacterActor ally) =>
        (result.CharacterGrowths.Find(growth => growth.CharacterId == ally.ID)?.IsLevelUpStatus ?? [])
            .Zip(TypeEnum.StatusText)
            .Where(parameter => parameter.First > 0)
            .Select(parameter => $"{string.Format(STATUS_UP_FORMAT, parameter.Second)} +{parameter.First}");

    static IEnumerable<string> Named(IEnumerable<int> skills) =>
        skills.Select(SkillContainer.Get).OfType<Skill>().Select(skill => skill.name);

    static IEnumerable<string> Raised(string[] names) =>
        names.Length == 0 ? [] : [string.Format(JUTSU_RANKUP_FORMAT, string.Join('・', names))];

    IEnumerator Tell(BattleCharacterActor ally, string[] lines)
    {
        MediaManager.I.PlaySE("se_parameter_up");
        ally.Action(ActorAction.StatusUp);
        ShowRibbon(ally, lines, isReverse: false);
        yield return Wait.Seconds(LEVELUP_DELAY_SEC + (lines.Length - 1) * READING_A_LINE);
    }

    IEnumerator TellInCloseUp(BattleCharacterActor ally, string[] lines)
    {
        var closeUp = ally.RunTied(ally.PlayInspiration(() => ShowRibbon(ally, lines, isReverse: true)));
        ally.Action(ActorAction.StatusUp);
        yield return Wait.Seconds(RANKUP_DELAY_SEC);
        yield return Wait.While(() => closeUp.IsRunning);
    }

    /// <summary>A ribbon outlasts its moment, so that it can be read. Only the latest is shown.</summary>
    void ShowRibbon(BattleCharacterActor ally, string[] lines, bool isReverse)
    {
        allies.ForEach(other => other.Attachment.HidePopUp());
        ally.Attachment.PlayPopUp(string.Join('\n', lines), null, isReverse);
    }
}
