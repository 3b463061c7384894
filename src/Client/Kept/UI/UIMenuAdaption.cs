/// <summary>Shares the width of a wide screen out among the entries of a menu.</summary>
public class UIMenuAdaption : Component
{
    public Transform? Root;
    public float Spacing;
    public Transform[] MenuItems = [];

    protected override void OnCreate()
    {
        var screen = LayerManager.Instance.UIAspectRatioInfo;
        if (!screen.IsEnlargeWidth || MenuItems.Length == 0)
            return;
        var width = (Root!.SizeDelta.X + Screen.LayoutWidth) * screen.EnlargeMultiple / MenuItems.Length - Spacing;
        foreach (var item in MenuItems)
            item.Size = item.Size with { X = width };
    }
}
