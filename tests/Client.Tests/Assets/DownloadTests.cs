/*
 * Runs the download code against a local HTTP server whose answers the tests choose. A test queues
 * status codes or sets a body, starts a download and then pumps updates until it is done, and at
 * the end compares the task's state with what is on disk. The tests cover retries, final failure,
 * the loader with its own thread and the cache of pictures.
 */
using System.Text;
using Orvex.Assets;
using Orvex.Engine;
using SkiaSharp;

public sealed class DownloadTests : ClientTest
{
    readonly FileServer server;
    readonly string path;
    readonly Queue<int> statuses = [];
    byte[]? body;

    public DownloadTests()
    {
        // Every request takes one queued status, a HEAD request too, and gets 200 once the queue
        // is empty. The body is looked up at the time of the request, so a test can change it
        // between downloads; without one the path itself is sent back, which shows which address
        // was fetched.
        server = new((_, name) => (statuses.TryDequeue(out var status) ? status : 200, body ?? Encoding.UTF8.GetBytes(name)));
        path = $"{Folders.Data}/new/file";
        SafeFile.WriteAllText(path, "old");
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_failed_transfer_is_tried_again_and_the_next_task_waits()
    {
        statuses.Enqueue(500);
        statuses.Enqueue(404);
        var first = DownloadManager.Instance.Download(server.Address + "first", path);
        var second = DownloadManager.Instance.Download(server.Address + "second", path + "2");
        // This also stops as soon as the second task leaves its initial state. Had it started
        // before the first was through its three attempts (500, 404, 200), the next line would
        // find the first unfinished.
        Run(() => first.IsDone || second.state != DownloadState.None);
        Assert.Equal((DownloadState.Succeed, 2, "/first"), (first.state, first.downloadFailCount, File.ReadAllText(path)));
        Run(() => second.IsDone);
        Assert.Equal((DownloadState.Succeed, "/second"), (second.state, File.ReadAllText(path + "2")));
    }

    [Fact]
    public void A_download_that_fails_for_good_leaves_the_old_file_alone()
    {
        for (var attempt = 0; attempt < 3; attempt++)
            statuses.Enqueue(500);
        var task = DownloadManager.Instance.Download(server.Address + "none", path);
        Run(() => task.IsDone);
        Assert.Equal((DownloadState.Fail, "old"), (task.state, File.ReadAllText(path)));
        // The old file has to be the only one in its folder, so a failed download may not leave a
        // partial file behind either.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void The_downloader_with_its_own_thread_brings_whole_files()
    {
        var task = new DownloadTask { url = server.Address + "file", savePath = path };
        var loader = new DownLoader();
        loader.Load(task);
        Run(() =>
        {
            // The task's end is seen only while OnUpdate is being called, so the condition itself
            // does the pumping.
            loader.OnUpdate();
            return !loader.IsLoad;
        });
        Assert.Equal((DownloadState.Succeed, "/file"), (task.state, File.ReadAllText(path)));
    }

    [Fact]
    public void A_kept_picture_is_fetched_again_only_when_its_length_has_changed()
    {
        body = Picture(8);
        var address = server.Address + "sale.png?time=1";
        Assert.Equal(8, Fetch(address)!.Width);
        DownloadCacheFileManager.Instance.ClearCacheAssets();

        // Same length, another picture: the kept one is shown.
        var kept = Directory.GetFiles($"{Folders.Data}/DownloadFileFromServer", "sale.png").Single();
        Assert.Equal(body, File.ReadAllBytes(kept));
        // Reversed, the bytes keep their length but are no longer a readable PNG, so a width of 8
        // can only come from the kept file.
        body = [.. body.Reverse()];
        Assert.Equal(8, Fetch(address)!.Width);

        DownloadCacheFileManager.Instance.ClearCacheAssets();
        // With neither the copy in memory nor the file on disk left, the picture of 16 has to come
        // from the server.
        File.Delete(kept);
        body = Picture(16);
        Assert.Equal(16, Fetch(address)!.Width);

        for (var attempt = 0; attempt < 3; attempt++)
            statuses.Enqueue(404);
        Assert.Null(Fetch(server.Address + "none.png"));
        // A failed address counts as cached as well, with null as its asset.
        Assert.True(DownloadCacheFileManager.Instance.IsCacheAssetInMemory(server.Address + "none.png"));
    }

    static Texture? Fetch(string address)
    {
        var isReady = false;
        DownloadCacheFileManager.Instance.ReadyAssets([address], [CacheAssetType.Texture], () => isReady = true);
        Run(() => isReady);
        return DownloadCacheFileManager.Instance.GetCacheAsset<Texture>(address);
    }

    static byte[] Picture(int side)
    {
        using var pixels = new SKBitmap(side, side);
        return SKImage.FromBitmap(pixels).Encode().ToArray();
    }

    /// <summary>
    /// Each round updates the download manager and then moves the engine on by 0.02 seconds.
    /// </summary>
    static void Run(Func<bool> done) => Patience.Until(done, static () =>
        {
            DownloadManager.Instance.Update();
            EngineLoop.Step(0.02f);
        });
}
