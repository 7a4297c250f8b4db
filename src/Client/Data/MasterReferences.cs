using Orvane.Model.Master;

namespace Orvane.Manager;

/// <summary>The tables that the application carries, so that the title finds its sounds and messages before the first load.</summary>
public sealed class MasterReferences : SOSingletonBase<MasterReferences>
{
    public const string PATH = RESOURCE_DIR + "/" + nameof(MasterReferences);

    public ArrayContainer[] masterContainers = [.. Resources.LoadAll<MasterTableAsset>(PATH).Select(asset => asset.Table)];
}
