using ProtoBuf;

namespace Kettlehelm.Servers.Chat;

/// <summary>Whom a player does not want to read.</summary>
[ProtoContract]
sealed class BlockList
{
    [ProtoMember(1)]
    public List<long> Players { get; } = [];
}
