using System.Net;
using System.Text;
using Orvex.Engine;

namespace Kettlehelm.Client.Tests.Assets;

public sealed class DownloadTests : ClientTest
{
    readonly HttpListener server = new();
    readonly string address, path;
    readonly Queue<int> answers = [];

    public DownloadTests()
    {
        var port = Random.Shared.Next(20_000, 60_000);
        address = $"http://127.0.0.1:{port}/";
        server.Prefixes.Add(address);
        server.Start();
        _ = Task.Run(Serve);
        path = $"{Folders.Data}/new/file";
        SafeFile.WriteAllText(path, "old");
    }

    public override void Dispose()
    {
        server.Close();
        base.Dispose();
    }

    [Fact]
    public void A_failed_transfer_is_tried_again_and_the_next_task_waits()
    {
        foreach (var status in new[] { 500, 404, 200, 200 })
            answers.Enqueue(status);
        var first = DownloadManager.Instance.Download(address + "first", path);
        var second = DownloadManager.Instance.Download(address + "second", path + "2");
        Run(first, () => Assert.True(second.state == DownloadState.None));
        Assert.Equal((DownloadState.Succeed, 2, "/first"), (first.state, first.downloadFailCount, File.ReadAllText(path)));
        Run(second);
        Assert.Equal((DownloadState.Succeed, "/second"), (second.state, File.ReadAllText(path + "2")));
    }

    [Fact]
    public void A_download_that_fails_for_good_leaves_the_old_file_alone()
    {
        foreach (var status in new[] { 500, 500, 500 })
            answers.Enqueue(status);
        var task = DownloadManager.Instance.Download(address + "none", path);
        Run(task);
        Assert.Equal((DownloadState.Fail, "old"), (task.state, File.ReadAllText(path)));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    static void Run(DownloadTask task, Action? meanwhile = null)
    {
        for (var until = Clock.RealSeconds + 20; !task.IsDone && Clock.RealSeconds < until; Thread.Sleep(1))
        {
            meanwhile?.Invoke();
            DownloadManager.Instance.Update();
            EngineLoop.Step(0.02f);
        }
    }

    async Task Serve()
    {
        while (server.IsListening)
        {
            var question = await server.GetContextAsync();
            question.Response.StatusCode = answers.Dequeue();
            question.Response.Close(Encoding.UTF8.GetBytes(question.Request.Url!.AbsolutePath), willBlock: false);
        }
    }
}
