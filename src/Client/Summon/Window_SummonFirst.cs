/// <summary>The pop-up that advertises a pool with its best hero or artifact.</summary>
public class Window_SummonFirst : DialogWindow
{
    /// <summary>By element: the title's letters from top to bottom, and those that give them depth.</summary>
    static readonly (string Top, string Bottom, string DeepTop, string DeepBottom)[] TitleColors =
    [
        ("#ff6b6b", "#f43131", "#fec0c0", "#912424"),
        ("#65ff47", "#3fb017", "#d8ffb6", "#1d5208"),
        ("#42a8ff", "#1f6dee", "#b6f0ff", "#113e91"),
        ("#ea5eff", "#b924ff", "#f8a9ff", "#7a1191"),
        ("#F4DA28", "#F1B22B", "#FFFEB6", "#FFE688"),
    ];

    /// <summary>The great gates have frames of their own.</summary>
    static readonly Dictionary<SummonTypeEnum, string> Frames = new()
    {
        [SummonTypeEnum.Atlan_Northland] = "Panel/BgKuangAtlanImage",
        [SummonTypeEnum.Tavern_S2] = "Panel/BgKuangTavernImage",
        [SummonTypeEnum.Lemuria_S3] = "Panel/BgKuangLemuriaImage",
        [SummonTypeEnum.BabylonTower] = "Panel/BgKuangBabylonImage",
    };

    protected override bool MakesWayForPopUps => true;

    protected override void bindingData()
    {
        BindButton("Panel/GameButton_Close", closeUI);
        // The summon window opens through CloseAndRun, which ties it to this pop-up's closing.
        BindButton("Panel/GameButton_Ok", () => CloseAndRun(static () => Window_Summon.Open(new(IsHomeScreenEnter: true))));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Pools come and go at midnight.
        WhileOpen.Add(ApplicationCMD.UPDATE_SUMMON_DATA, initUI);
    }

    protected override void initUI()
    {
        // Without an advertised pool or a prize to show there is nothing to draw. As initUI also
        // runs on new summon data, this closes a pop-up whose pool has ended while it was open.
        if (SummonModel.Instance.Advertised is not { } record || Recommended(SummonModel.RowOf(record)) is not { } prize)
        {
            // Put off by a frame, so that the window doesn't close in the middle of its own
            // initUI.
            EngineUtil.SetFrameOut(1, closeUI);
            return;
        }
        // Comes after the check, so that a pop-up with nothing to show isn't noted as a greeting.
        SummonModel.Instance.NoteGreeting();
        var pool = SummonModel.RowOf(record);
        ElementPart.Paint(Bind<SceneObject>("Panel"), prize.Relation);
        Bind<LatePicture>("Panel/Stage/Ground").ShowBackground(pool.bgImage);
        ShowFrame(pool);
        Bind<PrizeFigure>("Panel/Stage/Prize").Show(prize);
        Bind<StarRow>("Panel/StarObj").Show(prize.Star);
        Bind<Text>("Panel/NameText").SetI18N(prize.NameKey);
        Bind<Text>("Panel/DescText").SetI18N(pool.recommendDesc, TextOf(prize.NameKey));
        Bind<Text>("Panel/Sign/Text").SetI18N(pool.name);
        // Relation counts from 1, so 3 takes the third row, from #42a8ff to #1f6dee. A number
        // outside the table gives four nulls, which ShowTitle turns into white.
        var (top, bottom, deepTop, deepBottom) = TitleColors.ElementAtOrDefault(prize.Relation - 1);
        ShowTitle("Panel/Ribbon/TitleUpText", pool.recommendTitle, top, bottom);
        ShowTitle("Panel/Ribbon/TitleDiText", pool.recommendTitle, deepTop, deepBottom);
    }

    void ShowFrame(ConfSummonGroups pool)
    {
        // Goes through all the frames, not just the matching one, so that a refresh with another
        // pool also hides the frame shown before.
        foreach (var (kind, path) in Frames)
            Bind<SceneObject>(path).SetActive(kind == pool.Kind());
        var plain = Bind<Image>("Panel/BgKuangImage");
        plain.SceneObject.SetActive(!Frames.ContainsKey(pool.Kind()));
        // The plain frame needs its picture only when it is visible; pools with a frame of their
        // own skip it.
        if (!Frames.ContainsKey(pool.Kind()))
            plain.ShowSprite(IconType.Summon, pool.recommendBg);
    }

    void ShowTitle(string path, string key, string? top, string? bottom)
    {
        var title = Bind<Text>(path);
        title.SetI18N(key);
        title.TopColor = Color.Parse(top ?? "#ffffff");
        title.BottomColor = Color.Parse(bottom ?? "#ffffff");
    }

    /// <summary>
    /// Kinds from Atlan_Northland upwards in the enum name their prize in recommendHero, and lower
    /// ones use the first of featureHeroId. A new kind's enum value therefore decides which column
    /// is read. Null makes initUI close the pop-up.
    /// </summary>
    static SummonPrize? Recommended(ConfSummonGroups pool) =>
        SummonPrize.In(pool, pool.Kind() >= SummonTypeEnum.Atlan_Northland ? pool.recommendHero : pool.featureHeroId.FirstOrDefault());
}
