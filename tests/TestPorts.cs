using System.Net;
using System.Net.Sockets;

namespace Kettlehelm;

/// <summary>
/// Ports for one set of servers that stay theirs while those are stopped and started again, whatever tests run beside them.
/// They lie below the numbers that the system hands out by itself, and a datagram socket on the first one keeps other tests off.
/// </summary>
sealed class TestPorts : IDisposable
{
    const int Lowest = 20_000;
    const int Sets = 2_500;
    const int PerSet = 4;

    readonly Socket claim;

    public TestPorts()
    {
        while (true)
        {
            Game = Lowest + Random.Shared.Next(Sets) * PerSet;
            if (Bind(SocketType.Dgram, Game) is not { } socket)
                continue;
            claim = socket;
            if (Enumerable.Range(Game, PerSet).All(IsFree))
                return;
            claim.Dispose();
        }
    }

    public int Game { get; }

    public int Chat => Game + 1;

    public int Lobby => Game + 2;

    public int Content => Game + 3;

    public void Dispose() => claim.Dispose();

    static bool IsFree(int port)
    {
        using var socket = Bind(SocketType.Stream, port);
        return socket is not null;
    }

    static Socket? Bind(SocketType type, int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, type, ProtocolType.Unspecified);
        try
        {
            socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
            return socket;
        }
        catch (SocketException)
        {
            socket.Dispose();
            return null;
        }
    }
}
