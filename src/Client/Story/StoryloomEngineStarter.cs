using Orvane.Manager;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane.Storyloom;

/// <summary>Loads and compiles a script by its name and starts it. Each further script gets an engine and a stage of its own.</summary>
public sealed class StoryloomEngineStarter(StoryloomMainInstaller installer, Context context) : IInitializable, ITickable, IDisposable
{
    readonly EpisodeLog log = new();
    StoryloomEngine? engine;

    /// <summary>Of the script that was started last.</summary>
    public string FileName { get; private set; } = installer.FileName;

    public void Initialize()
    {
        if (installer.IsLoadOnAwake)
            Start(FileName, null);
    }

    public void Tick() => engine?.Tick();

    /// <summary>A story that is still running ends first.</summary>
    /// <param name="filename">"a-b" lies in the bundle "episodescript/a/b"; in a battle, in "battleeventscript/a".</param>
    public void Start(string filename, StoryloomArgument? argument)
    {
        FileName = filename;
        engine?.OnEnd();
        engine?.Dispose();
        var story = engine = context.Make<StoryloomEngine>(this, log, StoryloomRoot.Create(context), installer.InitializeWithFadeOut);
        story.Argument = argument;
        story.State.AutoTap = argument?.IsAuto ?? false;
        string? bundle = filename.Split('-') is [var first, var second, ..]
            ? story.InBattle
                ? $"battleeventscript/{first}"
                : $"episodescript/{first}/{second}"
            : null;
        if (bundle == null || !AssetBundleManager.I.Offers(bundle))
            // The caller hears of the end after this call, as it does for any other story.
            MainThread.Post(() => CompileAndStart(story, filename, null, null));
        else
            AssetBundleManager
                .I.MultiLoadAsync([bundle, StoryloomConstant.SUBROUTINE_BUNDLE])
                .OnCompleted(handles =>
                {
                    CompileAndStart(story, filename, handles[0], handles[1]);
                    foreach (var handle in handles)
                        handle.Release();
                });
    }

    static void CompileAndStart(StoryloomEngine story, string filename, AssetHandle? script, AssetHandle? subroutines)
    {
        if (story.HasEnded)
            return;
        try
        {
            story.Loader.LoadScript(script?.Get<TextAsset>(filename), filename);
            foreach (string name in StoryloomConstant.SubroutineFiles)
                story.Loader.LoadScript(subroutines?.Get<TextAsset>(name), name);
            story.Start();
        }
        catch (Exception error)
        {
            story.Fail(story.Programs.Place, error);
        }
    }

    public void Dispose() => engine?.Dispose();
}

/// <summary>Lets a scene play stories. It stands on the scene's root object.</summary>
public sealed class StoryloomMainInstaller : Installer
{
    /// <summary>Stories begin behind a black sheet, which their script fades away.</summary>
    public bool InitializeWithFadeOut;

    /// <summary>Starts FileName with the scene.</summary>
    public bool IsLoadOnAwake;
    public string FileName = "demo-0";

    protected override void InstallBindings()
    {
        Bind.Instance(this);
        Bind.Single<StoryloomEngineStarter>();
    }

    public StoryloomEngineStarter GetStarter() => Bind.Context.Resolve<StoryloomEngineStarter>();
}
