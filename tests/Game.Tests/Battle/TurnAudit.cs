using Orvane.Battle;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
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

    /// <summary>For how many turns each special effect lasts.</summary>
    Dictionary<int, int> durations = [];

    /// <summary>The turns that each ailment had left when this turn began, or when it was inflicted in it.</summary>
    readonly Dictionary<(int Member, Ailment Ailment), int> turnsLeft = [];

    public TurnAudit(PlayedGame game)
    {
        store = game.Get<BattleStore>();
        game.ChangePlayer(call => durations = call.World.Effects.ToDictionary(effect => effect.Key, effect => effect.Value.Turns));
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
            {
                CheckStage();
                NoteAilments();
            }
            if (state == Sequence.DISPLAY_PARAM)
                CheckRefresh();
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

        // A turn's result does not name the ailments that run out at its end; the refresh removes those.
        var lasting = counted.Ailments.Where(ailment =>
            ailment != Ailment.Sutan && turnsLeft.GetValueOrDefault((counted.Member, ailment)) != 1
        );
        CompareAilments(counted.Member, lasting, server);
        Met.UnionWith(counted.Ailments.Select(ailment => $"{ailment}"));
        if (lasting.Count() < counted.Ailments.Count(ailment => ailment != Ailment.Sutan))
            Met.Add("expiry");
    }

    void CompareAilments(int member, IEnumerable<Ailment> shown, StatusBattle server)
    {
        var active = Ailments(server, member).Keys;
        if (!shown.ToHashSet().SetEquals(active))
            Fault($"member {member} has [{string.Join(", ", shown)}] in {state}, on the server [{string.Join(", ", active)}]");
    }

    static Dictionary<Ailment, int> Ailments(StatusBattle server, int member) =>
        (
            server.Allies.Find(ally => ally.MemberId == member)?.StateChanges
            ?? server.Enemies.Find(enemy => enemy.MemberId == member)!.StateChanges
        )
            .GetDictionary()
            .Where(entry => entry.Value.Active)
            .ToDictionary(entry => (Ailment)entry.Key, entry => entry.Value.RestTurn);

    void CheckRefresh()
    {
        foreach (var member in Field.All)
            CompareAilments(member.MemberID, Count(member).Ailments, store.StatusBattle!);
    }

    void NoteAilments()
    {
        turnsLeft.Clear();
        foreach (var member in Field.All)
        foreach (var (ailment, turns) in Ailments(store.StatusBattle!, member.MemberID))
            turnsLeft[(member.MemberID, ailment)] = turns;
    }

    void CheckStage()
    {
        foreach (var member in Field.All.Where(member => !member.IsDead))
        {
            var offset = member.Transform.LocalPosition;
            if (member.Root.LocalPosition != member.Cell || MathF.Abs(offset.X) > 0.01f || !member.IsPlaying && offset.Length() > 0.01f)
                Fault($"member {member.MemberID} stands {member.Transform.Position - member.Cell} off its cell");
            if (member.Root.LocalScale.X < 0 != member is BattleEnemyActor { IsPcEnemy: true })
                Fault($"member {member.MemberID} looks away from its opponents");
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
            foreach (var effect in action.AdditionalEffects.Where(effect => !effect.Invalid))
            {
                var ailment = (Ailment)
                    StateChangeContainer.Get(SpecialEffectContainer.Get(effect.SpecialEffectId)!.state_change_id)!.state_detail;
                turnsLeft[(effect.TargetId, ailment)] = durations[effect.SpecialEffectId];
                Meet($"{ailment}", ailment is Ailment.Kizetsu or Ailment.Ridatsu);
            }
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
