/*
 * Runs a battle across separate calls, with its state kept in call.Player.Quests.Battle between
 * them. Create checks and pays for a quest and stores a new battle; Attack then plays one turn per
 * call. After a won round the client has to ask for Status, which enters the next round, before
 * Attack accepts commands again. A battle ends in Attack or Retire, which have BattleEnd and
 * Festival build the results and then clear the stored state.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Organization;
using Orvane.Server.Quests;
using Orvane.Server.Switches;

namespace Orvane.Server.Battles;

/// <summary>Quests with a battle: starting one, each turn, the next round, giving up.</summary>
static class BattleCalls
{
    public static void Add(Endpoints endpoints, ServerSwitches switches)
    {
        endpoints.Change(ApiPath.QUEST_CREATE, (call, request) =>
        {
            // Areas.Quest is true while quests are closed. Attack, Status and Retire do not ask
            // for it, so a battle that is already running can still be played to its end.
            Refusal.Unless(!switches.Areas.Quest, "", Code.Maintenance);
            return Create(call, request);
        });
        endpoints.Change(ApiPath.DEBUG_QUEST_CREATE, (call, request) =>
        {
            // The key is tested here because the next line indexes Quests with it. This way in
            // skips QuestGate, so nothing is paid.
            Refusal.Unless(switches.Debug && call.World.Quests.ContainsKey(request.QuestId), "This is for testing only.");
            return Begin(call, call.World.Quests[request.QuestId], PartyCalls.Number(call, request.PartyNumber));
        });
        endpoints.Change(ApiPath.QUEST_STATUS, Status);
        endpoints.Change(ApiPath.QUEST_ATTACK, (call, request) => Attack(call, request.Commands));
        endpoints.Change(ApiPath.QUEST_RETIRE, Retire);
        endpoints.Read(ApiPath.QUEST_RESUME, Resume);
    }

    public static QuestResumeResult Resume(Call call) => new() { ResumableQuestId = call.Player.Quests.Battle?.QuestId };

    /// <summary>
    /// For calls that make no sense without a battle; Resume and Retire accept that there is none.
    /// </summary>
    static BattleState Running(Call call) => call.Player.Quests.Battle ?? throw new Refusal(Code.NoBattle, "No battle is running.");

    // An unfinished battle is given up without a refund.
    static CreatedQuest Create(Call call, CreateQuestRequest request)
    {
        // Entry, quest type and party are settled before Pay, so that a request refused by one of
        // them costs nothing.
        var quest = QuestGate.Enter(call, request.QuestId);
        Refusal.Unless(quest.quest_type == QuestType.Battle, "This quest has no battle.", Code.NoBattle);
        var party = PartyCalls.Number(call, request.PartyNumber);
        QuestGate.Pay(call, quest);
        call.Player.Parties.Latest = party.PartyNumber;
        SpareParties.Made(call.Player, party);
        return Begin(call, quest, party);
    }

    /// <summary>
    /// The assignment inside the argument stores the new battle, replacing one that was still
    /// running, before it is described.
    /// </summary>
    static CreatedQuest Begin(Call call, QuestModel quest, Party party) =>
        Describe(call, call.Player.Quests.Battle = BattleSetup.Begin(call, quest.id, quest.battle_id, party));

    // The first look after a won round brings the next one. An update may have changed the rounds, or left fewer; whoever already
    // fights those who are now in the last one goes on with them as they are.
    static CreatedQuest Status(Call call)
    {
        var battle = Running(call);
        bool isWon = battle.Outcome == BattleState.WON;
        // With three rounds, winning round 1 leads to round 2. If only two rounds are left, a
        // battle in round 3 gives Min(3, 2) = 2, which keeps the index within round_ids.
        battle.Round = Math.Min(isWon ? battle.Round + 1 : battle.Round, call.World.Row<Battle>(battle.BattleId).round_ids.Count);
        // A won round always enters anew; otherwise the enemies are set up again only if they no
        // longer fit the round.
        if (isWon || !BattleSetup.HasItsEnemies(call, battle))
            BattleSetup.EnterRound(call, battle, battle.Round);
        return Describe(call, battle);
    }

    static CreatedQuest Describe(Call call, BattleState battle) =>
        new()
        {
            Quest = new StatusQuest { Id = battle.QuestId },
            Battle = BattleView.Of(call.World, battle),
            CreatedAt = battle.CreatedAt,
        };

    public static AttackQuest Attack(Call call, List<BattleRequestCommand> commands)
    {
        var battle = Running(call);
        Refusal.Unless(battle.Outcome == BattleState.CONTINUE, "The round is over.", Code.NoBattle);
        Refusal.Unless(commands.Count <= battle.Allies.Count, "There are more commands than members.");
        // Set before the turn runs, so that whatever draws from call.Random in it, or in the
        // results after it, uses the battle's own chance for this turn number.
        call.Random = battle.Chance(battle.Turn);
        // Counted before and after the turn, so that only new defeats are reported: 3 standing
        // before and 1 after make 2.
        int standing = battle.Enemies.Count(enemy => !enemy.IsDown);
        // Initializers run in the order written, so the view is taken after the turn and shows its
        // outcome.
        var reply = new AttackQuest { TurnResult = new Turn(call, battle).Run(commands), Battle = BattleView.Of(call.World, battle) };
        call.Did(Deed.EnemyDefeat, times: standing - battle.Enemies.Count(enemy => !enemy.IsDown));
        // WON ends just a round, so the battle stays stored and no results are built. COMPLETED is
        // the win of the whole battle.
        if (battle.Outcome is BattleState.CONTINUE or BattleState.WON)
            return reply;

        bool isWon = battle.Outcome == BattleState.COMPLETED;
        if (isWon)
            call.Did(Deed.BattleWin);
        reply.BattleResult = BattleEnd.Result(call, battle, isWon);
        reply.BattleFesResult = Festival.End(call, battle);
        // A null festival result marks an ordinary quest. A won festival battle does not pass
        // through Clear and so gets no quest rewards from it.
        if (isWon && reply.BattleFesResult == null)
            reply.QuestResult = BattleEnd.Clear(call, battle);
        call.Player.Quests.Battle = null;
        return reply;
    }

    static QuestRetireResult Retire(Call call)
    {
        // Giving up with no battle running yields an empty result, not a refusal, so a repeated
        // call does no harm.
        if (call.Player.Quests.Battle is not { } battle)
            return new QuestRetireResult();
        // Passing isWon as false leaves out stat growth, but skills mastered during the battle are
        // still listed.
        var result = new QuestRetireResult
        {
            BattleResult = BattleEnd.Result(call, battle, isWon: false),
            BattleFesResult = Festival.End(call, battle),
        };
        call.Player.Quests.Battle = null;
        // Before the first visit to the town, only a restart of the tutorial gives a battle up. It must not run out of stamina by that.
        if (call.Player.Logins.LastDay == 0 && battle.QuestId == Model.TutorialRows.BATTLE_QUEST_ID)
            call.Player.Profile.Stamina += call.World.Quests[battle.QuestId].stamina;
        return result;
    }
}
