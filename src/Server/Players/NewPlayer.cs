/*
 * Builds the state of a new player from the starter data: profile, styles, items, presents,
 * equipment and parties. The state is put on the call first, because the helpers that fill it
 * receive only the call. Equipment is made once and shared by id among all the parties.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Organization;

namespace Orvane.Server.Players;

/// <summary>A player at the first step of the tutorial.</summary>
static class NewPlayer
{
    const int BAG_SIZE = 200,
        PARTIES = 10;

    public static PlayerState Create(Call call, string nickname)
    {
        var starter = call.World.Data.Starter;
        // The save starts at the current version, so OldSaves.BringUpToDate has nothing to do for
        // it.
        var player = call.Player = new PlayerState
        {
            Profile = new Profile
            {
                PlayerId = call.Account,
                SaveVersion = OldSaves.Version,
                NickName = nickname,
                FavoriteStyleId = starter.Members[0].StyleId,
                Aurum = starter.Aurum,
                Stamina = Model.Stamina.MaximumAtRank(1),
                StaminaUpdatedAt = call.Now,
                CreatedAt = call.Now,
                Day = GameDay.Of(call.Now).DayNumber,
            },
            Figures = new Figures { LeapsLate = true },
            Gear = new Gear
            {
                WeaponBagSize = BAG_SIZE,
                ArmorBagSize = BAG_SIZE,
                SubArmorBagSize = BAG_SIZE,
                AccessoryBagSize = BAG_SIZE,
            },
        };

        // The drawn style is given along with the members' styles, before its skills are mastered
        // below.
        foreach (int styleId in starter.Members.Select(m => m.StyleId).Append(starter.DrawnStyleId))
            Rewards.Give(call, new Reward(RewardType.Style, styleId));
        foreach (int skill in starter.DrawnSkillIds)
            Skills.Master(call, starter.DrawnStyleId, skill);
        Rewards.Give(call, new Reward(RewardType.Formation, starter.FormationId));
        Rewards.Give(call, starter.Items);
        // The star of the tutorial's draw: the client draws her without a request.
        call.Did(Deed.Draw);
        foreach (var present in starter.Presents)
            Presents.Send(call, present.Reward, present.Message);

        // OldSaves.IsAsGiven counts on the weapon being added before the armour, member by member:
        // the third, at place 2, has weapon 5 and armour 6. ToList is needed too, since a lazy
        // query would add new equipment each time it is read.
        var members = starter
            .Members.Select(
                (member, place) =>
                    new PartyMemberRef
                    {
                        Order = place,
                        StyleId = member.StyleId,
                        WeaponSlot1 = Rewards.AddEquipment(call, RewardType.Weapon, member.WeaponId),
                        ArmorSlot1 = Rewards.AddEquipment(call, RewardType.MainArmor, member.ArmorId),
                    }
            )
            .ToList();
        for (int number = 1; number <= PARTIES; number++)
        {
            // Each party gets clones, so that a change to a member in one leaves the others as
            // they are. IsAsGiven compares the name and formation set here, so they must stay in
            // step with it.
            player.Parties.Parties.Add(
                new Party
                {
                    PartyNumber = number,
                    FormationId = starter.FormationId,
                    Name = $"パーティ{number}",
                    Members = members.ConvertAll(m => m.Clone()),
                }
            );
        }
        // All ten parties exist from the start, but only the first counts as made by the player.
        player.Parties.Made = [1];
        Worn.Mark(player);
        return player;
    }
}
