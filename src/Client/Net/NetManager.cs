namespace Orvex.Net;

/// <summary>The connection to the game server.</summary>
public sealed class NetManager : ServerConnection
{
    static NetManager? instance;

    NetManager()
        : base(new(shakesHands: true, WaitManager.Instance.Remove)) => Task.Run(MessageCodec.WarmUp);

    /// <summary>Made on first use.</summary>
    public static NetManager Instance => instance ??= new NetManager();

    /// <summary>The connection manager, or null when nothing has needed it yet.</summary>
    public static NetManager? GetInstance() => instance;

    /// <summary>Makes the connection ready for use.</summary>
    public static void Init()
    {
        Instance.Line.Client.UseCipher = false;
        Net.HandShakeSuccess = Instance.Line.Client.HandshakeDone;
    }
}
