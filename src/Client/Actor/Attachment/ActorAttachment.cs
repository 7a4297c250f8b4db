using Orvane.Model.Master;

namespace Orvane;

/// <summary>An actor's attachments in battle: numbers and names on the canvas, effects in the world.</summary>
public sealed partial class ActorAttachment : Component
{
    /// <summary>Holds the effects of the world.</summary>
    public Transform attachmentRoot = null!;

    ActorAbstract actor = null!;
    EnemyOffset? offsetData;

    protected override void OnCreated() => actor = Need<ActorAbstract>();

    /// <summary>An enemy's own positions for its attachments.</summary>
    public void SetupOffset(EnemyOffset? offset) => offsetData = offset ?? offsetData;

    public void DisableAttachmentRootChildren()
    {
        foreach (var child in attachmentRoot.Children)
            child.GameObject.SetActive(false);
    }
}
