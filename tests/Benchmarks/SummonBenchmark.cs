using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using Orvex.UI;

/// <summary>The hero gate's window, up to its drawing calls: a frame at rest, and one in which the carousel glides on.</summary>
[MemoryDiagnoser]
public class SummonBenchmark
{
    const string Template = "Window_Summon/Window_SummonInfo";

    ListView carousel = null!;

    [GlobalSetup]
    public void Start()
    {
        NullScreen.Open();
        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        SummonModel.Instance.InitSummonInfo(new() { summons = [new() { summonSn = PoolKey.Hero }] });
        var window = new Window_SummonInfo();
        window.Load(Template, Template, null, null, isAsync: false);
        window.Show(LayerManager.GetLayerContainer(LayerType.TipLayer)!, 0, AlignType.Center, null, null);
        carousel = window.Bind<ListView>("ScrollView");
        window.Bind<SummonCarousel>("ScrollView").IsStopAutoRun = true;
        Rest();
        if (!carousel.Shown.Any())
            throw new InvalidOperationException("The window hasn't opened.");
    }

    [Benchmark]
    public void Rest() => EngineLoop.Step(1 / 60f);

    /// <summary>A new hero comes into sight every few frames.</summary>
    [Benchmark]
    public void Glide()
    {
        carousel.SnapTo(carousel.Nearest + 1);
        Rest();
    }
}
