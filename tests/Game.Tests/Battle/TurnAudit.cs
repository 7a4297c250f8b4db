using System.Numerics;
using Engine;
using Orvane.Battle;
using Orvane.Flux;
using Orvane.Model.Api;
using R3;
using Ailment = Orvane.StateDetailExtension.StateDetail;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Tests;

/// <summary>Watches a battle frame by frame: what playback has counted must be what the server has, and a turn must leave nothing behind.</summary>
sealed class TurnAudit : IDisposable
{
    const float LONGEST_STATE = 60;

    sealed record Counted(int Member, int Hp, int Lp, Ailment[] Ailments);

    readonly BattleStore store;
    readonly IDisposable watch;
    Sequence state;
    float stateSeconds;
    (StatusBattle Server, List<Counted> Client)? turn;

    public TurnAudit(BattleStore store)
    {
        this.store = store;
        watch = Observable.EveryUpdate(FrameStreams.End).Subscribe(_ => Frame());
    }

    public List<string> Faults { get; } = [];

    /// <summary>What the turns have contained: "chain 3", "counter", "Doku".</summary>
    public SortedSet<string> Met { get; } = [];

    static BattleCharaManager Field => BattleCharaManager.I;

    void Frame()
    {
        if (!BattleCharaManager.Exists)
            return;
        if (state != store.Sequence.Value)
        {
            state = store.Sequence.Value;
            stateSeconds = 0;
            if (state == Sequence.RUN)
                Note(store.TurnResult!);
            if (state == Sequence.READY_RUN)
                CheckStage();
        }
        if (stateSeconds <= LONGEST_STATE && (stateSeconds += Time.Delta) > LONGEST_STATE)
            Fault($"{state} lasts over {LONGEST_STATE} s");

        // The last count before the refresh is the one that has to match.
        if (state is Sequence.RUN or Sequence.TURN_END && (turn == null || turn.Value.Server == store.StatusBattle))
            turn = (store.StatusBattle!, [.. Field.All.Select(Count)]);
        else if (turn is var (server, client))
        {
            turn = null;
            client.ForEach(counted => Compare(counted, server));
        }
    }

    static Counted Count(BattleActorAbstract member) =>
        new(
            member.MemberID,
            (member as BattleCharacterActor)?.AllyData.Hp ?? ((BattleEnemyActor)member).EnemyData.Hp,
            (member as BattleCharacterActor)?.AllyData.Lp ?? 0,
            [.. Enum.GetValues<Ailment>().Where(member.IsStatus)]
        );

    void Compare(Counted counted, StatusBattle server)
    {
        var ally = server.Allies.Find(ally => ally.MemberId == counted.Member);
        var enemy = server.Enemies.Find(enemy => enemy.MemberId == counted.Member);
        (int, int) life = (ally?.Hp ?? enemy!.Hp, ally?.Lp ?? 0);
        if ((counted.Hp, counted.Lp) != life)
            Fault($"member {counted.Member} has HP and LP {(counted.Hp, counted.Lp)}, on the server {life}");

        // The reply does not tell which ailments ran out at the turn's end, so the client may still show those.
        var active = (ally?.StateChanges ?? enemy!.StateChanges)
            .GetDictionary()
            .Where(entry => entry.Value.Active)
            .Select(entry => (Ailment)entry.Key);
        foreach (var missing in active.Except(counted.Ailments))
            Fault($"member {counted.Member} lacks {missing}");
        Met.UnionWith(counted.Ailments.Select(ailment => $"{ailment}"));
    }

    void CheckStage()
    {
        foreach (var member in Field.All.Where(member => !member.IsDead))
        {
            var offset = member.Transform.LocalPosition;
            if (member.Root.LocalPosition != member.Cell || MathF.Abs(offset.X) > 0.01f || !member.IsPlaying && offset.Length() > 0.01f)
                Fault($"member {member.MemberID} stands {member.Transform.Position - member.Cell} off its cell");
        }
        if (Scenes.Find<BattleCutinList>() != null || Scenes.Find<BattleDisplayCommand>() != null || Scenes.Find<DisplayChains>() != null)
            Fault("a chain's strip, banner or counter is left");
        if (Scenes.Find<Orvane.Effect.Skill.SkillPlayableDirector>() is { } effect)
            Fault($"effect {effect.Name} is left");
        if (Camera.Main is not { } camera || camera.AllInChildren<ImageEffect>().Exists(one => one.IsLive))
            Fault("the main camera is off, or has an image effect left");
    }

    void Note(TurnResult result)
    {
        foreach (var action in result.ActionResults)
        {
            Meet($"chain {action.RushIndex}", action.RushIndex > 1);
            Meet("overdrive", action.OverDrive);
            Meet("inspiration", action.Hirameki);
            Meet("counter", action.Counter);
            Meet("protection", action.Protection != null);
            Meet("revival", action.SkillResults.Exists(hit => hit.Heal > 0 && Field.GetActor(hit.TargetId)!.IsKnockOut));
        }

        void Meet(string what, bool isMet)
        {
            if (isMet)
                Met.Add(what);
        }
    }

    void Fault(string what) =>
        Faults.Add($"quest {store.StatusQuest?.Id}, round {store.StatusBattle!.Round}, turn {store.StatusBattle.Turn}: {what}");

    public void Dispose() => watch.Dispose();
}
