/*
 * Derives mission progress during the tutorial from the table of player-data rows, not from a
 * running counter. Show passes raised missions to the handler of the server's update message, then
 * ShowBoxes writes the box missions directly. Both take their numbers from CountFor, which looks
 * at the current row and those before it.
 */
namespace Hot_Project;

/// <summary>What the missions count of the first lesson. The servers count the same when they take over.</summary>
static class LessonDeeds
{
    /// <summary>The first two heroes of a row have been summoned.</summary>
    const int SummonedHeroes = 2;

    public static void Show(ConfGuidePlayerData now)
    {
        // Capped at the target and kept only if above the recorded progress: with target 3, count
        // 5 and progress 2, the update carries 3.
        List<DMission> counted =
        [
            .. MissionModel
                .Instance.GetAllValues()
                .Where(static mission => !mission.IsLevel && mission.ConfTask.taskGroupSort == 1)
                .Select(mission => new DMission
                {
                    missionSn = mission.MissionSn,
                    progress = Math.Min(
                        mission.ConfTask.targetNum,
                        CountFor(mission.ConfTask.taskConditon, mission.ConfTask.taskPara1, now)
                    ),
                })
                .Where(static mission => mission.progress > MissionModel.Instance[mission.missionSn]!.Progress),
        ];
        if (counted.Count > 0)
            SCMissionHandler.OnSCMissionUpdate(new SCMissionUpdate { mod = counted });
        ShowBoxes(now);
    }

    static void ShowBoxes(ConfGuidePlayerData now)
    {
        foreach (var box in MissionModel.Instance.boxMissonDic.Values)
        {
            // Unlike the list in Show, this overwrites progress even with a lower count.
            if (ConfBoxTask.Get(box.missionSn) is { } row)
                box.progress = Math.Min(row.targetNum, CountFor(row.taskType, row.taskPara1, now));
        }
        NotificationManager.Instance.Notify(ApplicationCMD.MISSION_BOX_UPDATE);
    }

    static int CountFor(int deed, int parameter, ConfGuidePlayerData now)
    {
        // Stops before the current row; a row that isn't in the array would take in the whole
        // table.
        var before = ConfGuidePlayerData.array.TakeWhile(row => row != now).ToList();
        // Except yields distinct ids, so a repeated new building counts once, whereas Made counts
        // each entry.
        return (Deed)deed switch
        {
            Deed.BattleWon => before.Append(now).Count(static row => row.missionId > 0),
            Deed.Summoned => Math.Min(now.getHero.Length, SummonedHeroes),
            Deed.BuildingFinished => now.getBuildingConfId.Except(ConfGuidePlayerData.array[0].getBuildingConfId).Count(),
            Deed.Collected => before.Exists(static row => row.getBuildingResource.Max() > 0) && now.getBuildingResource.Max() <= 0 ? 1 : 0,
            Deed.Made => now.getBuildingConfId.Count(building => ConfBuilding.Get(building)!.buildingClass == parameter),
            _ => 0,
        };
    }
}
