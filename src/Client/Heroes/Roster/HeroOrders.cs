/// <summary>The orders of the lists of heroes. Those who stand in a team come first.</summary>
public static class HeroOrders
{
    /// <summary>
    /// Compares names by the same rules whatever language the device is set to, so the order
    /// doesn't change between devices.
    /// </summary>
    static readonly StringComparer names = StringComparer.InvariantCulture;

    /// <summary>
    /// Three keys in turn: heroes without a class if the order is by class, then the team, then the
    /// chosen order. A strong hero in no team therefore stands behind a weak one in a team.
    /// </summary>
    public static List<HeroData> Sort(IEnumerable<HeroData> heroes, HeroListSortType order) =>
        [.. Within(ClasslessLast(heroes, order).ThenBy(HeroData.TeamSort), order)];

    /// <summary>While the tutorial runs, the heroes that it points at come first.</summary>
    public static List<HeroData> sortGuide(IEnumerable<HeroData> heroes, List<int> wantedSns) =>
        [
            .. heroes
                .OrderByDescending(hero => wantedSns.Contains(hero.ConfHero.sn))
                .ThenBy(HeroData.TeamSort)
                .ThenByDescending(Power)
                .ThenBy(Element)
                .ThenBy(static hero => hero.ID),
        ];

    /// <summary>
    /// The veil is the reason why a hero can't be used up, or null when he can.
    /// </summary>
    public static List<HeroData> ForBreakUp(IEnumerable<HeroData> heroes, HeroListSortType order) =>
        ToUseUp(heroes, order, HeroVeils.ForBreakUp);

    /// <summary>Sparring partners, who are made for it, lead the list.</summary>
    public static List<HeroData> ForLevelUp(IEnumerable<HeroData> heroes, HeroListSortType order) =>
        [
            .. ToUseUp(heroes, order, HeroVeils.ForLevelUp)
                .OrderByDescending(static hero => hero.IsExpCard && HeroVeils.ForLevelUp(hero) == null),
        ];

    /// <summary>Those who can be used up come first, and by power the weakest.</summary>
    static List<HeroData> ToUseUp(IEnumerable<HeroData> heroes, HeroListSortType order, Func<HeroData, string?> veil)
    {
        // False sorts before true, so heroes without a veil lead.
        var groups = ClasslessLast(heroes, order).ThenBy(hero => veil(hero) != null).ThenBy(HeroData.TeamSort);
        // Only the order by power is turned round: 300 comes before 900. The other orders still
        // put the stronger first among equals.
        return [.. order == HeroListSortType.Power ? groups.ThenBy(Power).ThenBy(Element).ThenBy(Name, names) : Within(groups, order)];
    }

    /// <summary>
    /// For any order but Class the key is the same for all heroes, so this only starts the chain
    /// that ThenBy needs.
    /// </summary>
    static IOrderedEnumerable<HeroData> ClasslessLast(IEnumerable<HeroData> heroes, HeroListSortType order) =>
        heroes.OrderBy(hero => order == HeroListSortType.Class && hero.ConfHero.heroClass == 0);

    /// <summary>
    /// Adds keys behind those already set and so never breaks up the groups. Power and any unlisted
    /// order take the last arm.
    /// </summary>
    static IOrderedEnumerable<HeroData> Within(IOrderedEnumerable<HeroData> groups, HeroListSortType order) =>
        order switch
        {
            HeroListSortType.Element => groups.ThenBy(Element).ThenByDescending(Power).ThenBy(Name, names),
            HeroListSortType.Name => groups.ThenBy(Name, names).ThenByDescending(Power),
            HeroListSortType.Class => groups.ThenBy(static hero => hero.ConfHero.heroClass).ThenByDescending(Power),
            _ => groups.ThenByDescending(Power).ThenBy(Element).ThenBy(Name, names),
        };

    static int Power(HeroData hero) => hero.FightNum;

    static int Element(HeroData hero) => hero.ConfHero.relation;

    static string Name(HeroData hero) => hero.Name;
}
