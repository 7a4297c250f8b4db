/*
 * Offers the gallery its sheets of actors, each by passing a way to make a figure to ActorSheet,
 * which calls it once per cell. The person, scarecrow and puppet at the end are shared by the
 * samples; scale and lowering are chosen per sheet.
 */
using Orvane.Model.Master;

namespace Orvane.Gallery;

/// <summary>Every action and status effect of a character and of an enemy.</summary>
static class ActorSamples
{
    [Sample]
    static UiPart Actors() => ActorSheet.Of(Person);

    [Sample]
    static UiPart ActorsMirrored() => ActorSheet.Of(Person, isMirrored: true);

    [Sample]
    static UiPart Enemies() => ActorSheet.Of(Scarecrow, size: 0.6f, lower: 0.66f);

    [Sample]
    static UiPart EnemiesMirrored() => ActorSheet.Of(Scarecrow, isMirrored: true, size: 0.6f, lower: 0.66f);

    /// <summary>
    /// Each name is the label of its cell as well as the asset to load, so it must match the
    /// asset's name exactly.
    /// </summary>
    [Sample]
    static UiPart States() =>
        ActorSheet.OfEffects(
            Person,
            "Poison",
            "Darkness",
            "Paralysis",
            "Sleep",
            "Confusion",
            "Fascination",
            "Berserker",
            "StunStars",
            "Stone",
            "Faint",
            "StatusDown",
            "StatusUp",
            "Stance",
            "HealLight",
            "Breath"
        );

    [Sample]
    static UiPart Looks() => ActorSheet.OfLooks(Person);

    [Sample]
    static UiPart EnemyLooks() => ActorSheet.OfLooks(Scarecrow, lower: 0.6f);

    [Sample]
    static UiPart PuppetLooks() => ActorSheet.OfLooks(Puppet, size: 0.55f, lower: 0.6f);

    /// <summary>
    /// Takes the first enemy in the master data with sprite_anim set, and throws if there is none.
    /// </summary>
    static GameObject Puppet() => EnemyActor.Create(BaseEnemyContainer.Array.First(enemy => enemy.sprite_anim).id, true);

    static GameObject Scarecrow() => EnemyActor.Create(102002, false);

    static GameObject Person() => CharacterActor.Create(210100, false, 0, ActorAction.Idle);
}
