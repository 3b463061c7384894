/// <summary>A defender in a fighter's window. Without one the others close up.</summary>
public class AllianceWarMemberTeamItemScript2 : WarHeroCard
{
    public void SetData(WarHeroInfo? hero)
    {
        SceneObject.SetActive(hero != null);
        if (hero != null)
            Fill(hero, OpenHeroInfoType.FromRaidsPlayerInfo);
    }
}
