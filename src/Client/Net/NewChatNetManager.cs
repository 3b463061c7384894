namespace Orvex.Net;

/// <summary>The connection to the chat server.</summary>
public sealed class NewChatNetManager : ServerConnection
{
    static NewChatNetManager? instance;

    NewChatNetManager()
        : base(new(shakesHands: false, ChatWaitManager.Instance.Remove)) { }

    /// <summary>Made on first use.</summary>
    public static NewChatNetManager Instance => instance ??= new NewChatNetManager();

    /// <summary>The connection manager, or null when nothing has needed it yet.</summary>
    public static NewChatNetManager? GetInstance() => instance;

    /// <summary>Makes the connection ready for use.</summary>
    public static void Init() => Instance.Line.Client.UseCipher = false;
}
