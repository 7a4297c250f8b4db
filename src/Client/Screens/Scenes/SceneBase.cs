using System.Collections;
using Orvane.Manager;

namespace Orvane;

/// <summary>Names the engine scene of a scene class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneManifest(string sceneName) : Attribute
{
    public string SceneName { get; } = sceneName;
}

/// <summary>The target of a scene change: a scene class and its engine scene.</summary>
public sealed class SceneInfo(Type sceneType)
{
    public Type SceneType { get; } = sceneType;
    public string SceneName { get; } = sceneType.GetAttribute<SceneManifest>()?.SceneName ?? Scenes.Active.Name;
}

/// <summary>The root of an engine scene: its camera, header and footer, and the views below it.</summary>
public abstract class SceneBase : Component
{
    [Serialized]
    Camera uiCamera = null!;

    [Serialized]
    Header? header;

    [Serialized]
    Footer? footer;
    readonly List<IDisposable> disposables = [];

    public Camera UICamera
    {
        get => uiCamera;
        set => uiCamera = value;
    }
    public Header? Header
    {
        get => header;
        set => header = value;
    }
    public Footer? Footer
    {
        get => footer;
        set => footer = value;
    }

    /// <summary>Inactive ones too, in the order of the hierarchy.</summary>
    public List<ViewBase> Views => AllInChildren<ViewBase>(true);

    /// <summary>Registers an engine scene for every class with a <see cref="SceneManifest"/>.</summary>
    public static void RegisterAll()
    {
        foreach (var type in TypeExtensions.TypesWith<SceneManifest>())
            Scenes.Register(type.GetAttribute<SceneManifest>()!.SceneName, () => Build(type));
    }

    /// <summary>The root objects of a scene: the world's camera, the UI's camera above it, and the scene's own object.</summary>
    static GameObject[] Build(Type type)
    {
        var world = new GameObject("MainCamera") { Tag = "MainCamera" };
        world.Add<Camera>();
        world.Add<MainCamera>();
        world.Add<ParticleFxPlugin>();

        var ui = new GameObject("UICamera") { Tag = CameraUtil.UICAMERA_TAG };
        var camera = ui.Add<Camera>();
        (camera.Clear, camera.Layers, camera.Depth) = (ClearMode.Nothing, Layer.UI | Layer.Dialog, 1);
        ui.Add<ImageEffectManager>();
        ui.Add<ScreenShot>();
        UI.TouchEffect.AddTo(camera);

        var scene = (SceneBase)new GameObject(type.Name).Add(type);
        scene.UICamera = camera;
        scene.Furnish(world);
        // A scene may have put the camera on a rig of its own.
        return world.Parent == null ? [world, ui, scene.GameObject] : [ui, scene.GameObject];
    }

    /// <summary>Adds installers, bars and permanent views. Runs while the scene is still inactive, before injection.</summary>
    protected virtual void Furnish(GameObject mainCamera) { }

    protected virtual void ScenePrepare() { }

    public virtual void SceneStart() { }

    /// <summary>The scene starts once this holds.</summary>
    public virtual bool SceneStartDelegate() => true;

    public virtual void OnSceneFinished() { }

    public IEnumerator Initialize(SceneInfo sceneInfo)
    {
        ScenePrepare();
        while (this.IsAlive() && !SceneStartDelegate())
            yield return null;
    }

    public void AddDisposable(IDisposable disposable) => disposables.Add(disposable);

    public void ClearDisposables()
    {
        foreach (var disposable in disposables.ToArray())
            disposable.Dispose();
        disposables.Clear();
    }

    /// <summary>No view shows before the view manager starts one.</summary>
    protected override void OnCreated()
    {
        foreach (var view in Views)
            view.GameObject.SetActive(false);
    }

    protected override void OnDestroyed() => ClearDisposables();
}
