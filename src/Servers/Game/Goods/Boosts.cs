/*
 * Holds bought boosts as records keyed by id, and packs those added, changed and removed into one
 * SCHumanBuffUpdate, the same message that BoostState builds.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has bought for a time.</summary>
[ProtoContract]
sealed class Boosts : RecordBag<DHumanBuff>
{
    [ProtoMember(1)]
    public override List<DHumanBuff> Records { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    protected override int KeyOf(DHumanBuff boost) => boost.id;

    protected override msg_base News(List<DHumanBuff> added, List<DHumanBuff> changed, List<int> removed) =>
        new SCHumanBuffUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
