namespace Kettlehelm.Journeys;

/// <summary>Draws the random player to the buttons that were tapped least, and to the doors that lead there.</summary>
sealed class Curiosity(Random dice)
{
    /// <summary>What a door leads to draws less than what is in sight.</summary>
    const double Distance = 0.9;

    /// <summary>How many doors at a time bring the player nearer to news.</summary>
    const int Foresight = 3;

    readonly Dictionary<string, int> taps = [];
    readonly Dictionary<string, List<string>> doors = [];
    readonly Dictionary<string, double> promises = [];
    HashSet<(int, bool)> seen = [];

    /// <summary>Chooses one of the buttons in front. What has just appeared or come to life goes first, every other time.</summary>
    public Transform? Choose(List<Transform> buttons)
    {
        var news = NewsAmong(buttons);
        seen = [.. buttons.Select(StateOf)];
        return (news.Count > 0 && dice.Next(2) == 0 ? news : buttons).MaxBy(button => PromiseOf(KindOf(button)) * (2 + dice.NextDouble()));
    }

    /// <summary>Remembers which buttons a tap has brought.</summary>
    public void Learn(string kind, List<Transform> buttons)
    {
        taps[kind] = taps.GetValueOrDefault(kind) + 1;
        doors[kind] = [.. NewsAmong(buttons).Select(KindOf).Distinct()];
        for (var round = 0; round < Foresight; round++)
            foreach (var (door, behind) in doors)
                promises[door] = Math.Max(1.0 / (taps[door] + 1), Distance * behind.Select(PromiseOf).DefaultIfEmpty().Max());
    }

    /// <summary>Forty plots or cards with numbers in their names count as one button, but each kind of building for itself.</summary>
    public static string KindOf(Transform button) =>
        string.Concat(button.PathName().Where(static c => !char.IsAsciiDigit(c)))
        + button.Above<HomeBuilding>().FirstOrDefault()?.buildingData?.buildingType;

    static (int, bool) StateOf(Transform button) => (button.InstanceId, button.GetComponent<Control>()?.IsInteractable != false);

    List<Transform> NewsAmong(List<Transform> buttons) => buttons.FindAll(button => !seen.Contains(StateOf(button)));

    double PromiseOf(string kind) => promises.GetValueOrDefault(kind, 1);
}
