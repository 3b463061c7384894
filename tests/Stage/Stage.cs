using Orvex.Engine;
using Orvex.UI;

/// <summary>The game without its servers, as far as somebody needs it: its tables, its bundles, or all that a window stands on.</summary>
public static class Stage
{
    public static void LoadTables()
    {
        CPathManager.Instance.InitPath(null);
        ConfFact.Register();
    }

    public static void OpenBundles()
    {
        var paths = CPathManager.Instance;
        paths.InitPath(null);
        ResourcesManager.instance.Init(LoadAssetMode.LocalAssetBundle, paths.innerResourcesPath, paths.outerResourcesPath, 30);
    }

    /// <summary>Templates as they are written, in place of the bundles.</summary>
    public static void OpenSources(SourceFolder sources)
    {
        sources.Refresh();
        AssetDataBaseLoader.Sources = sources;
        ResourcesManager.instance.Init(LoadAssetMode.Editor, "", "", 30);
    }

    /// <summary>Tables, bundles and layers. What loads is there at once.</summary>
    public static void Build()
    {
        Background.RunInline = true;
        OpenBundles();
        ConfFact.Register();
        AddLayers(NewCanvas());
    }

    public static Transform NewCanvas()
    {
        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasScaler>();
        return canvas.Transform;
    }

    public static void AddLayers(Transform canvas)
    {
        new SceneObject("UIRoot", canvas).Transform.Fill();
        LayerManager.Initialize();
    }
}
