/// <summary>The builder that everybody has, and the one that comes for a while with a VIP card.</summary>
public class BuildQueueModel : Singleton<BuildQueueModel>
{
    readonly BuildQueueData freeQueue = new(eBuildQueueType.Free);
    readonly BuildQueueData vipQueue = new(eBuildQueueType.Vip);

    /// <summary>A builder has time.</summary>
    public bool IsIdle => !freeQueue.IsBusy || vipQueue.IsActive && !vipQueue.IsBusy;

    public BuildQueueData GetQueue(eBuildQueueType type) => type == eBuildQueueType.Vip ? vipQueue : freeQueue;

    public void SetQueue(DBuildingWorker worker)
    {
        var slot = worker.lifeTime != 0 ? vipQueue : freeQueue;
        slot.SetQueue(worker);
        HomeModel.Instance.SetBuildingTime(slot);
    }

    /// <summary>The builder's job has ended.</summary>
    public void RemoveQueue(int id)
    {
        if ((freeQueue.queueId == id ? freeQueue : vipQueue.queueId == id ? vipQueue : null) is not { } slot)
            return;
        slot.RemoveQueue();
        HomeModel.Instance.SetBuildingTime(slot);
    }

    /// <summary>How long the building's next upgrade takes, in seconds.</summary>
    public int GetBuildQueueAllTime(HomeBuildingData building) => ConfBuilding.Get(building.config?.nextLevelSn ?? 0)?.upgradeTime ?? 0;

    /// <summary>Counts the builders at work; false when there is only the one that everybody has.</summary>
    public bool GetBusyQueueCount(out int count)
    {
        count = (freeQueue.IsBusy ? 1 : 0) + (vipQueue is { IsActive: true, IsBusy: true } ? 1 : 0);
        return vipQueue.IsActive;
    }

    public new void Clear()
    {
        freeQueue.Clear();
        vipQueue.Clear();
    }
}
