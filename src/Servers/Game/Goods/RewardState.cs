using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a player has got lately. The numbers select the texts of the game's history window.</summary>
enum RewardSource
{
    /// <summary>Not worth a line in the history.</summary>
    Unlisted = 0,
    TitanHunt = 1,
    Campaign = 2,
    Arena = 3,
    AllianceWar = 4,
    Event = 5,
    MonthlyRace = 6,
    Tower = 7,
    Summon = 8,
    MineWar = 9,
    ArtifactSummon = 10,
    Other = 11,
}

[ProtoContract]
[SavedAs("RewardHistory")]
sealed class RewardState
{
    const int Kept = 50;

    [ProtoMember(1)]
    public List<DRewardRecord> Records { get; } = [];

    public void Add(RewardSource source, DDropInfo reward, long now)
    {
        if (source == RewardSource.Unlisted)
            return;
        var record = new DRewardRecord { rewardType = (int)source, rewardTime = now };
        record.rewards.AddRange(reward.Listed());
        if (record.rewards.Count == 0)
            return;
        Records.Insert(0, record);
        if (Records.Count > Kept)
            Records.RemoveAt(Kept);
    }
}
