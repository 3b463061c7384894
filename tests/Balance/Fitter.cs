namespace Kettlehelm.Balance;

/// <summary>Finds the monsters' level for a fight: up a little after each win, down after each defeat, by ever smaller steps.</summary>
static class Fitter
{
    const int Battles = 200;
    const int Searching = 20;
    const int HighestLevel = 99;

    public static int StrengthOf(Trial trial) =>
        Search(trial.Level.sn, trial.Strength, trial.Aim, (chance, level) => trial.Play(Stretch.TeamAt(trial.Step, chance), chance, level));

    public static int StrengthOf(EventTrial trial) =>
        Search(trial.Level.sn, trial.Strength, trial.Aim, (chance, level) => trial.Play(chance, level));

    static int Search(int levelId, int today, double finalAim, Func<Random, int, Outcome> play)
    {
        double strength = today;
        var chance = new Random(-levelId);
        var settled = new List<double>();
        for (var battle = 0; battle < Battles; battle++)
        {
            var isWon = play(chance, (int)Math.Round(strength)).IsWon;

            // With a high aim a win moves little, so the first battles look for the level that is won half the time.
            var aim = battle < Searching ? 0.5 : finalAim;
            var stride = 8 / (1 + (battle / 12.0));
            strength = Math.Clamp(strength + (stride * ((isWon ? 1 : 0) - aim)), 1, HighestLevel);
            if (battle >= Battles / 2)
                settled.Add(strength);
        }
        // So many battles can't tell a level from the next, and an unchanged game shall keep its levels.
        var found = (int)Math.Round(settled.Average());
        return Math.Abs(found - today) <= 1 ? today : found;
    }
}
