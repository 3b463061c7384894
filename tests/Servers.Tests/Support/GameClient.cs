using System.IO.Pipelines;
using System.Net.Sockets;
using System.Text.Json;
using Orvex.Net;

namespace Kettlehelm.Servers.Tests.Support;

/// <summary>A bare client: sends messages and waits for others, without the game behind it.</summary>
public sealed class GameClient : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    readonly TcpClient socket;
    readonly PipeReader input;
    readonly Action? settle;

    GameClient(TcpClient socket, Action? settle)
    {
        this.socket = socket;
        this.settle = settle;
        input = PipeReader.Create(socket.GetStream());
    }

    public Socket Socket => socket.Client;

    /// <summary>The number of messages so far.</summary>
    public int Sent { get; private set; }

    public DHuman Human { get; private set; } = new();

    public string LoginToken { get; private set; } = "";

    public string SessionId { get; private set; } = "";

    /// <summary>The number of the last message that the server has counted.</summary>
    public int LastNumber { get; private set; }

    /// <summary>What the game asks with when its line is back.</summary>
    public CSAccountReconnect Reconnection =>
        new()
        {
            oldSessionId = SessionId,
            token = LoginToken,
            num = LastNumber,
        };

    /// <summary>Everything received so far, in order.</summary>
    public List<msg_base> Received { get; } = [];

    /// <param name="settle">Waits until the servers have told everybody what the last request has changed.</param>
    public static async Task<GameClient> Connect(int port, Action? settle = null)
    {
        var socket = new TcpClient { NoDelay = true };
        await socket.ConnectAsync("127.0.0.1", port);
        return new GameClient(socket, settle);
    }

    public void Send(msg_base message) => socket.GetStream().Write(Frame.Encode(message, ++Sent));

    public async Task<T> Ask<T>(msg_base message)
        where T : msg_base
    {
        Send(message);
        return await Next<T>();
    }

    /// <summary>All messages of that class that the server has sent up to now.</summary>
    public async Task<List<T>> All<T>()
    {
        // Whoever has asked gets the answer before others get their news.
        settle?.Invoke();
        await Ask<SCPing>(new CSPing());
        return [.. Received.OfType<T>()];
    }

    /// <summary>The next message of that class; others on the way are only noted.</summary>
    public async Task<T> Next<T>()
        where T : msg_base
    {
        while (true)
        {
            var message = await Next() ?? throw new EndOfStreamException($"the server has closed the connection before {typeof(T).Name}");
            if (message is T wanted)
                return wanted;
        }
    }

    /// <summary>The next message, or null when the server has closed the connection.</summary>
    public async Task<msg_base?> Next()
    {
        using var patience = new CancellationTokenSource(Patience);
        while (true)
        {
            var result = await input.ReadAsync(patience.Token);
            var buffer = result.Buffer;
            if (Frame.TrySplit(ref buffer, out var content))
            {
                var frame = Frame.Parse(content);
                var message = MessageCodec.Decode(frame.Id, frame.Body.Span)!;
                input.AdvanceTo(buffer.Start);
                if (frame.Sequence != 0)
                    LastNumber = frame.Sequence;
                Received.Add(message);
                return message;
            }
            input.AdvanceTo(buffer.Start, buffer.End);
            if (result.IsCompleted)
                return null;
        }
    }

    public async Task LogIn(string uid, string token, string language = "en")
    {
        await Ask<SCHandshake>(new CSHandshake());
        var login = await Ask<SCLoginResult>(
            new CSLogin
            {
                loginStr = JsonSerializer.Serialize(
                    new
                    {
                        uid,
                        token,
                        fbId = (string?)null,
                    }
                ),
                device = "Desktop",
                language = language,
            }
        );
        Assert.Equal(1, login.resultCode);
        LoginToken = login.token;
        Send(new CSCharacterLogin { token = LoginToken });
        SessionId = (await Next<SCSessionId>()).sessionId;
        var character = await Next<SCCharacterLoginResult>();
        Assert.Equal(1, character.resultCode);
        Human = character.human!;
        await Next<SCInitFinish>();
    }

    public void Dispose() => socket.Dispose();
}
