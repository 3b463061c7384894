/// <summary>The tile's template, its pictures and the effects.</summary>
public static class BoardAssets
{
    /// <summary>
    /// Until a loader is set, this finds nothing: Effect then gives null and Tile builds its own
    /// object.
    /// </summary>
    public static Func<string, SceneObject?> Template { get; set; } = _ => null;

    /// <summary>Finds the picture "colour_level".</summary>
    public static Func<string, Sprite?> Picture { get; set; } = _ => null;

    public static Action<int> PlaySound { get; set; } = _ => { };

    /// <summary>
    /// Copies the template, so the caller can release its effect without destroying the template;
    /// null when there is none.
    /// </summary>
    public static SceneObject? Effect(string name) => Template("EffectForBattle/" + name)?.Copy();

    public static void Release(SceneObject? effect) => EngineObject.Destroy(effect);

    public static SceneObject Tile()
    {
        // Unlike Effect, this hands out the template itself, not a copy; changes to it would show
        // in later calls.
        if (Template("GameUIPrefab/Battle/MatchItem") is { } template)
            return template;

        var root = new SceneObject("MatchItem");
        var item = root.AddComponent<MatchItem>();
        // Must be set before the pictures are made, because the local function Image reads it as
        // their parent.
        item.ImgParent = new SceneObject("Images", root.Transform).Transform;
        item.jewel = Image("Jewel");
        item.JewelImage_Add = Image("Light");
        item.SelectImg = Image("Selected");
        return root;

        Image Image(string name) => new SceneObject(name, item.ImgParent).AddComponent<Image>();
    }
}
