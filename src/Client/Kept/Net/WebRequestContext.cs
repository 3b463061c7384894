namespace Orvex.Net;

/// <summary>How far a web request has come. It never goes back.</summary>
public enum WebRequestStatus
{
    Init = 1,
    WaitResponse = 2,

    /// <summary>The headers have arrived.</summary>
    Response = 3,

    /// <summary>The body lies in <see cref="WebRequestContext.ResponseData"/>.</summary>
    Finished = 4,
    StopResponse = 5,
    Error = 6,
}

/// <summary>What to ask for.</summary>
public sealed class WebRequestData
{
    public string URL { get; set; } = "";

    public string Method { get; set; } = "GET";

    /// <summary>Milliseconds for the whole request.</summary>
    public int Timeout { get; set; } = 10_000;

    public Dictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }
}

/// <summary>What the headers of an answer say.</summary>
/// <param name="ContentLength">The announced length of the body, or 0.</param>
public sealed record WebResponse(int StatusCode, long ContentLength);

public sealed record WebResponseData(byte[] Bytes);

/// <summary>One web request and how far it has come. To be used on the main thread.</summary>
public sealed class WebRequestContext(WebRequestData requestData)
{
    internal WebRequest? Request { get; set; }

    public WebRequestData RequestData => requestData;

    public WebRequestStatus Status { get; private set; } = WebRequestStatus.Init;

    public WebResponse? Response { get; internal set; }

    public WebResponseData? ResponseData { get; internal set; }

    /// <summary>Why the request has failed.</summary>
    public string ErrorText { get; internal set; } = "";

    /// <summary>Called on the main thread whenever the status changes.</summary>
    public Action<WebRequestContext>? OnStatusChange { get; set; }

    internal void Advance(WebRequestStatus status)
    {
        if (status <= Status || Status >= WebRequestStatus.Finished)
            return;
        Status = status;
        EventHelper.Instance.Do(OnStatusChange, this);
    }
}
