namespace Engine;

/// <summary>What templates put into each other: an object, or a component that stands for its object.</summary>
public readonly record struct UiPart(GameObject? Object)
{
    public static implicit operator UiPart(GameObject? thing) => new(thing);

    public static implicit operator UiPart(Component? component) => new(component?.GameObject);
}
