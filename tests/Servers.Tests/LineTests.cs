/*
 * Works below the level of messages: most tests write raw bytes to client.Socket or leave a
 * connection unread or silent, and then ask with a ping whether a healthy client is still served.
 * AssertClosed tells whether the servers have ended a connection. The collection runs alone,
 * because the memory measured in the last test is that of the whole process and other tests would
 * change it.
 */
using System.Net.Sockets;
using Kettlehelm.Servers.Tests.Support;
using Orvex.Net;

namespace Kettlehelm.Servers.Tests;

/// <summary>Whatever one connection does, the others do not notice.</summary>
[Collection(nameof(LineTests))]
[CollectionDefinition(nameof(LineTests), DisableParallelization = true)]
public class LineTests(TestServers servers) : IClassFixture<TestServers>
{
    [Fact]
    public async Task A_frame_may_come_in_any_pieces()
    {
        using var client = await servers.Connect();
        var frame = Frame.Encode(new CSLogin { loginStr = "{}", device = "Desktop" }, 1);
        // Splits the frame at each possible place, within the header too. The short delay makes it
        // likely that the two pieces arrive in separate reads.
        for (var cut = 1; cut < frame.Length; cut++)
        {
            client.Socket.Send(frame.AsSpan(0, cut));
            await Task.Delay(1);
            client.Socket.Send(frame.AsSpan(cut));
            await client.Next<SCLoginResult>();
        }
        // The opposite case: fifty frames in one piece must give fifty answers, so the rest of a
        // read may not be dropped after its first frame.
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
        // The length goes first, with its highest byte in front, hence the Reverse. It counts the
        // 12 bytes of the header too, so 0 and 11 are too small. Only 8 bytes are sent, so the
        // servers must judge by the length without waiting for more.
        client.Socket.Send([.. BitConverter.GetBytes(length).Reverse(), 0, 0, 0, 0]);
        await AssertClosed(client);
    }

    [Fact]
    public async Task Random_bytes_hurt_nobody()
    {
        using var healthy = await servers.Enter("healthy");
        // The fixed seed gives the same bytes in each run, so a failure can be repeated.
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
                // The length is computed from the old array before the argument replaces it with
                // one that has 12 bytes in front: 100 random bytes give a length of 112 in an
                // array of 112. The next line writes the message's id at offset 4.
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
        var question = Frame.Encode(new CSGetPlayerInfo { humanId = slow.Human.id }, 1);
        var questions = Enumerable.Repeat(question, 1000).SelectMany(bytes => bytes).ToArray();

        // Far more answers than all buffers between the two can hold.
        await Assert.ThrowsAsync<SocketException>(async () =>
        {
            // The slow client never reads, so its answers pile up until the servers close the
            // connection and a send throws. The ping in each round shows that the other client is
            // served meanwhile. Without a cut within ten million questions, the test fails.
            for (var i = 0; i < 10_000; i++)
            {
                await slow.Socket.SendAsync(questions);
                await healthy.Ask<SCPing>(new CSPing());
            }
        });
        await healthy.Ask<SCPing>(new CSPing());
    }

    [Fact]
    public async Task A_half_open_connection_is_dropped()
    {
        using var gone = await servers.Enter("gone");
        using var healthy = await servers.Enter("present");
        // The silent client says nothing for 3 * 21 = 63 seconds, while the healthy one is never
        // silent for longer than 21.
        for (var i = 0; i < 3; i++)
        {
            await healthy.Ask<SCPing>(new CSPing());
            servers.Wait(TimeSpan.FromSeconds(21));
        }
        await AssertClosed(gone);
        await healthy.Ask<SCPing>(new CSPing());
    }

    [Fact]
    public async Task A_thousand_players_at_once()
    {
        var clients = new List<GameClient>();
        foreach (var numbers in Enumerable.Range(0, 1000).Chunk(50))
        {
            clients.AddRange(await Task.WhenAll(numbers.Select(number => servers.Enter($"player {number}"))));
            await Traffic(clients, 1);
        }
        // Measured after everybody has entered and sent something, so that only growth under
        // lasting traffic counts. 20 rounds of 1000 players are 20,000 requests, which may leave
        // 20 MB behind, about 1 kB each. Shrinking is allowed.
        var memory = GC.GetTotalMemory(true);
        await Traffic(clients, 20);
        Assert.InRange(GC.GetTotalMemory(true) - memory, long.MinValue, 20_000_000);
        clients.ForEach(client => client.Dispose());
    }

    static Task Traffic(List<GameClient> clients, int rounds) =>
        Task.WhenAll(
            clients.Select(async client =>
            {
                for (var i = 0; i < rounds; i++)
                    Assert.True((await client.Ask<SCSaveClientSet>(new CSSaveClientSet { settings = $"round {i}" })).result);
                // The clients live in this process too, so the messages they keep would count as
                // growth.
                client.Received.Clear();
            })
        );

    /// <summary>
    /// Reads whatever was still under way until the connection ends. Both an orderly end, where
    /// Next gives null, and a reset, which comes as a SocketException within an IOException, count
    /// as closed.
    /// </summary>
    static async Task AssertClosed(GameClient client)
    {
        try
        {
            while (await client.Next() != null) { }
        }
        catch (IOException e) when (e.InnerException is SocketException) { }
    }
}
