/// <summary>How the hub of the mine war was reached.</summary>
public enum OpenMineWarReadyType
{
    /// <summary>It marks the team that the editor showed last.</summary>
    FromEditMineBattleTeam,
    FromNormal,
}
