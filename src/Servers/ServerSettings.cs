using System.Globalization;
using System.Net.NetworkInformation;

namespace Kettlehelm.Servers;

/// <summary>Where the servers listen and where their files lie. Port 0 takes a free one. For orders see <see cref="OperatorCommand"/>.</summary>
public sealed record ServerSettings
{
    public int GamePort { get; init; } = 8780;

    public int ChatPort { get; init; } = 8781;

    public int LobbyPort { get; init; } = 9002;

    public int ContentPort { get; init; } = 8099;

    /// <summary>Accounts and players live here, apart from the game's own folder, which the game may clean out.</summary>
    public string DataFolder { get; init; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "KettlehelmServers"
        );

    public string DatabaseFile => Path.Combine(DataFolder, "players.db");

    /// <summary>What the content builder has made: the folders "package" and "server".</summary>
    public string ContentFolder { get; init; } = FindContent();

    public string TableFolder => Path.Combine(ContentFolder, "package", "exceldata");

    /// <summary>Ends the servers some time after the last player has gone.</summary>
    public bool StopWithLastClient { get; init; }

    /// <summary>The only build of the game that plays here. Empty: any.</summary>
    public string Build { get; init; } = "";

    /// <summary>Takes free ports when somebody else on the machine has these.</summary>
    public bool MayMove { get; init; }

    /// <summary>Only games that can read the data folder open accounts. Else every user of the machine can.</summary>
    public bool IsPrivate { get; init; }

    /// <summary>Off: new players begin at home, and no guide leads anybody.</summary>
    public bool HasTutorial { get; init; } = true;

    /// <summary>Accepts accounts with a chosen name and password, and game master commands.</summary>
    public bool IsTestMode { get; init; }

    /// <summary>In test mode: the game master's commands that every new player begins with, as in "100" or "101,20; 102,1,500".</summary>
    public string FirstCommands { get; init; } = "";

    /// <summary>Reads "--game-port 8780" and the like; throws when it does not understand something.</summary>
    public static ServerSettings Parse(string[] arguments)
    {
        var settings = new ServerSettings();
        for (var i = 0; i < arguments.Length; i++)
        {
            settings = arguments[i] switch
            {
                "--game-port" => settings with { GamePort = Port(Value()) },
                "--chat-port" => settings with { ChatPort = Port(Value()) },
                "--lobby-port" => settings with { LobbyPort = Port(Value()) },
                "--content-port" => settings with { ContentPort = Port(Value()) },
                "--data" => settings with { DataFolder = Path.GetFullPath(Value()) },
                "--content" => settings with { ContentFolder = Path.GetFullPath(Value()) },
                "--stop-with-last-client" => settings with { StopWithLastClient = true },
                "--build" => settings with { Build = Value() },
                "--may-move" => settings with { MayMove = true },
                "--private" => settings with { IsPrivate = true },
                "--no-tutorial" => settings with { HasTutorial = false },
#if DEBUG
                "--test" => settings with { IsTestMode = true },
                "--first-commands" => settings with { FirstCommands = Value() },
#endif
                var other => throw new ArgumentException($"unknown argument {other}"),
            };

            string Value() => ++i < arguments.Length ? arguments[i] : throw new ArgumentException($"{arguments[i - 1]} needs a value");
        }
        return settings;
    }

    /// <summary>Somebody else listens at one of the ports.</summary>
    internal bool IsCrowded =>
        IPGlobalProperties
            .GetIPGlobalProperties()
            .GetActiveTcpListeners()
            .Any(taken => ((int[])[GamePort, ChatPort, LobbyPort, ContentPort]).Contains(taken.Port));

    internal ServerSettings OnFreePorts() => this with { GamePort = 0, ChatPort = 0, LobbyPort = 0, ContentPort = 0 };

    static int Port(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var port)
            ? port
            : throw new ArgumentException($"{text} is no port");

    /// <summary>Beside the program or, in a build tree, in the folder of what the build has made.</summary>
    static string FindContent()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null && !Directory.Exists(beside); folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built))
                return built;
        }
        return beside;
    }
}
