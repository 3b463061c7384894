/// <summary>A damage that does nothing to the element data1, and 75 % more to the element data2.</summary>
public class Impact_104 : ImpactFunBase<Impact_104>
{
    public const int Immune = -1;

    public Action? Execute(BattleHuman t, ConfImpact confImpact, out int extraDamage_104)
    {
        extraDamage_104 =
            confImpact.type != ImpactType.EXTRA_DAMAGE_104 ? 0
            : t.relation == confImpact.data1 ? Immune
            : t.relation == confImpact.data2 ? BattleConstants.ELEMENT_EXTRA_DAMAGE
            : 0;
        return extraDamage_104 == Immune ? t.Show.Resisted : null;
    }
}
