/// <summary>A mission and how far the player has come with it.</summary>
public class MissionData
{
    public int MissionSn { get; private set; }

    public int Progress { get; private set; }

    public ConfTask ConfTask { get; private set; } = null!;

    /// <summary>It asks for a level of the campaign.</summary>
    public bool IsLevel => ConfTask.taskConditon == (int)Deed.LevelPassed;

    /// <summary>It points at what comes next, and has no reward to claim.</summary>
    public bool IsMain => ConfTask.isFixed == MissionKind.Main;

    public bool IsCanGet => IsLevel ? WorldMapModel.Instance.IsPassLevel(ConfTask.taskPara1) : Progress >= ConfTask.targetNum;

    /// <summary>Null for a mission that the table doesn't know.</summary>
    public static MissionData? InitMissionData(DMission mission) =>
        ConfTask.Get(mission.missionSn) is { } row
            ? new()
            {
                MissionSn = mission.missionSn,
                Progress = mission.progress,
                ConfTask = row,
            }
            : null;
}
