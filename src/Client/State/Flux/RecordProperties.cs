using Orvane.Model.Api;
using R3;

namespace Orvane.Flux;

// What a store holds for its screens to observe. Each begins with an empty record.

public sealed class CharactersReactiveProperty() : ReactiveProperty<CharacterDetails>(new());

public sealed class WeaponsReactiveProperty() : ReactiveProperty<Weapons>(new());

public sealed class ArmorsReactiveProperty() : ReactiveProperty<Armors>(new());

public sealed class AccessoriesReactiveProperty() : ReactiveProperty<Accessories>(new());

public sealed class StylesReactiveProperty() : ReactiveProperty<List<StyleDetail>>([]);
