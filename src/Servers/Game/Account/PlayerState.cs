/*
 * Holds the DHuman that is saved for a player. Remember and TakeNews hand it to news; null from
 * Take means there is no message.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The player's account state: name, level, resources, energies.</summary>
[ProtoContract]
[SavedAs("PlayerRecord")]
sealed class PlayerState : IMirrored
{
    readonly RecordNews<DHuman> news = new();

    [ProtoMember(1, IsRequired = true)]
    public DHuman Human { get; set; } = new();

    public void Remember() => news.Remember(Human);

    public msg_base? TakeNews() => news.Take(Human) is { } human ? new SCHumanUpdate { human = human } : null;
}
