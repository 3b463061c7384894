public enum eBuildQueueType
{
    Free = 0,
    Vip = 1,
}

/// <summary>One builder and his job. Times are server seconds.</summary>
public class BuildQueueData(eBuildQueueType type)
{
    /// <summary>The server's id of the builder.</summary>
    public int queueId;
    public readonly eBuildQueueType queueType = type;

    /// <summary>0 when he works nowhere.</summary>
    public int buildingId;
    public eBuildingState queueState;
    public int endTime = -1;

    /// <summary>Until when the second builder stays.</summary>
    public int lifeTime;

    /// <summary>The backup that a conversion brings back.</summary>
    public int targetBuildingId;

    public bool IsBusy => endTime > Now && queueState != eBuildingState.Idle;

    public bool IsActive => queueType == eBuildQueueType.Free || lifeTime > Now;

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    public void SetQueue(DBuildingWorker worker)
    {
        queueId = worker.id;
        if (worker.buildingId >= 1)
            buildingId = worker.buildingId;
        queueState = (eBuildingState)worker.status;
        endTime = Now + (int)(worker.leftTime / 1000);
        lifeTime = Now + (int)(worker.leftLifeTime / 1000);
        if (worker.targetBuildingIdSpecified)
            targetBuildingId = worker.targetBuildingId;
    }

    /// <summary>Ends the job.</summary>
    public void RemoveQueue()
    {
        endTime = -1;
        queueState = eBuildingState.Idle;
    }

    public void Clear()
    {
        RemoveQueue();
        buildingId = 0;
        lifeTime = 0;
    }
}
