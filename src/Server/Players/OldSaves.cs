using System.Globalization;
using Microsoft.Data.Sqlite;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Dojo;
using Orvane.Server.Gachas;
using Orvane.Server.Missions;
using Orvane.Server.Organization;
using Orvane.Server.Quests;
using Orvane.Server.Shops;

namespace Orvane.Server.Players;

/// <summary>
/// Brings saves of earlier versions to what the server expects today. Each save goes through these steps once and in this order, so a new
/// one comes last. Saves from before the steps were counted go through all, also those that they have behind them: a step must do no harm
/// there. By their number an earlier version of the game knows that it would lose something, and refuses the save.
/// </summary>
static class OldSaves
{
    static readonly Action<Call>[] steps =
    [
        FindDay,
        NameEventPages,
        NameRuns,
        BeginCalendars,
        RaiseLeaps,
        RaiseJutsuPowers,
        FindMadeParties,
    ];

    /// <summary>What <see cref="Profile.SaveVersion"/> says of a save that lacks nothing.</summary>
    public static int Version => steps.Length;

    /// <summary>Leaves the file as it is, so that a newer version can go on with it.</summary>
    /// <exception cref="IOException">A newer version has played with it; the message is for the player.</exception>
    public static void RefuseNewer(string file)
    {
        if (!File.Exists(file))
            return;
        // After a kill in the middle of a transaction, SQLite must write before it can read.
        var options = new SqliteConnectionStringBuilder
        {
            DataSource = file,
            Mode = SqliteOpenMode.ReadWrite,
            Pooling = false,
        };
        using var connection = new SqliteConnection(options.ToString());
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT MAX(json_extract(CAST(json AS TEXT), '$.save_version')) FROM players WHERE part = 'profile'";
        try
        {
            connection.Open();
            if (command.ExecuteScalar() is not long version || version <= Version)
                return;
        }
        catch (SqliteException)
        {
            // What is wrong with the file is told when it is opened to be used.
            return;
        }
        throw new IOException($"The saved game {file} is from a newer version of the game: start that one, or bring this one up to date.");
    }

    public static void BringUpToDate(Call call)
    {
        var profile = call.Player.Profile;
        if (profile.SaveVersion >= Version)
            return;
        foreach (var step in steps.Skip(profile.SaveVersion))
            step(call);
        profile.SaveVersion = Version;
        call.MustSave = true;
    }

    /// <summary>The first release stored the player's day only as the name of its missions.</summary>
    static void FindDay(Call call)
    {
        var profile = call.Player.Profile;
        if (profile.Day != 0)
            return;
        profile.Day = call
            .Player.Missions.Pages.Where(page => page.Stretch.StartsWith("day ", StringComparison.Ordinal))
            .Select(page => DateOnly.ParseExact(page.Stretch[4..], "yyyy-MM-dd", CultureInfo.InvariantCulture))
            .Append(GameDay.Of(profile.CreatedAt))
            .Max()
            .DayNumber;
    }

    /// <summary>An event's missions were counted without naming its run: it was the last one that the player saw.</summary>
    static void NameEventPages(Call call)
    {
        foreach (var tab in call.World.Array<Model.Master.EventMissionTab>().Where(tab => !tab.is_daily))
            call.Player.Missions.Rename($"tab {tab.id}", MissionBoard.LastStretch(call, tab));
    }

    /// <summary>Clears, draws and purchases were stored with their time, and not with the run of their event.</summary>
    static void NameRuns(Call call)
    {
        var player = call.Player;
        foreach (var (quest, record) in player.Quests.Cleared.Where(pair => pair.Value.Run == 0))
            record.Run = RunAt(QuestProgress.RunStart(call, quest), record.LastClearedAt);
        foreach (var plan in call.World.Data.Gachas)
        {
            int id = plan.Gacha.GachaId,
                start = plan.Gacha.StartAt;
            // At first the steps had no time either.
            if (player.Gachas.Steps.ContainsKey(id))
                player.Gachas.ByStepUp.TryAdd(id, new GachaLog.Uses { LastAt = call.Now, Run = start });
            var uses = plan.Buttons.Select(button => player.Gachas.ByButton.GetValueOrDefault(button.GachaButtonId));
            foreach (var one in uses.Append(player.Gachas.ByStepUp.GetValueOrDefault(id)))
                if (one?.Run == 0)
                    one.Run = RunAt(start, one.LastAt);
        }
        foreach (var (id, purchases) in player.Shop.ByProduct.Where(pair => pair.Value.Run == 0))
            if (call.World.Get<Model.Master.ShopProduct>(id) is { } product)
                purchases.Run = RunAt(ProductLimits.EventStart(call, product), purchases.LastAt);
    }

    /// <summary>The start of the run in which something happened, given the start of the latest.</summary>
    static int RunAt(int start, int time)
    {
        const int SEASON = Season.Days * 24 * 60 * 60;
        return start - Math.Max(0, (start - time + SEASON - 1) / SEASON) * SEASON;
    }

    /// <summary>The day on which a player began an event's login bonus was not stored.</summary>
    static void BeginCalendars(Call call)
    {
        var log = call.Player.Logins;
        foreach (var bonus in call.World.Array<Model.Master.LoginBonus>())
            if (bonus.login_bonus_type == LoginBonusType.Event && log.Days.TryGetValue(bonus.id, out int reached))
                log.Begun.TryAdd(bonus.id, log.LastDay - reached + 1);
    }

    /// <summary>S and SS styles made their first leap at an earlier level. Who has made it rises to the level at which it comes now.</summary>
    static void RaiseLeaps(Call call)
    {
        const int BEFORE = 8,
            NOW = 12;
        var figures = call.Player.Figures;
        if (figures.LeapsLate)
            return;
        foreach (var style in figures.Styles.Where(style => style.Level is >= BEFORE and < NOW))
            if (call.World.Row<Style>(style.StyleId) is { rarity: >= Rarity.S } master)
                StyleCalls.SetLevel(call, style, master, NOW);
        figures.LeapsLate = true;
    }

    /// <summary>Weapons keep the jutsu power with which they were made, and by now their rows give more.</summary>
    static void RaiseJutsuPowers(Call call)
    {
        foreach (var weapon in call.Player.Gear.Weapons)
            if (call.World.Get<Weapon>(weapon.WeaponId) is { jutsu_power: > 0 } row)
            {
                var growth = call.World.Get<LevelUpJutsuPowerBonus>(row.level_up_jutsu_power_bonus_id);
                weapon.JutsuPower = Math.Max(weapon.JutsuPower ?? 0, row.jutsu_power + EquipmentGrowth.Gain(growth, 1, weapon.Level));
            }
    }

    /// <summary>Which parties the player had made was not stored: it is the last in use, and whoever has changed since he began.</summary>
    static void FindMadeParties(Call call)
    {
        var book = call.Player.Parties;
        if (book.Made.Count > 0)
            return;
        book.Made =
        [
            1,
            .. book
                .Parties.Skip(1)
                .Where(party => party.PartyNumber == book.Latest || !IsAsGiven(call, party))
                .Select(party => party.PartyNumber),
        ];
        SpareParties.Fill(book);
        Worn.Mark(call.Player);
    }

    /// <summary>The first pieces that a player gets are a weapon and an armour for each starter in turn, numbered from 1.</summary>
    static bool IsAsGiven(Call call, Party party)
    {
        var starter = call.World.Data.Starter;
        return party.Name == $"パーティ{party.PartyNumber}"
            && party.FormationId == starter.FormationId
            && party.Members.TrueForAll(member =>
                member is { SubArmorSlot1: null, AccessorySlot1: null, InheritedSkillId: null }
                && member.StyleId == starter.Members[member.Order].StyleId
                && (member.WeaponSlot1, member.ArmorSlot1) == (2 * member.Order + 1, 2 * member.Order + 2)
            );
    }
}
