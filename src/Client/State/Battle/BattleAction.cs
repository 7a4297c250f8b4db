using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using TutorialSequence = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Flux;

using Quest = Orvane.Network.Quest;

/// <summary>A battle that the server decides: creates or resumes it, sends the commands and moves its state on.</summary>
public sealed class BattleAction(Dispatcher dispatcher) : QuestInfoAction(dispatcher)
{
    const int BATTLE_EXPIRED = 4022;

    [Inject]
    IBattleScreen screen = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    /// <summary>Set on retiring; later turns and requests of this battle are ignored.</summary>
    bool isRetire;

    public ApiTaskListener StartBattle(int questID, int partyNumber, bool isResume, int? closedAt)
    {
        isRetire = false;
        Trigger(nameof(BattleStore.OnSetAreaClosedAt), closedAt);
        if (TutorialProgress.IsTutorial(TutorialSequence.BATTLE_INTRO_TURN_1))
            return TutorialCreateRequest();
        return isResume ? ResumeBattle() : CreateBattle(questID, partyNumber);
    }

    public ApiTaskListener CreateBattle(int questID, int partyNumber) =>
        Create(nameof(BattleStore.OnStartBattle), questID, partyNumber, Sequence.LOADED);

    public ApiTaskListener TutorialCreateRequest() =>
        Advance(nameof(BattleStore.OnTutorialStartBattle), new Network.Tutorial.Quest.CreateRequest(), Sequence.LOADED);

    /// <summary>
    /// One that has ended on another device isn't begun anew, since that would take its price again. The map, which else tells whether
    /// the quest was won before, has not been shown.
    /// </summary>
    public ApiTaskListener ResumeBattle() =>
        Send(new Quest.StatusRequest(), battle =>
            {
                Trigger(nameof(BattleStore.OnResumeBattle), battle);
                AskForQuests(LoadQuestInfoResult)
                    .OnSuccess(_ => ChangeSeuquence(Sequence.LOADED))
                    .OnApplicationError(_ => ChangeSeuquence(Sequence.LOADED));
            })
            .OnApplicationError(RefuseStart);

    /// <summary>Goes on with the running battle; without one, a test server creates the quest without its conditions.</summary>
    public ApiTaskListener DebugBattle(int questID, int partyNumber) =>
        Send(new Quest.StatusRequest(), battle => Accept(nameof(BattleStore.OnStartBattle), battle, Sequence.LOADED))
            .OnApplicationError(_ =>
                Advance(
                    nameof(BattleStore.OnStartBattle),
                    new DebugApiRequest(new() { QuestId = questID, PartyNumber = partyNumber }),
                    Sequence.LOADED
                )
            );

    sealed class DebugApiRequest(CreateQuestRequest body) : ApiRequest<CreateQuestRequest, CreatedQuest>(ApiPath.DEBUG_QUEST_CREATE, body);

    public ApiTaskListener RestartBattle(int questID, int partyNumber)
    {
        isRetire = false;
        ChangeSeuquence(Sequence.READY_RESTART);
        return Create(nameof(BattleStore.OnRestartBattle), questID, partyNumber, Sequence.RESTART);
    }

    /// <summary>The battle has its price, and the reminder of full stamina needs what is left.</summary>
    ApiTaskListener Create(string handler, int questID, int partyNumber, Sequence next) =>
        Advance(handler, new Quest.CreateRequest(new() { QuestId = questID, PartyNumber = partyNumber }), next)
            .OnSuccess(_ => playerDataAction.GetPlayerStatus());

    /// <summary>Fights one turn; null after the player has given up.</summary>
    public ApiTaskListener? StartActionCommand(List<BattleRequestCommand> commands)
    {
        if (isRetire)
            return null;
        ChangeSeuquence(Sequence.READY_RUN);
        using var cover = screen.CoverTurn();
        return Advance(nameof(BattleStore.OnUpdateBattleAttack), Attack(commands), Sequence.RUN);
    }

    static ApiRequest<AttackQuest> Attack(List<BattleRequestCommand> commands)
    {
        if (TutorialProgress.IsTutorial(TutorialSequence.BATTLE_INTRO_TURN_1))
            return new Network.Tutorial.Quest.AttackRequest(new() { Turn = 1, Commands = commands });
        if (TutorialProgress.IsTutorial(TutorialSequence.BATTLE_INTRO_TURN_2))
            return new Network.Tutorial.Quest.AttackRequest(new() { Turn = 2, Commands = commands });
        return new Quest.AttackRequest(new() { Commands = commands });
    }

    public ApiTaskListener RetireBattle()
    {
        isRetire = true;
        return Advance(nameof(BattleStore.OnUpdateRetireResult), new Quest.RetireRequest(), Sequence.RETIRE);
    }

    /// <summary>Asks for the next round; null when that was the last one.</summary>
    public ApiTaskListener? EndRound(bool isCompleted)
    {
        if (isRetire)
            return null;
        if (!isCompleted)
            return Advance(nameof(BattleStore.OnNextRound), new Quest.StatusRequest(), Sequence.NEXT_ROUND);
        ChangeSeuquence(Sequence.WIN);
        return null;
    }

    /// <summary>The store holds the record before the battle moves on.</summary>
    ApiTaskListener Advance<T>(string handler, ApiRequest<T> request, Sequence next)
        where T : class =>
        Send(request, record => Accept(handler, record, next))
            .OnApplicationError(next is Sequence.LOADED or Sequence.RESTART ? RefuseStart : ErrorProcess);

    void Accept(string handler, object record, Sequence next)
    {
        Trigger(handler, record);
        ChangeSeuquence(next);
    }

    public ApiTaskListener? GetQuestInfo() => isRetire ? null : AskForQuests(LoadQuestInfoResult);

    public void LoadQuestInfoResult(QuestInfoResult result) => Trigger(nameof(BattleStore.OnLoadQuestInfoResult), result);

    public ApiTaskListener? OverflowClearCount(int id) =>
        isRetire
            ? null
            : Fetch(nameof(BattleStore.OnOverflowClearCount), new Quest.Daily.ClearLimit.OverflowRequest(new() { AreaId = id }));

    public void ChangeSeuquence(Sequence sequence) => Trigger(nameof(BattleStore.OnChangeSequence), sequence);

    /// <summary>The next state of a battle that goes on; ignored once the player has given up.</summary>
    public void Proceed(Sequence sequence)
    {
        if (!isRetire)
            ChangeSeuquence(sequence);
    }

    public void ChangeAutoType(Battle.BattleConstant.AutoType type) => Trigger(nameof(BattleStore.OnChangeAutoType), type);

    public void ChangeSpeed() => Trigger(nameof(BattleStore.OnChangeSpeed));

    public void SkillUsable(bool usable) => Trigger(nameof(BattleStore.OnSkillUsable), usable);

    static string MessageOf(Error? error) => error?.Code == BATTLE_EXPIRED ? "Battle_Expired_impossible" : "Load_Connect_impossible";

    /// <summary>A battle starts under a loading screen, over which only the error dialog can be seen and answered.</summary>
    void RefuseStart(Error? error) => ErrorManager.FatalError(DialogContainer.GetByName(MessageOf(error))?.text.Replace("<br>", "\n"));

    /// <summary>A battle that the server refuses to go on with ends at the title.</summary>
    void ErrorProcess(Error? error) =>
        // The battle may be over already, which is as good.
        screen.EndAtTitle(MessageOf(error), onClosed: () => Connect(new Quest.RetireRequest()).OnApplicationError(static _ => { }));
}
