/// <summary>The orders in which heroes are offered for a team. Those who stand in a normal team come first.</summary>
public static class EditTeamSortHeroUtil
{
    /// <summary>While the tutorial runs, the hero that it asks for is the very first.</summary>
    public static List<HeroData> sortByPower(List<HeroData> heroes) =>
        [
            .. HeroOrders
                .Sort(heroes, HeroListSortType.Power)
                .OrderByDescending(static hero => GuideManager.Instance.IsGuide && hero.ConfHero.sn == GuideId.Guide_Hero2),
        ];

    public static List<HeroData> sortByElement(List<HeroData> heroes) => HeroOrders.Sort(heroes, HeroListSortType.Element);

    public static List<HeroData> sortByName(List<HeroData> heroes) => HeroOrders.Sort(heroes, HeroListSortType.Name);

    public static List<HeroData> soryByClass(List<HeroData> heroes) => HeroOrders.Sort(heroes, HeroListSortType.Class);
}
