namespace Orvane.Home;

/// <summary>Stands among the people of the town: what is lower on the screen hides what is higher.</summary>
public sealed class HomeBackGroundObject : Component
{
    protected override void OnStarted()
    {
        foreach (var child in Transform.Children)
            if (child.Get<SpriteRenderer>() != null)
                child.LocalPosition = BackgroundObjectUtil.ConvertSpriteObjectPosition(child.GameObject);
    }
}
