using Orvane.Manager;

namespace Orvane.Home;

/// <summary>Instantiates the town's decorations.</summary>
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
