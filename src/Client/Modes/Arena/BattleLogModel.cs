/// <summary>The player's fights in the arena, those that he began and those that he suffered.</summary>
public class BattleLogModel : Singleton<BattleLogModel>, IPlayerData
{
    static readonly Comparer<int> NewestFirst = Comparer<int>.Create(static (a, b) => b.CompareTo(a));

    public SortedDictionary<int, DBattleLog> logs { get; } = new(NewestFirst);

    /// <summary>The raids that he has not been told of yet. The window that tells him empties it.</summary>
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

    public void ClearData()
    {
        logs.Clear();
        enemyRaidlogs.Clear();
    }
}
