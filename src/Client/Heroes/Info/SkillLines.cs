/// <summary>What a skill does, in words.</summary>
public static class SkillLines
{
    /// <param name="IsTitle">It heads a stage, or introduces them all.</param>
    public readonly record struct Line(string Text, bool IsTitle = false);

    public static IEnumerable<Line> Of(ConfSkill skill, int level, int attack, bool isTalent) =>
        Of(skill, impact => ImpactNumbers.RoundedEachRound(impact, level, attack, isTalent));

    /// <summary>A line for each impact that has words; a skill in three stages has a title before each.</summary>
    public static IEnumerable<Line> Of(ConfSkill skill, Func<ConfImpact, int[]> numbersOf)
    {
        if (skill.skillType is < 1 or > 3)
            return InitOneSkillInfo(skill.impactEnemy, skill.impactFriend);
        return
        [
            .. InitMiniTitle(0),
            .. InitMiniTitle(1),
            .. InitOneSkillInfo(skill.impactEnemy, skill.impactFriend),
            .. InitMiniTitle(2),
            .. InitOneSkillInfo(skill.impactEnemy2, skill.impactFriend2),
            .. InitMiniTitle(3),
            .. InitOneSkillInfo(skill.impactEnemy3, skill.impactFriend3),
        ];

        IEnumerable<Line> InitMiniTitle(int index) =>
            skill.skillDes.Skip(index).Take(1).Select(static key => new Line(TextOf(key), IsTitle: true));

        IEnumerable<Line> InitOneSkillInfo(int[] onEnemies, int[] onFriends) =>
            from sn in onEnemies.Concat(onFriends)
            let impact = ConfImpact.Get(sn)
            where impact is { impactDes.Length: > 0 }
            select new Line(TextOf(impact.impactDes, [.. numbersOf(impact)]));
    }
}
