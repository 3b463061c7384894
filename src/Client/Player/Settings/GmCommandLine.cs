using System.Globalization;

/// <summary>
/// What a game master types: commands between semicolons, each a number and its values between commas, as in "1,601,5; 2".
/// </summary>
public static class GmCommandLine
{
    /// <summary>Takes all that follows as one value, commas included.</summary>
    const int WholeText = 26;

    const string NotForTheServer = "99";

    /// <summary>The requests of a line. What doesn't begin with a number is passed over.</summary>
    public static IEnumerable<CSGmCmd> Read(string line)
    {
        if (line.StartsWith(NotForTheServer, StringComparison.Ordinal))
            yield break;
        foreach (var command in line.Split(';', StringSplitOptions.TrimEntries))
        {
            var fields = command.Split(',');
            if (int.TryParse(fields[0], CultureInfo.InvariantCulture, out var number))
                yield return new()
                {
                    operateType = number,
                    @params = number == WholeText ? [string.Join(',', fields[1..])] : [.. fields[1..]],
                };
        }
    }
}
