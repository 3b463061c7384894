using BenchmarkDotNet.Attributes;
using Orvex;
using Orvex.Engine;
using Orvex.UI;
using SkiaSharp;

/// <summary>A frame at home with a building on every plot, full balloons and everybody walking, up to its drawing calls.</summary>
[MemoryDiagnoser]
public class HomeBenchmark
{
    const string Template = "Home/Screen_Home";
    const int Stronghold = 11020;
    const int Farm = 16010;

    readonly Painter painter = new();

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        Background.RunInline = true;
        ComponentTypes.Add(typeof(ScreenHome).Assembly);
        var paths = CPathManager.Instance;
        paths.InitPath(null);
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, paths.innerResourcesPath, paths.outerResourcesPath, 30);
        ConfFact.Register();
        new SceneObject(GlobalConstants.UICameraName).AddComponent<Camera>();
        new SceneObject("UIRoot").AddComponent<Canvas>().SceneObject.AddComponent<CanvasScaler>();
        LayerManager.Initialize();
        _ = new WindowController();

        var surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);

        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        foreach (var (index, plot) in ConfBuildingDefaultSpace.array.Index())
            HomeModel
                .Instance.SetBuilding(
                    new msg.DCommonBuilding
                    {
                        id = plot.sn,
                        buildingId = plot.sn,
                        confId = index == 0 ? Stronghold : Farm,
                    }
                )
                .SetResource(10_000);
        var home = new ScreenHome();
        home.Load(Template, Template, null, null, isAsync: false);
        home.Show(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, null, AlignType.Center, null, null);
        for (var i = 0; i < 120; i++)
            Frame();
        if (HomeOverlay.Balloons is not { ChildCount: > 30 })
            throw new InvalidOperationException("The home hasn't opened.");
    }

    [Benchmark]
    public void Frame() => EngineLoop.Step(1 / 60f);
}
