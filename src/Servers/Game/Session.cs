using Kettlehelm.Servers.Net;

namespace Kettlehelm.Servers.Game;

/// <summary>
/// One login of a player. It outlives its connection for a while, and what it has sent lately is kept: a client that
/// comes back on a new connection gets what it has missed.
/// </summary>
sealed class Session(string id)
{
    const int MostKept = 1 << 18;

    readonly Queue<byte[]> sent = [];
    int sentBytes;
    int sequence;

    public string Id => id;

    /// <summary>Null while the client is away.</summary>
    public Line? Line { get; set; }

    /// <summary>When the client went away.</summary>
    public long LostAt { get; set; }

    /// <summary>When the day ends that the client has been told of.</summary>
    public long DayEnd { get; set; }

    /// <summary>The client has its first copy of everything, so changes are worth telling.</summary>
    public bool IsEntered { get; set; }

    /// <summary>The bans that the client has been told of.</summary>
    public List<DBaninfo> Bans { get; set; } = [];

    /// <summary>The closed features that the client has been told of.</summary>
    public List<string> Closed { get; set; } = [];

    /// <summary>The topics that the client has been told to follow, and to leave.</summary>
    public (string Followed, string Left) Topics { get; set; } = ("", "");

    /// <summary>The number of the last message sent.</summary>
    public int Sequence => sequence;

    /// <summary>Gives the frame its number and sends it.</summary>
    public void Send(byte[] frame)
    {
        Frame.Number(frame, ++sequence);
        sent.Enqueue(frame);
        sentBytes += frame.Length;
        while (sentBytes > MostKept && sent.Count > 1)
            sentBytes -= sent.Dequeue().Length;
        Line?.Send(frame);
    }

    /// <summary>Whether everything after the message of that number can be sent again.</summary>
    public bool Remembers(int number) => number <= sequence && number >= sequence - sent.Count;

    public void SendAgain(int afterNumber)
    {
        foreach (var frame in sent.Skip(sent.Count - (sequence - afterNumber)))
            Line?.Send(frame);
    }
}
