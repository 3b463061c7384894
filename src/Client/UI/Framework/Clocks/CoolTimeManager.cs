/// <summary>A fixed time that is counted down, once or again and again.</summary>
public sealed class CoolTimeInfo
{
    public int ID { get; private set; }

    /// <summary>Gets the seconds left at every step.</summary>
    public Action<float>? OnTime;
    public Action? OnComplete;

    /// <summary>Seconds of a period.</summary>
    public float CoolTime;
    public bool IgnoreTimeScale;
    public bool IsLoop;

    /// <summary>Number of the current period, from 1.</summary>
    public int LoopTimes { get; private set; }
    public float StartTimeMark { get; private set; }
    public string? TimeType;

    public void SetID(int id) => ID = id;

    public void SetLoopTimes(int times) => LoopTimes = times;

    public void SetStartTimeMark(float time) => StartTimeMark = time;
}

/// <summary>
/// Runs the cool-downs at every fixed step. They are measured against the recorded time, not summed up from frames, so a late step
/// catches up without drift.
/// </summary>
public sealed class CoolTimeManager
{
    static CoolTimeManager? instance;

    readonly List<CoolTimeInfo> coolTimeInfoList = new(1000);

    CoolTimeManager() => RunTimer.Instance.OnFixedUpdate += handleOnUpdate;

    public static CoolTimeManager Instance => instance ??= new();

    /// <summary>Starts the cool-down; one that already runs goes on unchanged.</summary>
    public void AddCoolTimeEvent(CoolTimeInfo? coolTimeInfo)
    {
        if (coolTimeInfo == null)
        {
            LogHub.Error("CoolTimeInfo == null");
            return;
        }
        lock (coolTimeInfoList)
        {
            if (coolTimeInfoList.Contains(coolTimeInfo))
                return;
            coolTimeInfo.SetLoopTimes(1);
            coolTimeInfo.SetStartTimeMark(Now(coolTimeInfo));
            coolTimeInfoList.Add(coolTimeInfo);
        }
    }

    public CoolTimeInfo AddCoolTimeEvent(float coolTime, Action onComplete)
    {
        var info = new CoolTimeInfo { CoolTime = coolTime, OnComplete = onComplete };
        AddCoolTimeEvent(info);
        return info;
    }

    public void RemoveCoolTimeEvent(CoolTimeInfo? coolTimeInfo)
    {
        if (coolTimeInfo == null)
            return;
        lock (coolTimeInfoList)
            coolTimeInfoList.Remove(coolTimeInfo);
    }

    void handleOnUpdate()
    {
        lock (coolTimeInfoList)
        {
            var finished = new List<CoolTimeInfo>();
            for (var i = 0; i < coolTimeInfoList.Count; i++)
            {
                var info = coolTimeInfoList[i];
                var left = info.CoolTime * info.LoopTimes - (Now(info) - info.StartTimeMark);
                if (left < 0)
                    finished.Add(info);
                EventHelper.Instance.Do(info.OnTime, MathF.Max(left, 0));
            }
            foreach (var info in finished)
            {
                if (info.IsLoop)
                    info.SetLoopTimes(info.LoopTimes + 1);
                else
                    coolTimeInfoList.Remove(info);
                EventHelper.Instance.Do(info.OnComplete);
            }
        }
    }

    static float Now(CoolTimeInfo info) => info.IgnoreTimeScale ? RunTimer.Instance.UnscaledTime : RunTimer.Instance.NowTime;
}
