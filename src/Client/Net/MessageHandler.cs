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

    protected void Bind<T>(int id, Action<T> handler) => Bind(id, message => handler((T)message));

    protected void Bind(int id, Action<object> handler)
    {
        bound.Add(id);
        MsgHandler.Reg(id, handler);
    }
}
