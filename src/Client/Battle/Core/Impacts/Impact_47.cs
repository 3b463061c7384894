/// <summary>A buff whose caster takes rate % of every heal of its holder, as long as he lives and can be healed.</summary>
public class Impact_47 : ImpactFunBase<Impact_47>
{
    public Action? Execute(BattleHuman t, int addHp, out int RealAddHp)
    {
        RealAddHp = addHp;
        if (
            addHp <= 0
            || t.FirstBuff(ImpactType.STEAL_RECEIVE) is not { StartHuman: { IsStanding: true } thief } buff
            || !thief.IsCanRecoverHp()
        )
            return null;
        var stolen = (int)(buff.Rate * addHp * 0.01f);
        RealAddHp -= stolen;
        thief.recoverNoMivie(stolen);
        return () => thief.Show.skillRecover(stolen, 0);
    }
}
