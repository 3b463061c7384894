/*
 * Runs single HTTP requests against a hand-made listener to check the steps a request reports and
 * how it ends: finished, failed, timed out or stopped. Status moves while Until or a loop steps
 * the engine.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Orvex.Engine;
using Orvex.Net;

public sealed class WebRequestTests : ClientTest
{
    /// <summary>
    /// The second answer promises 50 bytes and sends 5, so it fails after its headers have arrived;
    /// the empty one fails before any response.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello", "WaitResponse,Response,Finished")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhello", "WaitResponse,Response,Error")]
    [InlineData("", "WaitResponse,Error")]
    public void Tells_how_far_it_has_come(string answer, string expected)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        _ = Task.Run(() =>
        {
            using var client = server.AcceptTcpClient();
            // Waits for the start of the request, so that the answer cannot come before it.
            client.GetStream().ReadExactly(new byte[20]);
            client.GetStream().Write(Encoding.ASCII.GetBytes(answer));
            client.Client.Shutdown(SocketShutdown.Send);
            // Reads on until the client closes. Closing with unread data could reset the
            // connection and destroy the answer on its way.
            while (client.GetStream().ReadByte() >= 0) { }
        });

        var steps = new List<WebRequestStatus>();
        var context = new WebRequestContext(new WebRequestData { URL = "http://" + server.LocalEndpoint })
        {
            OnStatusChange = c => steps.Add(c.Status),
        };
        HttpRequestManager.Request(context);
        // Relies on the order of the enum: Finished and what follows it are final states.
        Until(() => context.Status >= WebRequestStatus.Finished);
        Assert.Equal(expected, string.Join(',', steps));
        if (context.Status == WebRequestStatus.Finished)
            Assert.Equal((5L, "hello"), (context.Response!.ContentLength, Encoding.ASCII.GetString(context.ResponseData!.Bytes)));
    }

    [Fact]
    public void A_silent_server_and_a_stop_end_it()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // The listener never accepts, so the connection opens but no answer comes, and only the
        // timeout can end the request.
        var late = new WebRequestContext(new WebRequestData { URL = "http://" + server.LocalEndpoint, Timeout = 100 });
        HttpRequestManager.Request(late);
        Until(() => late.Status >= WebRequestStatus.Finished);
        Assert.Equal((WebRequestStatus.Error, "连接超时！"), (late.Status, late.ErrorText));

        var stopped = new WebRequestContext(new WebRequestData { URL = "http://" + server.LocalEndpoint });
        HttpRequestManager.Request(stopped);
        HttpRequestManager.StopResponse(stopped);
        // Some 50 steps with short sleeps give a late result the chance to overwrite the stopped
        // status, which must not happen.
        for (var i = 0; i < 50; i++, Thread.Sleep(1))
            EngineLoop.Step(1 / 60f);
        Assert.Equal(WebRequestStatus.StopResponse, stopped.Status);
    }

    static void Until(Func<bool> done) => Patience.Until(done, static () => EngineLoop.Step(1 / 60f));
}
