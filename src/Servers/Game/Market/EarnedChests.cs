using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How many chests of one number a player has filled in a day or a round.</summary>
[ProtoContract]
sealed class EarnedChests
{
    [ProtoMember(1)]
    public int Sign { get; set; }

    /// <summary>When that day or round ends.</summary>
    [ProtoMember(2)]
    public long Until { get; set; }

    [ProtoMember(3)]
    public int Count { get; set; }
}
