using System.Text.Json.Serialization;

namespace Orvane.Model;

/// <summary>The expeditions that this device has listed, and which of them the player has opened.</summary>
public sealed class ExpeditionKnownList
{
    public record struct Stage([property: JsonPropertyName("id")] int Id, [property: JsonPropertyName("entered")] bool Entered);

    [JsonPropertyName("stages")]
    public List<Stage> Stages { get; set; } = [];

    public static ExpeditionKnownList Load() =>
        LocalJson.Read(PlayerPrefsKey.EXPEDITION_KNOWN_STAGE, LocalJson.Default.ExpeditionKnownList) ?? new();

    public void Save() => LocalJson.Write(PlayerPrefsKey.EXPEDITION_KNOWN_STAGE, this, LocalJson.Default.ExpeditionKnownList);

    public bool IsContains(int id) => Stages.Exists(stage => stage.Id == id);

    public bool IsEntered(int id) => Stages.Contains(new(id, Entered: true));

    public void Add(int id)
    {
        if (!IsContains(id))
            Stages.Add(new(id, Entered: false));
    }

    public void Enter(int id) => Stages = Stages.ConvertAll(stage => stage.Id == id ? stage with { Entered = true } : stage);
}
