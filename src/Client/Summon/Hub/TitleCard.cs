/// <summary>One of the four large cards at the top of the hub. Some have buttons for the heroes of month and year.</summary>
public abstract class TitleCard : Follower
{
    /// <summary>Seconds between two writings of the hub's countdowns.</summary>
    public const float CountDownStep = 1;

    public LatePicture HeroImg = null!;
    public Text MonthActiveTitle = null!;
    public FeatureCard? MonthHeroBtn;
    public FeatureCard? YearHeroBtn;

    /// <param name="top">The pool that leads the list, if any does.</param>
    public virtual void Init(ConfSummonGroups? top)
    {
        MonthHeroBtn.IfAlive()?.Init(SummonPrize.OfHero(SummonModel.Instance.MonthHero?.heroId ?? 0), OpenHeroInfoType.FromSummonMonth);
        YearHeroBtn.IfAlive()?.Init(SummonPrize.OfHero(YearCardObj.Running?.heroId ?? 0), OpenHeroInfoType.FromSummonYear);
    }

    protected override void Follow(Subscriptions whileShown) { }
}
