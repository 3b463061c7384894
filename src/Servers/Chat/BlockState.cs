using Kettlehelm.Servers.Game;
using ProtoBuf;

namespace Kettlehelm.Servers.Chat;

/// <summary>Whom a player does not want to read.</summary>
[ProtoContract]
[SavedAs("BlockList")]
sealed class BlockState
{
    [ProtoMember(1)]
    public List<long> Players { get; } = [];
}
