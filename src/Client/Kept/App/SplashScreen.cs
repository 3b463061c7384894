/// <summary>The first scene's background.</summary>
public class SplashScreen : Component
{
    public Image? BgImage;

    protected override void OnCreate() => Backgrounds.Cover(BgImage);
}
