/// <summary>The forges and the hunters' lodge, which make things for the battle.</summary>
public class CraftModel() : WorkshopModel(kind)
{
    static readonly WorkshopKind kind = new()
    {
        Window = WindowType.Window_BuildCraft,
        ConsumeWindow = WindowType.Window_BuildCraftConsume,
        ResearchDoneWindow = WindowType.Window_BuildCraftResearchDone,
        LimitWindow = WindowType.Window_CraftCostConsumeTip,
        Events = new(
            ApplicationCMD.CRAFT_RESEARCH_COMPLETE,
            ApplicationCMD.CRAFT_DRAW_RESEARCH,
            ApplicationCMD.CRAFT_ADD_ITEM,
            ApplicationCMD.CRAFT_DRAW_ITEM,
            ApplicationCMD.CRAFT_CANCEL_BUILD,
            ApplicationCMD.REFRESH_CRAFT_TOKEN
        ),
        Texts = new(
            "UI_Window_BagScript_07",
            "blacksmith_craft_panel_desc_003",
            "blacksmith_craft_panel_desc_007",
            "stop_crafting_title_001",
            "stop_crafting_desc_001"
        ),
        Steps = (GuideId.Guide_400007, GuideId.Guide_400008, GuideId.Guide_400009),
        Exchanges = (Research: 3, Produce: 4),
    };

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below kind, or the
    /// constructor would hand null to the base class.
    /// </summary>
    public static readonly CraftModel Instance = new();

    /// <summary>
    /// The rows are wrapped anew at each enumeration, so the formulas shouldn't be compared by
    /// reference unless the type defines equality.
    /// </summary>
    protected override IEnumerable<WorkshopFormula> Formulas => ConfCraftFormula.array.Select(WorkshopFormula.Of);

    public override WorkshopFormula? Formula(int sn) => ConfCraftFormula.Get(sn) is { } row ? WorkshopFormula.Of(row) : null;

    /// <summary>
    /// The message has one item id and a count, while the record wants a list with an entry for
    /// each unit: item 7 with a count of 3 becomes [7, 7, 7], and a count of 0 an empty list.
    /// </summary>
    public void SCBuildingCraft(SCBuildingCraft state) =>
        Store(
            new(state.building.buildingId, state.unlockIds, [.. Enumerable.Repeat(state.itemId, state.itemCnt)])
            {
                ResearchId = state.researchId,
                ResearchLeftTime = state.researchLeftTime,
                BuildId = state.buildId,
                LeftTime = state.leftTime,
            }
        );

    /// <summary>
    /// The units are spread out as in SCBuildingCraft, so that the additions fit the record's
    /// output list.
    /// </summary>
    public void SCCraftAddItem(SCCraftAddItem added) => OnAdded(added.buildingId, Enumerable.Repeat(added.itemId, added.itemCount), added);

    public void SetCraftDrawItem(SCCraftDrawItem drawn)
    {
        // The record's whole output is passed as taken, or an empty list when the building has no
        // record. The window opens only if OnDrawn returns true, and it shows the id and number of
        // the message, not the record's.
        if (OnDrawn(drawn.success, drawn.buildingId, GetRecord(drawn.buildingId)?.Output ?? [], drawn))
            WindowManager.ShowWindow(WindowType.Window_BuildCraftDone, new Window_BuildCraftDone.Param(drawn.itemId, drawn.num));
    }

    /// <summary>
    /// Turns a general request into the forge's own message. The number is a formula's sn for
    /// Research and Produce and the batch size for ChangeCount; the other requests ignore it.
    /// Production starts with one unit, and a different size goes out as ChangeCount. The last arm
    /// takes whatever isn't named above it and draws the items.
    /// </summary>
    protected override msg_base Message(WorkshopRequest request, int buildingId, int number) =>
        request switch
        {
            WorkshopRequest.Research => new CSCraftResearchItem { buildingId = buildingId, craftSn = number },
            WorkshopRequest.CompleteResearch => new CSCompleteCraftResearch { buildingId = buildingId },
            WorkshopRequest.DrawResearch => new CSCraftDrawResearchItem { buildingId = buildingId },
            WorkshopRequest.Produce => new CSCraftBuildItem
            {
                buildingId = buildingId,
                craftSn = number,
                count = 1,
            },
            WorkshopRequest.ChangeCount => new CSCraftChangeCount { buildingId = buildingId, count = number },
            WorkshopRequest.CompleteProduction => new CSCompleteCraftBuildItem { buildingId = buildingId },
            _ => new CSCraftDrawItem { buildingId = buildingId },
        };
}
