/*
 * Serves HTTP on a free local port for tests and lets a callback decide status and body. One
 * background loop takes the requests strictly one after another, so the callback never runs twice
 * at the same time, though it runs off the test's thread.
 */
using System.Net;
using Kettlehelm;

/// <summary>Answers each request as the test wants it.</summary>
public sealed class FileServer : IDisposable
{
    readonly TestPorts ports = new();
    readonly HttpListener listener = new();

    /// <param name="answer">Gets the method and the path, gives the status and the body.</param>
    public FileServer(Func<string, string, (int Status, byte[] Body)> answer)
    {
        Address = $"http://127.0.0.1:{ports.Content}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(async () =>
        {
            while (listener.IsListening)
            {
                var question = await listener.GetContextAsync();
                var (status, body) = answer(question.Request.HttpMethod, question.Request.Url!.AbsolutePath);
                question.Response.StatusCode = status;
                question.Response.ContentLength64 = body.Length;
                // A HEAD answer carries the length set above but no body.
                if (question.Request.HttpMethod != "HEAD")
                    await question.Response.OutputStream.WriteAsync(body);
                question.Response.Close();
            }
        });
    }

    public string Address { get; }

    public void Dispose()
    {
        // Closing makes the waiting GetContextAsync throw, which ends the loop; the port is given
        // back only afterwards.
        listener.Close();
        ports.Dispose();
    }
}
