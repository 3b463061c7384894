/// <summary>A heal whose excess becomes shield, up to data1 % of the maximum.</summary>
public class Impact_135 : ImpactFunBase<Impact_135>
{
    /// <summary>
    /// Takes no Defences, so neither a ward nor a reflect is asked about here.
    /// </summary>
    public Action? Execute(BattleHuman t, ConfImpact confImpact, int level)
    {
        if (t.hp <= 0)
            return null;
        // Hit points and shield change now; the action below only shows the two amounts kept from
        // this call.
        var showTheft = t.recoverPro(BattleUtils.getCureMax(t, confImpact, level), confImpact.data1, out var healed, out var shield);
        return () =>
        {
            showTheft?.Invoke();
            SkillEffects.Hit(confImpact, t, flashes: true);
            if (healed > 0)
                t.Show.skillRecover(healed, confImpact.delayTime);
            // One heal can show two numbers, the shield's in its own skin.
            if (shield > 0)
                t.Show.skillRecover(shield, confImpact.delayTime, lableType: DamageUI.BlueSkin);
        };
    }
}
