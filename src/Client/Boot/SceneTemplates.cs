/*
 * Registers a builder for each scene under the name by which it is requested, as Startup.Prepare
 * does with "Title". Each builder goes through Build, which makes a world camera, a UI camera and
 * a root with the scene component, then lets the scene's own filler add the rest.
 */
using Orvane.Manager;
using Orvane.Storyloom;
using Orvane.Title;
using Orvane.UI;

namespace Orvane;

/// <summary>What each engine scene consists of when it is loaded.</summary>
static class SceneTemplates
{
    public static void Register()
    {
        // The lambda delays the work: registering creates no objects, and each run of the builder
        // makes new ones.
        Scenes.Register("Title", () => Build<TitleScene>(TitleScene.Furnish));
        Scenes.Register("OutGame", () => Build<OutGameScene>(OutGameScene.Furnish));
        Scenes.Register("Battle", () => Build<BattleScene>(scene => scene.GameObject.Add<ThumbnailInstaller>()));
        Scenes.Register("Storyloom", () => Build<StoryloomScene>(scene => scene.GameObject.Add<ThumbnailInstaller>()));
    }

    /// <summary>The world's camera below, the UI's camera over it.</summary>
    static GameObject[] Build<T>(Action<T>? fill = null)
        where T : SceneBase, new()
    {
        var world = new GameObject("MainCamera") { Tag = "MainCamera" };
        world.Add<Camera>();
        world.Add<MainCamera>();
        world.Add<ParticleFxPlugin>();

        var ui = new GameObject("UICamera") { Tag = CameraUtil.UICAMERA_TAG };
        // Clears nothing and draws just the UI and dialog layers, so the world's picture stays
        // visible beneath.
        var camera = ui.Add<Camera>();
        (camera.Clear, camera.Layers, camera.Depth) = (ClearMode.Nothing, Layer.UI | Layer.Dialog, 1);
        ui.Add<ImageEffectManager>();
        ui.Add<ScreenShot>();

        var root = new GameObject(typeof(T).Name);
        var scene = root.Add<T>();
        // Set before the filler runs, so that the filler can already use the scene's camera.
        scene.UICamera = camera;
        fill?.Invoke(scene);
        return [world, ui, root];
    }

    static void With(this Component part, GameObject child) => child.SetParent(part.GameObject, false);
}
