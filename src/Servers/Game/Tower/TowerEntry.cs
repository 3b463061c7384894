using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How high somebody has come in the tower, and the sum of their best scores.</summary>
/// <param name="Id">A player's or a pacemaker's.</param>
[ProtoContract(SkipConstructor = true)]
sealed record TowerEntry([property: ProtoMember(1)] long Id, [property: ProtoMember(2)] int Floor, [property: ProtoMember(3)] int Score);
