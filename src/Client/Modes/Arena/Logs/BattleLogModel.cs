/// <summary>The player's fights in the arena, those that they began and those that they suffered.</summary>
public class BattleLogModel : Singleton<BattleLogModel>, IPlayerData
{
    static readonly Comparer<int> NewestFirst = Comparer<int>.Create(static (a, b) => b.CompareTo(a));
    static readonly ToldMark told = new("Raid");

    public SortedDictionary<int, DBattleLog> logs { get; } = new(NewestFirst);

    /// <summary>The raids that the player has not been told of yet.</summary>
    public SortedDictionary<int, DBattleLog> enemyRaidlogs { get; } = new(NewestFirst);

    public void OnSCBattleLogInit(SCBattleLogInit message)
    {
        logs.Clear();
        foreach (var log in message.logs)
            logs[log.id] = log;
        // The player may have left before the report, or been raided while the servers still took them for present.
        told.Begin(logs.Keys.FirstOrDefault());
        Report(message.logs.FindAll(static log => log.id > told.Newest));
    }

    public void OnSCBattleLogUpdate(SCBattleLogUpdate message)
    {
        foreach (var log in message.adds.Concat(message.mods))
            logs[log.id] = log;
        foreach (var id in message.dels)
            logs.Remove(id);
        Report(message.adds);
    }

    /// <summary>All that wait for a report, the newest first. From now on they count as told.</summary>
    public List<DBattleLog> Tell()
    {
        told.Newest = Math.Max(told.Newest, enemyRaidlogs.Keys.FirstOrDefault());
        return [.. enemyRaidlogs.Values];
    }

    /// <summary>The player has seen these; a raid that came while they looked gets a report of its own.</summary>
    public void SetReported(List<DBattleLog> raids)
    {
        raids.ForEach(raid => enemyRaidlogs.Remove(raid.id));
        MessageQueueManager.Instance.RemoveMessage(MessageQueueType.PVP);
        Report([.. enemyRaidlogs.Values]);
    }

    public void ClearData()
    {
        logs.Clear();
        enemyRaidlogs.Clear();
    }

    void Report(List<DBattleLog> fights)
    {
        var suffered = fights.FindAll(static log => !log.isAttacker);
        suffered.ForEach(raid => enemyRaidlogs[raid.id] = raid);
        if (suffered.Count > 0)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.PVP);
    }
}
