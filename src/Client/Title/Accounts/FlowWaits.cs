using Orvane.Manager;
using Orvane.Network;
using R3;

namespace Orvane.Title;

/// <summary>
/// The waits of the account flows. A fatal error cancels them, so that no flow goes on asking and sending on the way to the title.
/// </summary>
static class FlowWaits
{
    /// <summary>Opens the dialog and waits for its result.</summary>
    public static async Task<TReturn> Ask<TDialog, TArgument, TReturn>(this DialogManager dialogs, TArgument argument)
        where TDialog : DialogBase
    {
        var answer = new AsyncHandler<TReturn>();
        using var opening = dialogs
            .OpenDialogAsObservable<TDialog, TArgument, TReturn>(argument)
            .Subscribe(answer.Complete, _ => answer.Dispose());
        return await answer.UnlessAborted();
    }

    /// <summary>Tests the condition once a frame.</summary>
    public static async Task Until(Func<bool> condition)
    {
        var met = new AsyncHandler();
        using var watch = Observable.EveryUpdate().Where(_ => condition()).Subscribe(met.Complete);
        await met.UnlessAborted();
    }

    public static async Task<T> UnlessAborted<T>(this AsyncHandler<T> answer)
    {
        ErrorManager.Aborting += answer.Dispose;
        try
        {
            return await answer;
        }
        finally
        {
            ErrorManager.Aborting -= answer.Dispose;
        }
    }

    /// <summary>Waits for the reply to a single request. Null when the server has refused it.</summary>
    public static async Task<ApiResponse?> Reply(this ApiTaskListener request)
    {
        var reply = new AsyncHandler<ApiResponse?>();
        _ = request
            .OnSuccess(responses => reply.Complete(responses[0]))
            .OnApplicationError(_ => reply.Complete(null))
            .OnAborted(reply.Dispose);
        return await reply;
    }
}
