using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;

namespace Orvex.Engine;

public enum WebState
{
    Initial,
    Queued,
    Processing,
    Finished,
    Error,
    Aborted,
    ConnectionTimedOut,
    TimedOut,
}

/// <summary>
/// One HTTP request. It runs beside the frames; its callbacks come on the main thread. Certificates are checked by the standard rules.
/// </summary>
public sealed class WebRequest(string address, string method = "GET") : IPending
{
    const int FragmentsAhead = 4;
    static readonly HttpRequestOptionsKey<TimeSpan> connectLimit = new("connect limit");

    static readonly HttpClient client = new(
        new SocketsHttpHandler
        {
            AutomaticDecompression = DecompressionMethods.All,
            PooledConnectionLifetime = TimeSpan.FromMinutes(2),
            ConnectCallback = Connect,
        }
    )
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    readonly CancellationTokenSource stop = new();
    readonly SemaphoreSlim room = new(FragmentsAhead);
    readonly List<byte[]> fragments = [];
    readonly MemoryStream whole = new();
    readonly int life = EngineLoop.Life;
    bool silent;

    public string Address { get; } = address;

    /// <summary>Sent as they are, also where the name or value breaks a rule of HTTP.</summary>
    public Dictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }

    /// <summary>Seconds until the server must have accepted the connection.</summary>
    public float ConnectLimit { get; set; } = 20;

    /// <summary>Seconds until the whole answer must be there; 0 for no limit.</summary>
    public float Limit { get; set; } = 60;

    /// <summary>Seconds that may pass without a byte; 0 for no limit.</summary>
    public float SilenceLimit { get; set; }

    /// <summary>Above 0: the body comes in pieces of this many bytes, see <see cref="TakeFragments"/>, and isn't kept.</summary>
    public int FragmentSize { get; set; }

    /// <summary>Called when the request has ended, and for a streamed body each time something arrived.</summary>
    public Action<WebRequest>? OnAnswer { get; set; }

    /// <summary>Called with the bytes received and announced (0 when the server didn't tell).</summary>
    public Action<WebRequest, long, long>? OnProgress { get; set; }

    public WebState State { get; private set; }

    public bool IsDone => State >= WebState.Finished;

    /// <summary>0 before the headers arrived.</summary>
    public int StatusCode { get; private set; }

    public long AnnouncedLength { get; private set; }

    public Exception? Error { get; private set; }

    public byte[] Bytes => whole.ToArray();

    /// <summary>The body as UTF-8 text, without a byte order mark.</summary>
    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>Whether what is sent there stays between the two: by HTTPS, or on this machine.</summary>
    public static bool KeepsSecrets(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback;

    public WebRequest Send()
    {
        State = WebState.Queued;
        Background.Follow(Task.Run(Run));
        return this;
    }

    /// <summary>Ends the request. No callback follows.</summary>
    public void Abort()
    {
        if (IsDone)
            return;
        State = WebState.Aborted;
        silent = true;
        stop.Cancel();
    }

    /// <summary>The pieces that have come since the last call. Not taking them makes the server wait.</summary>
    public List<byte[]> TakeFragments()
    {
        var taken = fragments.ToList();
        fragments.Clear();
        if (taken.Count > 0)
            room.Release(taken.Count);
        return taken;
    }

    async Task Run()
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        if (Limit > 0)
            limit.CancelAfter(Background.Limit(Limit));
        try
        {
            using var message = new HttpRequestMessage(new HttpMethod(method), Address);
            message.Options.Set(connectLimit, Background.Limit(ConnectLimit));
            message.Headers.CacheControl = new CacheControlHeaderValue { NoCache = true };
            if (Body is not null)
                message.Content = new ByteArrayContent(Body);
            foreach (var (name, value) in Headers)
                if (!message.Headers.TryAddWithoutValidation(name, value))
                    message.Content?.Headers.TryAddWithoutValidation(name, value);
            var sending = client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            using var answer = await Within(sending, limit).ConfigureAwait(false);
            var announced = answer.Content.Headers.ContentLength ?? 0;
            Tell(() => (State, StatusCode, AnnouncedLength) = (WebState.Processing, (int)answer.StatusCode, announced));
            using (var body = await answer.Content.ReadAsStreamAsync(limit.Token).ConfigureAwait(false))
                await Receive(body, announced, limit).ConfigureAwait(false);
            End(WebState.Finished, null);
        }
        catch (Exception e)
        {
            var timedOut = e is OperationCanceledException or TimeoutException;
            End(
                e.InnerException is ConnectTimeoutException ? WebState.ConnectionTimedOut
                    : timedOut ? WebState.TimedOut
                    : WebState.Error,
                e
            );
        }
    }

    async Task Receive(Stream body, long announced, CancellationTokenSource limit)
    {
        var piece = new byte[FragmentSize > 0 ? FragmentSize : 65536];
        long received = 0;
        var filled = 0;
        while (true)
        {
            var count = await Within(body.ReadAsync(piece.AsMemory(filled), limit.Token).AsTask(), limit).ConfigureAwait(false);
            filled += count;
            received += count;
            if (filled == piece.Length || count == 0 && filled > 0)
            {
                await room.WaitAsync(limit.Token).ConfigureAwait(false);
                Take(piece[..filled]);
                filled = 0;
            }
            if (count == 0)
                return;
            var total = received;
            Tell(() => OnProgress?.Invoke(this, total, announced));
        }
    }

    void Take(byte[] piece) =>
        Tell(() =>
        {
            if (FragmentSize > 0)
            {
                fragments.Add(piece);
                OnAnswer?.Invoke(this);
                return;
            }
            whole.Write(piece);
            room.Release();
        });

    /// <summary>Waits for one step of the transfer, at most as long as the other side may be silent.</summary>
    async Task<T> Within<T>(Task<T> step, CancellationTokenSource limit)
    {
        if (SilenceLimit <= 0)
            return await step.ConfigureAwait(false);
        try
        {
            return await step.WaitAsync(Background.Limit(SilenceLimit), limit.Token).ConfigureAwait(false);
        }
        catch (TimeoutException)
        {
            limit.Cancel();
            throw;
        }
    }

    void End(WebState state, Exception? error) =>
        Tell(() =>
        {
            State = state;
            Error = error;
            OnAnswer?.Invoke(this);
        });

    void Tell(Action what) =>
        EngineLoop.Post(() =>
        {
            if (!silent && life == EngineLoop.Life)
                what();
        });

    static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancelled)
    {
        context.InitialRequestMessage.Options.TryGetValue(connectLimit, out var limit);
        using var time = CancellationTokenSource.CreateLinkedTokenSource(cancelled);
        if (limit > TimeSpan.Zero)
            time.CancelAfter(limit);
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(context.DnsEndPoint, time.Token).ConfigureAwait(false);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch (OperationCanceledException) when (!cancelled.IsCancellationRequested)
        {
            socket.Dispose();
            throw new ConnectTimeoutException();
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    sealed class ConnectTimeoutException() : IOException("The server didn't accept the connection in time.");
}
