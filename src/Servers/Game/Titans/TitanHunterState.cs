using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's own part in the hunt.</summary>
[ProtoContract]
[SavedAs("TitanHunter")]
sealed class TitanHunterState
{
    /// <summary>Whose titan the player has attacked last.</summary>
    [ProtoMember(1)]
    public long Alliance { get; set; }

    /// <summary>When that titan had come.</summary>
    [ProtoMember(2)]
    public long Arrival { get; set; }

    /// <summary>The end of the last hunt, until the player has seen it. Its loot is theirs already.</summary>
    [ProtoMember(3)]
    public SCLeagueBossResultMsg? Result { get; set; }
}
