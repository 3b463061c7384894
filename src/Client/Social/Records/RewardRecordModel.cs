using Orvex.Net;

/// <summary>What the player has got lately, as the server has noted it.</summary>
public class RewardRecordModel : Singleton<RewardRecordModel>, IPlayerData
{
    List<DRewardRecord> m_DRewardRecords = [];

    /// <summary>Those of the last answer, the newest first.</summary>
    public List<DRewardRecord> GetRewardRecords() => m_DRewardRecords;

    public void CSRewardRecord() => Net.Send(new CSRewardRecord(), true);

    public void SCRewardRecord(SCRewardRecord message)
    {
        m_DRewardRecords =
        [
            .. message.DRewardRecord.Where(static record => record.rewards.Count > 0).OrderByDescending(static record => record.rewardTime),
        ];
        NotificationManager.Instance.Notify(ApplicationCMD.SCRewardRecord, message);
    }

    void IPlayerData.ClearData() => m_DRewardRecords = [];
}
