using System.Text;
using Orvane.Model.Api;

namespace Orvane;

/// <summary>
/// Parties as the player left them when a fatal error led to the title. Sent on the way, they would only meet the same error again, such
/// as newer data on the server; the next start sends them.
/// </summary>
public sealed class UnsentParties : IOwned
{
    public long PlayerId { get; init; }

    /// <summary>A record of parties; empty when there are none.</summary>
    public string Record { get; set; } = "";

    internal static UnsentParties Load(long player) =>
        LocalJson.ReadOwn(PlayerPrefsKey.UNSENT_PARTIES, player, LocalJson.Default.UnsentParties);

    public void Keep(Model.Api.Party party) => Save([.. Read().Where(other => other.PartyNumber != party.PartyNumber), party]);

    /// <summary>Hands them out and forgets them. The one that was edited last comes last.</summary>
    public List<Model.Api.Party> Take()
    {
        var parties = Read();
        if (parties.Count > 0)
            Save([]);
        return parties;
    }

    List<Model.Api.Party> Read() => Record == "" ? [] : ApiJson.Read<Parties>(Encoding.UTF8.GetBytes(Record))!.Parties;

    void Save(List<Model.Api.Party> parties)
    {
        Record = parties.Count == 0 ? "" : Encoding.UTF8.GetString(ApiJson.Write(new Parties { Parties = parties }));
        LocalJson.WriteOwn(PlayerPrefsKey.UNSENT_PARTIES, this, LocalJson.Default.UnsentParties);
    }
}
