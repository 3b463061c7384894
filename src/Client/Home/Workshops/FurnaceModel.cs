/// <summary>The furnace, which makes artifacts.</summary>
public class FurnaceModel() : WorkshopModel(kind)
{
    /// <summary>
    /// Must stay above Instance: static fields are initialised in the order of the text, and
    /// building Instance hands this value to the base constructor. Below it, the base would get
    /// null as its kind.
    /// </summary>
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildFurnace,
        ConsumeWindow = WindowType.Window_BuildFurnaceConsume,
        ResearchDoneWindow = WindowType.Window_BuildFurnaceResearchDone,
        LimitWindow = WindowType.Window_BuildFurnaceCostConsumeTip,
        Events = new(
            ApplicationCMD.SCFurnaceResearchComplete,
            ApplicationCMD.SCFurnaceDrawResearchItem,
            ApplicationCMD.SCFurnaceAddEquipment,
            ApplicationCMD.SCFurnaceDrawEquipment,
            ApplicationCMD.SCFurnaceCancelBuild,
            ApplicationCMD.REFRESH_FURNACE_TOKEN
        ),
        Texts = new(
            "UI_Artifact_Window_BagScript_07",
            "artifact_craft_panel_desc_001",
            "artifact_craft_panel_desc_003",
            "stop_training_artifact_title_001",
            "stop_training_artifact_desc_001"
        ),
        Steps = (GuideId.Guide_270007, GuideId.Guide_270008, GuideId.Guide_270009),
        Exchanges = (Research: 0, Produce: 16),
    };

    public static readonly FurnaceModel Instance = new();

    /// <summary>
    /// The rows are turned into formulas anew each time this is enumerated, so two passes give
    /// separate objects; compare them by Sn.
    /// </summary>
    protected override IEnumerable<WorkshopFormula> Formulas => ConfArtifactFormula.array.Select(WorkshopFormula.Of);

    /// <summary>
    /// Null for a number without a row. The base then counts no units and no gems for it, and shows
    /// no countdown.
    /// </summary>
    public override WorkshopFormula? Formula(int sn) => ConfArtifactFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    /// <summary>
    /// Replaces the building's whole record. Both times are in milliseconds: the base divides them
    /// by 1000, so 5000 counts down five seconds. If a request was waiting for this building, Store
    /// also checks that the record works on the formula asked for, and tells of a refusal if not.
    /// </summary>
    public void SCBuildingFurnace(SCBuildingFurnace state) =>
        Store(
            new(state.building.buildingId, state.unlockIds, state.equipmentIds)
            {
                ResearchId = state.researchId,
                ResearchLeftTime = state.researchLeftTime,
                BuildId = state.buildId,
                LeftTime = state.leftTime,
            }
        );

    public void SCFurnaceAddEquipment(SCFurnaceAddEquipment added) => OnAdded(added.buildingId, added.equipmentIds, added);

    public void SCFurnaceDrawEquipment(SCFurnaceDrawEquipment drawn)
    {
        // Only what this message brought is shown, and only if OnDrawn accepts it.
        if (OnDrawn(drawn.success, drawn.buildingId, drawn.equipmentIds, drawn))
            WindowManager.ShowWindow(WindowType.Window_BuildFurnaceArtifacts, new WorkshopOutputWindow.Param(drawn.equipmentIds));
    }

    /// <summary>
    /// The meaning of number hangs on the request: a formula's key for Research and Produce, the
    /// new count for ChangeCount, and unused otherwise. Produce begins with one unit, and
    /// ChangeCount with 3 sends a count of 3. The last arm takes all other requests, so a new kind
    /// of request needs its own arm or it would be sent as a draw.
    /// </summary>
    protected override msg_base Message(WorkshopRequest request, int buildingId, int number) =>
        request switch
        {
            WorkshopRequest.Research => new CSFurnaceResearchItem { buildingId = buildingId, furnaceSn = number },
            WorkshopRequest.CompleteResearch => new CSCompleteFurnaceResearch { buildingId = buildingId },
            WorkshopRequest.DrawResearch => new CSFurnaceDrawResearchItem { buildingId = buildingId },
            WorkshopRequest.Produce => new CSFurnaceFurnaceEquipment
            {
                buildingId = buildingId,
                furnaceSn = number,
                count = 1,
            },
            WorkshopRequest.ChangeCount => new CSFurnaceChangeCount { buildingId = buildingId, count = number },
            WorkshopRequest.CompleteProduction => new CSCompleteFurnaceFurnaceEquipment { buildingId = buildingId },
            _ => new CSFurnaceDrawEquipment { buildingId = buildingId },
        };
}
