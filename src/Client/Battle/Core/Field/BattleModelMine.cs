/// <summary>The field of a fight for a mine, which has a skill of its own.</summary>
public class BattleModelMine(BattleManager driver, BattleStart start) : BattleModel(driver, start)
{
    public override void refreshEnemy()
    {
        PlaceOpponents(keepWounds: false);
        InitS2Skill(new LevelSkills(start.MineSkillId), castNow: true);
    }
}
