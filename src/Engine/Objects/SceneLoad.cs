using System.Collections;

namespace Engine;

/// <summary>A scene on its way. Yield it in a task to wait until it is there.</summary>
public sealed class SceneLoad(string name) : IEnumerator
{
    Scene? scene;
    GameObject[] roots = [];

    public string SceneName { get; } = name;

    /// <summary>While false the scene is built and held back.</summary>
    public bool AllowActivation { get; set; }

    public bool IsDone { get; private set; }

    bool isDiscarded;

    internal IEnumerator Steps()
    {
        yield return null;
        Build();
        yield return Wait.Until(() => AllowActivation || isDiscarded);
        if (!isDiscarded)
            Activate();
    }

    /// <summary>Gives up a scene that is still held back.</summary>
    public void Discard() => isDiscarded = true;

    internal void Build() => roots = Scenes.Build(SceneName);

    /// <summary>The order that components rely on: the old objects' last hooks, the new contexts, injection, creation, the loaded event, services.</summary>
    internal void Activate()
    {
        scene = new Scene(SceneName);
        Scenes.Switch(scene);
        scene.Context = Context.InstallScene(roots);
        foreach (var root in roots)
            scene.Context.Inject(root);
        foreach (var root in roots)
            scene.Add(root);
        Scenes.TellLoaded(scene);
        scene.Context.StartServices();
        IsDone = true;
    }

    bool IEnumerator.MoveNext() => !IsDone;

    object? IEnumerator.Current => null;

    void IEnumerator.Reset() { }
}
