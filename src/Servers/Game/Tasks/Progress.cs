/*
 * Hands one deed of a player to missions and chapter tasks, which are matched here against their
 * table rows, then to box missions, battle pass and tarot.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Tells everything that sets tasks what the player has done.</summary>
static class Progress
{
    public static void Count(Player player, Deed deed, int parameter = 0, int amount = 1)
    {
        var done = new Deeds(deed, parameter, amount);
        var missions = player.Get<MissionState>();
        foreach (var mission in missions.Records)
        {
            if (ConfTask.Get(mission.missionSn) is { } row && done.CountFor(row.taskConditon, row.taskPara1))
                missions.Count(mission, row, amount);
        }
        foreach (var task in player.Get<ChapterTaskState>().Tasks)
        {
            // Parameters that are null, empty or begin with 0 accept every deed of the type; [3,
            // 5] accepts only 3 and 5.
            if (
                ConfChapterTask.Get(task.sn) is { } row
                && row.objectiveType == (int)deed
                && (row.objectiveParam1 is not [not 0, ..] || row.objectiveParam1.Contains(parameter))
            )
                ChapterTasks.Advance(player, task, amount);
        }
        BoxMissions.Count(player, done);
        BattlePass.Count(player, done);
        Tarot.Count(player, done);
    }
}
