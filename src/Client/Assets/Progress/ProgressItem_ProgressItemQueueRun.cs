/// <summary>Runs tasks one after another; its progress counts them by their weights.</summary>
public class ProgressItem_ProgressItemQueueRun : ProgressItemBase
{
    ProgressItemRunItem[] runItems = [];
    uint sumWeights;
    uint finishedWeights;
    int nowRunIndex;
    ProgressItemRunItem? nowRunItem;

    /// <summary>Sets the tasks. A list with a gap or without a weight is reported and not taken.</summary>
    public void SetProgressData(ProgressItemRunItem[] runItems)
    {
        sumWeights = 0;
        foreach (var item in runItems)
        {
            var mistake = item switch
            {
                null => "runItems[i] = null",
                { ProgressItem: null } => "runItems[i].ProgressItem = null",
                { Weights: 0 } => "runItems[i].Weights == 0",
                _ => null,
            };
            if (mistake is not null)
            {
                EventHelper.DoException($"进度项初始化失败,{mistake}");
                return;
            }
            sumWeights += item!.Weights;
        }
        this.runItems = runItems;
    }

    protected override void start()
    {
        finishedWeights = 0;
        nowRunIndex = 0;
        Play();
    }

    protected override void work() { }

    protected internal override void stop()
    {
        // Null before the first task and after the last one, when there is nothing to stop.
        if (nowRunItem is not { ProgressItem: var task })
            return;
        // HandleStatus is still attached but lets this pass, since Stop has already ended the
        // queue itself.
        task.setStatus(ProgressItemStatus.Stop);
        task.stop();
        Leave(task);
        nowRunItem = null;
    }

    protected override void dispose()
    {
        // Covers tasks that never had their turn; Dispose stops those first.
        foreach (var item in runItems)
            item.ProgressItem.Dispose();
        runItems = [];
    }

    /// <summary>
    /// Unlike the base method, reaching 1 doesn't finish the queue. The last task reports 1 before
    /// it reports Finished, and Play has to end the queue after that.
    /// </summary>
    protected override void setProgress(float value) => ChangeProgress(value);

    void Play()
    {
        nowRunItem = null;
        if (IsEnded)
            return;
        if (nowRunIndex >= runItems.Length)
        {
            setProgress(ProgressMaxValue);
            // Whoever shows the progress gets to see it full.
            CoolTimeManager.Instance.AddCoolTimeEvent(0, () => setStatus(ProgressItemStatus.Finished));
            return;
        }
        // Set, with the handlers attached, before Start: a task may report progress or even finish
        // inside Start, and the handlers read this field.
        nowRunItem = runItems[nowRunIndex];
        nowRunItem.ProgressItem.OnProgressChange += HandleProgress;
        nowRunItem.ProgressItem.OnStatusChange += HandleStatus;
        nowRunItem.ProgressItem.Start(autoDispose: true);
    }

    void HandleProgress(ProgressItemBase task)
    {
        // With weights 1 and 3, the first task done and the second at 0.5, this gives (0.5 * 3 +
        // 1) / 4 = 0.625.
        if (!IsEnded)
            setProgress((task.Progress * nowRunItem!.Weights + finishedWeights) / sumWeights);
    }

    void HandleStatus(ProgressItemBase task)
    {
        // Only Finished moves the queue on; a task's Run, Stop and Dispose are passed over.
        if (IsEnded || task.Status != ProgressItemStatus.Finished)
            return;
        // Detached before the next task starts. The finished one disposes itself only after this
        // handler returns, and that notice no longer arrives here.
        Leave(task);
        finishedWeights += nowRunItem!.Weights;
        nowRunIndex++;
        Play();
    }

    void Leave(ProgressItemBase task)
    {
        task.OnProgressChange -= HandleProgress;
        task.OnStatusChange -= HandleStatus;
    }
}
