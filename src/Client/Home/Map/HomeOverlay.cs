/// <summary>What hovers over the home map and keeps its size when the map is zoomed: bars, balloons and flying icons.</summary>
public static class HomeOverlay
{
    const int OverlayOrder = 7;
    const int FlightOrder = 30;

    /// <summary>Null before the home's first opening, and after its layer is gone.</summary>
    public static Transform? Bars
    {
        get => field != null ? field : null;
        private set;
    }

    /// <inheritdoc cref="Bars"/>
    public static Transform? Balloons
    {
        get => field != null ? field : null;
        private set;
    }

    /// <summary>Makes the containers, once.</summary>
    public static void SetScreenContainer()
    {
        if (Bars != null)
            return;
        var overlay = Container("ScreenContainer", LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, OverlayOrder);
        overlay.SceneObject.AddComponent<CanvasRaycaster>();
        Bars = Container("BuildingTimeContainer", overlay, null);
        Balloons = Container("BuildingBalloonContainer", overlay, null);
        Container("ResourceHarveContainer", overlay, FlightOrder);
    }

    static Transform Container(string name, Transform parent, int? order)
    {
        var container = new SceneObject(name, parent);
        if (order != null)
            CanvasHelper.SetCanvasOrderInLayer(container.AddComponent<Canvas>(), order.Value);
        return container.Transform;
    }
}
