namespace Kettlehelm.Balance;

/// <summary>The campaign's plan, for what the game's tables don't tell: how far a player has come in each chapter.</summary>
sealed class Plan
{
    readonly string file;
    readonly string[] columns;

    public Plan(string file)
    {
        this.file = file;
        var lines = File.ReadAllLines(file);
        columns = lines.First(line => line.StartsWith('@'))[1..].Split('\t');
        Chapters =
        [
            .. lines
                .Where(line => line is [>= '0' and <= '9', ..])
                .Select(line => line.Split('\t'))
                .Select(cells => new Chapter(int.Parse(cells[0]), int.Parse(cells[Column("step")]))),
        ];
    }

    public IReadOnlyList<Chapter> Chapters { get; }

    /// <summary>A chapter that is written by hand has its normal levels' monsters in LevelData; they are only printed.</summary>
    public void Write(Chapter chapter, int[] normal, int[] hard)
    {
        Console.WriteLine($"{chapter.Id}\t{string.Join(',', normal)}\t{string.Join(',', hard)}");
        var lines = File.ReadAllLines(file);
        var at = Array.FindIndex(lines, line => line.StartsWith($"{chapter.Id}\t", StringComparison.Ordinal));
        var cells = lines[at].Split('\t');
        if (cells[Column("normal")].Length > 0)
            cells[Column("normal")] = string.Join(',', normal);
        cells[Column("hard")] = string.Join(',', hard);
        lines[at] = string.Join('\t', cells);
        File.WriteAllLines(file, lines);
    }

    int Column(string name) => Array.IndexOf(columns, name);
}
