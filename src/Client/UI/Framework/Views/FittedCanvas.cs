namespace Orvex.UI;

/// <summary>Fits a canvas of its own to the screen as the game's is fitted, also while the window changes its shape.</summary>
public sealed class FittedCanvas : Component
{
    protected override void OnEnable()
    {
        Fit();
        Screen.Resized += Fit;
    }

    protected override void OnDisable() => Screen.Resized -= Fit;

    void Fit() => LayerManager.Instance.InitCanvasScale(GetComponent<CanvasScaler>() ?? SceneObject.AddComponent<CanvasScaler>());
}
