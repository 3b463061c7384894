using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The alliance that a player belongs to.</summary>
[ProtoContract]
sealed class Membership
{
    /// <summary>0 without one.</summary>
    [ProtoMember(1)]
    public long Alliance { get; set; }
}
