// The ways into the editors of the teams that events have for themselves. Closing an editor brings the window before it back.
public partial class QuestMapModel
{
    public void WindowEditTeamByCondition(int curWindowType, object? data, int activitySN, int levelId)
    {
        if (ConfActiveInfo.Get(levelId) is not { } level)
            return;
        SetCurQuestInfo(GetQuestInfo(activitySN));
        var param = EditorParam(level, level.sn, () =>
            BattleServerModel.AskForBattle(new CSMonthBattle { activitySN = activitySN, levelSN = level.sn })
        );
        WindowMemoryManager.ShowWindow(curWindowType, data, WindowType.Window_EditTeamByCondition, param);
    }

    public void WindowEditTeamBabylonTower(int curWindowType, object? data, int levelId)
    {
        if (ConfActiveInfo.Get(levelId) is not { } floor)
            return;
        var param = EditorParam(floor, floor.battleData, SendFight);
        WindowMemoryManager.ShowWindow(curWindowType, data, WindowType.Window_EditTeamBabylonTower, param);

        void SendFight()
        {
            SetCurQuestInfo(CurBabylonTowerInfo);
            if (CurBabylonTowerInfo is { } tower)
                BattleServerModel.AskForBattle(new CSBabelBattleStart { activitySN = tower.Id, floor = floor.battleData });
            else
                TellRefusal(nameof(SCBabelBattleStart), EventRefusal.Over);
        }
    }

    /// <param name="battleLevel">The number by which the editor and the battle's screen know the level.</param>
    public static ModeTeamEditor.Param EditorParam(ConfActiveInfo level, int battleLevel, Action sendFight) =>
        new(
            battleLevel,
            level.teamId,
            level.specialAttackId,
            level.energy,
            isFillItem: true,
            sendFight,
            () => ScreenBattle.Open(battleLevel),
            level.enemyPower
        );
}
