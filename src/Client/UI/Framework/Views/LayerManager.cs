namespace Orvex.UI;

/// <summary>The fixed layers of the user interface, from the back to the front.</summary>
public enum LayerType
{
    SoundLayer,
    BackGroundLayer,
    ScreenLayer,
    FaceLayer,
    WindowLayer,
    EffectLayer,
    TipLayer,
    GuideLayer,
    TopLayer,
}

/// <summary>Builds the layers under the scene's UI root and fits them to the screen.</summary>
public sealed class LayerManager : Singleton<LayerManager>
{
    static readonly Vector2 tallest = new(1, 2.2f);
    static readonly Vector2 tallestElsewhere = new(1, 1.93f);
    static readonly Vector2 widest = new(3, 4);
    static readonly Vector2 standard = new(Screen.LayoutWidth, Screen.LayoutHeight);

    public static SceneObject? UIRootObject { get; private set; }

    public static Vector3 UIRootScale { get; private set; } = Vector3.One;

    /// <summary>The layout's resolution on this screen.</summary>
    public AspectRatioInfo UIAspectRatioInfo { get; private set; } = new(tallestElsewhere, widest, standard);

    /// <summary>Fits the canvas to the screen; again whenever the window's shape changes.</summary>
    public void InitCanvasScale(CanvasScaler scaler)
    {
        UIAspectRatioInfo = new(
            RunPlatformHelper.IsAndroid() || RunPlatformHelper.IsWindowsEditor() ? tallest : tallestElsewhere,
            widest,
            standard
        );
        UIAspectRatioInfo.CalculationNowResolution(Screen.Size);
        scaler.Match = UIAspectRatioInfo.IsEnlargeWidth ? 1 : 0;
        scaler.ReferenceResolution = UIAspectRatioInfo.NowResolution;
        scaler.Apply();
    }

    public static void Initialize()
    {
        if (UIRootObject == null)
        {
            UIRootObject = SceneObject.Find("UIRoot") ?? throw new InvalidOperationException("The scene has no 'UIRoot'.");
            UIRootScale = UIRootObject.Transform.LocalScale;
            EngineObject.DestroyNow(SceneObject.Find("UIEdit"));
        }
        foreach (var layer in Enum.GetValues<LayerType>())
            MakeLayer(layer, UIRootObject);
    }

    /// <summary>Null before <see cref="Initialize"/>.</summary>
    public static Transform? GetLayerContainer(LayerType layer) =>
        UIRootObject == null ? null : UIRootObject.Transform.Find(layer.ToString());

    /// <param name="useParentPos">Keep the place in the world; else the local values.</param>
    public static void AddToLayer(LayerType layer, SceneObject obj, bool useParentPos) =>
        obj.Transform.SetParent(GetLayerContainer(layer), keepWorld: useParentPos);

    public static void HideLayer(LayerType layer) => GetLayerContainer(layer)?.SceneObject.SetActive(false);

    public static void ShowLayer(LayerType layer) => GetLayerContainer(layer)?.SceneObject.SetActive(true);

    /// <summary>Closes every window and screen and empties the layers.</summary>
    /// <param name="exclude">Names to spare; with a set, the two tip layers are spared too.</param>
    public static void Clean(Dictionary<string, bool>? exclude)
    {
        WindowManager.HideAllWindow(true, true);
        ScreenManager.HideAllScreen(true, true);
        foreach (var layer in Enum.GetValues<LayerType>())
        {
            if (exclude != null && layer is LayerType.TipLayer or LayerType.TopLayer || GetLayerContainer(layer) is not { } container)
                continue;
            foreach (var child in container.Children)
                if (exclude?.ContainsKey(child.Name.Replace("(Clone)", "")) != true)
                    EngineObject.Destroy(child.SceneObject);
        }
    }

    static void MakeLayer(LayerType layer, SceneObject root)
    {
        var container = new SceneObject(layer.ToString(), root.Transform) { Layer = root.Layer };
        container.Transform.Fill();
        if (layer is LayerType.WindowLayer or LayerType.FaceLayer or LayerType.GuideLayer)
        {
            var cutOut = CommonUtil.GetSafeAreaValue();
            container.Transform.OffsetMax = new(0, -cutOut.X);
            if (layer != LayerType.WindowLayer)
                container.Transform.OffsetMin = new(0, cutOut.Y);
        }
        var order = (int)layer * 10 - 20;
        if (order < 1)
            return;
        var canvas = container.AddComponent<Canvas>();
        canvas.OverrideSorting = true;
        canvas.SortingOrder = order;
        container.AddComponent<CanvasRaycaster>();
    }
}
