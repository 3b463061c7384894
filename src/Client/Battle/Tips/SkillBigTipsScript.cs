/// <summary>The wider tip, for skills that do much and for those of titans.</summary>
public class SkillBigTipsScript : SkillTipsScript
{
    protected override int[] NumbersOf(ConfImpact impact, int level, int? attack) => ImpactNumbers.RoundedEachRound(impact, level, attack);
}
