using Orvane.Model.Master;

namespace Orvane.Content.Making;

/// <summary>One kind of work. It is done again only when something that its key names has changed.</summary>
public sealed record Stage(string Title, Action<Production> Run, Func<Tables, string> Key);

/// <summary>A bundle as it was packed.</summary>
public sealed record Packed(string Name, string Hash, int Size, string[] Needs);

/// <summary>What a stage made last, and from what.</summary>
public sealed class StageRecord
{
    public string Key { get; set; } = "";
    public List<Packed> Bundles { get; set; } = [];
    public List<Packed> Resources { get; set; } = [];
}
