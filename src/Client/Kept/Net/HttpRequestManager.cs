namespace Orvex.Net;

/// <summary>Sends web requests and tells how far they have come.</summary>
public static class HttpRequestManager
{
    /// <summary>Starts the request. Its context changes on the main thread, in later frames.</summary>
    public static void Request(WebRequestContext context)
    {
        var data = context.RequestData;
        var request = new WebRequest(data.URL, data.Method)
        {
            Body = data.Body,
            Limit = data.Timeout / 1000f,
            OnProgress = (answer, _, _) => HeadersArrived(context, answer),
            OnAnswer = answer => End(context, answer),
        };
        foreach (var (name, value) in data.Headers)
            request.Headers[name] = value;
        context.Request = request;
        context.Advance(WebRequestStatus.WaitResponse);
        request.Send();
    }

    /// <summary>Breaks the request off.</summary>
    public static void StopResponse(WebRequestContext context)
    {
        context.Request?.Abort();
        context.Advance(WebRequestStatus.StopResponse);
    }

    static void HeadersArrived(WebRequestContext context, WebRequest answer)
    {
        context.Response = new WebResponse(answer.StatusCode, answer.AnnouncedLength);
        context.Advance(WebRequestStatus.Response);
    }

    static void End(WebRequestContext context, WebRequest answer)
    {
        if (answer.State == WebState.Finished)
        {
            HeadersArrived(context, answer);
            context.ResponseData = new WebResponseData(answer.Bytes);
            context.Advance(WebRequestStatus.Finished);
            return;
        }
        context.ErrorText = answer.State == WebState.Error ? answer.Error!.Message : "连接超时！";
        context.Advance(WebRequestStatus.Error);
    }
}
