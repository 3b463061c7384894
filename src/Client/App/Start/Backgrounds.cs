/// <summary>Makes a background cover the screen whatever its shape.</summary>
public static class Backgrounds
{
    public static void Cover(Image? image)
    {
        if (image != null)
            image.SceneObject.AddComponent<CoversScreen>();
    }
}
