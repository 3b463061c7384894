namespace Orvex.Net;

/// <summary>
/// A connection that the game means to keep: when it drops it is made again, several times if need be. Who listens
/// learns of a new, a restored and a lost connection.
/// </summary>
public sealed class ServerLine
{
    static readonly float[] SecondsBeforeTry = [0, 1, 2, 4, 8, 15];

    readonly TcpClient client;
    readonly Action messageArrived;
    ServerAddress address;
    ServerAddress backup;
    bool isWanted;
    int tries = -1;
    double nextTry;

    public ServerLine(bool shakesHands, Action messageArrived)
    {
        this.messageArrived = messageArrived;
        client = new TcpClient(shakesHands);
        client.OnConnect += Connected;
        client.OnConnectTimeOut += NotConnected;
        client.OnDisconnect += Dropped;
    }

    public event Action? OnConnect;

    public event Action? OnConnectTimeOut;

    /// <summary>The connection has dropped; it is being made again.</summary>
    public event Action? OnDisconnect;

    public event Action? OnReconnect;

    /// <summary>It could not be made again.</summary>
    public event Action? OnReconnectFailed;

    public TcpClient Client => client;

    /// <summary>The connection has dropped, and it is not yet known whether it can be made again.</summary>
    public bool IsReconnecting => tries >= 0;

    public void Connect(ServerAddress to, ServerAddress orTo)
    {
        address = to;
        backup = orTo;
        isWanted = true;
        tries = -1;
        client.Connect(to, orTo);
    }

    /// <summary>Ends the connection for good.</summary>
    public void Close()
    {
        isWanted = false;
        tries = -1;
        client.Close();
    }

    /// <summary>Makes the connection again if it was meant to be there and is not.</summary>
    public void Restore()
    {
        if (isWanted && !IsReconnecting && !client.IsConnected && !client.IsConnecting)
            Dropped();
    }

    public void Update()
    {
        // The first tutorial needs no server, and a try that fails would end it.
        var mayTry = IsReconnecting && !Guidance.Instance.IsOffline;
        if (mayTry && !client.IsConnected && !client.IsConnecting && Clock.UnscaledTime >= nextTry)
            client.Connect(address, backup);
        client.DealMessage(Dispatch);
        // Servers that hang take a connection, too. It is made again when they shake hands.
        if (IsReconnecting && client.IsReady)
        {
            tries = -1;
            OnReconnect?.Invoke();
        }
    }

    void Dispatch(int id, msg_base? message)
    {
        messageArrived();
        MsgHandler.RealCall(id, message);
    }

    void Connected()
    {
        if (!IsReconnecting)
            OnConnect?.Invoke();
    }

    void NotConnected()
    {
        if (!IsReconnecting)
        {
            OnConnectTimeOut?.Invoke();
        }
        else if (++tries < SecondsBeforeTry.Length)
        {
            nextTry = Clock.UnscaledTime + SecondsBeforeTry[tries];
        }
        else
        {
            tries = -1;
            OnReconnectFailed?.Invoke();
        }
    }

    void Dropped()
    {
        if (IsReconnecting)
        {
            NotConnected();
            return;
        }
        tries = 0;
        nextTry = Clock.UnscaledTime;
        OnDisconnect?.Invoke();
    }
}
