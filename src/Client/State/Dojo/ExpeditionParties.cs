using Orvane.Model.Api;

namespace Orvane.Model;

/// <summary>Who went on each expedition last, as the device remembers it.</summary>
static class ExpeditionParties
{
    public static List<int> LastOf(Expedition expedition) => Load().GetValueOrDefault(expedition.ExpeditionId) ?? [];

    public static void Keep(Expedition expedition)
    {
        var parties = Load();
        parties[expedition.ExpeditionId] = expedition.CharacterIds;
        LocalJson.Write(PlayerPrefsKey.EXPEDITION_PARTIES, parties, LocalJson.Default.DictionaryInt32ListInt32);
    }

    static Dictionary<int, List<int>> Load() =>
        LocalJson.Read(PlayerPrefsKey.EXPEDITION_PARTIES, LocalJson.Default.DictionaryInt32ListInt32) ?? [];
}
