public static class GrayHelper
{
    /// <summary>Shows the pictures of the direct children grey, or as they are. Not the object's own, nor those further below.</summary>
    public static void SetGray(bool gray, SceneObject root)
    {
        var material = gray ? AssetManager.Instance.GraySharedMaterial : null;
        foreach (var child in root.Transform.Children)
            if (child.GetComponent<Image>() is { } image)
                image.Material = material;
            else if (child.GetComponent<Renderer>() is { } renderer)
                renderer.Material = material;
    }
}
