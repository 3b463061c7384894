namespace Kettlehelm.Servers.Game;

/// <summary>Who may fight on an event level. A level's conditions mean stars in the race, and classes and colours elsewhere.</summary>
static class TeamRules
{
    /// <summary>Whether the team may fight there. Battle items with too many stars are taken out of its line.</summary>
    public static bool Admit(ConfActiveInfo level, int team, DBattleTeam line)
    {
        if (line.battleHero.Count == 0 || level.teamId > 0 && team != level.teamId)
            return false;
        if (ConfSpecialAttack.Get(level.specialAttackId) is not { } rules)
            return true;
        line.battleItem.RemoveAll(item => !IsWithin(rules.par3, ConfItem.Get(item.sn)?.star));
        return line.battleHero.TrueForAll(fighter =>
            ConfHero.Get(fighter.sn) is { } hero
            && (
                (QuestMainType)level.activeMainType == QuestMainType.MonthRace
                    ? IsWithin(rules.par1, hero.star) && IsWithin(rules.par2, ConfTroops.Get(fighter.soldierSn)?.star)
                    : IsAmong(rules.par1, hero.heroClass) && IsAmong(rules.par2, hero.relation)
            )
        );
    }

    static bool IsWithin(int[] limit, int? stars) => (stars ?? 0) <= StarLimit.Of(limit);

    static bool IsAmong(int[] allowed, int value) => allowed.Length == 0 || allowed.Contains(value);
}
