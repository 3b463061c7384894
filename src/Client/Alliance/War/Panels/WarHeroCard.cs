/// <summary>A defender with his health, his troop and his artifact. Its style is "war-hero".</summary>
public abstract class WarHeroCard : Component
{
    public Image hpProgress = null!;
    public Text hpText = null!;
    public RaidsHeroItemInfoScript heroItem = null!;
    public EditTeamTroopsItem troopsItem = null!;
    public EditTeamArtifactItem artifactItem = null!;

    /// <summary>
    /// For the derived cards to call with each hero they show; the bar takes the share of health,
    /// the text the absolute number.
    /// </summary>
    protected void Fill(WarHeroInfo hero, OpenHeroInfoType opensAs)
    {
        hpProgress.FillAmount = hero.HpShare;
        hpText.Content = $"{hero.CurHp}";
        heroItem.SetHeroDataHp(hero.HeroData, hero.CurHp, opensAs, OpenHeroInfoFrom.Other);
        troopsItem.InitUI(hero.TroopData, OpenTroopItemType.None);
        artifactItem.SetData(hero.ArtifactData, ArtifactState.AS_ShowEmpty);
        // Asked only here, so a card that is already filled keeps its artifact shown or hidden
        // until the next Fill.
        artifactItem.SceneObject.SetActive(ArtifactModel.Instance.CheckArtifactOpen());
    }
}
