/// <summary>One thing that a skill does.</summary>
public class TipSkillInfo : Component
{
    public Text SkillDes = null!;

    /// <summary>Those that have a description, the hostile ones first.</summary>
    public static IEnumerable<ConfImpact> Described(ImpactSet impacts) =>
        ConfImpact.All([.. impacts.EnemyImpacts, .. impacts.FriendImpacts]).Where(static impact => impact.impactDes != "");

    /// <param name="extraHurts">Whether extra damage by the round is told as damage, not as a rate.</param>
    public void Show(ConfImpact impact, BattleHuman caster, bool extraHurts) =>
        SkillDes.SetI18N(impact.impactDes, [.. ImpactNumbers.InBattle(impact, caster.getSkillLevel(), caster.getAtk(), extraHurts)]);
}
