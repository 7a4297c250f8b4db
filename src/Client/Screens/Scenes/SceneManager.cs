using System.Collections;

namespace Orvane.Manager;

/// <summary>Starts the first scene and makes every later change of scene, on behalf of the view manager.</summary>
public sealed class SceneManager : IInitializable
{
    SceneLoad? preloadScene;
    SceneBase? currentScene;

    /// <summary>A scene load is under way.</summary>
    public bool IsProcessing { get; private set; }

    /// <summary>The root component of the active engine scene; the last of its root objects that has one wins.</summary>
    public SceneBase? CurrentScene
    {
        get
        {
            if (!currentScene.IsAlive())
            {
                currentScene = null;
                foreach (var root in Scenes.Active.Objects)
                    currentScene = root.GetInChildren<SceneBase>(true) ?? currentScene;
            }
            return currentScene;
        }
        set => currentScene = value;
    }

    public void Initialize()
    {
        if (Scenes.Find<SceneBase>() is { } scene)
            Tasks.Run(StartFirst(scene));
    }

    static IEnumerator StartFirst(SceneBase scene)
    {
        using var loading = LoadingViewManager.I.Show(LoadingType.Fade);
        yield return scene.Initialize(new SceneInfo(scene.GetType()));
        loading.SetOnHiddenCallback(scene.SceneStart);
    }

    /// <summary>Returns false and does nothing for the current scene, and while another load runs.</summary>
    public bool ChangeScene(SceneInfo sceneInfo)
    {
        if (CurrentScene is not { } scene || scene.GetType() == sceneInfo.SceneType || IsProcessing)
            return false;
        Tasks.Run(LoadScene(scene, sceneInfo));
        return true;
    }

    IEnumerator LoadScene(SceneBase old, SceneInfo sceneInfo)
    {
        old.OnSceneFinished();
        old.ClearDisposables();
        IsProcessing = true;
        SceneBase? scene;
        try
        {
            var load = preloadScene;
            preloadScene = null;
            // A preload that a cancelled change left behind belongs to another scene.
            if (load != null && load.SceneName != sceneInfo.SceneName)
            {
                load.Discard();
                load = null;
            }
            load ??= Scenes.Load(sceneInfo.SceneName);
            load.AllowActivation = true;
            yield return load;
            CurrentScene = null;
            yield return Wait.Until(() => Scenes.Active.Name == sceneInfo.SceneName && Scenes.Active.IsLoaded);
            // Templates hold their pictures: the menus' halls would stay in memory during a battle.
            Templates.Forget();
            Context.Project.TryResolve<SpriteLoader>()?.ForgetScene();
            yield return UnloadUnused();
        }
        finally
        {
            IsProcessing = false;
        }
        scene = CurrentScene;
        if (scene == null)
            yield break;
        yield return scene.Initialize(sceneInfo);
        // Another change may have replaced it while it prepared.
        if (scene.IsAlive() && scene == CurrentScene)
            scene.SceneStart();
    }

    /// <summary>Runs a full garbage collection. Call it only under an overlay: it stalls the frame.</summary>
    public static IEnumerator UnloadUnused()
    {
        Garbage.CollectAll();
        yield return null;
    }

    /// <summary>Loads a scene in the background without activating it.</summary>
    public IEnumerator PreLoadScene(string sceneName)
    {
        if (Scenes.Active.Name != sceneName && preloadScene?.SceneName != sceneName)
        {
            preloadScene?.Discard();
            preloadScene = Scenes.Load(sceneName, allowActivation: false);
        }
        yield break;
    }
}
