/// <summary>A hero in the carousel, alive.</summary>
public class SummonCardItem : CarouselCard
{
    const float Darkest = 0.1f;

    public HeroDisplayHandlePool BodyPool = null!;

    /// <summary>
    /// The skeleton is unfrozen only in the callback handed to SetData, not right after the call.
    /// </summary>
    protected override void ToVisibleHero() => BodyPool.SetData(Prize.Hero!, () => BodyPool.SetSkeletonFreeze(false));

    protected override void Shade(float light)
    {
        // The figure can be missing or already destroyed, and the shade is then skipped.
        if (BodyPool.figureGraphic.IfAlive() is { } figure)
            figure.Color = Dimmed(light, Darkest);
    }

    protected override bool IsNewIn(ConfSummonGroups pool) => SummonModel.GetDropHeros(pool, Prize.Hero!.sn)?.newHero == 1;

    protected override void OnDisable() => BodyPool.DestroySkeleton();
}
