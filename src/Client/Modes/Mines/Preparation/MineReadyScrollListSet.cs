/// <summary>The player's teams before a fight of the mine war: those of the mines for an attack, the normal ones for a revenge.</summary>
public class MineReadyScrollListSet : RaidReadyScrollListSet
{
    public bool IsMineWarTeam { get; private set; }

    protected override int FirstId => IsMineWarTeam ? EditTeamMineWarScrollList.MineWarFirstTeamId : base.FirstId;

    protected override int Count => IsMineWarTeam ? EditTeamMineWarScrollList.TeamCount : base.Count;

    protected override bool Scrolls => !IsMineWarTeam || Count > 1;

    /// <summary>Shows the teams of that one's kind.</summary>
    public void OnOpen(int currentTeamId)
    {
        IsMineWarTeam = TeamRules.KindOf(currentTeamId) == TeamKind.Mine;
        Show(currentTeamId);
    }
}
