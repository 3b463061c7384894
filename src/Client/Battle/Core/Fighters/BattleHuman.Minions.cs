// The minions that stand in front of a hero or an enemy.
public abstract partial class BattleHuman
{
    public const int MaxMinions = 3;

    /// <summary>The living ones, the newest first.</summary>
    public readonly List<BattleMinionData> MinionList = [];

    // Still to be shown
    readonly List<BattleMinionData> _deadMinionList = [];
    readonly List<BattleMinionData> _hurtMinionList = [];

    public List<BattleMinionData> GetMinionList() => MinionList;

    public void AddMinion(BattleMinionData minionData) => MinionList.Insert(0, minionData);

    public void RemoveMinion(int key) => MinionList.RemoveAt(key);

    /// <summary>Makes room for one more: the oldest leaves a full row, without a death.</summary>
    public BattleMinionData? RemoveLastMinion()
    {
        if (MinionList.Count < MaxMinions)
            return null;
        var oldest = MinionList[MaxMinions - 1];
        RemoveMinion(MaxMinions - 1);
        return oldest;
    }

    /// <summary>The minions take a damage, the oldest first. Returns what is left of it.</summary>
    public int MinionHurt(int damage)
    {
        for (var i = MinionList.Count - 1; i >= 0 && damage > 0; i--)
        {
            var minion = MinionList[i];
            var taken = (int)Math.Min(damage, minion.hp);
            minion.HurtOnly(taken);
            damage -= taken;
            if (minion.hp > 0)
                _hurtMinionList.Add(minion);
            else
                KillMinion(i);
        }
        return damage;
    }

    public void MinionClear()
    {
        while (MinionList.Count > 0)
            ClearLastMinion();
    }

    public void MinionClearWithId(int snId)
    {
        for (var i = MinionList.Count - 1; i >= 0; i--)
        {
            if (MinionList[i].confSn == snId)
                KillMinion(i);
        }
    }

    public void ClearLastMinion() => KillMinion(MinionList.Count - 1);

    /// <summary>Shows what has happened to his minions since the last call.</summary>
    public void PlayDeadMinion()
    {
        for (var i = MinionList.Count - 1; i >= 0; i--)
            MinionList[i].UI?.RefreshHp();
        for (var i = _deadMinionList.Count - 1; i >= 0; i--)
            _deadMinionList[i].PlayDeadMovie();
        for (var i = _hurtMinionList.Count - 1; i >= 0; i--)
            _hurtMinionList[i].UI?.ShowWhiteColor();
        _deadMinionList.Clear();
        _hurtMinionList.Clear();
    }

    public void CheckMinionGroup() => GetUI()?.CheckMinionGroup();

    /// <summary>Counts the minions' rounds down; those whose time has come cast their skill.</summary>
    public void MinionBuffEffect()
    {
        if (MinionList.Count == 0)
            return;
        foreach (var minion in MinionList)
            minion.reduceRound();
        foreach (var minion in MinionList.ToArray())
        {
            if (!minion.IsCanUseSkill())
                continue;
            minion.ResetRound();
            CurrentBattle.Driver.MinionSkillAttack(minion, null);
        }
    }

    void KillMinion(int index)
    {
        var minion = MinionList[index];
        minion.hp = 0;
        minion.kill();
        RemoveMinion(index);
        _deadMinionList.Add(minion);
        minion.LogAs(BattleLogType.RemoveMinion);
    }

    void ForgetMinions()
    {
        foreach (var minion in MinionList.Concat(_deadMinionList))
            minion.PlayDeadMovieQuickly();
        MinionList.Clear();
        _deadMinionList.Clear();
        _hurtMinionList.Clear();
    }
}
