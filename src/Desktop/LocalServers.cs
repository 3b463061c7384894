using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Orvex;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// The servers on this machine. All games of one player share them; whoever misses them starts them. They end by themselves when no
/// game has asked for them for a while. Another player of the machine has their own.
/// </summary>
static class LocalServers
{
    /// <summary>
    /// What servers say that find others on their folder. Another game is just starting those, or they are another build's, and end soon
    /// after its last game.
    /// </summary>
    const string Taken = "trouble_taken";

    /// <summary>The system hasn't let them start, or has ended them before they could say a word.</summary>
    const string Stopped = "trouble_stopped";

    static readonly TimeSpan pause = TimeSpan.FromSeconds(3);
    static readonly TimeSpan mostPatience = TimeSpan.FromSeconds(20);
    static readonly HttpClient web = new() { Timeout = TimeSpan.FromSeconds(5) };

    static readonly string home = Path.Combine(AppContext.BaseDirectory, "servers");
    static readonly string program = Path.Combine(home, OperatingSystem.IsWindows() ? "Servers.exe" : "Servers");

    static readonly string build = PackagedPatch.Mark;

    /// <summary>What only this player's servers and games know.</summary>
    static string word = "";

    /// <summary>Where their data lies.</summary>
    public static string Folder { get; set; } =
        Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            "KettlehelmServers"
        );

    static bool AreWanted => new Uri(GlobalConstants.GameLobbyCheckLogin).IsLoopback;

    /// <summary>The first of their files that hasn't come with the game; null if all have.</summary>
    public static string? FindFault()
    {
        if (!AreWanted)
            return null;
        var list = Path.Combine(home, "files.txt");
        if (!File.Exists(list))
            return $"{list} is missing";
        // Windows may have written the names.
        var files = File.ReadLines(list).Select(static name => Path.Combine(home, name.Replace('\\', '/')));
        return files.FirstOrDefault(static file => !File.Exists(file)) is { } lost ? $"{lost} is missing" : null;
    }

    /// <summary>Makes sure of them as long as the game runs. Done when they answer for the first time.</summary>
    public static async Task KeepRunning()
    {
        if (!AreWanted)
            return;
        // Links to their pages name the usual port, or the one that they had when a letter was written.
        var open = Device.Opener;
        Device.Opener = page => open(page.IsLoopback ? new UriBuilder(page) { Port = ServerCall.Near("/").Port }.Uri : page);
        while (!await AreRunning())
            await Task.Delay(pause);
        _ = Task.Run(async () =>
        {
            for (; ; await Task.Delay(pause))
                await AreRunning();
        });
    }

    /// <summary>What an account shows when it is new: they open it for no other user of the machine.</summary>
    public static string Sign(string userId) => Sign(word, $"{userId} plays");

    static async Task<bool> AreRunning()
    {
        var trouble = await Find() ? null : await Start();
        ServerTrouble.Show(trouble, Folder, program);
        return trouble == null;
    }

    /// <returns>Why they don't run, or null if they do.</returns>
    static async Task<string?> Start()
    {
        var order = new ProcessStartInfo(
            program,
            ["--stop-with-last-client", "--may-move", "--private", "--build", build, "--data", Folder]
        )
        {
            CreateNoWindow = true,
            RedirectStandardError = true,
        };
        try
        {
            LetRun();
            // Those who hold the folder are just starting, and will answer, or just ending, and make room.
            for (var watch = Stopwatch.StartNew(); watch.Elapsed < mostPatience; await Task.Delay(500))
            {
                using var process = Process.Start(order)!;
                var words = process.StandardError.ReadToEndAsync();
                for (; watch.Elapsed < mostPatience && !process.HasExited; await Task.Delay(50))
                    if (await Find())
                        return null;
                if (process.HasExited && !(await words).StartsWith(Taken, StringComparison.Ordinal))
                    return await words is { Length: > 0 } said ? said : $"{Stopped}: they ended with {process.ExitCode}";
            }
            return Taken;
        }
        catch (Exception e) when (e is Win32Exception or IOException or UnauthorizedAccessException)
        {
            return $"{Stopped}: {e.Message}";
        }
    }

    /// <summary>Archives that were packed on Windows know no right to run, so the program has lost it on the way.</summary>
    static void LetRun()
    {
        const UnixFileMode Run = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;
        if (!OperatingSystem.IsWindows() && File.GetUnixFileMode(program) is var rights && (rights & Run) == 0)
            File.SetUnixFileMode(program, rights | Run);
    }

    /// <summary>
    /// Whether this player's servers answer, to which the game then turns. They prove that they can read the player's folder: whatever else
    /// listens at that port must not get the player's secret.
    /// </summary>
    internal static async Task<bool> Find()
    {
        try
        {
            // A loss of power can leave anything in the file.
            var seat = (await File.ReadAllTextAsync(Path.Combine(Folder, "running"))).Split(' ');
            if (seat is not [var lobby, var content, var said] || !ushort.TryParse(lobby, out _) || !ushort.TryParse(content, out _))
                return false;
            // Those of another build would answer by their own rules, and a question would keep them from ending.
            if (said.Split('.') is not [_, var made] || made.Length > 0 && made != build)
            {
                await File.WriteAllBytesAsync(Path.Combine(Folder, "running.wanted"), []);
                return false;
            }
            var question = RandomNumberGenerator.GetHexString(32);
            if (await web.GetStringAsync(new Uri($"http://127.0.0.1:{lobby}/owner/{question}")) != Sign(said, $"{question} {lobby}"))
                return false;
            word = said;
            GlobalConstants.GameLobbyCheckLogin = At(GlobalConstants.GameLobbyCheckLogin, lobby);
            GlobalConstants.GameUpdateUrl = At(GlobalConstants.GameUpdateUrl, content);
            GlobalConstants.AssetTestUrl = At(GlobalConstants.AssetTestUrl, content);
            GlobalConstants.NoticeUrl = At(GlobalConstants.NoticeUrl, content);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    static string Sign(string key, string words) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(words)));

    /// <summary>The address at another port, if it is on this machine.</summary>
    static string At(string address, string port) =>
        new Uri(address) is { IsLoopback: true } old ? address.Replace($":{old.Port}/", $":{port}/", StringComparison.Ordinal) : address;
}
