using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Battles;

/// <summary>
/// The two turns that open the tutorial. In each the monsters strike first and the party has the last word: an inspiration in the
/// first, a joint attack in the second. Nobody falls, and nothing of it reaches the player's own characters.
/// </summary>
static class TutorialBattle
{
    const int BATTLE = 900000001,
        SEED = 1,
        PARTY_BP = 15,
        PARTY_HP = 3,
        ENEMY_HP = 780,
        FORCE = 4;

    public static void Add(Endpoints endpoints)
    {
        endpoints.Change(ApiPath.TUTORIAL_QUEST_CREATE, call => BattleView.Of(call.World, call.Player.Quests.Tutorial = Begin(call)));
        endpoints.Change(ApiPath.TUTORIAL_QUEST_ATTACK, (call, request) =>
        {
            Refusal.Unless(request.Turn is 1 or 2, "The tutorial has two turns.");
            var battle = call.Player.Quests.Tutorial;
            if (battle?.Turn != request.Turn)
                battle = call.Player.Quests.Tutorial = Begin(call, request.Turn);
            battle.Luck = request.Turn == 1 ? Luck.Inspiration : Luck.Chain;
            call.Random = battle.Chance(request.Turn);
            var turn = new Turn(call, battle).Run(request.Commands);
            return new AttackQuest { Battle = BattleView.Of(call.World, battle), TurnResult = turn };
        });
    }

    static BattleState Begin(Call call, int turn = 1)
    {
        // The party belongs to a player who exists only while it is put together.
        var theatre = new Call
        {
            World = call.World,
            Accounts = call.Accounts,
            Headers = call.Headers,
            Account = call.Account,
            Now = call.Now,
            Random = call.Random,
            Player = new PlayerState(),
        };
        var prologue = call.World.Data.Prologue;
        var party = new Model.Api.Party
        {
            PartyNumber = 1,
            FormationId = prologue.FormationId,
            Members = [.. prologue.Members.Select((guest, place) => Guest(theatre, guest, place))],
        };
        var battle = BattleSetup.Begin(theatre, 0, BATTLE, party);
        (battle.IsRehearsal, battle.Turn, battle.Seed) = (true, turn, SEED);
        foreach (var fighter in battle.All)
        {
            fighter.Stats[(int)Status.Wanryoku] *= FORCE;
            fighter.Stats[(int)Status.Chiryoku] *= FORCE;
        }
        foreach (var ally in battle.Allies)
        {
            ally.Hp = ally.MaxHp *= PARTY_HP;
            (ally.Bp, ally.Stats[(int)Status.Subayasa]) = (PARTY_BP, 0);
        }
        // Without weaknesses and resistances, which are for later.
        foreach (var enemy in battle.Enemies)
            (enemy.Hp, enemy.MaxHp, enemy.Resists) = (ENEMY_HP, ENEMY_HP, new int[enemy.Resists.Length]);
        return battle;
    }

    static PartyMemberRef Guest(Call theatre, GuestStyle guest, int place)
    {
        Rewards.Give(theatre, new Reward(RewardType.Style, guest.StyleId));
        foreach (int skill in guest.SkillIds)
            Skills.Master(theatre, guest.StyleId, skill);
        return new PartyMemberRef
        {
            Order = place,
            StyleId = guest.StyleId,
            WeaponSlot1 = Rewards.AddEquipment(theatre, RewardType.Weapon, guest.WeaponId),
        };
    }
}
