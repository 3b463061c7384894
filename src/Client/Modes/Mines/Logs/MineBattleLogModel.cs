/// <summary>The player's fights for mines, the newest first.</summary>
public class MineBattleLogModel : Singleton<MineBattleLogModel>, IPlayerData
{
    /// <summary>
    /// The swapped operands turn the order round: ids 3, 7 and 5 come out as 7, 5, 3. The newest
    /// comes first as long as later fights have higher ids.
    /// </summary>
    static readonly Comparer<int> NewestFirst = Comparer<int>.Create(static (a, b) => b.CompareTo(a));

    readonly Dictionary<int, DMineBattleLog> logs = [];

    public SortedDictionary<int, DMineBattleLog> attackLogs { get; } = new(NewestFirst);

    public SortedDictionary<int, DMineBattleLog> defLogs { get; } = new(NewestFirst);

    public void OnMineBattleLogInit(SCMineInit message)
    {
        logs.Clear();
        foreach (var log in message.logs)
            logs[log.id] = log;
        SortAttackAndDefData();
    }

    public void OnMineBattleLogUpdate(SCMineUpdate message)
    {
        foreach (var log in message.logAdd.Concat(message.logMod))
            logs[log.id] = log;
        // Deletions come last, so an id that is both added and deleted in one message ends up
        // gone. An unknown id is passed over.
        foreach (var id in message.logDel)
            logs.Remove(id);
        SortAttackAndDefData();
    }

    void IPlayerData.ClearData() => Clear();

    void SortAttackAndDefData()
    {
        attackLogs.Clear();
        defLogs.Clear();
        foreach (var (id, log) in logs)
            (log.isAttacker ? attackLogs : defLogs)[id] = log;
    }
}
