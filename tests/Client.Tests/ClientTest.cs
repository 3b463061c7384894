using Orvex.Engine;

// The client's managers and tables are one per process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

/// <summary>
/// A fresh engine for each test, whose clock the test moves with <see cref="EngineLoop.Step"/> and <see cref="EngineLoop.Run"/>.
/// An error line or a caught exception that the test didn't expect fails it. Settings and files lie in a folder of its own.
/// </summary>
public abstract class ClientTest : IDisposable
{
    readonly List<string> errors = [];
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory("client-test-");
    readonly string usualData = Folders.Data;

    protected ClientTest()
    {
        Background.RunInline = false;
        Background.Leniency = 1;
        StartAnew();
        ComponentTypes.Add(typeof(PersistentRootScript).Assembly);
        Folders.Data = data.FullName;
        LogHub.OnLineFromAnyThread += Note;
        EventHelper.OnException = LogHub.Exception;
    }

    public virtual void Dispose()
    {
        LogHub.OnLineFromAnyThread -= Note;
        EventHelper.OnException = null;
        StartAnew();
        // Only the test's own folder: by now the setting may name the player's.
        Folders.Data = usualData;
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
    protected static void StartAnew()
    {
        BattleManager.Instance.OnDestroy();
        EngineLoop.Reset();
        AssetBundle.CloseAll();
        PersistentRootScript.Forget();
        RunTimer.Forget();
        ThreadRun.Forget();
        CoolTimeManager.Forget();
        SoundManager.Forget();
        ResourcesManager.Forget();
        BeforInGameLoadManager.Instance.Unload();
        ConfFact.totalList.ForEach(TableClasses.Clear);
        Singletons.Forget();
    }

    void Note(LogLine line)
    {
        if (line.Kind < LogKind.Error)
            return;
        lock (errors)
            errors.Add(line.Text);
    }
}
