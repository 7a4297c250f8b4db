namespace Orvane.Flux;

/// <summary>The guild has nothing to do yet.</summary>
public sealed class GuildAction(Dispatcher dispatcher) : ActionBase(dispatcher);

/// <summary>The guild knows nothing yet.</summary>
public sealed class GuildStore : StoreBase
{
    public GuildStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<GuildAction>();
}
