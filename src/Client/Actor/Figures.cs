/*
 * Creates a figure, hangs it under a UI object, and only then sets the dot id and first action on
 * it.
 */
namespace Orvane;

/// <summary>Dot figures without a stand.</summary>
static class Figures
{
    public static UICharacter Show(this UICharacter.Factory factory, int dotId, UICharacter.Size size, ActorAction action, UiPart place)
    {
        var character = factory.Create(size);
        character.GameObject.SetParent(place.Object!, false);
        character.Setup(dotId, action);
        return character;
    }
}
