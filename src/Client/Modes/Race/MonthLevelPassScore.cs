/// <summary>The player's last and best score on one level of the race or floor of the tower.</summary>
public class MonthLevelPassScore
{
    public int LevelId { get; private set; }

    public int CurScore { get; private set; }

    public int TopScore { get; private set; }

    /// <summary>The last one has beaten the best before it.</summary>
    public bool IsNewScore { get; private set; }

    /// <summary>Enters a score in the record of its level, which is begun if there is none.</summary>
    public static void Enter(Dictionary<int, MonthLevelPassScore> records, DStagePoint stagePoint)
    {
        records.TryAdd(stagePoint.levelId, new());
        records[stagePoint.levelId].SetMonthLevelPassScore(stagePoint);
    }

    public void SetMonthLevelPassScore(DStagePoint stagePoint)
    {
        LevelId = stagePoint.levelId;
        SetCurScore(stagePoint.point);
    }

    public void SetCurScore(int curScore)
    {
        CurScore = curScore;
        IsNewScore = curScore > TopScore;
        TopScore = Math.Max(TopScore, curScore);
    }
}
