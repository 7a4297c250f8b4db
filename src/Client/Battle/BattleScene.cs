using System.Numerics;
using Orvane.Manager;
using R3;

namespace Orvane;

/// <summary>The scene of battles, with the sounds that all of them use.</summary>
[SceneManifest("Battle")]
public sealed class BattleScene : SceneBase
{
    /// <summary>The lowest row of a formation stands at z -20; the camera looks on from in front of that.</summary>
    const float CAMERA_Z = -30;

    static readonly string[] cueSheets = ["se_battle_common", "se_menu_common"];

    bool isSoundLoaded;

    protected override void Furnish(GameObject mainCamera)
    {
        GameObject.Add<UI.ThumbnailInstaller>();
        GameObject.Add<ShopInstaller>();
        GameObject.Add<Storyloom.StoryloomMainInstaller>();
        GameObject.Add<Battle.BattleInstaller>();

        var rig = new GameObject("CameraRoot").SetParent(GameObject, false);
        rig.Transform.LocalPosition = new Vector3(0, 0, CAMERA_Z);
        rig.Add<Battle.BattleCameraController>();
        mainCamera.SetParent(rig, false);
    }

    protected override void ScenePrepare()
    {
        isSoundLoaded = false;
        // On a tall screen the standard size would cut off the outer actors until the first command.
        Camera.Main?.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
        CameraUtil.ParticleFxPluginEnable(false);

        // Without its sounds the battle starts all the same.
        MediaManager.I.LoadCueSheets(cueSheets, () => isSoundLoaded = true).AddTo(this);
    }

    public override bool SceneStartDelegate() => isSoundLoaded;

    public override void OnSceneFinished() => MediaManager.I.UnloadCueSheet(cueSheets);
}
