/// <summary>A hero or an artifact in full, standing on the object's place.</summary>
public class PrizeFigure : Component
{
    public HeroDisplayHandlePool BodyPool = null!;
    public ArtifactPicture Artifact = null!;

    /// <summary>
    /// Clears whatever the prize lacks, so a figure can be reused; null leaves neither hero nor
    /// artifact.
    /// </summary>
    public void Show(SummonPrize? prize)
    {
        Artifact.SceneObject.SetActive(prize?.Artifact != null);
        if (prize?.Artifact != null)
            Artifact.Show(prize.BestArtifact());
        if (prize?.Hero is { } hero)
            BodyPool.SetData(hero, () => BodyPool.SetSkeletonFreeze(false));
        else
            BodyPool.DestroySkeleton();
    }

    /// <summary>
    /// The skeleton does not outlive a disable, so Show must run again to bring the hero back.
    /// </summary>
    protected override void OnDisable() => BodyPool.DestroySkeleton();
}
