using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Everybody's scores in the race that was run last.</summary>
[ProtoContract]
sealed class RaceBoard
{
    [ProtoMember(1)]
    int Event { get; set; }

    [ProtoMember(2)]
    long Start { get; set; }

    [ProtoMember(3)]
    long End { get; set; }

    /// <summary>In the order in which the scores were reached, which decides between equal ones.</summary>
    [ProtoMember(4)]
    List<RaceEntry> Entries { get; } = [];

    /// <summary>The ranks have been turned into prizes.</summary>
    [ProtoMember(5)]
    public bool IsClosed { get; set; }

    public EventRound? Round => ConfActiveRefresh.Get(Event) is { } row ? new EventRound(row, Start, End) : null;

    /// <summary>Notes a player's new best. The first one of a round wipes the board.</summary>
    public void Post(EventRound round, RaceEntry entry)
    {
        if (round != Round)
        {
            (Event, Start, End, IsClosed) = (round.Id, round.Start, round.End, false);
            Entries.Clear();
        }
        Entries.RemoveAll(old => old.Id == entry.Id && old.Difficulty == entry.Difficulty);
        Entries.Add(entry);
    }

    /// <summary>Players and pacemakers, the best first.</summary>
    public List<RaceEntry> Ranking(EventRound round, int difficulty, long now)
    {
        var players = round == Round ? Entries.FindAll(entry => entry.Difficulty == difficulty) : [];
        return [.. players.Concat(Pacemakers.Of(round, difficulty, now)).OrderByDescending(entry => entry.Score)];
    }
}
