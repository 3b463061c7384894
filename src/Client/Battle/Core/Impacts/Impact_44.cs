/// <summary>
/// A buff that burns its holder whenever his bar is full: num plus rate % of its caster's attack, and data1 % of the bar.
/// </summary>
public class Impact_44 : ImpactFunBase<Impact_44>
{
    const float NumberDelay = 0.16f;

    public Action? Execute(BattleHuman t)
    {
        if (BurnOf(t) is not { } buff)
            return null;
        var attack = buff.StartHuman is { } caster ? BattleUtils.getAtk(caster, true, true, null) : 0;
        t.hurt(buff.Num + (int)(buff.Rate * attack * 0.01f), out var realDamage, out var shownDamage);
        var show = Impact_99.Instance.Execute(Defences.None, 0, t, null);
        if (show == null)
        {
            t.reducePower((int)(buff.conf.data1 / 100f * t.maxPower));
            show = t.reducePowerMovie;
        }
        if (shownDamage >= 1)
            show += Impact_102.Instance.Execute(t);
        t.KillNoMovie();
        return () =>
        {
            show();
            CurrentBattle.Scheduler.SetTimeOut(NumberDelay, ShowNumber);
            t.HurtMovie(Sides.EndGameFun);
        };

        void ShowNumber()
        {
            t.Show.buffHurt(realDamage, shownDamage, buff.conf);
            t.RemoveSiliceBuffUINum();
        }
    }

    /// <summary>A bar that fills in his own side's turn burns at once; any other when the turn ends.</summary>
    public void CheckAddPowerBuff(BattleHuman t)
    {
        if (CurrentBattle.Driver is { battleInfo: not null } battle && battle.RoundType == t.IsEnemy)
            EventHelper.Instance.Do(Execute(t));
    }

    /// <summary>Marks a bar that is about to burn.</summary>
    public void FullPowerEffect(BattleHuman t)
    {
        if (BurnOf(t) != null)
            t.AddSiliceBuffUINum();
    }

    static BattleBuff? BurnOf(BattleHuman t) => t.isFullPower() ? t.FirstBuff(ImpactType.DAMAGE_POWER_FULL) : null;
}
