/// <summary>How the window before a fight of the mine war was reached. From an editor it shows the opponent that it had.</summary>
public enum OpenMineReadyToBattleType
{
    FromEditTeam,
    FromEditMineBattleTeam,
    FromMineList,
    FromMineBattleLog,
}
