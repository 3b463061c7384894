using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The missions a player has, one of each group.</summary>
[ProtoContract]
[SavedAs("MissionBook")]
sealed class MissionState : RecordBag<DMission>
{
    [ProtoMember(1)]
    public override List<DMission> Records { get; } = [];

    /// <summary>The groups that have been given out; a finished one must not come again.</summary>
    [ProtoMember(2)]
    public List<int> Begun { get; } = [];

    protected override int KeyOf(DMission mission) => mission.missionSn;

    protected override msg_base News(List<DMission> added, List<DMission> changed, List<int> removed) =>
        new SCMissionUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
