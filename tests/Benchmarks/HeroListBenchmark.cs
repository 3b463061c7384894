/*
 * Measures opening, refilling and scrolling a window that lists heroes. Start loads 300 heroes
 * into the model, opens one window and keeps its list for OpenAgain and Scroll, while OpenFirst
 * makes and disposes of a window of its own. Template, ListPath, Data and Make are virtual, so a
 * derived class can run the same benchmarks on another window.
 */
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The list of a player with 300 heroes, from the shipped content. Each figure includes a frame and its drawing calls.</summary>
[MemoryDiagnoser]
public class HeroListBenchmark
{
    const int Heroes = 300;

    UIWindow window = null!;
    ScrollViewLoop list = null!;

    protected virtual string Template => "Window_Hero/Window_HeroList";

    protected virtual string ListPath => "scrollViewLoop_HeroLoopList";

    protected virtual object? Data => null;

    [GlobalSetup]
    public void Start()
    {
        NullScreen.Open();
        TroopModel.Instance.Load([], []);
        HeroModel.Instance.Load([], []);
        // Configurations repeat once id passes the length of the table, and levels run from 1 to
        // 20.
        for (var id = 1; id <= Heroes; id++)
            HeroModel.Instance.AddLocalityData(
                new()
                {
                    id = id,
                    confId = ConfHero.array[id % ConfHero.array.Count].sn,
                    level = 1 + id % 20,
                    rank = 1,
                }
            );
        window = Open();
        list = window.Bind<ScrollViewLoop>(ListPath);
        // Stops the run if the list holds any other number, so that no figures come from a
        // half-filled window.
        if (list.MaxCount != Heroes)
            throw new InvalidOperationException($"The list shows {list.MaxCount} heroes.");
    }

    /// <summary>Makes the window and its cards too.</summary>
    [Benchmark]
    public void OpenFirst() => Open().Dispose();

    [Benchmark]
    public void OpenAgain()
    {
        window.Data = Data;
        EngineLoop.Step(1 / 60f);
    }

    /// <summary>A frame in which the list moves on by a row.</summary>
    [Benchmark]
    public void Scroll()
    {
        // Goes back to the top ten rows before the end, so there is a further row to scroll to.
        // With four heroes to a row, that would be at row 300 / 4 - 10 = 65.
        if (list.UpIndex >= Heroes / list.GroupSize - 10)
            list.InitScrollView(0, force: true, isStartTop: true);
        list.ChangePosition(list.ChildSize.Y + list.Spacing);
        EngineLoop.Step(1 / 60f);
    }

    [GlobalCleanup]
    public void End() => EngineLoop.Reset();

    protected virtual UIWindow Make() => new Window_HeroListScript();

    UIWindow Open()
    {
        var opened = Make();
        // Show follows at once, so the template is loaded synchronously.
        opened.Load(Template, Template, null, null, isAsync: false);
        opened.Show(LayerManager.GetLayerContainer(LayerType.TipLayer)!, Data, AlignType.Center, null, null);
        EngineLoop.Step(1 / 60f);
        return opened;
    }
}
