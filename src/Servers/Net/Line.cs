using System.Threading.Channels;
using Microsoft.AspNetCore.Connections;

namespace Kettlehelm.Servers.Net;

/// <summary>One client's connection: frames come in one after the other, frames go out without anybody waiting for them.</summary>
sealed class Line(ConnectionContext connection, TimeProvider clock)
{
    /// <summary>A client that lets more than this wait for it is cut off.</summary>
    const int MostWaiting = 1 << 20;

    readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    int waiting;
    int sent;
    volatile int handled;
    volatile bool isClosing;
    long lastHeard = clock.GetTimestamp();

    /// <summary>How long the client has been silent.</summary>
    public TimeSpan Silence => clock.GetElapsedTime(Interlocked.Read(ref lastHeard));

    /// <summary>The frames so far that have come in and are done with.</summary>
    public int Handled => handled;

    /// <summary>The frames so far that have gone out or wait to.</summary>
    public int Sent => Volatile.Read(ref sent);

    /// <summary>The servers have ended it; the client may not know yet.</summary>
    public bool IsClosing => isClosing;

    public void Send(msg_base message, int sequence = 0) => Send(Frame.Encode(message, sequence));

    public void Send(byte[] frame)
    {
        Interlocked.Increment(ref sent);
        if (Interlocked.Add(ref waiting, frame.Length) > MostWaiting)
            connection.Abort(new ConnectionAbortedException("the client does not read"));
        else
            outgoing.Writer.TryWrite(frame);
    }

    /// <summary>Sends what is waiting and then closes the connection.</summary>
    public void Close()
    {
        isClosing = true;
        outgoing.Writer.TryComplete();
    }

    public void Abort()
    {
        isClosing = true;
        connection.Abort();
    }

    /// <summary>Hands over every frame until the connection ends. A frame's body may only be read during its call.</summary>
    public async Task Run(Action<Frame> onFrame)
    {
        var writing = Write();
        try
        {
            await Read(onFrame);
        }
        catch (Exception e)
            when (e
                    is IOException
                        or ConnectionAbortedException
                        or ConnectionResetException
                        or OperationCanceledException
                        or InvalidDataException
            )
        {
            connection.Abort();
        }
        finally
        {
            Close();
            await writing;
        }
    }

    async Task Read(Action<Frame> onFrame)
    {
        var input = connection.Transport.Input;
        while (true)
        {
            var result = await input.ReadAsync(connection.ConnectionClosed);
            var buffer = result.Buffer;
            while (Frame.TrySplit(ref buffer, out var content))
            {
                Interlocked.Exchange(ref lastHeard, clock.GetTimestamp());
                onFrame(Frame.Parse(content));
                handled++;
            }
            input.AdvanceTo(buffer.Start, buffer.End);
            if (result.IsCompleted)
                return;
        }
    }

    async Task Write()
    {
        var output = connection.Transport.Output;
        try
        {
            await foreach (var frame in outgoing.Reader.ReadAllAsync())
            {
                await output.WriteAsync(frame, connection.ConnectionClosed);
                Interlocked.Add(ref waiting, -frame.Length);
            }
            // The reading side ends with the connection.
            await output.CompleteAsync();
        }
        catch (Exception e) when (e is IOException or ConnectionAbortedException or OperationCanceledException)
        {
            connection.Abort();
        }
    }
}
