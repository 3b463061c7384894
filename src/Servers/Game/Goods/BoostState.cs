using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has bought for a time.</summary>
[ProtoContract]
[SavedAs("Boosts")]
sealed class BoostState : RecordBag<DHumanBuff>
{
    [ProtoMember(1)]
    public override List<DHumanBuff> Records { get; } = [];

    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>It takes the place of the one that runs.</summary>
    public void Start(int item, long now, int days)
    {
        Records.Clear();
        Records.Add(
            new DHumanBuff
            {
                id = ++LastId,
                type = BoostType.Resources,
                sn = item,
                createTime = now,
                expireTime = now + Time.Day * days,
            }
        );
    }

    /// <summary>Adds to the food and iron of a level on this map.</summary>
    public void Raise(DDropInfo reward, int map, long now)
    {
        if (
            Records.Find(boost => boost.expireTime > now) is not { } running
            || ConfItem.Get(running.sn) is not { } item
            || !item.p1.Contains(map)
        )
            return;
        reward.food += (int)((long)reward.food * item.addNum / 100);
        reward.iron += (int)((long)reward.iron * item.addNum / 100);
    }

    protected override int KeyOf(DHumanBuff boost) => boost.id;

    protected override msg_base News(List<DHumanBuff> added, List<DHumanBuff> changed, List<int> removed) =>
        new SCHumanBuffUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
