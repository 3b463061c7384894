/*
 * Fills the game's models with sample holdings and puts them into teams. Load builds the same init
 * messages that SCHeroHandler and SCTroopHandler take and passes them through those handlers,
 * while artifacts go straight into ArtifactModel. Growth, locks and new marks are derived from an
 * entry's index, so the same tables give the same roster. The Conf tables must be loaded before
 * Load is called.
 */
using msg;

namespace Kettlehelm.Gallery;

/// <summary>Gives the player one of every hero, troop and artifact, at all stages of their growth.</summary>
static class SampleRoster
{
    /// <summary>
    /// Ids are this plus the index in each list, so a hero, a troop and an artifact at the same
    /// index share an id.
    /// </summary>
    const int FirstId = 10;

    public static void Load()
    {
        SCHeroInit heroes = new();
        heroes.hero.AddRange(ConfHero.array.Select(Hero));
        new SCHeroHandler().OnSCHeroInit(heroes);
        SCTroopInit troops = new();
        // The index given to Troop counts after the filter, so ids stay consecutive even where
        // kinds of a single level are skipped.
        troops.troops.AddRange(ConfTroops.array.Where(static kind => kind.maxLevel > 1).Select(Troop));
        new SCTroopHandler().OnSCTroopInit(troops);
        ConfArtifacts.array.Select(Artifact).ToList().ForEach(ArtifactModel.Instance.SetArtifactData);
        ItemModel.Instance.Load([], []);
        PlayerModel.Instance.MaxHeroBagNum = 60;

        var teams = EditTeamNewModel.Instance;
        foreach (var id in new[] { 1, 2, 4 })
        {
            var team = teams.GetTeamData(id);
            // Id 13 is the fourth entry of each of the three lists, so each needs at least four.
            team.heroDict[1] = team.troopDict[1] = team.artifactDict[1] = FirstId + 3;
        }
        teams.SetHeroAndTroopTeamInfo();
    }

    /// <summary>
    /// The remainders wrap growth within the limits of the kind: with a maxTitle of 5, index 7 gets
    /// rank 1 + 2 = 3.
    /// </summary>
    static DHero Hero(ConfHero kind, int index)
    {
        var hero = new DHero
        {
            id = FirstId + index,
            confId = kind.sn,
            rank = 1 + index % kind.maxTitle,
            level = 1 + index * 7 % kind.titleLv[0],
            exp = 40,
            skillLevel = 1 + index % kind.skillMaxLv,
            locked = index % 7 == 2,
            isNew = index % 5 == 1,
        };
        var tree = ConfTalentClassRelation
            .array.FirstOrDefault(row => row.heroClass == kind.heroClass && row.star == kind.star)
            ?.talentGridId;
        if (hero.rank > 2)
            hero.talents.AddRange(
                ConfTalentGrid.array.Where(cell => cell.talentGridId == tree && cell.column < 2).Take(3).Select(static cell => cell.sn)
            );
        return hero;
    }

    static DTroop Troop(ConfTroops kind, int index) =>
        new()
        {
            id = FirstId + index,
            confId = kind.sn,
            level = 1 + index % kind.maxLevel,
            locked = index == 2,
            isNew = index == 1,
        };

    /// <summary>
    /// The rank starts at 0, unlike the level, and the + 1 lets it reach maxEvolve itself.
    /// </summary>
    static DEquipment Artifact(ConfArtifacts kind, int index) =>
        new()
        {
            id = FirstId + index,
            confId = kind.sn,
            level = 1 + index % kind.maxLevel,
            rank = index % (kind.maxEvolve + 1),
            locked = index == 2,
            isNew = index == 1,
        };
}
