using System.Collections;

namespace Orvane;

/// <summary>Names the engine scene of a scene class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SceneManifest(string sceneName) : Attribute
{
    public string SceneName { get; } = sceneName;
}

/// <summary>Where to go: a scene class and its engine scene.</summary>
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
