using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The alliance that a player belongs to.</summary>
[ProtoContract]
[SavedAs("Membership")]
sealed class MembershipState
{
    /// <summary>0 without one.</summary>
    [ProtoMember(1)]
    public long Alliance { get; set; }

    /// <summary>The newest of the notices that have come while the player was away.</summary>
    [ProtoMember(2)]
    public SCLeagueNotice? Notice { get; set; }

    /// <summary>The alliances to which the player has written without an answer so far.</summary>
    [ProtoMember(3)]
    public List<long> Applications { get; } = [];

    /// <summary>The best rank to which wardens have raised the player in this alliance; 0 before the first.</summary>
    [ProtoMember(4)]
    public int EarnedRank { get; set; }

    /// <summary>When the greeting is due; 0 once it has been said.</summary>
    [ProtoMember(5)]
    public long GreetingAt { get; set; }
}
