/*
 * Fills one row of the hub's list from a pool's server record and its table row, and keeps the
 * row's clock running. Init must come first, since it stores the record that the timers, the price
 * tag and the tap read afterwards. While the row is shown, one timer rewrites the countdown and
 * another asks the server for new data once a timed pool has run out. A tap looks the pool up
 * again by its key and opens it by its present place in the model's list.
 */
using static SummonTypeEnum;

/// <summary>A pool's card in the hub. All of it is the button.</summary>
public class SummonListItem : Follower
{
    const int TiledSide = 2;

    public GameButton GameButton = null!;
    public LatePicture ColorBgImage = null!;
    public SummonCardEffect Effect = null!;
    public PrizeFigure Figure = null!;
    public Image TroopImage = null!;
    public Image Frame = null!;
    public Image ColorImageBG = null!;
    public Image SpecialImage = null!;
    public Text FeatureHeroName = null!;
    public Text TitleText = null!;
    public Text DescText = null!;
    public Image TimeBgImage = null!;
    public Text TimeText = null!;
    public SceneObject FreeObj = null!;
    public Text FreeText = null!;
    public SceneObject NewTip = null!;

    DSummonInfo? record;
    /// <summary>
    /// True while a pool with an end is still waiting for it. Init sets it, and AskWhenOver clears
    /// it so that the end is handled once.
    /// </summary>
    bool isTimed;

    /// <summary>Null until it shows one.</summary>
    public ConfSummonGroups? Pool => record == null ? null : Row;

    /// <summary>
    /// Needs a record, so callers must come after Init or check for null first, as Pool does.
    /// </summary>
    ConfSummonGroups Row => SummonModel.RowOf(record!);

    public void Init(DSummonInfo pool)
    {
        record = pool;
        // Both fields are set before anything else, because Row reads the record and ShowTime
        // reads the two of them.
        isTimed = pool.leftTime > 0;
        var row = Row;
        ColorBgImage.ShowBackground(row.cardBg);
        Effect.Show(EffectOf(row));
        ShowIfNamed(Frame, row.cardSide);
        Frame.Kind = row.cardSideType == TiledSide ? ImageKind.Tiled : ImageKind.Sliced;
        // A tiled side gets no coloured frame, and neither does a card without a side image. An
        // empty name makes ShowIfNamed hide the image.
        ShowIfNamed(ColorImageBG, row.cardSideType != TiledSide && row.cardSide != "" ? row.elementColorFrame : "");
        ShowIfNamed(TroopImage, row.Kind() == Soldier ? row.featureTroopsImage : "");
        // Troop pools have no featured prize, so the figure gets null, the special image is hidden
        // and the troop image stands in their place.
        var featured = row.Kind() switch
        {
            Soldier => null,
            Artifact => SummonPrize.OfArtifact(row.recommendHero),
            _ => SummonPrize.OfHero(row.featureHeroId.FirstOrDefault()),
        };
        Figure.Show(featured);
        ShowIfNamed(SpecialImage, featured == null ? "" : row.cardFeaturBg);
        FeatureHeroName.SetI18N(featured?.NameKey);
        TitleText.SetI18N(row.name);
        TitleText.BottomColor = CommonUtil.GetColorFromHtml("#" + row.fontColor);
        DescText.Content = row.TipText();
        ShowPrice(row);
        NewTip.SetActive(SummonModel.Instance.IsSummonItemCanShowNew(row));
        ShowTime();
        OfferToGuide(row);
    }

    protected override void OnCreate() => GameButton.onEnableClick.Add(Open);

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Every(TitleCard.CountDownStep, ShowTime);
        whileShown.Every(1, AskWhenOver);
    }

    static void ShowIfNamed(Image image, string sprite)
    {
        image.SceneObject.SetActive(sprite != "");
        if (sprite != "")
            image.ShowSprite(IconType.Summon, sprite);
    }

    /// <summary>
    /// The first matching case wins. An element pool whose element is 0 matches none of them and
    /// gets null, which clears the effect left by the row's previous pool.
    /// </summary>
    static string? EffectOf(ConfSummonGroups pool) =>
        pool.Kind() switch
        {
            ElementHero when pool.Element() > 0 => $"summon_effect_elemental_{pool.Element()}",
            Hero when pool.priority == SummonPools.HeroPriority => "summon_effect_epic_hero",
            Soldier => "summon_effect_epic_troops",
            _ => null,
        };

    /// <summary>Tells of pulls that cost no gems. Several pools may take the same token.</summary>
    void ShowPrice(ConfSummonGroups pool)
    {
        var isFree = record!.leftFreeTimes > 0;
        // Free pulls come before tokens. The tag for a free pull is held back during a guide,
        // while the token tag depends only on whether the tokens pay for a pull.
        FreeObj.SetActive(isFree ? !GuideManager.Instance.IsGuide : pool.TokenPulls() > 0);
        FreeText.Content = isFree ? TextOf("summon_free_txt_001") : TextOf("summon_token_txt", pool.tokenCnt);
    }

    void OfferToGuide(ConfSummonGroups pool)
    {
        // Window_Summon removes these same targets when it closes, so a step added here needs its
        // removal there.
        if (pool.Kind() == Hero)
            GuideManager.Instance.Add(GuideId.Guide_160003, Transform);
        if (pool.Kind() != Common)
            return;
        GuideManager.Instance.Add(GuideId.Guide_120003, Transform);
        GuideManager.Instance.Add(GuideId.Guide_1051003, Transform);
    }

    void ShowTime()
    {
        if (record == null)
            return;
        var isFreePool = Row.Kind() == Common;
        TimeBgImage.ShowSprite(IconType.Summon, isFreePool ? "Ui_summon_frame_003" : "Ui_summon_frame_004");
        // The free pool shows its clock only when no free pull is left, and counts to the next
        // one. Other pools show it while they are timed, and count to their end.
        TimeBgImage.SceneObject.SetActive(isFreePool ? record.leftFreeTimes < 1 : isTimed);
        TimeText.Content = isFreePool
            ? TextOf("summon_main_panel_desc_003") + Countdown.Text(record.nextFreeSummonTime / 1000)
            : TextOf("summon_main_panel_desc_002") + Countdown.Text(record.leftTime / 1000);
    }

    void AskWhenOver()
    {
        // A row without a record is never timed, so the record is there whenever it is read here.
        if (!isTimed || record!.leftTime > 0)
            return;
        // Cleared before the request, or this timer would ask again each second until new data
        // came. The next Init sets it anew.
        isTimed = false;
        SummonModel.RequestInfo();
    }

    void Open()
    {
        // By its key: a new list may have come in this very frame.
        var model = SummonModel.Instance;
        // A missing list gives null and a closed pool gives -1, and both fail the test, so the tap
        // does nothing. If the pool has moved from place 3 to place 2, place 2 is opened.
        if (model.SummonInfo?.summons.FindIndex(pool => pool.summonSn == record!.summonSn) is { } index and >= 0)
            model.OpenPool(index);
    }
}
