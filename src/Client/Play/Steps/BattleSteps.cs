using System.Collections;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Play;

/// <summary>"battle 100101031 [party]" enters a quest's battle as the quest screens do.</summary>
sealed class BattleStep : Step
{
    public override string Name => "battle";
    public override bool ForcesScreen => true;
    public override int Takes => 2;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var argument = new BattleSceneArgument { questId = int.Parse(line.Text(0)), partyNumber = int.Parse(line.Text(1, "1")) };
        Context.Project.Resolve<ViewManager>().ChangeView<BattleTopView, BattleSceneArgument>(argument, LoadingType.Battle);
        yield break;
    }
}

/// <summary>"phase COMMAND" waits until the battle is in this state.</summary>
sealed class PhaseStep : Step
{
    public override string Name => "phase";
    public override float Limit => 90;

    internal static BattleStore? Store => Context.For(null).TryResolve<BattleStore>();

    internal static Sequence? Current => Store?.Sequence.Value;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var wanted = Enum.Parse<Sequence>(line.Text(0));
        while (Current != wanted)
        {
            driver.Waiting = $"the battle is in {Current?.ToString() ?? "no state"}";
            yield return null;
        }
    }
}

/// <summary>
/// "fight [PHASE]" plays by touches: confirms each selected skill and taps through tips, dramas and the result's dialogs. It ends in the
/// given state, or else when the result or the lose dialog offers its buttons.
/// </summary>
sealed class FightStep : Step
{
    public override string Name => "fight";
    public override int Needs => 0;
    public override int Takes => 1;
    public override float Limit => 900;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        Sequence? until = line.Text(0) == "" ? null : Enum.Parse<Sequence>(line.Text(0));
        while (NextTouch() is var touch && (until == null ? !IsOver : PhaseStep.Current != until || Front.Dialog != null))
        {
            driver.Waiting = $"the battle is in {PhaseStep.Current}";
            yield return touch == null ? null : driver.Run(touch);
        }
    }

    static bool IsOver =>
        Front.Dialog is { TakesTouches: true } dialog && (dialog is BattleLoseDialog || dialog.GetInChildren<NextAction>() != null);

    static bool WaitsForPlayer =>
        PhaseStep.Store is { Sequence.Value: Sequence.COMMAND, AutoType: BattleConstant.AutoType.None } && Time.Scale > 0;

    internal static string? NextTouch() =>
        Front.Dialog switch
        {
            { TakesTouches: false } => null,
            Help.HelpDialogBase => "tap button",
            BattleRankUpDialog or OKDialog => "tap okButton",
            UI.FirstClearDialog or UI.StyleGetAnimationDialog => "back",
            null when Storyloom.StoryloomEngine.I is { HasEnded: false, State.AutoTap: false } => "read",
            null when WaitsForPlayer && BattleCommandState.I is { Commander: { } ally, Skill: { } skill } =>
                $"tap Skill{NearestUsable(ally, ally.AllyData.Skills.FindIndex(own => own.SkillId == skill.id))}",
            _ => null,
        };

    /// <summary>The list shows a chosen skill with its neighbours only.</summary>
    static int NearestUsable(BattleCharacterActor ally, int chosen) =>
        Enumerable
            .Range(0, ally.AllyData.Skills.Count)
            .Where(i => SkillContainer.Get(ally.AllyData.Skills[i].SkillId) is { } skill && ally.IsUseSkill(skill))
            .MinBy(i => Math.Abs(i - chosen));
}
