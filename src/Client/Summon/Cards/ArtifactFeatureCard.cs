/// <summary>A featured artifact in its element's glow.</summary>
public class ArtifactFeatureCard : FeatureCard
{
    public ArtifactPicture HeroImage = null!;
    public SummonCardEffect Effect_Transform = null!;

    /// <summary>
    /// Called by FeatureCard.Init once the object is active and painted, and only with a prize, so
    /// null needs no check.
    /// </summary>
    protected override void Show(SummonPrize prize)
    {
        HeroImage.Show(prize.BestArtifact());
        Effect_Transform.Show(ArtifactModel.Instance.GetCardEffectName(prize.Relation));
    }
}
