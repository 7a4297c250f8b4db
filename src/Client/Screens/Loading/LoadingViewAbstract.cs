namespace Orvane.Manager;

/// <summary>One kind of overlay: how it covers the screen and uncovers it again.</summary>
public abstract class LoadingViewAbstract : Component, IKeepsTweens
{
    enum State
    {
        Hidden,
        Showing,
        Show,
        Hiding,
    }

    State state;

    /// <summary>Raised once, after the overlay's object is destroyed.</summary>
    public event Action? OnHidden;

    public bool IsHidden => state == State.Hidden;
    public bool IsShowing => state == State.Showing;
    public bool IsShow => state == State.Show;
    public bool IsHiding => state == State.Hiding;

    protected abstract void InitLoadingView();

    /// <summary>Calls back once the screen is covered.</summary>
    protected abstract void ShowLoadingView(Action shownCallback);

    /// <summary>Calls back once the overlay has gone.</summary>
    protected abstract void HideLoadingView(Action hiddenCallback);

    public void Show()
    {
        state = State.Showing;
        InitLoadingView();
        ShowLoadingView(() =>
        {
            if (state == State.Showing)
                state = State.Show;
        });
    }

    public void Hide(Action callback)
    {
        state = State.Hiding;
        HideLoadingView(() =>
        {
            state = State.Hidden;
            callback();
        });
    }

    protected override void OnCreated() => GameObject.SetActive(false);

    protected override void OnDestroyed()
    {
        var told = OnHidden;
        OnHidden = null;
        if (told != null)
            MainThread.Post(told);
    }
}
