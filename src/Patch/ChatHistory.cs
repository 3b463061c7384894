namespace Hot_Project;

/// <summary>Asks for what was said so far whenever the chat server has let the player in.</summary>
sealed class ChatHistory : IMessageHandler
{
    public void Register() => MsgHandler.RegPatch(MsgDef.SCZChatLoginResult, OnLoginResult);

    public void UnRigester() => MsgHandler.UnRegPatch(MsgDef.SCZChatLoginResult);

    static void OnLoginResult(object message)
    {
        if (((SCZChatLoginResult)message).resultCode > 0)
            ChatNetManager.Instance.RequestChatMsg();
    }
}
