/// <summary>A mission and how far the player has come with it.</summary>
public class MissionData(DMission mission, ConfTask row)
{
    const int LevelCondition = 2;

    public int MissionSn { get; } = mission.missionSn;

    public int Progress { get; } = mission.progress;

    public ConfTask ConfTask { get; } = row;

    /// <summary>It asks for a level of the campaign.</summary>
    public bool IsLevel => ConfTask.taskConditon == LevelCondition;

    /// <summary>It points at what comes next, and has no reward to claim.</summary>
    public bool IsMain => ConfTask.isFixed == 1;

    public bool IsCanGet => IsLevel ? WorldMapModel.Instance.IsPassLevel(ConfTask.taskPara1) : Progress >= ConfTask.targetNum;
}
