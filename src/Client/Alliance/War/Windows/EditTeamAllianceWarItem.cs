/// <summary>A position of the team that the player is about to attack. A free one keeps its room.</summary>
public class EditTeamAllianceWarItem : WarHeroCard
{
    public SceneObject card = null!;

    public void SetData(WarHeroInfo? hero)
    {
        card.SetActive(hero != null);
        if (hero != null)
            Fill(hero, OpenHeroInfoType.FromAllianceWarEnemy);
    }
}
