/// <summary>The place above the enemies from which the skills of a level or an alliance war come.</summary>
public class BattleAllianceSkillItem(Transform enemySkillPoint) : SkillPoint
{
    public Vector3 getSkillStartPoint() => enemySkillPoint.Position;
}
