namespace Orvex.Net;

/// <summary>Makes every handler class of the game and lets it bind its messages.</summary>
public static class MessageManger
{
    static readonly string[] First = ["SCAccountHandler", "SCBattleHandler", "SCBuildingHandler"];

    static readonly List<IMessageHandler> handlers = typeof(MessageManger)
        .Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IMessageHandler)))
        .OrderBy(type => First.Contains(type.Name) ? Array.IndexOf(First, type.Name) : First.Length)
        .ThenBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (IMessageHandler)Activator.CreateInstance(type)!)
        .ToList();

    /// <summary>Binds the messages of the game, then those of the patch.</summary>
    public static void Init()
    {
        handlers.ForEach(handler => handler.Register());
        hotMgr.RefType?.TryInvokeMethod("InitMessageManager");
    }

    public static void Dispose()
    {
        handlers.ForEach(handler => handler.UnRigester());
        hotMgr.RefType?.TryInvokeMethod("DisposeMessageManager");
    }
}
