/// <summary>By its chance a deadly blow leaves its owner 1 hit point, and nothing hurts him for the rest of the turn.</summary>
public class Impact_75 : ImpactFunBase<Impact_75>
{
    public Action? Execute(BattleHuman mine)
    {
        using var talent = Find(mine);
        if (talent == null || mine.hp > 0 || !BattleUtils.IsCanRevive(mine) || !Saves(talent, mine))
            return null;
        mine.recoverNoMivie(1);
        return mine.DeadGhost + (Action)talent.Show;
    }

    protected virtual bool Saves(Talent talent, BattleHuman owner) => talent.Rolls();

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Revive_75);
}
