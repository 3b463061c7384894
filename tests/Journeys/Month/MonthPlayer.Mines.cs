namespace Kettlehelm.Journeys;

// The mine war.
public sealed partial class MonthPlayer
{
    /// <summary>Empties the cart, and sends a team that rests to the richest mine whose crew it can beat. A truce forbids it.</summary>
    void WorkMines()
    {
        var mines = MineBattleModel.Instance;
        var isResting = mines.GetDMineTeamInfo(FirstMineTeam) is { mineId: 0, energy: > 0 };
        if (MineBattleModel.Furnace is not { level: > 0 } || !isResting || MineActivity.IsTruce)
            return;
        EnterMines();
        Tap("Collect");
        Tap("Find a mine");
        See(MineList);
        var mine = mines
            .GetMinePageInfoByPage(mines.mineListCurPage)!
            .mines.Where(static mine => !mine.isLock && (mine.isNpc || ConfMineTemplate.Get(mine.mineSn)!.isAttackable != 0))
            .MaxBy(static mine => mine.power < Power ? ConfMineTemplate.Get(mine.mineSn)!.producePerMin : -mine.power)!;
        PrepareAttackOn(mine.mineId);
        if (!Favourites().TrueForAll(static hero => EditTeamNewModel.Instance.GetTeamData(FirstMineTeam).IsContainHero(hero.ID)))
        {
            Tap("Edit");
            LineUp(FirstMineTeam);
            Tap("Apply");
        }
        Tap("gameButton_Attack");
        Agree();
        // A warden may have been faster. The next visit is soon enough.
        if (Sees("UI_Windows_Minewar_msg_locked"))
            GoHome();
        else if (PlayBattle())
            Did(Feature.Mines);
    }
}
