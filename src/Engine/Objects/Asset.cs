namespace Engine;

/// <summary>Something loaded or made that many objects may use at once: copies of an object share it.</summary>
public abstract class Asset
{
    public string Name { get; set; } = "";
}
