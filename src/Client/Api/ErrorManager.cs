using System.Collections;
using Orvane.Model.Api;
using Orvane.Title;
using R3;

namespace Orvane.Manager;

/// <summary>Handles outside failures: a fatal error returns to the title, a lost connection asks whether to retry.</summary>
public static class ErrorManager
{
    static Action? fatalErrorRecoverdCallback;
    static AsyncHandler<bool>? networkRetryHandler;

    static IErrorScreens Screens => Context.Project.Resolve<IErrorScreens>();

    /// <summary>From the first fatal error until the return to the title begins. No request is sent meanwhile.</summary>
    public static bool ErrorOccurred { get; set; }

    /// <summary>Raised on a fatal error. The request queue and the loaders subscribe to cancel their work.</summary>
    public static event Action? Aborting;

    /// <summary>Resets the static state: at start-up, and when a test starts the client again.</summary>
    internal static void Initialize() =>
        (ErrorOccurred, fatalErrorRecoverdCallback, networkRetryHandler, Aborting) = (false, null, null, null);

    /// <summary>Stops all traffic, tells the player (unless there is no message), and goes back to the title.</summary>
    public static void FatalError(string? message, string? title = null, Action? callback = null)
    {
        fatalErrorRecoverdCallback += callback;
        if (ErrorOccurred)
            return;
        ErrorOccurred = true;
        Aborting?.Invoke();
        if (message == null)
        {
            EscapeFatalError();
            return;
        }
        Screens.Tell(title ?? "エラー", message).DelayFrame(1).Subscribe(_ => { }, _ => EscapeFatalError());
    }

    /// <summary>For a refused request that the game can't continue without.</summary>
    public static void FatalApiError(Error? error) => FatalError(ApiErrorText(error));

    /// <summary>The generic message for a refused request.</summary>
    public static string ApiErrorText(Error? error) => $"エラーが発生しました。\nエラーコード：{error?.Code}";

    /// <summary>A change of screen waits here: screens send requests as they come and go, and none may be sent during a fatal error.</summary>
    public static IEnumerator UntilResolved()
    {
        while (ErrorOccurred)
            yield return null;
    }

    public static void EscapeFatalError()
    {
        if (!ErrorOccurred)
            return;
        ErrorOccurred = false;
        var callbacks = fatalErrorRecoverdCallback;
        fatalErrorRecoverdCallback = null;
        TransitionToTitle(callbacks);
    }

    public static void TransitionToTitle(Action? callback) => Screens.ReturnToTitle(callback);

    /// <summary>All callers share one dialog and its answer while it is open.</summary>
    public static AsyncHandler<bool> AskNetworkRetry(ErrorType errorType)
    {
        if (networkRetryHandler is not { IsDone: false })
            networkRetryHandler = GetNetworkRetryHandler(errorType);
        return new AsyncHandler<bool>(networkRetryHandler);
    }

    static AsyncHandler<bool> GetNetworkRetryHandler(ErrorType errorType)
    {
        var handler = new AsyncHandler<bool>(out var answer);
        if (errorType == ErrorType.ApiRequest)
            CancelTutorialBackGroundDownload();
        Screens.AskRetry(errorType).Subscribe(answer, _ => answer(false));
        return handler;
    }

    public static void CancelTutorialBackGroundDownload()
    {
        if (TutorialBackGroundDownloader.IsDownload() && TutorialProgress.IsTutorial())
            TutorialBackGroundDownloader.Cancel();
    }
}
