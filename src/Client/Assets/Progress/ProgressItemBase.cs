/// <summary>A piece of loading that runs over frames and tells how far it is, from 0 to 1. Its status only moves forward.</summary>
public abstract class ProgressItemBase
{
    public const float ProgressMaxValue = 1;

    protected float progress;
    bool autoDispose;

    public Action<ProgressItemBase>? OnProgressChange;
    public Action<ProgressItemBase>? OnStatusChange;

    public float Progress => progress;

    public ProgressItemStatus Status { get; protected set; }

    /// <summary>Starts the task; with `autoDispose` it cleans up as soon as it has ended.</summary>
    public void Start(bool autoDispose)
    {
        this.autoDispose = autoDispose;
        setStatus(ProgressItemStatus.Run);
        start();
        if (Status == ProgressItemStatus.Run)
            RunTimer.Instance.OnUpdate += work;
    }

    public void Stop()
    {
        setStatus(ProgressItemStatus.Stop);
        stop();
    }

    public void Dispose()
    {
        if (Status is ProgressItemStatus.Init or ProgressItemStatus.Run)
            Stop();
        setStatus(ProgressItemStatus.Dispose);
        dispose();
    }

    protected abstract void start();

    /// <summary>Runs once a frame.</summary>
    protected abstract void work();

    protected internal abstract void stop();

    protected abstract void dispose();

    protected internal void setStatus(ProgressItemStatus value)
    {
        if (value <= Status)
            return;
        Status = value;
        if (IsEnded)
            RunTimer.Instance.OnUpdate -= work;
        EventHelper.Instance.Do(OnStatusChange, this);
        if (IsEnded && autoDispose)
            Dispose();
    }

    /// <summary>Tells how far the task is. At 1 it has finished.</summary>
    protected virtual void setProgress(float value)
    {
        if (ChangeProgress(value) && progress >= ProgressMaxValue)
            setStatus(ProgressItemStatus.Finished);
    }

    protected bool IsEnded => Status is ProgressItemStatus.Finished or ProgressItemStatus.Stop;

    /// <summary>False when nothing changed.</summary>
    protected bool ChangeProgress(float value)
    {
        value = Math.Min(value, ProgressMaxValue);
        if (Status != ProgressItemStatus.Run || value == progress)
            return false;
        progress = value;
        EventHelper.Instance.Do(OnProgressChange, this);
        return true;
    }
}
