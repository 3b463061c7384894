using System.Reflection;

namespace Kettlehelm.Servers.Game;

/// <summary>The rules of one domain: what a new player gets of it, what their client must know, which requests it answers.</summary>
abstract class Domain
{
    public Dictionary<int, Action<Player, msg_base>> Requests { get; } = [];

    /// <summary>Gives a new player what everybody starts with.</summary>
    public virtual void Create(Player player) { }

    /// <summary>Sends the whole state of the domain, after a login.</summary>
    public virtual void Enter(Player player) { }

    /// <summary>Called once a second for everybody on line.</summary>
    public virtual void Tick(Player player) { }

    /// <summary>Called for those who are on line when a new day begins; the others learn of it when they enter.</summary>
    public virtual void NewDay(Player player) { }

    /// <summary>Called when the player's line has ended.</summary>
    public virtual void Leave(Player player) { }

    /// <summary>What a client must hear besides when one of its requests has ended for want of room.</summary>
    public Dictionary<int, Action<Player, msg_base>> Refusals { get; } = [];

    protected void On<T>(Action<Player, T> answer, Action<Player, T>? refuse = null)
        where T : msg_base, new()
    {
        Requests.Add(new T()._msgid(), (player, request) => answer(player, WithTexts((T)request)));
        if (refuse != null)
            Refusals.Add(new T()._msgid(), (player, request) => refuse(player, (T)request));
    }

    /// <param name="judge">Grants the request and gives 0, or gives the error.</param>
    protected void Judge<T, TVerdict>(Func<Player, T, int> judge)
        where T : msg_base, new()
        where TVerdict : msg_base, IVerdict, new() =>
        On<T>(
            (player, request) =>
            {
                var error = judge(player, request);
                player.Send(new TVerdict { result = error == 0, errorCode = error });
            }
        );

    /// <summary>A text that a client has left out is empty.</summary>
    static T WithTexts<T>(T request)
    {
        foreach (var text in TextFields<T>.All.Where(text => text.GetValue(request) == null))
            text.SetValue(request, "");
        return request;
    }

    static class TextFields<T>
    {
        public static readonly PropertyInfo[] All = [.. typeof(T).GetProperties().Where(field => field.PropertyType == typeof(string))];
    }
}
