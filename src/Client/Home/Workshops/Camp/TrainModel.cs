/*
 * Keeps the state of the training yards and carries their traffic with the server. Methods
 * beginning with CS send requests, some through the base class's Order and FinishForGems; methods
 * beginning with SC take the answers, change the stored state and then post a command for the
 * windows. The state comes in through SCBuildingTrain, and most later answers for a yard without
 * one are dropped. The base class holds what workshops share, and the static kind gives it the
 * windows, texts and guide steps of this one.
 */
using Orvex.Net;

/// <summary>The training yards, which turn recruits into heroes.</summary>
public class TrainModel() : WorkshopModel(kind)
{
    /// <summary>
    /// Must stay above Instance: static fields are set in the order they are written, and the
    /// constructor hands kind to the base class, which would otherwise get null.
    /// </summary>
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildTrain,
        ConsumeWindow = WindowType.Window_BuildTrainConsume,
        ResearchDoneWindow = WindowType.Window_BuildTrainResearchDone,
        LimitWindow = WindowType.Window_CostConsumeTip,
        Texts = new(
            "Btn_Name_Train",
            "training_ground_train_panel_desc_001",
            "training_ground_train_panel_desc_003",
            "training_ground_learn",
            "stop_training_title_001",
            "stop_training_desc_001"
        ),
        Steps = (GuideId.Guide_270007, GuideId.Guide_270008, GuideId.Guide_270009),
    };

    public static readonly TrainModel Instance = new();

    /// <summary>
    /// The cast to a nullable int makes Max return null for an empty table instead of throwing, and
    /// that becomes 0.
    /// </summary>
    public int TrainMaxLevel => ConfTrainningFormula.array.Max(static row => (int?)row.trainLevel) ?? 0;

    public override WorkshopFormula? Formula(int sn) => ConfTrainningFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    public List<WorkshopFormula> GetConfTrainningFormulas(int curLevel) =>
        ListFor(curLevel, ConfTrainningFormula.array.Select(WorkshopFormula.Of));

    public SCBuildingTrain? GetBuildingTrain(int buildingId) => (SCBuildingTrain?)GetState(buildingId);

    public int GetTrainingIndex(int buildingId) => PlaceInList(GetBuildingTrain(buildingId));

    public void CSTrainResearch(int buildingId, int trainId) =>
        Order(buildingId, trainId, new CSTrainResearchItem { buildingId = buildingId, trainSn = trainId });

    public void CSCompleteTrainResearch(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteTrainResearch { buildingId = buildingId });

    public void CSTrainDrawResearchItem(int buildingId) => Net.Send(new CSTrainDrawResearchItem { buildingId = buildingId }, true);

    /// <summary>
    /// An order starts with a count of 1; CSTrainChangeCount sends another count for the yard.
    /// </summary>
    public void CSTrainTrainHero(int buildingId, int trainId) =>
        Order(
            buildingId,
            trainId,
            new CSTrainTrainHero
            {
                buildingId = buildingId,
                trainSn = trainId,
                count = 1,
            }
        );

    public void CSTrainChangeCount(int buildingId, int count) =>
        Net.Send(new CSTrainChangeCount { buildingId = buildingId, count = count }, false);

    public void CSCompleteTrainTrainHero(int buildingId, bool show) =>
        FinishForGems(buildingId, show, new CSCompleteTrainTrainHero { buildingId = buildingId });

    public void CSTrainDrawHero(int buildingId) => Net.Send(new CSTrainDrawHero { buildingId = buildingId }, true);

    /// <summary>Takes a finished research, or else the heroes. Without beds, more are offered while there are any to buy.</summary>
    /// <param name="show">The yard's window comes back after a visit to the shop.</param>
    public void CSTrainCollect(int buildingId, bool show)
    {
        // A yard without state matches neither pattern and ends here too, which is why the next
        // line may read the state without a check.
        if (GetState(buildingId) is not ({ researchId: > 0 } or { Finished: > 0 }))
            return;
        // Research goes first, so heroes that are also waiting need another call. Despite its
        // name, HeroBagIsEnough returning true leads to the offer of more beds, and to the plain
        // notice once NextBeds has no row left.
        if (GetState(buildingId)!.researchId > 0)
            CSTrainDrawResearchItem(buildingId);
        else if (!HeroModel.Instance.HeroBagIsEnough())
            CSTrainDrawHero(buildingId);
        else if (HeroRules.NextBeds(PlayerModel.Instance.BuyHeroBagAmount) is { } room)
            handleBuyBag(room, show, buildingId);
        else
            handleNoBuyBagCount();
    }

    /// <summary>Offers to finish whatever runs.</summary>
    public void CSCompleteTrain(int buildingId)
    {
        // Research is looked at first, and an idle or unknown yard does nothing.
        if (GetState(buildingId) is { IsResearching: true })
            CSCompleteTrainResearch(buildingId, show: false);
        else if (GetState(buildingId) is { IsProducing: true })
            CSCompleteTrainTrainHero(buildingId, show: false);
    }

    public void SCBuildingTrain(SCBuildingTrain state) => Store(state);

    public void SCTrainResearchComplete(SCTrainResearchComplete done)
    {
        // Listeners hear of it only if EndResearch accepts the yard and formula.
        if (EndResearch(done.buildingId, done.trainSn))
            Post(ApplicationCMD.TRAIN_RESEARCH_COMPLETE, done);
    }

    public void SCTrainDrawResearchItem(SCTrainDrawResearchItem drawn)
    {
        // The formula is learned before the post, so that listeners who rebuild their lists
        // already find it. This needs no yard, hence no check for one.
        Learn(drawn.trainSn);
        Post(ApplicationCMD.TRAIN_DRAW_RESEARCH, drawn);
    }

    public void SCTrainAddHero(SCTrainAddHero added)
    {
        if (GetBuildingTrain(added.buildingId) is not { } state)
            return;
        // The ids go in before OnMade and the post, so whoever reads the state then sees the new
        // heroes.
        state.heroIds.AddRange(added.heroIds);
        OnMade(state, added.heroIds.Count);
        Post(ApplicationCMD.TRAIN_ADD_HERO, added);
    }

    public void SCTrainCancelBuild(SCTrainCancelBuild stopped)
    {
        // Changes nothing in the state; it only passes the news on for a known yard.
        if (GetBuildingTrain(stopped.buildingId) != null)
            Post(ApplicationCMD.TRAIN_CANCEL_BUILD, stopped);
    }

    public void SCTrainDrawHero(SCTrainDrawHero drawn)
    {
        if (GetBuildingTrain(drawn.buildingId) is not { } state)
            return;
        // Removes one entry for each id, not all equal ones: drawing 7 from 7, 7, 9 leaves 7, 9.
        foreach (var key in drawn.heroIds)
            state.heroIds.Remove(key);
        OnTaken(state);
        Post(ApplicationCMD.TRAIN_DRAW_HERO, drawn);
        // Shows the ids of this answer, not the state's, from which they have just been removed.
        Window_BuildTrainHeros.Open(new(drawn.heroIds));
    }

    static void OpenHeroList() => WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST);

    static void handleNoBuyBagCount() =>
        Dialogs.Tell("hero_full_title_001", HeroBeds.Taken, OpenHeroList, okKey: "barracks_level_up_panel_title_001");

    /// <summary>
    /// Hides the question before sending, so it can't be confirmed twice.
    /// </summary>
    static void buyHeroBagNum()
    {
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
        Net.Send(new CSBuyHeroBag(), true);
    }

    /// <summary>
    /// Takes the usual offer of beds and changes its ways out: cancelling leads to the hero list,
    /// where room can be made, and the shop is told the yard and whether its window should come
    /// back.
    /// </summary>
    void handleBuyBag(ConfHeroBag room, bool show, int buildingId) =>
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            HeroBeds.Offer(room) with
            {
                CancelID = "barracks_level_up_panel_title_001",
                NotarizeAc = buyHeroBagNum,
                CancelAc = OpenHeroList,
                ShopAc = () => GoShop(buildingId, show),
            }
        );
}
