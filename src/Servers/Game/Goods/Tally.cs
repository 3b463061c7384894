using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How often something was done.</summary>
[ProtoContract]
sealed class Tally
{
    [ProtoMember(1)]
    public int Key { get; set; }

    [ProtoMember(2)]
    public int Count { get; set; }
}
