using Orvane.Model.Api;
using Orvane.Server.Calls;
using Orvane.Server.Organization;

namespace Orvane.Server.Battles;

/// <summary>
/// The two turns that open the tutorial. Both sides last through them, the first has an inspiration, and nothing of it
/// reaches the player's own characters.
/// </summary>
static class TutorialBattle
{
    const int BATTLE = 900000001,
        ENDURANCE = 30;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.TUTORIAL_QUEST_CREATE, call => BattleView.Of(call.World, call.Player.Quests.Tutorial = Begin(call)));
        endpoints.Change<TutorialBattleRequestCommandList>(ApiPath.TUTORIAL_QUEST_ATTACK, (call, request) =>
        {
            Refusal.Unless(request.Turn is 1 or 2, "The tutorial has two turns.");
            var battle = call.Player.Quests.Tutorial;
            if (battle?.Turn != request.Turn)
                battle = call.Player.Quests.Tutorial = Begin(call, request.Turn);
            battle.Luck = request.Turn == 1 ? Luck.Inspiration : Luck.None;
            var turn = new Turn(call, battle).Run(request.Commands);
            return new AttackQuest { Battle = BattleView.Of(call.World, battle), TurnResult = turn };
        });
    }

    static BattleState Begin(Call call, int turn = 1)
    {
        var party = PartyCalls.Number(call, 1).Clone();
        party.Members =
        [
            .. call.World.Data.Starter.Members.Select(
                (member, place) =>
                    new PartyMemberRef
                    {
                        Order = place,
                        StyleId = member.StyleId,
                        WeaponSlot1 = call.Player.Gear.Weapons.Find(w => w.WeaponId == member.WeaponId)?.Id,
                    }
            ),
        ];
        var battle = BattleSetup.Begin(call, 0, BATTLE, party);
        (battle.IsRehearsal, battle.Turn) = (true, turn);
        foreach (var fighter in battle.All)
            fighter.Hp = fighter.MaxHp *= ENDURANCE;
        return battle;
    }
}
