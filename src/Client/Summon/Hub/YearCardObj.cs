/// <summary>The hero of the year.</summary>
public class YearCardObj : HeroTitleCard
{
    /// <summary>Null outside her year, and while the server has switched her off.</summary>
    public static ConfYearHero? Running =>
        ApplicationModel.Instance.YearHeroSummonClose
        && ConfYearHero.Get(1) is { } year
        && Countdown.SecondsUntil(TimeOf(year.startTime)) < 0
        && Countdown.SecondsUntil(TimeOf(year.endTime)) > 0
            ? year
            : null;

    static long NextNewYear =>
        TimeHelper.GetCurrentTimeUnixUTC(new(TimeHelper.TimeStampToDateTime(ServerClock.Instance.Seconds).Year + 1, 1, 1));

    protected override OpenHeroInfoType InfoType => OpenHeroInfoType.FromSummonYear;

    public override void Init(ConfSummonGroups? top)
    {
        base.Init(top);
        var year = ConfYearHero.Get(1)!;
        // She may stay for several years, and her card counts each of them.
        Show(SummonPrize.OfHero(year.heroId), year.title, Math.Min(TimeOf(year.endTime), NextNewYear));
        HeroImg.ShowFromSet($"SummonMonthAdd_{year.heroId}", year.cardBg);
        HeroNameText.BottomColor = CommonUtil.GetColorFromHtml("#" + year.describeColor);
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.CountDown(ShowTime);

    protected override void ShowTime() => TimeText.Content = TimeLeft;
}
