/// <summary>
/// What stands before anything is loaded: the camera, the canvas with the root of all layers, the way to the publisher's services, and the
/// start object that does the rest.
/// </summary>
public static class FirstScene
{
    public static void Build()
    {
        ComponentTypes.Add(typeof(FirstScene).Assembly);
        new SceneObject(GlobalConstants.UICameraName).AddComponent<Camera>();

        var canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasRaycaster>();
        var scaler = canvas.AddComponent<CanvasScaler>();
        new SceneObject("UIRoot", canvas.Transform).Transform.Fill();

        var services = new SceneObject("SDKManager") { KeepAcrossScenes = true };
        services.AddComponent<SDKManager>();
        services.AddComponent<AdManager>();
        services.AddComponent<PingUtil>();

        var start = new SceneObject("Main") { KeepAcrossScenes = true };
        start.SetActive(false);
        var main = start.AddComponent<Main>();
        main.canvasScalerTemp = scaler;
        main.enableAutoDownload = true;
        start.SetActive(true);
    }
}
