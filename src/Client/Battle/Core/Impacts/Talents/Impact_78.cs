/// <summary>The jinx: rate % more damage, by a chance that counts once for each of the target's good buffs.</summary>
public class Impact_78 : ImpactFunBase<Impact_78>
{
    /// <param name="bonus">-1 if it doesn't fire.</param>
    public Action? Execute(BattleHuman t, BattleHuman mine, out int bonus)
    {
        bonus = -1;
        using var talent = Talent.OfHero(mine, BattleConstants.TALENTS_Jinx_78, attacks: true);
        if (talent?.Row is not { } row || !mine.IsStanding || !t.HaveGoodBuff() || !talent.Rolls(t.GetGoodBuffCount()))
            return null;
        bonus = row.Rate(talent.Level);
        return talent.Show;
    }
}
