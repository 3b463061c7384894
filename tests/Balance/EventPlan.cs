namespace Kettlehelm.Balance;

/// <summary>The events' rows of levels, and whom each level is made for.</summary>
sealed class EventPlan(string file)
{
    const int Steps = 1;
    const int Monsters = 2;
    const int Power = 3;

    public IEnumerable<EventTrial[]> Rows => File.ReadLines(file).Where(IsRow).Select(line => TrialsOf(line.Split('\t')));

    /// <summary>Finds the monsters' levels and power anew and writes them into the file.</summary>
    public void Fit() => File.WriteAllLines(file, [.. File.ReadAllLines(file).Select(line => IsRow(line) ? Fitted(line) : line)]);

    static bool IsRow(string line) => line is [>= '0' and <= '9', ..];

    static EventTrial[] TrialsOf(string[] cells) =>
        [
            .. cells[Steps]
                .Split(',')
                .Select((step, index) => new EventTrial(ConfActiveInfo.Get(int.Parse(cells[0]) + index)!, int.Parse(step))),
        ];

    static string Fitted(string line)
    {
        var cells = line.Split('\t');
        var trials = TrialsOf(cells);
        cells[Monsters] = string.Join(',', trials.Select(Fitter.StrengthOf));
        cells[Power] = string.Join(',', trials.Select(trial => TeamPower.At(trial.Step)));
        var fitted = string.Join('\t', cells);
        Console.WriteLine(fitted);
        return fitted;
    }
}
