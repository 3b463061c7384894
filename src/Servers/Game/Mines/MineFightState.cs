using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The battle of the mine war that a player has begun last.</summary>
[ProtoContract]
[SavedAs("MineFight")]
sealed class MineFightState
{
    /// <summary>1 attack, 2 revenge.</summary>
    [ProtoMember(1)]
    public int Kind { get; set; }

    /// <summary>The mine, or the entry of the log to be avenged.</summary>
    [ProtoMember(2)]
    public long Parameter { get; set; }

    [ProtoMember(3)]
    public int Team { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public DMineMatchInfo Rival { get; set; } = new();
}
