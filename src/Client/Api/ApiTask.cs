using Orvane.Model.Api;

namespace Orvane.Network;

/// <summary>One request of a batch, with the answer of its latest attempt.</summary>
public sealed class ApiTask(ApiRequest request)
{
    public ApiRequest Request => request;
    public ApiResponse? Response { get; private set; }
    public Error? ErrorResponce => Response?.Error;

    /// <summary>Starts an attempt. Answers to earlier ones touch nothing.</summary>
    public void StartTask(Action<ApiTask> onCompleted)
    {
        request.Prepare(response =>
        {
            Response = new ApiResponse(response);
            onCompleted(this);
        });
        request.Send();
    }

    bool isUnreadable;

    /// <summary>A success whose content makes no sense counts as an unknown error.</summary>
    public void MarkUnreadable() => isUnreadable = true;

    public ApiResult GetResult()
    {
        if (isUnreadable)
            return ApiResult.FatalError;
        if (!request.IsFinished)
            return ApiResult.Unfinished;
        return Response switch
        {
            null => ApiResult.ConnectionError,
            { StatusCode: 200 } => ApiResult.Success,
            { StatusCode: 502 or 503 } => ApiResult.ServerBusy,
            { Error: not null } => ApiResult.CommonError,
            _ => ApiResult.FatalError,
        };
    }

    /// <summary>Forgets the answer, and the attempt that may still be under way.</summary>
    public void Reset()
    {
        request.Cancel();
        Response = null;
    }
}
