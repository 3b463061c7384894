/*
 * Shortens the timer of the queue entry it gets, waits, then marks the building idle and removes
 * the entry.
 */
namespace Hot_Project;

/// <summary>In the first tutorial a builder is done in a second.</summary>
sealed class BuildStep(ConfGuideClient row) : Step(row)
{
    const int WorkSeconds = 1;
    const float SecondsToAdmire = 0.7f;

    protected override IEnumerable<Until> Script()
    {
        var builder = BuildQueueModel.Instance.GetQueue(eBuildQueueType.Free);
        builder.endTime = PlayerInfoModel.Instance.CurrentTimestamp + WorkSeconds;
        HomeModel.Instance.SetBuildingTime(builder);
        // Each frame adds at most 0.1 to the wait, so slow frames can stretch this beyond a real
        // second.
        yield return Pause(WorkSeconds);

        GuideDataManager.OnBuidlingUpgrade(builder.buildingId, eBuildingState.Idle);
        BuildQueueModel.Instance.RemoveQueue(builder.queueId);
        yield return Pause(SecondsToAdmire);
    }
}
