using System.Globalization;

namespace Kettlehelm.Journeys;

/// <summary>
/// What can be chosen for a run. Each option is a variable of the environment, so that it also reaches <c>dotnet test</c>:
/// "--language de" is KETTLEHELM_LANGUAGE=de.
/// </summary>
static class Options
{
    static readonly string[] known =
    [
        "language",
        "shape",
        "colours",
        "pictures",
        "shot",
        "watch",
        "record",
        "players",
        "seed",
        "steps",
        "interrupt",
        "places",
        "sample",
        "from",
        "to",
        "battle",
        "battles",
    ];

    /// <summary>The machine's language, in which a new player begins.</summary>
    public static string Language => Get("language") ?? "en";

    /// <summary>The window in pixels: the usual shape, or the tallest or widest that the game is made for.</summary>
    public static (int Width, int Height) Shape =>
        Get("shape") switch
        {
            null or "usual" => (720, 1280),
            "tall" => (720, 1389),
            "wide" => (960, 1280),
            var other => throw new ArgumentException($"The shape '{other}' is none of usual, tall and wide."),
        };

    public static bool IsColourBlind => Get("colours") == "blind";

    public static bool TakesPictures => Get("pictures") != "0" && !IsWatched;

    /// <summary>The file for the picture of a window that is visited; without it one can go on by hand.</summary>
    public static string? Shot => Get("shot");

    public static bool IsWatched => Get("watch") == "1";

    /// <summary>Keeps what a player hears.</summary>
    public static bool IsRecorded => Get("record") == "1";

    /// <summary>Also when the journeys are named on the command line.</summary>
    public static bool PlaysSideBySide => Get("players") is not null && !IsWatched;

    /// <summary>How many journeys run side by side.</summary>
    public static int Players => Number("players") ?? Math.Clamp(Environment.ProcessorCount / 2 - 1, 1, 6);

    /// <summary>Decides the dice, what the random player does, and where a journey is interrupted.</summary>
    public static int Seed => Number("seed") ?? 1;

    /// <summary>For the dice of game and servers. A journey that is interrupted must otherwise be the same as without.</summary>
    public static int DiceSeed => Interruption == Interruption.None ? Seed : 1;

    /// <summary>What comes in between when journeys are played.</summary>
    public static Interruption Interruption =>
        Enum.TryParse<Interruption>(Get("interrupt") ?? nameof(Interruption.None), ignoreCase: true, out var what)
            ? what
            : throw new ArgumentException(
                $"There are these interruptions: {string.Join(", ", Enum.GetNames<Interruption>()).ToLowerInvariant()}."
            );

    /// <summary>At how many places each journey is interrupted, one after the other; each has a seed of its own.</summary>
    public static int Places => Number("places") ?? 1;

    /// <summary>How many of the named journeys to draw by the seed and play; null for all.</summary>
    public static int? Sample => Number("sample");

    /// <summary>How long the random player plays.</summary>
    public static int Steps => Number("steps") ?? 300;

    /// <summary>The day with which the month's player begins, from what an earlier run has left of the day before.</summary>
    public static int From => Number("from") ?? 1;

    /// <summary>The last day that is played.</summary>
    public static int To => Number("to") ?? MonthPlayer.Days;

    /// <summary>How many battles by chance are watched.</summary>
    public static int Battles => Number("battles") ?? 40;

    /// <summary>The first of them, to look into a fault.</summary>
    public static int FirstBattle => Number("battle") ?? 0;

    /// <summary>Takes the options out of a command line and answers the other words.</summary>
    public static string[] Read(string[] arguments)
    {
        var words = new List<string>();
        for (var i = 0; i < arguments.Length; i++)
        {
            if (arguments[i] is not ['-', '-', .. var name])
                words.Add(arguments[i]);
            else if (name is "watch" or "record")
                Environment.SetEnvironmentVariable(VariableOf(name), "1");
            else if (known.Contains(name) && ++i < arguments.Length)
                Environment.SetEnvironmentVariable(VariableOf(name), arguments[i]);
            else
                throw new ArgumentException($"--{name} is no option, or lacks its value. There are: {string.Join(", ", known)}.");
        }
        return [.. words];
    }

    static string VariableOf(string name) => "KETTLEHELM_" + name.ToUpperInvariant();

    static string? Get(string name) => Environment.GetEnvironmentVariable(VariableOf(name));

    static int? Number(string name) => Get(name) is { } text ? int.Parse(text, CultureInfo.InvariantCulture) : null;
}
