using System.Globalization;

/// <summary>A title card for a hero who is here until a certain date.</summary>
public abstract class HeroTitleCard : TitleCard
{
    public GameButton ItemBtn = null!;
    public SceneObject Details = null!;
    public Text HeroNameText = null!;
    public StarRow StarList = null!;
    public Text TimeText = null!;

    SummonPrize? hero;
    long end;

    protected abstract OpenHeroInfoType InfoType { get; }

    protected string TimeLeft => Countdown.Text(Math.Max(0, Countdown.SecondsUntil(end)));

    /// <summary>A date of the tables on the server's clock; 0 when it is none.</summary>
    protected static long TimeOf(string? date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, out var time) ? TimeHelper.GetCurrentTimeUnixUTC(time) : 0;

    protected abstract void ShowTime();

    protected virtual void ShowCardInfo(bool show) => Details.SetActive(show);

    /// <param name="until">When it ends, in the server's milliseconds.</param>
    protected void Show(SummonPrize? shown, string? titleKey, long until)
    {
        hero = shown;
        end = until;
        ElementPart.Paint(SceneObject, hero?.Relation ?? 1);
        ShowCardInfo(hero != null);
        MonthActiveTitle.SetI18N(titleKey);
        HeroNameText.SetI18N(hero?.NameKey);
        StarList.Show(hero?.Star ?? 0);
        ShowTime();
    }

    protected override void OnCreate() => ItemBtn.onEnableClick.Add(() => hero?.OpenInfo(InfoType));
}
