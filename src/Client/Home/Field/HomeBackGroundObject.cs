namespace Orvane.Home;

/// <summary>Sorts its sprites by depth: lower on the screen is further in front.</summary>
public sealed class HomeBackGroundObject : Component
{
    protected override void OnStarted()
    {
        foreach (var child in Transform.Children)
            if (child.Get<SpriteRenderer>() != null)
                child.LocalPosition = BackgroundObjectUtil.ConvertSpriteObjectPosition(child.GameObject);
    }
}
