/// <summary>A troop in the carousel: a few of its kind side by side.</summary>
public class SummonTroopItem : CarouselCard
{
    /// <summary>At this distance from the middle nothing shows any more.</summary>
    const float Horizon = 500;

    public LatePicture[] TroopList = [];
    public CanvasGroup Whole = null!;

    /// <summary>A crowd needs more room than a hero, so its neighbours fade.</summary>
    public override void Place(float distance)
    {
        base.Place(distance);
        Whole.Alpha = Math.Clamp(1 - MathF.Abs(distance) / Horizon, 0, 1);
    }

    protected override void ToVisibleHero()
    {
        foreach (var picture in TroopList)
            picture.ShowPoster(Prize.Troop!.card);
    }

    protected override void Shade(float light)
    {
        foreach (var picture in TroopList)
            picture.Image.Color = Dimmed(light);
    }

    protected override bool IsNewIn(ConfSummonGroups pool) => SummonModel.GetDropTroops(pool.troopGroupId, Prize.Troop!.sn)?.newTroop == 1;
}
