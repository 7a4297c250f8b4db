/*
 * Sends batches of API requests to the server one at a time and reports each outcome to its
 * listener. Connect queues a batch and, when the queue was empty, makes the overlay and starts
 * RunQueue, which hands the head of the queue to RunBatch until none is left. RunBatch sends the
 * batch again after a renewed token, a redirect or a player's yes to a retry; otherwise it ends in
 * Succeed, Fail or a fatal error. Fatal errors go to ErrorManager, whose Aborting event comes back
 * to Abort, which empties the queue and stops the run.
 */
using System.Collections;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Manager;

/// <summary>
/// The one way to the game server. Works through batches one after another, and handles what no screen can:
/// lost connections, maintenance, updates, suspended accounts.
/// </summary>
public sealed class NetworkManager : IInitializable
{
    const string ABORTING = "中断処理中です";
    /// <summary>
    /// Counted for each batch: redirects 1 to 3 are followed, and a fourth fails the test 3 &lt; 3
    /// and ends in the unknown-error message.
    /// </summary>
    const int MOST_REDIRECTS = 3;

    sealed record TaskListInfo(ApiTaskListener Listener, ApiTasks Tasks);

    [Inject]
    Func<INetworkOverlay> makeOverlay = null!;

    /// <summary>
    /// The batch being sent stays at the head until it is finished, so an empty queue also means
    /// that nothing is running.
    /// </summary>
    readonly InsertableQueue<TaskListInfo> taskListInfoQueue = [];
    readonly TaskSlot runner = new();

    /// <summary>Made for each run of the queue.</summary>
    INetworkOverlay overlay = null!;
    /// <summary>
    /// True while Abort notifies the listeners. A Connect or a second Abort from one of their
    /// callbacks throws.
    /// </summary>
    bool isAborting;

    /// <summary>No request is under way or waits.</summary>
    public bool IsIdle => taskListInfoQueue.Count == 0;

    public void Initialize()
    {
        Http.ConnectTimeout = TimeSpan.FromSeconds(SystemDefine.HTTP_CONNECT_TIMEOUT);
        Http.RequestTimeout = TimeSpan.FromSeconds(SystemDefine.HTTP_REQUEST_TIMEOUT);
        // ErrorManager.Initialize sets Aborting to null, so it has to run before this; otherwise
        // the subscription is lost and fatal errors leave the queue running.
        ErrorManager.Aborting += Abort;
    }

    public ApiTaskListener Connect(ApiRequest request, bool showLoading = true) => Connect([request], showLoading);

    /// <summary>Queues the requests as one batch. Nothing completes before this returns.</summary>
    public ApiTaskListener Connect(ApiRequest[] requests, bool showLoading = true)
    {
        if (ErrorManager.ErrorOccurred || isAborting)
            throw new InvalidOperationException(ABORTING);
        var info = new TaskListInfo(new ApiTaskListener(), new ApiTasks(requests));
        // Read before Enqueue, which makes IsIdle false. Only the batch that finds the queue empty
        // makes an overlay and starts the runner; later ones join that run.
        bool isIdle = IsIdle;
        taskListInfoQueue.Enqueue(info);
        if (isIdle)
            overlay = makeOverlay();
        // A batch that joins a silent run can still bring up that run's overlay.
        if (showLoading)
            overlay.Show();
        if (isIdle)
            runner.Run(RunQueue());
        return info.Listener;
    }

    /// <summary>Aborts the running batch and all queued ones, and notifies their listeners.</summary>
    public void Abort()
    {
        if (isAborting)
            throw new InvalidOperationException(ABORTING);
        isAborting = true;
        // Copied before the queue is cleared, since the tasks and listeners are still needed
        // below, after the runner has stopped.
        var aborted = taskListInfoQueue.ToArray();
        taskListInfoQueue.Clear();
        runner.Stop();
        foreach (var info in aborted)
        {
            info.Tasks.Dispose();
            info.Listener.Aborted();
        }
        isAborting = false;
    }

    IEnumerator RunQueue()
    {
        // Held in a local, so that the end of this run disposes its own overlay even if the field
        // has been given a new one.
        using var loading = overlay;
        yield return loading.WaitForShown();
        // RunBatch must take its batch off the queue, by Leave or through Abort, or the same batch
        // would be sent again.
        while (taskListInfoQueue.Peek(0) is { } info)
            yield return RunBatch(info);
    }

    IEnumerator RunBatch(TaskListInfo info)
    {
        int redirects = 0;
        // Allows one renewal for each batch. A second NOT_AUTHENTICATED falls through to the
        // general error handling instead of looping.
        bool isTokenRenewed = false;
        while (true)
        {
            yield return info.Tasks.ProcessTasks();
            if (info.Tasks.IsSuccess)
            {
                Succeed(info);
                yield break;
            }
            var failed = info.Tasks.FailedTask!;
            var result = failed.GetResult();
            if (!isTokenRenewed && failed.ErrorResponce?.Code == ServerCode.NOT_AUTHENTICATED)
            {
                // Clocks may differ, so only the server knows when a token has expired.
                isTokenRenewed = true;
                Authentication.ClearToken();
                info.Tasks.Reset();
                continue;
            }
            // Tested after the token renewal but before all else, so a batch that suppresses
            // errors still gets a new token, but shows no dialog and follows no redirect.
            if (info.Listener.SuppressAllError)
            {
                Fail(info, failed);
                yield break;
            }
            if (result is ApiResult.Unfinished or ApiResult.ConnectionError)
            {
                var retry = ErrorManager.AskNetworkRetry(ErrorType.ApiRequest);
                yield return retry;
                if (!retry.Result)
                {
                    // Without a message this goes straight to the title. Leave isn't called,
                    // because the Aborting event makes Abort remove the batch.
                    ErrorManager.FatalError(null);
                    yield break;
                }
            }
            else if (
                result == ApiResult.CommonError
                && failed.ErrorResponce is { Code: ServerCode.REDIRECT } redirect
                && redirects < MOST_REDIRECTS
                && IsSafe(redirect.RedirectHost)
            )
            {
                redirects++;
                // Nothing in this class sets the address back, so it outlives this batch.
                GameDefine.OverrideGameServerUrl = redirect.RedirectHost.TrimEnd('/');
            }
            else
            {
                // For codes handled centrally the listener hears Aborted, by way of FatalError and
                // Abort, and not Failed.
                if (!HandledCentrally(result, failed.ErrorResponce))
                    Fail(info, failed);
                yield break;
            }
            // Reached after a yes to the retry or a followed redirect; the token branch resets the
            // tasks itself.
            info.Tasks.Reset();
        }
    }

    /// <summary>Redirects are followed only over HTTPS, where the pinned keys are checked.</summary>
    static bool IsSafe(string? host) => Uri.TryCreate(host, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;

    void Succeed(TaskListInfo info)
    {
        // The responses keep the order of the tasks. Only the first one sets the clock, and an
        // empty batch or a time of 0 leaves it alone.
        var responses = info.Tasks.TaskList.Select(task => task.Response!).ToArray();
        if (responses.Length > 0 && responses[0].GetServerTime() is > 0 and var time)
            TimeManager.Sync(time);
        // The batch is dequeued after its callbacks, so that requests they send join this run.
        info.Listener.Succeed(responses);
        Leave(info);
    }

    void Fail(TaskListInfo info, ApiTask failed)
    {
        info.Listener.Failed(failed.Request.Path, failed.ErrorResponce);
        Leave(info);
    }

    void Leave(TaskListInfo info)
    {
        taskListInfoQueue.Remove(info);
        info.Tasks.Dispose();
    }

    /// <summary>False for the codes that the caller handles.</summary>
    static bool HandledCentrally(ApiResult result, Error? error)
    {
        // These two results are decided without an error body; the others need one, as its code is
        // read.
        if (result == ApiResult.FatalError)
            ShowUnknownErrorAndReturnToTitle();
        else if (result == ApiResult.ServerBusy)
            ShowMaintenanceAndReturnToTitle();
        else
            switch (error!.Code)
            {
                case ServerCode.MAINTENANCE:
                    ShowMaintenanceAndReturnToTitle();
                    break;
                // Comes here when RunBatch didn't follow it, because three were already followed
                // or the host isn't an absolute HTTPS address.
                case ServerCode.REDIRECT:
                    ShowUnknownErrorAndReturnToTitle();
                    break;
                case ServerCode.UPDATE_APPLICATION:
                    ErrorManager.FatalError(
                        "アプリをバージョンアップする必要があります。\nストアからアプリのバージョンアップをしてください。\n(この後ストアが開きます。\nバージョンアップ出来ない場合は\nストアの画面を更新してください)",
                        "アプリ更新",
                        GameDefine.OpenStore
                    );
                    break;
                case ServerCode.UPDATE_DATA:
                    ErrorManager.FatalError("データの更新があります。\nタイトルに戻ります。", "データ更新");
                    break;
                case ServerCode.SUSPENDED:
                    ErrorManager.FatalError(
                        "ユーザー規約違反の事実を確認したため\nアカウントを停止させていただきました。\n万が一、お心当たりがない場合は\n大変お手数ではございますが\nタイトル画面下部【お問い合わせ】から\nカスタマーサポート宛までご連絡ください。",
                        "お知らせ"
                    );
                    break;
                case ServerCode.NOT_AUTHENTICATED:
                    Authentication.ClearToken();
                    Authentication.ClearTokenExpiration();
                    ErrorManager.FatalError("認証に失敗しました。\nタイトルに戻ります。", "認証エラー");
                    break;
                case ServerCode.NO_PLAYER:
                    ErrorManager.FatalError(
                        "プレイヤー情報が見つかりません。\nタイトル画面下部【お問い合わせ】から\nカスタマーサポート宛までご連絡ください。"
                    );
                    break;
                default:
                    return false;
            }
        return true;
    }

    public static void ShowMaintenanceAndReturnToTitle() =>
        ErrorManager.FatalError("現在メンテナンス中です。\nタイトル画面に戻ります。", "確認");

    public static void ShowUnknownErrorAndReturnToTitle() => ErrorManager.FatalError("不明なエラーが発生しました。\nタイトルに戻ります。");
}
