using msg;

namespace Kettlehelm.Balance;

/// <summary>A stretch of the road, and the team that a player has along it: any hero of these stars for each element.</summary>
/// <param name="Levels">The heroes' levels over all ranks, where it begins and where it ends.</param>
/// <param name="Guest">A hero with more stars, whom the first lesson gives to everybody.</param>
sealed record Stretch(
    int FirstStep,
    int EndStep,
    int Star,
    (int From, int To) Levels,
    int TroopStar = 0,
    int ArtifactStar = 0,
    int Guest = 0
)
{
    public static readonly Stretch[] All =
    [
        new(1, 2, Star: 1, Levels: (4, 6), Guest: 3401),
        new(2, 6, Star: 2, Levels: (5, 55)),
        new(6, 14, Star: 3, Levels: (40, 120), TroopStar: 2),
        new(14, 28, Star: 4, Levels: (90, 220), TroopStar: 3, ArtifactStar: 3),
        new(28, 46, Star: 5, Levels: (190, 250), TroopStar: 4, ArtifactStar: 4),
    ];

    /// <summary>The first three levels belong to the first lesson.</summary>
    const float EndOfLesson = 1.3f;
    const int FirstHeroes = 3;
    const int TalentRows = 13;

    /// <param name="with">A hero who takes his element's place.</param>
    public static DBattleTeam TeamAt(float step, Random chance, ConfHero? with = null)
    {
        var (stretch, share) = At(step);
        var size = step < EndOfLesson ? FirstHeroes : BattleStart.HeroSlots;
        ConfHero[] heroes =
        [
            .. Enumerable.Range(1, size).Select(element => with?.relation == element ? with : stretch.Any(element, chance)),
        ];
        chance.Shuffle(heroes);
        return new() { battleHero = [.. heroes.Select((hero, place) => stretch.Grown(hero, place + 1, share))] };
    }

    /// <summary>For a level that admits only some heroes: where those of the usual stars are too few, earlier ones fill the team.</summary>
    public static DBattleTeam TeamAt(float step, Random chance, Func<ConfHero, bool> admits)
    {
        var (stretch, share) = At(step);
        ConfHero[] admitted = [.. ConfHero.array.Where(hero => hero.star <= stretch.Star && !hero.IsExpCard && admits(hero))];
        chance.Shuffle(admitted);
        var heroes = admitted.OrderByDescending(hero => hero.star).Take(BattleStart.HeroSlots);
        return new() { battleHero = [.. heroes.Select((hero, place) => stretch.Grown(hero, place + 1, share))] };
    }

    /// <summary>The stretch that a step lies on, and how much of it is behind.</summary>
    static (Stretch Stretch, float Share) At(float step)
    {
        var stretch = All.Last(stretch => stretch.FirstStep <= step);
        return (stretch, Math.Min(1, (step - stretch.FirstStep) / (stretch.EndStep - stretch.FirstStep)));
    }

    ConfHero Any(int element, Random chance) =>
        ConfHero.Get(Guest) is { } guest && guest.relation == element
            ? guest
            : chance.GetItems([.. ConfHero.array.Where(hero => hero.star == Star && hero.relation == element && !hero.IsExpCard)], 1)[0];

    DBattleHero Grown(ConfHero row, int position, float share)
    {
        var hero = new DBattleHero
        {
            id = position,
            sn = row.sn,
            position = position,
            rank = 1,
            level = Math.Min(row.titleLv.Sum(), Between(Levels.From, Levels.To)),
        };
        hero.skillLevel = Math.Min(row.skillMaxLv, 1 + (row.skillMaxLv * hero.level / row.titleLv.Sum()));
        while (hero.level > row.titleLv[hero.rank - 1])
            hero.level -= row.titleLv[hero.rank++ - 1];

        if (ConfTroops.array.Find(troop => troop.star == TroopStar && troop.relation == row.relation) is { } troop)
        {
            hero.soldierSn = troop.sn;
            hero.soldierLevel = Between(troop.maxLevel / 4, troop.maxLevel * 3 / 4);
        }
        if (
            ConfArtifacts.array.Find(thing => thing.star == ArtifactStar && thing.relation == row.relation && thing.use > 0) is { } artifact
        )
        {
            hero.equipmentSn = artifact.sn;
            hero.equipmentLevel = Between(1, artifact.maxLevel);
            hero.equipmentRank = Between(0, artifact.maxEvolve);
            var cells = ConfTalentGrid.array.Where(cell => cell.talentGridId == row.heroClass && cell.column < 2);
            hero.talentsList = [.. cells.Take(Between(0, TalentRows)).Select(cell => cell.sn)];
        }
        return hero;

        int Between(int from, int to) => (int)MathF.Round(float.Lerp(from, to, share));
    }
}
