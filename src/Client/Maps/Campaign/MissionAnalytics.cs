/// <summary>What the analytics hear of a battle for a level of the campaign. The numbers of the events stand in the level's row.</summary>
public static class MissionAnalytics
{
    static DataCollectionManager Events => DataCollectionManager.Instance;

    static int Revived => BattleManager.Instance.IsGemRevive;

    /// <summary>The server has started the battle.</summary>
    public static void Started(int levelId)
    {
        if (ConfLevelInfo.Get(levelId) is not { } level)
            return;
        if (!WorldMapModel.Instance.IsPassLevel(levelId))
            Events.EnterMissionCollection(level.enterMissionData, levelId);

        Events.AttackMissionCollection(level.attackMissionData, levelId);
    }

    public static void Entered(int levelId)
    {
        if (ConfLevelInfo.Get(levelId) is not { } level)
            return;
        if (BattleServerModel.Instance.IsFrist && level.firstEnterBattleData > 0)
            Events.FirstEnterBattleCollection(level.firstEnterBattleData);
        if (level.enterBattleData > 0)
            Events.EnterBattleCollection(level.enterBattleData, levelId);
    }

    public static void WaveBeaten(int levelId, int wave)
    {
        if (ConfLevelInfo.Get(levelId) is { killWaveData: > 0 } level)
            Events.KillWaveCollection(level.killWaveData, wave, levelId);
    }

    public static void Ended(int levelId, bool win)
    {
        if (ConfLevelInfo.Get(levelId) is not { } level)
            return;
        if (win && level.victoryMissionData > 0)
            Events.VictoryMissionDataCollection(level.victoryMissionData, Revived, levelId);
        else if (!win && level.failedMissionData > 0)
            Events.FailedMissionDataCollection(level.failedMissionData, Revived, levelId);
    }

    /// <summary>The server has confirmed the first victory.</summary>
    public static void Won(ConfLevelInfo level) => Events.WinMissionDataCollection(level.winMissionData, Revived, level.sn);
}
