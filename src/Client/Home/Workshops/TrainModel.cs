/*
 * Runs the training yards on top of the shared WorkshopModel, adding their windows, texts,
 * formulas and messages. Server messages come in through the SC methods, which hand them to the
 * base as a record or as added and drawn heroes. Requests go the other way: the base's request
 * kinds are turned into this workshop's own messages by Message. Before heroes are collected,
 * CollectOutput checks for room and may lead to a purchase or the hero list instead. Rows and
 * windows reach the model through the one Instance.
 */
using Orvex.Net;

/// <summary>The training yards, which turn recruits into heroes.</summary>
public class TrainModel() : WorkshopModel(kind)
{
    /// <summary>
    /// Events and Texts are filled by position and consist of strings only, so two swapped entries
    /// would still compile.
    /// </summary>
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildTrain,
        ConsumeWindow = WindowType.Window_BuildTrainConsume,
        ResearchDoneWindow = WindowType.Window_BuildTrainResearchDone,
        LimitWindow = WindowType.Window_CostConsumeTip,
        Events = new(
            ApplicationCMD.TRAIN_RESEARCH_COMPLETE,
            ApplicationCMD.TRAIN_DRAW_RESEARCH,
            ApplicationCMD.TRAIN_ADD_HERO,
            ApplicationCMD.TRAIN_DRAW_HERO,
            ApplicationCMD.TRAIN_CANCEL_BUILD,
            ApplicationCMD.REFRESH_TRAIN_TOKEN
        ),
        Texts = new(
            "Btn_Name_Train",
            "training_ground_train_panel_desc_001",
            "training_ground_train_panel_desc_003",
            "stop_training_title_001",
            "stop_training_desc_001"
        ),
        Steps = (GuideId.Guide_270007, GuideId.Guide_270008, GuideId.Guide_270009),
        Exchanges = (Research: 5, Produce: 6),
    };

    /// <summary>
    /// Must stand below kind: static fields are set in the order of the text, and this constructor
    /// passes kind to the base. Placed above it, the base would get null.
    /// </summary>
    public static readonly TrainModel Instance = new();

    /// <summary>
    /// The query is deferred, so each pass over it calls Of again for the rows.
    /// </summary>
    protected override IEnumerable<WorkshopFormula> Formulas => ConfTrainningFormula.array.Select(WorkshopFormula.Of);

    /// <summary>
    /// Null for a number that the table has no row for, so callers have to check.
    /// </summary>
    public override WorkshopFormula? Formula(int sn) => ConfTrainningFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    /// <summary>
    /// Replaces what is known of the yard with a fresh record. The record keeps the message's own
    /// lists, not copies, and StartTime and EndTime aren't set here.
    /// </summary>
    public void SCBuildingTrain(SCBuildingTrain state) =>
        Store(
            new(state.building.buildingId, state.unlockIds, state.heroIds)
            {
                ResearchId = state.researchId,
                ResearchLeftTime = state.researchLeftTime,
                BuildId = state.buildId,
                LeftTime = state.leftTime,
            }
        );

    public void SCTrainAddHero(SCTrainAddHero added) => OnAdded(added.buildingId, added.heroIds, added);

    /// <summary>
    /// The heroes are presented only if OnDrawn returns true. The window gets a key for each hero,
    /// so two of a kind appear twice in the list.
    /// </summary>
    public void SCTrainDrawHero(SCTrainDrawHero drawn)
    {
        if (OnDrawn(drawn.success, drawn.buildingId, drawn.heroIds, drawn))
            WindowManager.ShowWindow(WindowType.Window_BuildTrainHeros, new WorkshopOutputWindow.Param(drawn.heroIds));
    }

    /// <summary>
    /// The number is a formula for Research and Produce and the count for ChangeCount; the others
    /// ignore it. A batch begins with one unit and grows through ChangeCount. The last arm serves
    /// DrawOutput, but would also catch a kind added to the enum later, so that one needs its own
    /// arm.
    /// </summary>
    protected override msg_base Message(WorkshopRequest request, int buildingId, int number) =>
        request switch
        {
            WorkshopRequest.Research => new CSTrainResearchItem { buildingId = buildingId, trainSn = number },
            WorkshopRequest.CompleteResearch => new CSCompleteTrainResearch { buildingId = buildingId },
            WorkshopRequest.DrawResearch => new CSTrainDrawResearchItem { buildingId = buildingId },
            WorkshopRequest.Produce => new CSTrainTrainHero
            {
                buildingId = buildingId,
                trainSn = number,
                count = 1,
            },
            WorkshopRequest.ChangeCount => new CSTrainChangeCount { buildingId = buildingId, count = number },
            WorkshopRequest.CompleteProduction => new CSCompleteTrainTrainHero { buildingId = buildingId },
            _ => new CSTrainDrawHero { buildingId = buildingId },
        };

    /// <summary>Heroes need a bed; without one the player is offered more room, as long as there is any to buy.</summary>
    protected override void CollectOutput(int buildingId, bool show)
    {
        // False is the answer that lets the heroes be taken. On true, the next room to buy is
        // looked up: after 3 purchases that is row 4, and if there is no such row, only the hero
        // list is offered.
        if (!HeroModel.Instance.HeroBagIsEnough())
            base.CollectOutput(buildingId, show);
        else if (ConfHeroBag.Get(PlayerModel.Instance.BuyHeroBagAmount + 1) is { } room)
            handleBuyBag(room, WayBack(buildingId, show));
        else
            Dialogs.Tell("hero_full_title_001", TextOf("hero_full_desc_001"), OpenHeroList, okKey: "barracks_level_up_panel_title_001");
    }

    static void OpenHeroList() => WindowManager.ShowWindow(WindowType.WINDOW_HEROLIST);

    /// <summary>
    /// The way back is handed to the gem shop only. Buying the room hides this window and sends the
    /// request, without collecting the heroes, and cancelling leads to the hero list.
    /// </summary>
    static void handleBuyBag(ConfHeroBag room, Action? comeBack) =>
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            new Window_TokTwiceNotarizeScript.Param
            {
                TitleID = "hero_full_title_001",
                InfoID = "hero_full_desc_001",
                NotarizeID = "hero_full_btn_002",
                CancelID = "barracks_level_up_panel_title_001",
                TokenIcon = "icon_resource_gem",
                TokenNum = room.costGem,
                NotarizeAc = static () =>
                {
                    WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
                    Net.Send(new CSBuyHeroBag(), true);
                },
                CancelAc = OpenHeroList,
                ShopAc = () => Window_ShopScript.Open(OpenShopType.Gems, comeBack),
            }
        );
}
