using Orvane.Manager;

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
        var story = NewEngine(argument);
        if (BundleOf(filename, story.InBattle) is not { } bundle || !AssetBundleManager.I.Offers(bundle))
        {
            // The caller is notified of the end after this call, as it does for any other story.
            MainThread.Post(() => story.Start([(filename, null)]));
            return;
        }
        AssetBundleManager
            .I.MultiLoadAsync([bundle, StoryloomConstant.SUBROUTINE_BUNDLE])
            .OnCompleted(handles =>
            {
                var (script, subroutines) = (handles[0], handles[1]);
                story.Start([
                    (filename, script.Get<TextAsset>(filename)),
                    .. StoryloomConstant.SubroutineFiles.Select(name => (name, subroutines.Get<TextAsset>(name))),
                ]);
                script.Release();
                subroutines.Release();
            });
    }

    internal StoryloomEngine NewEngine(StoryloomArgument? argument)
    {
        engine?.OnEnd();
        engine?.Dispose();
        engine = context.Make<StoryloomEngine>(this, log, StoryloomRoot.Create(context), installer.InitializeWithFadeOut);
        engine.Argument = argument;
        engine.State.AutoTap = argument?.IsAuto ?? false;
        return engine;
    }

    static string? BundleOf(string filename, bool inBattle) =>
        filename.Split('-') is not [var first, var second, ..] ? null
        : inBattle ? $"battleeventscript/{first}"
        : $"episodescript/{first}/{second}";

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
