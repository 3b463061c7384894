namespace Orvex.Net;

/// <summary>The connection to the chat server.</summary>
public sealed class NewChatNetManager
{
    static NewChatNetManager? instance;

    NewChatNetManager() => Line = new ServerLine(shakesHands: false, ChatWaitManager.Instance.Remove);

    /// <summary>Made on first use.</summary>
    public static NewChatNetManager Instance => instance ??= new NewChatNetManager();

    public ServerLine Line { get; }

    public bool IsConnected => Line.Client.IsConnected;

    /// <summary>The connection manager, or null when nothing has needed it yet.</summary>
    public static NewChatNetManager? GetInstance() => instance;

    /// <summary>Makes the connection ready for use.</summary>
    public static void Init() => Instance.Line.Client.UseCipher = false;

    /// <summary>Called once a frame.</summary>
    public void Update() => Line.Update();

    public void Send(msg_base message) => Line.Client.Send(message);

    /// <summary>Makes sure of the connection when the game comes back to the front.</summary>
    public void CheckConnect()
    {
        if (IsConnected)
        {
            Line.Client.CheckHeartBeat();
            return;
        }
        LogHub.Info("[NewChatNetManager]=======CheckConnect,切回应用，socket断开");
        Line.Restore();
    }

    /// <summary>Makes a ping due at once.</summary>
    public void SetHeartBeat() => Line.Client.SetHeartBeat();

    public void ClearDnsData() => Line.Client.ClearDnsData();

    public void Dispose()
    {
        LogHub.Info("[NewChatNetManager]----------[Dispose],_client.Close");
        Line.Close();
    }

    /// <summary>Back to the state before the first use, for tests.</summary>
    internal static void Forget()
    {
        instance?.Line.Close();
        instance = null;
    }
}
