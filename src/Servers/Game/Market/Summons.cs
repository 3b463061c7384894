namespace Kettlehelm.Servers.Game;

/// <summary>Pulling heroes, troops and artifacts out of pools.</summary>
sealed class Summons : Domain
{
    const int Free = 1;
    const int WithTokens = 2;
    const int HeroResult = 0;
    const int TroopResult = 1;
    const int ArtifactResult = 2;
    const int ArtifactPool = 6;

    public Summons()
    {
        On<CSSummonInfo>((player, _) => Enter(player));
        On<CSSummonHero>((player, request) => Pull(player, request.summonSn, request.summonWay));
        On<CSSummonOpenSignBox>((player, request) => OpenChest(player, request.sign));
    }

    public override void Enter(Player player) =>
        player.Send(new SCSummonInfo { summons = OpenPools().ConvertAll(pool => StateOf(player, pool)) });

    static List<ConfSummonGroups> OpenPools() => ConfSummonGroups.array.FindAll(pool => pool.startTime.Length == 0);

    static DSummonInfo StateOf(Player player, ConfSummonGroups pool)
    {
        var free = FreePullsOf(player, pool);
        return new DSummonInfo
        {
            summonSn = pool.sn,
            canFree = free.Left > 0,
            nextFreeSummonTime = free.Left > 0 ? 0 : Math.Max(0, free.Next - player.World.Now),
            leftFreeTimes = free.Left,
            signBoxTimes = CountOf(player, pool.sign).Count,
        };
    }

    /// <summary>
    /// A refused pull or chest is answered with the pools as they are: the client waits, and has counted its chest already.
    /// </summary>
    void Pull(Player player, int sn, int way)
    {
        if (OpenPools().Find(candidate => candidate.sn == sn) is not { } pool || !Pay(player, pool, way, out var pulls))
        {
            Enter(player);
            return;
        }
        var results = Enumerable.Range(0, pulls).Select(_ => Draw(pool)).Where(bonus => bonus.amountType > 0).ToList();
        var reward = new DDropInfo();
        foreach (var bonus in results)
            reward.Add(
                bonus.type switch
                {
                    HeroResult => Rewards.HeroKind,
                    TroopResult => Rewards.TroopKind,
                    _ => Rewards.ArtifactKind,
                },
                bonus.amountType,
                1
            );
        Rewards.Grant(player, reward, pool.mutex == ArtifactPool ? RewardSource.ArtifactSummon : RewardSource.Summon);
        CountOf(player, pool.sign).Count += pulls;
        Progress.Count(player, Deed.Summoned, pool.mutex, pulls);
        player.Send(new SCSummonHero { result = results, freeSummonTime = StateOf(player, pool).nextFreeSummonTime });
    }

    static bool Pay(Player player, ConfSummonGroups pool, int way, out int pulls)
    {
        (pulls, var gems) = way switch
        {
            3 => (1, pool.diamondCost),
            4 => (10, pool.diamond10Cost),
            5 => (30, pool.diamond30Cost),
            _ => (1, 0),
        };
        if (way == WithTokens)
            return pool.tokenSn > 0 && new Bill().AddItem(pool.tokenSn, pool.tokenCnt).Pay(player);
        if (way != Free)
            return gems > 0 && new Bill().Add(Resource.Gems, gems).Pay(player);
        var free = FreePullsOf(player, pool);
        if (free.Left <= 0)
            return false;
        free.Left--;
        if (free.Next <= player.World.Now)
            free.Next = player.World.Now + Interval(pool);
        return true;
    }

    static DBonus Draw(ConfSummonGroups pool)
    {
        var sort = Dice.Pick([HeroResult, TroopResult, ArtifactResult], kind => kind switch
            {
                HeroResult => WeightOf(pool.groupId, pool.groupWeight),
                TroopResult => WeightOf(pool.troopGroupId, pool.troopGroupWeight),
                _ => WeightOf(pool.artifactGroupId, pool.artifactGroupWeight),
            });
        return new DBonus
        {
            type = sort,
            amount = 1,
            amountType = sort switch
            {
                HeroResult => DrawHero(pool.groupId),
                TroopResult => DrawTroop(pool.troopGroupId),
                _ => DrawArtifact(pool.artifactGroupId),
            },
        };
    }

    static int WeightOf(int group, int weight) => group <= 0 ? 0 : Math.Max(1, weight);

    static int DrawHero(int group)
    {
        var type = Dice.Pick(ConfDropGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropHeros.array.FindAll(row => row.typeId == type), row => row.weight)?.heroId ?? 0;
    }

    static int DrawTroop(int group)
    {
        var type = Dice.Pick(ConfDropTroopGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropTroops.array.FindAll(row => row.typeId == type), row => row.weight)?.troopId ?? 0;
    }

    static int DrawArtifact(int group)
    {
        var type = Dice.Pick(ConfDropArtifactGroups.array.FindAll(row => row.groupId == group), row => row.weight)?.typeId;
        return Dice.Pick(ConfDropArtifacts.array.FindAll(row => row.typeId == type), row => row.weight)?.artifactId ?? 0;
    }

    void OpenChest(Player player, int sign)
    {
        var pool = OpenPools().Find(candidate => candidate.sign == sign && candidate.getGiftNum > 0);
        if (pool == null || CountOf(player, sign).Count < pool.getGiftNum)
        {
            Enter(player);
            return;
        }
        CountOf(player, sign).Count -= pool.getGiftNum;
        player.Send(new SCSummonOpenSignBox { dropInfo = Rewards.RollAndGrant(player, pool.dropId, RewardSource.Summon) });
    }

    /// <summary>The pool's free pulls, with those that have come in the meantime.</summary>
    static FreePulls FreePullsOf(Player player, ConfSummonGroups pool)
    {
        var all = player.Get<SummonState>().Free;
        var free = all.Find(candidate => candidate.Pool == pool.sn);
        if (free == null)
            all.Add(free = new FreePulls { Pool = pool.sn });
        var most = Math.Max(1, pool.freeTimes) + VipCards.ExtraPulls(player);
        if (pool.canFree && free.Next <= player.World.Now && free.Left < most)
        {
            free.Left = most;
            free.Next = player.World.Now + Interval(pool);
        }
        return free;
    }

    static long Interval(ConfSummonGroups pool) => (pool.freeInterval > 0 ? pool.freeInterval : 86_400) * 1000L;

    static Tally CountOf(Player player, int sign)
    {
        var counts = player.Get<SummonState>().Pulls;
        var count = counts.Find(candidate => candidate.Key == sign);
        if (count == null)
            counts.Add(count = new Tally { Key = sign });
        return count;
    }
}
