// What the servers say only once is kept on the disk until it shows: who leaves the game before that is told when they come back.
public partial class MessageQueueManager
{
    /// <summary>The pop-ups, and the message that each needs. The servers themselves keep all others.</summary>
    static readonly Dictionary<int, int> saidOnce = new()
    {
        [(int)MessageQueueType.LateVictory] = MsgDef.SCBattleResult,
        [(int)MessageQueueType.AllianceJoin] = MsgDef.SCLeagueNotice,
        [(int)MessageQueueType.MonthRacePassReward] = MsgDef.SCAllPassReward,
    };

    /// <summary>To be called at the end of a login. What has come with it is newer.</summary>
    public void Recall()
    {
        foreach (var (type, message) in saidOnce)
        {
            if (!IsContainKey(type) && KeptMessages.Read(KeyOf(type), message) is { } kept)
                AddMessage(type, false, kept);
        }
    }

    static void Keep(int type, object? data)
    {
        if (saidOnce.ContainsKey(type) && data is msg_base message)
            KeptMessages.Write(KeyOf(type), message);
    }

    static void Forget(int type)
    {
        if (saidOnce.ContainsKey(type))
            SettingsStore.Delete(KeyOf(type));
    }

    static string KeyOf(int type) => $"Untold_{PlayerModel.Instance.ID}_{type}";
}
