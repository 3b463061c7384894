namespace Orvex.Net;

/// <summary>A handler class that remembers what it binds, so that its messages are listed only once.</summary>
public abstract class MessageHandler : IMessageHandler
{
    readonly HashSet<int> bound = [];

    public abstract void Register();

    public void UnRigester()
    {
        foreach (var id in bound)
            MsgHandler.UnReg(id);
        bound.Clear();
    }

    protected void Bind<T>(Action<T> handler)
        where T : msg_base, new()
    {
        var id = new T()._msgid();
        bound.Add(id);
        MsgHandler.Reg(id, message => handler((T)message));
    }
}
