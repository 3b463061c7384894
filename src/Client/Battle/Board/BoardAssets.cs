/// <summary>The tile's template and its pictures.</summary>
public static class BoardAssets
{
    /// <summary>Finds the picture "colour_level".</summary>
    public static Func<string, Sprite?> Picture { get; set; } = _ => null;

    public static SceneObject Template()
    {
        var root = new SceneObject("MatchItem");
        var item = root.AddComponent<MatchItem>();
        item.ImgParent = new SceneObject("Images", root.Transform).Transform;
        item.jewel = Image("Jewel");
        item.JewelImage_Add = Image("Light");
        item.SelectImg = Image("Selected");
        return root;

        Image Image(string name) => new SceneObject(name, item.ImgParent).AddComponent<Image>();
    }
}
