using System.Text;
using System.Text.Json.Serialization;
using Orvane.Model.Api;

namespace Orvane;

/// <summary>
/// Parties as the player left them and the server doesn't have them: it has refused them, or a fatal error has cut them off. The party's
/// screens show and send them again. So does the next start: on the way to the title they would only meet the same error again, such as
/// newer data on the server.
/// </summary>
public sealed class UnsentParties : IOwned
{
    /// <summary>A party that brings a fatal error must not bar the way into the game.</summary>
    const int MOST_STARTS = 3;

    public long PlayerId { get; init; }

    /// <summary>A record of parties; empty when there are none.</summary>
    public string Record { get; set; } = "";

    /// <summary>How many starts have sent them without an answer.</summary>
    public int Starts { get; set; }

    /// <summary>The one that was edited last comes last.</summary>
    [JsonIgnore]
    public List<Model.Api.Party> Parties => Record == "" ? [] : ApiJson.Read<Parties>(Encoding.UTF8.GetBytes(Record))!.Parties;

    internal static UnsentParties Load(long player) =>
        LocalJson.ReadOwn(PlayerPrefsKey.UNSENT_PARTIES, player, LocalJson.Default.UnsentParties);

    public void Keep(Model.Api.Party party) => Save([.. AllBut(party), party]);

    public void Forget(Model.Api.Party party)
    {
        if (Record != "")
            Save(AllBut(party));
    }

    /// <summary>Those that this start is to send. Each is forgotten once the server has answered.</summary>
    public List<Model.Api.Party> BeginStart()
    {
        if (Record == "")
            return [];
        if (++Starts > MOST_STARTS)
            Record = "";
        Save();
        return Parties;
    }

    List<Model.Api.Party> AllBut(Model.Api.Party party) => Parties.FindAll(other => other.PartyNumber != party.PartyNumber);

    void Save(List<Model.Api.Party> parties)
    {
        Starts = 0;
        Record = parties.Count == 0 ? "" : Encoding.UTF8.GetString(ApiJson.Write(new Parties { Parties = parties }));
        Save();
    }

    void Save() => LocalJson.WriteOwn(PlayerPrefsKey.UNSENT_PARTIES, this, LocalJson.Default.UnsentParties);
}
