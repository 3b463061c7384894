using System.Net;

namespace Orvex.Engine;

/// <param name="Code">The web's status code: 200 when all is well, 404 when there is no such file, 0 without any answer.</param>
/// <param name="Error">Why it failed; null when it didn't.</param>
public sealed record FetchResult(int Code, byte[] Bytes, string? Error)
{
    /// <summary>The bytes as UTF-8, or as their byte order mark says.</summary>
    public string Text
    {
        get
        {
            using var reader = new StreamReader(new MemoryStream(Bytes));
            return reader.ReadToEnd();
        }
    }
}

/// <summary>Gets whole files from the web and from this machine. The caller waits; no frame has to run meanwhile.</summary>
public static class WebFetch
{
    static readonly HttpClient web = new() { Timeout = TimeSpan.FromSeconds(30) };

    /// <summary>Takes a web address, a file address or a plain path. Never throws for what it doesn't get.</summary>
    public static FetchResult Get(string address)
    {
        try
        {
            if (!address.Contains("://", StringComparison.Ordinal))
                return new(200, File.ReadAllBytes(address), null);
            var uri = new Uri(address);
            return uri.IsFile ? new(200, File.ReadAllBytes(uri.LocalPath), null) : GetFromWeb(uri);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return new((int)HttpStatusCode.NotFound, [], e.Message);
        }
        catch (Exception e)
            when (e
                    is IOException
                        or UnauthorizedAccessException
                        or HttpRequestException
                        or TaskCanceledException
                        or UriFormatException
                        or NotSupportedException
                        or ArgumentException
            )
        {
            return new(0, [], e.Message);
        }
    }

    static FetchResult GetFromWeb(Uri uri)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, uri);
        using var response = web.Send(request);
        using var body = new MemoryStream();
        response.Content.ReadAsStream().CopyTo(body);
        var code = (int)response.StatusCode;
        return new(code, body.ToArray(), response.IsSuccessStatusCode ? null : $"{code} {response.ReasonPhrase}");
    }
}
