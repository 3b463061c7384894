/// <summary>An artifact in the carousel.</summary>
public class SummonArtifactItem : CarouselCard
{
    public Image BodyImage = null!;

    /// <summary>
    /// Reads Prize, which Init sets before it loads the glow.
    /// </summary>
    protected override string Glow => ArtifactModel.Instance.GetCardEffectName(Prize.Relation);

    protected override void ToVisibleHero() => BodyImage.GetComponent<ArtifactPicture>()!.Show(Prize.BestArtifact());

    /// <summary>
    /// At the carousel's smallest factor, 0.5, Dimmed gives a grey of 0.44 + 0.56 * 0.5 = 0.72.
    /// </summary>
    protected override void Shade(float light) => BodyImage.Color = Dimmed(light);
}
