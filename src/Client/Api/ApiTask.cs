using Orvane.Model.Api;

namespace Orvane.Network;

/// <summary>One request of a batch, with the answer of its latest attempt.</summary>
public sealed class ApiTask(ApiRequest request)
{
    bool isBroken;

    public ApiRequest Request => request;
    public ApiResponse? Response { get; private set; }
    public Error? ErrorResponce => Response?.Error;

    /// <summary>Starts an attempt; answers to earlier ones are ignored. A request that can't be built ends at once as an unknown error.</summary>
    public void StartTask(Action<ApiTask> onCompleted)
    {
        try
        {
            request.Prepare(response =>
            {
                Response = new ApiResponse(response);
                onCompleted(this);
            });
            request.Send();
        }
        catch (Exception error)
        {
            Log.Error(request.Path, error);
            MarkBroken();
            onCompleted(this);
        }
    }

    /// <summary>The request can't be written or its answer can't be read: the result is an unknown error.</summary>
    public void MarkBroken() => isBroken = true;

    public ApiResult GetResult()
    {
        if (isBroken)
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
