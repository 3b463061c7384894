/// <summary>All that the last pull gave. The cards turn over one after the other, the rare ones last.</summary>
public class Window_SummonShowList : DialogWindow
{
    /// <summary>
    /// Sets the card counts below: two rows of 5 turn over, which makes 10 cards.
    /// </summary>
    const int Columns = 5;

    /// <summary>Those in sight at first. The others lie open when the player scrolls to them.</summary>
    const int Turning = 2 * Columns;
    const int MostCards = 4 * Columns;
    /// <summary>
    /// From this many stars on, a card waits until the common ones among the turning cards are
    /// done.
    /// </summary>
    const int Rare = 4;
    const float BeforeFirst = 0.35f;
    const float Apart = 0.09f;
    const float RareApart = 0.3f;
    const float LowPanel = 510;
    const float HighPanel = 900;

    /// <summary>The sign stands above the large card.</summary>
    const float Alone = 830;

    static readonly int[] GuideSteps = [GuideId.Guide_120005, GuideId.Guide_160005, GuideId.Guide_1051005];

    LoopList<SummonHeroItemScript, (SummonPrize Prize, double At)> list = null!;
    GameButton GameButton_Confirm = null!;

    public override bool IsAutoClose => false;

    /// <summary>
    /// Also runs from the confirm button. Both reveal windows are hidden because SummonModel picks
    /// one of them by the kind of pool, and this window keeps no note of which.
    /// </summary>
    public override void OnBack()
    {
        base.OnBack();
        SummonModel.RequestInfo();
        closeUI();
        WindowManager.HideWindow(WindowType.Window_SummonShow);
        WindowManager.HideWindow(WindowType.Window_SummonShowS3);
        // No index is passed, so the model keeps the pool last opened, or shows Window_Summon if
        // that pool is no longer offered.
        SummonModel.Instance.ReopenCurrentSummonWindow();
    }

    protected override void bindingData()
    {
        GameButton_Confirm = BindButton("GameButton_Confirm", OnBack);
        var template = Bind<SceneObject>("Content/Item");
        list = new(
            Bind<ScrollViewLoop>("Content/List"),
            MostCards,
            parent => template.Copy(parent).SetActive(true),
            static (cell, entry) => cell.SetData(entry.Prize, entry.At)
        );
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.Summoning);
        SummonModel.RequestInfo();
        foreach (var step in GuideSteps)
            WhileOpen.GuideTarget(step, GameButton_Confirm);
    }

    protected override void initUI()
    {
        var model = SummonModel.Instance;
        var prizes = model.Prizes;
        Bind<Text>("Content/Rect_Top/Text")
            .SetI18N(
                (model.CurSummonType == SummonTypeEnum.Artifact, prizes.Exists(static prize => prize.IsNew)) switch
                {
                    (true, true) => "artifact_summon_finished_claim_title_001",
                    (true, false) => "summon_known_artifact",
                    (false, true) => "training_finished_claim_title_001",
                    (false, false) => "summon_known_hero",
                }
            );
        // Only a list of exactly one prize matches; any other count passes null and so brings up
        // the list.
        ShowAlone(prizes is [var only] ? only : null);
        var content = Bind<Transform>("Content");
        // One prize takes a height of 830, two to five make a single row at 510, and six or more
        // take 900.
        content.Size = content.Size with
        {
            Y =
                prizes.Count > Columns ? HighPanel
                : prizes.Count > 1 ? LowPanel
                : Alone,
        };
        // A single prize leaves the list empty, as its card is shown by ShowAlone. Otherwise Zip
        // pairs each prize with the time at the same place.
        list.Show(prizes.Count == 1 ? [] : [.. prizes.Zip(Times(prizes))]);
    }

    /// <summary>A single prize stands before its own light instead of in a list.</summary>
    void ShowAlone(SummonPrize? prize)
    {
        Bind<SceneObject>("Alone").SetActive(prize != null);
        Bind<SceneObject>("Content/Panel").SetActive(prize == null);
        Bind<SceneObject>("Content/List").SetActive(prize == null);
        if (prize == null)
            return;
        ElementPart.Paint(Bind<SceneObject>("Alone"), prize.Relation);
        Bind<SummonHeroItemScript>("Alone/Item").SetData(prize, Clock.Time + BeforeFirst);
    }

    /// <summary>When each card turns, on the game's clock.</summary>
    static double[] Times(List<SummonPrize> prizes)
    {
        // Places from 10 on aren't written below and keep 0, a time already past, so those cards
        // lie open.
        var times = new double[prizes.Count];
        var time = Clock.Time + BeforeFirst;
        // False sorts before true and OrderBy is stable, so the common cards go first and both
        // groups keep their order. Stars 3, 5, 3, 4 turn places 0, 2, 1, 3 at 0.35, 0.44, 0.53 and
        // 0.83 seconds from now.
        foreach (var place in Enumerable.Range(0, Math.Min(prizes.Count, Turning)).OrderBy(place => prizes[place].Star >= Rare))
        {
            times[place] = time;
            time += prizes[place].Star >= Rare ? RareApart : Apart;
        }
        return times;
    }
}
