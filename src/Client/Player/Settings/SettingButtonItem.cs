/// <summary>Greys a button of the settings that the player has no right to use.</summary>
public class SettingButtonItem : Component
{
    public Image Image_Bg = null!;
    public Image Image_Icon = null!;
    public Image? Image_Shadow;

    public void SetButtonEnable(bool isEnabled)
    {
        var material = isEnabled ? null : AssetManager.Instance.GrayMaterial;
        Image_Bg.Material = Image_Icon.Material = material;
        if (Image_Shadow != null)
            Image_Shadow.Material = material;
    }
}
