using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How far a player has come in one round of an event.</summary>
[ProtoContract]
sealed class EventProgress
{
    /// <summary>When the round began.</summary>
    [ProtoMember(1)]
    public long Start { get; set; }

    [ProtoMember(2)]
    public bool IsSeen { get; set; }

    [ProtoMember(3)]
    public List<int> Passed { get; } = [];

    /// <summary>The best score on each level.</summary>
    [ProtoMember(4)]
    public Dictionary<int, int> Scores { get; } = [];

    /// <summary>Heroes who have had their one fight.</summary>
    [ProtoMember(5)]
    public List<int> UsedHeroes { get; } = [];

    public bool HasReached(ConfActiveInfo level) => level.unlock < 1 || Passed.Contains(level.unlock);

    /// <summary>True the first time.</summary>
    public bool Pass(int level)
    {
        if (Passed.Contains(level))
            return false;
        Passed.Add(level);
        return true;
    }
}
