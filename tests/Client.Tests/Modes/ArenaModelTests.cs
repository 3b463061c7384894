/*
 * Feeds server answers straight into the models for raids, battle logs and rankings and checks
 * what they keep. The raid tests cover the opponent's team and which suffered raids still have to
 * be reported; the ranking test covers which part of an answer is used. The models are singletons
 * that carry state from call to call, so the order of the answers within a test is part of what it
 * checks.
 */
using msg;

public sealed class ArenaModelTests : ShippedContentTest
{
    static RaidsModel Raids => RaidsModel.Instance;

    static BattleLogModel Logs => BattleLogModel.Instance;

    [Fact]
    public void An_opponent_fills_the_slots_and_outlasts_a_failed_search()
    {
        // Positions run from 1 to 5, so 0 and 6 are dropped. Position 2 lands at index 1 of the
        // slots, and the team's power is that one hero's.
        DMatchInfo opponent = new() { name = "Odo", heros = [At(2), At(0), At(6)] };
        Raids.SCPvpMatchResult(
            new()
            {
                result = true,
                opponentInfo = opponent,
                pvpBattleType = 1,
            }
        );
        // This failure brings no opponent. Result, error code and battle type are taken over,
        // while the slots, power and match info of the first answer must survive.
        Raids.SCPvpMatchResult(
            new()
            {
                errorCode = -3,
                pvpBattleType = 3,
                pvpBattleParam = 17,
            }
        );

        Assert.Equal((false, -3, PvpBattleType.BattleLog), (Raids.result, Raids.errorCode, Raids.pvpBattleType));
        Assert.Equal([false, true, false, false, false], Raids.teamHeroData.Select(hero => hero != null));
        Assert.Equal(Raids.teamHeroData[1]!.FightNum, Raids.teamPower);
        Assert.Equal(("Odo", 2), (Raids.dMatchInfo!.name, Raids.dMatchInfo.heros.Single().position));

        static DMatchHero At(int position) =>
            new()
            {
                position = position,
                hero = new()
                {
                    confId = 1101,
                    level = 3,
                    rank = 1,
                    skillLevel = 1,
                },
                troopSn = 1,
                troopLevel = 1,
            };
    }

    [Fact]
    public void Suffered_raids_wait_until_they_are_reported()
    {
        Logs.OnSCBattleLogInit(new() { logs = [new() { id = 1 }, new() { id = 2 }] });
        // Neither the raids of the first log nor an attack of one's own puts a message in the
        // queue.
        Logs.OnSCBattleLogUpdate(new() { adds = [new() { id = 3, isAttacker = true }] });
        Assert.False(MessageQueueManager.Instance.IsContainKey(MessageQueueType.PVP));

        Logs.OnSCBattleLogUpdate(new() { adds = [new() { id = 4 }] });
        // Entry 3 arrives a second time and is still listed once, and deleting the unknown 9 does
        // no harm. Both lists run from the highest id down.
        Logs.OnSCBattleLogUpdate(new() { adds = [new() { id = 5 }, new() { id = 3, isAttacker = true }], dels = [1, 9] });

        Assert.True(MessageQueueManager.Instance.IsContainKey(MessageQueueType.PVP));
        Assert.Equal([5, 4], Logs.enemyRaidlogs.Keys);
        Assert.Equal([5, 4, 3, 2], Logs.logs.Keys);
    }

    [Fact]
    public void A_raid_is_reported_at_each_login_until_its_report_has_been_open()
    {
        // The first log counts as known, so raid 7 is not reported. After it 8 and 9 are, at each
        // login, until Tell marks them as seen.
        Assert.Empty(SignIn(7));
        Assert.Equal([9, 8], SignIn(7, 8, 9));
        Assert.Equal([9, 8], SignIn(7, 8, 9));
        Logs.Tell();
        Assert.Empty(SignIn(7, 8, 9));
        // The servers were set up anew.
        Assert.Empty(SignIn());
        // The empty log before this has reset what counts as seen; otherwise id 1, being below 9,
        // would pass for old.
        Assert.Equal([1], SignIn(1));

        static IEnumerable<int> SignIn(params int[] raids)
        {
            // Clearing before each login shows that the mark of the last seen raid outlives
            // ClearData.
            Logs.ClearData();
            Logs.OnSCBattleLogInit(new() { logs = [.. raids.Select(static id => new DBattleLog { id = id })] });
            return Logs.enemyRaidlogs.Keys;
        }
    }

    /// <summary>
    /// The three parts of the answer carry the ranks 1, 3 and 5, so a number tells which part was
    /// read. A 0 means that the type left that ranking alone.
    /// </summary>
    [Theory]
    [InlineData(RankingType.Global, 1, 0, 0)]
    [InlineData(RankingType.Local, 0, 1, 0)]
    [InlineData(RankingType.Alliance, 0, 0, 5)]
    [InlineData(RankingType.All, 1, 3, 5)]
    public void An_answer_fills_the_rankings_of_its_type(RankingType type, int global, int local, int alliance)
    {
        var model = RankModel.Instance;
        // The global rank lives in another model, so it is set to 0 first to show whether the
        // answer touches it.
        PlayerModel.Instance.SetGlobalRank(0);
        model.SCGainRanking(
            new()
            {
                rankingType = (int)type,
                rankings1 = new() { ranking = 1 },
                rankings3 = new() { ranking = 3 },
                leagueRankings1 = new() { ranking = 5 },
            }
        );
        Assert.Equal(
            (global, local, alliance),
            (PlayerModel.Instance.globalRank, model.curLocalRank?.ranking ?? 0, model.curAllianceRank?.ranking ?? 0)
        );
    }
}
