/// <summary>An image whose picture may have to be fetched first. One that comes after another was asked for is dropped.</summary>
public class LatePicture : Component
{
    string? wanted;
    Action? arrived;

    public Image Image => GetComponent<Image>()!;

    /// <summary>A pool's background. Those of the events each lie in a set of their own, named after the number they end in.</summary>
    public void ShowBackground(string name)
    {
        if (name.Contains("_event_") && int.TryParse(name[^3..], out var number))
            ShowFromSet($"SummonMonthAddEvent_{number}", name);
        else
            ShowFromSet(nameof(IconType.Summon), name);
    }

    public void ShowFromSet(string set, string name)
    {
        if (!Begin(name) || !Enum.TryParse(set, out IconType type))
            return;
        if (type == IconType.Summon)
            Arrive(name, () => AssetManager.Instance.LoadSpriteItem(type, name));
        else
            Fetch<SceneObject>(set, AssetType.IconObjectDictionary, name, _ => AssetManager.Instance.LoadSpriteItem(type, name));
    }

    /// <param name="shown">Runs once the poster is there.</param>
    public void ShowPoster(string name, Action? shown = null)
    {
        arrived = shown;
        if (Begin(name))
            Fetch<Texture>(name, AssetType.SummonAddPic, name, EngineUtil.Texture2DToSprite);
        else if (Image.Enabled)
            arrived?.Invoke();
    }

    bool Begin(string name)
    {
        if (name == wanted && Image.Enabled)
            return false;
        wanted = name;
        Image.Enabled = false;
        return name != "";
    }

    void Fetch<T>(string file, AssetType type, string name, Func<T, Sprite?> sprite)
        where T : EngineObject => AssetManager.Instance.LoadOneAssetItemAsync<T>(file, type, loaded =>
        {
            if (loaded.Obj is T asset)
                Arrive(name, () => sprite(asset));
        });

    void Arrive(string name, Func<Sprite?> sprite)
    {
        if (this == null || name != wanted)
            return;
        Image.Sprite = sprite();
        Image.Enabled = Image.Sprite != null;
        if (Image.Enabled)
            arrived?.Invoke();
    }
}
