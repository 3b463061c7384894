/// <summary>Makes rows, cells and pages that have a template of their own.</summary>
public static class UITemplate
{
    /// <summary>Puts a copy behind the parent's other children.</summary>
    public static T Add<T>(string template, Transform parent)
        where T : Component =>
        AssetManager
            .Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(ResourcePath.GetUITemplatePath(template), ".prefab")!
            .Copy(parent)
            .GetComponent<T>()!;
}
