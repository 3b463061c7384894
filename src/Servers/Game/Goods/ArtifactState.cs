/*
 * Holds a player's artifacts as separate records told apart by a counted id, and puts additions,
 * changes and removals into one SCEquipmentUpdate.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("ArtifactBag")]
sealed class ArtifactState : RecordBag<DEquipment>
{
    [ProtoMember(1)]
    public override List<DEquipment> Records { get; } = [];

    /// <summary>
    /// Add only counts this up, so the id of a removed artifact does not come back: after 7 the
    /// next is 8, even if 7 is gone.
    /// </summary>
    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>A new artifact of the kind; null when there is no such kind or no room.</summary>
    public DEquipment? Add(int kind)
    {
        if (ConfArtifacts.Get(kind) is not { } row || Records.Count >= Limits.Artifacts)
            return null;
        var artifact = new DEquipment
        {
            id = ++LastId,
            confId = kind,
            level = Math.Max(1, row.level),
            isNew = true,
        };
        Records.Add(artifact);
        return artifact;
    }

    protected override int KeyOf(DEquipment artifact) => artifact.id;

    protected override msg_base News(List<DEquipment> added, List<DEquipment> changed, List<int> removed) =>
        new SCEquipmentUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
