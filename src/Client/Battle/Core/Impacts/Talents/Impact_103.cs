/// <summary>An artifact's chance to return rate % of a damage, or of the hit points that its bearer has left if those are fewer.</summary>
public class Impact_103 : ImpactFunBase<Impact_103>
{
    public Action? Execute(BattleHuman t, BattleHuman mine, int damage)
    {
        using var talent = Talent.OfArtifact(t, ImpactType.TALENT_REFLECT);
        if (talent?.Row is not { } row || mine.hp <= 0 || !talent.Rolls())
            return null;
        return StrikeBack(mine.Bearer, (int)MathF.Floor(row.Rate(1) / 100f * Math.Min(damage, t.hp))) + talent.ShowWithFlash;
    }

    static Action StrikeBack(BattleHuman attacker, int damage)
    {
        attacker.hurt(damage, out var realDamage, out var shownDamage);
        return () => attacker.ShowStruckBack(realDamage, shownDamage);
    }
}
