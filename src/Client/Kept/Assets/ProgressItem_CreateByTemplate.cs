/// <summary>Makes copies of templates ahead, for at most 30 milliseconds in a frame. They lie hidden until somebody takes them.</summary>
public class ProgressItem_CreateByTemplate : ProgressItemBase
{
    /// <summary>
    /// In seconds, like the values of Now.
    /// </summary>
    const double Budget = 0.030;

    /// <summary>
    /// Shared by all tasks and inactive, which is what hides the copies made under it.
    /// </summary>
    static SceneObject? createGoRoot;

    readonly SceneObjectItem[] createSceneObjects;
    readonly float sumCount;
    float createCount;
    /// <summary>
    /// Together with nowCreateCount this is the place to go on from in the next call.
    /// </summary>
    int index;
    int nowCreateCount;
    /// <summary>
    /// Start of the current slice in seconds; null lets the next work call begin a new one.
    /// </summary>
    double? markMS;

    /// <summary>One template's copies.</summary>
    public class SceneObjectItem(NeedCacheAssetItem item)
    {
        public readonly NeedCacheAssetItem NeedCacheAssetItem = item;
        public readonly SceneObject[] SceneObjects = new SceneObject[item.UseCount];
    }

    public ProgressItem_CreateByTemplate(NeedCacheAssetItem[] needCacheAssetItems)
    {
        if (createGoRoot == null)
        {
            createGoRoot = new SceneObject("CreateGoRoot") { KeepAcrossScenes = true };
            createGoRoot.SetActive(false);
        }
        createSceneObjects = [.. needCacheAssetItems.Select(static i => new SceneObjectItem(i))];
        sumCount = needCacheAssetItems.Sum(static i => i.UseCount);
    }

    public SceneObjectItem[] CreateSceneObjects => createSceneObjects;

    /// <summary>The time that the budget is measured with; tests set their own.</summary>
    internal Func<double> Now { get; init; } = static () => Clock.RealSeconds;

    protected override void start()
    {
        createCount = 0;
        index = 0;
    }

    protected override void work()
    {
        markMS ??= Now();
        for (; index < createSceneObjects.Length; index++, nowCreateCount = 0)
        {
            var item = createSceneObjects[index];
            for (; nowCreateCount < item.SceneObjects.Length; nowCreateCount++, createCount++)
            {
                // Checked before each copy, so one slow copy can overrun the budget. With
                // templates of 3 and 5 copies, stopping after 4 leaves index 1, nowCreateCount 1
                // and a progress of 4 / 8 = 0.5.
                if (Now() - markMS > Budget)
                {
                    markMS = null;
                    setProgress(createCount / sumCount);
                    return;
                }
                item.SceneObjects[nowCreateCount] = Create(item.NeedCacheAssetItem);
            }
        }
        // Without copies to make, the loops end at once and the division by sumCount is never
        // reached.
        setProgress(ProgressMaxValue);
    }

    protected internal override void stop() { }

    /// <summary>
    /// Empties the same array that CreateSceneObjects hands out, so the copies must be taken
    /// before.
    /// </summary>
    protected override void dispose() => Array.Clear(createSceneObjects);

    static SceneObject Create(NeedCacheAssetItem item)
    {
        var template = AssetManager.Instance.LoadOneAssetItem<SceneObject>(item.FileName, item.AssetType);
        return CanvasHelper.AddChild(createGoRoot!, template, true);
    }
}
