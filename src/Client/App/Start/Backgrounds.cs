/// <summary>Makes a background cover the screen whatever its shape, with a small margin.</summary>
public static class Backgrounds
{
    const float Margin = 1.03f;

    public static void Cover(Image? image)
    {
        if (image != null)
            image.Transform.SizeDelta *= LayerManager.Instance.UIAspectRatioInfo.EnlargeMultiple * Margin;
    }
}

/// <summary>The first scene's background.</summary>
public class SplashScreen : Component
{
    public Image? BgImage;

    protected override void OnCreate() => Backgrounds.Cover(BgImage);
}
