using System.Collections;
using Orvane.Model.Api;
using Orvane.Network.Auth;

namespace Orvane.Network;

/// <summary>A batch: its requests are sent in parallel, and the first failure fails it.</summary>
public sealed class ApiTasks(ApiRequest[] requests)
{
    int attempt,
        finished;
    ApiTask? signing;

    public IReadOnlyList<ApiTask> TaskList { get; } = [.. requests.Select(request => new ApiTask(request))];
    public ApiTask? FailedTask { get; private set; }
    public bool IsDone { get; private set; }
    public bool IsSuccess => IsDone && FailedTask == null;

    /// <summary>One run: signs up and in where that is due, then sends everything at once.</summary>
    public IEnumerator ProcessTasks()
    {
        int mine = ++attempt;
        (finished, IsDone) = (0, false);
        if (!GameDefine.Environment.skipAuth)
        {
            if (Authentication.MustSignup)
                yield return Signup();
            if (FailedTask == null && Authentication.MustSignin)
                yield return Signin();
        }
        if (FailedTask == null)
        {
            foreach (var task in TaskList)
                task.StartTask(ended => OnEnded(ended, mine));
            while (finished < TaskList.Count && FailedTask == null)
                yield return null;
        }
        IsDone = true;
    }

    void OnEnded(ApiTask task, int of)
    {
        if (of != attempt)
            return;
        finished++;
        if (FailedTask == null && task.GetResult() != ApiResult.Success)
            FailedTask = task;
    }

    IEnumerator Signup()
    {
        var request = new SignupRequest();
        yield return Sign(request);
        if (FailedTask == null)
            Authentication.SetDeviceId(request.HeaderDeviceId);
    }

    IEnumerator Signin()
    {
        var request = new SigninRequest();
        yield return Sign(request);
        if (FailedTask != null)
            yield break;
        if (request.Reply(signing!.Response!) is { Token: { Length: > 0 } } response)
        {
            response.SaveToDataStore();
            Outside.Tell("push", "Signin");
        }
        else
        {
            signing.MarkBroken();
            FailedTask = signing;
        }
    }

    IEnumerator Sign(ApiRequest request)
    {
        bool hasEnded = false;
        signing = new ApiTask(request);
        signing.StartTask(_ => hasEnded = true);
        while (!hasEnded)
            yield return null;
        if (signing.GetResult() != ApiResult.Success)
            FailedTask = signing;
    }

    /// <summary>Ready for another run; every request keeps its id.</summary>
    public void Reset()
    {
        attempt++;
        (FailedTask, IsDone) = (null, false);
        signing?.Reset();
        foreach (var task in TaskList)
            task.Reset();
    }

    public void Dispose()
    {
        Reset();
        foreach (var task in TaskList)
            task.Request.Dispose();
    }
}
