using System.Collections.Concurrent;

namespace Orvex.Net;

/// <summary>Knows who handles which message. Handlers run on the main thread; one that throws does not stop the others.</summary>
public static class MsgHandler
{
    static readonly ConcurrentDictionary<int, Action<object>> handlers = new();
    static readonly ConcurrentDictionary<int, Action<object>> patchHandlers = new();
    static readonly ConcurrentDictionary<int, Action<object>> sentHandlers = new();

    /// <summary>Binds the one handler of a server message, in place of an earlier one.</summary>
    public static void Reg(int id, Action<object> handler) => handlers[id] = handler;

    /// <summary>Removes the handler of the message, whoever asks.</summary>
    public static void UnReg(int id, Action<object>? handler = null) => handlers.TryRemove(id, out _);

    /// <summary>Binds the patch's handler of a server message; it runs after the game's own.</summary>
    public static void RegPatch(int id, Action<object> handler) => patchHandlers[id] = handler;

    public static void UnRegPatch(int id) => patchHandlers.TryRemove(id, out _);

    /// <summary>Binds a handler that hears of every message of that id which the game has sent.</summary>
    public static void RegSend(int id, Action<object> handler) => sentHandlers[id] = handler;

    /// <summary>Whether anybody wants the server message. May be asked from any thread.</summary>
    public static bool IsRegistered(int id) => handlers.ContainsKey(id) || patchHandlers.ContainsKey(id);

    /// <summary>Hands a server message to its handlers.</summary>
    public static void RealCall(int id, msg_base? message)
    {
        if (message == null || !IsRegistered(id))
        {
            LogHub.Info("[MsgHandler]============[Msg Not Register]" + id);
            return;
        }
        LogHub.Info("[MsgHandler]============[RecvMsg]:" + MessageCodec.NameOf(id));
        Call(handlers, id, message);
        Call(patchHandlers, id, message);
    }

    internal static void Sent(msg_base message) => Call(sentHandlers, message._msgid(), message);

    static void Call(ConcurrentDictionary<int, Action<object>> table, int id, msg_base message)
    {
        if (table.TryGetValue(id, out var handler))
            EventHelper.Instance.Do(handler, message);
    }
}
