/// <summary>The bars over one building: its builder's job, or else what it makes.</summary>
public class BuildingTimeMgr(Transform owner)
{
    const float Above = 0.5f;

    BuildingTime? buildingTime;
    BuildingTime? functionTime;

    public HomeBuildingData? buildingData { get; set; }

    /// <summary>Shows the builder's job; false when there is none.</summary>
    public bool CheckBuilding()
    {
        // Time stands still while the guide speaks.
        if (buildingData is { IsBusy: true } && buildingTime != null && GuideManager.Instance.IsGuide)
            return true;
        // A job counts as over only when its end lies before the current second; in the very
        // second of its end the bar is still there.
        if (buildingData is not { IsBusy: true } || buildingData.timerEndTime < PlayerInfoModel.Instance.CurrentTimestamp)
        {
            DestroyCommonTime(ref buildingTime);
            return false;
        }
        // The bar is made once and reused by later calls. If it can't be made the slot stays null,
        // the result is still true, and the next call tries again.
        if (buildingTime == null)
        {
            buildingTime = CreateCommonTime();
            buildingTime?.SetBuildQueue();
        }
        buildingTime?.SetData(BuildingTipModel.Instance.GetBuildingTimeData(buildingData.buildingId), owner, 0, Above);
        return true;
    }

    /// <summary>Shows what the workshop makes.</summary>
    public void CheckFunction(int buildingId)
    {
        // The bar goes as soon as there is no countdown; otherwise the existing one gets the new
        // times, or a new one is made first.
        if (!BuildingTipModel.Instance.IsCountDown(buildingId, out var times))
            DestroyCommonTime(ref functionTime);
        else
            (functionTime ??= CreateCommonTime())?.SetData(times, owner, 0, Above);
    }

    public void Dispose()
    {
        buildingData = null;
        DestroyCommonTime(ref buildingTime);
        DestroyCommonTime(ref functionTime);
    }

    /// <summary>
    /// Null when the container for bars is gone, which is why callers use the result with a null
    /// check.
    /// </summary>
    static BuildingTime? CreateCommonTime() =>
        HomeOverlay.Bars.IfAlive() is { } container ? new(UITemplate.Add<Transform>("Home/BuildingTime", container).SceneObject) : null;

    /// <summary>
    /// Emptying the slot matters as much as the disposal: the next check sees null and makes a new
    /// bar instead of feeding a disposed one.
    /// </summary>
    static void DestroyCommonTime(ref BuildingTime? slot)
    {
        slot?.Dispose();
        slot = null;
    }
}
