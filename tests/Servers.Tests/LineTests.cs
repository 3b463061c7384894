using System.Diagnostics;
using System.Net.Sockets;
using Kettlehelm.Servers.Tests.Support;
using Orvex.Net;

namespace Kettlehelm.Servers.Tests;

/// <summary>Whatever one connection does, the others do not notice.</summary>
public class LineTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task A_frame_may_come_in_any_pieces()
    {
        using var client = await servers.Connect();
        var frame = Frame.Encode(new CSLogin { loginStr = "{}", device = "Desktop" }, 1);
        for (var cut = 1; cut < frame.Length; cut++)
        {
            client.Socket.Send(frame.AsSpan(0, cut));
            await Task.Delay(1);
            client.Socket.Send(frame.AsSpan(cut));
            await client.Next<SCLoginResult>();
        }

        client.Socket.Send(Enumerable.Repeat(frame, 50).SelectMany(bytes => bytes).ToArray());
        for (var i = 0; i < 50; i++)
            await client.Next<SCLoginResult>();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(11)]
    [InlineData(-1)]
    [InlineData(262_149)]
    [InlineData(int.MaxValue)]
    public async Task A_length_that_no_frame_has_ends_the_connection(int length)
    {
        using var client = await servers.Connect();
        client.Socket.Send([.. BitConverter.GetBytes(length).Reverse(), 0, 0, 0, 0]);
        await AssertClosed(client);
    }

    [Fact]
    public async Task Random_bytes_hurt_nobody()
    {
        using var healthy = await servers.Enter("healthy");
        var random = new Random(7);
        for (var i = 0; i < 300; i++)
        {
            using var client = await servers.Connect();
            var bytes = new byte[random.Next(1, 3000)];
            random.NextBytes(bytes);
            if (i % 2 == 0)
            {
                // a proper header around nonsense, for every kind of message
                var ids = typeof(MsgDef).GetFields();
                BitConverter.GetBytes(bytes.Length + 12).Reverse().ToArray().CopyTo(bytes = [.. new byte[12], .. bytes], 0);
                BitConverter.GetBytes((int)ids[random.Next(ids.Length)].GetRawConstantValue()!).Reverse().ToArray().CopyTo(bytes, 4);
            }
            client.Socket.Send(bytes);
        }
        await healthy.Ask<SCPing>(new CSPing());
    }

    [Fact]
    public async Task A_slow_reader_is_cut_off()
    {
        using var slow = await servers.Enter("slow");
        using var healthy = await servers.Enter("quick");
        slow.Socket.ReceiveBufferSize = 4096;
        await Task.Run(() =>
        {
            try
            {
                for (var watch = Stopwatch.StartNew(); watch.Elapsed < TimeSpan.FromSeconds(30);)
                    slow.Send(new CSGetPlayerInfo { humanId = slow.Human.id });
                Assert.Fail("the server lets a client wait that never reads");
            }
            catch (IOException)
            {
            }
        });
        await healthy.Ask<SCPing>(new CSPing());
    }

    [Fact]
    public async Task A_thousand_players_at_once()
    {
        const int count = 1000, rounds = 20;
        var clients = await Task.WhenAll(Enumerable.Range(0, count).Select(async _ =>
        {
            var client = await servers.Connect();
            await client.Ask<SCHandshake>(new CSHandshake());
            return client;
        }));
        var silent = clients.Take(100).ToList();
        var busy = clients.Skip(100).ToList();

        await Traffic(busy, 2);
        GC.Collect();
        var memory = GC.GetTotalMemory(true);
        var watch = Stopwatch.StartNew();
        await Traffic(busy, rounds);
        Assert.InRange(watch.Elapsed, TimeSpan.Zero, TimeSpan.FromSeconds(20));
        foreach (var client in busy)
            client.Received.Clear();
        Assert.InRange(GC.GetTotalMemory(true) - memory, long.MinValue, 20_000_000);

        foreach (var client in silent)
            await client.Ask<SCPing>(new CSPing());
        foreach (var client in clients)
            client.Dispose();
    }

    private static Task Traffic(List<GameClient> clients, int rounds) => Task.WhenAll(clients.Select(async client =>
    {
        for (var i = 0; i < rounds; i++)
            await client.Ask<SCPing>(new CSPing());
    }));

    private static async Task AssertClosed(GameClient client)
    {
        try
        {
            Assert.Null(await client.Next());
        }
        catch (IOException e) when (e.InnerException is SocketException)
        {
        }
    }
}
