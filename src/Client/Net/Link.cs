using System.IO.Pipelines;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Orvex.Net;

/// <summary>
/// One socket's life. A thread of its own reads and decodes; the main thread fetches what has arrived, and notices the
/// end by <see cref="IsOver"/>.
/// </summary>
sealed class Link
{
    const int SendMilliseconds = 5000;

    readonly Socket socket;
    readonly List<Received> arrived = [];
    readonly Rc4? outCipher;
    readonly Rc4? inCipher;
    int sequence;
    volatile int arrivals;
    volatile bool isOver;
    int lastFrame;
    int lastFetch;

    /// <param name="isCiphered">The first frame that the server sends is plain, and its body is the key for all that follows.</param>
    public Link(Socket socket, bool isCiphered)
    {
        this.socket = socket;
        Ports = (((IPEndPoint)socket.LocalEndPoint!).Port, ((IPEndPoint)socket.RemoteEndPoint!).Port);
        socket.NoDelay = true;
        socket.SendTimeout = SendMilliseconds;
        if (isCiphered)
        {
            outCipher = new Rc4();
            inCipher = new Rc4();
        }
        _ = Receive();
    }

    public readonly record struct Received(int Id, int Sequence, msg_base? Message, int InFrame, double At);

    /// <summary>Seconds that everything takes longer on its way to the game. For tests, whose servers answer at once.</summary>
    public static double Delay { get; set; }

    /// <summary>Frames from one message to the next, as on a slow line. For tests, in which otherwise all come at once.</summary>
    public int Pause { get; set; }

    /// <summary>Nothing more will arrive.</summary>
    public bool IsOver => isOver;

    public (int Client, int Server) Ports { get; }

    /// <summary>The frames sent so far.</summary>
    public int Sent => sequence;

    /// <summary>The frames that have arrived so far, fetched or not.</summary>
    public int Arrived => arrivals;

    /// <summary>Something has arrived that the game will fetch.</summary>
    public bool HasMore
    {
        get
        {
            lock (arrived)
                return arrived.Count > 0 && !isOver;
        }
    }

    /// <summary>
    /// Moves what has arrived before this frame into the list. So an answer never comes in the frame of its request, however quick the
    /// server is, and frames that are moved by hand always end alike.
    /// </summary>
    /// <returns>Whether that was the last of it.</returns>
    public bool Fetch(List<Received> into)
    {
        lock (arrived)
        {
            var due =
                arrived.FindLastIndex(message => message.InFrame != Clock.FrameCount && (isOver || Clock.RealTime - message.At >= Delay))
                + 1;
            if (due > 0 && Pause > 0 && !isOver)
                due = Clock.FrameCount - lastFetch >= Pause ? 1 : 0;
            if (due > 0)
                lastFetch = Clock.FrameCount;
            into.AddRange(CollectionsMarshal.AsSpan(arrived)[..due]);
            arrived.RemoveRange(0, due);
            return isOver && lastFrame != Clock.FrameCount;
        }
    }

    /// <summary>Waits until the system has taken the message. A connection that does not take it is over.</summary>
    public void Send(msg_base message)
    {
        var frame = Frame.Encode(message, ++sequence);
        outCipher?.Transform(frame.AsSpan(Frame.LengthSize));
        try
        {
            for (var sent = 0; sent < frame.Length; )
                sent += socket.Send(frame.AsSpan(sent));
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            Close();
        }
    }

    public void Close()
    {
        lock (arrived)
        {
            if (!isOver)
                lastFrame = Clock.FrameCount;
            isOver = true;
        }
        socket.Dispose();
    }

    async Task Receive()
    {
        try
        {
            await using var stream = new NetworkStream(socket);
            var input = PipeReader.Create(stream);
            while (true)
            {
                var result = await input.ReadAsync().ConfigureAwait(false);
                var buffer = result.Buffer;
                while (Frame.TrySplit(ref buffer, out var content))
                {
                    Take(Decipher(content));
                    arrivals++;
                }
                input.AdvanceTo(buffer.Start, buffer.End);
                if (result.IsCompleted)
                    break;
            }
        }
        catch (InvalidDataException e)
        {
            LogHub.Warning("[TcpClient] " + e.Message);
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException) { }
        Close();
    }

    Frame Decipher(ReadOnlyMemory<byte> content)
    {
        if (inCipher == null)
            return Frame.Parse(content);
        var plain = content.ToArray();
        inCipher.Transform(plain);
        var frame = Frame.Parse(plain);
        if (!inCipher.HasKey)
        {
            inCipher.SetKey(frame.Body.Span);
            outCipher!.SetKey(frame.Body.Span);
        }
        return frame;
    }

    void Take(Frame frame)
    {
        msg_base? message = null;
        if (MsgHandler.IsRegistered(frame.Id))
        {
            try
            {
                message = MessageCodec.Decode(frame.Id, frame.Body.Span) ?? hotMgr.ParseMessage(frame.Id, frame.Body);
            }
            catch (Exception)
            {
                LogHub.Error($"[TcpClient] message {frame.Id} of {frame.Body.Length} bytes cannot be read");
                return;
            }
        }
        lock (arrived)
            arrived.Add(new Received(frame.Id, frame.Sequence, message, Clock.FrameCount, Clock.RealTime));
    }
}
