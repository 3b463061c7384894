/// <summary>The hero of the month, or a plain card in a month without one.</summary>
public class MonthCardObj : HeroTitleCard
{
    public SceneObject EmptyTipObj = null!;
    public Image LightBgImage = null!;
    public SummonCardEffect LightFramePos = null!;

    protected override OpenHeroInfoType InfoType => OpenHeroInfoType.FromSummonMonth;

    /// <summary>
    /// The base Init isn't called, so nothing here fills the buttons for the heroes of month and
    /// year. Without a month hero the id falls to 0, and each value below has its own fallback,
    /// such as relation 1 for the colours.
    /// </summary>
    public override void Init(ConfSummonGroups? top)
    {
        var month = SummonModel.Instance.MonthHero;
        var hero = SummonPrize.OfHero(month?.heroId ?? 0);
        Show(hero, month?.title ?? "main_ui_summon", TimeOf(month?.endTime));
        // Only the hue follows the hero's relation. The image keeps the alpha it already had.
        LightBgImage.Color = SummonFrameColor.GetGetColorByRelation(hero?.Relation ?? 1).WithAlpha(LightBgImage.Color.A);
        HeroImg.ShowFromSet(SetOf(month?.heroId), month?.cardBg ?? "Ui_summon_permanent");
        LightFramePos.Show(SummonFrameColor.GetSummonFrameEffectPath(hero?.Relation ?? 1));
    }

    /// <summary>
    /// Show calls this with false when there is no hero, so the details and the empty tip are never
    /// both visible.
    /// </summary>
    protected override void ShowCardInfo(bool show)
    {
        base.ShowCardInfo(show);
        EmptyTipObj.SetActive(!show);
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Every(CountDownStep, ShowTime);

    protected override void ShowTime() => TimeText.Content = TextOf("summon_main_panel_desc_002") + TimeLeft;

    /// <summary>
    /// Names the image set that holds a hero's card: no hero or 5105 gives Summon, 5302 gives
    /// SummonMonthAdd, and an id outside the list, say 5210, gives SummonMonthAdd_5210.
    /// </summary>
    static string SetOf(int? hero) =>
        hero switch
        {
            null or 5105 => nameof(IconType.Summon),
            5302 or 5402 or 5504 => nameof(IconType.SummonMonthAdd),
            _ => $"SummonMonthAdd_{hero}",
        };
}
