namespace Kettlehelm.Servers.Game;

/// <summary>The wardens who run in a race or climb the tower, so that even a player alone has somebody to beat.</summary>
static class Pacemakers
{
    const int Runners = 30;

    /// <summary>The runners are drawn from so many wardens, whose might rises so much with each difficulty.</summary>
    const int Hopefuls = 60;
    const double MightPerDifficulty = 0.25;

    /// <summary>What the best and the worst of them reach, in percent of what the enemies are worth; a flawless player has 200.</summary>
    const int BestPace = 165;
    const int WorstPace = 40;

    /// <summary>The same for the tower, whose top only the best reach.</summary>
    const int BestClimb = 150;
    const int WorstClimb = 1;

    /// <summary>They get better from day to day, and each race has another favourite.</summary>
    public static IEnumerable<RaceEntry> Of(EventRound race, int difficulty, long now)
    {
        var levels = ConfActiveInfo.array.FindAll(level => level.activeType == race.Row.activeType && level.difficult == difficulty);
        var worth = levels.Sum(level => level.levelScore);
        if (worth == 0 || now < race.Start)
            return [];
        var days = (race.End - race.Start) / Time.Day;
        var share = (days + Math.Min(days, 1 + (now - race.Start) / Time.Day)) / (2.0 * days);
        var isTower = race.Kind == QuestMainType.BabylonTower;
        var (best, worst) = isTower ? (BestClimb, WorstClimb) : (BestPace, WorstPace);
        if (isTower)
            share = Math.Min(share, ShareWithinReach());
        var active = Population.All.Where(warden => Presence.IsActive(warden.Id));
        // Anybody may climb the tower, and the strong get further. A race's tier is for wardens of one strength.
        var runners = isTower
            ? Draw(active).OrderByDescending(warden => warden.Might)
            : Draw(active.OrderBy(warden => Math.Abs(warden.Might - MightPerDifficulty * difficulty)).Take(Hopefuls));
        return runners.Select(
            (warden, place) =>
            {
                var final = worth * (best - (best - worst) * (place + Fate.Of("pace", warden.Id, race.Start)) / Runners) / 100;
                return new RaceEntry(warden.Id, difficulty, (int)(final * share));
            }
        );

        // Nobody is further up than their lamps have lasted.
        double ShareWithinReach()
        {
            var lamps = Energies.MostSpent(TokenType.BT, now - race.Start);
            return levels.Where(floor => floor.stage <= lamps).Sum(floor => floor.levelScore) / (double)worth;
        }

        IEnumerable<Warden> Draw(IEnumerable<Warden> wardens) =>
            wardens.OrderBy(warden => Fate.Of("runs", warden.Id, race.Start + difficulty)).Take(Runners);
    }
}
