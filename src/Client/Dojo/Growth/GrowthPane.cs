using Orvane.Flux;
using Orvane.Manager;

namespace Orvane.Dojo;

/// <summary>A pane that lets one of the listed styles grow. Its upper half pages through them.</summary>
public abstract class GrowthPane<TPane, TArgument> : PaneBase<TPane, TArgument>
    where TPane : GrowthPane<TPane, TArgument>
{
    [Inject]
    protected DialogManager dialogManager = null!;

    [Inject]
    protected DojoAction dojoAction = null!;

    [Inject]
    protected DojoStore dojoStore = null!;

    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    protected PlayerDataAction playerDataAction = null!;

    public StyleCarousel scrollRect = null!;

    public override Header.Mode HeaderMode => Header.Mode.Full;
}
