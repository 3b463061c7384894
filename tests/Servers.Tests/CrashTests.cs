/*
 * Kills a server process at a random moment while a client saves ever higher numbers, then starts
 * the next one on the same folder and expects the last answered number or a higher one.
 */
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

public class CrashTests
{
    [Fact]
    public async Task A_killed_server_has_lost_no_answered_request()
    {
        var folder = Directory.CreateTempSubdirectory("kettlehelm-").FullName;
        var random = new Random(3);
        try
        {
            var answered = -1;
            for (var round = 0; round < 5; round++)
            {
                using var server = ServerProcess.Start(folder);
                using var client = await server.Enter("karl");
                // The number may be higher: a save can be stored and its answer still be lost, so
                // 7 answered and 8 found is fine.
                if (answered >= 0)
                    Assert.True(
                        int.Parse(client.Human.clientSet) >= answered,
                        $"{answered} was answered, {client.Human.clientSet} is there"
                    );
                // However slow the machine is, each round has something to lose.
                Assert.True((await client.Ask<SCSaveClientSet>(new CSSaveClientSet { settings = $"{++answered}" })).result);
                var kill = Task.Delay(random.Next(30, 150)).ContinueWith(_ => server.Kill());
                try
                {
                    while (true)
                    {
                        // Becomes the answered number after the reply, so a save cut off by the
                        // kill isn't claimed.
                        var next = answered + 1;
                        if ((await client.Ask<SCSaveClientSet>(new CSSaveClientSet { settings = next.ToString() })).result)
                            answered = next;
                    }
                }
                catch (Exception e) when (e is IOException) { }
                // Kill has to have run before the next round opens the folder.
                await kill;
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
