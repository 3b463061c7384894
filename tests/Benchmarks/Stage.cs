/*
 * Prepares the engine so that a benchmark can open screens without a display. Build works in a
 * fixed order: the reset comes first, the paths are set before the resources that are loaded from
 * them, and the camera and canvas exist before the layers.
 */
using Orvex;
using Orvex.Engine;
using Orvex.UI;
using SkiaSharp;

/// <summary>What a screen needs around it: tables, bundles, layers, and a surface that drops its drawing calls.</summary>
static class Stage
{
    public static void Build()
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

        var painter = new Painter();
        var surface = SKSurface.CreateNull(1080, 1920);
        // The handler holds on to the painter and the surface, which keeps both alive after Build
        // returns.
        EngineLoop.Draw += () => painter.DrawScene(surface.Canvas, 1080, 1920);
    }
}
