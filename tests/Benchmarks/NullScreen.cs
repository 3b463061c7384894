using Orvex.Engine;
using Orvex.UI;
using SkiaSharp;

/// <summary>The game's windows and screens on a surface that drops its drawing calls.</summary>
static class NullScreen
{
    public static void Open()
    {
        EngineLoop.Reset();
        ComponentTypes.Add(typeof(FirstScene).Assembly);
        new SceneObject(GlobalConstants.UICameraName).AddComponent<Camera>();
        Stage.Build();
        _ = new WindowController();
        _ = new ScreenController();

        var painter = new Painter();
        var surface = SKSurface.CreateNull(1080, 1920);
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
    }
}
