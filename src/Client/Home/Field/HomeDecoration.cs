using Orvane.Manager;

namespace Orvane.Home;

/// <summary>Puts up what decorates the town at the moment.</summary>
public sealed class HomeDecoration : Component
{
    public List<GameObject> decorations = [];

    protected override void OnStarted()
    {
        foreach (var template in decorations)
            if (GameObjectManager.I.InstantiateWithParent(template, GameObject) is { } made)
                made.Transform.LocalPosition = BackgroundObjectUtil.ConvertSpriteObjectPosition(made);
    }
}
