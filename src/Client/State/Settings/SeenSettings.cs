using System.Text;
using System.Text.Json.Serialization;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane;

/// <summary>The help screens that were already shown.</summary>
public sealed class HelpSetting
{
    public HashSet<int> DisplayedHelpIds { get; set; } = [];

    internal static HelpSetting Load() => LocalJson.Read(PlayerPrefsKey.HELP_SETTINGS, LocalJson.Default.HelpSetting) ?? new();

    public void Save() => LocalJson.Write(PlayerPrefsKey.HELP_SETTINGS, this, LocalJson.Default.HelpSetting);
}

/// <summary>The event areas that were already announced.</summary>
public sealed class EventAreaSetting
{
    public HashSet<int> DisplayedAreaIds { get; set; } = [];

    internal static EventAreaSetting Load() =>
        LocalJson.Read(PlayerPrefsKey.EVENT_AREA_SETTING, LocalJson.Default.EventAreaSetting) ?? new();

    public void Save() => LocalJson.Write(PlayerPrefsKey.EVENT_AREA_SETTING, this, LocalJson.Default.EventAreaSetting);
}

/// <summary>The battle festivals that were already announced. One that has been opened again has a new closing time.</summary>
public sealed class BattleFesDisplayed
{
    /// <summary>An area, and when it closes.</summary>
    public readonly record struct Pair(
        [property: JsonPropertyName("Item1")] int AreaId,
        [property: JsonPropertyName("Item2")] int ClosedAt
    );

    public HashSet<Pair> DisplayedAreas { get; set; } = [];

    internal static BattleFesDisplayed Load() =>
        LocalJson.Read(PlayerPrefsKey.BATTLE_FES_DISPLAYED, LocalJson.Default.BattleFesDisplayed) ?? new();

    public void Save() => LocalJson.Write(PlayerPrefsKey.BATTLE_FES_DISPLAYED, this, LocalJson.Default.BattleFesDisplayed);
}

/// <summary>
/// Stories of quests and styles that have begun, which is when the server counts them, and that have not ended yet. One that was cut
/// off is offered as new, with its rewards.
/// </summary>
public sealed class UnseenStories : IOwned
{
    public long PlayerId { get; init; }
    public HashSet<int> Ids { get; set; } = [];

    /// <summary>Scenes of battles that the player may not have heard when the quest was won: see <see cref="Battle.BattleDrama"/>.</summary>
    public HashSet<string> Scenes { get; set; } = [];

    /// <summary>Only in what earlier versions have stored.</summary>
    public Dictionary<long, HashSet<int>>? Others { get; init; }

    public IOwned? OfOther(long player) =>
        Others?.GetValueOrDefault(player) is { } ids ? new UnseenStories { PlayerId = player, Ids = ids } : null;

    internal static UnseenStories Load(long player) =>
        LocalJson.ReadOwn(PlayerPrefsKey.UNSEEN_STORIES, player, LocalJson.Default.UnseenStories);

    /// <summary>The clears of a quest as the player is told of them.</summary>
    public int Counted(int id, int clears)
    {
        // The server may have gone back to an older save.
        if (clears == 0)
            End(id);
        return Ids.Contains(id) ? 0 : clears;
    }

    /// <summary>False for a story that was cut off before.</summary>
    public bool Begin(int id) => Save(Ids.Add(id));

    public void End(int id) => Save(Ids.Remove(id));

    public void Begin(string scene) => Save(Scenes.Add(scene));

    public void End(string scene) => Save(Scenes.Remove(scene));

    bool Save(bool hasChanged)
    {
        if (hasChanged)
            Save();
        return hasChanged;
    }

    void Save() => LocalJson.WriteOwn(PlayerPrefsKey.UNSEEN_STORIES, this, LocalJson.Default.UnseenStories);
}

/// <summary>What a draw has brought, kept until the player has seen it.</summary>
public sealed class UnseenDraw : IOwned
{
    public long PlayerId { get; init; }

    /// <summary>The server's answer; empty when all is seen.</summary>
    public string Answer { get; set; } = "";

    /// <summary>The draw's request; empty when its answer has come.</summary>
    public string RequestId { get; set; } = "";

    internal static UnseenDraw Load(long player) => LocalJson.ReadOwn(PlayerPrefsKey.UNSEEN_DRAW, player, LocalJson.Default.UnseenDraw);

    /// <summary>None when the player has seen all.</summary>
    public GachaButtonResultList? Result() => Answer == "" ? null : ApiJson.Read<GachaButtonResultList>(Encoding.UTF8.GetBytes(Answer));

    public void Expect(string requestId) => Set("", requestId);

    public void Begin(GachaButtonResultList result) => Set(Encoding.UTF8.GetString(ApiJson.Write(result)), "");

    public void End()
    {
        if (Answer != "" || RequestId != "")
            Set("", "");
    }

    void Set(string answer, string requestId)
    {
        (Answer, RequestId) = (answer, requestId);
        Save();
    }

    void Save() => LocalJson.WriteOwn(PlayerPrefsKey.UNSEEN_DRAW, this, LocalJson.Default.UnseenDraw);
}

/// <summary>Login bonuses, kept until the player has seen them: the server lists them only in a day's first answer.</summary>
public sealed class UnseenBonuses : IOwned
{
    public long PlayerId { get; init; }

    /// <summary>What is left of the server's answers; empty when all is seen.</summary>
    public string Answer { get; set; } = "";

    /// <summary>The game day whose first answer came last.</summary>
    public int Day { get; set; }

    /// <summary>New with each day's first answer: when the clock is set back, a day returns, and its answer must not.</summary>
    public string Series { get; set; } = "";

    /// <summary>
    /// The id of the next request. It stays the same until the day's first answer has come: when that was lost, the server gives it again.
    /// </summary>
    [JsonIgnore]
    public string RequestId => Day == Today ? Guid.NewGuid().ToString() : $"{Authentication.GetDeviceUUID()} {Today}{Series}";

    static int Today => TimeUtil.GetDayNumber(TimeManager.Now);

    internal static UnseenBonuses Load(long player) =>
        LocalJson.ReadOwn(PlayerPrefsKey.UNSEEN_BONUSES, player, LocalJson.Default.UnseenBonuses);

    /// <summary>Adds what a new day has brought to what is left, and hands out both.</summary>
    public void Join(HomeResult home)
    {
        if (Answer != "" && ApiJson.Read<HomeResult>(Encoding.UTF8.GetBytes(Answer)) is { } left)
        {
            // Two requests that were sent before the day's first answer bring the same.
            home.LoginBonus = [.. left.LoginBonus.Concat(home.LoginBonus).DistinctBy(bonus => (bonus.LoginBonusId, bonus.DaysCount))];
            home.HasNews |= left.HasNews;
        }
        if (Day == Today && home.LoginBonus.Count == 0)
            return;
        (Day, Series) = (Today, Guid.NewGuid().ToString());
        Keep(home.LoginBonus, home.HasNews);
    }

    /// <param name="hasNews">Whether the notices open after the last of them.</param>
    public void Keep(IEnumerable<LoginBonus> left, bool hasNews)
    {
        var home = new HomeResult { LoginBonus = [.. left], HasNews = hasNews };
        Answer = home.LoginBonus.Count > 0 ? Encoding.UTF8.GetString(ApiJson.Write(home)) : "";
        LocalJson.WriteOwn(PlayerPrefsKey.UNSEEN_BONUSES, this, LocalJson.Default.UnseenBonuses);
    }
}
