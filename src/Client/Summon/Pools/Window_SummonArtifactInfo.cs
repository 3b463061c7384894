/// <summary>The pool of artifacts.</summary>
public class Window_SummonArtifactInfo : Window_SummonInfo
{
    protected override bool HasFreeButton => true;

    /// <summary>
    /// Counts otherFeatureHeroId, but an empty featureHeroId makes it 0 whatever the other list
    /// holds.
    /// </summary>
    protected override int FeatureCount => confSummonGroups.featureHeroId.Length > 0 ? confSummonGroups.otherFeatureHeroId.Length : 0;

    protected override bool IsStart(int sn) => sn == confSummonGroups.otherFeatureHeroId.FirstOrDefault();
}
