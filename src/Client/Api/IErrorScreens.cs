using R3;

namespace Orvane.Manager;

/// <summary>What failed when the connection was lost.</summary>
public enum ErrorType
{
    ApiRequest,
    Download,
}

/// <summary>The screens of the error manager, which knows none itself.</summary>
public interface IErrorScreens
{
    /// <summary>Shows a message, and completes once it has closed.</summary>
    Observable<bool> Tell(string title, string message);

    /// <summary>True when the player wants to try again; completes without an answer when the question is taken away.</summary>
    Observable<bool> AskRetry(ErrorType errorType);

    /// <summary>From any moment of a change of screen. The callback runs when the title is uncovered.</summary>
    void ReturnToTitle(Action? callback);
}
