using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The timed tasks on which heroes can be sent.</summary>
[ProtoContract]
[SavedAs("DispatchBoard")]
sealed class DispatchState
{
    [ProtoMember(1)]
    public List<DTaskConfigInfo> Offered { get; set; } = [];

    [ProtoMember(2)]
    public List<DDispatchTaskInfo> Running { get; } = [];

    [ProtoMember(3)]
    public long Renewal { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int Level { get; set; } = 1;

    [ProtoMember(5)]
    public int Experience { get; set; }

    [ProtoMember(6)]
    public int LastId { get; set; }

    /// <summary>The experience of each running task, as its window showed it when the heroes left.</summary>
    [ProtoMember(7)]
    public Dictionary<long, int> Promised { get; } = [];

    public bool IsAway(int hero) => Running.Exists(task => task.heroId.Contains(hero));
}
