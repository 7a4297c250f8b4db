namespace Orvane.Flux;

/// <summary>The guild screen's action; it has no operations.</summary>
public sealed class GuildAction(Dispatcher dispatcher) : ActionBase(dispatcher);

/// <summary>The guild screen's store; it has no state.</summary>
public sealed class GuildStore : StoreBase
{
    public GuildStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<GuildAction>();
}
