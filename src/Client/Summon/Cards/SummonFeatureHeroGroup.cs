/// <summary>The feature cards of a pool's window, of whichever kind its template has.</summary>
public sealed class SummonFeatureHeroGroup(SceneObject root)
{
    readonly FeatureCard[] featureCards = InitComponent(root);

    /// <summary>Shows the first so many of the pool's featured, and hides the other cards.</summary>
    public void SetData(ConfSummonGroups pool, int count)
    {
        foreach (var (index, card) in featureCards.Index())
            card.Init(index < count ? SummonPrize.In(pool, pool.otherFeatureHeroId.ElementAtOrDefault(index)) : null);
    }

    static FeatureCard[] InitComponent(SceneObject root) => [.. root.GetComponentsBelow<FeatureCard>(includeInactive: true)];
}
