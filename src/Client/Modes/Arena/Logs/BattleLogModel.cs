/// <summary>The player's fights in the arena, those that they began and those that they suffered.</summary>
public class BattleLogModel : Singleton<BattleLogModel>, IPlayerData
{
    static readonly Comparer<int> NewestFirst = Comparer<int>.Create(static (a, b) => b.CompareTo(a));

    public SortedDictionary<int, DBattleLog> logs { get; } = new(NewestFirst);

    /// <summary>The raids that the player has not been told of yet.</summary>
    public SortedDictionary<int, DBattleLog> enemyRaidlogs { get; } = new(NewestFirst);

    public void OnSCBattleLogInit(SCBattleLogInit message)
    {
        logs.Clear();
        foreach (var log in message.logs)
            logs[log.id] = log;
    }

    public void OnSCBattleLogUpdate(SCBattleLogUpdate message)
    {
        foreach (var log in message.adds.Concat(message.mods))
            logs[log.id] = log;
        foreach (var id in message.dels)
            logs.Remove(id);

        var suffered = message.adds.FindAll(static log => !log.isAttacker);
        foreach (var log in suffered)
            enemyRaidlogs[log.id] = log;
        if (suffered.Count > 0)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.PVP);
    }

    /// <summary>The player has seen these; a raid that came while they looked gets a report of its own.</summary>
    public void SetReported(List<DBattleLog> raids)
    {
        raids.ForEach(raid => enemyRaidlogs.Remove(raid.id));
        if (enemyRaidlogs.Count > 0)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.PVP);
    }

    public void ClearData()
    {
        logs.Clear();
        enemyRaidlogs.Clear();
    }
}
