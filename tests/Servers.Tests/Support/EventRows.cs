/*
 * Fills the tables with four recurring events and a chain for beginners. AddEvent writes when an
 * event runs, AddChain writes its stages, and the event's id in activeType joins the two. Each
 * chain passes a callback for what is special about its stages.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>
/// Events that all begin on the first of 28 days. The players' three heroes have one star, class 1 and the colours 1 to 3.
/// </summary>
static class EventRows
{
    public const int Cycle = 28;
    public const int Stroll = 901;
    public const int Trial = 902;
    public const int Champions = 903;
    public const int Race = 904;
    public const int Beginners = 100;

    const int Prizes = 904_100;

    /// <summary>
    /// Puts set, difficulty and stage into one key: Level(904, 1, 2) is 904012. Stages must stay
    /// below 10, or they would run into the difficulty.
    /// </summary>
    public static int Level(int set, int difficulty, int stage) => set * 1000 + difficulty * 10 + stage;

    public static void Add()
    {
        AddEvent(Stroll, kind: 1, rarity: 1, days: 2);
        // The two stages cost different energy, 5 and 16, so a test can tell which one was
        // charged.
        AddChain(Stroll, kind: 1, difficulty: 0, stages: 2, row => row.energy = row.stage == 1 ? 5 : 16);

        AddEvent(Trial, kind: 1, rarity: 7, days: 2);
        AddChain(Trial, kind: 1, difficulty: 0, stages: 2, row =>
            (row.teamId, row.specialAttackId, row.needLevel) = (501, Trial, row.stage)
        );
        Rows.Add<ConfSpecialAttack>(Trial, row => (row.par1, row.par2) = ([1], [1, 2]));

        AddEvent(Champions, kind: 1, rarity: 6, days: 2);
        AddChain(Champions, kind: 1, difficulty: 0, stages: 2, row => row.teamId = 401);

        AddEvent(Race, kind: 2, rarity: 0, days: 5);
        AddChain(Race, kind: 2, difficulty: 1, stages: 2, row => (row.teamId, row.levelScore, row.levelTime) = (101, 1200, 100));
        AddChain(Race, kind: 2, difficulty: 2, stages: 1, row => (row.teamId, row.specialAttackId) = (102, Race));
        AddChain(Race, kind: 2, difficulty: 3, stages: 2, row => (row.teamId, row.levelScore) = (103, 500));
        Rows.Add<ConfSpecialAttack>(Race, row => row.par1 = [0]);
        // Each prize is a different number of gems, so the sum a player gets shows which prizes
        // were paid.
        Rows.Add<ConfDrops>(Prizes + 10, row => row.gemMin = 7);
        Rows.Add<ConfDrops>(Prizes + 11, row => row.gemMin = 100);
        Rows.Add<ConfDrops>(Prizes + 12, row => row.gemMin = 10);
        Rows.Add<ConfDrops>(Prizes + 31, row => row.gemMin = 1000);
        Rows.Add<ConfConstants>("MONTH_QUEST_RANK_BANDS", row => row.value = "1,2");
        Rows.Add<ConfConstants>("MONTH_QUEST_START_SHOW_TIME", row => row.value = "86400");
        Rows.Add<ConfConstants>("MONTH_QUEST_REWARD_DELAY_TIME", row => row.value = "600");
        Rows.Add<ConfConstants>("MONTH_QUEST_END_SHOW_TIME", row => row.value = "86400");

        // Beginners has stages but no event row. Its three stages open on days 0, 1 and 2.
        AddChain(Beginners, kind: 3, difficulty: 1, stages: 3, row => row.openDay = row.stage - 1);
        // AddChain gives this drop to the stages of all chains, not only to those of Stroll.
        Rows.Add<ConfDrops>(Stroll, row => row.ironMin = 30);
    }

    static void AddEvent(int id, int kind, int rarity, int days) =>
        Rows.Add<ConfActiveRefresh>(id, row =>
            (row.activeMainType, row.activeType, row.rarityLevel, row.startTime, row.endTime, row.monthRewardGroupId) = (
                kind,
                id,
                rarity,
                $"0/{Cycle}",
                $"{days}",
                Prizes
            )
        );

    static void AddChain(int set, int kind, int difficulty, int stages, Action<ConfActiveInfo> more)
    {
        foreach (var stage in Enumerable.Range(1, stages))
        {
            Rows.Add<ConfActiveInfo>(Level(set, difficulty, stage), row =>
            {
                row.activeMainType = kind;
                row.activeType = set;
                row.difficult = difficulty;
                row.stage = stage;
                row.battleData = 10101;
                row.dropID = Stroll;
                // Neighbouring stages have neighbouring keys, so one less is the stage before and
                // one more the next. Zero marks the ends of the chain: with two stages of 901,
                // 901001 leads to 901002 and that to 0.
                row.unlock = stage > 1 ? row.sn - 1 : 0;
                row.nextSn = stage < stages ? row.sn + 1 : 0;
                // Runs last, so the callback can read the stage and override the common values.
                more(row);
            });
        }
    }
}
