/// <summary>A title card for the pool that leads the list, with the first of its featured heroes.</summary>
public abstract class PoolTitleCard : TitleCard
{
    public FeatureCard[] Heroes = [];

    public override void Init(ConfSummonGroups? top)
    {
        base.Init(top);
        HeroImg.ShowPoster(top!.atlantisTitleBg);
        MonthActiveTitle.SetI18N(top.name);
        foreach (var (index, card) in Heroes.Index())
            card.Init(SummonPrize.OfHero(top.otherFeatureHeroId.ElementAtOrDefault(index)));
    }
}
