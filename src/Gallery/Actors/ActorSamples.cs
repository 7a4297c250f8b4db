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

    static GameObject Scarecrow() => EnemyActor.Create(102002, false);

    static GameObject Person() => CharacterActor.Create(210100, false, 0, ActorAction.Idle);
}
