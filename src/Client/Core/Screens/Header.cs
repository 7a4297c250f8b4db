namespace Orvane;

/// <summary>The bar at the top of the menus.</summary>
public sealed class Header : Component
{
    public enum Mode { None = 0, Full = 1, Resource = 2, Title = 3 }
}
