/*
 * Runs the pools: it sends their state, takes payment for pulls, and opens chests. A pull finds
 * the open pool, pays, draws through SummonDraw, grants the reward, fills the PullChest, and sends
 * the new state before the results. Free pulls have no timer of their own. FreePullsOf brings a
 * pool's record up to date whenever it is read, so even building the state for the client can
 * change what is saved.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Pulling heroes, troops and artifacts out of pools.</summary>
sealed class Summons : Domain
{
    const int FirstTroop = 22101;

    public Summons()
    {
        On<CSSummonInfo>((player, _) => Enter(player));
        On<CSSummonHero>((player, request) => Pull(player, request.summonSn, request.summonWay), (player, _) => Enter(player));
        On<CSSummonOpenSignBox>((player, request) => OpenChest(player, request.sign), (player, _) => Enter(player));
    }

    /// <summary>A new VIP needn't wait a day for the further free pulls.</summary>
    public static void AddFreePulls(Player player, int count)
    {
        foreach (var pool in OpenPools(player).Where(pool => pool.canFree))
        {
            var free = FreePullsOf(player, pool);
            // The extra pulls stop at the pool's maximum: with 1 left, 3 more and a maximum of 3,
            // the player has 3.
            free.Left = Math.Min(free.Left + count, MostFreePulls(player, pool));
        }
        player.SendAfterUpdates(StateOf(player));
    }

    public override void Enter(Player player) => player.Send(StateOf(player));

    public override void NewDay(Player player) => Enter(player);

    /// <summary>No window asks when its countdown ends.</summary>
    public override void Tick(Player player)
    {
        var now = player.World.Now;
        // Entering refills the pulls and moves Next ahead, so this doesn't hold again at the
        // following tick. A Next of 0 means that no countdown has begun.
        if (player.Get<SummonState>().Free.Exists(free => free.Left == 0 && free.Next > 0 && free.Next <= now && IsOpen(free.Pool)))
            Enter(player);

        bool IsOpen(int sn) => OpenPools(player).Exists(pool => pool.sn == sn && pool.canFree);
    }

    static List<ConfSummonGroups> OpenPools(Player player) => SummonCalendar.OpenPools(player.World.Now);

    static SCSummonInfo StateOf(Player player) =>
        new()
        {
            summons = OpenPools(player).ConvertAll(pool => StateOf(player, pool)),
            monthHeroSn = SummonCalendar.MonthHero(player.World.Now)?.sn ?? 0,
        };

    /// <summary>
    /// Reading the free pulls may create or refill their record, so this is more than a look at the
    /// state.
    /// </summary>
    static DSummonInfo StateOf(Player player, ConfSummonGroups pool)
    {
        var now = player.World.Now;
        var free = FreePullsOf(player, pool);
        var chest = new PullChest(player, pool);
        return new DSummonInfo
        {
            summonSn = pool.sn,
            canFree = free.Left > 0,
            nextFreeSummonTime = free.Left > 0 ? 0 : Math.Max(0, free.Next - now),
            leftFreeTimes = free.Left,
            leftTime = pool.startTime == "" ? 0 : SummonCalendar.RoundOf(pool, now).End - now,
            signBoxTimes = chest.Pulls,
            epicBoxCdTime = chest.CoolDown,
            leftAtlasBoxs = pool.mutex == PullChest.AtlanPool ? chest.Left : 0,
            leftLemuriaBoxs = pool.mutex == PullChest.LemuriaPool ? chest.Left : 0,
        };
    }

    /// <summary>
    /// A refused pull or chest is answered with the pools as they are: the client waits, and has counted its chest already.
    /// </summary>
    void Pull(Player player, int sn, int way)
    {
        // The order matters: payment is tried once the pool is known to be open, and Pay also
        // tells how many pulls were bought.
        if (OpenPools(player).Find(candidate => candidate.sn == sn) is not { } pool || !Pay(player, pool, way, out var pulls))
        {
            Enter(player);
            return;
        }
        var monthHero = SummonCalendar.MonthHero(player.World.Now)?.heroId ?? 0;
        // ToList fixes the draws; a lazy sequence would roll the dice anew each time it was read.
        // Draws that found nothing have id 0 and are left out.
        var results = Enumerable
            .Range(0, pulls)
            .Select(_ => SummonDraw.Draw(pool, monthHero))
            .Where(bonus => bonus.amountType > 0)
            .ToList();
        // This may change the first result, so it has to come before the reward is built, or the
        // player would be shown one troop and given another.
        KeepFirstTroop(player, pool, results);
        var reward = new DDropInfo();
        foreach (var bonus in results)
            reward.Add(
                bonus.type switch
                {
                    SummonResult.Hero => BonusType.Hero,
                    SummonResult.Troop => BonusType.Troop,
                    _ => BonusType.Artifact,
                },
                bonus.amountType,
                1
            );
        Rewards.Grant(player, reward, pool.mutex == (int)SummonTypeEnum.Artifact ? RewardSource.ArtifactSummon : RewardSource.Summon);
        // The chest counts the pulls that were paid for, not the results.
        new PullChest(player, pool).Count(pulls);
        Progress.Count(player, Deed.Summoned, pool.mutex, pulls);
        // The time is that of the first open pool with free pulls, which need not be the one just
        // pulled from.
        var untilFree = OpenPools(player).Find(open => open.canFree) is { } free ? StateOf(player, free).nextFreeSummonTime : 0;
        // Whoever loses the line while the cards turn must not find the old prices and chests behind them.
        Enter(player);
        player.Send(new SCSummonHero { result = results, freeSummonTime = untilFree });
    }

    /// <summary>The guide that leads to the first troop goes on with a green one.</summary>
    static void KeepFirstTroop(Player player, ConfSummonGroups pool, List<DBonus> results)
    {
        var state = player.Get<SummonState>();
        if (pool.sn != PoolKey.Troop || state.HasBeatenTheDrum || results is not [var first, ..])
            return;
        state.HasBeatenTheDrum = true;
        first.amountType = FirstTroop;
    }

    /// <summary>
    /// Sets the number of pulls in every case, even when it returns false. Token and free pulls
    /// take the last arm, one pull for no gems, and are settled below.
    /// </summary>
    static bool Pay(Player player, ConfSummonGroups pool, int way, out int pulls)
    {
        (pulls, var gems) = (SummonWay)way switch
        {
            SummonWay.One => (1, pool.diamondCost),
            SummonWay.Ten => (10, pool.diamond10Cost),
            SummonWay.Thirty => (30, pool.diamond30Cost),
            _ => (1, 0),
        };
        if (way == (int)SummonWay.Token)
            return pool.tokenSn > 0 && new Bill().AddItem(pool.tokenSn, pool.tokenCnt).Pay(player);
        // A cost of 0 refuses the pull, which covers both an unknown way and a size that the pool
        // has no price for.
        if (way != (int)SummonWay.Free)
            return gems > 0 && new Bill().Add(GameResourceID.GEM, gems).Pay(player);
        var free = FreePullsOf(player, pool);
        if (free.Left <= 0)
            return false;
        free.Left--;
        // The countdown starts with the first pull from a full stock and isn't pushed back by
        // later ones. With 3 left and Next in the past, the first pull sets Next one interval
        // ahead; the second leaves it there.
        if (free.Next <= player.World.Now)
            free.Next = player.World.Now + Interval(pool);
        return true;
    }

    void OpenChest(Player player, int sign)
    {
        // A chest that needs 0 pulls has to be ruled out here, since TakeOne would find it full
        // every time.
        var pool = OpenPools(player).Find(candidate => candidate.sign == sign && candidate.getGiftNum > 0);
        if (pool == null || !new PullChest(player, pool).TakeOne())
        {
            Enter(player);
            return;
        }
        // TakeOne has already deducted the pulls, so the chest is used up before its content is
        // rolled.
        player.Send(new SCSummonOpenSignBox { dropInfo = Rewards.RollAndGrant(player, pool.dropId, RewardSource.Summon) });
    }

    /// <summary>The pool's free pulls, with those that have come in the meantime.</summary>
    static FreePulls FreePullsOf(Player player, ConfSummonGroups pool)
    {
        var all = player.Get<SummonState>().Free;
        var free = all.Find(candidate => candidate.Pool == pool.sn);
        // Next is 0 in a new record, so a pool with free pulls fills it at once below.
        if (free == null)
            all.Add(free = new FreePulls { Pool = pool.sn });
        var most = MostFreePulls(player, pool);
        if (pool.canFree && free.Next <= player.World.Now && free.Left < most)
        {
            // The stock is set to the maximum, not added to, so missed intervals don't pile up:
            // after three intervals away, a maximum of 2 still gives 2.
            free.Left = most;
            free.Next = player.World.Now + Interval(pool);
        }
        return free;
    }

    /// <summary>
    /// The table counts in seconds and the clock in milliseconds. Without an interval it is a day:
    /// 86,400 seconds, or 86,400,000 milliseconds.
    /// </summary>
    static long Interval(ConfSummonGroups pool) => (pool.freeInterval > 0 ? pool.freeInterval : 86_400) * 1000L;

    /// <summary>
    /// At least one pull counts even if the table says 0, and the VIP's come on top: 0 in the table
    /// and 2 extra make 3.
    /// </summary>
    static int MostFreePulls(Player player, ConfSummonGroups pool) => Math.Max(1, pool.freeTimes) + VipCards.ExtraPulls(player);
}
