/// <summary>One screen effect of a cast.</summary>
/// <param name="Place">0 the middle, 1 the caster, 2 the enemies' side, 3 the side opposite the caster, 4 the target.</param>
/// <param name="Duration">In milliseconds.</param>
public record SkillTotem(ConfEffect Effect, int Place, int Duration, BattleHuman Caster, BattleHuman? Target);
