/// <summary>The delay: when its owner's turn ends, he casts the talent's skill on each one whom he has hurt.</summary>
public class Impact_79 : ImpactFunBase<Impact_79>
{
    public Action? Execute(BattleHuman t, BattleHuman mine)
    {
        using var talent = Find(mine);
        return talent?.Cast(t);
    }

    protected virtual Talent? Find(BattleHuman owner) => Talent.OfHero(owner, BattleConstants.TALENTS_Delay_79);
}
