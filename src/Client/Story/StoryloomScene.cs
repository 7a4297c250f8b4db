/*
 * Equips its root object for stories that begin behind black; IsLoadOnAwake stays false, so none
 * starts until the view calls the starter.
 */
using Orvane.UI;

namespace Orvane.Storyloom;

/// <summary>The scene of stories outside battles.</summary>
[SceneManifest("Storyloom")]
public sealed class StoryloomScene : SceneBase
{
    protected override void Furnish(GameObject mainCamera)
    {
        GameObject.Add<ThumbnailInstaller>();
        GameObject.Add<StoryloomMainInstaller>().InitializeWithFadeOut = true;
    }

    protected override void ScenePrepare()
    {
        base.ScenePrepare();
        CameraUtil.ParticleFxPluginEnable(false);
    }
}
