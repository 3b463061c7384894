/*
 * Checks when servers with StopWithLastClient end by themselves, as seen in the task from
 * WaitForEnd. The servers end within a test, so they are a field and not a shared fixture: xUnit
 * makes a new instance of the class for each test.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

/// <summary>Servers that a game has started for itself.</summary>
public sealed class LifetimeTests : IAsyncLifetime
{
    readonly TestServers servers = new() { StopWithLastClient = true };

    public Task InitializeAsync() => servers.InitializeAsync();

    public Task DisposeAsync() => servers.DisposeAsync();

    [Fact]
    public async Task They_stay_while_a_game_asks_for_them_also_over_one_connection_and_end_after_it()
    {
        var end = servers.Host.WaitForEnd();
        for (var i = 0; i < 4; i++)
        {
            await servers.AskLobby("ada", "before the login");
            servers.Wait(TimeSpan.FromSeconds(40));
        }
        Assert.False(end.IsCompleted);

        // The last question is now 80 seconds old. After 40 the servers were still there, so the
        // limit lies between the two.
        servers.Wait(TimeSpan.FromSeconds(40));
        await end.WaitAsync(TimeSpan.FromMinutes(1));
    }

    [Fact]
    public async Task They_end_sooner_when_a_game_of_another_build_waits()
    {
        var end = servers.Host.WaitForEnd();
        // The empty file is the whole signal. With it the servers outlast 8 seconds of silence but
        // not 16.
        await File.WriteAllBytesAsync(Path.Combine(servers.Settings.DataFolder, "running.wanted"), []);
        await servers.AskLobby("ada", "before the login");
        servers.Wait(TimeSpan.FromSeconds(8));
        Assert.False(end.IsCompleted);

        servers.Wait(TimeSpan.FromSeconds(8));
        await end.WaitAsync(TimeSpan.FromMinutes(1));
    }
}
