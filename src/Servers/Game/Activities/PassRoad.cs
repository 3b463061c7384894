/*
 * Answers what the battle pass tables hold for one round: its levels, its first quests and the
 * descriptions that the client gets. An instance carries nothing but the round's number, so
 * PassState makes a new one whenever it needs the road. The number picks a template, and Holds
 * then filters levels and main quests down to those of that template or of all templates. Daily
 * quests depend on the day instead and are static.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>What the tables say of one round of the battle pass. The templates take turns.</summary>
sealed class PassRoad(int round)
{
    const int EveryTemplate = 0;

    /// <summary>
    /// To be asked before a road is used, since Template divides by this count.
    /// </summary>
    public static bool Exists => ConfBattlepassTemplate.array.Count > 0;

    /// <summary>
    /// With three templates, round 7 uses the one at index 1. A change in the number of rows can
    /// therefore change the template of a round that is under way.
    /// </summary>
    ConfBattlepassTemplate Template => ConfBattlepassTemplate.array[round % ConfBattlepassTemplate.array.Count];

    /// <summary>
    /// Filtered and sorted anew at each use, so nothing here goes stale.
    /// </summary>
    IEnumerable<ConfBattlepassLevel> Levels => ConfBattlepassLevel.array.Where(row => Holds(row.activityId)).OrderBy(row => row.level);

    /// <summary>The main quests that follow no other one.</summary>
    public IEnumerable<int> FirstQuests =>
        ConfBattlepassQuest
            .array.Where(row =>
                row.type == PassQuest.Main
                && Holds(row.activityId)
                && !ConfBattlepassQuest.array.Exists(other => other.nextQuestId == row.sn)
            )
            .Select(row => row.sn);

    /// <summary>
    /// A key without a row is not daily. PassState also uses this to choose which quests end at
    /// midnight.
    /// </summary>
    public static bool IsDaily(int quest) => ConfBattlepassQuest.Get(quest)?.type == PassQuest.Daily;

    /// <param name="day">Days since 1970.</param>
    public static int[] DailyQuests(long day)
    {
        // The schedule repeats after its last row: with 10 rows, day 20,003 takes the one at index
        // 3. An empty table makes the divisor 1, finds no row and gives no quests. Keys that do
        // not belong to a daily quest are dropped.
        var schedule = ConfDailyQuestSchedule.array;
        return schedule.ElementAtOrDefault((int)(day % Math.Max(1, schedule.Count))) is { } row
            ? Array.FindAll([row.dailyQuestId1, row.dailyQuestId2, row.dailyQuestId3], IsDaily)
            : [];
    }

    /// <summary>Null beyond the top.</summary>
    public ConfBattlepassLevel? Level(int level) => Levels.FirstOrDefault(row => row.level == level);

    /// <summary>
    /// The key sent here is the bare round number, not the one from Activity.KeyAt. Quests whose
    /// row is gone are left out.
    /// </summary>
    public DActivityBattlepassConf Describe(IEnumerable<int> quests) =>
        new()
        {
            battlepassSn = round,
            tempConf = new()
            {
                name = Template.name,
                subname = Template.subname,
                icon = Template.icon,
            },
            questConfs = [.. quests.Select(ConfBattlepassQuest.Get).OfType<ConfBattlepassQuest>().Select(Describe)],
            levelConfs = [.. Levels.Select(Describe)],
        };

    /// <summary>
    /// Also used by BattlePass.Show, for quests that begin while the window is open.
    /// </summary>
    public static DActivityBattlepassQuestConf Describe(ConfBattlepassQuest row) =>
        new()
        {
            sn = row.sn,
            icon = row.icon,
            name = row.name,
            description = row.description,
            type = row.type,
            nextQuestId = row.nextQuestId,
            objectiveType = row.objectiveType,
            objectiveParam1 = row.objectiveParam1,
            objectiveParam2 = row.objectiveParam2,
            objectiveValue = row.objectiveValue,
            rewardExpCount = row.rewardExpCount,
        };

    /// <summary>
    /// Makes a new object at each call, which matters because PassState.DescribeRoad overwrites the
    /// paid reward for a player who owns the avatar. The table's row must stay as it is for the
    /// others.
    /// </summary>
    static DActivityBattlepassLevelConf Describe(ConfBattlepassLevel row) =>
        new()
        {
            level = row.level,
            reqExp = row.reqExp,
            freePassRewardType = row.freePassRewardType,
            freePassRewardId = row.freePassRewardId,
            freePassRewardCount = row.freePassRewardCount,
            freePassUIFlag = row.freePassUIFlag,
            battlePassRewardType = row.battlePassRewardType,
            battlePassRewardId = row.battlePassRewardId,
            battlePassRewardCount = row.battlePassRewardCount,
            battlePassUIFlag = row.battlePassUIFlag,
            reviewLevel = row.reviewLevel,
            reqGemsPerExp = row.reqGemsPerExp,
        };

    bool Holds(int template) => template == EveryTemplate || template == Template.sn;
}
