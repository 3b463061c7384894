/// <summary>A floor of the tower, with the blessings that the player has chosen for it.</summary>
public sealed class TowerBattle : ContestBattle
{
    public override int Type => BattleType.QUEST_BABYLONTOWER;

    public override bool StartsEachWave => true;

    protected override QuestMainType Event => QuestMainType.BabylonTower;

    protected override int ResultWindow => WindowType.Window_BabylonTowerResult;

    public override LevelSkills SkillsOf(int levelId) =>
        ConfActiveInfo.Get(levelId) is { } floor
            ? new(floor.battleSkill, floor.battleSkill2, floor.manaMax, floor.battleSkill3, floor.battleSkill4)
            : default;

    /// <summary>The server's answer shows the score first.</summary>
    public override void FreeBattle(BattleStart start) { }

    public override void EnterBattleCollection(int levelId) { }

    public override void KillWaveCollection(int levelId, int wave) { }

    protected override void KeepScore(SCBattleResult reply, int score)
    {
        var levelId = (int)reply.targetId;
        BabylonTowerModel.Instance.SetBTLevelPassScore(levelId, score);
        if (ConfActiveInfo.Get(levelId) is not { } floor)
            return;
        if (!reply.win)
        {
            Analytics.FailedQuestDataCollection(floor.failedQuestData, 0, levelId);
            return;
        }
        Analytics.WinQuestDataCollection(floor.winQuestData, 0, levelId);
        Analytics.VictoryQuestDataCollection(floor.victoryQuestData, 0, levelId);
    }
}
