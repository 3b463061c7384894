/*
 * Copies a builder slot's state onto its building and, once the job has ended, notifies the other
 * models and the interface. The other requests here only send a message and change nothing
 * locally; a swap of plots takes effect in SCBuildingRelocate, when the server reports success.
 * Buildings are looked up by id, so they must be stored first; an unknown id leaves timers and
 * plots as they were.
 */
using Orvex.Net;

// The builders' jobs.
public partial class HomeModel
{
    const int TalentGuideLevel = 10;

    /// <summary>Applies what a builder does to the building it works on, and celebrates a job that has ended.</summary>
    public void SetBuildingTime(BuildQueueData slot)
    {
        if (GetBuildingByBId(slot.buildingId) is not { } building)
            return;
        building.State = slot.queueState;
        building.timerEndTime = slot.endTime;
        // Has to come before the total time is worked out, because GetConversionOf finds its row
        // through this id.
        building.targetBuildingId = slot.queueState == eBuildingState.Convert ? slot.targetBuildingId : 0;
        if (slot.queueState != eBuildingState.Convert)
            building.timerTotalTime = building.config?.upgradeTime ?? 0;
        else if (GetConversionOf(building) is { } conversion)
            building.timerTotalTime = conversion.convertTime;
        BuildingTipModel.Instance.SetBuildingTime(building);
        // Idle alone is not enough: with an end time of 500, an idle building stops here at 499
        // and is celebrated from 500 on.
        if (building.State != eBuildingState.Idle || PlayerInfoModel.Instance.CurrentTimestamp < building.timerEndTime)
            return;
        // Frees the slot, so passing it in again no longer finds this building and repeats the
        // celebration.
        slot.buildingId = 0;
        var bus = NotificationManager.Instance;
        bus.Notify(ApplicationCMD.BUILDING_UP_LV, building.buildingId);
        if (building is { buildingType: eBuildingType.ArtifactFurnace, level: > 1 })
            MineBattleModel.Instance.CheckMineWar2Accwiz();
        if (building.buildingType == eBuildingType.Watchtower && building.level == 1)
            bus.Notify(ApplicationCMD.CheckMainUIFunctionBtnOpen);
        if (building is { buildingType: eBuildingType.Stronghold, level: TalentGuideLevel })
            TalentModel.Instance.CheckTalentAccwiz();
        // The level is taken as already raised: a stronghold that now has level 10 reports 9 and
        // 10.
        if (building.buildingType == eBuildingType.Stronghold)
            DataCollectionManager.Instance.BuildingUpgradeDataCollection(building.level - 1, building.level);
        CloseRingOf(building);
        bus.Notify(ApplicationCMD.REFRESH_TOKEN);
    }

    /// <summary>Ends the job at a building at once, for gems.</summary>
    public void CSCompleteBuildingWorker(int buildingid) =>
        Net.Send(new CSCompleteBuildingWorker { buildingId = buildingid, workerId = -1 }, true);

    /// <summary>Lets gems pay for what another request lacks.</summary>
    public void CSExchangeFunc(int functype, List<long> list)
    {
        var request = new CSExchangeFunc { funcType = functype };
        request.@params.AddRange(list);
        Net.Send(request, true);
    }

    /// <summary>Lets two buildings change places.</summary>
    public void CSBuildingRelocate(int buildingId, int targetId) =>
        Net.Send(new CSBuildingRelocate { buildingId = buildingId, targetBuildingId = targetId }, true);

    public void SCBuildingRelocate(SCBuildingRelocate message)
    {
        if (!message.success)
        {
            LogHub.Error("建筑换位失败");
            Dialogs.Refused();
            return;
        }
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_End);
        var from = GetBuildingByBId(message.fromBuildingId);
        var to = GetBuildingByBId(message.toBuildingId);
        if (from != null && to != null)
        {
            (from.gridId, to.gridId) = (to.gridId, from.gridId);
            // The plots are already swapped here, so both entries get overwritten: buildings 7 on
            // plot 1 and 9 on plot 2 end as plot 2 to 7 and plot 1 to 9.
            grid_buildingDict[from.gridId] = from.buildingId;
            grid_buildingDict[to.gridId] = to.buildingId;
        }
        // Sent even if a building was not found, so listeners can receive null.
        NotificationManager.Instance.Notify(ApplicationCMD.RELOCATE_SUCESS, from, to);
    }
}
