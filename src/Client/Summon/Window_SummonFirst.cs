/// <summary>The pop-up that advertises a pool with its best hero or artifact.</summary>
public class Window_SummonFirst : DialogWindow
{
    static readonly (string Top, string Bottom)[] TitleColors =
    [
        ("#ff6b6b", "#f43131"),
        ("#65ff47", "#3fb017"),
        ("#42a8ff", "#1f6dee"),
        ("#ea5eff", "#b924ff"),
        ("#F4DA28", "#F1B22B"),
    ];

    protected override void bindingData()
    {
        BindButton("Panel/GameButton_Close", closeUI);
        BindButton("Panel/GameButton_Ok", () => CloseAndRun(static () => Window_Summon.Open(new(IsHomeScreenEnter: true))));
    }

    protected override void initUI()
    {
        if (SummonModel.Instance.Advertised is not { } record || Recommended(SummonModel.RowOf(record)) is not { } prize)
        {
            EngineUtil.SetFrameOut(1, closeUI);
            return;
        }
        var pool = SummonModel.RowOf(record);
        ElementPart.Paint(Bind<SceneObject>("Panel"), prize.Relation);
        Bind<LatePicture>("Panel/Stage/Ground").ShowBackground(pool.bgImage);
        Bind<Image>("Panel/BgKuangImage").ShowSprite(IconType.Summon, pool.recommendBg);
        Bind<PrizeFigure>("Panel/Stage/Prize").Show(prize);
        Bind<StarRow>("Panel/StarObj").Show(prize.Star);
        Bind<Text>("Panel/NameText").SetI18N(prize.NameKey);
        Bind<Text>("Panel/DescText").SetI18N(pool.recommendDesc, TextOf(prize.NameKey));
        Bind<Text>("Panel/Sign/Text").SetI18N(pool.name);
        var title = Bind<Text>("Panel/TitleUpText");
        var (top, bottom) = TitleColors.ElementAtOrDefault(prize.Relation - 1);
        title.SetI18N(pool.recommendTitle);
        title.TopColor = Color.Parse(top ?? "#ffffff");
        title.BottomColor = Color.Parse(bottom ?? "#ffffff");
    }

    protected override void OnClose()
    {
        base.OnClose();
        MessageQueueManager.Instance.CheckMessageQueue(Id);
    }

    static SummonPrize? Recommended(ConfSummonGroups pool) =>
        SummonPrize.In(pool, pool.Kind() >= SummonTypeEnum.Atlan_Northland ? pool.recommendHero : pool.featureHeroId.FirstOrDefault());
}
