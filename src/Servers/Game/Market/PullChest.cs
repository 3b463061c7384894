namespace Kettlehelm.Servers.Game;

/// <summary>
/// The chest that a player's pulls fill. Two kinds of pools have so many for each round, the others for each day; further pulls don't
/// count. What they have filled stays theirs.
/// </summary>
sealed class PullChest(Player player, ConfSummonGroups pool)
{
    public const int AtlanPool = (int)SummonTypeEnum.Atlan_Northland;
    public const int LemuriaPool = (int)SummonTypeEnum.Lemuria_S3;

    readonly SummonState state = player.Get<SummonState>();

    public int Pulls => state.Pulls.Find(tally => tally.Key == pool.sign)?.Count ?? 0;

    /// <summary>How many more the player can fill.</summary>
    public int Left => Math.Max(0, Most - (state.Earned.Find(IsCurrent)?.Count ?? 0));

    public long CoolDown => Left > 0 || IsPerRound ? 0 : Until - player.World.Now;

    bool IsPerRound => pool.mutex is AtlanPool or LemuriaPool;

    int Most => ConfConstants.Int(IsPerRound ? "ATLANTIS_CHEST_BOX_NUMBER" : "EPIC_CHEST_BOX_NUMBER");

    long Until => IsPerRound ? SummonCalendar.RoundOf(pool, player.World.Now).End : Time.NextMidnight(player.World.Now);

    public void Count(int pulls)
    {
        if (pool.dropId == 0 || pool.getGiftNum <= 0 || Left == 0)
            return;
        var begun = Pulls % pool.getGiftNum;
        var counted = Math.Min(pulls, Left * pool.getGiftNum - begun);
        var earned = (state.Earned.Find(IsCurrent)?.Count ?? 0) + (begun + counted) / pool.getGiftNum;
        state.Earned.RemoveAll(chests => chests.Sign == pool.sign);
        state.Earned.Add(
            new()
            {
                Sign = pool.sign,
                Until = Until,
                Count = earned,
            }
        );
        Add(counted);
    }

    /// <summary>False when none is full.</summary>
    public bool TakeOne()
    {
        if (Pulls < pool.getGiftNum)
            return false;
        Add(-pool.getGiftNum);
        return true;
    }

    bool IsCurrent(EarnedChests chests) => chests.Sign == pool.sign && chests.Until == Until;

    void Add(int pulls)
    {
        var count = Pulls + pulls;
        state.Pulls.RemoveAll(tally => tally.Key == pool.sign);
        state.Pulls.Add(new() { Key = pool.sign, Count = count });
    }
}
