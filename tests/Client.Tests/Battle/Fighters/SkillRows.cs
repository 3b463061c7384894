/// <summary>Adds impacts to a test's skill.</summary>
static class SkillRows
{
    public static ConfSkill OnEnemies(this ConfSkill skill, int kind, params ConfImpact[] rows)
    {
        // Target kinds and impacts are parallel arrays, so the kind is repeated once for each row.
        // Both are extended rather than replaced, which lets calls be chained to give one skill
        // several kinds of target.
        skill.targetEnemy = [.. skill.targetEnemy, .. rows.Select(_ => kind)];
        skill.impactEnemy = [.. skill.impactEnemy, .. rows.Select(static row => row.sn)];
        return skill;
    }

    public static ConfSkill OnFriends(this ConfSkill skill, int kind, params ConfImpact[] rows)
    {
        skill.targetFriend = [.. skill.targetFriend, .. rows.Select(_ => kind)];
        skill.impactFriend = [.. skill.impactFriend, .. rows.Select(static row => row.sn)];
        return skill;
    }
}
