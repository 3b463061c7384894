using System.Globalization;

/// <summary>
/// What a game master types: commands between semicolons, each a number and its values between commas, as in "1,601,5; 2".
/// </summary>
public static class GmCommandLine
{
    /// <summary>Whatever begins with this number takes all from its fourth character on as one value.</summary>
    const int WholeText = 26;
    const int WholeTextStart = 3;

    const string NotForTheServer = "99";

    /// <summary>The requests of a line. What doesn't begin with a number is passed over.</summary>
    public static IEnumerable<CSGmCmd> Read(string line)
    {
        if (line.StartsWith(NotForTheServer, StringComparison.Ordinal))
            yield break;
        foreach (var command in line.Split(';', StringSplitOptions.TrimEntries))
        {
            var fields = command.Split(',');
            if (command.StartsWith($"{WholeText}", StringComparison.Ordinal))
                yield return new() { operateType = WholeText, @params = [command[Math.Min(WholeTextStart, command.Length)..]] };
            else if (int.TryParse(fields[0], CultureInfo.InvariantCulture, out var number))
                yield return new() { operateType = number, @params = [.. fields[1..]] };
        }
    }
}
