public partial class Window_EditTeam
{
    /// <param name="CombatLevelsID">The level that the team is to fight; 0 for none.</param>
    public readonly record struct Param(
        OpenEditTeamType OpenEditTeamType,
        int CombatLevelsID,
        int teamId,
        bool isFillItem = true,
        object? Data = null
    );
}
