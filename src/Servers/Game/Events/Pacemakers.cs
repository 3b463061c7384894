namespace Kettlehelm.Servers.Game;

/// <summary>Made-up wardens who run every race, one for each default name, so that even a player alone has somebody to beat.</summary>
static class Pacemakers
{
    const int IdsPerDifficulty = 1000;
    const int FirstPortrait = 201;
    const int TeamSize = 5;

    /// <summary>What the best and the worst of them reach, in percent of what the enemies are worth; a flawless player has 200.</summary>
    const int BestPace = 165;
    const int WorstPace = 40;

    public static IEnumerable<long> Ids(int difficulty) =>
        Enumerable.Range(difficulty * IdsPerDifficulty, ConfDefaultName.array.Count).Select(id => (long)-id);

    /// <summary>They get better from day to day, and each race has another favourite.</summary>
    public static IEnumerable<RaceEntry> Of(EventRound race, int difficulty, long now)
    {
        var worth = ConfActiveInfo
            .array.Where(level => level.activeType == race.Row.activeType && level.difficult == difficulty)
            .Sum(level => level.levelScore);
        if (worth == 0 || now < race.Start)
            yield break;
        var count = ConfDefaultName.array.Count;
        var days = (race.End - race.Start) / Time.Day;
        var day = Math.Min(days, 1 + (now - race.Start) / Time.Day);
        var draw = new Random((int)(race.Start / Time.Day) + difficulty);
        var runners = Ids(difficulty).ToArray();
        draw.Shuffle(runners);
        for (var place = 0; place < count; place++)
        {
            var final = worth * (BestPace - (BestPace - WorstPace) * (place + draw.NextDouble()) / count) / 100;
            yield return new RaceEntry(runners[place], difficulty, (int)(final * (days + day) / (2 * days)));
        }
    }

    /// <summary>His profile with a team that the difficulty allows, or null if the id is no pacemaker's.</summary>
    public static DPlayerInfo? Show(long id)
    {
        var difficulty = -(id / IdsPerDifficulty);
        var number = (int)-(id % IdsPerDifficulty);
        var level = ConfActiveInfo.array.Find(row => (EventKind)row.activeMainType == EventKind.MonthlyRace && row.difficult == difficulty);
        if (level == null || ConfDefaultName.array.ElementAtOrDefault(number) is not { } name)
            return null;
        var stars = ConfSpecialAttack.Get(level.specialAttackId)?.par1.FirstOrDefault() ?? int.MaxValue;
        var team = ConfHero
            .array.Where(kind => kind.exp == 0 && kind.star <= stars)
            .OrderByDescending(kind => kind.star)
            .Skip(number)
            .Take(TeamSize);
        return new DPlayerInfo
        {
            id = id,
            name = name.name,
            level = 8 * level.difficult + number,
            imageId = FirstPortrait + number,
            heros =
            [
                .. team.Select(
                    (kind, i) =>
                        new DMatchHero
                        {
                            position = i + 1,
                            hero = new DHero
                            {
                                id = i + 1,
                                confId = kind.sn,
                                level = kind.titleLv.FirstOrDefault(1),
                                rank = Math.Max(1, kind.title),
                                skillLevel = level.difficult,
                            },
                        }
                ),
            ],
        };
    }
}
