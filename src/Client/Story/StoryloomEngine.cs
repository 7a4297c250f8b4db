using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Storyloom;

/// <summary>One run of one script: its program, machine, variables and stage, from the start to the caller's callback.</summary>
public sealed class StoryloomEngine : IDisposable
{
    [Inject]
    DialogManager dialogManager = null!;

    readonly Programs programs = new();
    readonly bool initializeWithFadeOut;
    readonly SerialDisposable skipAnswer = new();
    Action? onEnd;
    bool isOpenSkipDialog;
    bool isUncovered;
    bool hasEnded;

    public StoryloomEngine(StoryloomEngineStarter starter, EpisodeLog log, StoryloomRoot root, bool initializeWithFadeOut)
    {
        (Starter, StoryloomRoot, this.initializeWithFadeOut) = (starter, root, initializeWithFadeOut);
        State = new State(programs, log);
        I = this;
    }

    /// <summary>The engine made last; none in a scene without stories.</summary>
    public static StoryloomEngine? I { get; private set; }

    /// <summary>For what exists only while a story does: its commands and the parts of its stage.</summary>
    public static StoryloomEngine Running => I ?? throw new InvalidOperationException("This scene has no story engine.");

    public StoryloomEngineStarter Starter { get; }
    public Variables Variables { get; } = new();
    public State State { get; }
    public StoryloomRoot StoryloomRoot { get; }
    public StoryloomArgument? Argument { get; set; }

    public GraphicManager GraphicManager => StoryloomRoot.GraphicManager;
    public UIManager UIManager => StoryloomRoot.UIManager;
    public CameraManager CameraManager => StoryloomRoot.CameraManager;
    public AssetManager AssetManager => StoryloomRoot.AssetManager;

    public bool InBattle => Argument?.InBattle ?? false;
    public bool IsTutorial => TutorialProgress.IsTutorial();

    /// <summary>The script is over, or the scene has gone with the stage. The rewards may still be on the screen.</summary>
    public bool HasEnded => hasEnded || !StoryloomRoot.IsAlive();

    /// <summary>Compiles the files into one program and runs it from the next tick on. A missing file has no text.</summary>
    public void Start(IEnumerable<(string Name, TextAsset? Text)> files)
    {
        if (HasEnded)
            return;
        try
        {
            var loader = new EpisodeScriptLoader(programs, Variables, new Commands(State, Variables));
            foreach (var (name, text) in files)
                loader.LoadScript(text, name);
            ShowStage();
        }
        catch (Exception error)
        {
            Fail(programs.Place, error);
        }
    }

    void ShowStage()
    {
        Clear();
        StoryloomRoot.GameObject.SetActive(true);
        if (initializeWithFadeOut)
            UIManager.FadeManager.SetFadeOut();
        else
            UIManager.FadeManager.SetFadeIn();
        State.Loaded = true;
        if (!InBattle && PlayerSetting.I.DramaSetting.AutoMessage)
            State.EnableAutoTap();
        State.Start();
    }

    public void Clear()
    {
        if (!InBattle)
            MediaManager.I.StopBGM();
        GraphicManager.Clear();
        UIManager.Clear();
        CameraManager.Clear();
        AssetManager.Clear(InBattle);
        Tweens.KillAll();
    }

    public void Tick()
    {
        if (!State.Started || HasEnded)
            return;
        try
        {
            State.Update(Time.Delta, onEnd ??= OnEnd);
        }
        catch (Exception error)
        {
            Fail(State.Place, error);
        }
        // A script that loads nothing must not play behind the loading screen.
        if (State.Lock)
            return;
        HideLoadingScreen();
        if (isUncovered || HasEnded)
            return;
        isUncovered = true;
        Argument?.Uncover?.Invoke();
    }

    /// <summary>Logs a fault of the script and ends the scene the normal way: whoever opened it waits for that.</summary>
    void Fail(ScriptPlace place, Exception error)
    {
        Log.Error($"<color=red>(✖) </color>{place}", error);
        OnEnd();
    }

    /// <summary>The loading view stays up after the change of view, until the script has loaded its assets.</summary>
    static LoadingViewAbstract? LoadingScreen => LoadingViewManager.I.DummyView.Alive() is { IsHiding: false } view ? view : null;

    public static void HideLoadingScreen() => LoadingScreen?.Hide(LoadingViewManager.I.DeleteDummyView);

    public void OnEnd()
    {
        if (HasEnded)
            return;
        hasEnded = true;
        if (State.Started && !InBattle)
        {
            PlayerSetting.I.DramaSetting.AutoMessage = State.ChosenAutoTap;
            PlayerSetting.I.DramaSetting.Save();
        }
        State.Loaded = State.Started = State.SpeedUp = false;
        TimeUtil.ResetTimeScale();
        HideLoadingScreen();
        Argument?.SeenCallback?.Invoke();
        if (Argument?.Rewards is { Count: > 0 } rewards)
            UIManager.FadeManager.CloseCurtain(() => ShowRewards(rewards));
        else if (isUncovered && Argument?.Cover is { } cover)
            cover(End);
        else
            End();
    }

    void ShowRewards(List<Model.Api.Reward> rewards)
    {
        // Abandoned while the curtain closed.
        if (Argument == null)
            return;
        dialogManager.OpenDialog<FirstClearDialog, FirstClearDialog.Argument>(
            new()
            {
                rewards = rewards,
                isDrama = true,
                isPaid = Argument.IsPaid,
                onSubmit = End,
            }
        );
    }

    /// <summary>Stops without rewards and callback, because something else takes the screen.</summary>
    public void Abandon()
    {
        (hasEnded, State.Started, Argument) = (true, false, null);
        skipAnswer.Dispose();
        TimeUtil.ResetTimeScale();
    }

    void End()
    {
        try
        {
            Argument?.FinishCallback?.Invoke();
        }
        finally
        {
            StoryloomRoot.Alive()?.GameObject.DestroyNow();
        }
    }

    /// <summary>Opens the skip dialog; when it is open, closes it and resumes.</summary>
    public void OpenSkipDialog()
    {
        if (IsTutorial || !State.Started || LoadingScreen != null)
            return;
        if (isOpenSkipDialog)
        {
            Resume();
            dialogManager.CloseAll();
            return;
        }
        isOpenSkipDialog = State.Pause = true;
        skipAnswer.Disposable = dialogManager
            .OpenDialogAsObservable<StoryloomSkipDialog, Unit, bool>(Unit.Default)
            .Subscribe(skips =>
            {
                if (skips)
                    Leave();
                else
                    skipAnswer.Disposable = Observable.NextFrame().Subscribe(_ => Resume());
            });
    }

    /// <summary>Goes to the end with an empty stage: what a reset spares goes too, since the curtain has yet to close.</summary>
    void Leave()
    {
        Clear();
        UIManager.GetInChildren<StoryloomSelector>()?.GameObject.Destroy();
        UIManager.ItemWindow.Off();
        UIManager.FilmNoise.SetActive(false);
        GraphicManager.FadeLayer.GameObject.SetActive(false);
        State.ForcedTermination = true;
    }

    /// <summary>A choice that is still open keeps the script paused.</summary>
    void Resume()
    {
        skipAnswer.Disposable = null;
        isOpenSkipDialog = false;
        State.Pause = UIManager.GetInChildren<StoryloomSelector>() != null;
    }

    public void Dispose()
    {
        skipAnswer.Dispose();
        if (I == this)
            I = null;
    }
}
