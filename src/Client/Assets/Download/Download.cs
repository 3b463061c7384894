/*
 * Runs each web request as a routine and reports its outcome through callbacks, without writing to
 * disk. The overloads of DownFile differ only in what they hand back and how they wait; all of
 * them go through Fetch, which sends the request, waits until it is done and then takes either the
 * success or the error path. ErrorOf turns a failure into text, and the overloads compare that
 * text with NoConnection to recognise an unreachable server.
 */
using System.Collections;

/// <summary>Fetches single files into memory.</summary>
public class Download : Component
{
    const string NoConnection = "couldn't connect to host";

    static Download? instance;

    public static Download Instance
    {
        get
        {
            if (instance == null)
                instance = new SceneObject("Download").AddComponent<Download>();
            return instance;
        }
    }

    public void DownFile(string path, Action<WebRequest>? onDownFileFinished, Action<string>? onError) =>
        StartRoutine(Fetch(path, null, onDownFileFinished, onError));

    /// <summary>Hands over the bytes; none when the server can't be reached. Any other error is only logged.</summary>
    public void DownFile(string path, Action<byte[]>? onDownFileFinished) =>
        StartRoutine(
            Fetch(
                path,
                null,
                r => onDownFileFinished?.Invoke(r.Bytes),
                error =>
                {
                    // An empty array therefore stands for no connection, while after an answer
                    // such as 404 the callback isn't called at all.
                    if (error == NoConnection)
                        onDownFileFinished?.Invoke([]);
                    else
                        LogHub.Error(error);
                }
            )
        );

    /// <summary>Looks for the end in every fixed step, and hands the parameter on.</summary>
    public void DownFile(string path, object? finishedParam, Action<WebRequest, object?>? onDownFileFinished, Action<string>? onError) =>
        StartRoutine(
            Fetch(
                path,
                Wait.FixedStep,
                r => onDownFileFinished?.Invoke(r, finishedParam),
                error =>
                {
                    // The error text doesn't name the address, so it is logged here; the caller
                    // still gets the error.
                    if (error == NoConnection)
                        LogHub.Info(path);
                    onError?.Invoke(error);
                }
            )
        );

    static IEnumerator Fetch(string path, Wait? step, Action<WebRequest>? onFinished, Action<string>? onError)
    {
        var request = new WebRequest(path).Send();
        while (!request.IsDone)
            yield return step;
        // Finished only means that an answer came, even a 404, so the status has to be below 400
        // as well.
        if (request.State == WebState.Finished && request.StatusCode < 400)
            onFinished?.Invoke(request);
        else
            onError?.Invoke(ErrorOf(request));
    }

    /// <summary>
    /// Fetch gets here with Finished only for a status of 400 or more. Refused connections and
    /// unresolved host names share one text with the connection time-out; anything else gives the
    /// exception's message or, without one, the state's name.
    /// </summary>
    static string ErrorOf(WebRequest request) =>
        request.State switch
        {
            WebState.Finished => $"HTTP/1.1 {request.StatusCode}",
            WebState.ConnectionTimedOut => NoConnection,
            _ when request.Error is HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError } => NoConnection,
            _ when request.Error is HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } => NoConnection,
            _ => request.Error?.Message ?? request.State.ToString(),
        };
}
