using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has done of the beginner quests.</summary>
[ProtoContract]
[SavedAs("BeginnerBook")]
sealed class BeginnerState
{
    [ProtoMember(1, IsRequired = true)]
    public EventProgress Progress { get; set; } = new();
}
