using BenchmarkDotNet.Attributes;
using Orvex;
using Orvex.Engine;
using Orvex.UI;
using SkiaSharp;

/// <summary>The list of a player with 300 heroes, from the shipped content. Each figure includes a frame and its drawing calls.</summary>
[MemoryDiagnoser]
public class HeroListBenchmark
{
    const int Heroes = 300;
    const string Template = "Window_Hero/Window_HeroList";

    readonly Painter painter = new();
    SKSurface surface = null!;
    Window_HeroListScript window = null!;
    Transform layer = null!;
    ScrollViewLoop list = null!;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
        ComponentTypes.Add(typeof(HeroModel).Assembly);
        var paths = CPathManager.Instance;
        paths.InitPath(null);
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, paths.innerResourcesPath, paths.outerResourcesPath, 30);
        ConfFact.Register();
        new SceneObject("UIRoot").AddComponent<Canvas>().SceneObject.AddComponent<CanvasScaler>();
        LayerManager.Initialize();
        _ = new WindowController();
        layer = LayerManager.GetLayerContainer(LayerType.TipLayer)!;
        HeroModel.Instance.Load([], []);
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
        list = window.Bind<ScrollViewLoop>("scrollViewLoop_HeroLoopList");
    }

    /// <summary>Makes the window and its cards too.</summary>
    [Benchmark]
    public void OpenFirst() => Open().Dispose();

    [Benchmark]
    public void OpenAgain()
    {
        window.Data = null;
        EngineLoop.Step(1 / 60f);
    }

    /// <summary>A frame in which the list moves on by a row.</summary>
    [Benchmark]
    public void Scroll()
    {
        if (list.UpIndex >= Heroes / list.GroupSize - 10)
            list.InitScrollView(0, force: true, isStartTop: true);
        list.ChangePosition(list.ChildSize.Y + list.Spacing);
        EngineLoop.Step(1 / 60f);
    }

    [GlobalCleanup]
    public void End()
    {
        EngineLoop.Reset();
        surface.Dispose();
    }

    Window_HeroListScript Open()
    {
        Window_HeroListScript opened = new();
        opened.Load(Template, Template, null, null, isAsync: false);
        opened.Show(layer, null, AlignType.Center, null, null);
        EngineLoop.Step(1 / 60f);
        return opened;
    }
}
