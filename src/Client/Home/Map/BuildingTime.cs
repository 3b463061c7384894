/// <summary>A bar over a building that shows how far a job is.</summary>
public class BuildingTime
{
    readonly Transform mTransform;
    readonly Image progressImage;
    readonly Text timeText;
    readonly Text queueText;
    readonly SceneObject buildQueueInfoGo;
    BuildingTimeData? data;
    Transform? target;
    Vector3 offset;
    bool isBuildQueue;

    /// <summary>
    /// The bar follows its building through the late update event, a subscription that lasts until
    /// Dispose removes it.
    /// </summary>
    public BuildingTime(SceneObject bar)
    {
        mTransform = bar.Transform;
        progressImage = mTransform.Bind<Image>("Fore");
        timeText = mTransform.Bind<Text>("CoolTime");
        buildQueueInfoGo = mTransform.Bind<SceneObject>("BuildQueueInfo");
        queueText = mTransform.Bind<Text>("BuildQueueInfo/QueueText");
        buildQueueInfoGo.SetActive(false);
        RunTimer.Instance.OnLateUpdate += SetPosition;
    }

    /// <summary>Also shows how many builders are at work.</summary>
    public void SetBuildQueue() => isBuildQueue = true;

    /// <summary>
    /// The countdown moves on only when this is called, so the owner must call it repeatedly. Null
    /// times leave text and fill as they were, but the bar still moves.
    /// </summary>
    public void SetData(BuildingTimeData? times, Transform over, float x, float y)
    {
        data = times;
        target = over;
        offset = new(x, y, 0);
        SetTime();
        SetPosition();
    }

    public void Dispose()
    {
        data = null;
        RunTimer.Instance.OnLateUpdate -= SetPosition;
        EngineObject.Destroy(mTransform.SceneObject);
    }

    void SetTime()
    {
        if (data == null)
            return;
        var now = PlayerInfoModel.Instance.CurrentTimestamp;
        var remaining = data.endTime - now;
        // With less than a second left the callback runs instead of a redraw, and runs again on
        // each further SetData with the same times.
        if (remaining < 1)
        {
            EventHelper.Instance.Do(data.callBack);
            return;
        }
        timeText.Content = TimeHelper.ToTimeText4(remaining);
        // With a start of 100, a progress end of 200 and a time of 125 the bar is a quarter full.
        // Max avoids a division by zero when both ends are equal.
        progressImage.FillAmount = Math.Clamp((now - data.startTime) / (float)Math.Max(1, data.progressEndTime - data.startTime), 0, 1);
        var count = 0;
        buildQueueInfoGo.SetActive(isBuildQueue && BuildQueueModel.Instance.GetBusyQueueCount(out count));
        queueText.Content = $"{count}/2";
    }

    void SetPosition()
    {
        if (target != null && mTransform != null)
            mTransform.Position = target.Position + offset;
    }
}
