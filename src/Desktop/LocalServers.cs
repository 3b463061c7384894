using System.Diagnostics;
using System.Net.Sockets;
using Orvex.Engine;

namespace Kettlehelm;

/// <summary>
/// The servers on this machine. All games share them; whoever misses them starts them. They end by themselves when no game
/// has asked for them for a while.
/// </summary>
static class LocalServers
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(3);
    static readonly TimeSpan mostPatience = TimeSpan.FromSeconds(20);

    /// <summary>Makes sure of them as long as the game runs. Done when they answer for the first time.</summary>
    public static async Task KeepRunning()
    {
        var lobby = new Uri(GlobalConstants.GameLobbyCheckLogin);
        if (!lobby.IsLoopback)
            return;
        await EnsureRunning(lobby);
        _ = Task.Run(async () =>
        {
            for (; ; await Task.Delay(pause))
                await EnsureRunning(lobby);
        });
    }

    static async Task EnsureRunning(Uri lobby)
    {
        if (await Answers(lobby))
            return;
        var program = Path.Combine(AppContext.BaseDirectory, "servers", OperatingSystem.IsWindows() ? "Servers.exe" : "Servers");
        try
        {
            using var process = Process.Start(new ProcessStartInfo(program, "--stop-with-last-client") { CreateNoWindow = true });
            for (var watch = Stopwatch.StartNew(); watch.Elapsed < mostPatience; await Task.Delay(50))
            {
                if (await Answers(lobby))
                    return;
            }
            LogHub.Error("The game's servers on this machine don't answer.");
        }
        catch (System.ComponentModel.Win32Exception e)
        {
            LogHub.Error($"The game's servers can't be started: {e.Message}");
        }
    }

    static async Task<bool> Answers(Uri server)
    {
        using var line = new TcpClient();
        try
        {
            await line.ConnectAsync(server.Host, server.Port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }
}
