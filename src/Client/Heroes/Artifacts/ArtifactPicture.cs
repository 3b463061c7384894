/// <summary>An artifact's large picture with its own sparks. The small one stands in until it has loaded.</summary>
public class ArtifactPicture : Component
{
    /// <summary>
    /// What was asked for last. A picture that finishes loading late is checked against it.
    /// </summary>
    ArtifactData? shown;

    public void Show(ArtifactData artifact)
    {
        // Set before the early return too, so a load still under way for an earlier artifact is
        // dropped.
        shown = artifact;
        EngineUtil.ClearChildrenImmediate(Transform);
        if (artifact.ConfArtifacts is not { } row)
            return;
        GetComponent<Image>()!.Sprite = artifact.SmallIconSprite;
        AssetManager.Instance.LoadOneAssetItemAsync<Texture>(row.icon, AssetType.ArtifactSkeleton, loaded =>
        {
            // The component may be gone, another artifact may be shown by now, or the load may
            // have brought nothing; the small picture stays then.
            if (this != null && shown == artifact && loaded.Obj != null)
                GetComponent<Image>()!.Sprite = artifact.IconSprite;
        });
        if (row.artifactImageEffect != "")
            EngineUtil.CreateObject(
                AssetManager.Instance.LoadOneAssetItem<SceneObject>(row.artifactImageEffect, AssetType.ParticleForUI),
                Transform
            );
    }
}
