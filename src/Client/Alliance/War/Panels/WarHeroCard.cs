/// <summary>A defender with his health, his troop and his artifact.</summary>
public class WarHeroCard : Component
{
    public RaidHeroTroopInfoScript cards = null!;
    public Image health = null!;
    public Text healthText = null!;

    public static void ShowTeam(Transform row, WarMemberInfo member)
    {
        EngineUtil.ClearChildrenImmediate(row);
        foreach (var hero in member.WarHeroInfos.OfType<WarHeroInfo>())
            UITemplate.Add<WarHeroCard>("Window_Alliance/AllianceWarHeroItem", row).Show(hero);
    }

    void Show(WarHeroInfo hero)
    {
        cards.InitUi(hero.HeroData);
        cards.HeroItem.SetHeroDataHp(hero.HeroData, hero.CurHp, OpenHeroInfoType.FromAllianceWarEnemy, OpenHeroInfoFrom.Other);
        health.FillAmount = hero.HpShare;
        healthText.Content = $"{hero.CurHp}";
    }
}
