using System.Collections;

namespace Orvane.Manager;

/// <summary>Keeps a loading overlay up until it is disposed.</summary>
public sealed class LoadingViewHandler(LoadingViewAbstract instance) : IDisposable
{
    LoadingViewAbstract? loadingView = instance;
    bool isDisposed;

    ~LoadingViewHandler() => Dispose();

    /// <summary>Ends when the screen is covered, or when the overlay is gone.</summary>
    public IEnumerator WaitForShown()
    {
        var view = Living();
        while (view is { IsShow: false } && view.IsAlive())
            yield return null;
    }

    /// <summary>Called once the overlay is destroyed; posted at once when it is destroyed already.</summary>
    public void SetOnHiddenCallback(Action callback)
    {
        var view = Living();
        if (view.IsAlive())
            view.OnHidden += callback;
        else
            MainThread.Post(callback);
    }

    LoadingViewAbstract? Living()
    {
        if (isDisposed)
            throw new ObjectDisposedException(null, "既にDisposeされたLoadingHandlerです。");
        return loadingView;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        loadingView = null;
        LoadingViewManager.Release(this);
        GC.SuppressFinalize(this);
    }

    public override string ToString() => "[LoadingViewHandler]";
}
