using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>A player's team in a mine or at its gate, for a time.</summary>
[ProtoContract]
sealed class MineClaim
{
    [ProtoMember(1)]
    public long Mine { get; set; }

    [ProtoMember(2)]
    public long Player { get; set; }

    [ProtoMember(3)]
    public int Team { get; set; }

    [ProtoMember(4)]
    public long Start { get; set; }

    [ProtoMember(5)]
    public long End { get; set; }

    /// <summary>With the power, what the list shows; kept here so that a list opens no player.</summary>
    [ProtoMember(6)]
    public string Name { get; set; } = "";

    [ProtoMember(7)]
    public int Power { get; set; }

    /// <summary>When wardens will raid it; 0 when they won't any more.</summary>
    [ProtoMember(8)]
    public long RaidAt { get; set; }
}
