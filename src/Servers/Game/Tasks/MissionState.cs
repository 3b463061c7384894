using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The missions a player has, one of each group.</summary>
[ProtoContract]
[SavedAs("MissionBook")]
sealed class MissionState : RecordBag<DMission>
{
    [ProtoMember(1)]
    public override List<DMission> Records { get; } = [];

    /// <summary>The groups that have been given out. Older games keep only this, and give out no group twice.</summary>
    [ProtoMember(2)]
    public List<int> Begun { get; } = [];

    /// <summary>By group, the place of the mission that was done last.</summary>
    [ProtoMember(3)]
    public Dictionary<int, int> Done { get; } = [];

    /// <summary>By group, what was done beyond the number of its mission. The next one begins with it.</summary>
    [ProtoMember(4)]
    public Dictionary<int, int> Beyond { get; } = [];

    public void Count(DMission mission, ConfTask row, int amount)
    {
        var reached = mission.progress + amount;
        mission.progress = Math.Min(row.targetNum, reached);
        Beyond[row.taskGroup] = Beyond.GetValueOrDefault(row.taskGroup) + reached - mission.progress;
    }

    protected override int KeyOf(DMission mission) => mission.missionSn;

    protected override msg_base News(List<DMission> added, List<DMission> changed, List<int> removed) =>
        new SCMissionUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
