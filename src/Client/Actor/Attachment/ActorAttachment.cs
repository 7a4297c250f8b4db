using Orvane.Battle;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>What hangs on an actor in battle: numbers and names on the canvas, effects in the world.</summary>
public sealed partial class ActorAttachment : Component
{
    /// <summary>Holds the effects of the world.</summary>
    public Transform attachmentRoot = null!;

    ActorAbstract actor = null!;
    EnemyOffset? offsetData;

    protected override void OnCreated() => actor = Need<ActorAbstract>();

    /// <summary>An enemy's own places for what hangs on it.</summary>
    public void SetupOffset(EnemyOffset? offset) => offsetData = offset ?? offsetData;

    public void DisableAttachmentRootChildren()
    {
        foreach (var child in attachmentRoot.Children)
            child.GameObject.SetActive(false);
    }
}
