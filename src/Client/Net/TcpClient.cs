using System.Net;
using System.Net.Sockets;

namespace Orvex.Net;

/// <summary>Where a server is to be found.</summary>
public readonly record struct ServerAddress(string Host, int Port);

/// <summary>
/// The socket client of both connections: connects, shakes hands, keeps the line alive and hands over what arrives.
/// Everything happens in <see cref="DealMessage"/>, on the main thread.
/// </summary>
public sealed class TcpClient(bool shakesHands)
{
    const float ConnectSeconds = 10;
    const float HandshakeSeconds = 10;
    const float PingSeconds = 10;
    const int MostHandshakes = 3;
    const int MostUnansweredPings = 2;

    readonly Dictionary<string, IPAddress> dnsData = [];
    readonly List<Link.Received> received = [];
    Task<Socket>? connecting;
    Link? link;
    bool hasHeartBeat;
    double lastHeartBeat;
    double lastHandshake;
    int unansweredPings;
    int connectFrame;
    int handshakes;

    public event Action? OnConnect;

    /// <summary>Neither address has answered, or the server does not shake hands.</summary>
    public event Action? OnConnectTimeOut;

    /// <summary>The connection has ended without anybody here having asked for it.</summary>
    public event Action? OnDisconnect;

    /// <summary>Ciphers what follows the length word, from the next connection on.</summary>
    public bool UseCipher { get; set; }

    public bool IsConnected => link is { IsOver: false };

    public bool IsConnecting => connecting != null;

    /// <summary>It is connected, and the server has shaken hands if it is one that does.</summary>
    public bool IsReady => IsConnected && handshakes == 0;

    /// <summary>The server owes a sign of life; a clock that is moved by hand can wait for it.</summary>
    internal bool AwaitsServer => IsConnected && handshakes + unansweredPings > 0;

    internal Link? Link => link;

    /// <summary>The number of the last message that the server has counted; it outlives the connection.</summary>
    public int ServerSequence { get; private set; }

    /// <summary>Drops whatever connection there is and makes a new one, with the second address if the first does not answer.</summary>
    public void Connect(ServerAddress address, ServerAddress backup)
    {
        Close();
        connectFrame = Clock.FrameCount;
        Background.Follow(connecting = Connect([address, backup]));
    }

    /// <summary>Closes without telling anybody.</summary>
    public void Close()
    {
        connecting?.ContinueWith(static socket => socket.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        connecting = null;
        if (link != null)
            LogHub.Info("Socket Close");
        link?.Close();
        link = null;
        hasHeartBeat = false;
    }

    public void Send(msg_base message) => link?.Send(message);

    /// <summary>Makes a ping due at once. The heartbeat itself starts when the server has accepted the client.</summary>
    public void SetHeartBeat()
    {
        lastHeartBeat = Clock.UnscaledTime - PingSeconds;
        unansweredPings = 0;
    }

    /// <summary>The server has shaken hands.</summary>
    public void HandshakeDone()
    {
        handshakes = 0;
        hasHeartBeat = true;
    }

    /// <summary>Asks the system for the hosts' addresses again.</summary>
    public void ClearDnsData()
    {
        lock (dnsData)
            dnsData.Clear();
    }

    /// <summary>Pings when a ping is due.</summary>
    public void CheckHeartBeat()
    {
        if (!hasHeartBeat || Clock.UnscaledTime - lastHeartBeat < PingSeconds)
            return;
        if (++unansweredPings > MostUnansweredPings)
        {
            link?.Close();
            return;
        }
        lastHeartBeat = Clock.UnscaledTime;
        Send(new CSPing());
    }

    /// <summary>Hands over what has arrived since the last call, then looks after the connection. Called once a frame.</summary>
    public void DealMessage(Action<int, msg_base?> dispatch)
    {
        if (connecting is { IsCompleted: true } && Clock.FrameCount != connectFrame)
            FinishConnecting();
        if (link is not { } current)
            return;
        var isOver = current.Fetch(received);
        try
        {
            foreach (var message in received)
            {
                if (message.Sequence != 0)
                    ServerSequence = message.Sequence;
                if (message.Id == MsgDef.SCPing)
                {
                    lastHeartBeat = Clock.UnscaledTime;
                    unansweredPings = 0;
                }
                hasHeartBeat |= message.Id == MsgDef.SCZChatLoginResult;
                dispatch(message.Id, message.Message);
                // A handler may have started anew: what the old connection still had is void.
                if (link != current)
                    return;
            }
        }
        finally
        {
            received.Clear();
        }
        CheckHandshake();
        CheckHeartBeat();
        if (isOver)
        {
            Close();
            OnDisconnect?.Invoke();
        }
    }

    void FinishConnecting()
    {
        var result = connecting!;
        connecting = null;
        if (!result.IsCompletedSuccessfully)
        {
            LogHub.Info("[TcpClient] no connection: " + result.Exception?.InnerException?.Message);
            OnConnectTimeOut?.Invoke();
            return;
        }
        link = new Link(result.Result, UseCipher);
        handshakes = 0;
        lastHeartBeat = Clock.UnscaledTime;
        unansweredPings = 0;
        if (shakesHands)
            ShakeHands();
        OnConnect?.Invoke();
    }

    void ShakeHands()
    {
        handshakes++;
        lastHandshake = Clock.UnscaledTime;
        Send(new CSHandshake());
    }

    void CheckHandshake()
    {
        if (handshakes == 0 || Clock.UnscaledTime - lastHandshake <= HandshakeSeconds)
            return;
        if (handshakes < MostHandshakes)
        {
            ShakeHands();
            return;
        }
        Close();
        OnConnectTimeOut?.Invoke();
    }

    async Task<Socket> Connect(ServerAddress[] addresses)
    {
        var failure = new SocketException((int)SocketError.HostNotFound);
        foreach (var address in addresses.Distinct())
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            try
            {
                using var limit = new CancellationTokenSource(Background.Limit(ConnectSeconds));
                await socket.ConnectAsync(await Resolve(address.Host, limit.Token), address.Port, limit.Token).ConfigureAwait(false);
                // Once read it stays known, also if the server hangs up at once.
                _ = socket.RemoteEndPoint;
                return socket;
            }
            catch (Exception e) when (e is SocketException or OperationCanceledException or ArgumentException)
            {
                socket.Dispose();
                failure = e as SocketException ?? new SocketException((int)SocketError.TimedOut);
            }
        }
        throw failure;
    }

    async Task<IPAddress> Resolve(string host, CancellationToken cancel)
    {
        lock (dnsData)
        {
            if (dnsData.TryGetValue(host, out var known))
                return known;
        }
        var found = (await Dns.GetHostAddressesAsync(host, cancel).ConfigureAwait(false))[0];
        lock (dnsData)
            dnsData[host] = found;
        return found;
    }
}
