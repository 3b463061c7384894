/// <summary>A buff whose holder dies and comes back at once with rate % of his hit points. It goes with his other buffs.</summary>
public class Impact_86 : ImpactFunBase<Impact_86>
{
    public Action? Execute(BattleHuman mine)
    {
        if (mine.hp > 0 || BattleUtils.HasReviveBuff(mine) is not { } buff || !BattleUtils.IsCanRevive(mine))
            return null;
        mine.KillNoMovie();
        BattleServerModel.Instance.SetBattleResultLog(BattleLogType.HeroReviveBuff, mine.confSn, mine.position, mine.Side);
        mine.recoverNoMivie((int)(mine.getMaxHp() * buff.Rate / 100f));
        return ShowReturn(mine, buff.conf);
    }

    static Action ShowReturn(BattleHuman mine, ConfImpact row) =>
        () =>
        {
            mine.refreshBuffUI();
            mine.DeadGhost();
            mine.PlayLastSkills();
            SkillEffects.Delayed(row, () => SkillEffects.Play(row.HitEffect, mine));
        };
}
