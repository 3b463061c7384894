/// <summary>A buff whose caster takes rate % of every heal of its holder, as long as he lives.</summary>
public class Impact_47 : ImpactFunBase<Impact_47>
{
    public Action? Execute(BattleHuman t, int addHp, out int RealAddHp)
    {
        RealAddHp = addHp;
        if (addHp <= 0 || t.FirstBuff(ImpactType.STEAL_RECEIVE) is not { StartHuman: { } thief } buff)
            return null;
        var stolen = thief.IsStanding ? (int)(buff.Rate * addHp * 0.01f) : 0;
        RealAddHp -= stolen;
        if (thief.IsStanding)
            thief.recoverNoMivie(stolen);
        return () => thief.Show.skillRecover(stolen, 0);
    }
}
