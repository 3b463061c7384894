/// <summary>A troop in the carousel: a few of its kind side by side.</summary>
public class SummonTroopItem : CarouselCard
{
    public LatePicture[] TroopList = [];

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
