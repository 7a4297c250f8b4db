using Orvane.Model.Api;

namespace Orvane.Server.Tests;

using Party = Model.Api.Party;

public class PartyTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    internal static object Update(Party party, string name = "第一隊", int? number = null) =>
        new
        {
            party_number = number ?? party.PartyNumber,
            party_name = name,
            formation_id = party.FormationId,
            members = party.Members.ConvertAll(m => new
            {
                order = m.Order,
                style_id = m.StyleId,
                weapon_slot1 = m.WeaponSlot1,
                armor_slot1 = m.ArmorSlot1,
                sub_armor_slot1 = m.SubArmorSlot1,
                accessory_slot1 = m.AccessorySlot1,
                inherited_skill_id = m.InheritedSkillId,
            }),
        };

    [Fact]
    public async Task A_new_player_has_ten_parties_and_their_equipment()
    {
        // Ten in the morning in Japan: at some later hours a visit brings a present.
        fixture.Server.Clock.Set(new DateTimeOffset(DateTime.UtcNow.Date.AddDays(1).AddHours(1), TimeSpan.Zero));
        var device = await fixture.NewPlayer();
        var summary = await device.Post(ApiPath.PLAYER_SUMMARY);
        Assert.Equal((10, 6, 5, 5), (summary.Parties.Count, summary.Styles.Count, summary.Weapons.Count, summary.Armors.Count));
        Assert.All(summary.Parties, party => Assert.Equal(SmallWorld.Starters, party.Members.Select(m => m.StyleId)));
        Assert.All(summary.Weapons, weapon => Assert.True(weapon.SoftLock));
        Assert.Equal((50, 50, 10_000, 0), (summary.Player.Stamina, summary.Player.MaxStamina, summary.Player.Aurum, summary.Player.Free));
        Assert.Equal([100101011], summary.QuestInfo.MainQuests.Select(q => q.QuestId));
        Assert.Equal([101], summary.QuestInfo.MainAreaIds);
        Assert.Empty(summary.QuestInfo.EventAreaIds);
        Assert.Empty(summary.QuestInfo.DailyAreas);

        // HP 200 x 5, strength 100 x 6 and resistance 4 a member, weapon 10 x 4, armour 3.
        var home = await device.Post(ApiPath.HOME_INFO);
        Assert.Equal(5 * (1000 + 600 + 4 + 40 + 3), home.PartyCombatPower);
        Assert.Equal(1, home.PresentBox.Count);

        // Whoever comes to the town without the tutorial's help finds the style of its draw in the last place of all parties.
        Assert.Equal([.. SmallWorld.Starters[..4], SmallWorld.Drawn], home.PartyStyleIds);
        Assert.All((await device.Post(ApiPath.PARTY_SUMMARY)).Parties, party => Assert.Equal(SmallWorld.Drawn, party.Members[4].StyleId));
        Assert.Equal(3, (await device.Post(ApiPath.HOME_GUEST)).OtherPlayers.Count);
    }

    [Fact]
    public async Task A_changed_party_survives_a_restart_and_becomes_the_latest()
    {
        var device = await fixture.NewPlayer();
        var party = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties[2];
        party.Members.Reverse();
        for (int place = 0; place < 5; place++)
            party.Members[place].Order = place;
        party.Members[0].WeaponSlot1 = 999_999; // no longer owned
        var updated = await device.Post(ApiPath.PARTY_UPDATE, Update(party, "逆順"));
        Assert.Null(updated.Members[0].WeaponSlot1);

        await fixture.Restart();
        var summary = await device.Post(ApiPath.PLAYER_SUMMARY);
        Assert.Equal("逆順", summary.Parties[2].Name);
        Assert.Equal(SmallWorld.Starters.Reverse(), summary.Parties[2].Members.Select(m => m.StyleId));
        Assert.Equal((3, SmallWorld.Starters[4]), (summary.LatestParty.PartyNumber, summary.LatestParty.ActivePartyStyleIds[0]));
    }

    /// <summary>Only the parties that the player has made hold what they wear; older saves tell them by their contents.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_piece_that_is_taken_off_is_free_unless_another_made_party_wears_it(bool isOlderSave)
    {
        var device = await fixture.NewPlayer();
        var parties = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties;
        var (sword, axe) = (parties[0].Members[0].WeaponSlot1, parties[0].Members[1].WeaponSlot1);
        parties[4].Members[0].WeaponSlot1 = parties[9].Members[0].WeaponSlot1 = null;
        await device.Post(ApiPath.PARTY_UPDATE, Update(parties[4], "控え"));
        await device.Post(ApiPath.PARTY_UPDATE, Update(parties[9], parties[9].Name));
        if (isOlderSave)
            await fixture.Server.Act(call => (call.Player.Parties.Made, call.Player.Profile.SaveVersion) = ([], 0));

        parties[0].Members[0].WeaponSlot1 = parties[0].Members[1].WeaponSlot1 = null;
        await device.Post(ApiPath.PARTY_UPDATE, Update(parties[0]));
        var weapons = (await device.Post(ApiPath.PLAYER_WEAPON_LIST)).Weapons;
        Assert.Equal((false, true), (weapons.Find(w => w.Id == sword)!.SoftLock, weapons.Find(w => w.Id == axe)!.SoftLock));
        var after = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties;
        Assert.Equal([null, axe, null, axe], new[] { 1, 4, 8, 9 }.Select(i => after[i].Members[1].WeaponSlot1));
        Assert.Equal("パーティ2", after[1].Name);
    }

    [Theory]
    [InlineData("the same character twice")]
    [InlineData("a piece twice")]
    [InlineData("a weapon as armour")]
    [InlineData("a style that is not owned")]
    [InlineData("a place twice")]
    [InlineData("a skill that cannot be inherited")]
    [InlineData("no such party")]
    [InlineData("a name too long")]
    public async Task An_impossible_party_is_refused(string fault)
    {
        var device = await fixture.NewPlayer();
        var party = (await device.Post(ApiPath.PARTY_SUMMARY)).Parties[0];
        string name = "第一隊";
        switch (fault)
        {
            case "the same character twice":
                party.Members[1].StyleId = party.Members[0].StyleId;
                break;
            case "a piece twice":
                party.Members[1].WeaponSlot1 = party.Members[0].WeaponSlot1;
                break;
            case "a weapon as armour":
                party.Members[0].SubArmorSlot1 = party.Members[0].ArmorSlot1;
                break;
            case "a style that is not owned":
                party.Members[0].StyleId = SmallWorld.SecondStyle;
                break;
            case "a place twice":
                party.Members[1].Order = 0;
                break;
            case "a skill that cannot be inherited":
                party.Members[0].InheritedSkillId = SmallWorld.Starters[0] * 10 + 2;
                break;
            case "no such party":
                party.PartyNumber = 11;
                break;
            case "a name too long":
                name = new string('長', 11);
                break;
        }
        Assert.Equal(4000, await device.Refused(ApiPath.PARTY_UPDATE, Update(party, name)));
        Assert.Equal("パーティ1", (await device.Post(ApiPath.PARTY_SUMMARY)).Parties[0].Name);
    }

    [Fact]
    public async Task Locks_hold_and_come_back_with_the_pieces()
    {
        var device = await fixture.NewPlayer();
        int id = (await device.Post(ApiPath.PLAYER_WEAPON_LIST)).Weapons[1].Id;
        var touched = await device.Post(ApiPath.PLAYER_WEAPON_LOCK, new { ids = new[] { id }, @lock = true });
        Assert.Equal((1, id, true), (touched.Weapons.Count, touched.Weapons[0].Id, touched.Weapons[0].Lock));
        Assert.Equal(4000, await device.Refused(ApiPath.PLAYER_WEAPON_LOCK, new { ids = new[] { id, 999 }, @lock = false }));
        Assert.True((await device.Post(ApiPath.PLAYER_WEAPON_LIST)).Weapons[1].Lock);

        // After a restart, what is changed and changed back ends as it was.
        await fixture.Restart();
        foreach (bool isLocked in new[] { false, true })
            await device.Post(ApiPath.PLAYER_WEAPON_LOCK, new { ids = new[] { id }, @lock = isLocked });
        await fixture.Restart();
        Assert.True((await device.Post(ApiPath.PLAYER_WEAPON_LIST)).Weapons[1].Lock);
    }
}
