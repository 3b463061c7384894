using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Everybody's scores in the race that was run last.</summary>
[ProtoContract]
[SavedAs("RaceBoard")]
sealed class RaceRankingState
{
    [ProtoMember(1)]
    SavedRound? Saved { get; set; }

    /// <summary>In the order in which the scores were reached, which decides between equal ones.</summary>
    [ProtoMember(2)]
    List<RaceEntry> Entries { get; } = [];

    /// <summary>The ranks have been turned into prizes.</summary>
    [ProtoMember(3)]
    public bool IsClosed { get; set; }

    public EventRound? Round => Saved?.Round;

    /// <summary>Notes a player's new best. The first one of a round wipes the board.</summary>
    public void Post(EventRound round, RaceEntry entry)
    {
        if (round != Round)
        {
            Saved = SavedRound.Of(round);
            IsClosed = false;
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
