/// <summary>Makes a list as much longer as the screen is taller than usual.</summary>
public class UIItemListAdaption : Component
{
    public Transform? Root;

    /// <summary>The list also reaches up behind the cut-out of the screen.</summary>
    public bool IsSafeArea = true;

    protected override void OnCreate()
    {
        var screen = LayerManager.Instance.UIAspectRatioInfo;
        if (screen.IsEnlargeWidth)
            return;
        var spare =
            (SceneObject.Find("Canvas")?.GetComponent<CanvasScaler>()?.ReferenceResolution.Y ?? Screen.LayoutHeight) - Screen.LayoutHeight;
        var cutOut = CommonUtil.GetSafeAreaValue();
        spare += cutOut.Y + (IsSafeArea ? cutOut.X : 0);
        Root!.Size += new Vector2(0, spare);
    }
}
