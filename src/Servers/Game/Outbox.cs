using Kettlehelm.Servers.Chat;

namespace Kettlehelm.Servers.Game;

/// <summary>What the running request has to tell. Nothing leaves before the request is saved.</summary>
sealed class Outbox
{
    readonly List<Letter> letters = [];
    readonly List<Parcel> parcels = [];

    public event Action<ChatPost>? Posted;

    /// <summary>The lines for the chat.</summary>
    public List<ChatPost> Posts { get; } = [];

    public void Add(Player player, msg_base message, Turn turn) => letters.Add(new(player, message, turn));

    /// <summary>Turns the messages into frames, as they are now. Throws when one of them is too long for a frame.</summary>
    public void Pack()
    {
        foreach (var letter in letters.OrderBy(letter => letter.Turn))
        {
            if (letter.Player.Session is { } session)
                parcels.Add(new(session, Frame.Encode(letter.Message, sequence: 0), letter.Message is SCInitFinish));
        }
    }

    public void Deliver()
    {
        foreach (var parcel in parcels)
        {
            parcel.Session.IsEntered |= parcel.EndsLogin;
            parcel.Session.Send(parcel.Frame);
        }
        Posts.ForEach(post => Posted?.Invoke(post));
    }

    public void Clear()
    {
        letters.Clear();
        parcels.Clear();
        Posts.Clear();
    }

    readonly record struct Letter(Player Player, msg_base Message, Turn Turn);

    readonly record struct Parcel(Session Session, byte[] Frame, bool EndsLogin);
}
