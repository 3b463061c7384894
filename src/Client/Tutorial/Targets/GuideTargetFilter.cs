/// <summary>Picks one of many like cells by a number that it shows or stands for.</summary>
public static class GuideTargetFilter
{
    /// <param name="func">Which number is meant.</param>
    /// <param name="childPath">What of the cell is wanted; empty for all of it.</param>
    /// <param name="param">Its first value is the wanted number.</param>
    public static Transform? Filter(string? func, string? childPath, IEnumerable<Component> goes, int[] param)
    {
        // Null or empty param finds nothing, and values after the first are ignored: [12, 3] looks
        // for 12. The first fitting cell wins, so the caller's order decides between duplicates. A
        // cell without a number gives null, which equals no wanted value.
        if (param is not [var wanted, ..] || goes.FirstOrDefault(cell => NumberOf(func, cell) == wanted) is not { } found)
            return null;
        // A child that can't be found makes the answer null although the cell fits, and
        // GuideGetTarget then tries again in the next frame.
        return string.IsNullOrEmpty(childPath) ? found.Transform : found.Transform.Find(childPath);
    }

    /// <summary>
    /// Name and cell type must both fit; "HeroItem_New" with a BattleHero gives null.
    /// "StandingEnemy" and "TalentedHero" answer yes or no as 1 or 0, and missing data counts as 0,
    /// so a wanted 0 finds the first cell without the trait. A new kind of cell needs its own line
    /// here.
    /// </summary>
    static int? NumberOf(string? func, Component cell) =>
        (func, cell) switch
        {
            ("BattleHero", BattleHero card) => card.hero?.confHero.sn,
            ("Balloon", BuildingBalloon { Target: var over }) when over != null =>
                over.GetComponent<HomeBuilding>()?.buildingData?.config?.sn,
            ("ConstrustListItemScript" or "ConstrustListItem", ConstrustListItemScript row) => (int)row.buildingType,
            ("SummonListItem" or "SummonListItemType", SummonListItem card) => card.Pool?.mutex,
            ("SummonPool", SummonListItem card) => card.Pool?.sn,
            ("EnemyItem", EnemyItem view) => view.enemyData?.confSn,
            ("StandingEnemy", EnemyItem view) => view.enemyData is { IsStanding: true } ? 1 : 0,
            ("HeroAndSoldierItem_New", HeroAndSoldierItem_New place) => place.Hero?.ConfHero.sn,
            ("EditTeamFindTroopType", HeroAndSoldierItem_New place) => place.Troop?.ConfTroops.relation,
            ("TeamPosition", HeroAndSoldierItem_New place) => place.position,
            ("HeroItem_New", HeroItem_New card) => card.HeroData?.ConfHero.sn,
            ("TalentedHero", HeroItem_New card) => card.HeroData is { HasTalents: true } ? 1 : 0,
            ("BuildCraftItemScript", BuildCraftItemScript row) => row.GetCraftFormulaSn(),
            ("ItemForEditTeam_New", ItemForEditTeam_New slot) => slot.GetIndex(),
            ("ItemForEditTeamListItem_New", ItemForEditTeamListItem_New item) => item.ID,
            ("TroopsItem_New", TroopsItem_New card) => card.TroopData?.ConfTroops.sn,
            _ => null,
        };
}
