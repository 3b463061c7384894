using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>Set by the game master for a player whom no guide is to lead.</summary>
[ProtoContract]
[SavedAs("GuideChoice")]
sealed class GuideState
{
    [ProtoMember(1)]
    public bool IsOff { get; set; }
}
