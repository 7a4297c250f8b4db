using System.Text;
using Orvane.Model.Api;

namespace Orvane;

/// <summary>
/// Parties as the player left them when a fatal error led to the title. Sent on the way, they would only meet the same error again, such
/// as newer data on the server; the next start sends them.
/// </summary>
public sealed class UnsentParties
{
    public long PlayerId { get; set; }

    /// <summary>A record of parties; empty when there are none.</summary>
    public string Record { get; set; } = "";

    internal static UnsentParties Load() => LocalJson.Read(PlayerPrefsKey.UNSENT_PARTIES, LocalJson.Default.UnsentParties) ?? new();

    /// <summary>The one that was edited last comes last.</summary>
    internal List<Model.Api.Party> Parties => Record == "" ? [] : ApiJson.Read<Parties>(Encoding.UTF8.GetBytes(Record))!.Parties;

    public void SetPlayer(long id)
    {
        if (id != PlayerId && Record != "")
            Save([]);
        PlayerId = id;
    }

    public void Keep(Model.Api.Party party) => Save([.. Others(party.PartyNumber), party]);

    public void Forget(int number) => Save(Others(number));

    List<Model.Api.Party> Others(int number) => Parties.FindAll(party => party.PartyNumber != number);

    void Save(List<Model.Api.Party> parties)
    {
        Record = parties.Count == 0 ? "" : Encoding.UTF8.GetString(ApiJson.Write(new Parties { Parties = parties }));
        LocalJson.Write(PlayerPrefsKey.UNSENT_PARTIES, this, LocalJson.Default.UnsentParties);
    }
}
