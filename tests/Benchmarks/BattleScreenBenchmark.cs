using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using Orvex;
using Orvex.Engine;
using Orvex.UI;
using SkiaSharp;

/// <summary>
/// Battles of all types on their real screen, played without a pause: rules, views and the engine's part of the drawing. The worst
/// frames matter more than the mean, so they are printed at the end, and so is what the battles have left in memory.
/// </summary>
[MemoryDiagnoser]
public class BattleScreenBenchmark
{
    const int Frames = 1200;

    readonly List<double> frames = new(1_000_000);
    readonly List<long> memory = [];
    readonly Painter painter = new();
    int battles;

    [GlobalSetup]
    public void Start()
    {
        EngineLoop.Reset();
        Background.RunInline = true;
        var paths = CPathManager.Instance;
        paths.InitPath(null);
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, paths.innerResourcesPath, paths.outerResourcesPath, 30);
        ConfFact.Register();
        new SceneObject("Camera").AddComponent<Camera>();
        var root = new SceneObject("UIRoot");
        root.AddComponent<Canvas>();
        root.AddComponent<CanvasScaler>();
        LayerManager.Initialize();
        _ = new WindowController();
        _ = new ScreenController();
        var surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Frame()
    {
        var chance = new Random(battles++ % 18);
        var start = Starts.Any(chance);
        BattleServerModel.Instance.Take(start);
        BattleEntrance.Enter(null, static () => throw new InvalidOperationException("The battle could not be loaded."));
        while (!BattleManager.Instance.IsInBattle)
            Step();

        for (var i = 0; i < Frames; i++)
        {
            var begin = Stopwatch.GetTimestamp();
            AutoPlayer.Play(chance);
            Step();
            frames.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        }

        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        Step();
    }

    [IterationCleanup]
    public void Weigh() => memory.Add(GC.GetTotalMemory(forceFullCollection: true) / 1024);

    [GlobalCleanup]
    public void Report()
    {
        var warm = frames.Skip(frames.Count / 2).Order().ToList();
        Console.WriteLine($"// Frames: median {At(0.5):0.00} ms, 99% {At(0.99):0.00} ms, 99.9% {At(0.999):0.00} ms");
        Console.WriteLine($"// Memory: {memory[memory.Count / 4]} kB after {memory.Count / 4} battles, {memory[^1]} kB after {memory.Count}");

        double At(double share) => warm[(int)(share * warm.Count)];
    }

    static void Step()
    {
        EngineLoop.Step(1 / 60f);
        NotificationManager.Instance.Update();
        ResourcesManager.instance.OnUpdate();
    }
}
