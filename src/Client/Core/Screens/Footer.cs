namespace Orvane;

/// <summary>The bar at the foot of the menus.</summary>
public sealed class Footer : Component
{
    public enum Mode { None = 0, Up = 1, Down = 2, Home = 3 }
}
