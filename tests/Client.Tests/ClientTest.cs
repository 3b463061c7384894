using Kettlehelm;
using Orvex;
using Orvex.Engine;
using Orvex.Net;

// The client's managers and tables are one per process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>
/// A fresh engine for each test, whose clock the test moves with <see cref="EngineLoop.Step"/> and <see cref="EngineLoop.Run"/>.
/// An error line or a caught exception that the test didn't expect fails it. Settings and files lie in a folder of its own.
/// </summary>
public abstract class ClientTest : IDisposable
{
    static readonly FreshProcess process = new(typeof(FirstScene).Assembly, typeof(GameWindow).Assembly);

    readonly List<string> errors = [];
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("client-test-");
    readonly string usualData = Folders.Data;
    readonly string usualShipped = Folders.Shipped;
    readonly Func<Uri, bool> usualOpener = Device.Opener;

    protected ClientTest()
    {
        Background.RunInline = false;
        Background.Leniency = 1;
        StartAnew();
        ComponentTypes.Add(typeof(FirstScene).Assembly);
        Folders.Data = data.FullName;
        LogHub.OnLineFromAnyThread += Note;
        EventHelper.OnException = LogHub.Exception;
    }

    /// <summary>Where the game looks for servers of its own. There are none until a test makes the folder.</summary>
    protected string ServersFolder => Path.Combine(data.FullName, "servers");

    public virtual void Dispose()
    {
        LogHub.Forget();
        StartAnew();
        // Only the test's own folder: by now the setting may name the player's.
        Folders.Data = usualData;
        Folders.Shipped = usualShipped;
        Device.Opener = usualOpener;
        data.Delete(recursive: true);
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    /// <summary>Takes back the error lines so far; the test expected them.</summary>
    protected List<string> TakeErrors()
    {
        lock (errors)
        {
            var taken = errors.ToList();
            errors.Clear();
            return taken;
        }
    }

    /// <summary>As if the program had ended, or been killed, and begun again. Its files stay.</summary>
    protected void StartAnew()
    {
        BattleBackup.Flush();
        NetManager.GetInstance()?.Line.Close();
        NewChatNetManager.GetInstance()?.Line.Close();
        hotMgr.ReleaseAll();
        EngineLoop.Reset();
        AssetBundle.CloseAll();
        Activity.Current = null;
        process.Restore();
        LocalServers.Folder = ServersFolder;
    }

    void Note(LogLine line)
    {
        if (line.Kind < LogKind.Error)
            return;
        lock (errors)
            errors.Add(line.Text);
    }
}
