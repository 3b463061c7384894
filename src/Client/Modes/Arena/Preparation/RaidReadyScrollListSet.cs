/// <summary>The player's teams before an arena fight.</summary>
public class RaidReadyScrollListSet : EditTeamScrollListSet
{
    protected override bool Scrolls => true;

    /// <param name="onChanged">Another team has come to the middle.</param>
    /// <param name="editTeam">What a tap on a card does.</param>
    public void Init(Action onChanged, Action editTeam) =>
        Init(onChanged, (page, teamId) =>
            RaidsHeroItemInfoScript.ShowTeam(
                page,
                EditTeamNewModel.Instance.GetTeamHeroList(teamId),
                OpenHeroInfoType.FromRaidsReadyToBattle,
                OpenHeroInfoFrom.Own,
                editTeam
            )
        );
}
