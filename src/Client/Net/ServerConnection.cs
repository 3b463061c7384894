namespace Orvex.Net;

/// <summary>What the connections to the game server and to the chat server do alike.</summary>
public abstract class ServerConnection(ServerLine line)
{
    public ServerLine Line { get; } = line;

    public bool IsConnected => Line.Client.IsConnected && !Line.IsReconnecting;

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
        LogHub.Info($"[{GetType().Name}]=======CheckConnect,切回应用，socket断开");
        Line.Restore();
    }

    /// <summary>Makes a ping due at once.</summary>
    public void SetHeartBeat() => Line.Client.SetHeartBeat();

    public void ClearDnsData() => Line.Client.ClearDnsData();

    public void Dispose()
    {
        LogHub.Info($"[{GetType().Name}]----------[Dispose],_client.Close");
        Line.Close();
    }
}
