/// <summary>Shows a still picture until the jointed figure is there. Their feet stand on the object's pivot.</summary>
public abstract class HeroDisplay : Component
{
    public Transform skeletonParentTf = null!;
    public Image Image_SmallIcon = null!;
    public Mask? mask;

    SceneObject? skeletonObj;
    string? loadResName;
    Action? loadAssetCallback;

    public Figure? figureGraphic { get; private set; }

    protected string? Wanted => loadResName;

    public void SetSkeletonFreeze(bool isFrozen)
    {
        if (figureGraphic != null)
            figureGraphic.Frozen = isFrozen;
    }

    public void SetMaskEnable(bool isOn)
    {
        if (mask == null)
            return;
        mask.Enabled = isOn;
        if (mask.GetComponent<Image>() is { } shape)
            shape.Enabled = isOn;
    }

    /// <summary>Shows nothing any more; a figure that is still on its way is dropped.</summary>
    public void Dispose()
    {
        loadResName = null;
        loadAssetCallback = null;
        if (Image_SmallIcon != null)
            Image_SmallIcon.SceneObject.SetActive(false);
        DestroyHeroSkeleton();
    }

    protected void Request(string figure, string? still, Vector2 stillAt, float stillScale, Action? callback)
    {
        loadResName = figure;
        loadAssetCallback = callback;
        skeletonParentTf.SceneObject.SetActive(false);
        Image_SmallIcon.ShowSprite(IconType.HeroSmallImage, still);
        Image_SmallIcon.Transform.LocalPosition = new(stillAt, 0);
        Image_SmallIcon.Transform.LocalScale = new(stillScale);
        // One that needn't be fetched stands there from the first frame.
        if (!RemoteResourcesManager.Instance.NeedDownLoad(figure, AssetType.Skeleton))
            AssetManager.Instance.LoadOneAssetItem<SceneObject>(figure, AssetType.Skeleton);
        AssetManager.Instance.LoadOneAssetItemAsync<SceneObject>(figure, AssetType.Skeleton, LoadAssetCallback);
    }

    /// <summary>Puts a figure under <see cref="skeletonParentTf"/>; null when there is none to be had.</summary>
    protected abstract SceneObject? Place(SceneObject template);

    protected abstract void Release(SceneObject figure);

    void LoadAssetCallback(LoadAssetItem item)
    {
        if (this == null || item.Obj is not SceneObject template || item.FileName != loadResName)
            return;
        DestroyHeroSkeleton();
        skeletonObj = Place(template);
        if (skeletonObj == null)
            return;
        figureGraphic = skeletonObj.GetComponentBelow<Figure>(includeInactive: true);
        Image_SmallIcon.SceneObject.SetActive(false);
        skeletonParentTf.SceneObject.SetActive(true);
        EventHelper.Instance.Do(loadAssetCallback);
    }

    void DestroyHeroSkeleton()
    {
        if (skeletonObj != null)
            Release(skeletonObj);
        skeletonObj = null;
        figureGraphic = null;
    }
}
