using System.Collections;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using Waits = Engine.Wait;

namespace Orvane.Tutorial;

/// <summary>
/// The script of one guided screen. Its pane adds it when it prepares, fills in what to point at, and starts it when it starts itself.
/// The script removes itself and its overlay at its end, or when the pane is left.
/// </summary>
/// <typeparam name="T">What the script tells its pane at the end.</typeparam>
public abstract class TutorialSequenceBase<T> : Component
{
    const string TUTORIAL_VIEW_PREFAB_PATH = TutorialView.PATH;

    [Inject]
    protected TutorialManager tutorialManager = null!;

    [Inject]
    protected DialogManager dialogManager = null!;

    Action<T>? onEnd;

    protected TutorialView view { get; private set; } = null!;
    protected Footer footer { get; private set; } = null!;

    /// <summary>The styles whose portraits are shown; the overlay addresses them by their index here.</summary>
    protected virtual int[] StyleIds => [];

    /// <summary>Goes to the pane when Sequence has returned.</summary>
    protected T Result { get; set; } = default!;

    /// <summary>Runs after SetUp.</summary>
    protected abstract IEnumerator Sequence();

    /// <summary>From here on the mask takes every touch.</summary>
    public void Initialize(Footer footer)
    {
        this.footer = footer;
        view = GameObject.Instantiate(ResourceManager.I.LoadAsset<GameObject>(TUTORIAL_VIEW_PREFAB_PATH)!).Need<TutorialView>();
        view.Initialize(StyleIds);
    }

    public void StartSequence(Action<T>? onEnd)
    {
        this.onEnd = onEnd;
        StartTask(UpdateSequence());
    }

    IEnumerator UpdateSequence()
    {
        yield return Waits.Until(IsReady);
        yield return SetUp();
        yield return Sequence();
        onEnd?.Invoke(Result);
        End();
    }

    public bool IsReady() => view.IsAlive() && view.IsReady;

    void End()
    {
        view.Alive()?.GameObject.Destroy();
        if (this.IsAlive())
            this.Destroy();
    }

    protected override void OnDisabled() => End();

    protected virtual IEnumerator SetUp()
    {
        yield return Wait(0.5f);
        view.SetMask(true);
        view.SetActiveMessage(false);
        view.SetFloatingBox(false);
        yield return null;
    }

    /// <summary>Until the line is typed and the portraits stand still.</summary>
    protected IEnumerator Wait()
    {
        yield return Waits.While(() => view.Wait);
        yield return null;
    }

    protected static IEnumerator Wait(float time)
    {
        yield return Waits.Seconds(time);
        yield return null;
    }

    protected IEnumerator InputWait()
    {
        yield return Waits.Until(() => view.Touch);
        yield return null;
    }

    protected IEnumerator InputMessageWait()
    {
        yield return Wait();
        yield return InputWait();
    }

    /// <summary>Shows the screen unshaded for a second, or until it is touched.</summary>
    protected IEnumerator FadeInAndOut()
    {
        view.SetMask(false);
        double end = Time.Now + 1;
        yield return Waits.Until(() => Time.Now >= end || view.IsTouchedEarly);
        view.SetMask(true);
        yield return null;
    }

    /// <summary>Lines in the message window, each until a tap.</summary>
    protected IEnumerator Say(TutorialSpeaker speaker, params string[] lines)
    {
        foreach (string line in lines)
        {
            view.SetMessage(speaker.Name, line);
            yield return InputMessageWait();
        }
    }

    /// <summary>A line in the floating box, until a tap.</summary>
    protected IEnumerator Remark(TutorialSpeaker speaker, string line, bool isUp = false)
    {
        view.SetFloatingMessage(speaker.StyleId, speaker.Name, line, isUp);
        yield return InputMessageWait();
    }

    /// <summary>Offers a copy made by CreateButton until it is pressed.</summary>
    protected IEnumerator Press(int idx, Action? onPress = null) => Pressed(action => view.EnableButton(idx, action), onPress);

    /// <summary>Offers a button of the dummy until it is pressed.</summary>
    protected IEnumerator Press(StandardButton button, Action? onPress = null) =>
        Pressed(action => view.AddAction(button, action), onPress);

    /// <summary>Offers a copy of the control, which is hidden meanwhile, until the copy is pressed.</summary>
    protected IEnumerator PressInPlaceOf(GameObject source, Action? onPress = null)
    {
        int idx = view.CreateButton(source);
        // Hidden by a group: a control that is switched off would leave its row, and the copy would follow its neighbours.
        var group = source.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        yield return Press(idx, onPress);
        group.Alpha = 1;
    }

    IEnumerator Pressed(Action<Action> offer, Action? onPress)
    {
        yield return Waits.ForCallback(done =>
            offer(() =>
            {
                view.SetActiveArrow(false);
                onPress?.Invoke();
                done();
            })
        );
        yield return Wait();
    }

    protected void DestroyDummy() => view.DummyObject!.Destroy();

    protected void OpenHelpDialog(int id, Action close)
    {
        var help = ScreenInHelpContainer.Get(id)!;
        var argument = new HelpDialogBase.Argument
        {
            title = help.title,
            helpIds = Tuple.Create(help.id, help.banners),
            onClose = close,
        };
        HelpDialogHelper.OpenHelpDialogBySize(dialogManager, argument, help.size);
        HelpDialogHelper.MarkSeen(help);
    }
}

/// <summary>A script that only tells its pane that it has ended.</summary>
public abstract class TutorialSequenceBase : TutorialSequenceBase<bool>
{
    protected TutorialSequenceBase() => Result = true;
}
