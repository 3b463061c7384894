/*
 * Gives alliance tests the steps they share: founding, joining, and reading an alliance or a
 * player's iron.
 */
namespace Kettlehelm.Servers.Tests.Support;

/// <summary>Players who found and join alliances.</summary>
public abstract class AllianceTest : OwnServersTest
{
    /// <summary>A new player who has founded an alliance.</summary>
    protected async Task<GameClient> Found(string uid)
    {
        var client = await Enter(uid);
        // Founding costs gems, which a new player may lack.
        Servers.Change(client, player => player.Human.diamond = 500);
        Assert.True((await client.Ask<SCCreateLeague>(new CSCreateLeague { name = "House " + uid, description = "" })).result);
        return client;
    }

    protected static async Task Join(GameClient client, GameClient founder) =>
        Assert.True((await client.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = (await InfoOf(founder)).leagueId })).result);

    /// <summary>
    /// The last update counts, as earlier ones may be out of date.
    /// </summary>
    protected static async Task<DLeagueInfo> InfoOf(GameClient member) => (await member.All<SCLeagueUpdate>())[^1].updateInfo.leagueInfo!;

    protected long IronOf(GameClient client)
    {
        var iron = 0L;
        // Change has run the callback by the time it returns, so the value is ready.
        Servers.Change(client, player => iron = player.Human.iron);
        return iron;
    }
}
