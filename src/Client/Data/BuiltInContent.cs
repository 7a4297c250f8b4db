using Orvane.Model.Master;

namespace Orvane.Manager;

/// <summary>Registers the resources that are made in code, and the master table asset kind.</summary>
static class BuiltInContent
{
    public static void Install()
    {
        MasterTableAsset.Register();
        ArrayContainer.BuiltIn = () => MasterReferences.I.masterContainers;
        Resources.Register(SystemDefine.WHITE_TEX, () => new Sprite("White", Texture.White));
        Resources.Register(SpriteLoader.LOADING_IMAGE, () => new Sprite("tex_loading_transparent-1x1", Texture.Clear));
    }
}
