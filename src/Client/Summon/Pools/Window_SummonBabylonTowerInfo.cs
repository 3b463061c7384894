/// <summary>The tower's pool, for the heroes of the families.</summary>
public class Window_SummonBabylonTowerInfo : PoolWindow
{
    protected override KinBadge? BadgeOf(ConfHero hero) => KinBadge.Of(ConfFamily.Get(hero.family));
}
