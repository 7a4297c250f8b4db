using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;
using AutoType = Orvane.Battle.BattleConstant.AutoType;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Flux;

/// <summary>The state of the running battle and the server's latest records of it.</summary>
public sealed class BattleStore : StoreBase
{
    public BattleStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<BattleAction>();

    /// <summary>Publishes every change, also to the same value.</summary>
    public BehaviourSubject<Sequence> Sequence { get; } = new(Battle.BattleConstant.Sequence.NONE);

    public AutoType AutoType { get; private set; }
    public ReactiveProperty<bool> SpeedUpEnabled { get; } = new(false);
    public ReactiveProperty<bool> SelectSkillUsable { get; } = new(false);

    public StatusQuest? StatusQuest { get; private set; }
    public StatusBattle? StatusBattle { get; private set; }
    public Round? CurrentRound { get; private set; }
    public TurnResult? TurnResult { get; private set; }
    public BattleResult? BattleResult { get; private set; }
    public QuestResult? QuestResult { get; private set; }

    /// <summary>The quest was cleared for the first time here, however often it was fought again since.</summary>
    public bool HasFirstCleared { get; private set; }
    public BattleFesResult? BattleFesResult { get; private set; }

    /// <summary>The round with which a resumed battle goes on; 0 in a battle that was begun here, also when it repeats a resumed one.</summary>
    public int ResumeRound { get; private set; }
    public bool IsResume => ResumeRound > 0;

    public int QuestCreatedAt { get; private set; }
    public int? AreaClosedAt { get; private set; }

    public OrderedSubject<QuestInfoResult> QuestInfoResultLoaded { get; } = new();
    public OrderedSubject<Unit> ClearCountOverflowSubject { get; } = new();

    /// <summary>None in the tutorial's scripted battle.</summary>
    public Model.IQuest? Quest => StatusQuest == null ? null : QuestUtil.GetQuest(StatusQuest.Id);

    /// <summary>The player had won the quest before this battle began.</summary>
    public bool IsReplay { get; private set; }

    public bool IsFestival => Quest?.QuestCategory == QuestCategory.BattleFes;

    /// <summary>The last turn has won the quest.</summary>
    public bool IsCompleted => Outcome.Contains("completed");

    public bool IsRoundWon => IsCompleted || Outcome.Contains("won");

    public bool IsLost => Outcome.Contains("lost");

    /// <summary>The server has not ended the battle yet.</summary>
    public bool CanRetire => Outcome.Contains("continue") || Outcome.Contains("won");

    string Outcome => StatusBattle?.LatestTurnResult ?? "";

    public void OnSetAreaClosedAt(int? closedAt) => AreaClosedAt = closedAt;

    public void OnChangeSequence(Sequence sequence) => Sequence.OnNext(sequence);

    public void OnStartBattle(CreatedQuest value)
    {
        (BattleResult, QuestResult) = (null, null);
        OnNextRound(value);
        IsReplay = Quest?.IsClear == true;
    }

    public void OnTutorialStartBattle(StatusBattle value)
    {
        StatusBattle = value;
        if (BattleContainer.Get(value.Id) is { } battle)
            CurrentRound = RoundContainer.Get(battle.round_ids[value.Round - 1]);
    }

    public void OnResumeBattle(CreatedQuest value)
    {
        OnStartBattle(value);
        // The rows may still tell another player's clears; his own are asked for next.
        IsReplay = false;
        ResumeRound = value.Battle.Round;
    }

    public void OnRestartBattle(CreatedQuest value)
    {
        (TurnResult, ResumeRound) = (null, 0);
        OnStartBattle(value);
        // Only a quest that was won is fought again, but for festivals.
        IsReplay |= !IsFestival;
    }

    public void OnNextRound(CreatedQuest value)
    {
        (StatusQuest, QuestCreatedAt) = (value.Quest, value.CreatedAt);
        OnTutorialStartBattle(value.Battle);
    }

    /// <summary>The game may be closed before the map shows what it has opened.</summary>
    void RememberFirstClear()
    {
        HasFirstCleared = true;
        if (
            StatusQuest is { Id: var cleared }
            && QuestUtil.GetRequirementQuests(cleared).Exists(next => next.AreaId != QuestUtil.GetAreaId(cleared))
        )
            PlayerSetting.I.UnlockSetting.SetUntoldQuest(cleared);
    }

    public void OnUpdateBattleAttack(AttackQuest value)
    {
        if (value.QuestResult?.FirstClear == true)
            RememberFirstClear();
        (StatusBattle, TurnResult, BattleResult, QuestResult, BattleFesResult) = (
            value.Battle,
            value.TurnResult,
            value.BattleResult,
            value.QuestResult,
            value.BattleFesResult
        );
    }

    public void OnUpdateRetireResult(QuestRetireResult result) =>
        (BattleResult, BattleFesResult) = (result.BattleResult, result.BattleFesResult);

    public void OnChangeAutoType(AutoType type) => AutoType = type;

    public void OnChangeSpeed() => SpeedUpEnabled.Value = !SpeedUpEnabled.Value;

    public void OnSkillUsable(bool value) => SelectSkillUsable.Value = value;

    public void OnLoadQuestInfoResult(QuestInfoResult value)
    {
        IsReplay |= value.MainQuests.Exists(quest => quest.QuestId == StatusQuest?.Id && quest.ClearCount > 0);
        QuestInfoResultLoaded.OnNext(value);
    }

    public void OnOverflowClearCount(DailyAreaInfo dailyAreaInfo) => ClearCountOverflowSubject.OnNext(Unit.Default);
}
