/// <summary>Makes a background cover the screen whatever its shape.</summary>
public static class Backgrounds
{
    public static void Cover(Image? image)
    {
        if (image != null)
            image.SceneObject.AddComponent<CoversScreen>();
    }
}

/// <summary>The first scene's background.</summary>
public class SplashScreen : Component
{
    public Image? BgImage;

    protected override void OnCreate() => Backgrounds.Cover(BgImage);
}
