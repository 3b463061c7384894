/*
 * Runs WebRequest against a small server on the same machine. A test calls Answer to prepare a
 * canned reply for one connection, sends a request to address, and lets WaitFor step the engine
 * until the request is done. The server's side runs on a background task, which the token end
 * stops when the test is over.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Orvex.Engine;
using WebRequest = Orvex.Engine.WebRequest;

namespace Kettlehelm.Engine.Tests;

public sealed class WebRequestTests : EngineTest, IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one, so address can be built only after Start.
    /// </summary>
    readonly TcpListener server = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource end = new();
    readonly string address;

    public WebRequestTests()
    {
        server.Start();
        address = $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/";
    }

    /// <summary>
    /// Cancelling first releases an answer that still waits for a connection or stalls. The last
    /// call reaches the base class's Dispose, since an explicit interface method can't be called by
    /// its plain name.
    /// </summary>
    void IDisposable.Dispose()
    {
        end.Cancel();
        server.Dispose();
        Dispose();
    }

    /// <summary>
    /// Plain HTTP passes for the loopback address but not for another one in the local network, and
    /// localhost doesn't excuse another scheme.
    /// </summary>
    [Theory]
    [InlineData("https://lobby.example/api", true)]
    [InlineData("http://127.0.0.1:8099/api", true)]
    [InlineData("http://192.168.1.4:8099/api", false)]
    [InlineData("ftp://localhost/api", false)]
    public void Secrets_go_by_HTTPS_or_stay_on_the_machine(string address, bool isSafe) =>
        Assert.Equal(isSafe, WebRequest.KeepsSecrets(new(address)));

    [Fact]
    public void A_streamed_body_comes_in_pieces_and_whole()
    {
        var body = new byte[250_000];
        new Random(1).NextBytes(body);
        Answer("HTTP/1.1 200 OK\r\nContent-Length: 250000\r\n\r\n", body);
        var received = new MemoryStream();
        long last = 0;
        long announced = 0;
        var calls = 0;
        var request = new WebRequest(address)
        {
            FragmentSize = 10_000,
            OnProgress = (_, count, total) => (last, announced) = (count, total),
            OnAnswer = r =>
            {
                calls++;
                r.TakeFragments().ForEach(f => received.Write(f));
            },
        }.Send();
        WaitFor(request);
        Assert.Equal((WebState.Finished, 200), (request.State, request.StatusCode));
        Assert.Equal(body, received.ToArray());
        // 250,000 bytes in fragments of 10,000 make 25 calls, and one more comes for the end.
        Assert.Equal((250_000, 250_000, 26), (last, announced, calls));
    }

    [Fact]
    public void A_refusing_server_is_an_answer_and_a_missing_one_an_error()
    {
        Answer("HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\n", "no"u8.ToArray());
        var refused = WaitFor(new WebRequest(address).Send());
        Assert.Equal((WebState.Finished, 404, "no"), (refused.State, refused.StatusCode, refused.Text));
        // With the listener closed nobody takes the connection, so there is no status to report,
        // unlike the 404 above.
        server.Stop();
        Assert.Equal(WebState.Error, WaitFor(new WebRequest(address).Send()).State);
    }

    [Theory]
    [InlineData(0f, 0.2f)]
    [InlineData(0.2f, 0f)]
    public void A_stalled_transfer_times_out(float limit, float silence)
    {
        // Ten of the hundred announced bytes arrive and the connection stays open, so neither an
        // end nor a broken line can finish the request before a time limit does.
        Answer("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n", new byte[10], stall: true);
        Assert.Equal(WebState.TimedOut, WaitFor(new WebRequest(address) { Limit = limit, SilenceLimit = silence }.Send()).State);
    }

    [Fact]
    public void An_aborted_request_says_nothing_more()
    {
        Answer("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n", []);
        var called = false;
        var request = new WebRequest(address) { OnAnswer = _ => called = true }.Send();
        request.Abort();
        // The pause gives an answer time to arrive, and the step gives the engine its chance to
        // report it.
        Thread.Sleep(50);
        EngineLoop.Step(0.02f);
        Assert.False(called);
        Assert.Equal(WebState.Aborted, request.State);
    }

    static WebRequest WaitFor(WebRequest request)
    {
        // Replies come over a real socket in real time, so the loop sleeps between steps. After
        // 180 seconds it gives up and the assertion fails instead of the test hanging.
        var until = Clock.RealSeconds + 180;
        while (!request.IsDone && Clock.RealSeconds < until)
        {
            Thread.Sleep(1);
            EngineLoop.Step(0.001f);
        }
        Assert.True(request.IsDone);
        return request;
    }

    /// <summary>
    /// Takes one connection, reads the question once without looking at it, and writes head and
    /// body as given. The head must therefore carry a Content-Length that suits the body. Unless it
    /// stalls, the connection closes after the body.
    /// </summary>
    void Answer(string head, byte[] body, bool stall = false) =>
        Task.Run(async () =>
        {
            using var connection = await server.AcceptTcpClientAsync(end.Token);
            var stream = connection.GetStream();
            var question = new byte[4096];
            _ = await stream.ReadAsync(question, end.Token);
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head), end.Token);
            await stream.WriteAsync(body, end.Token);
            if (stall)
                await Task.Delay(Timeout.Infinite, end.Token);
        });
}
