/// <summary>A hero, a troop or an artifact in full, standing on the object's place.</summary>
public class PrizeFigure : Component
{
    public HeroDisplayHandlePool BodyPool = null!;
    public SceneObject Troop = null!;
    public ArtifactPicture Artifact = null!;

    /// <summary>
    /// The artifact's picture stands first and the troop's follow. Show skips the first by that
    /// order when it hands out the troop's card.
    /// </summary>
    Image[] pictures = [];

    public void Show(SummonPrize? prize)
    {
        Troop.SetActive(prize?.Troop != null);
        Artifact.SceneObject.SetActive(prize?.Artifact != null);
        pictures = [Artifact.GetComponent<Image>()!, .. Troop.GetComponentsBelow<Image>(includeInactive: true)];
        // The figure is let move in the callback, not straight after SetData. Without a hero, the
        // skeleton of an earlier prize is taken away.
        if (prize?.Hero is { } hero)
            BodyPool.SetData(hero, () => BodyPool.SetSkeletonFreeze(false));
        else
            BodyPool.DestroySkeleton();
        if (prize?.Artifact != null)
            Artifact.Show(prize.BestArtifact());
        if (prize?.Troop is { } troop)
        {
            foreach (var picture in pictures.Skip(1))
                picture.ShowSprite(IconType.TroopsIcon, troop.card);
        }
    }

    /// <param name="light">1 for its own colours.</param>
    public void Shade(float light)
    {
        // The figure darkens more than the pictures: a light of 0.5 gives it 0.55, and them 0.72.
        // It may be missing, and is then passed over.
        if (BodyPool.figureGraphic is { } figure)
            figure.Color = Grey(0.1f + 0.9f * light);
        foreach (var picture in pictures)
            picture.Color = Grey(0.44f + 0.56f * light);
    }

    /// <summary>
    /// Once disabled, a hero needs another Show to stand here again.
    /// </summary>
    protected override void OnDisable() => BodyPool.DestroySkeleton();

    static Color Grey(float value) => new(value, value, value);
}
