using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
sealed record ArenaMatch
{
    /// <summary>1 arena, 2 campaign level, 3 revenge.</summary>
    [ProtoMember(1)]
    public int Kind { get; set; }

    /// <summary>The campaign level or the fight to be avenged.</summary>
    [ProtoMember(2)]
    public long Parameter { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public DMatchInfo Opponent { get; set; } = new();

    /// <summary>How often the player has lost against them already.</summary>
    [ProtoMember(4)]
    public int Losses { get; set; }
}
