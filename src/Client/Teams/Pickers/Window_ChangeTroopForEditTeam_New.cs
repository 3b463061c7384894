/// <summary>
/// Lets the player pick a troop for the team position being edited, among those that share the
/// hero's relation. ShowList sorts and fills the cards that bindingData has set up, and a click on
/// a card must pass the star limit in OnClickListTroops before Choose gets the troop and the ways
/// to set or swap it.
/// </summary>
public class Window_ChangeTroopForEditTeam_New : GearPicker
{
    LoopList<TroopsItem_New, TroopData> list = null!;

    protected override bool IsFullScreen => true;

    protected override int ChosenId => currentTeamData.GetTroopData(Teams.OperatePosition)?.ID ?? 0;

    /// <summary>The tutorial is showing how to change a troop.</summary>
    static bool IsTaught => GuideManager.Instance.Id is > 1000701 and < 1000801;

    protected override void bindingData()
    {
        base.bindingData();
        list = new(grid, loopNumber, static parent => TroopsItem_New.GetTroopsItem(parent), UpdateAllTroopItemInfo);
    }

    protected override void Follow()
    {
        base.Follow();
        WhileOpen.GuideTarget(GuideId.Guide_1052004, ok);
        WhileOpen.AtEnd(static () => GuideManager.Instance.Remove(GuideId.Guide_1052002));
    }

    protected override void ShowStrip(Transform row) =>
        HeroAndSoldierItem_New.ShowTeam(row, currentTeamData, ShowHeroAndSoldierType.ShowTroop, onClickHero, onTroop: SelectPosition);

    protected override void ShowList(bool isResetList)
    {
        // Without a hero there is no relation to look up, so the list is left as it was.
        if (Hero is not { } hero)
            return;
        // The tutorial's troop leads only while IsTaught holds; sn comes last to settle ties
        // between otherwise equal troops.
        var troops = TroopModel
            .Instance.GetSameRelationTroops(hero.relation)
            .OrderByDescending(static troop => IsTaught && troop.ConfTroops.sn == GuideId.Guide_Troop2)
            .ThenBy(TroopData.TeamSort)
            .ThenByDescending(static troop => troop.Star)
            .ThenByDescending(static troop => troop.Level)
            .ThenBy(static troop => troop.ConfTroops.sn);
        ShowEntries(list, [.. troops], isResetList);
    }

    void UpdateAllTroopItemInfo(TroopsItem_New card, TroopData troop) =>
        card.InitUI(troop, OpenTroopItemType.FromEditTeam, isShowTeam: true, troopLimitStar, OnClickListTroops);

    void OnClickListTroops(TroopData troop)
    {
        // Compares the configured star, not the Star that sorts the list. With a limit of 3, a
        // click on a 4-star troop does nothing.
        if (troop.ConfTroops.star <= troopLimitStar)
            Choose(
                troop.ID,
                currentTeamData.troopDict,
                Teams.SetTeamTroopInfo,
                WindowType.Window_ChangeTroopTwice_New,
                Teams.SwitchTroopInfo
            );
    }
}
