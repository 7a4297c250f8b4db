using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;

namespace Orvane.Flux;

/// <summary>Lists the player's styles for the dojo.</summary>
public sealed class StyleAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    /// <param name="characterId">0 for those of all characters.</param>
    public ApiTaskListener ListStyle(int characterId) =>
        Send(new Network.Player.Style.ListRequest(), details =>
            Trigger(
                nameof(StyleStore.OnListStyle),
                characterId == 0
                    ? details.Styles
                    : details.Styles.FindAll(style => StyleContainer.Get(style.StyleId)?.character_id == characterId)
            )
        );
}

/// <summary>The styles as they were listed last.</summary>
public sealed class StyleStore : StoreBase
{
    public StyleStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<StyleAction>();

    public StylesReactiveProperty Styles { get; } = new();

    public void OnListStyle(List<StyleDetail> styles) => Styles.Value = styles;
}
