namespace Kettlehelm.Servers.Game;

/// <summary>
/// What the pickers let a player choose. Only what is new in a team is held against it: heroes and artifacts grow where they stand,
/// and such a team is saved again before every fight.
/// </summary>
static class LineUpRules
{
    /// <param name="team">Holds only what the player owns.</param>
    public static bool AreKept(Player player, DTeam team)
    {
        var saved = player.Get<TeamState>().Find(team.teamType)?.items ?? [];
        return team.itemSns.TrueForAll(item => ConfItem.Get(item)?.type == ItemType.Battle)
            && team.items.TrueForAll(slot => Fits(player, slot, saved.Find(old => old.heroId == slot.heroId)))
            && CostOf(player, team.items) <= TeamRules.CostLimit(player.Human.level, CostOf(player, saved));
    }

    static bool Fits(Player player, DTeamItem slot, DTeamItem? before)
    {
        var hero = ConfHero.Get(HeroIn(player, slot).confId)!;
        var troop = slot.troopId == before?.troopId ? null : player.Get<TroopState>().Find(slot.troopId);
        var artifact = slot.equipmentId == before?.equipmentId ? null : player.Get<ArtifactState>().Find(slot.equipmentId);
        return (troop == null || ConfTroops.Get(troop.confId)?.relation == hero.relation)
            && (
                artifact == null
                || ConfArtifacts.Get(artifact.confId) is { } kind && kind.relation == hero.relation && kind.star <= hero.star
            );
    }

    static DHero HeroIn(Player player, DTeamItem slot) => player.Get<HeroState>().Find(slot.heroId)!;

    static int CostOf(Player player, List<DTeamItem> team) =>
        team.Select(slot => player.Get<HeroState>().Find(slot.heroId))
            .OfType<DHero>()
            .Sum(hero => HeroRules.TeamCost(ConfHero.Get(hero.confId)!, hero.rank));
}
