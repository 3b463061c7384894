/*
 * Runs one download at a time on a background thread, while the owner's per-frame call supplies
 * time-outs and retries. Load starts an attempt, Work and Copy carry it out, and End settles it
 * under the lock. A failed attempt only marks the task for retry, and the next OnUpdate starts it
 * again. So OnUpdate has to be called for as long as IsLoad is true, or neither the time-out nor
 * the retry happens.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>
/// Downloads one file on a thread of its own: asks for its length first and accepts nothing shorter. The game's queue uses
/// <see cref="NewDownloader"/>; patches can take this one.
/// </summary>
[SuppressMessage("Engine", "KH0002", Justification = "It waits for the network on threads of its own.")]
public class DownLoader
{
    static readonly CustomVerifier verifier = new();

    static readonly HttpClient client = new(
        new HttpClientHandler
        {
            ServerCertificateCustomValidationCallback = static (question, certificate, chain, _) =>
                certificate != null && verifier.IsValid(question.RequestUri!, [certificate, .. chain!.ChainPolicy.ExtraStore]),
        }
    )
    {
        // A large file may take any time as long as bytes keep coming. OnUpdate watches for
        // silence instead, and GetFileLength sets its own limit.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    readonly DownloadSettings settings = new(5);
    readonly Lock gate = new();
    /// <summary>
    /// Identifies the current attempt. It is null between two attempts and after Close, and End
    /// ignores an attempt that is no longer the one stored here.
    /// </summary>
    CancellationTokenSource? running;
    DownloadTask? task;
    /// <summary>
    /// Tick count in milliseconds of the last sign of life. The worker writes it and OnUpdate reads
    /// it without the lock, hence the volatile access.
    /// </summary>
    long lastActivity;

    /// <summary>A task is in progress, also between two attempts.</summary>
    public bool IsLoad { get; private set; }

    /// <summary>Bytes read at once.</summary>
    public int ReadSize { private get; set; } = 1024 * 1024;

    public void Load(DownloadTask next)
    {
        settings.Read();
        LogHub.Info(
            next.downloadFailCount == 0
                ? $"[Downloader] start download,  url==={next.url}"
                : $"[Downloader] restart download,  url==={next.url}"
        );
        lock (gate)
        {
            task = next;
            IsLoad = true;
            next.state = DownloadState.Downloading;
            // The clock is reset before the attempt becomes visible in running; otherwise OnUpdate
            // could measure from the previous attempt and time the new one out at once.
            Touch();
            var stop = running = new();
            new Thread(() => Work(next, stop)) { IsBackground = true, Name = "Download" }.Start();
        }
    }

    /// <summary>To be called once a frame while <see cref="IsLoad"/>.</summary>
    public void OnUpdate()
    {
        // The timeout setting is multiplied to milliseconds: with 10, an attempt ends after more
        // than 10000 ms without a block. It measures silence and not the whole duration.
        if (task is { state: DownloadState.Retry } failed)
            Load(failed);
        else if (running is { } attempt && Environment.TickCount64 - Volatile.Read(ref lastActivity) > settings.Timeout * 1000)
        {
            LogHub.Error($"download  TimeOut, uri ={task?.url} ");
            End(attempt, DownloadState.Fail);
        }
    }

    public void Close()
    {
        lock (gate)
        {
            // With running cleared, the worker's own End finds another value there and leaves the
            // task's state alone.
            running?.Cancel();
            running = null;
        }
    }

    void Touch() => Volatile.Write(ref lastActivity, Environment.TickCount64);

    void Work(DownloadTask work, CancellationTokenSource stop)
    {
        var succeeded = false;
        try
        {
            succeeded = Copy(work, stop.Token);
        }
        catch (OperationCanceledException) { }
        catch (Exception e) when (e is IOException or HttpRequestException or UnauthorizedAccessException)
        {
            LogHub.Error($"download Exception = {e.Message}");
        }
        // Cancellation and the caught errors leave succeeded false, so they arrive here as a
        // failure like a wrong length does.
        End(stop, succeeded ? DownloadState.Succeed : DownloadState.Fail);
    }

    bool Copy(DownloadTask work, CancellationToken stop)
    {
        // A missing length, a refused question and an empty file give 0 here, and each fails the
        // attempt before the old file is deleted.
        var totalSize = GetFileLength(work.url, stop);
        if (totalSize < 1)
        {
            LogHub.Error($"download Fail,totalSize = {totalSize},url =={work.url}");
            return false;
        }
        CFileSytem.DeleteFile(work.savePath);
        CFileSytem.CheckDirectory(work.savePath);
        // Returns once the headers are in, so the body is streamed to disk block by block and
        // Touch can run between blocks.
        using var answer = client.Send(new HttpRequestMessage(HttpMethod.Get, work.url), HttpCompletionOption.ResponseHeadersRead, stop);
        using var body = answer.Content.ReadAsStream(stop);
        using var file = File.Create(work.savePath);
        var block = new byte[ReadSize];
        long received = 0;
        for (int count; (count = body.Read(block)) > 0; received += count)
        {
            stop.ThrowIfCancellationRequested();
            Touch();
            file.Write(block, 0, count);
        }
        // The lengths must be equal, so a longer body fails as well as a shorter one.
        return received == totalSize;
    }

    static long GetFileLength(string url, CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(5000);
        try
        {
            using var question = new HttpRequestMessage(HttpMethod.Head, url);
            // Asks for the uncompressed form, so that the length can be compared with the bytes
            // written.
            question.Headers.AcceptEncoding.ParseAdd("identity");
            using var answer = client.Send(question, limit.Token);
            return answer.IsSuccessStatusCode ? answer.Content.Headers.ContentLength ?? 0 : 0;
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException && !stop.IsCancellationRequested)
        {
            // Reached when the 5000 ms limit or the request fails. If the attempt itself was
            // cancelled, the filter lets the exception go on to Work.
            return 0;
        }
    }

    /// <summary>Of the worker and the time-out, whoever comes first decides.</summary>
    void End(CancellationTokenSource attempt, DownloadState state)
    {
        lock (gate)
        {
            if (running != attempt)
                return;
            running = null;
            attempt.Cancel();
            // With Retries at 2 and a count from 0, the first two failures raise it to 1 and 2 and
            // ask for a retry; the third is final. IsLoad stays true in between.
            if (state == DownloadState.Fail && task!.downloadFailCount < settings.Retries)
            {
                task.downloadFailCount++;
                task.state = DownloadState.Retry;
                return;
            }
            task!.state = state;
            task = null;
            IsLoad = false;
        }
    }
}
