using System.Text.RegularExpressions;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Tests;

/// <summary>Battles for tests.</summary>
static class Fight
{
    public const int FIRST = 100101031;

    public static IEnumerable<IQuest> Quests => QuestUtil.AllQuests.Where(quest => quest.QuestType == QuestType.Battle);

    public static List<Round> Rounds(IQuest quest) =>
        BattleContainer.Get(quest.BattleId)!.round_ids.ConvertAll(id => RoundContainer.Get(id)!);

    /// <summary>Enters any quest, open or not, without paying.</summary>
    public static BattleStore Enter(this PlayedGame game, int questId = FIRST, int? closedAt = null)
    {
        game.Server.Switches.Debug = true;
        game.Drive($"server unlock {questId}");
        game.Get<ViewManager>()
            .ChangeView<BattleTopView, BattleSceneArgument>(
                new()
                {
                    questId = questId,
                    isDebug = closedAt == null,
                    closedAt = closedAt,
                }
            );
        game.Quickly("view BattleTopView");
        return game.Get<BattleStore>();
    }

    /// <summary>Enters the first quest that has such a round, and wins the rounds before it.</summary>
    public static void Reach(this PlayedGame game, Predicate<Round> isWanted)
    {
        game.Enter(Quests.First(quest => Rounds(quest).Exists(isWanted)).Id);
        game.WinUntil(isWanted);
    }

    public static void WinUntil(this PlayedGame game, Predicate<Round> isWanted)
    {
        while (!isWanted(game.Get<BattleStore>().CurrentRound!))
            game.Quickly("fight COMMAND\nserver battle win\nfight NEXT_ROUND");
    }

    /// <summary>Plays the steps that wait for the battle in long frames.</summary>
    public static void Quickly(this PlayedGame game, string steps) =>
        game.Drive(Regex.Replace(steps, "^(fight|phase|view|wait|watch)", "quickly $1", RegexOptions.Multiline));

    /// <summary>Wins every round at its first turn, up to the result's buttons.</summary>
    public static void Win(this PlayedGame game)
    {
        var store = game.Get<BattleStore>();
        while (!store.IsCompleted)
            game.Quickly("fight COMMAND\nserver battle win\ntap BattleStartButton\nphase RUN");
        game.Quickly("fight");
    }

    public static void Lose(this PlayedGame game) => game.Quickly("fight COMMAND\nserver battle lose\nfight");

    /// <summary>Puts five random styles into the first party, unarmed. The leader has two skills to learn, the others none.</summary>
    public static void PickParty(Call call, Random random)
    {
        var styles = call
            .Player.Figures.Styles.OrderBy(_ => random.Next())
            .DistinctBy(style => call.World.Row<Model.Master.Style>(style.StyleId).character_id)
            .Take(5)
            .ToList();
        call.Player.Parties.Parties[0].Members =
        [
            .. styles.Select((style, i) => new Model.Api.PartyMemberRef { Order = i, StyleId = style.StyleId }),
        ];
        styles[0].SkillStatuses[^1].Mastered = styles[0].SkillStatuses[^2].Mastered = false;
        foreach (var style in styles.Skip(1))
            style.SkillStatuses.ForEach(skill => Skills.Master(call, style.StyleId, skill.SkillId));
    }

    /// <summary>Any usable skill, with overdrive where there is one, for everybody who is left to choose.</summary>
    /// <param name="savesOverDrives">Normal attacks until every gauge is full, then all overdrives at once.</param>
    public static void CommandAtRandom(Random random, bool savesOverDrives)
    {
        var commands = BattleCommandState.I;
        bool isSaving = savesOverDrives && BattleCharaManager.I.Characters.Exists(ally => ally.CanAction() && !ally.IsGaugeFull);
        while (PhaseStep.Current == Sequence.COMMAND)
        {
            var ally = commands.Commander!;
            var usable = ally.AllyData.Skills.Select(own => SkillContainer.Get(own.SkillId)!).Where(ally.IsUseSkill).ToList();
            if (savesOverDrives && usable.Count > 1)
                usable.RemoveAll(skill => skill.normal_attack != isSaving);
            commands.SetSkill(usable[random.Next(usable.Count)]);
            if (BattleCharaManager.I.All.Where(commands.IsSelectable).ToList() is { Count: > 0 } targets)
                commands.SelectTarget(targets[random.Next(targets.Count)]);
            if (!isSaving && ally.ODState.Value == OverDriveEffect.State.READY)
                ally.ODState.OnNext(OverDriveEffect.State.STANDBY);
            commands.Next();
        }
    }
}
