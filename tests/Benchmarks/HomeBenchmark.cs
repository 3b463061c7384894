/*
 * Times one engine step of the home screen. Start puts a building on each plot in
 * ConfBuildingDefaultSpace, opens the screen and lets it run before Frame is measured.
 */
using BenchmarkDotNet.Attributes;
using Orvex.Engine;
using Orvex.UI;

/// <summary>A frame at home with a building on every plot, full balloons and everybody walking, up to its drawing calls.</summary>
[MemoryDiagnoser]
public class HomeBenchmark
{
    const string Template = "Home/Screen_Home";
    const int Stronghold = 11020;
    const int Farm = 16010;

    [GlobalSetup]
    public void Start()
    {
        // Comes first, as it resets the engine and builds the layers that Show needs below.
        NullScreen.Open();
        PlayerInfoModel.Instance.LoadServerTime(1_700_000_000_000);
        // The first plot gets the stronghold and the others a farm, each holding 10,000 of its
        // resource.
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
        // Gives the screen two seconds of engine time before the check below.
        for (var i = 0; i < 120; i++)
            Frame();
        // The pattern fails for null as well as for 30 balloons or fewer, so a home that is
        // missing or half filled stops the run.
        if (HomeOverlay.Balloons is not { ChildCount: > 30 })
            throw new InvalidOperationException("The home hasn't opened.");
    }

    [Benchmark]
    public void Frame() => EngineLoop.Step(1 / 60f);
}
